/*
 * Wraps the shared pass row in a cell of fixed size.
 */
import { flatCell } from '../../../kit/index.ts';
import { passRow } from '../../../shared/pass.ts';

export default flatCell(690, 116, passRow({ title: '100级' }));
