import { darkPlate, digits, flatCell, image, label, rowGround } from '../../kit/index.ts';

/** Ingots for money. A tap anywhere buys them. */
export default flatCell(222, 214, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 222, h: 214, touch: true }),
  image('', 'PublicSource/rays.png', { x: 46, y: 4, w: 130 }),
  image('imIcon', 'Recharge/ingots1.png', { kind: 'thing', sign: 'ingot', x: 59, y: 12, w: 104, h: 104 }),
  darkPlate({ x: 10, y: 120, w: 202, h: 31 }),
  digits('boxNum', 'x_fntRunTime', 'g6480sg6480', { font: 'VIP1', x: 8, y: 126, w: 206, pack: 'middle' }),
  image('', 'PublicImage/btn_pubilc_smYellow.png', { x: 32, y: 154, w: 158 }),
  label('lbRMB', '648元', { size: 24, bold: true, color: '#7e4819', align: 'center', x: 32, y: 162, w: 158 }),
  image('imDouble', 'VIP/VIPSheet/vip_double.png', {
    kind: 'seal',
    word: '倍',
    x: 8,
    y: 8,
    w: 54,
    also: { 'VIP/VIPSheet/vip_double_1.png': { kind: 'seal', word: '赠' } },
  }),
]);
