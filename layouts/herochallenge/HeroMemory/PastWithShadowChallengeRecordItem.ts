import { button, cell, label, rowGround } from '../../kit/index.ts';
import { facingHeight, facingTeams } from '../../shared/facingTeams.ts';

const HEIGHT = facingHeight() + 62;

/** A fight in a past chapter, the winner on the left. */
export default cell(636, HEIGHT, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  ...facingTeams(),
  label('x_time', '12月28日 20:36', { style: 'caption', x: 20, y: HEIGHT - 44 }),
  button('x_btn', 'blue', '战报', { small: true, right: 16, y: HEIGHT - 56 }),
]);
