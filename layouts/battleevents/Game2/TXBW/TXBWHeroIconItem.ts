import { cell, piece } from '../../../kit/index.ts';
import { heroWithLevel } from '../../../shared/garrisonHero.ts';

/** A drafted hero with his level. */
export default cell(100, 94, heroWithLevel(piece('hero'), { touch: true }));
