/*
 * A question from a stranger, with three answers and the award for it.
 */
import { awardStrip, box, button, image, label, numbered, popup, row } from '../../kit/index.ts';
import { stranger } from '../../shared/stranger.ts';

/**
 * Answers count from 1, so 68 * (i - 1) puts them at 0, 68 and 136. The hook starts hidden at 504,
 * right of the buttons, which end at 494.
 */
export default popup({ title: '仙人问答', w: 640 }, [
  stranger('x_lab5', '终于看见你了，\n你能回答我的问题吗？'),
  label('x_lab', '英雄升到等级上限之后，要怎样才能继续升级？', {
    style: 'heading',
    size: 24,
    lines: 2,
    align: 'center',
    valign: 'middle',
  }),
  box(
    'x_box',
    [
      ...numbered('x_problem', 3, (as, i) =>
        button(as, 'blue', '会，直到时间上限', { x: 74, y: 68 * (i - 1), w: 420 }),
      ),
      image('x_hook', 'Adventure/Answer/adAnImg7.png', { x: 504, y: 6, w: 44, hidden: true }),
    ],
    { w: 568, h: 200 },
  ),
  row([label('x_lab1', '答题奖励', 'heading'), awardStrip('x_list', { size: 76, w: 330, sample: 3 })], {
    pack: 'middle',
    w: 568,
  }),
]);
