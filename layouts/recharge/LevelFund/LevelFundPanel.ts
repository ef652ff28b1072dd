import { awardStrip, button, column, digits, inset, popup, text } from '../../kit/index.ts';

/** What a fund would have paid by now. */
export default popup({ title: '关卡基金', w: 640, foot: [button('x_labBtn', 'yellow', '前往投资')] }, [
  column(
    [
      text('现在激活基金，立即可领取', { style: 'heading', align: 'center' }),
      digits('x_fntBox', 'x_fntRunTime', 'c12800g', { font: 'FUND', size: 40, w: 560, pack: 'middle' }),
    ],
    { align: 'middle' },
  ),
  inset(awardStrip('x_list', { pack: 'middle' }), { pad: 14 }),
]);
