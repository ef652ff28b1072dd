import { flatCell, image, label, listGround, on } from '../../../kit/index.ts';
import { band, claimButton, fiveIcons, ground, limit, soldOut, title } from '../../../shared/awardRow.ts';

const costIcon = 'image/smallIcon/smallIcon1_1.png';

/** A pack with its list price, which is crossed out, over the price. */
export default flatCell(690, 150, [
  ground('Image1'),
  band('Image2'),
  title('x_title', '培养礼包'),
  ...fiveIcons,
  listGround({ as: 'Image9', x: 532, y: 42, w: 144, h: 54 }),
  image('x_costIcon', costIcon, { x: 546, y: 45, w: 22 }),
  label('x_costnum', '12800', { size: 18, tone: 'minor', x: 574, y: 47 }),
  image('x_redLine', 'PublicSource/redBar.png', { kind: 'redBar', x: 570, y: 54, w: 66, h: 3 }),
  image('x_payIcon', costIcon, { x: 544, y: 67, w: 26 }),
  label('x_payLab', '10240', { bold: true, x: 574, y: 70 }),
  claimButton('x_buyBtn', '购买', { y: 98 }),
  ...limit('x_lab1', 'x_lab2', '10/10'),
  on(image('x_discount', 'FosterGift/discount.png', { kind: 'discountFlag', x: 10, y: 40, w: 52, h: 28 }), [
    label('x_discountLab', '8折', {
      size: 18,
      bold: true,
      color: '#ffffff',
      align: 'center',
      left: 0,
      right: 8,
      top: 4,
    }),
  ]),
  image('Image20', 'PublicSource/goldLine.png', { kind: 'goldBar', edges: '7,0,7,0', x: 526, y: 50, w: 2, h: 86 }),
  soldOut('x_mask', { y: 96, w: 80 }),
]);
