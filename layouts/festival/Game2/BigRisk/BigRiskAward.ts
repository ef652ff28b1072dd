import { flatList, inset, label, list, popup, row, space } from '../../../kit/index.ts';

/** The awards of this round, below the grand prizes of all rounds. */
export default popup({ title: '冒险奖励', w: 704 }, [
  row([label('x_round', '第3轮 (共12轮)', 'heading'), space, label('x_tokens', '当前徽印：12800', 'strong')], {
    h: 26,
  }),
  inset(list('x_grandList', { cell: 'Game2/BigRisk/BigRiskAwardGetItem', rows: 1, gap: 6, h: 204 }), {
    pad: 8,
    h: 220,
  }),
  inset(flatList('x_list', { cell: 'Game2/BigRisk/BigRiskAwardItem', gap: 6, h: 618 }), { pad: 8, h: 634 }),
]);
