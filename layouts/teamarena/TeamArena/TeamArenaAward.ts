/*
 * Builds a popup with two award lists that share one place, the season's hidden at first, above a
 * note that both keep.
 */
import { box, inset, label, list, popup, tabs } from '../../kit/index.ts';

/**
 * The list takes its name from the box: x_reached holds x_reachedList. The 34 pixels left at the
 * bottom are for the note.
 */
const page = (as: string, cell: string, hidden = false) =>
  box(as, [inset(list(`${as}List`, { cell, gap: 4 }), { pad: 8 })], {
    left: 0,
    right: 0,
    top: 0,
    bottom: 34,
    w: 0,
    h: 0,
    hidden,
  });

/** What a team's rank brings: at once, and at the season's end. */
export default popup({ title: '段位奖励', w: 704, h: 900, tabs: tabs('x_tab', ['段位奖励', '赛季奖励']) }, [
  box(
    '',
    [
      page('x_reached', 'TeamArena/TeamArenaAwardItem1'),
      page('x_season', 'TeamArena/TeamArenaAwardItem2', true),
      label('x_note', '赛季结束时按段位结算，奖励通过邮件发放', {
        style: 'note',
        align: 'center',
        left: 0,
        right: 0,
        bottom: 0,
      }),
    ],
    { w: 0, h: 0 },
  ),
]);
