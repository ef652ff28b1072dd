/*
 * Hands a title, two lines of words and field names to the shared reminder.
 */
import { reminder } from '../../shared/reminder.ts';

export default reminder({
  title: '跨服争霸',
  words: '跨服争霸赛今晚 21:00 开赛\n记得提前布好防守阵容',
  names: { awards: 'x_list', go: 'x_btn', tickBox: 'x_selImg', tick: 'x_checkImg', tickWords: 'x_lab' },
});
