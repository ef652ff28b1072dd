import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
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

const TEAMHALL = 33614;
const TEAMHALL1 = 33617;
const TEAMHALL2 = 33618;
const TEAMHALL3 = 33619;

/** Lists of the hall: who has no team, the teams, and who asks or is asked to join. */
export const hallTab = { players: 1, teams: 2, applications: 3 } as const;
export type HallTab = (typeof hallTab)[keyof typeof hallTab];
/** What its rows are for: to ask somebody, or to answer him. */
export const use = { ask: 1, answer: 2 } as const;
export const operation = { invite: 1, apply: 2, refuseAll: 3 } as const;
export const reply = { agree: 1, refuse: 2 } as const;
/** Whom the player answers. */
export const side = { team: 1, player: 2 } as const;
/** Friends without a team, and the teams of friends. */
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

/** Who is online comes first, then whoever was here last. */
const byLogin = <Entry extends { logInTime: number }>(players: readonly Entry[]): Entry[] => [
  ...players.filter(({ logInTime }) => logInTime <= 0),
  ...players.filter(({ logInTime }) => logInTime > 0).sort((a, b) => b.logInTime - a.logInTime),
];

const team = () => getInstance('TeamArenaService');

/** Where players find each other to form teams. */
export class TeamArenaHallService {
  hallPlayer: readonly HallPlayer[] = [];
  hallTeam: readonly HallTeam[] = [];

  /** No list is on its way, so the next one may be asked for. */
  get flag(): boolean {
    return !SocketControl.isWaiting(TEAMHALL);
  }
  /** Asks for a list of the hall. */
  getHallMsg(tab: HallTab): void {
    if (this.flag) SocketControl.send(TEAMHALL, { type: tab }, this.getHallMsgCall, this);
    else TipsControl.show(T.TEAMARENA22);
  }
  getHallMsgCall(
    { teamArenaHallList, playerTeamList }: Replies[typeof TEAMHALL],
    { type: tab }: Requests[typeof TEAMHALL],
  ): void {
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
    Message.send(MsgCMD.TEAMARENA_HALL2MSG, [...marked(teams, use.answer), ...marked(players, use.answer)]);
  }
  /** Whether he is in the player's team. */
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

  /** Of the lists that came last, those with exactly this name. Without a name, the player reads what to type. */
  sousuo(name: string, tab: HallTab): readonly HallEntry[] | undefined {
    if (!name) {
      const wanted = tab === hallTab.teams ? T.TEAMARENA_14 : T.TEAMARENA_15;
      TipsControl.show(T.TEAMARENA_13 + wanted + T.TEAMARENA_16);
      return undefined;
    }
    const entries: readonly HallEntry[] = tab === hallTab.players ? this.hallPlayer : this.hallTeam;
    return entries.filter((it) => it.name === name);
  }

  /** Invites a player, applies to a team, or refuses all who have asked. */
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
    else Message.send(MsgCMD.TEAMARENA_HALL2MSG, []);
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
