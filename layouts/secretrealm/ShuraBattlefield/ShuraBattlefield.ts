/*
 * Lays out a screen of ten levels on a winding way that scrolls, with the chosen level on a sheet
 * below it and the star awards along a bar at the side. The tiles and the stones between them both
 * take their places from LEFT and topOf, so a change there moves them together. The chests are
 * placed from BAR and BAR_TOP in the same way. Locks, selection frames and the second award list
 * begin hidden and only have their places reserved.
 */
import {
  awardStrip,
  box,
  button,
  darkPlate,
  dot,
  group,
  hbox,
  image,
  label,
  list,
  namePlate,
  numbered,
  on,
  type Part,
  type Place,
  picture,
  piece,
  ribbon,
  roundButtons,
  type Scene,
  scroll,
  sheet,
  text,
  times,
  view,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/**
 * LEFT needs an entry for each level. The `!` on its lookups only silences the compiler, so a
 * missing entry would turn coordinates into undefined or NaN.
 */
const LEVELS = 10;
/** The way winds upwards from the first level. */
const LEFT = [440, 257, 69, 257, 440, 257, 69, 257, 440, 257] as const;
const STEP = 132;
const TILE = { w: 120, h: 128 } as const;
/**
 * Level 1 has index 0 and stands lowest: topOf(0) is 16 + 9 * 132 = 1204, while topOf(9) is 16.
 * Those 16 leave room for the selection frame, which begins 8 above its tile.
 */
const topOf = (index: number): number => 16 + (LEVELS - 1 - index) * STEP;
const STAR = 'ShuraBattlefield/ShuraBattlefield_img2.png';
const EMPTY = 'PublicImage/img_big_star_0.png';

/** A level: who guards it, its number, and its stars. */
function stage(index: number): Part {
  const node = piece<'tile' | 'guard' | 'cover' | 'chosen' | 'number' | 'stars'>(`stage${index + 1}`);
  // Three stars of 26 fill the box of 78, which leaves 21 on either side in a tile 120 wide. Each
  // begins empty and names STAR as its other picture.
  const stars = times(3, (i) => image('', EMPTY, { x: 26 * i, y: 0, w: 26, also: { [STAR]: { kind: 'star' } } }));
  return node('tile', (as) =>
    box(
      as,
      [
        picture('ShuraBattlefield/pedestal.png', { kind: 'disc', x: 18, y: 0, w: 84 }),
        node('guard', (it) => image(it, 'image/HeroHead/herocircle12.png', { x: 22, y: 4, w: 76 })),
        node('cover', (it) =>
          image(it, 'ShuraBattlefield/lock.png', { kind: 'lock', x: 42, y: 22, w: 36, hidden: true }),
        ),
        node('chosen', (it) =>
          image(it, 'ShuraBattlefield/chosen.png', {
            kind: 'selection',
            x: 10,
            y: -8,
            w: 100,
            h: 100,
            hidden: true,
            outside: 'a frame round the guard',
            sample: index === 4,
          }),
        ),
        on(namePlate({ x: 8, y: 74, w: 104, h: 30 }), [
          node('number', (it) => label(it, '10-10', { size: 18, bold: true, tone: 'title', align: 'center', top: 6 })),
        ]),
        node('stars', (it) => box(it, stars, { x: 21, y: 102, w: 78, h: 26 })),
      ],
      { x: LEFT[index]!, y: topOf(index), ...TILE, touch: true },
    ),
  );
}

/** Stones between a level and the next. */
function steps(index: number): Part[] {
  // Reads the level after this one too, so the index may go no higher than LEVELS - 2;
  // `times(LEVELS - 1, steps)` keeps to that.
  const [from, to] = [LEFT[index]!, LEFT[index + 1]!];
  return times(3, (i) => {
    // The stones stand at 0.3, 0.5 and 0.7 of the way. Between levels 1 and 2 the middle one gets
    // x = 440 - 91.5 + 60 - 8 = 400.5, with half a tile added and half a stone taken off, and y =
    // 1204 - 66 + 52 = 1190.
    const share = 0.3 + 0.2 * i;
    return picture('ShuraBattlefield/stone.png', {
      kind: 'goldSignal',
      x: from + (to - from) * share + TILE.w / 2 - 8,
      y: topOf(index) - STEP * share + 52,
      w: 16,
      alpha: 0.7,
    });
  });
}

/**
 * The way ends 490 above the foot of the screen, 8 above the sheet, whose ribbon rises to 516 and
 * so covers the lowest 26. The 44 added under level 1 keep its tile 18 clear of the ribbon when
 * scrolled right down.
 */
const way = scroll(
  'x_panel',
  [
    box('x_pass', [...times(LEVELS - 1, steps).flat(), ...times(LEVELS, stage)], {
      x: 0,
      y: 0,
      w: 600,
      // The ribbon of the chosen level reaches over its foot.
      h: topOf(0) + TILE.h + 44,
    }),
  ],
  { left: 0, top: 184, bottom: 490, w: 600 },
);

/** The bar grows upwards; a chest stands at every third of it. */
const BAR = 245;
const BAR_TOP = 70;
const chest = (number: number): Part => {
  // Counts upwards from the foot of the bar at 315, and the 24 lift the chest above its mark:
  // chest 1 gets 315 - 81.67 - 24 = 209.33, chest 3 gets 46.
  const y = BAR_TOP + BAR - (BAR / 3) * number - 24;
  return on(
    image(`x_boxAward${number}`, `ShuraBattlefield/ShuraBattlefield_img2${number}.png`, {
      kind: 'chest',
      quality: 2 + number,
      x: 38,
      y,
      w: 58,
      touch: true,
    }),
    [
      label(`x_slab${number}`, String(number * 10), {
        size: 18,
        bold: true,
        stroke: 3,
        align: 'center',
        top: 36,
        outside: 'hangs below its chest',
      }),
      dot(`x_boxred${number}`),
    ],
  );
};
/**
 * The ground reaches 2 beyond the fill on every side. The fill is held by `bottom: 0`, so a change
 * of its height moves only the upper end.
 */
const starBar = group(
  [
    darkPlate({ x: 0, y: 0, w: 108, h: BAR + 110 }),
    text('星级奖励', { size: 18, bold: true, tone: 'title', align: 'center', top: 10, w: 108 }),
    picture('ShuraBattlefield/barGround.png', {
      kind: 'barGround',
      x: 12,
      y: BAR_TOP - 2,
      w: 16,
      h: BAR + 4,
      edges: '7,0,7,0',
    }),
    box(
      'x_scBottom0',
      [
        image('x_scTop0', 'ShuraBattlefield/barFill.png', {
          kind: 'goldBar',
          edges: '3,3,3,3',
          left: 0,
          bottom: 0,
          w: 12,
          h: BAR,
          sample: { height: 120 },
        }),
      ],
      {
        x: 14,
        y: BAR_TOP,
        w: 12,
        h: BAR,
      },
    ),
    ...times(3, (i) => chest(i + 1)),
    label('x_lab3', '(30/30)', { size: 18, bold: true, align: 'center', y: BAR + 82, w: 108 }),
  ],
  { right: 6, top: 184, w: 108, h: BAR + 110, ground: 'azure' },
);

const round = roundButtons('ShuraBattlefield', { w: 66, right: 26 });

const condition = (place: Place, number: number): Part =>
  hbox(
    `x_labBox${number}`,
    [
      image(`x_rstar${number}`, EMPTY, { w: 26, also: { [STAR]: { kind: 'star' } } }),
      label(`x_txt${number}`, '上阵至少2名洪荒英雄', { size: 20, bold: true }),
    ],
    { gap: 8, ...place },
  );

/** The chosen level. */
const chosen = [
  sheet({ left: 8, right: 8, bottom: 202, h: 280, touch: true }),
  group(
    [
      on(picture('PublicSource/ribbon.png', { kind: 'titleRibbon', centerX: 0, y: -34, w: 300, h: 64 }), [
        label('x_guanLab', '8-1关', { style: 'title', align: 'center', top: 13, stroke: 4, strokeColor: '#0f2336' }),
      ]),
      ...numbered('x_labBox', 3, (_, number) => condition({ x: 28, y: 4 + 36 * number }, number)),
      text('首通奖励', { style: 'heading', x: 28, y: 182 }),
      awardStrip('x_list1', { size: 84, x: 134, y: 150, w: 360 }),
      list('x_list', {
        cell: 'ShuraBattlefield/ShuraBattleFieldIcon',
        rows: 1,
        gap: 6,
        x: 134,
        y: 145,
        w: 360,
        h: 94,
        hidden: true,
      }),
      image('x_passed', 'HeroTrial/img_trial_15.png', { x: 520, y: 44, w: 130, hidden: true }),
      button('x_fight', 'yellow', '挑战', { x: 510, y: 168, dot: 'x_fRed', name: 'guide067' }),
    ],
    { left: 8, right: 8, bottom: 202, h: 280, ground: 'silk' },
  ),
];

/**
 * On the sheet, x_list1 and the hidden x_list lie in almost the same place, so showing both at
 * once would make them overlap.
 */
export default {
  ...view([
    picture('ShuraBattlefield/ShuraBattlefield_img16.jpg', {
      kind: 'shuraGround',
      left: 0,
      bottom: 0,
      touch: true,
      outside: 'a taller screen shows more of it',
    }),
    way,
    ribbon({ as: 'x_chapterLab', text: '第一章 血河渡' }, { centerX: 0, top: 102, w: 380 }),
    starBar,
    round('x_KFight', '快速战斗', 'hourglass:gold', { top: 552, dot: 'x_Kred' }),
    round('x_rank', '排行', 'trophy-cup:gold', { top: 640, dot: 'x_rankRed' }),
    round('x_shop', '商店', 'swap-bag:red', { top: 728, dot: 'x_shopRed' }),
    rulesButton('x_explain', { right: 28, top: 112 }),
    ...chosen,
    button('x_zhangjie', 'blue', '章节', { left: 130, bottom: 118, dot: 'x_zjRed' }),
    button('x_next', 'yellow', '下一章节', { right: 30, bottom: 118, w: 190, dot: 'x_nextRed' }),
  ]),
  shown: 'panel',
} satisfies Scene;
