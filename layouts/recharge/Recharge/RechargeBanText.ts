import { flatCell, hbox, image, label } from '../../kit/index.ts';

/** One privilege of a VIP level. */
export default flatCell(640, 30, [
  image('', 'PublicImage/img_star.png', { x: 0, y: 4, w: 20 }),
  hbox(
    '',
    [
      label('x_lab0', '历练经验与铜币收益'),
      label('x_lab1', '+60%', 'good'),
      label('x_lab2', '分钟'),
      label('lbNew', '新', 'bad'),
    ],
    { gap: 4, x: 30, y: 4 },
  ),
]);
