/*
 * Sets up the shared prize choice for picking the wished hero.
 */
import { prizeChoice } from '../../shared/prizeChoice.ts';

export default prizeChoice({
  title: '心愿英雄',
  prompt: '请选择一位英雄，招募时有机会获得',
  names: { title: 'x_title', prompt: 'x_lab1', list: 'x_list', no: 'x_closeBtn', yes: 'x_selBtn' },
});
