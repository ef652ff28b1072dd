import { column, group, inset, label, list, popup, tabs } from '../../../kit/index.ts';
import { ownRankAward } from '../../../shared/rank.ts';

/** What the places of both rankings win. */
export default popup({ title: '排行奖励', w: 704, h: 960, tabs: tabs('x_btn', ['产出奖励', '伤害奖励']) }, [
  column(
    [
      inset(
        group(
          [
            list('x_list', {
              cell: 'Game2/FireCity/FireCityRankAwardItem',
              gap: 4,
              w: 642,
              centerX: 0,
              top: 0,
              bottom: 0,
            }),
          ],
          { w: 0, h: 0 },
        ),
        { pad: 8 },
      ),
      ownRankAward('x_place', 'x_awards'),
      label('x_tips', '活动结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center' }),
    ],
    { gap: 8 },
  ),
]);
