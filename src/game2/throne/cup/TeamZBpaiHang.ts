/*
 * Shows the ranking of one group at a time, and in a pop-up the awards for its places. Both views
 * share `TeamZBpaiHangService`: they ask it with `getMsg` for the chosen group and redraw on
 * TEAMZBS_MSG from what it holds. As the event carries no group, the views take their data from
 * the service and not from the message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { showRankAwards } from '../../../game/common/rankRow.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { showTeamRow } from '../../../game/teamarena/standings/teamRow.ts';
import type { TeamArenaRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { type Group, group } from './bracket.ts';

/**
 * The values of the tabs in both views, in tab order: the first tab stands for the king group.
 */
const GROUPS = [group.king, group.star] as const;

const ranking = () => getInstance2('TeamZBpaiHangService');

class TeamZBpaiHangList extends sceneItem('Game2/TeamZhengBaiSai/TeamZBpaiHangList')<TeamArenaRankInfo> {
  /**
   * `showTeamRow` wants the players under `members`, while the server's record has them as
   * `list1`.
   */
  override dataChange({ list1: members, ...row }: TeamArenaRankInfo): void {
    showTeamRow(this, { ...row, members }, lookAtPlayer);
  }
}

/** The teams of a group, and the player's own below them. */
export class TeamZBpaiHang extends sceneView('Game2/TeamZhengBaiSai/TeamZBpaiHang') {
  readonly #board = new RankBoard<TeamArenaRankInfo>(this, {
    // Reads `#groups`, which is initialised after this field. That works as long as the board
    // doesn't load a page while it is being constructed.
    loadPage: () => ranking().getMsg(this.#groups.chosen),
    cell: TeamZBpaiHangList,
  });
  readonly #groups = new TabRow<Group>(family(this, 'x_tab'), GROUPS, {
    onChange: (chosen) => {
      // The list of another group is a different one, so the old scroll position means nothing
      // there.
      this.#board.toTop();
      ranking().getMsg(chosen);
    },
  });

  override init(): void {
    untilTold(() => ranking().isTold, this.x_noTeamLab);
    // Fills the own row from what the service already holds, before the reply.
    this.#showOwn();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
    ranking().getMsg(this.#groups.chosen);
  }
  override recvMsg(): void {
    this.#board.show(ranking().userRankMsg);
    this.#showOwn();
  }
  #showOwn(): void {
    const { ownTeam, userRankMsg } = ranking();
    this.x_ownTeam.visible = ownTeam !== undefined;
    this.x_noTeam.visible = !ownTeam;
    // Tells two cases apart when there is no own team: the group has ranked teams but not the
    // player's, or the ranking is empty.
    this.x_noTeamLab.text = userRankMsg.length ? T.TEAMZBS_NOT_IN_GROUP : T.NO_RANK;
    // The page itself is passed as the row, so it needs the same named parts as a
    // `TeamZBpaiHangList`.
    if (ownTeam) showTeamRow(this, { ...ownTeam, members: ownTeam.list1 }, lookAtPlayer);
  }
}
registerView('TeamZBpaiHang', TeamZBpaiHang);

/** The awards for the places of each group. */
export class TeamZBAward extends smallPanel('Game2/TeamZhengBaiSai/TeamZBAward')<Group> {
  readonly #groups = new TabRow<Group>(family(this, 'x_tab'), GROUPS, { onChange: () => this.#select() });

  override initData(type: Group): void {
    this.#groups.chosen = type;
    this.#select();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
    // When the day turns while the pop-up is open, awards and rank are taken afresh for the same
    // group.
    TimeUtil.pushZeroPointFunction(() => this.#select(), this);
  }
  #select(): void {
    showRankAwards(this.x_list, ranking().awardsOf(this.#groups.chosen));
    this.x_list.scrollTo(0);
    // Rank and own award depend on the reply. They are emptied first, or those of the former group
    // would stand beside the new group's award list, which needs no waiting.
    this.x_rank.text = '';
    this.x_award.show('');
    ranking().getMsg(this.#groups.chosen);
  }
  override recvMsg(): void {
    // The event may also come from the page behind this pop-up, while the ranking is still on its way.
    if (!ranking().isTold) return;
    // A missing own team gives the text for "no rank"; a team ranked 4 puts 4 into the sentence.
    this.x_rank.text = fillIn(T.WZDFS_RANK, [ranking().ownTeam?.rank ?? T.NO_RANK]);
    this.x_award.show(ranking().getRankAward(this.#groups.chosen));
  }
}
registerView('TeamZBAward', TeamZBAward);
