import { cell } from '../../../kit/index.ts';
import { fightRecordRow, RECORD_ROW } from '../../../shared/fightRecord.ts';

export default cell(RECORD_ROW.w, RECORD_ROW.h, fightRecordRow());
