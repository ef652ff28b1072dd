import { box, column, inset, label, list, popup, tabs } from '../../kit/index.ts';
import { rankAwards } from '../../shared/rank.ts';

/** Beside a contest: awards for bets, for the level that they lead to, and for places in the contest itself. */
export default popup({ title: '竞猜奖励', w: 704, h: 960, tabs: tabs('x_tab', ['任务', '等级', '排名']) }, [
  column(
    [
      label('x_status', '竞猜等级 12，距下一级还需 120 经验', {
        style: 'caption',
        align: 'center',
        valign: 'bottom',
        h: 36,
      }),
      box(
        '',
        [
          box('x_claimBox', [inset(list('x_list', { cell: 'PublicPanel/BetAward', gap: 4 }), { pad: 14 })]),
          box('x_rankBox', [rankAwards('x_rankList')], { hidden: true }),
        ],
        { w: 0, h: 0 },
      ),
    ],
    { gap: 8 },
  ),
]);
