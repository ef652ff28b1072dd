import { cell } from '../../kit/index.ts';
import { RANK_ROW, rankAwardRow } from '../../shared/rank.ts';

export default cell(RANK_ROW.w, RANK_ROW.h, rankAwardRow());
