import { cell, image, label, rowGround } from '../../../kit/index.ts';

/** A team below the first three. */
export default cell(120, 142, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_place', '第4名', { style: 'caption', align: 'center', left: 0, right: 0, top: 10 }),
  image('x_emblem', 'TeamZhengBaiSai/emblem1.png', {
    kind: 'sign',
    sign: 'flying-flag:blue',
    centerX: 0,
    top: 38,
    w: 60,
  }),
  label('x_name', '凌云三侠', { size: 18, bold: true, align: 'center', left: 2, right: 2, top: 106 }),
]);
