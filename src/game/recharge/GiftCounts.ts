import { ParseData3 } from '../../core/parse.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import type { Replies, typeOrderInfo } from '../../schema/types.ts';

interface GiftCount extends typeOrderInfo {
  num: number;
  /** When it was counted, in ms. */
  time: number;
}

const isOf = (entry: typeOrderInfo, giftType: number, activityId: number): boolean =>
  entry.giftType === giftType && entry.activityId === activityId;

/** How often the player has bought each kind of gift, in each activity. */
export class GiftCounts {
  #entries: GiftCount[] = [];
  /** The last push ended the server's list, so the next one begins another. */
  #isListComplete = false;

  /** What the server lists takes the place of what was counted here. An entry names its orders, joined by "#". */
  take({ typeOrder, sign }: Replies[1000389]): void {
    const isListed = (entry: GiftCount) => typeOrder.some((it) => isOf(entry, it.giftType, it.activityId));
    const kept = this.#isListComplete ? [] : this.#entries.filter((entry) => !isListed(entry));
    // Before the server has told its time, the device's clock may be days behind. `Infinity` counts as the present run.
    const time = TimeUtil.isServerClock ? TimeUtil.now() : Infinity;
    const listed = typeOrder.map((it) => ({ ...it, num: Math.max(1, ParseData3(it.orderMsg).length), time }));
    this.#entries = [...kept, ...listed];
    this.#isListComplete = sign !== 0;
  }

  add(giftType: number, num: number, activityId: number): void {
    this.#entries.push({ giftType, activityId, orderMsg: '', num, time: TimeUtil.now() });
  }

  /** Purchases of a kind of gift since a moment, in ms; without an activity, those in all activities. */
  count(giftType: number, activityId?: number, since = 0): number {
    const entries = this.#entries.filter((it) => isOf(it, giftType, activityId ?? it.activityId));
    return entries.reduce((sum, { num, time }) => (time < since ? sum : sum + num), 0);
  }
}
