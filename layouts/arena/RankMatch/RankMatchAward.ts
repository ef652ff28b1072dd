/*
 * Shows the season's awards by final rank, with a tab for each stage. The tab words given here are
 * three stages; the heads share one style and differ in place and width.
 */
import { group, label, popup, tabList } from '../../kit/index.ts';
import { rankAwards } from '../../shared/rank.ts';

const head = { bold: true, tone: 'caption', align: 'center', y: 10 } as const;

export default popup(
  { title: '赛季奖励', w: 704, h: 830, tabs: tabList('lsBtn', { words: ['黑铁', '青铜', '白银'] }) },
  [
    group(
      [label('x_txLab1', '排名', { ...head, x: 32, w: 160 }), label('x_txLab5', '奖励', { ...head, x: 200, w: 252 })],
      {
        h: 30,
      },
    ),
    rankAwards('lsRank'),
    label('x_tips', '赛季结束后排名奖励通过邮件发放', { style: 'minor', align: 'center' }),
  ],
);
