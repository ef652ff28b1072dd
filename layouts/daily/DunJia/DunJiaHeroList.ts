import { box, flatCell } from '../../kit/index.ts';
import { woundedHero } from '../../shared/woundedHero.ts';

/** A hero of the staged trial, on either side. */
export default flatCell(104, 140, [box('', woundedHero(), { x: 5, y: 12, w: 94, h: 113 })]);
