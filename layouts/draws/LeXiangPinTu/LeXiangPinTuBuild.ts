import { prizeChoice } from '../../shared/prizeChoice.ts';

/** The grand prize of the jigsaw. */
export default prizeChoice({
  title: '终极大奖',
  prompt: '请选择终极大奖',
  names: { title: 'x_title', prompt: 'x_lab1', list: 'x_list', no: 'x_closeBtn', yes: 'x_selBtn' },
});
