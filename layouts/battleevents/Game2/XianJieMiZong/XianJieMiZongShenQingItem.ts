import { button } from '../../../kit/index.ts';
import { friendRow } from '../../../shared/friendRow.ts';

/** A friend who asks the player for help. */
export default friendRow([
  button('x_noBtn', 'red', '拒绝', { small: true, w: 108 }),
  button('x_yesBtn', 'green', '同意', { small: true }),
]);
