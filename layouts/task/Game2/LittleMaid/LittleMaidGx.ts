/*
 * Popup that shows what was bought as two rows of named awards.
 */
import { awardStrip, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '采购所得', w: 640 }, [
  inset(awardStrip('x_list', { rows: 2, named: true, pack: 'middle', sample: 9 })),
]);
