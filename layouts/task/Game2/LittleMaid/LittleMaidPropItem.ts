/*
 * Small cell that holds a single cost line, without a caption.
 */
import { cell } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

export default cell(146, 34, [costLine({ words: '12.8万', x: 16, y: 0 })]);
