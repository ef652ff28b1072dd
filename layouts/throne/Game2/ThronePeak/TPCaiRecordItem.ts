/*
 * Makes the shared duel record row into a list cell of the shared size.
 */
import { cell } from '../../../kit/index.ts';
import { DUEL_RECORD, duelRecordRow } from '../../../shared/duelRecord.ts';

export default cell(DUEL_RECORD.w, DUEL_RECORD.h, duelRecordRow());
