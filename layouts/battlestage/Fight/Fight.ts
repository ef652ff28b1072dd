/*
 * Builds the battlefield as a pile of layers of equal size, from the background up to the damage
 * numbers and the skill caption. Because the layers share one origin, a unit's x and y serve its
 * shadow, its figure and its bars alike. The units, effects and numbers are samples: they fill
 * layers that have no such children of their own. From the list of units come three parallel
 * lists, all in the same order.
 */
import { box, group, image, label, type Part, person, picture, row, view } from '../../kit/index.ts';
import bars from './FightHero.ts';

const FIELD = { x: 0, y: 0, w: 720, h: 1280 } as const;

/** Rows from the front, lanes from far to near; the other side stands mirrored. */
const units = [
  { hero: 46, row: 0, lane: -1, other: false },
  { hero: 25, row: 0, lane: 1, other: false },
  { hero: 7, row: 1, lane: 0, other: false },
  { hero: 33, row: 2, lane: -1, other: false },
  { hero: 17, row: 2, lane: 1, other: false },
  { hero: 43, row: 0, lane: 0, other: true },
  { hero: 9, row: 0, lane: 1, other: true },
  { hero: 14, row: 2, lane: -1, other: true },
  { hero: 39, row: 1, lane: 0, other: true },
  { hero: 21, row: 2, lane: 1, other: true },
]
  .map(({ hero, row, lane, other }) => {
    // Each row further back moves 98 away from the middle, and each nearer lane moves 10 the same
    // way. Row 2 in lane 1 gives 268 - 196 - 10 = 62.
    const x = 268 - 98 * row - 10 * lane;
    // The other side is reflected in the width of 720, so its unit in row 0 and lane 0 stands at
    // 720 - 268 = 452. Lanes -1, 0 and 1 give y 626, 764 and 902.
    return { hero, other, x: other ? 720 - x : x, y: 764 + 138 * lane };
  })
  .sort((a, b) => a.y - b.y);

/**
 * Follows the sorted order, from the far lane to the near one, so that a nearer unit comes later
 * and covers those behind it.
 */
const shadows = units.map(({ x, y }) => picture('Fight/fightMask.png', { x: x - 41, y: y - 16 }));
const figures = units.map(({ hero, x, y, other }) => person(hero, { x, y, h: 210, mirrored: other }));
/** What a blow looks like: its effect over the figure, and the number that rises. */
const effects = [
  picture('look/help/heal1.png', { kind: 'help', x: 256, y: 530, anchor: 0.5, w: 186 }),
  picture('look/blow/slash0.png', { kind: 'blow', x: 452, y: 660, anchor: 0.5, w: 210 }),
];
/**
 * Spreads the text into characters and makes one picture of each, signs included: '+6120' in font
 * 2 begins with 2_+.png and 2_6.png. A character without a picture in that font cannot be shown.
 */
const number = (digits: string, font: number, h: number, spot: { x: number; y: number }): Part =>
  row(
    [...digits].map((digit) => picture(`Fight/fnt/${font}_${digit}.png`, { h })),
    { gap: 0, ...spot },
  );
const numbers = [number('+6120', 2, 34, { x: 220, y: 372 }), number('-28460', 7, 48, { x: 372, y: 488 })];

/**
 * Takes the parts of the bars for each unit and puts them 212 above its y, just over a figure 210
 * high. All ten groups use the same parts array, so it must not be changed for one unit.
 */
const overHeads = units.map(({ x, y }) => group(bars.parts, { x: x - 37, y: y - 212 }));

/** Streaks that rush by behind a big skill. */
const streak = (as: string, y: number, h: number): Part =>
  image(as, 'Fight/streak.png', { kind: 'streak', x: 720, y, w: 1600, h, outside: 'it rushes across the screen' });

/**
 * Sits inside heroSp, among the figures, and covers the whole field. The streaks start at x 720,
 * just beyond the right edge, two above the middle and two below.
 */
const bigSkill = box(
  'skillEffectSp',
  [
    image('effectBg', 'Fight/FightImg21.png', { left: 0, right: 0, top: 0, bottom: 0, alpha: 0.86 }),
    streak('effectImg01', 380, 60),
    streak('effectImg11', 860, 40),
    streak('effectImg02', 560, 24),
    streak('effectImg12', 1000, 70),
  ],
  { ...FIELD, hidden: true },
);

/** Names a big skill. */
const caption = box(
  'skillNameBg',
  [
    picture('Fight/skillCaption.png', { kind: 'titleRibbon', x: 20, y: 8, w: 320, h: 72 }),
    image('skillIcon', '', { x: 0, y: 0, w: 84, h: 84 }),
    label('skillName', '九天惊雷', { style: 'title', size: 32, stroke: 5, align: 'center', x: 84, y: 24, w: 210 }),
  ],
  { x: 0, y: 484, alpha: 0 },
);

/**
 * Spreading an undefined sample adds no key, so a layer without one has no sample property at all.
 */
const layer = (as: string, sample?: readonly Part[]): Part => box(as, [], { ...FIELD, ...(sample && { sample }) });

/**
 * The order is the order of drawing: shadows lie under figures, figures under their bars, and the
 * numbers over the effects. Everything hangs in two nested boxes, so moving either one moves the
 * whole field together.
 */
export default view([
  box('zhenDongSp', [
    box('mainSp', [
      image('bg', '', { ...FIELD, touch: true, sample: 'image/FightBg/map0.jpg' }),
      image('shadowSp', '', { ...FIELD, alpha: 0 }),
      layer('maskSp', shadows),
      box('heroSp', [bigSkill], { ...FIELD, sample: figures }),
      layer('heroUiSp', overHeads),
      layer('nameSp'),
      layer('effectSp', effects),
      layer('effectExclusive3Sp'),
      layer('hjDBSp'),
      layer('numSp', numbers),
      caption,
      box('x_digits', [], { w: 1, h: 1, hidden: true }),
    ]),
  ]),
]);
