import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import type { PlayerTeamInfo, Replies, Requests, TeamArenaHallInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { TEAM_SIZE } from '../../common/playerTeam.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TEAMARENA_HALLMSG: readonly HallEntry[];
    TEAMARENA_HALL1MSG: readonly HallEntry[];
    TEAMARENA_HALL2MSG: readonly HallEntry[];
    TEAMARENA_FIGHTHALLMSG: readonly HallEntry[];
    TEAMARENA_FIGHTTEAMMSG: readonly HallEntry[];
  }
}

const PATIENCE = 5000;

const TEAMHALL = 33614;
const TEAMHALL1 = 33617;
const TEAMHALL2 = 33618;
const TEAMHALL3 = 33619;

/** The tabs of the hall: players without a team, teams, and invitations and applications. */
export const hallTab = { players: 1, teams: 2, applications: 3 } as const;
export type HallTab = (typeof hallTab)[keyof typeof hallTab];
/** What a row of the hall is for: to ask a player or team, or to answer. */
export const use = { ask: 1, answer: 2 } as const;
export const operation = { invite: 1, apply: 2, refuseAll: 3 } as const;
export const reply = { agree: 1, refuse: 2 } as const;
/** Whether the player answers a team's invitation or a player's application. */
export const side = { team: 1, player: 2 } as const;
/** The lists of friends without a team, and of the friends' teams. */
export const friendList = { players: 1, teams: 2 } as const;

interface Marked {
  /** One of `use`. */
  type: number;
}
export type HallPlayer = TeamArenaHallInfo & Marked;
export type HallTeam = PlayerTeamInfo & Marked;
export type HallEntry = HallPlayer | HallTeam;
export const isTeam = (entry: HallEntry): entry is HallTeam => 'teamId' in entry;

const marked = <Entry extends object>(entries: readonly Entry[], type: number): (Entry & Marked)[] =>
  entries.map((it) => ({ ...it, type }));

/** Players who are online first, then the others by their last login. */
const byLogin = <Entry extends { logInTime: number }>(players: readonly Entry[]): Entry[] => [
  ...players.filter(({ logInTime }) => logInTime <= 0),
  ...players.filter(({ logInTime }) => logInTime > 0).sort((a, b) => b.logInTime - a.logInTime),
];

const team = () => getInstance('TeamArenaService');

/** Where players find each other to form teams. */
export class TeamArenaHallService {
  hallPlayer: readonly HallPlayer[] = [];
  hallTeam: readonly HallTeam[] = [];
  /** The teams that have invited the player, and the players who have applied to his team. */
  #asking: readonly HallEntry[] = [];
  /** When the player last asked for a list; 0 once it has come. */
  #lastFlagTime = 0;

