import { flatCell } from '../../../kit/index.ts';
import { starSuit } from '../../../shared/starSuit.ts';

/** What a star map adds once all its places are refined so far. */
export default flatCell(636, 116, starSuit('所有星位精炼达到120级'));
