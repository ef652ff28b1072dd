import { box, cell, dot, image, label } from '../../../kit/index.ts';

const TILE = { x: 9, y: 0, w: 94, h: 94 } as const;

/** A position of a machine: the part in it, or what it asks for. */
export default cell(
  112,
  112,
  [
    image('x_icon', 'PublicImage/img_quality_00.png', { ...TILE, touch: true, sample: 'image/appliance/part7.png' }),
    box('x_mcBox', [], TILE),
    image('x_add', 'PublicImage/img_big_add.png', { x: 30, y: 21, w: 52, hidden: true }),
    label('x_name', '机簧', { size: 18, bold: true, align: 'center', x: 0, y: 95, w: 112 }),
    dot('x_red', { right: 2, top: -6 }),
  ],
  'scenery',
);
