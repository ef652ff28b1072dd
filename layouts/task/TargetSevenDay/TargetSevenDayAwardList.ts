/*
 * Lays out one score award with its threshold in words below.
 */
import { cell } from '../../kit/index.ts';
import { tier } from '../../shared/tier.ts';

export default cell(90, 126, tier({ w: 90, size: 66, gap: 24, words: '300' }));
