/*
 * Draws one comment: its writer and a hot seal above, two vote buttons at the right, and the
 * message below.
 */
import { box, cell, hbox, image, label, rowGround } from '../../../kit/index.ts';

/**
 * One short name gives both fields and picture: 'zan' makes x_zanBtn, x_zanIcon, x_zanNum and
 * ReviewHero/zan.png. The box takes the touch, so a tap on the number counts too.
 */
const vote = (name: string, sign: string, x: number) =>
  box(
    `x_${name}Btn`,
    [
      image(`x_${name}Icon`, `ReviewHero/${name}.png`, { kind: 'sign', sign, x: 0, y: 6, w: 34 }),
      label(`x_${name}Num`, '1280', { size: 18, bold: true, x: 38, y: 15 }),
    ],
    { x, y: 4, w: 96, h: 48, touch: true },
  );

export default cell(581, 127, [
  rowGround({ x: 0, y: 0, w: 581, h: 123 }),
  hbox(
    '',
    [
      label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', tone: 'caption' }),
      image('x_hot', 'ReviewHero/hot.png', { kind: 'seal', word: '热', w: 34 }),
    ],
    { x: 20, y: 11, gap: 10 },
  ),
  vote('zan', 'thumb-up:gold', 376),
  vote('cai', 'thumb-down:steel', 476),
  label('x_msg', '开荒必练，前期有她在几乎不会翻车，后期配上专属神器依然是第一治疗。', {
    lines: 2,
    x: 20,
    y: 58,
    w: 541,
  }),
]);
