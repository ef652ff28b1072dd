/*
 * Lays out one task: icon, name and progress on the left, awards and a claim button on the right.
 * x_draw starts hidden over the button.
 */
import { bar, button, cell, image, label, list, rowGround } from '../../kit/index.ts';

/**
 * At a scale of 0.7 the award list's 196 become about 137, which from x 344 end near 481, left of
 * the button at 498.
 */
export default cell(636, 116, [
  rowGround(),
  image('x_icon', 'Task/taskIcon1.png', { kind: 'activityIcon', x: 12, y: 16, w: 84 }),
  label('x_name', '在擂台取得 3 场胜利', { style: 'heading', x: 106, y: 22 }),
  bar('x_bar', 208, { label: 'x_speed', words: '10/10', x: 106, y: 64 }),
  list('x_award', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 8, x: 344, y: 25, w: 196, h: 94, scale: 0.7 }),
  button('x_btn', 'yellow', '领取', { small: true, x: 498, y: 34, dot: 'x_red' }),
  image('x_draw', 'PublicImage/img_receiveed.png', { x: 512, y: 28, hidden: true }),
]);
