/** What the pop-ups of children's equipment have in common. */
import { awaited, box, hbox, image, inset, label, list, type Part, piece } from '../kit/index.ts';

/**
 * Both calls in `beforeAndAfter` use the same roles `box`, `icon` and `name`, so only `field`
 * keeps the two pieces apart. A piece shown at run time must be filled through its own field. The
 * name has 180 to be centred in.
 */
function namedPiece(field: string): Part {
  const node = piece(field);
  return node('box', (as) =>
    box(as, [
      node('icon', (as) => image(as, 'image/PropIcon/props44.png', { x: 43, y: 0 })),
      node('name', (as) =>
        awaited(label(as, '祥云长命锁+10', { style: 'heading', align: 'center', x: 0, y: 102, w: 180 })),
      ),
    ]),
  );
}

/** A piece before and after a star: `showPiece(this.before, row)`. */
export const beforeAndAfter = (): Part =>
  hbox(
    '',
    [
      namedPiece('before'),
      image('x_arrow', 'PublicSource/changeArrow.png', { kind: 'arrow', h: 44 }),
      namedPiece('after'),
    ],
    { centerX: 0, gap: 20 },
  );

/** `showSuits(this.suits, …)` */
export function suitLines(): Part {
  // Just the name and the list are nodes of `suits`; the inset around them is not, so code has no
  // role for it.
  const node = piece('suits');
  return inset(
    [
      node('name', (as) => label(as, '祥云套装', { style: 'heading', tone: 'caption' })),
      node('list', (as) => list(as, { cell: 'Game2/ZiNvEquip/ZiNvEquipSuitItem', w: 496, h: 90 })),
    ],
    { pad: 16 },
  );
}
