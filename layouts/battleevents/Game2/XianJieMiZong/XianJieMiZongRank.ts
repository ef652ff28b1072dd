import { box, column, label, placed, popup, tabs } from '../../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard } from '../../../shared/rank.ts';

/** The ranking of an event with battles, and what its places win. */
export default popup({ title: '排行榜', w: 704, h: 960, tabs: tabs('x_tab', ['活动排行', '排行奖励']) }, [
  box(
    '',
    [
      box('x_ranks', [
        placed(
          { left: 0, right: 0, top: 12, bottom: 0 },
          rankBoard({ score: '积分', names: { scoreHead: 'x_score' } }),
        ),
      ]),
      box(
        'x_awards',
        [
          column(
            [
              rankAwards('x_awardList'),
              ownRankAward('x_myRank', 'x_myAward'),
              label('', '排行奖励在活动结束后通过邮件发放', { style: 'minor', align: 'center' }),
            ],
            { gap: 8 },
          ),
        ],
        { hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
