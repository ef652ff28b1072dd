/*
 * Takes the shared award preview with two rows and one button to confirm.
 */
import { button } from '../../kit/index.ts';
import { awardPreview } from '../../shared/awardPreview.ts';

export default awardPreview({ rows: 2, foot: [button('x_okBtn', 'yellow', '确定')] });
