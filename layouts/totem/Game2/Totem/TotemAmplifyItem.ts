import { cell, iconButton, itemIcon, label } from '../../../kit/index.ts';

/** A prop that feeds the boost, and how many of it are planned. */
export default cell(172, 176, [
  itemIcon('x_propRT', { x: 39, y: 4 }),
  label('x_held', '拥有：1280', { size: 18, tone: 'minor', align: 'center', x: 0, y: 102, w: 172 }),
  iconButton('x_less', 'PublicSource/less.png', { kind: 'minusSign', x: 14, y: 134, w: 34, area: [52, 52] }),
  label('x_num', '128', { style: 'heading', align: 'center', x: 52, y: 140, w: 68 }),
  iconButton('x_more', 'PublicSource/more.png', { kind: 'plusSign', x: 124, y: 134, w: 34, area: [52, 52] }),
]);
