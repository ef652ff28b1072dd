import { flatCell } from '../../../kit/index.ts';
import { fightRecordRow, RECORD_ROW } from '../../../shared/fightRecord.ts';

/** A fight for a place: the player on the left, his opponent on the right. */
export default flatCell(RECORD_ROW.w, RECORD_ROW.h, fightRecordRow());
