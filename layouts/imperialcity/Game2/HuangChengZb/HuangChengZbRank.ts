import { box, column, hbox, image, label, placed, popup, tabs, text } from '../../../kit/index.ts';
import { rankAwards, rankBoard } from '../../../shared/rank.ts';

/** Who guards the highest cities, and what they win each day and at the season's end. */
export default popup({ title: '争霸排行', w: 704, h: 1000, tabs: tabs('x_tab', ['排行', '每日奖励', '每期奖励']) }, [
  box(
    '',
    [
      box(
        'x_ranking',
        [
          placed({ left: 0, right: 0, top: 12, bottom: 48 }, rankBoard({ score: '驻守关隘' })),
          hbox(
            '',
            [
              text('我的城池:', 'caption'),
              image('x_city', 'HuangChengZbs/city3.png', { w: 60, hidden: true, sample: true }),
              label('x_cityName', '凌霄皇城', 'heading'),
            ],
            { centerX: 0, bottom: 0, h: 44, gap: 8 },
          ),
        ],
        { left: 0, right: 0, top: 0, bottom: 0 },
      ),
      box(
        'x_awards',
        [
          column(
            [
              rankAwards('x_awardList'),
              label('x_note', '每天 22:00 点结算，奖励通过邮件发放', { style: 'minor', align: 'center' }),
            ],
            { gap: 8 },
          ),
        ],
        { left: 0, right: 0, top: 0, bottom: 0, hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
