/*
 * A ranking row with a member count set in the room asked of rankRow.
 */
import { cell, label } from '../../kit/index.ts';
import { RANK_ROW, rankRow } from '../../shared/rank.ts';

export default cell(RANK_ROW.w, RANK_ROW.h, [
  ...rankRow({ room: 180 }),
  label('x_member', '成员\n30', { style: 'minor', align: 'center', x: 402, y: 30, w: 42 }),
]);
