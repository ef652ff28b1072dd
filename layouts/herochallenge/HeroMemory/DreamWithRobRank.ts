import { box, column, label, placed, popup, tabs } from '../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard } from '../../shared/rank.ts';

/** The ranking by damage in the dream, and what its places win. */
export default popup({ title: '梦境排行', w: 704, h: 960, tabs: tabs('x_btn', ['伤害排行', '排名奖励']) }, [
  box(
    '',
    [
      box('x_rank_l', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '累计伤害' }))]),
      box(
        'x_rank_r',
        [
          column(
            [
              rankAwards('x_r_list'),
              ownRankAward('x_r_b_rankLab', 'x_list'),
              label('x_tips', '活动结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center' }),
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
