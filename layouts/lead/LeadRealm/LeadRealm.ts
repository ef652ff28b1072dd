/*
 * Lays out the realm screen: a landscape with a path of four steps at the top, the rewards and
 * tasks of the realm on a sheet below it, and the cost of the breakthrough at the foot. The parts
 * are built as separate constants and put together in the scene at the end, where the order
 * counts, as later parts lie over earlier ones. The last of them is a hidden dark cover that takes
 * taps and carries an empty box in its middle.
 */
import {
  box,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  namePlate,
  numbered,
  on,
  type Part,
  panelGround,
  picture,
  sheet,
  text,
  vbox,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { costLine } from '../../shared/cost.ts';
import { roundButton, rulesButton } from '../../shared/leadScreen.ts';
import { passBlocks } from '../../shared/realmPass.ts';

/**
 * Top edge of the sheet. The landscape ends at 596, so the sheet covers its lowest 36 pixels, and
 * the lists are placed from this value too.
 */
const SHEET = 560;
/** Code moves all that stands on these to the places of the realm's steps. */
const STEPS = [
  { x: 170, y: 490 },
  { x: 540, y: 420 },
  { x: 200, y: 320 },
  { x: 410, y: 222 },
];

/**
 * Bar n starts at step n, hence the index n - 1: bar 1 stands at 170, 490. Its anchor is the
 * middle of the left end, so that turning or widening it leaves the start on the step.
 */
const line = (as: string, n: number, kind: 'goldBar' | 'blueBar', alpha: number): Part =>
  image(as, `LeadRealm/${kind}.png`, { kind, ...STEPS[n - 1], w: 60, h: 10, anchor: [0, 0.5], alpha, hidden: true });

/**
 * One plate of the gain box. The name has 44 pixels, from 12 to 56, before the value begins.
 */
const gain = (as: string, n: number): Part =>
  on(darkPlate({ as, w: 150, h: 30 }), [
    label(`x_attName${n}`, '生命', { size: 18, x: 12, y: 6 }),
    label(`x_att${n}`, '+12800', { size: 18, bold: true, tone: 'good', x: 56, y: 6 }),
  ]);

/**
 * The bars are numbered from 1, but the spots, points and names from 0, so there n is the index
 * into STEPS itself. Blue bars come before gold ones, which lets a gold bar cover the blue one at
 * the same place. The name plate, from 428 to 560, lies behind the name of the last step, which
 * starts at 410 + 40 = 450.
 */
const path = [
  ...numbered('x_way', 3, (as, n) => line(as, n, 'blueBar', 0.7)),
  ...numbered('x_line', 3, (as, n) => line(as, n, 'goldBar', 1)),
  image('x_quan', 'LeadRealm/ring.png', { kind: 'rays', ...STEPS[1], w: 150, anchor: 0.5 }),
  ...numbered(
    'x_spot',
    4,
    (as, n) => image(as, 'LeadRealm/spot.png', { kind: 'disc', ...STEPS[n], w: 56, anchor: 0.5 }),
    0,
  ),
  ...numbered(
    'x_point',
    4,
    (as, n) => image(as, 'LeadRealm/point.png', { kind: 'sign', sign: 'lotus:gold', ...STEPS[n], w: 46, anchor: 0.5 }),
    0,
  ),
  namePlate({ as: 'x_nameBg', x: 494, y: 222, w: 132, h: 38, anchor: 0.5 }),
  ...numbered(
    'x_name',
    4,
    (as, n) => label(as, '金丹中期', { size: 22, bold: true, x: STEPS[n]!.x + 40, y: STEPS[n]!.y, anchor: [0, 0.5] }),
    0,
  ),
  vbox('x_gainBox', numbered('x_attBox', 3, gain), { x: 494, y: 250, gap: 2 }),
];

/**
 * The rays and the button share the centre 360, 420, so both have to be moved together.
 */
const breakthrough = [
  image('x_breakBtnBg', 'LeadRealm/breakLight.png', { kind: 'rays', x: 360, y: 420, w: 300, anchor: 0.5 }),
  iconButton('x_breakBtn', 'LeadRealm/break.png', {
    kind: 'seal',
    word: '突破',
    x: 360,
    y: 420,
    w: 124,
    anchor: 0.5,
    dot: 'x_red',
  }),
];

const top = group(
  [
    image('x_img', 'LeadRealm/realm1.jpg', { kind: 'prospect', x: 0, y: 96, w: 720, h: 500 }),
    ...path,
    ...breakthrough,
    on(picture('PublicSource/ribbon.png', { kind: 'titleRibbon', centerX: 0, y: 102, w: 380, h: 72 }), [
      image('x_name', 'LeadRealm/name1.png', { kind: 'lettering', word: '练气初期', centerX: 0, y: 10, w: 200, h: 50 }),
    ]),
    rulesButton('x_explain', { x: 24, y: 124 }),
    roundButton('x_attBtn', '属性', 'scroll-unfurled:paper', { x: 12, y: 190 }),
  ],
  { x: 0, y: 0, w: 720, h: 596, ground: 'scenery' },
);

/**
 * Its top is at 102 + 90 = 192 from the bottom, 10 below the sheet. The cost is pinned at the
 * right and grows to the left.
 */
const foot = group(
  [
    ...passBlocks(112, { y: 0 }, true),
    hbox('x_costBox', [text('突破消耗', { bold: true }), costLine({ words: '1286万/128万' })], {
      right: 28,
      y: 28,
      gap: 8,
    }),
  ],
  { left: 0, right: 0, bottom: 102, h: 90, ground: 'azure' },
);

export default scene('panel', [
  panelGround(),
  top,
  sheet({ left: 8, right: 8, top: SHEET, bottom: 202 }),
  list('x_awardBaseList', {
    cell: 'LeadRealm/LeadRealmAward',
    rows: 1,
    gap: 6,
    left: 40,
    right: 40,
    top: SHEET + 28,
    h: 130,
  }),
  inset(list('x_taskBaseList', { cell: 'LeadRealm/LeadRealmTask', gap: 4, empty: '已臻最高境界' }), {
    pad: 14,
    left: 28,
    right: 28,
    top: SHEET + 166,
    bottom: 232,
  }),
  foot,
  on(
    image('x_tuPoImg', 'PublicImage/img_black_mask80.png', {
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      touch: true,
      hidden: true,
    }),
    [box('x_tuPoBox', [], { centerX: 0, centerY: 0, w: 1, h: 1 })],
  ),
]);
