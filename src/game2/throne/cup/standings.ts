/** The honours and the ranking of the team cup's groups. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { bandOf, type RankBand } from '../../../game/common/rankRow.ts';
import type { Replies, Requests, TeamArenaRankInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { type Group, group } from './bracket.ts';
import type { TeamZBpaiHang } from './TeamZBpaiHang.ts';
import type { TeamZBrongYao } from './TeamZBrongYao.ts';
import { CUP } from './TeamZBService.ts';

declare module '../../../core/registry.ts' {
  interface Instances2 {
    TeamZBrongYaoService: TeamZBrongYaoService;
    TeamZBpaiHangService: TeamZBpaiHangService;
  }
}

const HONOURS = 200532;
const RANKING = 200536;

const byRank = (teams: readonly TeamArenaRankInfo[]) => teams.toSorted((a, b) => a.rank - b.rank);

/** The best teams of the last season. */
export class TeamZBrongYaoService extends BaseControl<TeamZBrongYao> {
  readonly #state = playerData(() => ({
    group: group.king as Group,
    rankModel: [] as readonly TeamArenaRankInfo[],
    /** The player's best rank; 0: none. */
    historyRank: 0,
    /** The group that his team is in; 0: none. */
    statusRank: 0,
  }));

  constructor() {
    super('TeamZBrongYao', CUP);
  }

  get rankModel(): readonly TeamArenaRankInfo[] {
    return this.#state.rankModel;
  }
  get standing(): { historyRank: number; statusRank: number } {
    return this.#state;
  }
  getMsg(type: Group): void {
    this.#state.group = type;
    SocketControl.send(HONOURS, { group: type }, this.getMsgCall, this);
  }
  getMsgCall(reply: Replies[typeof HONOURS], asked: Requests[typeof HONOURS]): void {
    const { rankModel, historyRank, statusRank } = reply;
    // The player has chosen the other group, whose request had to wait for this reply.
    if (asked.group !== this.#state.group) {
      this.getMsg(this.#state.group);
      return;
    }
    Object.assign(this.#state, { rankModel: byRank(rankModel), historyRank, statusRank });
    Message.send(MsgCMD.TEAMZBS_MSG);
  }
  /** A new season; a status of 0 stays as it was. An open page asks anew. */
  reset(statusRank: number): void {
    Object.assign(this.#state, { rankModel: [], statusRank: statusRank || this.#state.statusRank });
    if (this.view) this.getMsg(this.#state.group);
  }
}
register('TeamZBrongYaoService', TeamZBrongYaoService);

/** The teams of a group as they stand now. */
export class TeamZBpaiHangService extends BaseControl<TeamZBpaiHang> {
  readonly #state = playerData(() => ({
    group: group.king as Group,
    userRankMsg: [] as readonly TeamArenaRankInfo[],
  }));

  constructor() {
    super('TeamZBpaiHang', CUP);
  }

  get userRankMsg(): readonly TeamArenaRankInfo[] {
    return this.#state.userRankMsg;
  }
  /** The player's team, if it is in the group. */
  get ownTeam(): TeamArenaRankInfo | undefined {
    const { user_id: ownId } = getInstance('UserDataModel');
    return this.userRankMsg.find(({ list1 }) => list1.some(({ userId }) => userId === ownId));
  }
  getMsg(type: Group): void {
    this.#state.group = type;
    SocketControl.send(RANKING, { group: type }, this.getMsgCall, this);
  }
  getMsgCall({ userRankMsg }: Replies[typeof RANKING], asked: Requests[typeof RANKING]): void {
    if (asked.group !== this.#state.group) {
      this.getMsg(this.#state.group);
      return;
    }
    this.#state.userRankMsg = byRank(userRankMsg);
    Message.send(MsgCMD.TEAMZBS_MSG);
  }
  reset(): void {
    this.#state.userRankMsg = [];
    if (this.view) this.getMsg(this.#state.group);
  }

  /** What the places of a group are worth. */
  awardsOf(type: Group): RankBand[] {
    const rows = Table.findArrByObj('teamPeakRankConfig', { type });
    return rows.map(({ min: from, max: to, award }) => ({ from, to, award }));
  }
  /** For the player's place in the group that was asked for; empty when he has none. */
  getRankAward(type: Group): string {
    const rank = type === this.#state.group ? (this.ownTeam?.rank ?? 0) : 0;
    return rank > 0 ? (bandOf(this.awardsOf(type), rank)?.award ?? '') : '';
  }
}
register('TeamZBpaiHangService', TeamZBpaiHangService);
