/*
 * Stacks three pages of awards in one place, one for each tab. `rows` makes the lists of the first
 * two, `page` wraps each page in a box that can be hidden, and the group around them keeps the
 * size of one page.
 */
import {
  awardStrip,
  box,
  column,
  group,
  inset,
  list,
  on,
  ownRowGround,
  type Part,
  popup,
  tabs,
  text,
} from '../../kit/index.ts';
import { rankAwards } from '../../shared/rank.ts';

/**
 * Boxes, columns and the group all use it, so the pages cover each other exactly.
 */
const PAGE = { x: 0, y: 0, w: 664, h: 820 } as const;

/**
 * The pad of 8 leaves 648 of the page's 664, enough for cells of 636.
 */
const rows = (as: string): Part =>
  inset(
    group([list(as, { cell: 'LianYuTrial/LianYuAwardItem', gap: 4, w: 636, centerX: 0, top: 4, bottom: 4 })], {
      w: 0,
      h: 0,
    }),
    {
      pad: 8,
    },
  );

/** What each level brings once the daily awards are used up. */
const fixed = on(ownRowGround({ w: 664, h: 104 }), [
  text('固定奖励', { style: 'heading', x: 28, y: 20 }),
  text('日常奖励领完后每关获得', { style: 'minor', x: 28, y: 56 }),
  awardStrip('x_fixedList', { size: 80, pack: 'end', right: 28, y: 12, w: 360, sample: 2 }),
]);

/**
 * Pages are hidden unless told otherwise. Just the first passes false, so one shows at the start.
 */
const page = (as: string, parts: readonly Part[], hidden = true): Part =>
  box(as, [column(parts, { left: 0, right: 0, top: 0, bottom: 0, h: PAGE.h, w: PAGE.w })], { ...PAGE, hidden });

export default popup({ title: '试炼奖励', w: 704, h: 956, tabs: tabs('x_btn', ['每日奖励', '首通奖励', '排名奖励']) }, [
  group(
    [
      page('x_passBox', [rows('x_passList'), fixed], false),
      page('x_firstBox', [rows('x_firstList')]),
      page('x_rankBox', [
        rankAwards('x_rankList'),
        text('排名奖励每日0点通过邮件发送', { style: 'minor', align: 'center', w: PAGE.w }),
      ]),
    ],
    { w: PAGE.w, h: PAGE.h },
  ),
]);
