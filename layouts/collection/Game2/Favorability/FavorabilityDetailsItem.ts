/*
 * Takes its whole content from the shared claim row and sets just the size.
 */
import { cell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

export default cell(612, 150, claimRow());
