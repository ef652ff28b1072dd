import { flatCell } from '../../kit/index.ts';
import { awards, band, claimButton, claimed, ground, progress, title } from '../../shared/awardRow.ts';

/** What so many days with a login bring. */
export default flatCell(690, 150, [
  ground(),
  band(),
  claimed('x_draw'),
  claimButton('x_btn', '领取', { caption: 'x_btnLab', dot: 'x_btnRed' }),
  awards('x_award'),
  title('x_lab1', '累计登录30天'),
  progress('x_lab2', '(30/30)'),
]);
