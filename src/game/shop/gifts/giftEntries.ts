/** The showings of limited gifts. Nothing here changes its input. */

import { partsOf } from '../../../core/calendar.ts';
import { TxtCoreContents } from '../../../core/frameTexts.ts';
import { ParseData1 } from '../../../core/parse.ts';
import type { Row, UserHeroGiftInfo } from '../../../schema/types.ts';

export type GiftRow = Readonly<Row<'activityLimitGiftConfig'>>;

/** What makes a gift pop up; the others have no caller yet. */
export const giftKind = { feature: 1, checkpoint: 4, towerFloor: 5, lostFight: 8 } as const;
const SHOWN_AGAIN = [2, 6, 7, 8];

/** Most kinds are shown once in a player's life. */
export const isChongfu = (entries: readonly UserHeroGiftInfo[], { id, type }: GiftRow): boolean =>
  !SHOWN_AGAIN.includes(type) && entries.some(({ giftId }) => giftId === id);

/** A gift that is shown again gives back one purchase. */
export function withShowing(entries: readonly UserHeroGiftInfo[], row: GiftRow, now: number): UserHeroGiftInfo[] {
  const before = entries.find(({ giftId }) => giftId === row.id)?.buyNum ?? 0;
  const entry = { giftId: row.id, startTime: now, endTime: now + row.time * 1000, buyNum: Math.max(0, before - 1) };
  return [...entries.filter(({ giftId }) => giftId !== row.id), entry];
}

/** `section` is "least:greatest", or "0" for every player. */
export function isVipExpSection(section: string, vipExp: number): boolean {
  if (section === '0') return true;
  const [least, greatest] = ParseData1(section, ':');
  return least !== undefined && greatest !== undefined && least <= vipExp && vipExp <= greatest;
}

/** Under the entrance, which never counts seconds. */
export function entranceTime(left: number): string {
  const { days, hours, minutes } = partsOf(left);
  const words = TxtCoreContents;
  if (days) return days + words.DAY + hours + words.HOUR;
  return hours || minutes ? hours + words.HOUR + minutes + words.FEN : `1${words.FEN}`;
}
