/*
 * Lays out one prize of the wish list, with signs to lower and raise how many are picked.
 */
import { cell, iconButton, itemIcon, label, rowGround } from '../../kit/index.ts';

/**
 * Shared by both signs: they are drawn 44 wide but take taps on 60 by 60.
 */
const sign = { w: 44, area: [60, 60] } as const;

export default cell(544, 112, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  itemIcon('x_icon', { x: 14, y: 13, w: 86, touch: true }),
  label('x_name', '九转还魂丹', { style: 'name', x: 116, y: 24 }),
  label('x_left', '剩余12次', { style: 'minor', x: 116, y: 62 }),
  iconButton('x_subBtn', 'PublicImage/btn_count_sub.png', { kind: 'minusSign', x: 352, y: 34, ...sign }),
  label('x_num', '12', { style: 'heading', align: 'center', x: 402, y: 42, w: 60 }),
  iconButton('x_addBtn', 'PublicImage/btn_count_add.png', { kind: 'plusSign', x: 468, y: 34, ...sign }),
]);
