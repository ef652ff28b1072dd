import { flatCell } from '../../kit/index.ts';
import { tabPicture, tabWords } from '../../shared/tab.ts';

/** A place that a line-up defends. */
export default flatCell(127, 46, [
  tabPicture('x_btnImg', { name: '按钮图片' }),
  tabWords('x_btnName', 'label', { size: 18, name: '按钮名字', sample: '跨服擂台' }),
]);