  /** Whether the player may ask for a list, because no other one is on its way. */
  get flag(): boolean {
    return this.#lastFlagTime + PATIENCE <= TimeUtil.now();
  }
  /** Asks for a list of the hall. */
  getHallMsg(tab: HallTab): void {
    if (!this.flag) {
      TipsControl.show(T.TEAMARENA22);
      return;
    }
    this.#lastFlagTime = TimeUtil.now();
    SocketControl.send(TEAMHALL, { type: tab }, this.getHallMsgCall, this, this.#refused);
  }
  #refused(reason: string): void {
    this.#lastFlagTime = 0;
    TipsControl.show(reason, true);
  }
  getHallMsgCall(
    { teamArenaHallList, playerTeamList }: Replies[typeof TEAMHALL],
    { type: tab }: Requests[typeof TEAMHALL],
  ): void {
    this.#lastFlagTime = 0;
    const players = teamArenaHallList.filter(({ userId }) => !this.isHavePlayer(userId));
    if (tab === hallTab.players) {
      this.hallPlayer = byLogin(marked(players, use.ask));
      Message.send(MsgCMD.TEAMARENA_HALLMSG, this.hallPlayer);
    } else if (tab === hallTab.teams) {
      this.hallTeam = marked(playerTeamList, use.ask);
      Message.send(MsgCMD.TEAMARENA_HALL1MSG, this.hallTeam);
    } else this.#showApplications(playerTeamList, players);
  }
  #showApplications(teams: readonly PlayerTeamInfo[], players: readonly TeamArenaHallInfo[]): void {
    this.#setAsking(teams, players);
    Message.send(MsgCMD.TEAMARENA_HALL2MSG, this.#asking);
  }
  #setAsking(teams: readonly PlayerTeamInfo[], players: readonly TeamArenaHallInfo[]): void {
    this.#asking = [...marked(teams, use.answer), ...marked(players, use.answer)];
    Message.send(MsgCMD.TEAMARENA_ASKING);
    getInstance('PanelControl').refreshRed();
  }

  /** Asks for invitations and applications, which no push tells. Only the red dot needs them, and not the open hall. */
  fetchApplications(): void {
    inBackground(() => SocketControl.fetch(TEAMHALL, this.#askingCall, this, { type: hallTab.applications }));
  }
  #askingCall({ playerTeamList, teamArenaHallList }: Replies[typeof TEAMHALL]): void {
    this.#setAsking(playerTeamList, teamArenaHallList);
  }
  /** Whether there is an invitation or application that the player may accept. */
  redHandler(): boolean {
    return this.#asking.some((it) => {
      const [format, id] = isTeam(it) ? [side.team, it.teamId] : [side.player, it.userId];
      return !this.#answerRefusal(reply.agree, format, Number(id));
    });
  }
  /** Whether somebody is in the player's team. */
  isHavePlayer(userId: number): boolean {
    return idsIn(team().myTeam.member).includes(userId);
  }

  getHallByFriend(type: number): void {
    SocketControl.sendChoice(TEAMHALL3, { type }, this.getHallByFriendCall, this);
  }
  getHallByFriendCall(
    { teamArenaHallList, playerTeamList }: Replies[typeof TEAMHALL3],
    { type }: Requests[typeof TEAMHALL3],
  ): void {
    if (type === friendList.players) {
      Message.send(MsgCMD.TEAMARENA_FIGHTHALLMSG, byLogin(marked(teamArenaHallList, use.ask)));
    } else Message.send(MsgCMD.TEAMARENA_FIGHTTEAMMSG, marked(playerTeamList, use.ask));
  }

  /** The entries of the last list with exactly this name. Without a name, the player reads what to type. */
  sousuo(name: string, tab: HallTab): readonly HallEntry[] | undefined {
    if (!name) {
      const wanted = tab === hallTab.teams ? T.TEAMARENA_14 : T.TEAMARENA_15;
      TipsControl.show(T.TEAMARENA_13 + wanted + T.TEAMARENA_16);
      return undefined;
    }
    const entries: readonly HallEntry[] = tab === hallTab.players ? this.hallPlayer : this.hallTeam;
    return entries.filter((it) => it.name === name);
  }

  /** Invites a player, applies to a team, or refuses all invitations and applications. */
  hallOperation(type: number, id: number | string): void {
    const { hasTeam } = team();
    if (type === operation.invite && !hasTeam) TipsControl.show(T.TEAMARENA_10);
    else if (type === operation.apply && hasTeam) TipsControl.show(T.TEAMARENA_11);
    else if (type === operation.refuseAll && hasTeam && !team().isCaptain()) TipsControl.show(T.TEAMARENA_12);
    else SocketControl.send(TEAMHALL1, { type, soleId: String(id) }, this.hallOperationCall, this);
  }
  hallOperationCall(_: unknown, { type }: Requests[typeof TEAMHALL1]): void {
    if (type === operation.invite) TipsControl.show(T.TEAMARENA_71);
    else if (type === operation.apply) TipsControl.show(T.TEAMARENA_72);
    else this.#showApplications([], []);
    // The player or team that was asked may have asked, too.
    if (type !== operation.refuseAll) this.fetchApplications();
  }

  /** Answers a team's invitation or a player's application. */
  hallTeamOperation(type: number, format: number, id: number | string): void {
    const refusal = this.#answerRefusal(type, format, Number(id));
    if (refusal) TipsControl.show(refusal);
    else SocketControl.send(TEAMHALL2, { type, format, soleId: String(id) }, this.hallTeamOperationCall, this);
  }
  #answerRefusal(type: number, format: number, id: number): string {
    const { hasTeam } = team();
    const isAdmission = type === reply.agree && format === side.player;
    if (team().islast3Day()) return T.TEAMARENA_75;
    if (isAdmission && team().getMyTeamPlayerNum() >= TEAM_SIZE) return T.DUINEICHENGYUANYIMAN;
    if (isAdmission && hasTeam && team().getMyTeamPlayer(id)) return T.TEAMARENA_11;
    if (format === side.team) return hasTeam ? T.TEAMARENA_11 : '';
    if (isAdmission && !hasTeam) return T.TEAMARENA_9;
    return team().isCaptain() ? '' : T.TEAMARENA_12;
  }
  hallTeamOperationCall(
    { teamArenaHallList, playerTeamList }: Replies[typeof TEAMHALL2],
    { type }: Requests[typeof TEAMHALL2],
  ): void {
    if (type === reply.agree) team().getMsg();
    this.#showApplications(playerTeamList, teamArenaHallList);
  }
}
register('TeamArenaHallService', TeamArenaHallService);
