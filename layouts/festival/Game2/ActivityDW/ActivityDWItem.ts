import { cell, image } from '../../../kit/index.ts';

/** A place of the table. */
export default cell(240, 192, [image('x_icon', 'ActivityDW/desk2.png', { kind: 'fairDesk', x: 0, y: 0 })], 'scenery');
