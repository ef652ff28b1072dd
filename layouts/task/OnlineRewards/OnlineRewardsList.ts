/*
 * Lays out one online reward as a tier, giving its parts the names listed below.
 */
import { flatCell } from '../../kit/index.ts';
import { tier } from '../../shared/tier.ts';

const names = { awards: 'x_icon2', dot: 'x_red', stamp: 'x_awardMask' };

export default flatCell(126, 140, tier({ w: 126, size: 94, gap: 8, words: '120分钟', names }));
