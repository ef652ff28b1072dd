import { box, column, placed, popup, tabs, text } from '../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard } from '../../shared/rank.ts';

/** The ranking by damage, and what its places win. */
export default popup({ title: '异界首领', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  box(
    '',
    [
      box('x_ranking', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '伤害' }))]),
      box(
        'x_awards',
        [
          column(
            [
              rankAwards('x_awardList'),
              ownRankAward('x_myPlace', 'x_myAward'),
              text('奖励通过邮件发放', { style: 'minor', align: 'center' }),
            ],
            {
              gap: 8,
            },
          ),
        ],
        { hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
