import { button, column, fullPanel, group, inset, label, list } from '../../../kit/index.ts';

/** The draft with which a run begins. */
export default fullPanel(
  { title: '选定英雄', foot: [label('x_tipsLab', '至少选择5名英雄'), button('x_fightBtn', 'yellow', '开 始')] },
  [
    column(
      [
        label('x_lab', '每组选择一名英雄，随你征战本轮', { style: 'caption', align: 'center' }),
        inset(
          list('x_list', { cell: 'Game2/TXBW/TXBWSelectHeroItem', gap: 4, w: 632, centerX: 0, top: 0, bottom: 0 }),
          {
            pad: 8,
          },
        ),
        group([label('x_chosenLab', '已选 5 名', { style: 'heading', x: 12, y: 0 })], { h: 24 }),
        inset(list('x_heroList', { cell: 'Game2/TXBW/TXBWHeroIconItem', rows: 1, gap: 4, h: 94 }), { pad: 14, h: 122 }),
      ],
      { gap: 8 },
    ),
  ],
);
