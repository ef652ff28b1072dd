/*
 * A member line of 265 by 91, repeated by the x_own list of TeamArenaMatch.
 */
import { cell } from '../../kit/index.ts';
import { memberLine } from '../../shared/teamMember.ts';

const names = { head: 'x_myHead', name: 'x_name', powerWord: 'x_powerTxt', power: 'x_power' };

export default cell(265, 91, memberLine({ names }));
