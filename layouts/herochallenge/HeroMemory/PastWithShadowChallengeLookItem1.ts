import { cell } from '../../kit/index.ts';
import { reviewHead } from '../../shared/memoryReview.ts';

/** A chapter whose levels are folded away. */
export default cell(632, 112, [reviewHead('unfoldToggle')]);
