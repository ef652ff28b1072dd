import { cell } from '../../kit/index.ts';
import { rankRow } from '../../shared/rank.ts';

export default cell(620, 116, rankRow());
