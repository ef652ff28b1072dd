import { cell, dot, image, label } from '../../kit/index.ts';

/** A day of a week card. */
export default cell(84, 46, [
  image('x_bg', 'PublicImage/Img_public_tabBtn2.png', { x: 0, y: 0, w: 84, h: 46 }),
  label('x_day', '第7天', {
    bold: true,
    color: '#544339',
    align: 'center',
    valign: 'middle',
    x: 0,
    y: 0,
    w: 84,
    h: 46,
  }),
  image('x_done', 'PublicImage/img_receiveed.png', { centerX: 0, centerY: 0, w: 72, hidden: true }),
  dot('x_red', { right: -4, top: -6 }),
]);
