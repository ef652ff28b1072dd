import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';

const ONLINE_TIME = 31800;
const ONCE_AWRAD = 31801;

/** Every so many seconds, the server is asked for the exact time online. */
const CALIBRATE_EVERY = 10;
/** Stands for all awards that are due, in place of an award's id. */
const ALL = 0;
const claimType = { one: 1, all: 2 } as const;

export type OnlineAward = Readonly<Row<'activityOnlineConfig'>>;

/** Awards for the time spent in the game. The seconds are counted here and corrected by the server. */
export class OnlineRewardsService {
  /** The claimed awards. */
  receiveMsg: number[] = [];
  /** In seconds. */
  onlineTime = 0;
  #calibrationTime = 0;
  /** The id of the award that is to be claimed once the server has told the time online. */
  #wanted: number | undefined;

  init(claimed: string, seconds = 0): void {
    this.receiveMsg = idsIn(claimed);
    this.onlineTime = seconds;
    this.#calibrationTime = 0;
    TimeUtil.removeTimer(this);
    TimeUtil.addTimer(this);
  }

  upDate(): void {
    if (this.isEnd()) {
      TimeUtil.removeTimer(this);
      return;
    }
    this.onlineTime++;
    if (++this.#calibrationTime >= CALIBRATE_EVERY) {
      this.#calibrationTime = 0;
      if (SocketControl.isCanSendMsg()) this.calibration();
    }
    Message.send(MsgCMD.ONLINE_REWARDS_TIME);
  }

  // ---- what is due

  getAll(): readonly OnlineAward[] {
    return Table.getAll('activityOnlineConfig');
  }
  stateOf({ id, time }: OnlineAward): ClaimState {
    return claimState(time <= this.onlineTime, this.receiveMsg.includes(id));
  }
  /** The first award that isn't claimed. */
  get awardInfo(): OnlineAward | undefined {
    return this.getAll().find(({ id }) => !this.receiveMsg.includes(id));
  }
  /** Seconds until `awardInfo` is due; -1 once it is, or if there is none. */
  get needTime(): number {
    return this.awardInfo ? Math.max(this.awardInfo.time - this.onlineTime, -1) : -1;
  }
  isEnd(): boolean {
    return this.awardInfo === undefined;
  }
  canReceive(): boolean {
    return this.getAll().some((row) => this.stateOf(row) === 'claimable');
  }
  /** The time until the next award is due; "" if none is left. */
  getTime(): string {
    const next = this.getAll().find(({ time }) => time >= this.onlineTime);
    return next ? this.timeString(next.time - this.onlineTime) : '';
  }
  /** "25:00:00": hours go on beyond a day. */
  timeString(seconds: number): string {
    return time(seconds * 1000);
  }

  // ---- claims

  /** Whether a claim is under way. */
  get isReceive(): boolean {
    return this.#wanted !== undefined || SocketControl.isWaiting(ONCE_AWRAD);
  }
  /** Claims one award, or all that are due. Whether they are due is checked against the server's time first. */
  receive(awardId = ALL): void {
    if (this.isReceive) return;
    this.#wanted = awardId;
    this.calibration();
  }

  /** Asks the server for the time online. The answer also serves a claim that was made in the meantime. */
  calibration(): void {
    SocketControl.send(ONLINE_TIME, {}, this.onlineTimeCall, this, this.errorCall);
  }
  onlineTimeCall({ userTime }: Replies[typeof ONLINE_TIME]): void {
    this.onlineTime = userTime || this.onlineTime;
    const awardId = this.#wanted;
    this.#wanted = undefined;
    if (awardId !== undefined) this.#claim(awardId);
  }
  errorCall(text: string): void {
    if (this.#wanted !== undefined) TipsControl.show(text, true);
    this.#wanted = undefined;
  }

  #claim(awardId: number): void {
    const due = this.getAll().filter((row) => this.stateOf(row) === 'claimable' && [ALL, row.id].includes(awardId));
    if (!due.length) return;
    const request = { type: awardId === ALL ? claimType.all : claimType.one, awardId, onlineAward: '' };
    SocketControl.send(ONCE_AWRAD, request, (reply) => this.receiveCall(reply, due), this);
  }
  /** `due` lists the awards that the request was for. More may have become due since, but those aren't claimed. */
  receiveCall({ award }: Replies[typeof ONCE_AWRAD], due: readonly OnlineAward[]): void {
    if (!award) {
      console.warn('奖励为空');
      return;
    }
    this.receiveMsg.push(...due.map(({ id }) => id));
    Message.send(MsgCMD.ONLINE_REWARDS);
    MaterilDataManager.add(award, USEIngotMsg.ONLINE_REWRADS);
  }
}
register('OnlineRewardsService', OnlineRewardsService);
