/*
 * Lays out an activity page with a wheel of two rings: eight prizes outside, six factors inside, a
 * start button in the centre and a pointer at the top. Lights, prizes and factors are placed by
 * angle through one helper, which finds the point on a circle and turns the part to match. Each
 * ring is a box anchored at its middle, so turning the box carries its lights and contents round
 * with it.
 */
import {
  box,
  button,
  darkPlate,
  dot,
  group,
  hbox,
  iconButton,
  image,
  itemIcon,
  label,
  numbered,
  panelGround,
  picture,
  text,
  times,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const OUTER = 660;
const INNER = 344;
/**
 * The order runs clockwise from the top, so index 1, '1.5', stands at 60 degrees, which is x 271
 * and y 115 on the inner disc.
 */
const FACTORS = ['1', '1.5', '2', '3', '5', '10'];
const TURNED = 'it is turned, and fits its field';
const amount = { style: 'name', tone: 'title' } as const;
/** The outline keeps a factor readable in a lit field. */
const factor = {
  size: 24,
  bold: true,
  tone: 'title',
  stroke: 4,
  strokeColor: '#0f2336',
  align: 'center',
  centerY: 0,
} as const;

/** What stands in a field is upright when the field is at the top. `radius` is that of its middle. */
const inField = (size: number, degrees: number, radius: number) => ({
  x: Math.round(size / 2 + radius * Math.sin((degrees * Math.PI) / 180)),
  y: Math.round(size / 2 - radius * Math.cos((degrees * Math.PI) / 180)),
  anchor: 0.5,
  rotation: degrees,
});

/**
 * The names count from 1 but the angles from 0, so light 3 and prize 3 both stand at 90 degrees.
 * Radius 238 puts that prize at x 330 + 238 = 568 and y 330. The lights come before the icons, so
 * that a lit field lies behind its prize.
 */
const prizes = [
  ...numbered('x_light', 8, (as, i) =>
    image(as, 'LuckyGuy/prizeLight.png', {
      kind: 'prizeLight',
      ...inField(OUTER, 45 * (i - 1), 231),
      hidden: true,
      outside: TURNED,
    }),
  ),
  ...times(8, (i) =>
    box('', [itemIcon(`x_propRT${i + 1}`, { x: 0, y: 0, touch: true })], {
      ...inField(OUTER, 45 * i, 238),
      w: 94,
      h: 94,
    }),
  ),
];
/**
 * Built like the outer ring, but with steps of 60 degrees. The count of 6 and the step belong
 * together: another factor needs both changed, for the lights and for the words.
 */
const factors = [
  ...numbered('x_slight', 6, (as, i) =>
    image(as, 'LuckyGuy/factorLight.png', {
      kind: 'factorLight',
      ...inField(INNER, 60 * (i - 1), 110),
      hidden: true,
      outside: TURNED,
    }),
  ),
  ...times(6, (i) =>
    box('', [text(`${FACTORS[i]}倍`, { ...factor, w: 80 })], {
      ...inField(INNER, 60 * i, 114),
      w: 80,
      h: 34,
    }),
  ),
];

/**
 * x_top1 and x_top2 take the same line of the header, and the second starts hidden. Shown together
 * they would overlap.
 */
const header = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    timeLeft('x_timeLab1', { caption: 'x_timeLab0', words: '活动时间:', x: 20, y: 12 }),
    hbox('', [text('活动期间已充值'), label('x_fnt1', '12800', amount), text('元')], { gap: 6, x: 20, y: 42 }),
    hbox(
      'x_top1',
      [
        text('再充值'),
        label('x_fnt2', '648', amount),
        text('元，可获得'),
        label('x_fnt3', '12', amount),
        text('次转盘机会'),
      ],
      { gap: 6, x: 20, y: 76 },
    ),
    label('x_top2', '充值次数奖励已全部获得', { tone: 'good', x: 20, y: 80, hidden: true }),
    iconButton('x_jilu', 'LuckyGuy/record.png', {
      kind: 'roundButton',
      sign: 'tied-scroll:paper',
      words: '记录',
      right: 24,
      y: 18,
    }),
  ],
  { x: 15, y: 166, w: 690, h: 116, ground: 'azure' },
);

/** On taller screens the wheel stays in the middle of what is left. */
const wheel = box(
  '',
  [
    box(
      '',
      [
        box('x_outerBox', [picture('LuckyGuy/prizeRing.png', { kind: 'prizeRing', x: 0, y: 0 }), ...prizes], {
          x: OUTER / 2,
          y: OUTER / 2,
          w: OUTER,
          h: OUTER,
          anchor: 0.5,
        }),
        box('x_innerBox', [picture('LuckyGuy/factorDisc.png', { kind: 'factorDisc', x: 0, y: 0 }), ...factors], {
          x: OUTER / 2,
          y: OUTER / 2,
          w: INNER,
          h: INNER,
          anchor: 0.5,
        }),
        picture('LuckyGuy/pointer.png', { kind: 'downArrow', centerX: 0, y: 0, w: 72 }),
        iconButton('x_start', 'LuckyGuy/start.png', { kind: 'seal', word: '转', centerX: 0, centerY: 0, w: 104 }),
        dot('x_red', { x: 366, y: 276 }),
      ],
      { w: OUTER, h: OUTER, centerX: 0, centerY: 0 },
    ),
  ],
  { left: 0, right: 0, top: 290, bottom: 290, w: 0, h: 0, ground: 'azure' },
);

/** A wheel with two rings. Payments earn its spins. */
export default scene(
  'activity',
  [
    panelGround(),
    header,
    wheel,
    label('x_num', '剩余次数:128', { style: 'heading', ground: 'azure', x: 130, bottom: 228 }),
    button('x_chongzhi', 'yellow', '前往充值', { right: 30, bottom: 218 }),
  ],
  { window: ['累充', '招财', '转盘'], ground: 'azure' },
);
