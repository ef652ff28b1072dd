/*
 * Shows how often the whole server has bought, on a poster, above a list of awards.
 */
import { digits, flatList, group, hbox, image, popup, text } from '../../kit/index.ts';

/**
 * The count stands in a row between its words, so the last word moves along when the number grows.
 */
const poster = [
  image('x_Bg', 'QuanMinAward/awardPoster3.png', { w: 632, h: 174 }),
  hbox(
    '',
    [
      text('全服已购买', 'heading'),
      digits('x_fnt', 'x_fntRunTime', '495', { font: 'DISCOUNT', size: 40 }),
      text('次', 'heading'),
    ],
    { gap: 8, x: 26, y: 36 },
  ),
  text('人人可领普通奖励\n购买者再领进阶奖励', { style: 'strong', x: 26, y: 98 }),
];

/** Awards for what the whole server has bought. */
export default popup({ title: '全民奖励', w: 704, h: 840 }, [
  group(poster, { ground: 'scenery' }),
  flatList('x_list', { cell: 'QuanMinAward/QuanMinAwardItem', gap: 4 }),
]);
