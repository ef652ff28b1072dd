import { TxtCoreContents } from './frameTexts.ts';

const WAN = 10_000;
const YI = 100_000_000;

/** How many units a number holds, rounded down to a whole number or to two decimals. */
const countOf = (number: number, unit: number, decimals: boolean): string =>
  String(decimals ? Math.floor((number * 100) / unit) / 100 : Math.floor(number / unit));

/**
 * A large number in short: 12万, 1亿2345万. `letters` writes w and y, which bitmap fonts have. `kind` 2 leaves out
 * what comes after the hundred millions.
 */
export function digitalConversion(
  number: number | undefined,
  letters = false,
  decimals = false,
  kind: 1 | 2 = 1,
): string {
  if (!number) return '0';
  if (number < 10 * WAN) return countOf(number, 1, decimals);
  if (number < YI) return countOf(number, WAN, decimals) + (letters ? 'w' : TxtCoreContents.NUM_WAN);
  const start = countOf(number, YI, decimals) + (letters ? 'y' : TxtCoreContents.NUM_YI);
  if (decimals || kind === 2) return start;
  const rest = digitalConversion(number % YI, letters);
  return rest === '0' ? start : start + rest;
}

/** Below this, prices that aren't round are written out. */
const SHORT_PRICES = 100 * WAN;
/** A price in short, never less than what is charged: 10万, 199999, 235万. */
export function priceNumber(amount: number | undefined, letters = false): string {
  if (!amount) return '0';
  const rounded = Math.ceil(amount / WAN) * WAN;
  return rounded !== amount && amount < SHORT_PRICES ? String(amount) : digitalConversion(rounded, letters);
}

/** Rounds to so many decimals. Negative numbers and those below the last decimal (0.01 with two) become 0. */
export function numberFixed(number: number, places: number): number {
  const scale = 10 ** places;
  return number < 1 / scale ? 0 : Math.round(number * scale) / scale;
}

/** With two digits, unless `noPad`. */
export const checkAddZone = (number: number, noPad = false): string =>
  noPad ? String(number) : String(number).padStart(2, '0');

/** With two digits at least. */
export const format = (number: number): string => checkAddZone(number);
