import { cell, image, label, picture } from '../../kit/index.ts';

/** Above the cards of one quality. */
export default cell(
  624,
  56,
  [
    picture('Atlas/headerBand.png', { kind: 'captionBand', x: 0, y: 2, w: 624, h: 46 }),
    image('x_quality', 'Atlas/Atlas_img5.png', { centerX: 0, y: 3, w: 176 }),
    label('x_count', '10/10', { bold: true, tone: 'title', x: 392, y: 15 }),
  ],
  'azure',
);
