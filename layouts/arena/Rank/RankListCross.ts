import { cell, image } from '../../kit/index.ts';
import { rankRow } from '../../shared/rank.ts';

export default cell(640, 108, [...rankRow({ room: 178 }), image('x_heroIcon', '', { x: 392, y: 14, w: 76, h: 76 })]);
