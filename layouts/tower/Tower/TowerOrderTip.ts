import { questionWithTick } from '../../shared/question.ts';

export default questionWithTick();
