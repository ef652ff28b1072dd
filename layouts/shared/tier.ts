import { awardStrip, darkPlate, dot, image, label, type Names, type Part, piece } from '../kit/index.ts';

interface TierOptions {
  /** Width of the cell. */
  w: number;
  /** Side of the icon. */
  size: number;
  /** Where the icon begins. */
  top?: number;
  /** From the icon down to the words: room for a bar. */
  gap?: number;
  words: string;
  names?: Names<'awards' | 'words' | 'frame' | 'dot' | 'stamp'>;
}

/** An award at a threshold, with words on a plate below it: `showTier(this.tier, …)`. */
export function tier({ w, size, top = 8, gap = 6, words, names }: TierOptions): Part[] {
  const node = piece('tier', names);
  const [x, below] = [(w - size) / 2, top + size + gap];
  const frame = { name: 'claimFrame', x: x - 6, y: top - 6, w: size + 12, h: size + 12, touch: true, hidden: true };
  return [
    node('awards', (as) => awardStrip(as, { size, x, y: top, w: size, sample: 1 })),
    darkPlate({ x: 2, y: below, w: w - 4, h: 28 }),
    node('words', (as) =>
      label(as, words, { size: 18, bold: true, ground: 'azure', align: 'center', x: 2, y: below + 5, w: w - 4 }),
    ),
    node('frame', (as) => image(as, 'Equip/EquipSelecImg.png', frame)),
    node('stamp', (as) =>
      image(as, 'OnlineRewards/onlineRewards1.png', { x, y: top + size * 0.2, w: size, hidden: true }),
    ),
    node('dot', (as) => dot(as, { top: top - 8, right: x - 8 })),
  ];
}
