/*
 * Makes one row of the fight records from the shared row, giving its parts the names used here.
 */
import { cell } from '../../kit/index.ts';
import { fightRecordRow, RECORD_ROW } from '../../shared/fightRecord.ts';

/**
 * The size comes from RECORD_ROW, so the cell follows the shared row.
 */
export default cell(
  RECORD_ROW.w,
  RECORD_ROW.h,
  fightRecordRow({
    attackerHead: 'x_headRunTime1',
    defenderHead: 'x_headRunTime2',
    result: 'x_winImg',
    note: 'x_time',
    replay: 'x_playback',
  }),
);
