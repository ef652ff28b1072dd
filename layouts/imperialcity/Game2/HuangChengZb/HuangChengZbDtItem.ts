/*
 * One row of the chest list in HuangChengZbDt, 648 by 150.
 */
import { flatCell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

export default flatCell(648, 150, claimRow({ title: '累计攻占 15 处关隘' }));
