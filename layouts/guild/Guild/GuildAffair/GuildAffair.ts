/*
 * Builds the full panel of guild affairs, with a head for level and time, the list of affairs, and
 * a foot with the day's count and two buttons. The panel is made first, and the export is a copy
 * of it with one more part.
 */
import { button, dot, fullPanel, group, hbox, inset, label, list, type Scene } from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';

/**
 * Held in a constant because the export reads its parts in order to extend them.
 */
const panel = fullPanel(
  {
    title: '公会事务',
    foot: [
      label('x_numLab', '今日已完成 12/12 件', 'strong'),
      button('x_flushBtn', 'blue', '刷新'),
      button('x_onceBtn', 'yellow', '一键领取', { dot: 'x_onceRed' }),
    ],
  },
  [
    group(
      [
        hbox('', [label('x_lvLab', '事务等级', 'heading'), label('x_lv', '12', { style: 'name', color: '#a54a04' })], {
          x: 14,
          y: 12,
          gap: 10,
        }),
        label('x_time', '23:59:59 后更新事务', { style: 'caption', align: 'center', x: 190, y: 15, w: 280 }),
        button('x_lvBtn', 'green', '升级', { small: true, x: 516, y: 2 }),
        dot('x_red', { x: 628, y: -6 }),
      ],
      { w: 664, h: 50 },
    ),
    inset(list('x_list', { cell: 'Guild/GuildAffair/GuildAffairItem', gap: 4, empty: '暂时没有公会事务' }), {
      pad: 10,
    }),
  ],
);

/**
 * `parts` must follow the spread: the last value of a key wins, so the other order would drop the
 * rules button.
 */
export default {
  ...panel,
  parts: [...panel.parts, rulesButton('x_explain', { x: 640, top: 116 })],
} satisfies Scene;
