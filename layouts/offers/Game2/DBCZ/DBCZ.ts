/*
 * Puts a countdown with its own caption field over a poster, and the award rows in a list below.
 */
import { activityPanel, flatList } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * Serves as both the poster's path and its key in also.
 */
const path = 'DBCZ/poster.jpg';

export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster', word: '单笔充值，立得好礼' } } },
    offer: [timeLeft('x_time2', { caption: 'x_time1', words: '剩余活动时间:', x: 26, y: 146 })],
    window: ['连充', '累充', '单笔'],
  },
  [flatList('x_list', { cell: 'Game2/DBCZ/DBCZItem', gap: 4 })],
);
