/*
 * Sets up an award panel with a single list, where two pictures can stand in the one poster place.
 */
import { activityPanel, flatList } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * It is both the first path and a key in `also`, so one name keeps the picture and its words
 * together.
 */
const poster = 'ActivityLogAward/ActivityLogAwardImg.jpg';

/** Awards for levels, and for days of login. */
export default activityPanel(
  {
    poster: {
      as: 'x_hbImg',
      path: poster,
      also: {
        [poster]: { word: '日日登录，好礼相送' },
        'GradeSprint/GradeSprintImg2.jpg': { kind: 'poster', word: '步步高升，先到先得' },
      },
    },
    offer: [timeLeft('x_timeLab1', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 })],
    window: ['登录', '任务', '双周'],
  },
  [flatList('x_list', { cell: 'ActivityLogAward/ActivityLogAwardList', gap: 4 })],
);
