import { awardStrip, dot, type Names, on, type Part, piece, placed } from '../kit/index.ts';
import { band, claimButton, claimed, ground, progress, title } from './awardRow.ts';

interface ClaimOptions {
  /** The longest title. */
  title?: string;
  /** Height that the cell keeps free at its foot, for something of its own. */
  footRoom?: number;
  names?: Names<'title' | 'progress' | 'awards' | 'button' | 'dot' | 'stamp'>;
}

/** The button with its dot, and the stamp in its place: `showClaimButton(this.claim, …)`. */
export function claimEnd({ names }: Pick<ClaimOptions, 'names'> = {}, bottom = 30): Part[] {
  const node = piece('claim', names);
  const button = node('button', (as) => claimButton(as, '领取'));
  const stamp = node('stamp', claimed);
  const standing = (it: Part): Part => {
    const { y: _, ...place } = it.place;
    return placed({ bottom: bottom + (button.h - it.h) / 2 }, { ...it, place });
  };
  return [standing(stamp), standing(on(button, [node('dot', dot)]))];
}

/** A goal with its award, for a cell of any width that is about 150 high: `showClaim(this.claim, …)`. */
export function claimRow({ title: words = '累计登录 7 天', names, footRoom = 0 }: ClaimOptions = {}): Part[] {
  const node = piece('claim', names);
  return [
    ground(),
    band(),
    node('awards', (as) => awardStrip(as, { size: 84, left: 20, right: 170, top: 49 })),
    ...claimEnd(names && { names }, 30 + footRoom),
    node('title', (as) => title(as, words)),
    node('progress', (as) => progress(as, '(1680/1720)')),
  ];
}
