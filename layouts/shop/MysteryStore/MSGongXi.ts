/*
 * Shows what a quick purchase brought and what it cost in two currencies.
 */
import { awardStrip, hbox, inset, label, type Part, picture, popup, text } from '../../kit/index.ts';

/**
 * The currency's number only picks the icon: 2 gives smallIcon1_2.png.
 */
const spent = (as: string, currency: number): Part[] => [
  picture(`image/smallIcon/smallIcon1_${currency}.png`, { w: 34 }),
  label(as, '12800', 'strong'),
];

export default popup({ title: '获得物品', w: 640 }, [
  inset(awardStrip('x_list', { size: 80, pack: 'middle' }), { pad: 14 }),
  hbox('', [text('本次快速购买消耗：', 'caption'), ...spent('x_ybNum', 1), ...spent('x_tbNum', 2)], {
    gap: 6,
    centerX: 0,
  }),
]);
