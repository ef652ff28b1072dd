/*
 * Builds the main machine screen from two groups of parts: those placed freely around the
 * machine's figure, and a 664 by 290 block with talents, three attributes and the garrison.
 * `figurePanel` joins them with the title, the foot and the window's tab words, and the export
 * then adds the pressed-skill part after the panel's own parts. The tab words are also exported,
 * because other machine screens pass the same list to their panels.
 */
import {
  box,
  button,
  digits,
  figurePanel,
  flatList,
  group,
  label,
  list,
  listGround,
  namePlate,
  on,
  type Part,
  picture,
  roomGround,
  roundButtons,
  text,
} from '../../../kit/index.ts';
import { pressedSkill } from '../../../shared/pressedSkill.ts';

/**
 * The order counts twice: the index picks the picture number below, and the words keep this order
 * in `MACHINE_WINDOW`.
 */
const tabs = [
  { word: '机关', sign: 'gears:steel' },
  { word: '核心', sign: 'floating-crystal:violet' },
  { word: '合成', sign: 'anvil-impact:steel' },
  { word: '部件', sign: 'knapsack:wood' },
];
/**
 * Each tab gives two entries, one for state 0 and one for state 1, with the same word and sign.
 * The index starts at 0 and the file numbers at 1, so 核心 (i = 1) covers `machine_tab2_0.png` and
 * `machine_tab2_1.png`. The result is handed over through `also` of the `x_explain` button.
 */
const tabPictures = Object.fromEntries(
  tabs.flatMap((shows, i) => [0, 1].map((state) => [`Appliance/machine_tab${i + 1}_${state}.png`, shows])),
);
export const MACHINE_WINDOW = tabs.map(({ word }) => word);

const round = roundButtons('Appliance', { w: 62 });

/**
 * With x at -130 and a width of 260, the sample is centred on the origin of `x_iconBox`, which is
 * only 1 by 1.
 */
const machine = picture('Appliance/sample.png', { kind: 'sign', sign: 'ballista:wood', x: -130, y: -260, w: 260 });

/**
 * The wide column gap of `x_equipList` keeps the middle free for the figure: two 112-wide cells
 * and 333 between them make exactly 557. Three rows with gaps of 2 make the height of 340, so six
 * positions fit.
 */
const around = [
  flatList('x_applianceList', { cell: 'Game2/Appliance/ApplianceItem', rows: 1, gap: 6, x: 28, y: 72, w: 664, h: 110 }),
  box('x_iconBox', [], { x: 360, bottom: 44, w: 1, h: 1, scale: 1.1, sample: machine }),
  list('x_equipList', {
    cell: 'Game2/Appliance/ApplianceEquipItem',
    columns: 2,
    gap: 333,
    gapY: 2,
    x: 81,
    bottom: 4,
    w: 557,
    h: 340,
  }),
  round('x_explain', '规则', 'secret-book:blue', { x: 10, bottom: 236, also: tabPictures }),
  round('x_buji', '研究', 'scroll-unfurled:blue', { x: 10, bottom: 130 }),
  round('x_orderBtn', '战令', 'medal:gold', { right: 10, bottom: 236, dot: 'x_orderBtnRed' }),
  round('x_qxShangZhen', '上阵', 'crossed-swords:steel', { right: 10, bottom: 130 }),
  on(namePlate({ centerX: 0, bottom: -22, w: 248, h: 46, outside: 'it stands on the edge of the sheet' }), [
    digits('x_power', 'x_fntRunTime', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' }),
  ]),
];

/**
 * Makes one attribute row, the words on the left and the value on the right. Rows are 31 apart, so
 * indexes 0, 1 and 2 land at y 12, 43 and 74. The key forms both names: `hp` gives `x_hpLab` and
 * `x_hp`.
 */
const attribute = (key: string, words: string, i: number): Part[] => [
  label(`x_${key}Lab`, words, { tone: 'caption', x: 20, y: 12 + 31 * i }),
  label(`x_${key}`, '1286万', { style: 'strong', align: 'right', right: 20, y: 12 + 31 * i, w: 150 }),
];

/** Three talents and a skill fit; more are scrolled to. */
const talents = flatList('x_talentList', {
  cell: 'Game2/ApplianceNucleus/ApplianceNucleusSkItem',
  rows: 1,
  gap: 20,
  x: 8,
  y: 6,
  w: 358,
  h: 106,
});

/**
 * Six 94-wide places with five gaps of 12 fill the list's 624. The block ends at 124 + 164 = 288,
 * just inside the 290 of the group that holds it.
 */
const garrison = group(
  [
    listGround({ x: 0, y: 0, w: 664, h: 164 }),
    text('驻守英雄', { style: 'heading', x: 18, y: 12 }),
    label('x_heroLab', '启动机关后，可派遣英雄驻守', { style: 'note', align: 'right', right: 18, y: 14, w: 420 }),
    list('x_heroList', { cell: 'Game2/Appliance/ApplianceDefendItem', rows: 1, gap: 12, x: 20, y: 46, w: 624, h: 94 }),
  ],
  { x: 0, y: 124, w: 664, h: 164 },
);

const foot = box(
  '',
  [
    box('x_firingBg', [label('x_firingLab', '六个部位装配达标的部件后，即可启动机关', 'caption')], { x: 0, y: 17 }),
    button('x_firingBtn', 'yellow', '启动', { x: 292, y: 0, dot: 'x_firingred' }),
    button('x_autoBtn', 'blue', '一键装配', { x: 474, y: 0 }),
  ],
  { w: 632, h: 54 },
);

const panel = figurePanel(
  { ground: roomGround('workshop'), title: { as: 'x_name', text: '诸葛连弩' }, foot: [foot], window: MACHINE_WINDOW },
  around,
  [
    group(
      [
        talents,
        group(
          [
            listGround({ x: 0, y: 0, w: 270, h: 106 }),
            ...attribute('hp', '生命', 0),
            ...attribute('atk', '攻击', 1),
            ...attribute('def', '防御', 2),
          ],
          { x: 394, y: 6, w: 270, h: 106 },
        ),
        garrison,
      ],
      { w: 664, h: 290 },
    ),
  ],
);

/** One machine of all: its parts around it, below it what it can do and who garrisons it. */
export default { ...panel, parts: [...panel.parts, pressedSkill({ bottom: 612 })] };
