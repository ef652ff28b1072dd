/*
 * Builds the knockout screen: a line on its progress, a shop sign and five tabs over two bracket
 * pages. The four groups share x_groupBox with its 8 entrants, while x_finalBox holds the bracket
 * of 4. The group page is the one visible at the start.
 */
import { box, darkPlate, label, on, type Part, placed, type Scene, tabs, view } from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';
import { bracket } from '../../shared/bracket.ts';
import { CHAMPIONSHIP_WINDOW, championshipGround } from '../../shared/championship.ts';

/**
 * Gives both pages the same frame, so they lie on top of each other and one has to be hidden. The
 * plate comes before the parts to serve as their ground. In the height of 780 the group bracket
 * runs from 10 to 770.
 */
const page = (as: string, parts: Part[], hidden: boolean): Part =>
  box(as, [darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }), ...parts], {
    x: 8,
    centerY: 14,
    w: 704,
    h: 780,
    hidden,
  });

/** The knockout: one of the four groups, or the last four. */
export default {
  ...view([
    championshipGround(),
    on(darkPlate({ centerX: 0, top: 112, w: 420, h: 44 }), [
      label('x_paceLab', '本届赛程已结束', { style: 'heading', tone: 'title', align: 'center', top: 11 }),
    ]),
    roundSign('x_shopBtn', '商店', 'two-coins:gold', { x: 632, y: 108 }),
    placed({ centerX: 0, top: 188 }, tabs('x_tab', ['A组', 'B组', 'C组', 'D组', '四强'])),
    page(
      'x_groupBox',
      [bracket({ entrants: 8, h: 760, y: 10, field: 'group', names: { replay: 'x_srVodieBtn' } })],
      false,
    ),
    page('x_finalBox', [bracket({ entrants: 4, h: 600, y: 120, field: 'final', names: { replay: 'x_sqKBtn' } })], true),
  ]),
  shown: 'panel',
  window: CHAMPIONSHIP_WINDOW,
} satisfies Scene;
