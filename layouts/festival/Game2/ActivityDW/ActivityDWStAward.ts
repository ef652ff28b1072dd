/*
 * Builds the shared festival goals popup for stage awards, with its picture.
 */
import { festivalGoals } from '../../../shared/festivalGoals.ts';

export default festivalGoals('阶段奖励', 'ActivityDW/dw_4.png');
