/*
 * Builds the shared festival goals popup for daily tasks, with its picture.
 */
import { festivalGoals } from '../../../shared/festivalGoals.ts';

export default festivalGoals('每日任务', 'ActivityDW/dw_9.png');
