import { box, dot, image, itemIcon, label, type Part, type Spot } from '../kit/index.ts';

const ICON = 66;

/** A block of the realm pass. It takes the taps, so the icons don't. */
function block(n: 1 | 2, icons: readonly string[], spot: Spot, hasDot: boolean): Part {
  const w = 100 + (icons.length - 1) * (ICON + 4);
  return box(
    `x_order${n}`,
    [
      ...icons.map((as, i) => itemIcon(as, { x: 17 + i * (ICON + 4), y: 0, scale: ICON / 94 })),
      image(`x_ordRec${n}`, 'PublicImage/img_unlock.png', { x: 8, y: 0, w: 28 }),
      label(`x_ordLab${n}`, '高级奖励', { size: 18, bold: true, align: 'center', x: 0, y: ICON + 4, w }),
      ...(hasDot ? [dot(`x_orderRed${n}`, { right: 6, top: -6 })] : []),
    ],
    { ...spot, w, h: ICON + 24, touch: true },
  );
}

/** What the realm pass pays in a realm, to everybody and to its holders; 270 wide: `showPassBlocks`. */
export const passBlocks = (x: number, y: Spot, hasDots: boolean): Part[] => [
  block(1, ['x_ordRT1'], { x, ...y }, hasDots),
  block(2, ['x_ordRT2', 'x_ordRT3'], { x: x + 100, ...y }, hasDots),
];
