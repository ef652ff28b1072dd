import { COLUMNS } from '../../../src/game/treasuredungeon/map.ts';
import {
  awaited,
  box,
  button,
  darkPlate,
  flatList,
  group,
  hbox,
  image,
  label,
  list,
  namePlate,
  on,
  type Part,
  picture,
  roundButtons,
  type Scene,
  text,
  times,
  view,
} from '../../kit/index.ts';

const TILE = 112;
const MAP = COLUMNS * TILE;

const round = roundButtons('AsgardIndiana', { w: 68 });

const heading = on(namePlate({ x: 8, top: 168, w: 320, h: 74 }), [
  awaited(label('x_layer', '仙宫寻宝:10层', { style: 'name', align: 'center', top: 10 })),
  hbox(
    'x_HBox0',
    [label('x_czlab0', '重置时间:', { size: 18 }), awaited(label('x_czlab1', '1天19时', { size: 18, tone: 'good' }))],
    {
      centerX: 0,
      top: 43,
      gap: 4,
    },
  ),
]);

const entries = group(
  [
    round('x_baowu', '仙宫宝物', 'chest:gold', { x: 0, y: 0, dot: 'x_baowuRed' }),
    round('x_shop', '仙宫商店', 'shop:gold', { x: 94, y: 0 }),
    round('x_rank', '排行榜', 'podium:gold', { x: 188, y: 0 }),
    round('x_explain', '规则', 'scroll-unfurled:paper', { x: 282, y: 0 }),
  ],
  { right: 14, top: 162, w: 350, h: 90 },
);

const buffs = on(darkPlate({ as: 'x_zyBg', x: 80, top: 264, w: MAP, h: 64 }), [
  list('x_zengyiList', { cell: 'AsgardIndiana/AsgardIndianaZYList', rows: 1, gap: 12, x: 28, y: 6, w: 504, h: 30 }),
  label('x_zengyiBoxLab', '每项增益上限为50%', { size: 18, tone: 'minor', align: 'center', top: 39 }),
]);

/** A zone from one tile on, so many tiles wide and high. */
const zone = (number: number, column: number, row: number, w: number, h: number): Part =>
  image(`x_quyu${number}`, `AsgardIndiana/lit${w}.png`, {
    x: column * TILE,
    y: row * TILE,
    w: w * TILE,
    h: h * TILE,
    hidden: true,
    sample: number === 2,
  });

const map = group(
  [
    image('x_mapImg', 'AsgardIndiana/floor1.png', { x: 0, y: 0, w: MAP }),
    zone(1, 0, 3, 3, 2),
    zone(2, 0, 0, 2, 3),
    zone(3, 2, 0, 3, 2),
    zone(4, 3, 2, 2, 3),
    list('x_list', {
      cell: 'AsgardIndiana/AsgardIndianaMapList',
      columns: COLUMNS,
      x: 0,
      y: 0,
      w: MAP,
      h: MAP,
      sample: times(COLUMNS * COLUMNS, () => ({})),
    }),
  ],
  { centerX: 0, bottom: 390, w: MAP, h: MAP },
);

const BOX = 36;
const autoSwitch = (number: number, words: string): Part =>
  hbox(
    `x_switch${number}`,
    [
      box(
        '',
        [
          picture('SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 0, w: BOX }),
          image(`x_check${number}_${number}`, 'SetUser/tick.png', {
            kind: 'tick',
            x: 0,
            y: 0,
            w: BOX,
            hidden: true,
            sample: true,
          }),
        ],
        { w: BOX, h: BOX },
      ),
      text(words, { size: 18, bold: true }),
    ],
    { gap: 6, h: 44, touch: true },
  );

const carried = (as: string, sign: string, words: string, x: number): Part =>
  on(round(as, words, sign, { x, y: 0 }), [
    label(`${as}Num`, 'x32', {
      size: 20,
      bold: true,
      tone: 'title',
      align: 'center',
      x: 30,
      y: -6,
      w: 50,
      outside: 'it stands on the corner',
    }),
  ]);

const foot = group(
  [
    carried('x_yao', 'round-potion:jade', '生灵仙药', 0),
    carried('x_fu', 'rune-stone:gold', '破敌神符', 104),
    carried('x_shangren', 'backpack:wood', '召唤商人', 208),
    button('x_fight', 'yellow', '快速战斗', { x: 388, y: 12, w: 190, h: 62 }),
  ],
  { x: 122, bottom: 104, w: 580, h: 92 },
);

/** One layer of the dungeon, and the heroes who explore it. */
export default {
  ...view([
    image('x_bg', 'AsgardIndiana/palace1.jpg', {
      left: 0,
      bottom: 0,
      touch: true,
      outside: 'a taller screen shows more of it',
    }),
    heading,
    entries,
    buffs,
    map,
    hbox('', [autoSwitch(1, '自动领取转盘宝箱'), autoSwitch(2, '自动挑战守卫'), autoSwitch(3, '自动拾取物品')], {
      gap: 20,
      centerX: 0,
      bottom: 338,
    }),
    flatList('x_heroList', {
      cell: 'AsgardIndiana/AsgardIndianaHeroList',
      rows: 1,
      gap: 35,
      centerX: 0,
      bottom: 216,
      w: 610,
      h: 113,
    }),
    foot,
    box('x_flights', [], { left: 0, right: 0, top: 0, bottom: 0 }),
  ]),
  shown: 'panel',
} satisfies Scene;
