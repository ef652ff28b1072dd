import {
  bar,
  box,
  button,
  darkPlate,
  dot,
  figure,
  group,
  hbox,
  image,
  inset,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  picture,
  plateName,
  row,
  type Scene,
  sheet,
  view,
} from '../../../kit/index.ts';
import { buyButton, roundSign } from '../../../shared/arenaScreen.ts';
import { SIX_RING_WINDOW, sixRingGround } from '../../../shared/sixRing.ts';
import { tickBox } from '../../../shared/tickBox.ts';

const value = (caption: string, words: string, as: string, sample: string): Part =>
  hbox('', [label(caption, words, 'caption'), label(as, sample, 'heading')], { gap: 4 });

const standing = on(darkPlate({ x: 12, y: 112, w: 696, h: 76 }), [
  hbox('', [label('x_startLab', '距赛季结束:', 'caption'), label('x_startNum', '311:59:59', 'good')], {
    x: 16,
    y: 10,
    gap: 4,
  }),
  hbox('', [label('x_nextVersionLab', '下赛季:', 'caption'), label('x_nextVersionNum', '12.28-1.10', 'strong')], {
    right: 16,
    y: 10,
    gap: 4,
  }),
  hbox(
    '',
    [
      value('x_rank', '排名:', 'x_rankNum', '未上榜'),
      value('x_grade', '积分:', 'x_gradeNum', '12860'),
      value('x_power', '战力:', 'x_powerNum', '12亿8650万'),
    ],
    { x: 16, y: 40, gap: 28 },
  ),
]);

/** The round buttons on both sides of the uppermost ring. */
const signs = [
  row([roundSign('x_shopBtn', '商店', 'two-coins:gold'), roundSign('x_recordBtn', '战报', 'tied-scroll:paper')], {
    left: 16,
    y: 202,
    gap: 16,
  }),
  row([roundSign('x_dmblBtn', '防守', 'checked-shield:blue'), roundSign('x_explain', '规则', 'open-book:paper')], {
    right: 16,
    y: 202,
    gap: 16,
  }),
];

const CARD = { w: 224, h: 186 } as const;
const FEET = 290;
/** A player who can be challenged: his figure, his name, his points and his power. */
function target(n: number): Part {
  const line = (caption: string, words: string, as: string, sample: string, y: number) =>
    hbox('', [label(caption, words, 'caption'), label(as, sample, 'strong')], { centerX: 0, y, gap: 4 });
  const strength = on(darkPlate({ x: 0, y: FEET + 14, ...CARD, touch: true }), [
    on(namePlate({ x: 4, y: -16, w: 216, h: 38, outside: 'it hangs over the edge' }), [
      plateName(`x_name${n}`, 'S12.云海听风孤客', { size: 18, top: 9 }),
    ]),
    line('', '积分:', `x_grade${n}`, '12860', 32),
    line('', '战力:', `x_userPowerNum${n}`, '9亿9999万', 60),
    hbox(
      '',
      [image(`x_costIcon${n}`, 'image/smallIcon/smallIcon1_1.png', { w: 30 }), label(`x_costNum${n}`, '1', 'strong')],
      { centerX: 0, y: 88, gap: 4 },
    ),
    button(`x_fightBtn${n}`, 'yellow', '挑战', { small: true, centerX: 0, y: 126 }),
  ]);
  return group(
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 17, y: FEET - 22, w: 190 }),
      figure(`x_user${n}`, { x: CARD.w / 2, y: FEET }),
      strength,
    ],
    { x: 12 + (n - 1) * 236, bottom: 496, w: CARD.w, h: FEET + 14 + CARD.h, ground: 'scenery' },
  );
}

/** Where the middle of each box stands on the bar, which is 360 long. */
const STOPS = [95, 223, 360] as const;
const boxes = group(
  [
    bar('x_speedImg', 360, { color: 'gold', x: 0, y: 40 }),
    ...numbered(
      'x_box',
      3,
      (as, i) =>
        box(
          '',
          [
            image(`x_select${i}`, 'PublicImage/img_select.png', { x: 0, y: 0, w: 84, h: 84, hidden: true }),
            image(as, `Ldlt/ldltbox_${i + 1}_0.png`, { x: 6, y: 9, w: 72, touch: true }),
            dot(`x_red${i}`, { right: 0, top: 0 }),
            label(`x_boxNum${i}`, '5', { bold: true, align: 'center', x: 0, y: 86, w: 84 }),
          ],
          { x: STOPS[i]! - 42 + 4, y: 4, w: 84, h: 106 },
        ),
      0,
    ),
  ],
  { w: 410, h: 110 },
);

const foot = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    hbox(
      '',
      [
        image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 36 }),
        label('x_myNum', '9999', 'heading'),
        buyButton({}),
      ],
      {
        x: 40,
        y: 42,
        gap: 8,
      },
    ),
    group([tickBox({ as: 'x_checkBg', tick: 'x_check', words: '快速挑战', sample: false })], { x: 290, y: 40 }),
    button('x_rushBtn', 'blue', '换一批', { right: 40, y: 34 }),
    inset(
      group([
        group([label('x_boxLab', '今日挑战', 'caption'), label('x_jindu', '5/5', { style: 'heading', y: 32 })], {
          x: 8,
          y: 26,
          w: 100,
          h: 60,
        }),
        { ...boxes, place: { x: 150, y: 0 } },
      ]),
      { x: 28, y: 104, w: 648, h: 142, pad: 14 },
    ),
  ],
  { x: 8, bottom: 202, w: 704, h: 282, ground: 'silk' },
);

/** The challenge screen of the six-ring arena: three targets, the boxes for a day's challenges, and further buttons. */
export default {
  ...view([sixRingGround(), standing, ...signs, ...[1, 2, 3].map(target), foot]),
  shown: 'panel',
  window: SIX_RING_WINDOW,
} satisfies Scene;
