/*
 * Lays out the screen for one endless boss, and exports it as a single tree that belowStars wraps.
 * The boss stands in the middle group, the round signs run down the left edge, and traits,
 * attempts and the two fight buttons are held to the bottom. The words and pictures given here are
 * only starting content. Parts with an x_ name can be found by that name, so renaming one breaks
 * whatever looks it up.
 */
import {
  box,
  button,
  darkPlate,
  group,
  image,
  label,
  namePlate,
  numbered,
  on,
  person,
  picture,
  ribbon,
  text,
} from '../../../kit/index.ts';
import { attemptsLine, belowStars, roundSign } from '../../../shared/starTemple.ts';

/**
 * Ground line inside the 700 high group; picture, boss and name plate all take their height from
 * it, so they move together. At 560 the picture starts at 522 and the plate runs from 616 to 692,
 * which leaves 8 before the group ends.
 */
const FEET = 560;

/** An endless boss, and how far the player has come against him. */
export default belowStars([
  ribbon('无尽星君', { centerX: 0, top: 106, w: 380 }),
  on(darkPlate({ centerX: 0, top: 184, w: 480, h: 64 }), [
    text('击败的护卫越多，奖励越丰厚', { size: 18, align: 'center', top: 10 }),
    label('x_lab6', '23:59:59后结束', { bold: true, align: 'center', top: 36 }),
  ]),
  group(
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 190, y: FEET - 38, w: 340 }),
      box('x_boss', [], { x: 360, y: FEET, w: 1, h: 1, scale: 0.6, sample: person(24, { x: 0, y: 0, h: 800 }) }),
      on(namePlate({ x: 190, y: FEET + 56, w: 340, h: 76 }), [
        label('x_bossName', '贪狼星君', { style: 'name', align: 'center', top: 13 }),
        label('x_best', '最近挑战: 第128重', { size: 18, align: 'center', top: 41 }),
      ]),
    ],
    { x: 0, centerY: -110, w: 720, h: 700, ground: 'scenery' },
  ),
  roundSign('x_previewBtn', '奖励预览', 'swap-bag:red', { left: 20, top: 280 }),
  roundSign('x_rankBtn', '排行', 'trophy-cup:gold', { left: 20, top: 384 }),
  roundSign('x_first', '首通奖励', 'present:red', { left: 20, top: 488, dot: 'x_firstRed' }),
  on(darkPlate({ left: 14, right: 14, bottom: 300, h: 112 }), [
    text('首领特点', { style: 'heading', tone: 'title', x: 20, y: 14 }),
    text('每通过一重，护卫都会更强；英雄的伤势会带入下一重。', {
      size: 18,
      lines: 2,
      x: 20,
      y: 52,
      w: 350,
    }),
    ...numbered('x_skill', 3, (as, i) =>
      image(as, 'image/skill/skill1.png', { kind: 'skill', x: 310 + 92 * i, y: 14, w: 84 }),
    ),
  ]),
  attemptsLine({ left: 14, right: 14, bottom: 204 }),
  button('x_speed', 'blue', '快速战斗', { right: 218, bottom: 122, w: 170, h: 62, dot: 'x_speedRed' }),
  button('x_challenge', 'yellow', '挑战', { right: 24, bottom: 122, w: 170, h: 62, size: 28, dot: 'x_challengeRed' }),
]);
