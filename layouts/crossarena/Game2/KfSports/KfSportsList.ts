import {
  button,
  cell,
  figure,
  group,
  hbox,
  image,
  label,
  namePlate,
  on,
  ownRowGround,
  picture,
  plateName,
  rowGround,
} from '../../../kit/index.ts';

const FEET = 204;

/** A step of the ladder: who stands on it, and his rank. */
export default cell(700, 250, [
  picture('Hero/heroStand.png', { kind: 'heroStand', x: 22, y: FEET - 22, w: 200 }),
  figure('x_figure', { x: 122, y: FEET, scale: 0.9 }),
  group(
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      ownRowGround({ as: 'x_own', left: 0, right: 0, top: 0, bottom: 0, hidden: true }),
      image('x_medal', 'PublicImage/img_rank_1.png', { x: 18, y: 34, w: 76, hidden: true }),
      label('x_rank', '999+', { style: 'name', size: 28, align: 'center', x: 8, y: 56, w: 96 }),
      on(namePlate({ x: 108, y: 22, w: 312, h: 38 }), [plateName('x_name', 'S12.一剑霜寒十四州', { top: 9 })]),
      hbox('', [label('', '战力:', 'caption'), label('x_power', '12亿8650万', { style: 'heading', maxWidth: 122 })], {
        x: 116,
        y: 86,
        gap: 6,
      }),
      button('x_btn', 'yellow', '挑战', { small: true, right: 16, y: 76 }),
    ],
    { x: 244, y: 52, w: 440, h: 140, ground: 'silk' },
  ),
]);
