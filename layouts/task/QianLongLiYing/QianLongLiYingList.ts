/*
 * Lays out one task of the growth path as a shared task row.
 */
import { flatCell } from '../../kit/index.ts';
import { TASK_ROW_HEIGHT, taskRow } from '../../shared/taskRow.ts';

export default flatCell(636, TASK_ROW_HEIGHT, taskRow());
