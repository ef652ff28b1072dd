import { dot, flatCell, image, label } from '../../kit/index.ts';

/** What so many draws bring. */
export default flatCell(
  94,
  120,
  [
    image('x_icon', 'image/PropIcon/props33.png', { x: 0, y: 0, w: 94, touch: true }),
    image('x_get', 'PublicImage/img_receiveed.png', { x: 0, y: 19, w: 94, hidden: true }),
    image('x_select', 'PublicImage/img_select.png', {
      x: -4,
      y: -4,
      w: 102,
      hidden: true,
      outside: 'it frames the icon',
    }),
    dot('x_red'),
    label('x_num', '1000次', { size: 18, bold: true, align: 'center', x: 0, y: 98, w: 94 }),
  ],
  'scenery',
);
