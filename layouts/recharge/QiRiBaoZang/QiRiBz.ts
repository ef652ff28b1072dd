/*
 * Builds the seven-day page: a row of days, then a prize wheel with a free gift and the recharge
 * figures around it. The angles of the wheel come from the game's own source, so layout and game
 * work with the same slots. Prizes and covers both get their places from one function.
 */
import { SLOT_ANGLES, SLOT_SPREAD } from '../../../src/game/recharge/treasure/slots.ts';
import {
  activityPanel,
  box,
  dot,
  flatList,
  group,
  hbox,
  image,
  itemIcon,
  label,
  numbered,
  on,
  picture,
  text,
} from '../../kit/index.ts';
import { onWheel, PRIZE, WHEEL, wheelHub, wheelPrizes } from '../../shared/prizeWheel.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Slots count from 1, the table from 0. Half the spread is added to the table's angle and the sum
 * is turned from degrees into radians; an angle of 30 with a spread of 50 would give 55 degrees. A
 * number outside the table would yield NaN.
 */
const slot = (number: number) => onWheel(((SLOT_ANGLES[number - 1]! + SLOT_SPREAD / 2) * Math.PI) / 180, 168);
const cover = (as: string, number: number) =>
  on(image(as, 'QiRiBaoZang/slotCover.png', { kind: 'cover', ...slot(number), w: PRIZE, h: PRIZE, hidden: true }), [
    picture('QiRiBaoZang/slotTick.png', { kind: 'tick', centerX: 0, centerY: 0, w: 56 }),
  ]);
/**
 * The order is from back to front: the covers must follow the prizes to hide them.
 */
const wheel = [
  picture('QiRiBaoZang/wheel.png', { kind: 'prizeWheel', x: 0, y: 0, w: WHEEL }),
  ...wheelPrizes(7, slot),
  ...numbered('x_mask', 7, cover),
  ...wheelHub('QiRiBaoZang'),
];

const amount = { bold: true, tone: 'title' } as const;
const offer = [
  hbox('', [label('x_lab2', '每日充值满', 'title'), label('x_payLab2', '30元', { style: 'title', tone: 'good' })], {
    gap: 6,
    x: 26,
    y: 24,
  }),
  label('x_lab3', '即可获得一次签到抽奖机会', { style: 'heading', x: 26, y: 68 }),
  text('七日全部签到，另得终极大奖', { style: 'strong', x: 26, y: 106 }),
  timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 }),
];
const free = [
  itemIcon('x_freeIcon', { x: 0, y: 0 }),
  dot('x_red2', { hidden: false }),
  text('每日免费', { style: 'strong', align: 'center', x: 0, y: 100, w: 94 }),
];
const stage = [
  group(wheel, { centerX: 0, y: 0, w: WHEEL, h: WHEEL }),
  box('x_freeBox', free, { x: 4, y: 8, touch: true }),
  hbox('', [label('x_lab4', '可签到:', 'strong'), label('x_signNum', '7', amount)], { gap: 6, x: 570, y: 12 }),
  hbox('', [label('x_lab5', '今日充值:'), label('x_payLab3', '1296元', amount)], { gap: 6, x: 8, y: 504 }),
  hbox('x_needLine', [label('x_lab1', '获得签到机会还需要充值'), label('x_payLab', '30元', amount)], {
    gap: 6,
    x: 8,
    y: 536,
  }),
  label('x_goLab', '前往充值>', { style: 'good', size: 22, underline: true, right: 8, y: 532, touch: true }),
];

/**
 * Seven cells of 96 with six gaps of 3 fill the width exactly: 672 + 18 = 690.
 */
export default activityPanel({ poster: 'QiRiBaoZang/treasurePoster.png', offer, window: ['连充', '累充', '宝藏'] }, [
  flatList('x_list', { cell: 'QiRiBaoZang/QiRiBzItem', rows: 1, gap: 3, w: 690, h: 96 }),
  group(stage, { w: 690, h: 570 }),
]);
