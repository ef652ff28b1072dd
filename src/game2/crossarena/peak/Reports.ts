/*
 * Asks the server for the peak arena's rankings, fight logs and replays, and sends rankings and
 * logs on as two messages that the windows can listen to. It also keeps track of unread attacks:
 * answers and single new logs go into `#attacks`, and then the `changed` callback runs. Only
 * `getOwnLogs` marks them as read; `lookForNews` sends the same command but leaves them unread.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type {
  DueltallEvenLogInfo,
  DueltallLogInfo,
  DueltallMainLogInfo,
  RankInfo,
  Replies,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { AttackNews } from '../AttackNews.ts';

/** A ranking by wins, or by the longest streaks, with the player's own place and score. */
export interface PeakRanking {
  /**
   * Both rankings travel under one message, so a receiver needs `kind` to tell whose answer has
   * come.
   */
  kind: 'wins' | 'streaks';
  rank: readonly RankInfo[];
  /** The player's rank; 0: none. */
  myRank: number;
  /**
   * The number of wins for `wins`, and the longest streak for `streaks`.
   */
  score: number;
}
/**
 * Checking `kind` narrows `rank` to the matching type of log.
 */
export type PeakLogs =
  | { kind: 'own'; rank: readonly DueltallLogInfo[] }
  | { kind: 'streaks'; rank: readonly DueltallEvenLogInfo[] }
  | { kind: 'all'; rank: readonly DueltallMainLogInfo[] };

/**
 * Adds the two payloads to the event map of Message.ts, so that the type checker knows what these
 * messages carry.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    JUEZHANDIANFENG_RANK: PeakRanking;
    JUEZHANDIANFENG_LOG: PeakLogs;
  }
}

const GET_REPLAY = 21011;
const GET_WINS = 21012;
const GET_STREAKS = 21013;
const GET_STREAK_LOGS = 21014;
const GET_OWN_LOGS = 21015;
const GET_MAIN_LOGS = 21016;

/** Rankings, reports and replays of the peak arena. */
export class Reports {
  readonly #attacks = new AttackNews('peak');
  readonly #changed: () => void;

  /** `changed` is called when `hasNews` may have changed. */
  constructor(changed: () => void) {
    this.#changed = changed;
  }

  getWins(): void {
    SocketControl.sendChoice(GET_WINS, {}, (it) => this.#tellRank('wins', it, it.winNum), this);
  }
  getStreaks(): void {
    SocketControl.sendChoice(GET_STREAKS, {}, (it) => this.#tellRank('streaks', it, it.evenWinTop), this);
  }
  #tellRank(kind: PeakRanking['kind'], { rank, myRank }: Omit<PeakRanking, 'kind' | 'score'>, score: number): void {
    Message.send(MsgCMD.JUEZHANDIANFENG_RANK, { kind, rank, myRank, score });
  }

  getOwnLogs(): void {
    SocketControl.sendChoice(GET_OWN_LOGS, {}, this.#ownLogsCall, this);
  }
  getStreakLogs(): void {
    SocketControl.sendChoice(GET_STREAK_LOGS, {}, ({ rank }) => this.#tellLogs({ kind: 'streaks', rank }), this);
  }
  getMainLogs(): void {
    SocketControl.sendChoice(GET_MAIN_LOGS, {}, ({ rank }) => this.#tellLogs({ kind: 'all', rank }), this);
  }
  /**
   * The order matters: the new logs are taken in before everything is marked as read, so they
   * count as read too. `#changed` follows once `hasNews` has its final value.
   */
  #ownLogsCall({ rank }: Replies[typeof GET_OWN_LOGS]): void {
    this.#attacks.takeAll(rank);
    this.#attacks.markRead();
    this.#changed();
    this.#tellLogs({ kind: 'own', rank });
  }
  #tellLogs(logs: PeakLogs): void {
    Message.send(MsgCMD.JUEZHANDIANFENG_LOG, logs);
  }

  /** Whether somebody has challenged the player since he last read his reports. */
  get hasNews(): boolean {
    return this.#attacks.areUnread;
  }
  /**
   * Runs in the background: it sends no log message and marks nothing as read, so `hasNews` can
   * become true.
   */
  lookForNews(): void {
    SocketControl.fetch(GET_OWN_LOGS, this.#newsCall, this);
  }
  #newsCall({ rank }: Replies[typeof GET_OWN_LOGS]): void {
    this.#attacks.takeAll(rank);
    this.#changed();
  }
  /**
   * Takes in a single log without asking for the whole list again.
   */
  newLogCall(log: DueltallLogInfo): void {
    this.#attacks.take(log);
    this.#changed();
  }

  playRecord(sign: string): void {
    SocketControl.sendChoice(GET_REPLAY, { sign }, whileHere(this.#replayCall), this);
  }
  /**
   * An answer without `fightMsg` has nothing to play, so the player gets a tip instead of an empty
   * battle.
   */
  #replayCall({ fightMsg }: Replies[typeof GET_REPLAY]): void {
    if (fightMsg) getInstance('FightControl').playback(fightMsg, FightCMD.JUEZHANDIANFENGHUIFANG);
    else TipsControl.show(T.LDLT12);
  }
}
