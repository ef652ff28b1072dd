import { button, popup, text } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

export default popup(
  {
    title: { as: 'x_title', text: '九天之境排行' },
    w: 704,
    h: 1020,
    foot: [text('按已通关的最高层数排名', 'caption'), button('x_awardBtn', 'yellow', '首通奖励', { dot: 'x_red' })],
  },
  [rankBoard({ score: '层数', names: { placeHead: 'x_lab0', playerHead: 'x_lab1', scoreHead: 'x_lab2' } })],
);
