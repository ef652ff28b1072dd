import { cell, dot, image, label, rowGround } from '../../kit/index.ts';

/** A beast among the others. Three are in sight at once. */
export default cell(182, 104, [
  rowGround({ as: 'x_ground', x: 0, y: 4, w: 182, h: 96, touch: true }),
  image('x_icon', 'image/HeroHead/dogz12.png', { kind: 'item', sign: 'stag-head:gold', x: 10, y: 16, w: 72 }),
  image('x_zhezhao', 'PublicImage/img_unlock.png', { x: 30, y: 36, w: 32, hidden: true }),
  image('x_canjihuo', 'GuildDogz/canUnlock.png', { kind: 'greenSeal', word: '解', x: 4, y: 6, w: 34, hidden: true }),
  label('x_name', '九天麒麟', { bold: true, x: 88, y: 28 }),
  label('x_lv', '40级', { style: 'caption', x: 88, y: 58 }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 182, h: 104, hidden: true }),
  dot('x_red', { right: 0, top: 0 }),
]);
