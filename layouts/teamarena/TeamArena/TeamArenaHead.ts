/*
 * A 140 by 140 cell with one member head of size 120, centred on both axes.
 */
import { cell } from '../../kit/index.ts';
import { memberHead } from '../../shared/teamMember.ts';

const names = { captain: 'x_duizhang', head: 'x_head0RunTime', nobody: 'x_img' };

export default cell(140, 140, [memberHead({ names, size: 120, centerX: 0, centerY: 0 })]);
