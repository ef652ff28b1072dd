import { flatCell, group, label } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

const [ground, ...gift] = giftRow({ title: '快速挂机特权' });

/** A pack, and below it what its privilege does and how long it still runs. */
export default flatCell(690, 190, [
  ...(ground ? [ground] : []),
  group(gift, { x: 0, y: 0, w: 690, h: 150 }),
  label('x_text', '每日免费快速挂机+3次，可购买次数+8次，持续30天', { style: 'minor', x: 24, y: 147, w: 440 }),
  label('x_time', '生效中，剩余 23小时59分', { style: 'good', size: 18, align: 'right', right: 20, y: 147, w: 206 }),
]);
