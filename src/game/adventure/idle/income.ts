/** The rules of the idle income and of quick idles. */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';

/** Seconds that have to gather before anything can be claimed. */
export const SHORTEST_IDLE = 60;
/** A quick idle brings the income of so many minutes. */
export const QUICK_MINUTES = 120;

/** `type1` of the privilege that allows more quick idles. */
export const QUICK_PRIVILEGE = 1;
/** What the offering event counts quick idles as. */
export const QUICK_OFFERING = 3;

/** The `type` of a VIP's privileges. */
const vipKinds = { minutes: 3, percent: 4 } as const;

/** How many minutes longer the income gathers for the player's VIP level, or by how many percent it is higher. */
export function vipBonus(kind: keyof typeof vipKinds): number {
  const [row] = Table.findArrByObj('vipAuthorityConfig', {
    lv: getInstance('UserDataModel').vip,
    type: vipKinds[kind],
  });
  return row?.num ?? 0;
}

export type ChestStage = `${1 | 2 | 3 | 4}jieduan`;

/** How full the chest looks after so many seconds. */
export function chestStage(seconds: number, cap: number): ChestStage {
  if (seconds < SHORTEST_IDLE) return '1jieduan';
  if (seconds >= cap) return '4jieduan';
  return seconds >= 3600 ? '3jieduan' : '2jieduan';
}

/** The free or the paid quick idles of a day. */
export interface Allowance {
  base: number;
  ofEvent: number;
  ofPrivilege: number;
  used: number;
}

export const usesLeft = ({ base, ofEvent, ofPrivilege, used }: Allowance): number =>
  Math.max(0, base + ofEvent + ofPrivilege - used);

/** How many quick idles are left. Those of an event are named apart, and are used first. */
export function usesText(allowance: Allowance): string {
  const [left, ofEvent] = [usesLeft(allowance), allowance.ofEvent - allowance.used];
  return ofEvent > 0 ? `${left - ofEvent}+${ofEvent}${T.ACTIVITY_NUM}` : String(left);
}
