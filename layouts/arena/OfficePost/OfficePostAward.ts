/*
 * Shows the season's awards on two pages under two tabs, one for stars won in challenges and one
 * for posts held.
 */
import { box, group, inset, list, popup, tabs, text } from '../../kit/index.ts';

const PAGE = { x: 0, y: 0, w: 664, h: 744 } as const;
const head = { bold: true, tone: 'caption', align: 'center', y: 10 } as const;

const starPage = box(
  'x_starPage',
  [inset(list('x_list1', { cell: 'OfficePost/OfficePostAwardItem', gap: 4 }), { ...PAGE, pad: 11 })],
  PAGE,
);
/**
 * Lies on the same rectangle as the star page, so it starts hidden and the two must not show
 * together. The list ends at 40 + 668 = 708, clear of the note at 720.
 */
const postPage = box(
  'x_postPage',
  [
    text('官 职', { ...head, x: 30, w: 180 }),
    text('奖 励', { ...head, x: 300, w: 260 }),
    inset(list('x_list2', { cell: 'OfficePost/OfficePostAwardItem2', gap: 4 }), { ...PAGE, y: 40, h: 668, pad: 11 }),
    text('赛季结束后官职奖励通过邮件发放', { style: 'minor', align: 'center', x: 0, y: 720, w: PAGE.w }),
  ],
  { ...PAGE, hidden: true },
);

export default popup({ title: '赛季奖励', w: 704, tabs: tabs('x_tab', ['挑战奖励', '官职奖励']) }, [
  group([starPage, postPage], { w: PAGE.w, h: PAGE.h }),
]);
