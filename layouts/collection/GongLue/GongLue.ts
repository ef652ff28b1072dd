/*
 * Puts a row of chapter cells above two bodies of equal size, one of which starts hidden. Five
 * chapters of 100 with gaps of 4 fill the 516 of the list.
 */
import { box, group, inset, list, popup, richText, scroll, tabList } from '../../kit/index.ts';

/**
 * Pins all four edges; a later `top: 44` overrides one to clear the tabs.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const page = box(
  'x_page',
  [
    tabList('x_twoList', { words: ['冒险', '招募', '境界'], x: 6, y: 0, w: 620 }),
    inset(scroll('x_panel', [richText('x_html', '沿着主线一路向前。', { x: 0, y: 6, w: 592 })]), { ...WHOLE, top: 44 }),
  ],
  { w: 632, h: 700 },
);

/**
 * As large as the page, so swapping the two leaves the popup's size alone.
 */
const lineUps = box('x_lineUps', [inset(scroll('x_recommendPanel', []), { ...WHOLE, pad: 19 })], {
  w: 632,
  h: 700,
  hidden: true,
});

/** The strategy guide: chapters above, and a page or the recommended line-ups below. */
export default popup({ title: '游戏攻略', w: 704 }, [
  list('x_oneList', { cell: 'GongLue/GongLueOneItem', rows: 1, gap: 4, centerX: 0, w: 516, h: 100 }),
  group([page, lineUps]),
]);
