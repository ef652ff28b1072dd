/*
 * Lays out the entry screen: three temples above, three endless bosses below, and a round sign
 * that leads to the star map. The two builders turn an index into a group of parts, and times runs
 * each of them three times. Temples take the numbers 1 to 3 and bosses 4 to 6, so one run of
 * numbers covers both kinds.
 */
import {
  dot,
  group,
  iconButton,
  image,
  label,
  namePlate,
  on,
  type Part,
  ribbon,
  text,
  times,
} from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { belowStars, roundSign } from '../../../shared/starTemple.ts';

/** The middle one stands in front. */
const PALACES = [
  [250, 70, '中天神殿'],
  [14, 0, '南斗神殿'],
  [486, 0, '北斗神殿'],
] as const;

/**
 * Index 0 gives x_temple1 and palace1.png at x 250, y 70. The index must stay within PALACES,
 * because the exclamation mark only quiets the type check and a missing entry would throw when it
 * is unpacked. The lowest palace ends at 70 + 356 = 426, just above the heading at 434.
 */
function palace(i: number): Part {
  const [x, y, name] = PALACES[i]!;
  const number = i + 1;
  return group(
    [
      iconButton(`x_temple${number}`, `ZiWeiShenDian/palace${number}.png`, { kind: 'starPalace', x: 0, y: 0, w: 220 }),
      on(namePlate({ x: 6, y: 280, w: 208, h: 76 }), [
        text(name, { style: 'name', align: 'center', top: 12 }),
        label(`x_reached${number}`, '第一百二十八重', { size: 18, align: 'center', top: 39 }),
      ]),
      dot(`x_templeRed${number}`, { x: 186, y: 272 }),
    ],
    { x, y, w: 220, h: 356, ground: 'scenery' },
  );
}

/**
 * Index 2 gives x_boss6 at x 16 + 238 * 2 = 492, so the last plate ends at 704 within the 720 wide
 * group.
 */
function boss(i: number): Part {
  const number = i + 4;
  return group(
    [
      image(`x_boss${number}`, 'ZiWeiShenDian/bossGround.png', {
        kind: 'darkPlate',
        x: 0,
        y: 0,
        w: 212,
        h: 190,
        touch: true,
      }),
      image(`x_bossHead${number}`, 'image/HeroHead/hero24_5_0.png', { x: 59, y: 12, w: 94 }),
      label(`x_bossName${number}`, '贪狼星君', { style: 'name', align: 'center', x: 0, y: 112, w: 212 }),
      label(`x_bossDays${number}`, '今日开放', { size: 18, bold: true, align: 'center', x: 0, y: 142, w: 212 }),
      label(`x_bossBest${number}`, '最近挑战: 第128重', { size: 18, align: 'center', x: 0, y: 164, w: 212 }),
    ],
    { x: 16 + 238 * i, y: 480, w: 212, h: 190, ground: 'azure' },
  );
}

/** The three temples, their endless bosses, and the way to the star maps. */
export default belowStars([
  ribbon('紫微神殿', { centerX: 0, top: 106, w: 380 }),
  rulesButton('x_explain', { right: 28, top: 112 }),
  group(
    [
      ...times(3, palace),
      text('无尽星君', { style: 'title', x: 0, y: 434, w: 720, align: 'center' }),
      ...times(3, boss),
    ],
    { x: 0, centerY: 0, w: 720, h: 680, ground: 'scenery' },
  ),
  roundSign('x_mapBtn', '寰宇星盘', 'polar-star:gold', { right: 40, bottom: 122, w: 84, dot: 'x_mapRed' }),
]);
