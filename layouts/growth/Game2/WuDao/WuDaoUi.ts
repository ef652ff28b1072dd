/*
 * Lays out a screen with two states over a shared background of room, figure and ribbon: x_main
 * for the running progress and x_welcome, hidden at first, for the start. Some parts are placed
 * from the top of the screen, while those in the LOW frame stay at its foot. The marker positions
 * come from wdPoint in the game's source, so a change there moves them here too.
 */
import { wdPoint } from '../../../../src/game2/growth/enlightenment/arc.ts';
import {
  box,
  button,
  darkPlate,
  digits,
  group,
  image,
  label,
  namePlate,
  on,
  type Part,
  picture,
  ribbon,
  roomGround,
  row,
  sheet,
  space,
  text,
} from '../../../kit/index.ts';
import { scene } from '../../../kit/scenes.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { costRow } from '../../../shared/cost.ts';
import { gradeSign, meditating } from '../../../shared/enlightenment.ts';
import { LEAD_WINDOW, roundButton, rulesButton } from '../../../shared/leadScreen.ts';

/**
 * Held at all four edges, this grows with the screen, whereas LOW keeps its height of 1280. On a
 * screen 1400 high LOW starts at 120, so a point at y 900 in it lies 1020 from the top.
 */
const SCREEN = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** The points of the arc count in a screen of the least height; on taller ones it stays at the foot. */
const LOW = { x: 0, bottom: 0, w: 720, h: 1280 } as const;
/**
 * Ends at 196 + 440 = 636, just above the name plate at 644 in the same LOW frame.
 */
const FIGURE = { centerX: 0, y: 196, h: 440 } as const;
/**
 * Places both the sheet and the silk group on it, in x_main as well as in x_welcome, so that paper
 * and contents move together.
 */
const SHEET = { x: 8, y: 832, w: 704, h: 246 } as const;

/**
 * Names count from 1 while the index counts from 0. The first three markers, x_stage1 to x_stage3,
 * get the picture ending in 1 and the others the one ending in 0. The caption is centred at 46,
 * 46, the middle of a marker 92 wide.
 */
const markers = wdPoint.map(
  (point, i): Part =>
    on(
      image(`x_stage${i + 1}`, `WuDao/img_wd_stage_${i < 3 ? 1 : 0}.png`, { ...point, anchor: 0.5, w: 92, scale: 0.7 }),
      [
        image(`x_caption${i + 1}`, 'WuDao/stage.png', {
          kind: 'sign',
          sign: 'yin-yang:steel',
          x: 46,
          y: 46,
          anchor: 0.5,
          w: 50,
        }),
      ],
    ),
);

/**
 * Coordinates in here count from the sheet's corner: the row at y 32 lies at 832 + 32 = 864 in
 * LOW. The spacer takes up the room left in the row and so pushes x_stageLine to its right end.
 * The hint starts with no words and x_top starts hidden.
 */
const nextStep = group(
  [
    row(
      [
        label('x_classLab', '闻道境 · 十重', 'heading'),
        label('x_stageLab', '八段 · 返璞归真', 'caption'),
        space,
        label('x_stageLine', '当前：8段  8/8', { style: 'strong', align: 'right', w: 180 }),
      ],
      { x: 48, y: 32, w: 608, h: 30, gap: 16 },
    ),
    attributeChanges('x_list', 2, { y: 68 }),
    costRow({ x: 60, y: 150 }),
    button('x_upBtn', 'yellow', '参悟', { series: 'level', right: 56, y: 154, dot: 'x_upRed' }),
    label('x_hint', '', { style: 'bad', size: 22, align: 'center', x: 152, y: 168, w: 400 }),
    label('x_top', '大道已成', { style: 'title', align: 'center', y: 116, hidden: true }),
  ],
  { ...SHEET, ground: 'silk' },
);

/**
 * Signs and round buttons carry a top and follow the upper edge, while the two LOW frames stay at
 * the foot, so on a taller screen only the space between them grows. The hidden x_ring is centred
 * on wdPoint[3], the point of x_stage4, which is the first marker with the picture ending in 0.
 */
const main = [
  darkPlate({ x: 48, top: 296, w: 130, h: 82 }),
  gradeSign('grade', { x: 28, top: 210 }),
  rulesButton('x_explain', { x: 24, top: 128 }),
  roundButton('x_awardBtn', '奖励', 'present:red', { right: 24, top: 128, dot: 'x_awardRed' }),
  roundButton('x_attBtn', '详情', 'scroll-unfurled:paper', { right: 24, top: 224 }),
  group(
    [
      on(namePlate({ centerX: 0, y: 644, w: 280, h: 46 }), [
        text('主角战力', { bold: true, tone: 'title', x: 30, y: 11 }),
        digits('x_power', 'x_fntRunTime', '86.4w', { font: 'POWER', size: 30, x: 122, y: 8, w: 138 }),
      ]),
      sheet(SHEET),
      nextStep,
    ],
    LOW,
  ),
  box(
    '',
    [
      image('x_ring', 'PublicSource/rays.png', {
        kind: 'rays',
        ...wdPoint[3],
        anchor: 0.5,
        w: 230,
        scale: 0.7,
        hidden: true,
      }),
      ...markers,
      label('x_gain', '主角生命+1280', {
        bold: true,
        tone: 'title',
        align: 'center',
        x: 314,
        y: 797,
        anchor: 0.5,
        w: 150,
        hidden: true,
      }),
    ],
    LOW,
  ),
];

/**
 * Has a sheet of its own at the same place as the one in x_main, so the paper does not jump when
 * one box is shown instead of the other.
 */
const welcome = group(
  [
    sheet(SHEET),
    group(
      [
        text('朝闻大道', { style: 'title', align: 'center', y: 38 }),
        text('静坐观心，参悟天地至理，可使主角脱胎换骨。', { size: 22, tone: 'caption', align: 'center', y: 92 }),
        button('x_welcomeBtn', 'yellow', '开始悟道', { centerX: 0, y: 148 }),
      ],
      { ...SHEET, ground: 'silk' },
    ),
  ],
  LOW,
);

/**
 * The figure and the ribbon stand outside x_main and x_welcome and stay in view whichever of the
 * two is shown. The empty x_aniBox, one by one in size, marks a spot at x 360. As it is measured
 * from the bottom, it keeps its distance to the parts in LOW on taller screens.
 */
export default scene(
  'panel',
  [
    roomGround('signs'),
    group(
      [
        image('x_glow', 'PublicSource/rays.png', { kind: 'rays', centerX: 0, y: 130, w: 600, hidden: true }),
        picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 572, w: 380 }),
        meditating('x_figure', FIGURE),
      ],
      LOW,
    ),
    ribbon('悟道', { centerX: 0, top: 102, w: 330 }),
    box('x_main', main, SCREEN),
    box('x_welcome', [welcome], { ...SCREEN, hidden: true }),
    box('x_aniBox', [], { x: 360, bottom: 820, w: 1, h: 1 }),
  ],
  { ground: 'scenery', window: LEAD_WINDOW },
);
