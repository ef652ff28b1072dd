import { button, cell, headIcon, image, label, rowGround } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/** A friend who can be asked for help, or another way to find backers. */
export default cell(640, 112, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_icon', 'XianJieMiZong/XianJieMiZong_14.png', { x: 16, y: 14, w: 80, hidden: true }),
  headIcon('x_headUi', { x: 12, y: 10, w: 88, touch: true }),
  label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', x: 114, y: 24, w: 340 }),
  label('x_txt', '战力:1286万', { style: 'minor', x: 114, y: 64, w: 350 }),
  costLine({ words: '100', right: 160, centerY: 0 }),
  button('x_btn', 'green', '求助', { small: true, right: 16, centerY: 0 }),
]);
