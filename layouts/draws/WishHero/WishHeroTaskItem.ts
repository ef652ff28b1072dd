/*
 * Lays out one recruiting reward by means of the shared claim row.
 */
import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default flatCell(636, 150, claimRow({ title: '累计招募 100 次' }));
