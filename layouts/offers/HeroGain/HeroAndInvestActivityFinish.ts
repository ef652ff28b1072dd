/*
 * Hands a title and two lines of words to the shared reminder.
 */
import { reminder } from '../../shared/reminder.ts';

export default reminder({ title: '英雄集结', words: '英雄集结活动今日结束\n招募英雄，即可获得丰厚奖励！' });
