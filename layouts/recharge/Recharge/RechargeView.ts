/*
 * Builds the recharge page, with the VIP header on the poster and a grid of ingots. Three cells of
 * 222 and two gaps of 12 make up the full 690.
 */
import { activityPanel, button, flatList, text } from '../../kit/index.ts';
import { vipHeader } from '../../shared/vipHeader.ts';

export default activityPanel(
  {
    poster: 'Recharge/rechargePoster1.png',
    offer: [...vipHeader, button('btnBan', 'blue', '查看特权', { small: true, x: 26, y: 128 })],
    window: ['月卡', '充值', '贵宾', '代金券'],
  },
  [
    flatList('lsRecharge', { cell: 'Recharge/RechargeItem', columns: 3, gap: 12, gapY: 6 }),
    text('充值完除648外所有档位,重置双倍奖励', { size: 18, tone: 'title', align: 'center' }),
  ],
);
