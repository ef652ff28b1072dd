/*
 * One award of the count list; the width passed to countAward repeats the cell's 84.
 */
import { cell } from '../../../kit/index.ts';
import { countAward } from '../../../shared/countAward.ts';

export default cell(84, 114, countAward(84), 'azure');
