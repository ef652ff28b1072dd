import { inset, label, list, popup } from '../../kit/index.ts';

/** The rare prizes that a round of the card flop still hides, and the rules. */
export default popup({ title: '翻牌说明', w: 640, h: 740 }, [
  label('x_lab1', '本轮稀有奖励剩余', { style: 'heading', align: 'center' }),
  inset(
    list('x_list', { cell: 'LuckyCard/LuckyCardList', columns: 5, gap: 0, gapY: 4, empty: '本轮稀有奖励已全部翻出' }),
    { pad: 4, h: 276 },
  ),
  label('x_lab2', '内容详情', { style: 'heading', align: 'center' }),
  label('x_text', '一、消耗翻牌券可翻开一张牌，翻牌券不足时，每日可花费元宝翻牌 10 次。', { lines: 8 }),
]);
