import { prizeChoice } from '../../shared/prizeChoice.ts';

/** What lies on one of the best places of the praise draw. */
export default prizeChoice({
  title: '更换奖励',
  prompt: '请选择材料',
  hint: '长按可查看道具详情',
  names: { list: 'x_list', no: 'x_closeBtn', yes: 'x_okBtn' },
});
