import { button } from '../../../kit/index.ts';
import { friendRow } from '../../../shared/friendRow.ts';

/** A friend; `x_onlineLab` tells how many gifts he has received today. */
export default friendRow([button('x_btn', 'yellow', '赠送', { small: true })]);
