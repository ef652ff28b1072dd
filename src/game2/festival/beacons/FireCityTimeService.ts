/*
 * Counts what the taken cities have yielded since the last collection, up to a longest time, and
 * collects it. The count follows from the held cities and the time of the last collection in
 * FireCityService's state; its result is kept per activity. Readers get this kept list, so whoever
 * changes the state or passes an hour must call getNewOneHour. A collection goes from the request
 * to the reply, which stores the new time, empties the list and tells the views.
 */
import { HOUR } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type IncomeHour, incomeBetween, incomeStart } from './reckoning.ts';
import { mostHours } from './settings.ts';

const GET_INCOME = 33674;

const cities = () => getInstance2('FireCityService');

/** The hourly income of the taken cities, which adds up until the player collects it. */
export class FireCityTimeService {
  /** The uncollected income by activity, as it was last counted. */
  readonly #waiting = playerData((): Record<number, IncomeHour[]> => ({}));

  getMaxTime(): number {
    return mostHours() * HOUR;
  }
  /**
   * The time from which income counts, or 0 if there is none to count; the callers test for this
   * 0. A player who hasn't collected yet has 0 as his last collection.
   */
  #start(activityId: number | undefined): number {
    const collected = cities().stateOf(activityId)?.userAttackCity?.lastGetAwardTime ?? 0;
    return incomeStart(cities().heldCities(activityId), collected);
  }
  /** For how long the income has added up, in ms. */
  getOnHookTime(activityId = cities().activityId): number {
    // Stays between 0 and the longest time, so a start that lies ahead of the clock gives 0 rather
    // than a negative time.
    const start = this.#start(activityId);
    return start ? Math.min(this.getMaxTime(), Math.max(0, TimeUtil.now() - start)) : 0;
  }
  #reckon(activityId: number | undefined): IncomeHour[] {
    const start = this.#start(activityId);
    if (!start) return [];
    // The span ends at the longest time even if more has passed: with a limit of 10 hours and a
    // start 30 hours ago, only the first 10 count.
    return incomeBetween(cities().heldCities(activityId), start, Math.min(TimeUtil.now(), start + this.getMaxTime()));
  }

  getOnHookRecordArr(activityId = cities().activityId): readonly IncomeHour[] {
    if (!activityId) return [];
    // Counts on the first call only. An empty list is kept too, as ??= replaces just a missing
    // one.
    this.#waiting[activityId] ??= this.#reckon(activityId);
    return this.#waiting[activityId];
  }
  getBuildOutAllNum(activityId = cities().activityId): number {
    return this.getOnHookRecordArr(activityId).reduce((sum, { num }) => sum + num, 0);
  }
  /** Counts the income anew, because an hour has ended or the state has changed. */
  getNewOneHour(activityId: number): void {
    this.#waiting[activityId] = this.#reckon(activityId);
    this.#changed(activityId);
  }
  /**
   * Call it after the list has been replaced, because the views read the list again when they get
   * this message.
   */
  #changed(activityId: number): void {
    getInstance('ActivityControl').refreshRed(activityId);
    Message.send(MsgCMD.FIRECITY_INCOME_SUCCESS);
  }

  getIncome(): void {
    const activityNum = cities().activityId ?? 0;
    if (this.getOnHookRecordArr().length) SocketControl.send(GET_INCOME, { activityNum }, this.getIncomeCall, this);
    else TipsControl.show(T.FIRECITY21);
  }
  getIncomeCall({ award }: Replies[typeof GET_INCOME], { activityNum }: Requests[typeof GET_INCOME]): void {
    // Must be counted before the new collection time is stored below; after that the span would
    // start anew and the sum would no longer match the award.
    const reckoned = this.#reckon(activityNum).reduce((sum, { num }) => sum + num, 0);
    const [[, , given] = []] = ParseData(award);
    // A difference is only logged. The player gets the award as the server sent it.
    if (given !== reckoned) console.warn('The server counts another income', given, reckoned);
    MaterilDataManager.add(award, USEIngotMsg.FIRE_CITY_ADD);
    // Supplies the other fields when the state has no record yet, so that lastGetAwardTime can be
    // stored in a complete one.
    const before = cities().stateOf(activityNum)?.userAttackCity ?? { lastActiveTime: 0, idleAward: '' };
    cities().setState(activityNum, { userAttackCity: { ...before, lastGetAwardTime: TimeUtil.now() } });
    this.#waiting[activityNum] = [];
    this.#changed(activityNum);
  }
}
register('FireCityTimeService', FireCityTimeService);
