import { activityPanel, flatList, text } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** For each kind of materials one pack; once it is sold out, the next takes its place. */
export default activityPanel(
  {
    poster: 'MaterialGift/kitPoster21.png',
    offer: [
      text('买完一档，\n便有更超值的下一档', { style: 'name', x: 26, y: 36 }),
      timeLeft('x_timeLab1', { caption: 'x_timeLab0', words: '重置时间:', x: 26, y: 130 }),
    ],
    window: ['特惠'],
  },
  [flatList('x_list', { cell: 'Game2/MaterialGiftKit/MaterialGiftKitItem', gap: 4 })],
);
