import { button, cell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

/** The award for somebody's first clear, and who it was. */
export default cell(636, 150, [
  ...claimRow({ title: '第一百二十八重 云海听风孤客' }),
  button('x_look', 'green', '榜单', { small: true, size: 18, w: 84, h: 32, right: 30, top: 8 }),
]);
