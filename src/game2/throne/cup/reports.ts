/** Past matches of the team cup, and the fights of one. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { MARK, showFacingTeams, winnerSide } from '../../../game/common/facingTeams.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { showTeamHeads } from '../../../game/common/teamMember.ts';
import { headsOf } from '../../../game/lineup/shownTeams.ts';
import type { HeadUi } from '../../../game/player/HeadUi.ts';
import type { TeamArenaReportInfo, TeamPeakFightInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { scoreOf, winnerOfFight } from './scores.ts';
import type { WarReport } from './TeamZBsaiChengService.ts';

const bracket = () => getInstance2('TeamZBsaiChengService');

/**
 * A fight with its winner already worked out, because a row of the list sees only its own data and
 * not the report's winnerMap.
 */
interface ShownFight {
  fight: TeamPeakFightInfo;
  /**
   * The id of one of the two fighters, or 0 if no valid winner is known.
   */
  winner: number;
}

/**
 * One fight of a match: both fighters with their heroes and power, and a button for the replay.
 */
class TeamZBXiangQingList extends sceneItem('Game2/TeamZhengBaiSai/TeamZBXiangQingList')<ShownFight> {
  override dataChange({ fight, winner }: ShownFight): void {
    const { id, userId1, name1, fashion1, sexId1, frameId1, userId2, name2, fashion2, sexId2, frameId2 } = fight;
    this.x_title.text = fillIn(T.TEAMZBS_FIGHT, [id]);
    this.x_name1.text = name1;
    this.x_name2.text = name2;
    showFighterHead(this.x_head1, userId1, fashion1, sexId1, frameId1);
    showFighterHead(this.x_head2, userId2, fashion2, sexId2, frameId2);
    // The winner's user id is turned into a side here. With winner 0 there is no replay function,
    // so a fight without a result offers none.
    showFacingTeams(this.teams, {
      left: { heroes: headsOf({ list: fight.list1 }), words: powerWords(fight.fightNum1) },
      right: { heroes: headsOf({ list: fight.list2 }), words: powerWords(fight.fightNum2) },
      winner: winnerSide(winner, userId1, userId2),
      replay: winner ? () => bracket().getHuiFangMsg(id) : undefined,
    });
  }
}
/**
 * The picture depends on fashion and sex, the frame is passed on separately, and a tap on the head
 * looks up the fighter.
 */
function showFighterHead(head: HeadUi, userId: number, fashion: number, sexId: number, frameId: number): void {
  const picture = getInstance('LeadActorService').getHeadImage(fashion, sexId);
  head.initHead(picture, frameId, true, head, () => lookAtPlayer(userId));
}

/** The fights of one match. */
export class TeamZBXiangQing extends smallPanel('Game2/TeamZhengBaiSai/TeamZBXiangQing')<WarReport> {
  override initData(report: WarReport): void {
    // The score and the rows below both rest on winnerOfFight, so they can't contradict each
    // other.
    const [score1, score2] = scoreOf(report);
    this.x_name1.text = report.teamName1;
    this.x_name2.text = report.teamName2;
    this.x_score1.text = score1;
    this.x_score2.text = score2;
    // Fights are shown by ascending id, whatever order the server sends. toSorted makes a copy, so
    // the report itself keeps its order.
    const fights = report.list
      .toSorted((a, b) => a.id - b.id)
      .map((fight): ShownFight => ({ fight, winner: winnerOfFight(report, fight) }));
    EuiUtil.setListData(this.x_list, TeamZBXiangQingList, fights);
  }
}
registerView('TeamZBXiangQing', TeamZBXiangQing);

/**
 * One past match in the list, used for the team's own matches as well as for bets; beton is set
 * only for the latter.
 */
class TeamZBZhanBaoList extends sceneItem('Game2/TeamZhengBaiSai/TeamZBZhanBaoList')<TeamArenaReportInfo> {
  override dataChange(report: TeamArenaReportInfo): void {
    const { list1, list2, captain, captain2, teamName, teamName2, teamId, teamId2, winNum1, winNum2, beton } = report;
    // Equal numbers, such as 0:0 before the first fight, count as not decided.
    const isDecided = winNum1 !== winNum2;
    this.x_name1.text = teamName;
    this.x_name2.text = teamName2;
    showTeamHeads([this.side1_1, this.side1_2, this.side1_3], list1, captain, lookAtPlayer);
    showTeamHeads([this.side2_1, this.side2_2, this.side2_3], list2, captain2, lookAtPlayer);
    // Reports of bets name the team that the player has backed. In those of his own matches, his team comes first.
    const hasWon = (winNum1 > winNum2 ? teamId : teamId2) === (beton || teamId);
    // With equal numbers hasWon would take the second team for the winner, so the mark is hidden
    // then. For a bet on teamId2 that ended 1:2, the winner is teamId2 and the mark is the one for
    // won.
    this.x_result.visible = isDecided;
    this.x_result.skin = MARK[hasWon ? 'won' : 'lost'];
    this.x_score.text = isDecided ? `${winNum1}:${winNum2}` : T.TEAMZBS_AHEAD;
    // Rows are reused for other data, so the text is also cleared when there is no bet.
    this.x_bet.text = beton ? fillIn(T.TEAMZBS_BACKED, [beton === teamId ? teamName : teamName2]) : '';
    this.x_time.text = alltime(report.time, false, 4);
    // The fights aren't part of this record. They are requested by the ids of both teams when the
    // player wants to see them.
    onTap(this.x_look, () => bracket().getZhanBaoMsg(teamId, teamId2));
  }
}

/**
 * What differs between the two lists. load only sends the request, while records reads what the
 * service holds at that moment. All entries are functions, so texts and services are looked up on
 * use and not when the module loads.
 */
const kinds = {
  matches: {
    title: () => T.WZDFS_LAB6,
    empty: () => T.ZANWUDUIZHANJILU,
    load: () => getInstance2('TeamZBbiSaiService').getDuiZhanMsg(),
    records: () => getInstance2('TeamZBbiSaiService').reportList,
  },
  bets: {
    title: () => T.WZDFS_LAB8,
    empty: () => T.ZANWUJINGCAIJILU,
    load: () => getInstance2('TeamZBjingCaiService').getJingCaiMsg(),
    records: () => getInstance2('TeamZBjingCaiService').guessingRecord,
  },
} as const;

/** Matches of the player's team, or those on which he has bet. */
export class TeamZBZhanBao extends smallPanel('Game2/TeamZhengBaiSai/TeamZBZhanBao')<keyof typeof kinds> {
  /**
   * Sets the title and the words for an empty list, and asks for the records. The rows follow in
   * recvMsg.
   */
  override initData(kind: keyof typeof kinds): void {
    this.x_title.text = spaced(kinds[kind].title());
    this.x_list.emptyText = kinds[kind].empty();
    kinds[kind].load();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZ_ZHANBAO);
    // Asks again at midnight, so that a list left open doesn't keep the records of a season that
    // has ended.
    TimeUtil.pushZeroPointFunction(() => kinds[this.data].load(), this);
  }
  /**
   * Both kinds share one message, so the rows come from the kind that this pop-up was opened with.
   */
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, TeamZBZhanBaoList, kinds[this.data].records());
  }
}
registerView('TeamZBZhanBao', TeamZBZhanBao);
