/*
 * Draws three pop-ups of the throne war: the awards of the grades, the ranking with the player's
 * own progress, and the reports of past fights. What they show is read from `WangZuoWarService` at
 * every redraw, so they keep no copy that could grow stale. Each subscribes to its messages in
 * `addViewHandler` and redraws in `recvMsg`; the ranking and the reports also send their request
 * there, after subscribing. `registerView` makes each pop-up known under its name.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { delimiterConvert, time1 } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showClaimButton } from '../../../game/common/claimRow.ts';
import { claimableFirst } from '../../../game/common/claimState.ts';
import { MARK } from '../../../game/common/facingTeams.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { ThroneReportMsgInfo } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { type GradeRank, GradeRankCell, gradeRanks, ownGradeRank } from '../gradeRanks.ts';
import { type Grade, gradeOf, progressOf } from '../grades.ts';

const war = () => getInstance2('WangZuoWarService');

/** The awards of a grade: once when it is reached, at the season's end, and each day. */
const kinds = ['gradingAward', 'seasonAward', 'daysAward'] as const;
interface GradeAward {
  grade: Grade;
  kind: (typeof kinds)[number];
}

class AwardCell extends sceneItem('Game2/WangZuoWar/WZWAwardItem')<GradeAward> {
  override dataChange({ grade, kind }: GradeAward): void {
    this.x_icon.skin = grade.icon;
    this.x_name.text = grade.name;
    this.x_list.show(grade[kind]);
    // The season's and the daily awards are only shown here, so their rows have no claim box.
    this.x_claimBox.visible = kind === 'gradingAward';
    // One function serves both as `claim` and as `explain`, so a grade that can't be claimed also
    // ends up in `receiveAward`, which has to cope with it.
    const claim = () => war().receiveAward(grade);
    showClaimButton(this.claim, { state: war().stateOf(grade), claim, explain: claim });
  }
}

export class WZWAward extends smallPanel('Game2/WangZuoWar/WZWAward') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), kinds, { onChange: () => this.refresh() });

  override initData(): void {
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WANGZUO_MSG);
    this.addMessage(MsgCMD.WZDW_AWARDREC);
  }
  override recvMsg(): void {
    this.refresh();
  }

  refresh(): void {
    const kind = this.#tabs.chosen;
    // An award is written like "32:1". A grade whose column has no colon gives nothing of this
    // kind and gets no row.
    const grades = war().grades.filter((grade) => grade[kind].includes(':'));
    // Only the awards for reaching a grade have a claim state to sort by. The other kinds keep the
    // order of the service's grades.
    const shown = kind === 'gradingAward' ? claimableFirst(grades, (grade) => war().stateOf(grade)) : grades;
    EuiUtil.setListData(
      this.x_list,
      AwardCell,
      shown.map((grade) => ({ grade, kind })),
    );
    this.#tabs.showDots((it) => it === 'gradingAward' && war().getRed());
  }
}
registerView('WZWAward', WZWAward);

const BAR = 114;
/** A player behind this rank is shown as unranked. */
const LAST_RANK = 100;

export class WZWRank extends smallPanel('Game2/WangZuoWar/WZWRank') {
  readonly #board = new RankBoard<GradeRank>(this, {
    loadPage: (page) => war().getRank(page),
    cell: GradeRankCell,
  });

  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZ_RANK_MSG);
    war().getRank();
  }
  override recvMsg(): void {
    const { myRank, throneIntegral, rankMsg } = war();
    // Rank 0 stands for unranked: 100 is passed on as it is, while 101 becomes 0.
    const own = ownGradeRank(myRank <= LAST_RANK ? myRank : 0, throneIntegral);
    this.#board.show(gradeRanks(rankMsg.rows), own, rankMsg.next);
    const progress = progressOf(throneIntegral);
    // The board is filled before this return, so the ranking shows even if no progress can be
    // told.
    if (!progress) return;
    const { grade, have, need, isHighest } = progress;
    this.x_icon.skin = grade.icon;
    // With 170 of 300 points the bar is 64 wide, as 64.6 is rounded down. At the highest grade it
    // is full, whatever the points are.
    this.x_bar.width = isHighest ? BAR : Math.floor((have / need) * BAR);
    this.x_score.text = `${have}/${need}`;
  }
}
registerView('WZWRank', WZWRank);

class ReportCell extends sceneItem('Game2/WangZuoWar/WZWZhanBaoList')<ThroneReportMsgInfo> {
  override dataChange(report: ThroneReportMsgInfo): void {
    const { fashion, sexId, frameId, userId, winner, integral, fightNum, time } = report;
    const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
    const grade = gradeOf(integral);
    this.x_head.initHead(head, frameId, true, this, () => getInstance('FriendService').targetUser(userId));
    this.x_name.text = nameWithServer(report);
    this.x_power.text = powerWords(fightNum);
    this.x_time.text = `${delimiterConvert(new Date(time), 3)} ${time1(time)}`;
    // `winner` is a user's id, so the mark tells the result from the player's own side.
    this.x_result.skin = MARK[winner === getInstance('UserDataModel').user_id ? 'won' : 'lost'];
    // Without a grade for the points, icon and name are emptied, so that no earlier report's grade
    // stays in a reused cell.
    this.x_icon.skin = grade?.icon ?? '';
    this.x_grade.text = grade?.name ?? '';
    onTap(this.x_btn, () => war().zhanBaoXiangQing(report));
  }
}

export class WZWZhanBao extends smallPanel('Game2/WangZuoWar/WZWZhanBao') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZ_ZHANBAO);
    war().getZhanBao();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, ReportCell, war().zhanBaoArr);
  }
}
registerView('WZWZhanBao', WZWZhanBao);
