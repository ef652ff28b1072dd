/*
 * Fills the shared pass page with its own poster, heading, row cell and offer. The underlined
 * label in the offer takes touches itself and so serves as a link.
 */
import { image, label } from '../../kit/index.ts';
import { passPage } from '../../shared/pass.ts';

export default passPage({
  cell: 'JingJieOrder/JingJieOrderList',
  poster: 'JingJieOrder/realmPoster.png',
  heading: '境界等级',
  window: ['境界', '进阶', '至尊'],
  offer: [
    image('x_title', 'JingJieOrder/jjorderImg1.png', { x: 20, y: 24, w: 192, h: 60 }),
    label('x_lab', '提升境界，即可领取丰厚奖励', { style: 'strong', x: 26, y: 98 }),
    label('x_lab0', '立即前往', { style: 'good', size: 22, underline: true, x: 26, y: 138, touch: true }),
  ],
});
