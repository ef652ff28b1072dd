/*
 * Draws one voucher for sale, from the ground up: rays, the voucher, a plate with the bonus, the
 * amount and the price. The ground takes the touch, and what looks like a button is only a picture
 * with a label of the same x and width over it.
 */
import { darkPlate, digits, flatCell, hbox, image, label, on, rowGround, text } from '../../kit/index.ts';

/**
 * Centred on the plate as a row, so it stays in the middle when the number gets longer.
 */
const bonus = hbox(
  '',
  [text('首购', { size: 18, bold: true, tone: 'title' }), digits('x_giveBox', 'x_giveFnt', 'j128z', { font: 'VIP1' })],
  { gap: 6, centerX: 0, centerY: 0 },
);

/** Vouchers for money. A tap anywhere buys them. */
export default flatCell(225, 290, [
  rowGround({ as: 'x_bgImg', x: 0, y: 0, w: 225, h: 290, touch: true }),
  image('', 'PublicSource/rays.png', { x: 42, y: 44, w: 140 }),
  image('x_icon', 'DiJinQuan/vouchers.png', { kind: 'thing', sign: 'voucher', x: 57, y: 58, w: 110, h: 110 }),
  on(darkPlate({ as: 'x_szBox', x: 22, y: 14, w: 181, h: 34 }), [bonus]),
  digits('x_numBox', 'x_numFnt', 'j648z', { font: 'VIP1', size: 28, x: 8, y: 182, w: 209, pack: 'middle' }),
  image('', 'PublicImage/btn_pubilc_smYellow.png', { x: 33, y: 224, w: 158 }),
  label('x_price', '648元', { size: 24, bold: true, color: '#7e4819', align: 'center', x: 33, y: 232, w: 158 }),
]);
