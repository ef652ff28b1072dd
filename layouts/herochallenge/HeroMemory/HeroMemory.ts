import { button, image, popup } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** The invitation to hero memory, shown once a day. */
export default popup({ title: '英雄回忆', w: 640, foot: [button('x_goTo', 'yellow', '前往参与')] }, [
  image('x_bg', 'image/activityswitching/HeroMemorySmall.png', {
    kind: 'poster',
    word: '重温往日',
    w: 568,
    h: 260,
    touch: true,
  }),
  timeLeft('x_time2', { centerX: 0 }),
]);
