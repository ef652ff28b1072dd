import { cell } from '../../../kit/index.ts';
import { rankAwardRow } from '../../../shared/rank.ts';

/** The award of a band of places. */
export default cell(642, 124, rankAwardRow({ medal: 'x_rankIcon', place: 'x_rankLab', awards: 'x_list' }));
