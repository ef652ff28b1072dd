/*
 * Sets two column heads over the shared award list, in a popup with four tier tabs, and closes
 * with the current tier and a note.
 */
import { group, hbox, label, popup, tabList, text } from '../../kit/index.ts';
import { rankAwards } from '../../shared/rank.ts';

/**
 * Shared by both heads; each adds its own x and width, so they stay on one line.
 */
const head = { bold: true, tone: 'caption', align: 'center', y: 10 } as const;

/** What members win for their feats, by the tier of their guild. */
export default popup(
  { title: '功勋奖励', w: 704, h: 900, tabs: tabList('x_dwPanel', { words: ['青铜', '白银', '黄金', '王者'] }) },
  [
    group([label('x_t1', '功勋排名', { ...head, x: 32, w: 160 }), label('x_t2', '奖励', { ...head, x: 214, w: 410 })], {
      h: 32,
    }),
    rankAwards('x_list'),
    hbox('', [text('当前段位：', 'caption'), label('x_now', '王者 3', 'good')], { centerX: 0 }),
    label('x_tips', '段位越高，奖励越丰厚；战斗结束后通过邮件发放', { style: 'minor', align: 'center' }),
  ],
);
