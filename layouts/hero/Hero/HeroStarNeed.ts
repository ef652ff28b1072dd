import { cell, darkPlate, dot, image, label } from '../../kit/index.ts';

/** Something that a star or a step of ascension takes. */
export default cell(122, 120, [
  image('x_icon', 'image/HeroHead/hero12_5_0.png', {
    x: 14,
    y: 2,
    touch: true,
    also: Object.fromEntries(
      [2, 3, 4, 5, 6].map((quality) => [
        `Hero/HeroStar/anyShard${quality}.png`,
        { kind: 'item', sign: 'cowled:steel', quality },
      ]),
    ),
  }),
  image('x_race', 'PublicImage/img_race_3.png', { x: 16, y: 4, w: 32 }),
  image('x_add', 'Hero/HeroStar/plus.png', { kind: 'plusSign', x: 43, y: 28, w: 36 }),
  darkPlate({ x: 4, y: 72, w: 114, h: 26 }),
  label('x_count', '3865万/80万', { size: 18, bold: true, color: '#ffffff', align: 'center', x: 0, y: 76, w: 122 }),
  label('x_name', '降龙尊者碎片', { size: 18, tone: 'caption', align: 'center', x: 0, y: 102, w: 122 }),
  dot('x_red', { right: 4, top: 0, w: 24 }),
]);
