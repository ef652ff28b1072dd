/*
 * One row of the team ranking, 636 by 222, filled by teamRow.
 */
import { cell } from '../../kit/index.ts';
import { teamRow } from '../../shared/teamRow.ts';

export default cell(636, 222, teamRow());
