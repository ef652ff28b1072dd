import { awardStrip, button, hbox, inset, label, popup, text } from '../../kit/index.ts';
import { countRow } from '../../shared/countPicker.ts';

/** How many pieces a job makes. */
export default popup({ title: '锻造数量', foot: [button('x_okBtn', 'yellow', '确定', { name: 'guide037' })] }, [
  inset(awardStrip('x_costList', { pack: 'middle', gap: 20, sample: 3 })),
  countRow({ centerX: 0 }),
  hbox('', [text('极品保底值', 'caption'), label('x_pity', '15%  x99', 'good')], { gap: 8, centerX: 0 }),
]);
