import type { Label } from '../../engine/Label.ts';
import { Contents, ON_DARK } from '../Contents.ts';

/** Whether a label stands on a dark ground: only then its colour is a light one. */
export function standsOnDark({ color }: Label): boolean {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  return 0.3 * red! + 0.59 * green! + 0.11 * blue! > 140;
}

/** Green for enough and red for too few, in the shades that can be read where the label stands. */
export function paintEnough(label: Label, isEnough: boolean): void {
  label.color = `#${Contents.getCostColor(isEnough, standsOnDark(label) ? ON_DARK : 0)}`;
}
