/*
 * Draws the hunt itself: the boss on the right, the player and six others facing him on the left,
 * and around them the countdown, the ranking, the challenges left and the buttons. The function
 * hunter builds the player and the others alike, and the others take their places from PLACES. The
 * digits for the damage start hidden near the boss.
 */
import {
  box,
  button,
  darkPlate,
  digits,
  figure,
  group,
  hbox,
  label,
  namePlate,
  on,
  type Part,
  person,
  roomGround,
  roundButtons,
  type Scene,
  text,
  view,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Size of a hunter's box. The rows of PLACES step by the same 150, while its columns are 146
 * apart, so the boxes of a row overlap by 4.
 */
const BOX = { w: 150, h: 150 } as const;
/**
 * Where the feet stand within the box. The name starts 10 below, at 126, which leaves 24 for it.
 */
const FEET = 116;

/** A player at the boss. His box walks up to it when he strikes. */
function hunter(as: string, x: number, y: number, number: string, seed: number): Part {
  const words = { size: 18, bold: true, align: 'center', stroke: 3, strokeColor: '#0f2336' } as const;
  // The number has to come as a string: '0' counts as true, so the first of the six is small and
  // hidden at first like the other five, whereas a plain 0 would make him large and visible. The
  // six boxes are named x_playBox0 to x_playBox5.
  return box(
    as + number,
    [
      figure(`x_player${number}`, {
        x: BOX.w / 2,
        y: FEET,
        scale: number ? 0.46 : 0.6,
        sample: person(seed, { x: 0, y: 0, h: 200 }),
      }),
      label(`x_name${number}`, '云海听风孤客', { ...words, x: 5, w: BOX.w - 10, y: FEET + 10 }),
    ],
    { x, y, ...BOX, ...(number && { hidden: true, sample: true }) },
  );
}

/**
 * Top left corners of the six others, row by row from the top, with the one nearer to the boss
 * first. The index becomes the number in the node names, so the order decides who stands where:
 * index 3 is x_playBox3 at 0, 390.
 */
const PLACES = [
  [146, 240],
  [0, 240],
  [146, 390],
  [0, 390],
  [146, 540],
  [0, 540],
] as const;

/** The boss and the players who face it. On taller screens, they stay in the middle. */
const field = group(
  [
    figure('x_boss', { x: 540, y: 740, scale: 0.56, sample: person(24, { x: 0, y: 0, h: 800 }) }),
    ...PLACES.map(([x, y], i) => hunter('x_playBox', x, y, String(i), 3 + i)),
    hunter('x_playBox', 74, 690, '', 7),
    digits('x_hurtBox', 'x_fntRunTime', '-1286540', {
      font: 'FIGHT_CRIT',
      x: 520,
      y: 500,
      anchor: 0.5,
      hidden: true,
    }),
  ],
  { x: 0, centerY: -190, w: 720, h: 900 },
);

/**
 * Shared by the places, the names and the damages, each of which is one label with three lines. A
 * different y or leading in one of them, or a text with fewer lines, would break the rows.
 */
const lines = { lines: 3, leading: 8, y: 40 } as const;
/**
 * The player's own row, below the three lines. His name lies on the plate itself and the rest in
 * x_standings, yet they line up, because that box covers the plate from edge to edge.
 */
const own = { bold: true, tone: 'title', y: 134 } as const;
/** The three best and the player. A tap leads to the whole ranking. */
const ranking = on(darkPlate({ as: 'x_rankBg', left: 8, right: 8, bottom: 204, h: 168, touch: true }), [
  text('排名', { size: 18, tone: 'minor', x: 24, y: 12 }),
  text('玩家', { size: 18, tone: 'minor', x: 104, y: 12 }),
  text('伤害（只计单次最高）', { size: 18, tone: 'minor', align: 'right', right: 24, y: 12, w: 240 }),
  text('1\n2\n3', { ...lines, bold: true, tone: 'title', x: 36, w: 20 }),
  box(
    'x_standings',
    [
      label('x_rankName', 'S12.云海听风孤客\n---\n---', { ...lines, x: 104, w: 320 }),
      label('x_hurt', '12亿8650万\n0\n0', { ...lines, align: 'right', right: 24, w: 220 }),
      label('x_myRank', '未上榜', { ...own, x: 24 }),
      label('x_myHurt', '12亿8650万', { ...own, align: 'right', right: 24, w: 220 }),
    ],
    { left: 0, right: 0, top: 0, bottom: 0 },
  ),
  label('x_myName', 'S12.云海听风孤客', { ...own, x: 104 }),
]);

/**
 * Fixes the width and the distance from the right edge for both round buttons, so a call adds only
 * the name, the word, the sign and the top.
 */
const round = roundButtons('ServerBoss', { w: 68, right: 16 });

/** The hunt: the boss with those who strike at it. */
export default {
  ...view([
    roomGround('rift'),
    field,
    on(namePlate({ centerX: 0, top: 110, w: 360, h: 50 }), [
      hbox('', [label('x_bossLv', 'Lv12 ', 'name'), label('x_bossName', '牛魔大圣', 'name')], {
        centerX: 0,
        centerY: 0,
      }),
    ]),
    on(darkPlate({ centerX: 0, top: 166, w: 330, h: 38 }), [
      timeLeft('x_timeLab', { caption: 'x_lab0', words: '结算倒计时:', centerX: 0, y: 9 }),
    ]),
    button('x_yinCang', 'green', '隐藏其他玩家', { small: true, size: 18, w: 146, left: 12, top: 112 }),
    rulesButton('x_explain', { right: 26, top: 112 }),
    round('x_rankAward', '排行', 'trophy-cup:gold', { top: 176 }),
    round('x_shop', '商店', 'swap-bag:red', { top: 270 }),
    ranking,
    on(darkPlate({ left: 112, bottom: 118, w: 214, h: 54 }), [
      hbox('', [text('挑战次数'), label('x_numLab', '3', { style: 'heading', tone: 'good' })], {
        gap: 10,
        centerX: 0,
        centerY: 0,
      }),
    ]),
    button('x_dmbl', 'blue', '布阵', { right: 200, bottom: 118 }),
    button('x_fight', 'yellow', '挑战', { right: 26, bottom: 118, dot: 'x_red' }),
  ]),
  shown: 'panel',
} satisfies Scene;
