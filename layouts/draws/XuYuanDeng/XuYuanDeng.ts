/*
 * Lays out a river page with four lanterns, a list of wins and buttons for one or ten draws. One
 * table gives each lantern its place, quality and name, and one function turns an entry into a box
 * with picture, bar, count and dot. The box as a whole takes the taps.
 */
import { box, darkPlate, dot, group, iconButton, image, label, on, type Part, picture, text } from '../../kit/index.ts';
import { drawButtons, drawPage, prizeShelf } from '../../shared/drawPage.ts';
import { winLines } from '../../shared/prizeRing.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The full width of the gold fill. The ground is 8 wider and starts at x 4, so the bar has a rim
 * of 4 and sits in the middle of its plate of 140.
 */
const BAR = 124;
/** Where the lanterns float, and the quality in whose colour each is made. */
const LANTERNS = [
  { x: 30, y: 322, quality: 2, name: '蓝莲灯' },
  { x: 194, y: 396, quality: 3, name: '紫莲灯' },
  { x: 366, y: 396, quality: 4, name: '橙莲灯' },
  { x: 530, y: 322, quality: 6, name: '金莲灯' },
] as const;

/**
 * The part names follow the position in the table, but the picture follows the quality. The last
 * lantern is therefore x_lantern4 and shows lotus6.png, and a new quality needs a picture with its
 * number.
 */
const lantern = ({ x, y, quality, name }: (typeof LANTERNS)[number], i: number): Part =>
  box(
    `x_lantern${i + 1}`,
    [
      picture(`XuYuanDeng/lotus${quality}.png`, { kind: 'lotusLantern', quality, x: 0, y: 0 }),
      text(name, { style: 'strong', align: 'center', x: 0, y: 146, w: 160 }),
      on(darkPlate({ x: 10, y: 172, w: 140, h: 48 }), [
        picture('PublicSource/barGround.png', { kind: 'barGround', x: 4, y: 4, w: BAR + 8, h: 16 }),
        image(`x_prog${i + 1}`, 'PublicSource/goldBar.png', { kind: 'goldBar', x: 8, y: 7, w: BAR, h: 10 }),
        label(`x_val${i + 1}`, '1250/100', { size: 18, bold: true, align: 'center', x: 0, y: 22, w: 140 }),
      ]),
      dot(`x_red${i + 1}`, { x: 116, y: 36 }),
    ],
    { x, y, w: 160, h: 222, touch: true },
  );

/** Four lotus lanterns on a river; each fills with wishes. */
export default drawPage(
  {
    backdrop: 'XuYuanDeng/river.jpg',
    kind: 'lanternRiver',
    h: 624,
    grows: true,
    onStage: [
      ...LANTERNS.map(lantern),
      winLines('x_wins', { x: 30, y: 678, w: 590, h: 100 }),
      iconButton('x_recordBtn', 'LuckyGuy/record.png', {
        kind: 'roundButton',
        sign: 'tied-scroll:paper',
        words: '记录',
        x: 628,
        y: 692,
      }),
    ],
    inCorners: [
      darkPlate({ x: 27, y: 180, w: 232, h: 40 }),
      timeLeft('x_time', { words: '剩余时间:', x: 40, y: 189 }),
      iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 631, y: 184, w: 42, area: [64, 64] }),
      group([text('点亮许愿灯，心愿值满即可自选奖励', { style: 'strong', align: 'center', x: 0, y: 0, w: 660 })], {
        x: 30,
        y: 258,
        w: 660,
        h: 30,
      }),
    ],
    window: ['定制', '心愿', '许愿灯'],
  },
  [
    prizeShelf('', 316),
    ...drawButtons(
      { words: '放灯1次', price: { icon: 'x_icon1', amount: 'x_cost1' } },
      { words: '放灯10次', price: { icon: 'x_icon10', amount: 'x_cost10' } },
    ),
  ],
);
