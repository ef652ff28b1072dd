import { idsIn } from '../../core/parse.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';

export interface SupportNodes {
  leftRate: Label;
  rightRate: Label;
  leftBar: Image;
  rightBar: Image;
}

const SUPPORT_BAR = 504;

/** How the bar is split between two candidates, and in whole percent. Without any bets both have half of it. */
export function supportOf(left: number, right: number) {
  const all = left + right;
  if (!all) return { rates: [0, 0], widths: [SUPPORT_BAR / 2, SUPPORT_BAR / 2] } as const;
  const [rate, width] = [Math.floor((100 * left) / all), Math.floor((SUPPORT_BAR * left) / all)];
  return { rates: [rate, 100 - rate], widths: [width, SUPPORT_BAR - width] } as const;
}

/**
 * Draws a `supportBar` for the numbers of bets on either side.
 *
 *     showSupport(this.support, left, right);
 */
export function showSupport(
  { leftRate, rightRate, leftBar, rightBar }: SupportNodes,
  left: number,
  right: number,
): void {
  const { rates, widths } = supportOf(left, right);
  leftRate.text = `${T.ZHICHILV}：${rates[0]}%`;
  rightRate.text = `${T.ZHICHILV}：${rates[1]}%`;
  leftBar.width = widths[0];
  rightBar.width = widths[1];
  leftBar.visible = widths[0] > 0;
  rightBar.visible = widths[1] > 0;
  rightBar.x = leftBar.x + widths[0];
}

type SupportMap = readonly { key: string; value: string }[];

/** Who has bet on a candidate, in a map from candidates to the ids of their supporters. */
export const supportersOf = (map: SupportMap, candidate: number | string): number[] =>
  idsIn(map.find(({ key }) => key === String(candidate))?.value);

/** On which candidate a player has bet, from the same map; 0: on none. */
export const backedBy = (map: SupportMap, userId: number): number =>
  Number(map.find(({ key }) => supportersOf(map, key).includes(userId))?.key ?? 0);
