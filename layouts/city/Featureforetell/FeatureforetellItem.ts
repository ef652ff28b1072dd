/*
 * One entry about a feature that is still locked: its icon, name and introduction on top, then
 * three captioned lines, then a row of awards. The texts and pictures given here are placeholders
 * for what code sets by the `x_` names.
 */
import { cell, group, image, label, list, rowGround, text } from '../../kit/index.ts';

/**
 * Only the words get a name, so the caption stays fixed. Without a colour the spread adds no key
 * at all, and the label keeps its default.
 */
const line = (as: string, caption: string, words: string, y: number, color?: string) =>
  group([
    text(caption, { size: 18, tone: 'caption', x: 112, y }),
    label(as, words, { size: 18, bold: true, x: 204, y, ...(color && { color }) }),
  ]);

/**
 * The award list is measured before scaling: 690 by 94 at 0.6 takes about 414 by 56, so from x 112
 * it ends near 526, inside the 544 of the cell.
 */
export default cell(544, 248, [
  rowGround({ w: 544, h: 248 }),
  image('x_icon', 'image/SystemOpen/open_4.png', { x: 14, y: 16, w: 84, h: 84 }),
  label('x_name', '通天塔', { style: 'heading', x: 112, y: 14 }),
  text('功能简介:', { size: 18, tone: 'caption', x: 112, y: 46 }),
  label('x_intro', '逐层登塔，首次通关便有厚礼，还可与仙友比拼层数。', { size: 18, lines: 2, x: 204, y: 46, w: 326 }),
  line('x_condition', '解锁条件:', '通关青竹林1-10', 98),
  line('x_now', '当前进度:', '青竹林1-3', 124, '#ff0000'),
  line('x_tip', '温馨提示:', '英雄越强，关卡越容易通过', 150),
  text('主要产出', { size: 18, tone: 'caption', x: 14, y: 198, w: 84, align: 'center' }),
  list('x_award', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 8, x: 112, y: 180, w: 690, h: 94, scale: 0.6 }),
]);
