import { flatCell } from '../../kit/index.ts';
import { passRow } from '../../shared/pass.ts';

/** What a realm brings to everybody, and what to those who have the pass. */
export default flatCell(690, 116, passRow());
