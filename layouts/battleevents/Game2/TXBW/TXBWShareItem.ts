import { button, cell, digits, image, label, numbered, rowGround, text } from '../../../kit/index.ts';

/** A past run. */
export default cell(616, 168, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  digits('x_winNum', 'x_winFnt', '3', { font: 'DISCOUNT', size: 44, x: 16, y: 44, w: 90, pack: 'middle' }),
  text('胜', { style: 'caption', align: 'center', x: 16, y: 100, w: 90 }),
  ...numbered('x_huaBan', 7, (as, i) =>
    image(as, 'TXBW/plumBlossom.png', { kind: 'plumBlossom', x: 74 + 42 * i, y: 14, w: 42, sample: i < 4 }),
  ),
  label('x_name', '胜场\n最高胜场\n积分', { style: 'minor', x: 120, y: 68, lines: 3, w: 90 }),
  label('x_numLab', '3\n5\n1286万', { bold: true, size: 18, x: 216, y: 68, lines: 3, w: 160 }),
  button('x_shareBtn', 'blue', '详情', { small: true, right: 20, centerY: 20 }),
]);
