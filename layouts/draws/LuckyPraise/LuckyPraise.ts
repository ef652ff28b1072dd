/*
 * Lays out a draw page with ten prizes in a pagoda of four storeys. The number of a prize alone
 * gives its place; icons, frames, tags, marks and tap boxes all start from that place and add a
 * small offset, so the layers of one prize stay together. Places 1 to 3 are the changeable ones
 * and have extra layers for that.
 */
import {
  box,
  button,
  darkPlate,
  iconButton,
  image,
  itemIcon,
  label,
  numbered,
  on,
  type Place,
  picture,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { drawPage } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The picture and the prizes both start from here, so a change moves them together.
 */
const PAGODA = { x: 30, y: 178 } as const;
const STEP = 122;

/** The first place is in the top storey; each storey has one more than the one above. */
function spotOf(number: number): { x: number; y: number } {
  // The list holds the last number of each storey, and storeys count from 0. A number above 10
  // would give -1 and a place above the top storey, so numbers must stay within 1 to 10.
  const storey = [1, 3, 6, 10].findIndex((last) => number <= last);
  // The storeys above hold storey * (storey + 1) / 2 places in all. Number 8 is in storey 3 with 6
  // places above it, so its index is 1, and it lands at x 252 and y 809.
  const inStorey = number - 1 - (storey * (storey + 1)) / 2;
  return {
    x: PAGODA.x + 330 - 47 + STEP * (inStorey - storey / 2),
    y: PAGODA.y + 76 + 44 + 13 + 166 * storey,
  };
}
const at = (number: number, dx: number, dy: number, more: Place = {}): Place => {
  const { x, y } = spotOf(number);
  return { x: x + dx, y: y + dy, ...more };
};

/**
 * Icons 1 to 3 take no taps themselves, because the x_pick boxes cover them. Such a box starts 16
 * above the icon, where the tag begins, and 16 + 94 gives its height of 110.
 */
const prizes = [
  ...numbered('x_award', 10, (as, i) => itemIcon(as, at(i, 0, 0, { touch: i > 3 }))),
  ...numbered('x_frame', 3, (as, i) =>
    image(as, 'LuckyPraise/grandFrame.png', { kind: 'selection', ...at(i, -8, -8), w: 110 }),
  ),
  ...numbered('x_add', 3, (as, i) =>
    image(as, 'PublicImage/img_big_add.png', { ...at(i, 11, 11), w: 72, h: 72, hidden: true }),
  ),
  ...numbered('x_change', 3, (as, i) =>
    on(image(as, 'LuckyPraise/changeTag.png', { kind: 'goldTag', ...at(i, 18, -16), w: 58, h: 26 }), [
      text('更换', { size: 18, bold: true, color: '#7e4819', align: 'center', centerY: 0 }),
    ]),
  ),
  ...numbered('x_got', 10, (as, i) =>
    image(as, 'PublicImage/img_receiveed.png', { ...at(i, -1, 16), w: 96, hidden: true, sample: i === 5 || i === 8 }),
  ),
  // These take the taps on a prize and on the tag above it.
  ...numbered('x_pick', 3, (as, i) => box(as, [], { ...at(i, 0, -16), w: 94, h: 110, touch: true })),
];

/** Ten prizes in a pagoda, the best at the top. */
export default drawPage(
  {
    backdrop: 'LuckyPraise/pagodaHills2.jpg',
    kind: 'prospect',
    h: 780,
    grows: true,
    onStage: [picture('LuckyPraise/pagoda.png', { kind: 'prizePagoda', ...PAGODA }), ...prizes],
    inCorners: [
      darkPlate({ x: 27, y: 180, w: 232, h: 76 }),
      label('x_round', '第12轮', { style: 'strong', tone: 'title', x: 40, y: 188 }),
      timeLeft('x_time', { words: '剩余时间:', x: 40, y: 222 }),
      iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 631, y: 184, w: 42, area: [64, 64] }),
    ],
    window: ['宝库', '扭蛋', '点赞'],
  },
  [
    costLine({ words: '9999/10', centerX: 0, bottom: 276, ground: 'azure' }),
    button('x_drawBtn', 'yellow', '抽奖1次', { w: 200, centerX: 0, bottom: 218, dot: 'x_red' }),
    label('x_nextBtn', '进入下轮奖池', {
      bold: true,
      underline: true,
      tone: 'good',
      ground: 'azure',
      right: 28,
      bottom: 234,
      touch: true,
    }),
  ],
);
