import { cell } from '../../kit/index.ts';
import { tier } from '../../shared/tier.ts';

/** The bar of shares runs between the award and its words. */
export default cell(106, 152, tier({ w: 106, size: 84, gap: 32, words: '邀请10次' }));
