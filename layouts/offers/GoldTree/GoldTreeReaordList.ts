import { cell, richText } from '../../kit/index.ts';

/** A line of the record. */
export default cell(570, 22, [richText('x_line', '云中君在招财树下获得元宝*1280', { size: 22, x: 0, y: 0, w: 570 })]);
