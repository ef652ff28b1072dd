import { flatCell, hbox, label } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

/** An award for a payment, and how often it can still be claimed. */
export default flatCell(690, 150, [
  ...claimRow({ title: '单笔充值648元', footRoom: 10 }),
  hbox(
    '',
    [
      label('x_limited1', '剩余次数', { size: 18, bold: true, tone: 'caption' }),
      label('x_limited2', '10/10', { size: 18, bold: true, tone: 'good' }),
    ],
    { gap: 6, right: 14, bottom: 14, w: 156, pack: 'middle' },
  ),
]);
