import { box, cell, label } from '../../kit/index.ts';
import { stake } from '../../shared/championship.ts';
import { DUEL_RECORD, duelRecordRow } from '../../shared/duelRecord.ts';

/** A match of a stage; of one that the player has bet on, also what it has brought. */
export default cell(DUEL_RECORD.w, DUEL_RECORD.h, [
  ...duelRecordRow({ look: 'x_playback' }),
  box(
    'x_awardBox',
    [
      label('x_hdLab', '获得', { style: 'caption', align: 'center', x: 0, y: 0, w: 144 }),
      stake('x_clearCostImg1', 'x_awardLab', { centerX: 0, y: 32 }),
    ],
    { right: 6, centerY: 0, w: 144, h: 62, hidden: true },
  ),
]);
