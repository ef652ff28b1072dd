import { cell, dot, image, label, on } from '../../kit/index.ts';
import { pieceIcon } from '../../shared/equipment.ts';

/** One of a hero's six slots. */
export default cell(94, 94, [
  on(image('x_empty', 'Equip/emptySlot.png', { kind: 'plusCell', x: 0, y: 0, touch: true }), [
    label('x_slotName', '武器', { size: 18, bold: true, color: '#75664f', align: 'center', bottom: 5 }),
  ]),
  pieceIcon({ x: 0, y: 0 }),
  image('x_select', 'PublicImage/img_select.png', {
    x: -8,
    y: -8,
    w: 110,
    h: 110,
    hidden: true,
    outside: 'it frames the slot',
  }),
  dot('x_red'),
]);
