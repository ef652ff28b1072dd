import { cell, image, label } from '../../kit/index.ts';

/** The place for a hero in a mission: whom it asks for, and who was chosen. */
export default cell(104, 124, [
  image('x_heroIcon', 'PublicImage/img_quality_00.png', { x: 5, y: 0, w: 94, touch: true }),
  image('x_race', 'PublicImage/img_race_1.png', { x: 31, y: 26, w: 42 }),
  label('x_need', '史诗以上', { size: 18, bold: true, align: 'center', x: 0, y: 100, w: 104 }),
]);
