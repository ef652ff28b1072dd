/*
 * Fills the shared reminder with its words and the names of its fields.
 */
import { reminder } from '../../../shared/reminder.ts';

export default reminder({
  title: '巅峰竞猜',
  words: '王座巅峰赛竞猜已开启\n支持你看好的选手，赢取丰厚奖励',
  names: { awards: 'x_list', go: 'x_btn', tickBox: 'x_selImg', tick: 'x_checkImg', tickWords: 'x_lab' },
});
