import { digits, flatCell, hbox, image, label, rowGround, text } from '../../kit/index.ts';

const price = { size: 24, bold: true, color: '#7e4819' } as const;

/** Ingots for money. A tap anywhere buys them. */
export default flatCell(222, 236, [
  rowGround({ x: 0, y: 0, w: 222, h: 236, touch: true }),
  image('imIcon', 'Recharge/ingots6.png', { kind: 'thing', sign: 'two-coins:gold', x: 51, y: 14, w: 120, h: 120 }),
  digits('boxNum', 'x_fntRunTime', 'g6480sg6480', { font: 'VIP1', x: 8, y: 146, w: 206, pack: 'middle' }),
  image('', 'PublicImage/btn_pubilc_smYellow.png', { x: 32, y: 176, w: 158 }),
  hbox('', [label('lbRMB', '648', price), text('元', price)], { gap: 4, x: 111, y: 196, anchor: 0.5 }),
  image('imDouble', 'VIP/VIPSheet/vip_double.png', {
    ...{ kind: 'seal', word: '倍', x: 8, y: 8, w: 54 },
    also: { 'VIP/VIPSheet/vip_double_1.png': { kind: 'seal', word: '赠' } },
  }),
]);
