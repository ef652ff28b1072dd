/*
 * Stacks the parts of the screen in the order given to view: the scrolling map first, then the
 * strip, the status plate, the income box and the command plate. Those four are siblings of the
 * scroll and not its children, so they keep their places while the map moves. The layout leaves
 * x_bg empty.
 */
import { BEACON_LAND } from '../../../../standin/art/draw/beaconLand.ts';
import {
  box,
  darkPlate,
  dot,
  hbox,
  iconButton,
  image,
  label,
  on,
  type Part,
  type Scene,
  scroll,
  view,
} from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';

/**
 * The box x_bg starts at top and is height - top tall, so it ends exactly at height. A child at y
 * 0 in it therefore lies at top on the land.
 */
const { width, height, top } = BEACON_LAND;

/** Cities are put on x_bg. */
const map = scroll(
  'x_panel',
  [
    image('x_land', 'FireCity/map.jpg', { kind: 'beaconLand', x: 0, y: 0, touch: true }),
    box('x_bg', [], { x: 0, y: top, w: width, h: height - top }),
  ],
  { x: 0, top: 0, bottom: 0, w: 720, h: 0 },
);

const caption = (as: string, words: string): Part => label(as, words, { size: 18, tone: 'caption' });

/**
 * The two halves of the action figure sit in an inner row that sets no gap, so "12" and "/12" read
 * as one number although only the first has the title tone. The outer row's gap of 4 parts them
 * from the caption.
 */
const status = on(darkPlate({ x: 8, y: 164, w: 404, h: 104, touch: true }), [
  hbox('', [caption('x_cityProgressTip', '攻占进度:'), label('x_cityProgress', '14/14', { bold: true })], {
    gap: 8,
    x: 14,
    y: 10,
  }),
  hbox(
    '',
    [
      caption('x_buildOutTxt', '材料产出:'),
      image('x_buildOutIcon', 'image/smallIcon/smallIcon1_1.png', { w: 26 }),
      label('x_buildOutNum', '128', { bold: true }),
      label('x_buildOutTips', '/小时', { size: 18 }),
    ],
    { gap: 4, x: 176, y: 7 },
  ),
  hbox(
    '',
    [
      caption('x_actionTxt', '行动力:'),
      hbox('', [
        label('x_actionNum', '12', { bold: true, tone: 'title' }),
        label('x_actionMyNum', '/12', { bold: true }),
      ]),
    ],
    { gap: 4, x: 14, y: 40 },
  ),
  label('x_actionTips', '每日 0 点、12 点恢复', { size: 18, tone: 'caption', x: 14, y: 74 }),
]);

/** For how long the cities' income has gathered: the time, and a ring that closes. */
const income = box(
  'x_incomeBox',
  [
    on(darkPlate({ x: 0, y: 100, w: 150, h: 42 }), []),
    image('x_ringGround', 'Defense/ringGround.png', { kind: 'greyDisc', x: 17, y: 0, w: 116 }),
    image('x_jingdu', 'Defense/ring.png', { kind: 'goldRim', x: 21, y: 4, w: 108 }),
    image('x_income', 'FireCity/income.png', { kind: 'sign', sign: 'locked-chest:gold', x: 43, y: 24, w: 64 }),
    label('x_time', '12:00:00', { bold: true, align: 'center', x: 0, y: 116, w: 150 }),
    dot('x_red2', { x: 108, y: 2 }),
  ],
  { right: 8, top: 166, w: 150, h: 142, touch: true },
);

/**
 * The name given in `as` is also the file name of the picture, so renaming a button changes its
 * path too. Places 0, 1 and 2 give x 18, 114 and 210, which leaves 28 between buttons 68 wide.
 */
const sign = (as: string, words: string, shown: string, place: number): Part =>
  iconButton(as, `FireCity/${as}.png`, { kind: 'roundButton', sign: shown, words, x: 18 + 96 * place, y: 8, w: 68 });

/**
 * The rules button is placed by hand at x 318. A fourth sign at place 3 would start at 306 and run
 * into it.
 */
const commands = on(darkPlate({ right: 8, bottom: 112, w: 388, h: 90, touch: true }), [
  sign('x_rankBtn', '排行', 'trophy-cup:gold', 0),
  sign('x_rankAwardBtn', '奖励', 'present:red', 1),
  sign('x_storeBtn', '商店', 'swap-bag:red', 2),
  rulesButton('x_ruleBtn', { x: 318, y: 20 }),
]);

/** Title and currencies stand on it. */
const underStrip = darkPlate({ left: -12, right: -12, top: 94, h: 68, outside: 'its corners lie beside the screen' });

/** The map of the beacon cities. */
export default { ...view([map, underStrip, status, income, commands]), shown: 'panel' } satisfies Scene;
