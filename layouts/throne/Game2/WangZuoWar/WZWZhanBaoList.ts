import { button, cell, headIcon, image, label, rowGround } from '../../../kit/index.ts';
import { GRADE } from '../../../shared/throneWar.ts';

/** The opponent of a past series. */
export default cell(636, 124, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_result', 'Arena/img_arena_23.png', { x: 10, y: 32, w: 60 }),
  headIcon('x_head', { x: 80, y: 19, w: 84, touch: true }),
  label('x_name', 'S12.云海听风孤客', { style: 'heading', x: 178, y: 18 }),
  label('x_power', '战力:12亿8650万', { style: 'minor', x: 178, y: 52 }),
  label('x_time', '12-26 21:05', { style: 'minor', x: 178, y: 82 }),
  image('x_icon', 'WangZuoWar/grade1.png', { ...GRADE, x: 394, y: 16, w: 60 }),
  label('x_grade', '王座', { style: 'strong', align: 'center', x: 374, y: 84, w: 100 }),
  button('x_btn', 'blue', '详情', { small: true, right: 16, y: 39 }),
]);
