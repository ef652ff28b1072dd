/*
 * Shows one award with its count, as wide as the cell.
 */
import { cell } from '../../kit/index.ts';
import { countAward } from '../../shared/countAward.ts';

export default cell(104, 114, countAward(104), 'azure');
