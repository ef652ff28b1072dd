import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ActivityService } from '../ActivityService.ts';
import { type Face, faceOf } from './looks.ts';
import { type Bracket, bracketOf, type RaceType, readRacer, type Standing, standingsOf } from './standings.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ACTIVITY_RANK_GETMSG: RaceList;
  }
}

const GET_RANK_MSG = 33170;
/** An open list is fetched anew this often, in ms. */
const REFRESH_EVERY = 5 * 60_000;
/** Ms for which a list is shown again instead of being fetched. */
const FRESH_FOR = 30_000;

export interface RaceList {
  activityId: number;
  firstData: Standing;
  /** The lines below first place. */
  rank_msg: readonly Standing[];
}
export interface OwnRank {
  /** 0 or less if the player isn't on the list. */
  rank: number;
  rankIntegral: number;
}
/** What the banner beside the city shows. */
export interface FirstPlace extends Face {
  activityId: number;
  rankName: string;
  /** Ms that are left. */
  overTime: number;
}

/** The ranking race: the server ranks the players by one score, and pays each bracket of ranks when the race ends. */
export class ActivityRankService extends ActivityService<Replies[33171]> {
  readonly #state = playerData(() => ({
    lists: new Map<number, { list: RaceList; time: number }>(),
    ownRanks: new Map<number, OwnRank>(),
    /** When a list was last refreshed by force, or at first when one was asked for. All races share this time. */
    rankOldTime: 0,
    rankIsOpen: false,
    isClose: false,
  }));

  constructor() {
    super(ActivityCMD.ACTIVITYRANK, 'ActivityRankUi', 253);
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  // ---- the list

  getRankMsg(activityId: number, isRushTime = false): void {
    const now = TimeUtil.now();
    const known = this.#state.lists.get(activityId);
    // Once the race is over, the last list stays.
    if (!isRushTime && known && (now < known.time + FRESH_FOR || !this.runOf(activityId))) {
      Message.send(MsgCMD.ACTIVITY_RANK_GETMSG, known.list);
      return;
    }
    SocketControl.fetch(GET_RANK_MSG, this.rankMsgCall, this, { activityNum: activityId });
    if (isRushTime || !this.#state.rankOldTime) this.#state.rankOldTime = now;
  }
  rankMsgCall(reply: Replies[typeof GET_RANK_MSG], { activityNum: activityId }: Requests[typeof GET_RANK_MSG]): void {
    const { rank, rankIntegral, rankList } = reply;
    const racers = rankList.flatMap((text) => readRacer(text) ?? []);
    const { user_id } = getInstance('UserDataModel');
    const list = { activityId, ...standingsOf(racers, this.getConfig(activityId), user_id) };
    this.#state.ownRanks.set(activityId, { rank, rankIntegral });
    this.#state.lists.set(activityId, { list, time: TimeUtil.now() });
    Message.send(MsgCMD.ACTIVITY_RANK_GETMSG, list);
  }
  /** Ms until the list is fetched anew. */
  getNextRush(): number {
    return this.#state.rankOldTime + REFRESH_EVERY - TimeUtil.now();
  }
  isTold(activityId: number): boolean {
    return this.#state.ownRanks.has(activityId);
  }
  getMyRank(activityId: number): OwnRank {
    return this.#state.ownRanks.get(activityId) ?? { rank: 0, rankIntegral: 0 };
  }

  pushZeroPointFunction(): void {
    const open = this.openIds();
    for (const activityId of open) this.setState(activityId, { firstMsg: '' });
    if (open.length) this.#state.lists.clear();
  }

  // ---- the rules of a race

  getTypeConfig(activityId: number): RaceType | null {
    return this.rowsOf('activityRankTypeConfig', activityId)[0] ?? null;
  }
  getConfig(activityId: number): readonly Bracket[] {
    return this.rowsOf('activityRankConfig', activityId);
  }
  getConfigByRank(rank: number, activityId: number): Bracket | null {
    return bracketOf(this.getConfig(activityId), rank) ?? null;
  }
  getFirstAward(activityId: number): string {
    return this.getConfigByRank(1, activityId)?.award ?? '';
  }

  // ---- the banner

  /** Whether the player has folded the banner away. */
  get isClose(): boolean {
    return this.#state.isClose;
  }
  set isClose(isClose: boolean) {
    this.#state.isClose = isClose;
  }
  /** The banner shows once the player has unlocked the races. */
  setRankOpen(): void {
    this.#state.rankIsOpen = this.isCanOpen();
  }
  /** What the banner shows. Of several races it shows the one that the table ranks highest. */
  getFirstData(): FirstPlace | null {
    if (!this.#state.rankIsOpen) return null;
    const races = this.openIds().flatMap((activityId) => {
      const type = this.getTypeConfig(activityId);
      return type ? { activityId, type } : [];
    });
    const [race] = races.sort((one, other) => other.type.showLv - one.type.showLv || one.type.type - other.type.type);
    if (!race) return null;
    const { activityId, type } = race;
    const leader = faceOf(readRacer(this.stateOf(activityId)?.firstMsg));
    return { ...leader, activityId, rankName: type.text3, overTime: this.runOf(activityId)?.getCountdown() ?? 0 };
  }
}
register('ActivityRankService', ActivityRankService);
