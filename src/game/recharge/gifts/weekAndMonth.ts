/*
 * Sells gift packs by the week and the month of the server's age. Both classes hand their view,
 * activity, period and order type to CalendarGifts and supply what differs: the commands for the
 * state and the free pack, the rows on sale, the time left and the message to send. Answers go to
 * msgCall and freeCall, which come from the base. Each class is registered under its own name, by
 * which it can be looked up.
 */
import { dateOf, daysInMonth, timeToHour } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { weekLeft } from '../../arena/week.ts';
import { serverAge } from '../../city/OpenService.ts';
import { OrderType } from '../../common/orders.ts';
import { CalendarGifts, isWithin } from './CalendarGifts.ts';

const WEEK = { state: 31865, free: 31867 } as const;
const MONTH = { state: 31866, free: 31868 } as const;

export class WeekGiftService extends CalendarGifts {
  constructor() {
    super({ view: 'WeekGiftUi', activity: ActivityCMD.ZHOULIBAO, period: 'week', orderType: OrderType.weekGift });
  }

  getMsg(): void {
    SocketControl.fetch(WEEK.state, this.msgCall, this);
  }
  timeLeft(): number {
    return weekLeft();
  }
  protected rowsOnSale(): Row<'activityWeekGiftConfig'>[] {
    // The first week has to be week 1: an age of 0 weeks gives 1, and a row with weekMin 1 and
    // weekMax 1 then fits.
    const week = serverAge().weeks + 1;
    return Table.getAll('activityWeekGiftConfig').filter(({ weekMin, weekMax }) => isWithin(week, weekMin, weekMax));
  }
  protected requestFree(awardId: number): void {
    SocketControl.send(WEEK.free, { awardId }, this.freeCall, this);
  }
  protected announce(): void {
    Message.send(MsgCMD.WEEK_GIFT);
  }
}
register('WeekGiftService', WeekGiftService);

export class MonthGiftService extends CalendarGifts {
  constructor() {
    super({ view: 'MonthGiftUi', activity: ActivityCMD.YUELIBAO, period: 'month', orderType: OrderType.monthGift });
  }

  getMsg(): void {
    SocketControl.fetch(MONTH.state, this.msgCall, this);
  }
  timeLeft(): number {
    const now = TimeUtil.now();
    // On the 11th of a 30-day month this asks for hour 24 * (31 - 11) = 480, on the last day for
    // hour 24, so the countdown ends as the month does.
    return timeToHour(now, 24 * (daysInMonth(now) + 1 - dateOf(now).day));
  }
  protected rowsOnSale(): Row<'activityMonthGiftConfig'>[] {
    const month = serverAge().months + 1;
    return Table.getAll('activityMonthGiftConfig').filter((row) => isWithin(month, row.monthMin, row.monthMax));
  }
  protected requestFree(awardId: number): void {
    SocketControl.send(MONTH.free, { awardId }, this.freeCall, this);
  }
  protected announce(): void {
    Message.send(MsgCMD.MONTH_GIFT);
  }
}
register('MonthGiftService', MonthGiftService);
