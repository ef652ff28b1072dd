import {
  awardStrip,
  box,
  button,
  darkPlate,
  hbox,
  image,
  itemIcon,
  label,
  on,
  type Part,
  type Place,
  picture,
  type Scene,
  text,
  times,
  view,
} from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { prizeFrame } from '../../../shared/prizeRing.ts';
import { TOTEM_WINDOW } from '../../../shared/totems.ts';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 } as const;
/** The distance from cell to cell of the board, and where the first one stands. */
const [CELL, LEFT, TOP] = [130, 34, 206];
const ICON = 94;
const RIM = 7;
const SIDE = 4 * CELL;
const INSET = (CELL - ICON) / 2;

/** The sixteen cells run clockwise from the upper left corner. */
function cornerOf(i: number): { x: number; y: number } {
  const along = (i % 4) * CELL;
  const corners = [
    [along, 0],
    [SIDE, along],
    [SIDE - along, SIDE],
    [0, SIDE - along],
  ] as const;
  const [x, y] = corners[Math.floor(i / 4)]!;
  return { x: x + INSET, y: y + INSET };
}

const board = box(
  '',
  [
    darkPlate({ x: 0, y: 0, w: SIDE + CELL, h: SIDE + CELL }),
    ...times(16, (i) => itemIcon(`x_prize${i + 1}`, { ...cornerOf(i), w: ICON })),
    prizeFrame('x_select', { x: INSET - RIM, y: INSET - RIM, w: ICON + 2 * RIM }),
  ],
  { x: LEFT, y: TOP },
);

const counted = (box: string, caption: string, as: string, sample: string, y: number, ...more: Part[]): Part =>
  hbox(box, [text(caption, 'caption'), label(as, sample, { style: 'heading', tone: 'title' }), ...more], {
    x: 0,
    y,
    w: 372,
    gap: 8,
    pack: 'middle',
  });

const hot = box(
  'x_hotBox',
  [
    text('热门图腾', { style: 'name', align: 'center', x: 0, y: 0, w: 372 }),
    label('x_lab1', '12月25日-12月31日', { tone: 'good', align: 'center', x: 0, y: 34, w: 372 }),
    awardStrip('x_list', { x: 16, y: 66, w: 340, pack: 'middle', sample: 3 }),
    label('x_nextLook', '下期预告', { tone: 'quality2', underline: true, touch: true, x: 146, y: 172 }),
  ],
  { x: 0, y: 0, w: 372, h: 196 },
);
const plain = box(
  'x_plainBox',
  [picture('Totem/heart.png', { kind: 'totem', sign: 'snake-totem:jade', quality: 3, centerX: 0, y: 0, w: 164 })],
  { x: 0, y: 0, w: 372, h: 196, hidden: true },
);
const middle = box(
  '',
  [
    hot,
    plain,
    counted('', '幸运值', 'x_hlab2', '59/60', 212, label('x_hlab3', '满值必得整枚图腾', 'caption')),
    counted('x_goldBox', '今日元宝召唤', 'x_h2lab2', '120次', 244),
    button('x_look', 'green', '概率', { small: true, x: 50, y: 290 }),
    button('x_h3lab4', 'green', '记录', { small: true, x: 195, y: 290 }),
  ],
  { x: LEFT + CELL + 9, y: TOP + CELL + 20, w: 372, h: 350, ground: 'azure' },
);

const next = on(darkPlate({ as: 'x_nextBox', x: 194, y: 560, w: 332, h: 156, hidden: true, touch: true }), [
  darkPlate({ x: 0, y: 0, w: 332, h: 156 }),
  text('下期热门', { style: 'heading', align: 'center', y: 12 }),
  awardStrip('x_nextList', { x: 16, y: 48, w: 300, pack: 'middle', sample: 2 }),
]);

const pools = (as: string, words: string, x: number, red?: string): Part =>
  button(as, 'grey', words, { x, y: 124, w: 200, ...(red && { dot: red }) });

const draw = (number: 'one' | 'ten', color: 'blue' | 'yellow', words: string, place: Place): Part =>
  box(
    '',
    [
      costLine({ field: `${number}Price`, words: '12/10', x: 60, y: 0 }),
      button(`x_${number}Btn`, color, words, { x: 0, y: 40, w: 220, ...(number === 'one' && { dot: 'x_chalRed' }) }),
    ],
    { ...place, w: 220, h: 96, ground: 'scenery' },
  );

/** The board on which totems are drawn, from a low and a high pool. */
const scene: Scene = {
  ...view([
    image('x_bg', 'Totem/Totem63.png', {
      kind: 'totemValley',
      ...everywhere,
      touch: true,
      also: { 'Totem/Totem19.png': { kind: 'totemValley' } },
    }),
    pools('x_btn1', '初阶召唤', 136),
    pools('x_btn2', '高阶召唤', 384, 'x_red3'),
    board,
    middle,
    next,
    hbox(
      'x_timeBox',
      [label('x_time', '23:59:59', { style: 'good', stroke: 3 }), text('后免费', { bold: true, stroke: 3 })],
      {
        x: 110,
        bottom: 378,
        gap: 6,
      },
    ),
    draw('one', 'blue', '召唤一次', { x: 110, bottom: 276 }),
    draw('ten', 'yellow', '召唤十次', { x: 390, bottom: 276 }),
  ]),
  shown: 'panel',
  window: TOTEM_WINDOW,
};
export default scene;
