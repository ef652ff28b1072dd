import { column, hbox, label, popup, tabs } from '../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard, rankPages } from '../../shared/rank.ts';

/** A ranking by points, and of the total one also what its places win. */
export default popup(
  { title: { as: 'x_title', text: '首领伤害排行' }, w: 704, h: 980, tabs: tabs('x_btn', ['排行榜', '排行奖励']) },
  [
    rankPages({
      ranking: 'x_rank_l',
      board: column(
        [rankBoard({ score: '积分' }), label('x_tips', '排行榜每五分钟刷新一次', { style: 'minor', align: 'center' })],
        { gap: 8 },
      ),
      awards: 'x_rank_r',
      list: [
        rankAwards('x_r_list'),
        ownRankAward('x_m', 'x_list'),
        hbox(
          '',
          [
            label('x_tips3', '保持排名即可获得奖励', { style: 'minor' }),
            label('x_tips2', '排行奖励在活动结束后通过邮件发放', { style: 'minor' }),
          ],
          { gap: 20, centerX: 0 },
        ),
      ],
    }),
  ],
);
