import { dot, flatCell, image } from '../../kit/index.ts';
import { tabPicture, tabWords } from '../../shared/tab.ts';

/** A round of an activity; the next one is locked until this one is done. */
export default flatCell(127, 46, [
  tabPicture('x_bg'),
  dot('x_red'),
  image('x_lockImg', 'PublicImage/img_unlock.png', { x: 2, y: 4, scale: 0.8, hidden: true }),
  tabWords('x_lab', '第一轮'),
]);
