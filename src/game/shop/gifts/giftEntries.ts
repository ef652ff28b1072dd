/** Keeps the record of which limited gifts were offered. The functions return new records and change none. */

import { partsOf } from '../../../core/calendar.ts';
import { TxtCoreContents } from '../../../core/frameTexts.ts';
import { ParseData1 } from '../../../core/parse.ts';
import type { Row, UserHeroGiftInfo } from '../../../schema/types.ts';

export type GiftRow = Readonly<Row<'activityLimitGiftConfig'>>;

/** What makes a gift pop up. The tables have more kinds, which nothing in the game causes yet. */
export const giftKind = { feature: 1, checkpoint: 4, towerFloor: 5, lostFight: 8 } as const;
const SHOWN_AGAIN = [2, 6, 7, 8];

/** Whether a gift was offered before and can't come again. Most kinds come only once. */
export const isChongfu = (entries: readonly UserHeroGiftInfo[], { id, type }: GiftRow): boolean =>
  !SHOWN_AGAIN.includes(type) && entries.some(({ giftId }) => giftId === id);

/** Notes that a gift is offered now. If it was offered before, one more purchase is allowed. */
export function withShowing(entries: readonly UserHeroGiftInfo[], row: GiftRow, now: number): UserHeroGiftInfo[] {
  const before = entries.find(({ giftId }) => giftId === row.id)?.buyNum ?? 0;
  const entry = { giftId: row.id, startTime: now, endTime: now + row.time * 1000, buyNum: Math.max(0, before - 1) };
  return [...entries.filter(({ giftId }) => giftId !== row.id), entry];
}

/** Whether a player's VIP experience is in a section, "least:greatest". "0" holds for every player. */
export function isVipExpSection(section: string, vipExp: number): boolean {
  if (section === '0') return true;
  const [least, greatest] = ParseData1(section, ':');
  return least !== undefined && greatest !== undefined && least <= vipExp && vipExp <= greatest;
}

/** The time left, as it stands under the entrance, where seconds aren't counted. */
export function entranceTime(left: number): string {
  const { days, hours, minutes } = partsOf(left);
  const words = TxtCoreContents;
  if (days) return days + words.DAY + hours + words.HOUR;
  return hours || minutes ? hours + words.HOUR + minutes + words.FEN : `1${words.FEN}`;
}
