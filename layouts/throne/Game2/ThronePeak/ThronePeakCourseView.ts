/*
 * Shows the knockout as three pages stacked in one area, with a group switch and a strip of stages
 * below them. The fields of each bracket are built from a page prefix, so that brackets on
 * different pages never share a name: the first bracket of four uses `x_head32_1_` plus the seat,
 * the final just `x_head` plus the seat.
 */
import { box, darkPlate, flatList, label, on, type Part, pageArrow, type Scene, view } from '../../../kit/index.ts';
import { bracket } from '../../../shared/bracket.ts';
import { PEAK_TIME, PEAK_WINDOW, peakGround } from '../../../shared/thronePeak.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/** The fields of a bracket's nodes, before the number of the seat. */
const fields = (page: string) => ({
  head: `x_head${page}`,
  name: `x_name${page}`,
  lost: `x_lose${page}`,
  line: `x_line${page}`,
  replay: `x_vodie${page}`,
});

/** The brackets lie between the time box and the arrows. */
const PAGES = { x: 8, centerY: -82, w: 704, h: 774 } as const;

/**
 * Pages cover the same area and start hidden; only `x_roadMap32Sp` passes false. Whoever shows one
 * has to hide the one before it.
 */
const page = (as: string, parts: Part[], hidden = true): Part =>
  box(as, parts, { x: 0, y: 0, w: PAGES.w, h: PAGES.h, hidden });

/**
 * Centres lie 110 from the middle of a plate 300 wide, so an area of 72 ends 4 inside its edge.
 */
const arrow = (as: string, mirrored: boolean): Part =>
  pageArrow(as, {
    centerX: mirrored ? -110 : 110,
    centerY: 0,
    mirrored,
    area: [72, 64],
  });

/** The knockout: two brackets of four on a page, four of two, or the final. */
export default {
  ...view([
    peakGround(),
    timeBox({ names: PEAK_TIME, centerX: 0, top: 112 }),
    darkPlate(PAGES),
    box(
      'x_pages',
      [
        page(
          'x_roadMap32Sp',
          [0, 1].map((i) =>
            bracket({ entrants: 4, h: 372, field: `half${i + 1}`, names: fields(`32_${i + 1}_`), x: 0, y: i * 400 }),
          ),
          false,
        ),
        page(
          'x_roadMap4Sp',
          [0, 1, 2, 3].map((i) =>
            bracket({ entrants: 2, h: 186, field: `pair${i + 1}`, names: fields(`4_${i + 1}_`), x: 0, y: 8 + i * 192 }),
          ),
        ),
        page('x_roadMapOneSp', [bracket({ entrants: 4, h: 600, field: 'final', names: fields(''), x: 0, y: 90 })]),
      ],
      PAGES,
    ),
    on(darkPlate({ centerX: 0, bottom: 276, w: 300, h: 54, ground: 'azure', touch: true }), [
      arrow('x_leftBtn', true),
      label('x_teamLab', 'A组', { style: 'heading', tone: 'title', align: 'center', centerY: 0 }),
      arrow('x_rightBtn', false),
    ]),
    flatList('x_gameBtn', {
      cell: 'Game2/ThronePeak/ThronePeakCourseBtnItem',
      rows: 1,
      gap: 4,
      centerX: 0,
      bottom: 208,
      w: 576,
      h: 56,
    }),
  ]),
  shown: 'panel',
  window: PEAK_WINDOW,
} satisfies Scene;
