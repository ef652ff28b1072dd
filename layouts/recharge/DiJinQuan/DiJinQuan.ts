/*
 * Builds the voucher page: fixed words and a tip button on the poster, and a grid of vouchers
 * below.
 */
import { activityPanel, flatList, iconButton, text } from '../../kit/index.ts';

const offer = [
  text('一券抵一元', { style: 'title', size: 40, x: 36, y: 46 }),
  text('可代替现金购买全部商品', { style: 'strong', x: 38, y: 108 }),
  iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { x: 636, y: 12, w: 42, area: [64, 64] }),
];

/**
 * Three cells of 225 with two gaps of 7 take 689.
 */
export default activityPanel(
  { poster: 'Recharge/rechargePoster3.png', offer, window: ['月卡', '充值', '贵宾', '代金券'] },
  [flatList('x_list', { cell: 'DiJinQuan/DiJinQuanList', columns: 3, gap: 7 })],
);
