import { box, column, label, placed, popup, tabs } from '../../kit/index.ts';
import { rankAwards, rankBoard } from '../../shared/rank.ts';

/** The ranking by count, and what its places win. */
export default popup({ title: '排行榜', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  box(
    '',
    [
      box('x_rankBox', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '累计次数' }))]),
      box(
        'x_awardBox',
        [
          column(
            [
              rankAwards('x_awardList'),
              label('', '活动结束后排行奖励通过邮件发送', { style: 'minor', align: 'center' }),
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
