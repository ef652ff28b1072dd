import { cell, image, label } from '../../../kit/index.ts';

const plates = Object.fromEntries(
  [1, 2, 3, 4, 5, 6, 7].map((quality) => [`Totem/TotemQ${quality}.png`, { kind: 'qualityPlate', quality }] as const),
);

/** A quality of totems; a tap scrolls the collection to it. */
export default cell(
  100,
  91,
  [
    image('x_icon', 'Totem/TotemQ5.png', {
      kind: 'qualityPlate',
      x: 5,
      y: 18,
      w: 90,
      h: 56,
      touch: true,
      also: plates,
    }),
    label('x_name', '圣品', { bold: true, stroke: 3, color: '#ffffff', align: 'center', x: 5, y: 36, w: 90 }),
    image('x_select', 'Totem/TotemSelect.png', { kind: 'selection', x: 0, y: 12, w: 100, h: 68 }),
  ],
  'azure',
);
