/*
 * Holds the player's current duel and his past ones, and turns server messages into events on
 * which the page reads the state again. One message replaces both sides and the result together;
 * later ones change just the winner or one side's power. A new opponent also counts towards a
 * task, and requests for details and the red dot are passed on to the other throne peak services.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import type { Replies, ThroneGuessInfo, ThroneInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import type { ThronePeakContestUi } from './ThronePeakContestUi.ts';
import { PEAK } from './ThronePeakService.ts';

/**
 * Serves as the request's number and, through `typeof DUELS`, as the key of the reply's type, so
 * the two stay in step.
 */
const DUELS = 33834;

/** The player's own duel of the day, and his past ones. */
export class ThronePeakContestService extends BaseControl<ThronePeakContestUi> {
  readonly #told = new Freshness();
  readonly #state = playerData(() => ({
    leftInfo: undefined as ThroneInfo | undefined,
    rightInfo: undefined as ThroneInfo | undefined,
    /** The winner's id; 0: not decided. */
    win: 0,
    duels: [] as readonly ThroneGuessInfo[],
  }));

  constructor() {
    super('ThronePeakContestUi', PEAK);
  }

  /** The player on the left, his opponent on the right. */
  get duel(): { leftInfo: ThroneInfo | undefined; rightInfo: ThroneInfo | undefined; win: number } {
    return this.#state;
  }

  /**
   * Sides are found by id, not by position: with own id 7, a list of 12 and 7 still puts 7 on the
   * left. Without an opponent in the list, the right side becomes undefined.
   */
  getMsgCall({ roleList, win }: Replies[33821]): void {
    const { user_id: ownId } = getInstance('UserDataModel');
    // Has to be read before the assignment below, or the new opponent would be compared with
    // himself and no duel would count.
    const { rightInfo: last } = this.#state;
    const leftInfo = roleList.find(({ userId }) => userId === ownId);
    const rightInfo = roleList.findLast(({ userId }) => userId !== ownId);
    Object.assign(this.#state, { leftInfo, rightInfo, win });
    Message.send(MsgCMD.WZDFS_CONTEST_RUSH);
    // The server has already counted the duel that comes with the login.
    const isNew = this.#told.isKnown && leftInfo && rightInfo && rightInfo.userId !== last?.userId;
    // The same opponent told again adds nothing: 12, 12, 15 counts once for 12 at most and once
    // for 15.
    if (isNew) getInstance2('ThronePeakCaiService').counted(TaskDataMsg.WZDFS_FIGHT);
    // Comes after the check above, which needs to know whether anything had been told before this
    // message.
    this.#told.renew();
  }
  competitionRush({ winner }: Replies[1000332]): void {
    this.#state.win = winner;
    Message.send(MsgCMD.WZDFS_CONTEST_RUSH);
  }

  /** The player has changed his teams, and with them their power. */
  setMyPower(fightNum: number): void {
    this.#setPower('leftInfo', fightNum);
  }
  setEmenyPower({ fight }: Replies[1000342]): void {
    this.#setPower('rightInfo', fight);
  }
  /**
   * Power that arrives while the side is empty is dropped without an event. Otherwise the side is
   * replaced by a copy, so the object from the server's message stays unchanged.
   */
  #setPower(side: 'leftInfo' | 'rightInfo', fightNum: number): void {
    const info = this.#state[side];
    if (!info) return;
    this.#state[side] = { ...info, fightNum };
    Message.send(MsgCMD.WZDFS_RUSHEMENYMYPOWER);
  }

  jingCaiXiangQing(): void {
    const { leftInfo, rightInfo } = this.#state;
    getInstance2('ThronePeakService').details.ask(leftInfo?.userId, rightInfo?.userId);
  }

  getMyFight(): void {
    SocketControl.send(DUELS, {}, this.#duelsCall, this);
  }
  /**
   * Sorts a copy by descending timestamp: 100, 300, 200 becomes 300, 200, 100.
   */
  #duelsCall({ list }: Replies[typeof DUELS]): void {
    this.#state.duels = list.toSorted((a, b) => b.timestamp - a.timestamp);
    Message.send(MsgCMD.WZDFS_BISAI_MSG);
  }
  /** The newest first. */
  getMyFightArr(): readonly ThroneGuessInfo[] {
    return this.#state.duels;
  }

  override redHandler(): boolean {
    return getInstance2('ThronePeakCaiService').getRedPoint();
  }
}
register('ThronePeakContestService', ThronePeakContestService);
