/*
 * Lays out the popup in which heroes are chosen: a one-row strip of five sample places stands
 * above a power plate, a heading and a race filter, and a five-column list fills the inset below.
 * Both lists draw their heroes with the same cell, so a change to that cell shows in both.
 */
import { button, digits, flatList, group, inset, label, namePlate, on, popup, times } from '../../kit/index.ts';
import { heroFilter } from '../../shared/heroFilter.ts';

const W = 632;
/**
 * The keys repeat the names that the hero cell gives its health bar and the bar's ground, so a
 * rename there has to be made here too.
 */
const hero = { x_proBgImg: false, x_conductPro: false } as const;

/** The player picks his heroes for a round of the dungeon. */
export default popup(
  {
    title: '出战英雄',
    w: 704,
    h: 990,
    foot: [button('x_btn1', 'blue', '一键上阵'), button('x_btn2', 'yellow', '确定')],
  },
  [
    group(
      [
        flatList('x_panel', {
          cell: 'AsgardIndiana/AsgardIndianaHeroList',
          rows: 1,
          gap: 12,
          centerX: 0,
          y: 0,
          w: 518,
          h: 113,
          sample: times(5, () => hero),
        }),
        on(namePlate({ centerX: 0, y: 112, w: 264, h: 46 }), [
          digits('x_fntBox1', 'x_fntRunTime1', 'z1y2865w', {
            font: 'POWER1',
            size: 28,
            x: 24,
            y: 9,
            w: 216,
            pack: 'middle',
          }),
        ]),
        label('x_lab1', '从列表中选择英雄', { style: 'heading', x: 4, y: 186 }),
        heroFilter({ right: 0, y: 172 }, 'race'),
      ],
      { w: W, h: 226 },
    ),
    inset(
      flatList('x_heroPanel', {
        cell: 'AsgardIndiana/AsgardIndianaHeroList',
        columns: 5,
        gap: 32,
        gapY: 2,
        empty: '没有这类英雄',
        sample: times(25, () => hero),
      }),
      { pad: 16 },
    ),
  ],
);
