import { button, label, list, popup } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/** The heroes of whom the player may take one into his run after a match. */
export default popup(
  {
    title: '战利品',
    w: 704,
    foot: [button('x_refreshBtn', 'blue', '换一批'), button('x_okBtn', 'yellow', '招募')],
  },
  [
    label('x_lab', '挑选一名英雄加入本轮阵营', { style: 'caption', align: 'center', w: 632 }),
    list('x_list', { cell: 'Game2/TXBW/TXBWSelectHeroItem', w: 632, h: 156 }),
    costLine({ field: 'price', caption: '换一批', words: '9999', x: 150 }),
  ],
);
