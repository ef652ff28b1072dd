/*
 * The shared ranking row at its own size, with nothing added.
 */
import { cell } from '../../kit/index.ts';
import { RANK_ROW, rankRow } from '../../shared/rank.ts';

export default cell(RANK_ROW.w, RANK_ROW.h, rankRow());
