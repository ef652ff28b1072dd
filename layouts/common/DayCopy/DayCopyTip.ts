import { questionWithTick } from '../../shared/question.ts';

/** For every question that the player can switch off. */
export default questionWithTick('guide013');
