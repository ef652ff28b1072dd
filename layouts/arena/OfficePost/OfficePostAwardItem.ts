/*
 * A claim row for a star goal, its stamp named x_hasGet.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(642, 150, claimRow({ title: '挑战累计获得35颗星星', names: { stamp: 'x_hasGet' } }));
