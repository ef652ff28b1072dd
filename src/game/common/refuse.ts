import { TipsControl } from '../../ui/TipsControl.ts';

/** The "no" of a check that red dots and taps share. With `isTip` the player reads why: in words, or by a tip's id. */
export function refuse(isTip: boolean, reason: number | string, ...values: (number | string)[]): false {
  if (!isTip) return false;
  if (typeof reason === 'string') TipsControl.show(reason);
  else TipsControl.showById(reason, ...values);
  return false;
}
