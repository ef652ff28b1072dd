/** The honours and the ranking of the team cup's groups. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { bandOf, type RankBand } from '../../../game/common/rankRow.ts';
import type { Replies, TeamArenaRankInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type Group, group } from './bracket.ts';
import type { TeamZBpaiHang } from './TeamZBpaiHang.ts';
import type { TeamZBrongYao } from './TeamZBrongYao.ts';
import { CUP } from './TeamZBService.ts';

const HONOURS = 200532;
const RANKING = 200536;

const byRank = (teams: readonly TeamArenaRankInfo[]) => teams.toSorted((a, b) => a.rank - b.rank);

/** The teams of both groups, of which the server tells one at a time. */
class GroupTeams {
  readonly #ask: (asked: Group) => void;
  readonly #state = playerData(() => ({
    chosen: group.king as Group,
    teams: {} as Partial<Record<Group, readonly TeamArenaRankInfo[]>>,
  }));

  constructor(ask: (asked: Group) => void) {
    this.#ask = ask;
  }

  get chosen(): Group {
    return this.#state.chosen;
  }
  /** The teams of the chosen group, the best first. */
  get list(): readonly TeamArenaRankInfo[] {
    return this.#state.teams[this.chosen] ?? [];
  }
  get isTold(): boolean {
    return this.#state.teams[this.chosen] !== undefined;
  }
  choose(chosen: Group): void {
    this.#state.chosen = chosen;
    this.#ask(chosen);
  }
  store(asked: Group, teams: readonly TeamArenaRankInfo[]): void {
    this.#state.teams[asked] = byRank(teams);
    if (asked === this.chosen) Message.send(MsgCMD.TEAMZBS_MSG);
  }
  /** Makes the page redraw as well, because it may still show the other group. */
  readonly refused = (text: string): void => {
    TipsControl.show(text, true);
    Message.send(MsgCMD.TEAMZBS_MSG);
  };
  /** A new season has begun. An open page asks for its teams, and shows the old ones until they come. */
  renew(isOpen: boolean): void {
    this.#state.teams = isOpen && this.isTold ? { [this.chosen]: this.list } : {};
    if (isOpen) this.#ask(this.chosen);
  }
}

/** The best teams of the last season. */
export class TeamZBrongYaoService extends BaseControl<TeamZBrongYao> {
  readonly #teams = new GroupTeams((asked) => {
    const take = (reply: Replies[typeof HONOURS]) => this.getMsgCall(reply, { group: asked });
    SocketControl.sendChoice(HONOURS, { group: asked }, take, this, this.#teams.refused);
  });
  readonly #state = playerData(() => ({
    /** The player's best rank; 0: none. */
    historyRank: 0,
    /** The group of the player's team; 0: none. */
    statusRank: 0,
  }));

  constructor() {
    super('TeamZBrongYao', CUP);
  }

  get rankModel(): readonly TeamArenaRankInfo[] {
    return this.#teams.list;
  }
  get isTold(): boolean {
    return this.#teams.isTold;
  }
  get standing(): { historyRank: number; statusRank: number } {
    return this.#state;
  }
  getMsg(type: Group): void {
    this.#teams.choose(type);
  }
  getMsgCall({ rankModel, historyRank, statusRank }: Replies[typeof HONOURS], asked: { group: Group }): void {
    Object.assign(this.#state, { historyRank, statusRank });
    this.#teams.store(asked.group, rankModel);
  }
  /** A new season has begun. A `statusRank` of 0 keeps the old one. */
  reset(statusRank: number): void {
    this.#state.statusRank = statusRank || this.#state.statusRank;
    this.#teams.renew(this.view !== undefined);
  }
}
register('TeamZBrongYaoService', TeamZBrongYaoService);

/** The teams of a group as they stand now. */
export class TeamZBpaiHangService extends BaseControl<TeamZBpaiHang> {
  readonly #teams = new GroupTeams((asked) => {
    const take = (reply: Replies[typeof RANKING]) => this.getMsgCall(reply, { group: asked });
    SocketControl.sendChoice(RANKING, { group: asked }, take, this, this.#teams.refused);
  });

  constructor() {
    super('TeamZBpaiHang', CUP);
  }

  get userRankMsg(): readonly TeamArenaRankInfo[] {
    return this.#teams.list;
  }
  get isTold(): boolean {
    return this.#teams.isTold;
  }
  /** The player's team, if it is in the group. */
  get ownTeam(): TeamArenaRankInfo | undefined {
    const { user_id: ownId } = getInstance('UserDataModel');
    return this.userRankMsg.find(({ list1 }) => list1.some(({ userId }) => userId === ownId));
  }
  getMsg(type: Group): void {
    this.#teams.choose(type);
  }
  getMsgCall({ userRankMsg }: Replies[typeof RANKING], asked: { group: Group }): void {
    this.#teams.store(asked.group, userRankMsg);
  }
  reset(): void {
    this.#teams.renew(this.view !== undefined);
  }

  /** The awards for the places of a group. */
  awardsOf(type: Group): RankBand[] {
    const rows = Table.findArrByObj('teamPeakRankConfig', { type });
    return rows.map(({ min: from, max: to, award }) => ({ from, to, award }));
  }
  /** The award for the place of the player's team in a group; "" without a place, or if another group is shown. */
  getRankAward(type: Group): string {
    const rank = type === this.#teams.chosen ? (this.ownTeam?.rank ?? 0) : 0;
    return rank > 0 ? (bandOf(this.awardsOf(type), rank)?.award ?? '') : '';
  }
}
register('TeamZBpaiHangService', TeamZBpaiHangService);
