/*
 * Draws the hall before the hunt: today's boss large in the middle, yesterday's and tomorrow's
 * smaller and slightly see-through at the sides, the countdown on top, and at the bottom the
 * buttons for the awards, the shop and the hunt. The function neighbour builds both side figures
 * around the x it is given, and its number, 1 or 2, ends the names of their nodes. The places 116
 * and 604 add up to 720, so the two lie evenly about the middle.
 */
import {
  button,
  darkPlate,
  figure,
  group,
  iconButton,
  image,
  label,
  namePlate,
  on,
  type Part,
  person,
  picture,
  ribbon,
  roomGround,
  type Scene,
  text,
  view,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Where today's boss stands in a group 920 high; his name plate runs from 844 to 918, so there is
 * hardly room to go lower. The neighbours are measured from it as well, but their stands lie 110
 * higher, at 634 against 744. Changing it moves all three together.
 */
const FEET = 780;

/** Yesterday's boss, or tomorrow's. */
const neighbour = (number: 1 | 2, x: number, day: string): Part =>
  group([
    picture('Hero/heroStand.png', { kind: 'heroStand', x: x - 88, y: FEET - 146, w: 176 }),
    image(`x_img${number}`, 'image/HeroBigImg/hero16.png', { x: x - 105, y: FEET - 408, w: 210, h: 280, alpha: 0.75 }),
    on(namePlate({ x: x - 95, y: FEET - 100, w: 190, h: 66 }), [
      text(day, { size: 18, align: 'center', top: 11 }),
      label(`x_imgName${number}`, '牛魔大圣', { bold: true, tone: 'title', align: 'center', top: 31 }),
    ]),
  ]);

/** The hall: today's boss between the one before it and the one after it. */
export default {
  ...view([
    roomGround('rift'),
    ribbon('异界首领', { centerX: 0, top: 106, w: 380 }),
    on(darkPlate({ centerX: 0, top: 186, w: 360, h: 44 }), [
      timeLeft('x_timeLab', { caption: 'x_lab0', words: '结算倒计时:', centerX: 0, y: 12 }),
    ]),
    group(
      [
        neighbour(1, 116, '昨日'),
        neighbour(2, 604, '明日'),
        picture('Hero/heroStand.png', { kind: 'heroStand', x: 200, y: FEET - 36, w: 320 }),
        figure('x_boss', { x: 360, y: FEET, scale: 0.56, sample: person(24, { x: 0, y: 0, h: 800 }) }),
        on(namePlate({ x: 200, y: FEET + 64, w: 320, h: 74 }), [
          text('今日首领', { size: 18, align: 'center', top: 12 }),
          label('x_bossName', '牛魔大圣', { style: 'name', align: 'center', top: 33 }),
        ]),
      ],
      { x: 0, centerY: -90, w: 720, h: 920 },
    ),
    rulesButton('x_explain', { right: 28, top: 112 }),
    iconButton('x_rankAward', 'ServerBoss/awards.png', {
      kind: 'roundButton',
      sign: 'trophy-cup:gold',
      words: '排行奖励',
      left: 130,
      bottom: 128,
      w: 72,
    }),
    iconButton('x_shop', 'ServerBoss/shop.png', {
      kind: 'roundButton',
      sign: 'swap-bag:red',
      words: '狩猎商店',
      left: 238,
      bottom: 128,
      w: 72,
    }),
    button('x_enter', 'yellow', '进入狩猎', {
      right: 30,
      bottom: 124,
      w: 240,
      h: 66,
      size: 28,
      name: 'guide069',
      dot: 'x_red',
    }),
  ]),
  shown: 'panel',
} satisfies Scene;
