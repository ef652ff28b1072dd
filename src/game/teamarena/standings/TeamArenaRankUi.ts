/*
 * Displays the ranking of teams page by page, with a row for the player's own team. Opening the
 * view requests page 1, and `loadPage` lets the board request others. A reply lands in the
 * standings service, which stores the page and sends TEAMARENA_RANK; the view then redraws from
 * that store. Closing the view empties the store, so the next opening loads anew.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import type { TeamArenaRankInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showTeamRow } from './teamRow.ts';

const team = () => getInstance('TeamArenaService');
const standings = () => getInstance('TeamArenaAwardAndRankService');

class TeamArenaRankItem extends sceneItem('TeamArena/TeamArenaRankItem')<TeamArenaRankInfo> {
  override dataChange({ list1: members, ...row }: TeamArenaRankInfo): void {
    showTeamRow(this, { ...row, members });
  }
}

/** The ranking of all teams by their points, with the player's team below it. */
export class TeamArenaRankUi extends sceneView('TeamArena/TeamArenaRank') {
  readonly #board = new RankBoard<TeamArenaRankInfo>(this, {
    cell: TeamArenaRankItem,
    loadPage: (page) => standings().getRank(page),
  });

  override init(): void {
    untilTold(() => standings().rankMsg.isTold, this.team.place);
    this.#showOwn();
  }
  override addViewHandler(): void {
    // The two team messages bring no new pages. They matter because the own row reads its points
    // and members from the team service.
    this.addMessage(MsgCMD.TEAMARENA_RANK, MsgCMD.TEAMARENA_MSG, MsgCMD.TEAMARENA_DISTEAM);
    standings().getRank();
  }
  override removeViewHandler(): void {
    standings().removeRank();
  }
  override recvMsg(): void {
    const { rows, next } = standings().rankMsg;
    this.#board.show(rows, undefined, next);
    this.#showOwn();
  }

  /**
   * Two sources meet here: points and members come from the team service, the rank from the last
   * ranking reply. It is 0 before the first reply, and `removeRank` doesn't reset it.
   */
  #showOwn(): void {
    const { hasTeam, myTeam } = team();
    this.x_ownTeam.visible = hasTeam;
    this.x_lonely.visible = !hasTeam;
    if (hasTeam) showTeamRow(this, { ...myTeam, rank: standings().myRank, members: myTeam.teamMember });
  }
}
registerView('TeamArenaRankUi', TeamArenaRankUi);

export class TeamArenaRankControl extends BaseControl {
  constructor() {
    super('TeamArenaRankUi');
  }
}
register('TeamArenaRankControl', TeamArenaRankControl);
