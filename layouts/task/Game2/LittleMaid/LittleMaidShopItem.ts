/*
 * Lays out one item of the shop list: icon, discount tag, name and limit on the left, the amount,
 * cost and tick box on the right.
 */
import { box, cell, darkPlate, iconButton, image, itemIcon, label, on, rowGround } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { bareTickBox } from '../../../shared/tickBox.ts';

/**
 * The tag is an image with its label on top, so both move as one.
 */
const discount = on(
  image('x_discount', 'Game2/LittleMaid/discount.png', { kind: 'goldTag', x: 6, y: 6, w: 56, h: 26 }),
  [label('x_discountLab', '8折', { size: 18, bold: true, color: '#7e4819', align: 'center', top: 4 })],
);

/**
 * The buy box covers the whole cell from 0, 0, so its parts use the cell's own coordinates and can
 * be hidden together. The sold-out stamp spans x 524 to 624, across the tick box at 570, and
 * therefore starts hidden.
 */
export default cell(640, 116, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  itemIcon('x_icon', { x: 14, y: 12, w: 90 }),
  discount,
  label('x_name', '高级招募令', { style: 'heading', x: 120, y: 24 }),
  label('x_limit', '每日限购 10/10', { style: 'minor', x: 120, y: 68 }),
  image('x_soldOut', 'Game2/LittleMaid/soldOut.png', {
    kind: 'stamp',
    word: '已售罄',
    right: 16,
    centerY: 0,
    w: 100,
    hidden: true,
  }),
  box(
    'x_buyBox',
    [
      iconButton('x_btn1', 'PublicImage/btn_count_sub.png', { kind: 'minusSign', x: 346, y: 14, w: 46 }),
      on(darkPlate({ x: 398, y: 19, w: 84, h: 36 }), [label('x_num', '20', { bold: true, align: 'center', top: 8 })]),
      iconButton('x_btn2', 'PublicImage/btn_count_add.png', { kind: 'plusSign', x: 488, y: 14, w: 46 }),
      costLine({ caption: '消耗', x: 350, y: 68 }),
      ...bareTickBox('x_check1', 'x_check1_1', { x: 570, y: 34 }),
    ],
    { x: 0, y: 0, w: 640, h: 116 },
  ),
]);
