/*
 * A tab that the bag uses too. Its picture is anchored by the middle at 63, 23, about the cell's
 * centre.
 */
import { dot, flatCell, image, label } from '../kit/index.ts';

export default flatCell(127, 46, [
  image('x_btn', 'PublicImage/Img_public_tabBtn1.png', { x: 63, y: 23, anchor: 0.5, touch: true }),
  dot('x_red'),
  label('x_name', '杂货', {
    bold: true,
    color: '#ffffff',
    align: 'center',
    valign: 'middle',
    x: 0,
    y: 0,
    w: 127,
    h: 46,
  }),
]);
