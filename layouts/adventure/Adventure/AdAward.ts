/*
 * Lays out the popup for idle earnings: the time built up so far, the rates, what is banked and
 * can be claimed, and two offers around quick idling. Three blocks are built first as constants,
 * and the popup then stacks them between its own rows in the order of its list. Two tip buttons
 * open balloons that stand at the end of that list, and the numbers in their names pair them:
 * x_tan0 with x_tanImg0, x_tan1 with x_tanImg1. Parts that start hidden show the other state of
 * their block.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  group,
  hbox,
  image,
  label,
  listGround,
  picture,
  popup,
  row,
  rowGround,
  text,
} from '../../kit/index.ts';
import { moneyButton } from '../../shared/goods.ts';
import { balloon, idleRates, inBalloon, rulesBalloon, tipButton } from '../../shared/idleRates.ts';

/**
 * Width shared by the rows; the popup's 640 leaves 72 beside it for the two sides.
 */
const W = 568;

/**
 * The strip starts at 16 and is W - 32 = 536 wide, so 16 stays free on the right too. x_hide0 has
 * the size of the whole block and covers the same place, so it is meant to show while the strip
 * has nothing.
 */
const banked = group([
  listGround({ x: 0, y: 0, w: W, h: 156 }),
  awardStrip('x_list', { named: true, pack: 'middle', x: 16, y: 14, w: W - 32 }),
  box(
    'x_hide0',
    [
      picture('Adventure/Box/adBox1.png', { quality: 4, centerX: 0, y: 20, w: 84, alpha: 0.6 }),
      text('至少累计1分钟才可以领取收益~', { style: 'caption', align: 'center', x: 0, y: 112, w: W }),
    ],
    { x: 0, y: 0, w: W, h: 156, hidden: true },
  ),
]);

/**
 * The words around x_lab8 sit in an hbox and so move along when the minutes get longer. The cost
 * is packed in the middle of a fixed 158, which keeps it steady above the button at the same right
 * edge.
 */
const quickIdle = group([
  rowGround({ x: 0, y: 0, w: W, h: 116 }),
  picture('Adventure/quickIdle.png', { kind: 'activityIcon', sign: 'hourglass:wood', x: 14, y: 16, w: 84 }),
  hbox(
    '',
    [
      text('立即获得', 'heading'),
      label('x_lab8', '120分钟', { style: 'heading', tone: 'good' }),
      text('挂机收益', 'heading'),
    ],
    {
      x: 110,
      y: 26,
      gap: 4,
    },
  ),
  hbox('', [text('今日剩余次数', 'caption'), label('x_cishu', '12+2(活动)', 'strong')], { x: 110, y: 66, gap: 8 }),
  hbox('', [image('x_costIcon', 'image/PropIcon/smallIcon1_1.png', { w: 30 }), label('x_costNum', '150', 'strong')], {
    right: 16,
    y: 12,
    w: 158,
    gap: 4,
    pack: 'middle',
  }),
  button('x_speek', 'blue', '快速挂机', { right: 16, y: 48, dot: 'x_speekRed' }),
]);

/**
 * The stamp x_klisBuy stands where the price button is, so one has to be hidden when the other
 * shows.
 */
const privilege = box(
  'x_kBox',
  [
    rowGround({ x: 0, y: 0, w: W, h: 116 }),
    text('快速挂机特权', { style: 'heading', x: 20, y: 26 }),
    label('x_goTeQuan', '前往特权商店', { size: 18, color: '#1b66b8', underline: true, touch: true, x: 20, y: 68 }),
    awardStrip('x_klist', { size: 66, x: 168, y: 25, w: 216, sample: 3 }),
    moneyButton('x_kImg', 'blue', '30元', { right: 16, y: 31 }),
    image('x_klisBuy', 'Adventure/privilegeOwned.png', {
      kind: 'stamp',
      word: '已激活',
      right: 44,
      y: 28,
      hidden: true,
    }),
  ],
  { w: W, h: 116 },
);

/**
 * x_lvUpBox stops 44 short of the right edge to leave room for the tip button there.
 */
export default popup({ title: { as: 'x_title', text: '快速挂机' }, w: 640 }, [
  row(
    [
      text('累计时间', 'heading'),
      bar('x_prog', 412, { h: 26, color: 'gold', label: 'x_time', words: '08:00:00' }),
      tipButton('x_tan1'),
    ],
    {
      w: W,
      h: 36,
    },
  ),
  idleRates(W),
  group(
    [
      hbox(
        '',
        [text('经验、铜币收益', 'minor'), label('x_lab3', '+100%', 'good'), label('x_lab4', '(VIP15加成)', 'minor')],
        {
          x: 0,
          centerY: 0,
          gap: 4,
        },
      ),
      hbox('x_lvUpBox', [text('预计升级:', 'minor'), label('x_lab1', '100:00:00', { size: 18, bold: true })], {
        right: 44,
        centerY: 0,
        gap: 4,
      }),
      group([tipButton('x_tan0')], { right: 2, centerY: 0 }),
    ],
    { w: W, h: 34 },
  ),
  banked,
  group([button('x_receive', 'yellow', '领取', { name: 'guide017', centerX: 0, y: 2, w: 200 })], { w: W, h: 62 }),
  quickIdle,
  privilege,
  rulesBalloon('x_tanImg0', 'x_tanLab0', 132),
  balloon('x_tanImg1', 40, [
    label('x_tanLab2', '当前VIP等级:15', { ...inBalloon, y: 18 }),
    label('x_tanLab4', '挂机时长上限:8+12小时', { ...inBalloon, y: 48 }),
    label('x_tanLab5', '提升VIP等级，延长挂机时间', {
      ...inBalloon,
      color: '#ffe9a6',
      underline: true,
      touch: true,
      y: 78,
    }),
  ]),
]);
