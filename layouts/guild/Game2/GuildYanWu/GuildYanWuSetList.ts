import { button, cell, headIcon, image, label, list, ownRowGround, rowGround } from '../../../kit/index.ts';

/** A member's team; its buttons change its place, and keep it out of the fights. */
export default cell(624, 172, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  ownRowGround({ as: 'x_own', left: 0, right: 0, top: 0, bottom: 0, hidden: true }),
  label('x_num', '12', { style: 'name', tone: 'caption', align: 'center', x: 8, y: 34, w: 40 }),
  headIcon('x_head', { x: 50, y: 10, w: 78, touch: true }),
  label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', x: 140, y: 18 }),
  label('x_power', '战力:12亿8650万', { style: 'minor', x: 140, y: 54 }),
  image('x_hidden', 'GuildYanWu/hidden.png', {
    kind: 'blueSeal',
    word: '隐',
    x: 356,
    y: 42,
    w: 38,
    hidden: true,
    sample: true,
  }),
  list('x_heroes', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, x: 50, y: 98, w: 700, h: 104, scale: 0.62 }),
  button('x_swapBtn', 'blue', '换位', { small: true, right: 14, y: 24 }),
  button('x_hideBtn', 'green', '隐藏', { small: true, right: 14, y: 92 }),
]);
