/*
 * Lays out a popup with two tabs, one for a ranking and one for its awards. The race filter stays
 * above both, outside the pages, so it serves whichever is open. The pages lie at the same spot
 * and the awards start hidden, so exactly one of the two must be shown at a time.
 */
import { box, column, group, type Part, popup, tabs, text } from '../../kit/index.ts';
import { rankAwards, rankBoard } from '../../shared/rank.ts';
import { signFilter } from '../../shared/signFilter.ts';

const PAGE = { x: 0, y: 0, w: 664, h: 776 } as const;
const page = (as: string, parts: readonly Part[], hidden = false): Part =>
  box(as, [column(parts, { left: 0, right: 0, top: 0, bottom: 0, h: PAGE.h, w: PAGE.w })], { ...PAGE, hidden });

const words = ['阵营排行榜', '排行奖励'];

/** The ranking and the rank awards of one of the four camps. Two races share the last one. */
export default popup({ title: '阵营排行榜', w: 704, h: 1006, tabs: tabs('x_btn', words, { label: 'x_btnTxt' }) }, [
  group([signFilter('race', { only: [1, 2, 3, 99], gap: 60, centerX: 0, top: 14 })], { w: PAGE.w, h: 66 }),
  group(
    [
      page('x_boardBox', [rankBoard({ score: '通关', cell: 'LianYuTrial/LianYuInfernalRankItem' })]),
      page(
        'x_awardBox',
        [rankAwards('x_list'), text('排名奖励每日0点通过邮件发送', { style: 'minor', align: 'center', w: PAGE.w })],
        true,
      ),
    ],
    { w: PAGE.w, h: PAGE.h },
  ),
]);
