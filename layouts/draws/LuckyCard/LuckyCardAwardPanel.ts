import { prizeChoice } from '../../shared/prizeChoice.ts';

/** The grand prize of a round of the card flop. */
export default prizeChoice({
  title: '定制大奖',
  prompt: '请在下面道具中选择一个作为定制大奖',
  hint: '长按道具查看详情',
  h: 580,
  names: { prompt: 'x_lab1', hint: 'x_lab2', list: 'x_list', no: 'x_closeBtn', yes: 'x_okBtn' },
});
