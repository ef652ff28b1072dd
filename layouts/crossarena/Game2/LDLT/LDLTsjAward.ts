import { column, fullPanel, hbox, label, text } from '../../../kit/index.ts';
import { rankAwards } from '../../../shared/rank.ts';
import { SIX_RING_WINDOW, sixRingGround } from '../../../shared/sixRing.ts';

/** The awards for the ranks of the six-ring arena at the end of the season. */
export default fullPanel({ title: '赛季奖励', window: SIX_RING_WINDOW, ground: sixRingGround() }, [
  column(
    [
      hbox('', [text('当前排名：', 'caption'), label('x_rankNum', '未上榜', 'heading')], { x: 16, h: 26 }),
      label('x_note', '赛季结束时按排名结算，奖励通过邮件发放', { style: 'minor', x: 16 }),
      rankAwards('x_awardList'),
    ],
    { left: 0, right: 0, top: 0, bottom: 0 },
  ),
]);
