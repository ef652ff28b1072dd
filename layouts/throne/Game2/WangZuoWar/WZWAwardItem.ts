/*
 * Draws an award row with the grade on the left, its awards in the middle and the claim box on the
 * right.
 */
import { awardStrip, box, cell, image, label, rowGround } from '../../../kit/index.ts';
import { claimEnd } from '../../../shared/claimRow.ts';
import { GRADE } from '../../../shared/throneWar.ts';

/**
 * The claim box takes its height from here too, so it fills the row.
 */
const SIZE = { w: 648, h: 138 } as const;

/** A grade and what it brings. */
export default cell(SIZE.w, SIZE.h, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_icon', 'WangZuoWar/grade1.png', { ...GRADE, x: 12, y: 10, w: 84 }),
  label('x_name', '王座', { style: 'heading', align: 'center', x: 8, y: 100, w: 92 }),
  awardStrip('x_list', { size: 84, left: 112, right: 160, top: 26 }),
  box('x_claimBox', claimEnd(), { right: 0, top: 0, w: 160, h: SIZE.h }),
]);
