/*
 * Builds the cup's knockout screen with two pages in one place: four brackets of 2 entrants, or
 * one bracket of 8. Three sets of tabs choose group, stage and half. The page of pairs is visible
 * at the start and the whole bracket is hidden.
 */
import { box, darkPlate, group, type Part, type Scene, tabs, times, view } from '../../../kit/index.ts';
import { bracket } from '../../../shared/bracket.ts';
import { CUP_WINDOW, cupGround } from '../../../shared/teamCup.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * Used for the plate and for the box that holds the pages, so the ground always matches them.
 */
const PAGES = { x: 8, centerY: -40, w: 704, h: 768 } as const;

/**
 * Each page fills the whole box, so just one may be visible. On the first, the pairs are 186 high
 * and 188 apart: the last starts at 6 + 3 * 188 = 570 and ends at 756, within the 768.
 */
const page = (as: string, parts: Part[], hidden = false): Part =>
  box(as, parts, { x: 0, y: 0, w: PAGES.w, h: PAGES.h, hidden });

/** The knockout: half of the last sixteen of the star group, its last eight, or the king group. */
export default {
  ...view([
    cupGround(),
    timeBox({ centerX: 0, top: 112 }),
    darkPlate(PAGES),
    box(
      'x_pages',
      [
        page(
          'x_pairsBox',
          times(4, (i) =>
            bracket({
              entrants: 2,
              h: 186,
              field: `pair${i + 1}`,
              names: { replay: `x_report${i + 1}_` },
              x: 0,
              y: 6 + i * 188,
            }),
          ),
        ),
        page(
          'x_wholeBox',
          [bracket({ entrants: 8, h: 740, field: 'whole', names: { replay: 'x_report' }, x: 0, y: 14 })],
          true,
        ),
      ],
      PAGES,
    ),
    group([tabs('x_group', ['星耀组', '王者组'])], { left: 20, top: 172, w: 258, h: 46 }),
    box('x_stageBox', [tabs('x_stage', ['八强', '冠军'])], { right: 20, top: 172, w: 258, h: 46 }),
    box('x_halfBox', [tabs('x_half', ['A组', 'B组'])], { centerX: 0, bottom: 208, w: 258, h: 46 }),
  ]),
  shown: 'panel',
  window: CUP_WINDOW,
} satisfies Scene;
