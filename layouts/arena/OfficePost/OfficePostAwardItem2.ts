/*
 * A post's title picture on the left, with the awards it brings on the right.
 */
import { awardStrip, cell, image, rowGround } from '../../kit/index.ts';
import { postTitle } from '../../shared/postSeat.ts';

export default cell(642, 124, [
  rowGround(),
  image('x_titleImg', 'OfficePost/postTitleSample.png', { ...postTitle, x: 24, y: 40 }),
  awardStrip('x_list', { x: 216, y: 14, w: 406, pack: 'middle' }),
]);
