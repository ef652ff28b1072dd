/*
 * Lays out the panel that strengthens a star map. The present and next level stand side by side,
 * the experience and the materials to feed follow, and tick boxes at the end choose the tiers for
 * picking many at once.
 */
import {
  button,
  column,
  darkPlate,
  flatList,
  fullPanel,
  inset,
  label,
  numbered,
  on,
  type Part,
  row,
  text,
} from '../../../kit/index.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/** What the map adds at a level. */
const level = (title: string, list: string, words: string): Part =>
  on(darkPlate({ w: 320, h: 216 }), [
    label(title, words, { style: 'strong', tone: 'title', align: 'center', top: 10 }),
    flatList(list, { cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianUpLvList', x: 0, y: 40, w: 320, h: 170 }),
  ]);

/**
 * The tick boxes count from 1, so box n reads entry n - 1: x_tick1 shows 一阶. The list must keep as
 * many entries as there are boxes.
 */
const tiers = ['一阶', '二阶', '三阶', '四阶', '五阶'];

/**
 * The two level plates with their gap fill 320 + 24 + 320 = 664. Their lists must bear different
 * names, since both come from the same builder.
 */
export default fullPanel(
  {
    title: '星图强化',
    foot: [
      label('x_addExp', '本次增加经验 +128000', 'heading'),
      button('x_manyBtn', 'blue', '一键选择'),
      button('x_upLvBtn', 'yellow', '强化'),
    ],
  },
  [
    row([level('x_nowLab', 'x_nowList', '南斗之轮 120级'), level('x_nextLab', 'x_nextList', '南斗之轮 121级')], {
      gap: 24,
    }),
    label('x_exp', '当前经验 12800/128000', 'heading'),
    inset(
      flatList('x_list', {
        cell: 'Game2/ZiWeiShenDian/ZwSdFeedItem',
        columns: 6,
        gap: 12,
        empty: '没有可用于强化的材料',
      }),
    ),
    column([
      text('一键选择的装备', 'caption'),
      row(
        numbered('x_tier', 5, (as, n) => tickBox({ as, tick: `x_tick${n}`, words: tiers[n - 1]!, sample: n === 1 })),
        {
          gap: 20,
        },
      ),
    ]),
  ],
);
