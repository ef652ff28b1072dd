import { awaited, box, group, image, label, type Names, type Part, picture, piece, type Spot } from '../kit/index.ts';

const FULL = 504;

/** How the bets are split between two candidates: `showSupport(this.support, left, right)`. */
export function supportBar({
  names,
  ...spot
}: Spot & { names?: Names<'leftRate' | 'rightRate' | 'leftBar' | 'rightBar'> } = {}): Part {
  const node = piece('support', names);
  const rate = { size: 18, bold: true, y: 0 } as const;
  const bar = { y: 4, h: 12 } as const;
  return group(
    [
      node('leftRate', (as) => awaited(label(as, '支持率：66%', { ...rate, x: 4 }))),
      node('rightRate', (as) => awaited(label(as, '支持率：34%', { ...rate, align: 'right', x: 308, w: 200 }))),
      // In a node of its own, so that the helper can set their places.
      box(
        '',
        [
          picture('PublicSource/barGround.png', { kind: 'barGround', x: 0, y: 0, w: FULL + 8, h: 20 }),
          node('leftBar', (as) =>
            image(as, 'PublicSource/blueBar.png', { kind: 'blueBar', x: 4, ...bar, w: (FULL * 2) / 3 }),
          ),
          node('rightBar', (as) =>
            image(as, 'PublicSource/redBar.png', { kind: 'redBar', x: 4 + (FULL * 2) / 3, ...bar, w: FULL / 3 }),
          ),
        ],
        { x: 0, y: 26, w: FULL + 8, h: 20 },
      ),
    ],
    { w: FULL + 8, h: 48, ...spot },
  );
}
