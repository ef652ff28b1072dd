import { flatCell, label } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** An award for a level, and how many are left for the server. */
export default flatCell(690, 150, [
  ...claimRow({ title: '玩家等级达到100级', footRoom: 10 }),
  label('x_left', '还剩 128 份', { size: 18, bold: true, align: 'center', right: 14, bottom: 14, w: 156 }),
]);
