/*
 * Lays out a popup with two headed strips of heroes, above a foot with the points, a lock notice
 * and the recruit button.
 */
import { awardStrip, button, hbox, inset, label, popup, text } from '../../kit/index.ts';

/**
 * Both strips take their shape from here, so a change of rows or gap reaches both.
 */
const heroes = (as: string) =>
  inset(awardStrip(as, { rows: 2, named: true, gap: 22, pack: 'middle', sample: 10 }), { pad: 14 });

export default popup(
  {
    title: '积分招募',
    w: 704,
    foot: [
      hbox(
        '',
        [
          text('当前积分：', 'heading'),
          label('x_num', '12800/1000', { style: 'good', size: 22 }),
          label('x_lockLab', '达到VIP3后解锁', 'bad'),
        ],
        { gap: 8 },
      ),
      button('x_btn', 'yellow', '招募', { dot: 'x_red' }),
    ],
  },
  [
    label('x_bestLab', '神话英雄', 'heading'),
    heroes('x_bestList'),
    label('x_otherLab', '传说英雄', 'heading'),
    heroes('x_otherList'),
  ],
);
