/*
 * One row of the team ranking, which takes its size from TEAM_ROW.
 */
import { cell } from '../../../kit/index.ts';
import { TEAM_ROW, teamRow } from '../../../shared/teamRow.ts';

export default cell(TEAM_ROW.w, TEAM_ROW.h, teamRow());
