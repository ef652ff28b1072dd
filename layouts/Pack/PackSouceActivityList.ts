import { button, cell, image, label, list, rowGround } from '../kit/index.ts';

/** An activity from which a thing comes, with what else it gives. */
export default cell(582, 108, [
  rowGround({ w: 582, h: 108 }),
  image('x_recommend', 'PublicImage/img_recommend.png', {
    kind: 'seal',
    word: '荐',
    left: 6,
    top: 6,
    w: 32,
    hidden: true,
  }),
  label('x_fromLab', '来自', { tone: 'caption', left: 44, top: 12 }),
  label('x_name', '七日奇宝', { style: 'strong', underline: true, left: 92, top: 12 }),
  list('x_list', {
    cell: 'PublicIcon/PublicIconList',
    rows: 1,
    gap: 10,
    left: 44,
    top: 43,
    w: 550,
    h: 94,
    scale: 0.58,
  }),
  button('x_btn', 'blue', '前往', { small: true, right: 18, top: 38 }),
]);
