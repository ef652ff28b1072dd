/** The pages of the funds that pay by days. */
import { box, button, group, hbox, image, label, type Part, picture, rowGround, text } from '../kit/index.ts';
import { timeLeft } from './timeLeft.ts';

/** A poster that leaves its left half to the offer. */
export const fundPoster = (path: string) => ({ as: '', path, also: { [path]: { kind: 'poster' } } }) as const;

/** Title, price and time of a seven-day fund; `line` says what it brings. `x_moneyImg` is the price. */
export const fundOffer = (title: string, line: Part): readonly Part[] => [
  picture(`SevenFund/${title}.png`, { kind: 'lettering', word: title, x: 20, y: 10, w: 14 + 39 * title.length, h: 52 }),
  line,
  timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 102 }),
  button('x_buyBtn', 'yellow', '激活基金', { x: 26, y: 128 }),
  box(
    'x_djqBox',
    [
      hbox(
        '',
        [
          image('', 'DiJinQuan/djq_img1.png', { w: 32 }),
          label('x_moneyImg', '648', { size: 30, bold: true, tone: 'title' }),
          text('元', 'strong'),
        ],
        { gap: 6 },
      ),
    ],
    { x: 200, y: 139, w: 158, h: 32 },
  ),
];

/** The fund's rules, which stand below its days. */
export const fundRules: Part = group(
  [
    rowGround({ x: 0, y: 0, w: 690, h: 150 }),
    text(
      '一、激活后，活动期间每天可领取当天的奖励。\n二、激活前已过去的天数，激活后可立即补领。\n三、活动结束后，未领取的奖励不再保留。',
      { x: 28, y: 34, w: 634, lines: 3 },
    ),
  ],
  { w: 690, h: 150, ground: 'silk' },
);
