/** The six-ring arena's tabs beside the one for challenges: ranking, awards, and the last season's best three. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { type SeatHolder, showPodium } from '../../../game/common/podium.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithPower, showRankAwards } from '../../../game/common/rankRow.ts';
import { shownPowerWords } from '../../../game/common/shownPower.ts';
import type { RankGeneralInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';

/** The last rank that the player's own row shows. Behind it, he counts as not ranked. */
const LISTED = 50;

const season = () => getInstance2('LDLTService');

export class LDLTRank extends sceneView('Game2/LDLT/LDLTRank') {
  /**
   * The board fetches further pages through this callback, whereas the first request is made in
   * addViewHandler without a page.
   */
  readonly #board = new RankBoard(this, { loadPage: (page) => season().getRank(page) });

  override addViewHandler(): void {
    // Listening starts before the request, so its answer can't come unheard. recvMsg rebuilds the
    // whole list for either message, because the player's own rank and points may change apart
    // from the rows.
    this.addMessage(MsgCMD.LDLT_RANK, MsgCMD.LDLT_MSG);
    season().getRank();
  }
  override recvMsg(): void {
    const { rankMsg, myRank, myJiFen } = season();
    const rows = rankMsg.rows.map((row) => ({
      ...row,
      name: nameWithServer(row),
      score: row.rankData,
      detail: shownPowerWords(row),
    }));
    // Rank 50 is still shown as it is, while 51 is passed as 0.
    this.#board.show(rows, ownEntryWithPower(myRank <= LISTED ? myRank : 0, myJiFen), rankMsg.next);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) season().openTiShiTips();
  }
}
registerView('LDLTRank', LDLTRank);

export class LDLTRankControl extends BaseControl<LDLTRank> {
  constructor() {
    super('LDLTRank');
  }
}
register('LDLTRankControl', LDLTRankControl);

export class LDLTsjAward extends sceneView('Game2/LDLT/LDLTsjAward') {
  /**
   * Paints the rank already held, since no message need follow: addViewHandler asks the server
   * only when the data is no longer fresh. Any later LDLT_MSG corrects the number through recvMsg.
   */
  override init(): void {
    this.x_note.text = T.LDLT_AWARD_NOTE;
    this.recvMsg();
    // The config calls the ends of a rank band min and max, the award list from and to.
    const bands = Table.getAll('sixRingAwardConfig').map(({ min: from, max: to, award }) => ({ from, to, award }));
    showRankAwards(this.x_awardList, bands);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LDLT_MSG);
    if (!season().told.isFresh) season().getMsg();
  }
  override recvMsg(): void {
    const { myRank } = season();
    this.x_rankNum.text = myRank > 0 ? myRank : T.NO_RANK;
  }
}
registerView('LDLTsjAward', LDLTsjAward);

export class LDLTsjAwardControl extends BaseControl<LDLTsjAward> {
  constructor() {
    super('LDLTsjAward');
  }
}
register('LDLTsjAwardControl', LDLTsjAwardControl);

/**
 * Turns a ranking row into what the podium needs. The likes are read while the holder is built, so
 * a new like shows only after recvMsg has built the holders again; look and give run when they are
 * called.
 */
function holderOf(row: RankGeneralInfo): SeatHolder {
  const { rank, userId } = row;
  return {
    ...row,
    name: nameWithServer(row),
    mount: row.mountId,
    mountHxStage: row.mount_stage,
    look: () => getInstance('FriendService').targetUser(userId),
    like: { count: season().likesOf(rank), isGiven: season().isLiked(rank), give: () => season().dianZan(rank) },
  };
}

/** The last season's best three. The mode opens with this tab while nobody can be challenged. */
export class LDLTsjry extends sceneView('Game2/LDLT/LDLTsjry') {
  /**
   * Shows what the season service already holds, before addViewHandler asks for the current
   * podium.
   */
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LDLT_TOPTHREE, MsgCMD.LDLT_ZAN, MsgCMD.LDLT_MSG);
    // The view itself is given to the timer.
    TimeUtil.addTimer(this);
    season().getRongYao();
  }
  override recvMsg(): void {
    const { topThreeMsg, lastTopRank, rules } = season();
    showPodium(this, topThreeMsg.map(holderOf));
    // A last rank of 0 or below means that the player had none, and words take the place of the
    // number.
    this.x_lastRank.text = fillIn(T.LDLT_LAST_RANK, [lastTopRank > 0 ? lastTopRank : T.NO_RANK]);
    this.x_hours.text = fillIn(T.LDLT_HOURS, [...rules.hours]);
    this.x_nextVersionLab.text = `${T.LDLT20}:`;
    this.x_nextVersionNum.text = season().getNextTime();
    this.upDate();
  }
  /**
   * Redraws only the two start texts, so it can run often without building the podium anew.
   * recvMsg calls it too, so the texts are right as soon as data arrives.
   */
  upDate(): void {
    const { str, time } = season().getTimeStr();
    this.x_startLab.text = str;
    this.x_startNum.text = time;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) season().openTiShiTips();
  }
}
registerView('LDLTsjry', LDLTsjry);

export class LDLTsjryControl extends BaseControl<LDLTsjry> {
  constructor() {
    super('LDLTsjry');
  }
  /**
   * The tab's red mark depends on the likes alone.
   */
  override redHandler(): boolean {
    return season().likeRed();
  }
}
register('LDLTsjryControl', LDLTsjryControl);
