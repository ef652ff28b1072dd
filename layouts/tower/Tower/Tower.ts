import {
  awardStrip,
  box,
  button,
  darkPlate,
  digits,
  hbox,
  image,
  label,
  namePlate,
  on,
  type Part,
  person,
  picture,
  piece,
  roundButtons,
  text,
} from '../../kit/index.ts';
import { amongPeaks } from '../../shared/tower.ts';

/** Where the guards' feet stand on the three floors, from the lowest, on a screen of 1280. */
const FEET = [993, 670, 346];
const STEP = 323;
const above = 'the tower goes on above the screen';

const hallAt = (as: string, feet: number): Part =>
  image(as, 'Tower/storey1.png', { x: 100, y: feet - 290, outside: above });

function storey(feet: number, i: number): { hall: Part; things: Part[] } {
  const node = piece(`storey${i + 1}`);
  const sample = [person(3 + i, { x: 0, y: 0, h: 200 })];
  return {
    hall: node('hall', (as) => hallAt(as, feet)),
    things: [
      node('guards', (as) => box(as, [], { x: 360, y: feet, w: 1, h: 1, sample })),
      node('passed', (as) =>
        image(as, 'Tower/passed.png', { kind: 'stamp', word: '已通关', x: 290, y: feet - 164, w: 140, hidden: true }),
      ),
      on(namePlate({ x: 186, y: feet + 6, w: 348, h: 36 }), [
        node('number', (as) => label(as, '第128层', { bold: true, tone: 'title', x: 32, y: 8 })),
        node('note', (as) => label(as, '推荐战力 1286万', { size: 18, align: 'right', right: 32, y: 9, w: 190 })),
      ]),
    ],
  };
}
const storeys = FEET.map(storey);

const firstAward = box(
  'x_firstBox',
  [
    on(darkPlate({ x: 0, y: 0, w: 146, h: 180 }), [
      text('首通奖励', { bold: true, tone: 'title', align: 'center', top: 10 }),
      awardStrip('x_firstList', { size: 62, rows: 2, x: 8, y: 40, w: 132, sample: 3 }),
    ]),
  ],
  { x: 568, y: 810 },
);

const nextAward = box(
  'x_showBox',
  [
    on(darkPlate({ x: 0, y: 0, w: 404, h: 68 }), [
      label('x_goal', '通关第120层', { bold: true, tone: 'title', x: 20, y: 10 }),
      digits('x_awardBox', 'x_fntRunAward', '118/120', { x: 20, y: 38 }),
      awardStrip('x_list', { size: 58, pack: 'end', right: 12, y: 5, w: 240, sample: 3 }),
    ]),
  ],
  { x: 110, y: 1042 },
);

const auto = box(
  'x_autoBox',
  [
    on(darkPlate({ x: 0, y: 0, w: 170, h: 54 }), [
      picture('SetUser/checkBox.png', { kind: 'checkBox', x: 8, y: 7, w: 40 }),
      image('x_autoTick', 'SetUser/tick.png', { kind: 'tick', x: 8, y: 7, w: 40, hidden: true, sample: true }),
      label('x_autoLab', '4秒后挑战', { bold: true, x: 56, y: 17 }),
    ]),
  ],
  { x: 110, y: 1120, touch: true },
);

const foot = [
  auto,
  button('x_chaBtn', 'yellow', '挑战', {
    name: 'guideTower',
    x: 294,
    y: 1116,
    w: 220,
    h: 64,
    size: 28,
    dot: 'x_chaRed',
  }),
  button('x_mopUpBtn', 'blue', '扫荡', { x: 540, y: 1121 }),
  on(darkPlate({ x: 540, y: 1080, w: 158, h: 34 }), [
    hbox('', [label('x_mopUpLab', '快速扫荡:', { size: 18 }), label('x_mopUpNum', '2/2', { size: 18, bold: true })], {
      centerX: 0,
      centerY: 0,
      gap: 4,
    }),
  ]),
  box(
    'x_dayBox',
    [
      on(darkPlate({ x: 0, y: 0, w: 166, h: 34 }), [
        label('x_dayLab', '今日可闯: 10/10', { size: 18, align: 'center', top: 8 }),
      ]),
    ],
    { x: 536, y: 1042, hidden: true, sample: true },
  ),
];

const lines = { size: 18, leading: 10, y: 42 } as const;
const best = on(darkPlate({ x: 6, y: 168, w: 214, h: 128 }), [
  text('登塔榜', { bold: true, tone: 'title', align: 'center', top: 10 }),
  text('1\n2\n3', { ...lines, bold: true, tone: 'title', x: 10 }),
  label('x_rankName', '云海听风孤客\n---\n---', { ...lines, x: 28, w: 112 }),
  label('x_rankLayer', '噩梦12\n0\n0', { ...lines, tone: 'title', align: 'right', right: 8, w: 62 }),
]);

const round = roundButtons('Tower', { w: 76, x: 626 });

/** The foot of the tower stays at the foot of the screen: a taller one shows more of it. */
export default amongPeaks([
  box(
    '',
    [
      picture('Tower/base.png', { kind: 'heroStand', x: 10, y: 960, w: 700 }),
      hallAt('x_upperHall', FEET.at(-1)! - STEP),
      ...storeys.map(({ hall }) => hall).reverse(),
      ...storeys.flatMap(({ things }) => things),
      firstAward,
      nextAward,
      ...foot,
    ],
    { x: 0, bottom: 0, w: 720, h: 1280 },
  ),
  best,
  round('x_tongGuanBtn', '通关奖励', 'present:red', { y: 176, dot: 'x_tongGuanRed' }),
  round('x_rankBtn', '排行榜', 'trophy-cup:gold', { y: 276, dot: 'x_rankRed' }),
  round('x_lineupBtn', '布阵', 'checked-shield:blue', { y: 376 }),
  round('x_buyBtn', '通天战令', 'tied-scroll:paper', { y: 476, dot: 'x_buyBtnRed' }),
]);
