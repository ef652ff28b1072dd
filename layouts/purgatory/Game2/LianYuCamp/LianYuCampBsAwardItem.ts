/*
 * Puts the shared claim row into a cell of 636 by 150.
 */
import { cell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

export default cell(636, 150, claimRow({ title: '第12层 第10关首通奖励' }));
