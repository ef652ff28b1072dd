/*
 * Keeps the match of the player's team: both teams, the winner and the past reports, in one state
 * record per player. `getMsg` asks the server and `getMsgCall` stores the whole reply, while the
 * pushes `paired` and `decided` change parts of the same record. These paths end in TEAMZBS_MSG,
 * after which views can read `match` again. The fighting order is changed through `getTzSx`; its
 * reply, like that of `getMsg`, goes through `#order`. Reports have their own request and are
 * announced with WZ_ZHANBAO instead.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { CAPTAIN } from '../../../game/common/playerTeam.ts';
import type { MapStringInfo, Replies, TeamArenaRankInfo, TeamArenaReportInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { stage } from './season.ts';
import type { TeamZBbiSai } from './TeamZBbiSai.ts';
import { CUP } from './TeamZBService.ts';

const MSG = 200533;
const REPORTS = 200537;
const SWAP = 200546;

/** The day's match of the player's team, and its past matches. */
export class TeamZBbiSaiService extends BaseControl<TeamZBbiSai> {
  readonly told = new Freshness();
  readonly #state = playerData(() => ({
    /** The opponents. */
    teamModel: undefined as TeamArenaRankInfo | undefined,
    userTeamModel: undefined as TeamArenaRankInfo | undefined,
    /** The winning team; "": not decided. */
    win: '',
    reportList: [] as readonly TeamArenaReportInfo[],
  }));

  constructor() {
    super('TeamZBbiSai', CUP);
  }

  get match(): { teamModel: TeamArenaRankInfo | undefined; userTeamModel: TeamArenaRankInfo | undefined; win: string } {
    return this.#state;
  }

  getMsg(): void {
    // The old winner goes before the reply comes, so `match` reads as undecided in the meantime.
    // The teams stay, and no event is sent yet.
    this.#state.win = '';
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ teamModel, userTeamModel, win, orderMap }: Replies[typeof MSG]): void {
    this.told.renew();
    // Has to precede `#order`, which writes the places into the `userTeamModel` found in the
    // state. In the other order, this line would overwrite the places just set.
    Object.assign(this.#state, { teamModel, userTeamModel, win });
    this.#order(orderMap);
  }
  /** A team that the push lacks stays as it was. */
  paired({ teamModel, userTeamModel }: Replies[1000366]): void {
    const state = this.#state;
    state.teamModel = teamModel ?? state.teamModel;
    state.userTeamModel = userTeamModel ?? state.userTeamModel;
    state.win = '';
    Message.send(MsgCMD.TEAMZBS_MSG);
  }
  decided({ winner }: Replies[1000359]): void {
    this.#state.win = winner;
    Message.send(MsgCMD.TEAMZBS_MSG);
  }

  // ---- the order in which the player's team fights

  /** Only the captain sets the order, and only before bets are open. */
  mayOrder(): boolean {
    // Without a team, or without a captain in it, this is undefined, which equals no numeric user
    // id, so nobody may set the order.
    const captain = this.#state.userTeamModel?.list1.find(({ duty }) => duty === CAPTAIN);
    return (
      captain?.userId === getInstance('UserDataModel').user_id &&
      getInstance2('TeamZBService').getState() === stage.preparation
    );
  }
  /** Swaps two places, which count from 1. */
  getTzSx(place1: number, place2: number): void {
    // Nothing is swapped locally: the places change when the reply brings the new `orderMap`.
    if (this.mayOrder()) SocketControl.send(SWAP, { place1, place2 }, this.#swapped, this);
    else TipsControl.show(T.TEAMZBS7);
  }
  #swapped({ orderMap }: Replies[typeof SWAP]): void {
    this.#order(orderMap);
  }
  /** Members whom `orderMap` doesn't name keep their places. */
  #order(orderMap: readonly MapStringInfo[]): void {
    const team = this.#state.userTeamModel;
    // The map runs from place to user, both as strings, so it is searched by value. With the entry
    // key "3", value "501", user 501 gets 3; a user who isn't found gets 0.
    const placeOf = (userId: number) => Number(orderMap.find(({ value }) => Number(value) === userId)?.key ?? 0);
    // Since places count from 1, a 0 can stand for "not named", and `||` then keeps the old
    // number. Members are copied, and their sequence in `list1` stays the same; just `number`
    // changes.
    const members = team?.list1.map((it) => ({ ...it, number: placeOf(it.userId) || it.number }));
    if (team && members) this.#state.userTeamModel = { ...team, list1: members };
    // Sent even without a team, because `getMsgCall` sends no event of its own.
    Message.send(MsgCMD.TEAMZBS_MSG);
  }

  getDuiZhanMsg(): void {
    SocketControl.send(REPORTS, {}, this.#reportsCall, this);
  }
  #reportsCall({ reportList }: Replies[typeof REPORTS]): void {
    // Times 10, 30, 20 become 30, 20, 10. `toSorted` makes a new array and leaves the reply's list
    // alone.
    this.#state.reportList = reportList.toSorted((a, b) => b.time - a.time);
    Message.send(MsgCMD.WZ_ZHANBAO);
  }
  /** The newest first. */
  get reportList(): readonly TeamArenaReportInfo[] {
    return this.#state.reportList;
  }
}
register('TeamZBbiSaiService', TeamZBbiSaiService);
