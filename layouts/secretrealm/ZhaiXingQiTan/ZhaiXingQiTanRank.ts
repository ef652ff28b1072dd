import { box, column, placed, popup, tabs, text } from '../../kit/index.ts';
import { rankAwards, rankBoard } from '../../shared/rank.ts';

/** The ranking by cleared tiers, and what its places win. */
export default popup({ title: '摘星排行', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  box(
    '',
    [
      box('x_ranking', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '通关层数' }))]),
      box(
        'x_awards',
        [
          column(
            [rankAwards('x_awardList'), text('活动结束后，奖励通过邮件发放', { style: 'minor', align: 'center' })],
            { gap: 8 },
          ),
        ],
        { hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
