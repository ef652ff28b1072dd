import { cell, image, label } from '../../kit/index.ts';

/** What a city brings in an hour. */
export default cell(
  140,
  30,
  [
    image('x_icon', 'image/smallIcon/smallIcon1_2.png', { x: 4, y: 1, w: 28 }),
    label('x_time', '128000/时', { size: 18, bold: true, x: 36, y: 6 }),
  ],
  'azure',
);
