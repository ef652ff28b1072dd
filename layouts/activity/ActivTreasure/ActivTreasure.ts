/*
 * The page of the treasure draw. The building and the luck bar go on the stage, the time and the
 * side buttons into its corners, and the shelf, the points and the draw buttons below. The
 * constants hold the parts, and the shared draw page at the end puts them together.
 */
import { bar, box, darkPlate, digits, group, hbox, iconButton, image, label, picture, text } from '../../kit/index.ts';
import { drawButtons, drawPage, prizeShelf } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The picture is found by the name without its first two characters: x_taskBtn gives
 * ActivTreasure/taskBtn.png, so renaming a button also changes its picture. Without a dot's name
 * the spread adds no key.
 */
const round = (as: string, sign: string, words: string, y: number, dot?: string) =>
  iconButton(as, `ActivTreasure/${as.slice(2)}.png`, {
    kind: 'roundButton',
    sign,
    words,
    x: 620,
    y,
    ...(dot && { dot }),
  });

/**
 * The round buttons stand 90 apart, at 250 and 340, and just the tasks ask for a dot.
 */
const corners = [
  darkPlate({ x: 27, y: 180, w: 240, h: 40 }),
  timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 40, y: 190 }),
  iconButton('x_explainBtn', 'PublicImage/img_tip_btn.png', { x: 631, y: 184, w: 42, area: [64, 64] }),
  round('x_recordBtn', 'tied-scroll:paper', '记录', 250),
  round('x_taskBtn', 'open-book:paper', '任务', 340, 'x_taskRed'),
];

const vault = [
  picture('PublicSource/rays.png', { centerX: 0, y: 200, w: 380 }),
  image('x_icon', 'ActivTreasure/treasureHouse.png', {
    kind: 'building',
    sign: '2',
    x: 360,
    y: 323,
    anchor: [0.5, 0.3],
    h: 280,
  }),
  darkPlate({ x: 27, y: 552, w: 666, h: 78 }),
  text('幸运值', { style: 'strong', tone: 'title', x: 44, y: 566 }),
  bar('x_luckPro', 548, { color: 'gold', x: 118, y: 564, h: 26 }),
  digits('x_luckBox', 'x_fntRunTime', '128/200', { x: 316, y: 567, w: 160, pack: 'middle' }),
  hbox(
    '',
    [
      label('x_lab2', '每次开启增加幸运值，', { size: 18 }),
      label('x_lab3', '幸运值满必出大奖！', { size: 18, bold: true, tone: 'title' }),
    ],
    { centerX: 0, y: 600 },
  ),
];

/**
 * The empty x_box runs from 100 to 678, past the bar's end at 629. An award 88 wide that is
 * centred on that end reaches 673 and still fits.
 */
const points = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    text('领奖值', { style: 'strong', align: 'center', x: 8, y: 30, w: 84 }),
    label('x_integral', '1280', { style: 'name', size: 28, align: 'center', x: 8, y: 60, w: 84 }),
    bar('x_prog', 533, { x: 96, y: 92 }),
    box('x_box', [], { x: 100, y: 10, w: 578, h: 126 }),
    label('x_lab1', '领奖值每期重置', { style: 'minor', x: 12, y: 118 }),
  ],
  { x: 15, bottom: 318, w: 690, h: 146, ground: 'azure' },
);

/**
 * One and ten openings each name their own icon and amount, so code can fill the two prices apart.
 */
export default drawPage(
  {
    backdrop: 'ActivTreasure/treasureHall2.jpg',
    place: 'terrace',
    h: 472,
    grows: true,
    onStage: vault,
    inCorners: corners,
    window: ['宝库', '商店'],
  },
  [
    prizeShelf('x_lab4', 472, [
      label('x_lookBtn', '查看概率', {
        bold: true,
        underline: true,
        tone: 'good',
        ground: 'azure',
        right: 24,
        y: 13,
        touch: true,
      }),
    ]),
    points,
    ...drawButtons(
      { words: '开启1次', price: { icon: 'x_icon1', amount: 'x_num1' } },
      { words: '开启10次', price: { icon: 'x_icon2', amount: 'x_num2' } },
    ),
  ],
);
