/** What can be done with a chest, and what opening it early takes. */
import { MINUTE } from '../../../core/calendar.ts';

export const chestKind = {
  locked: 0,
  /** The chest is being unlocked. Opening it early costs something. */
  unlocking: 1,
  unlocked: 2,
  /** The chest is being unlocked. Opening it early is free. */
  free: 3,
} as const;
export type ChestKind = (typeof chestKind)[keyof typeof chestKind];

/** `state` is when the chest will be unlocked, in ms; 0 before the player has begun with it. */
export function kindOf(state: number, now: number, isFree: boolean): ChestKind {
  if (state === 0) return chestKind.locked;
  if (state <= now) return chestKind.unlocked;
  return isFree ? chestKind.free : chestKind.unlocking;
}

/** The price of one minute for each minute that has begun; empty when there is nothing to wait for. */
export function speedCost(perMinute: string, left: number): string {
  const [id, type, num] = perMinute.split(':');
  if (num === undefined || left <= 0) return '';
  return `${id}:${type}:${Number(num) * Math.ceil(left / MINUTE)}`;
}

/** How much of the bar is full. While opening is free, it runs down. */
export function barShare(kind: ChestKind, left: number, full: number): number {
  if (kind === chestKind.locked) return 0;
  if (kind === chestKind.unlocked) return 1;
  const share = full > 0 ? Math.min(left / full, 1) : 0;
  return kind === chestKind.free ? share : 1 - share;
}
