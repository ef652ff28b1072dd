import { cell, darkPlate, image, itemIcon, label, on } from '../../../kit/index.ts';

/** A tile of the board, with what it gives. */
export default cell(158, 120, [
  image('x_bg_1', 'BigRisk/tile.png', {
    x: 0,
    y: 0,
    also: { 'BigRisk/bigRisk_15.png': { kind: 'boardTile' }, 'BigRisk/bigRisk_5.png': { kind: 'boardTile' } },
  }),
  itemIcon('x_propRT1', { x: 41, y: 13, scale: 0.8, touch: true }),
  image('x_icon', 'BigRisk/event.png', {
    kind: 'sign',
    sign: 'perspective-dice-six-faces-random:gold',
    x: 44,
    y: 16,
    w: 70,
    hidden: true,
  }),
  on(darkPlate({ as: 'x_lvBox', x: 9, y: 8, w: 44, h: 26 }), [
    label('x_lvTxt', '12级', { size: 18, bold: true, align: 'center', centerY: 0 }),
  ]),
]);
