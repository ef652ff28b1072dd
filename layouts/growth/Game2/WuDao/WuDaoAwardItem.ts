/*
 * One claimable award, as wide as the list in WuDaoAwardPanel.
 */
import { flatCell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

export default flatCell(622, 146, claimRow({ title: '悟道达到100级' }));
