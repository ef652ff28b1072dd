/*
 * The wandering merchant's shop: a poster with the counts and the time of refreshing, the goods in
 * three columns, and the controls for buying automatically and refreshing at the bottom.
 */
import {
  button,
  darkPlate,
  flatList,
  fullPanel,
  group,
  hbox,
  inset,
  label,
  on,
  type Part,
  picture,
  row,
  space,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { tickBox } from '../../shared/tickBox.ts';

/**
 * `as` names caption and value as one, so that code can hide them together, as with x_dayBox; an
 * empty name leaves only the value to be reached.
 */
const line = (as: string, words: string, value: Part): Part =>
  hbox(as, [text(words, { bold: true, tone: 'title' }), value], { gap: 8 });

/**
 * The plate leaves 12 at each side: 12 + 640 + 12 = 664.
 */
const poster = group(
  [
    picture('MysteryStore/Poster4.jpg', { x: 0, y: 0, w: 664, h: 160 }),
    on(darkPlate({ x: 12, y: 112, w: 640, h: 38 }), [
      hbox(
        '',
        [
          line('', '免费刷新:', label('x_freeNum', '5/5', 'strong')),
          line('', '刷新倒计时:', label('x_time', '00:00:00', 'good')),
          line('x_dayBox', '刷新次数:', label('x_dayNum', '20/20', 'strong')),
        ],
        { gap: 30, centerX: 0, centerY: 0 },
      ),
    ]),
  ],
  { w: 664, h: 160, ground: 'scenery' },
);

/**
 * `space` parts the settings on the left from the price and its button on the right.
 */
const controls = [
  tickBox({ as: 'x_autoBox', tick: 'x_autoTick', words: '自动购买' }),
  button('x_setBtn', 'blue', '设置', { small: true }),
  space,
  costLine({ words: '200' }),
  button('x_flushBtn', 'green', '刷新', { dot: 'x_red' }),
];

export default fullPanel({ underStrip: true }, [
  poster,
  inset(flatList('x_list', { cell: 'MysteryStore/MysteryStoreList', columns: 3, gap: 12, empty: '商人尚未归来' }), {
    pad: 14,
  }),
  group([row(controls, { left: 20, right: 20, top: 0, h: 54 })], { w: 0, h: 54 }),
]);
