/*
 * Builds a page with a poster, the time left and one list of packs. Its rows are the same cell
 * that the page of daily, weekly and monthly packs uses, so a change to that cell shows on both.
 */
import { activityPanel, flatList } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

const also = {
  'DayGift/dayGift_BG.jpg': { word: '每日一选，超值直购' },
  'FosterGift/fosterGift_BG.jpg': { word: '精心培养，事半功倍' },
};

export default activityPanel(
  {
    poster: { as: 'x_bg', path: 'DayGift/dayGift_BG.jpg', also },
    offer: [timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 })],
    window: ['礼包', '直购', '培养'],
  },
  [flatList('x_panel', { cell: 'ActivityGift/DayLimitGift/DayLimitGiftItem', gap: 4, empty: '今日暂无礼包' })],
);
