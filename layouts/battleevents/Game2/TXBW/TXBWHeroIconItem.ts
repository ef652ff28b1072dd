import { cell } from '../../../kit/index.ts';
import { woundedHero } from '../../../shared/woundedHero.ts';

/** A drafted hero with his level. */
export default cell(100, 113, woundedHero({ touch: true }));
