/*
 * A row of 644 by 388 with the two fighters at the outer edges, the title between them and their
 * line-ups below.
 */
import { cell, group, headIcon, label, type Part, rowGround } from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';

/**
 * Used for the line-ups and for the height of their group, which have to agree.
 */
const SIZE = 70;

/**
 * Mirrors one block by measuring from the left or the right edge. The name starts at 82, past the
 * head of 72, and its 178 fills the block's 260.
 */
const fighter = (n: 1 | 2): Part => {
  const at = n === 1 ? 'left' : 'right';
  return group(
    [
      headIcon(`x_head${n}`, { [at]: 0, top: 0, w: 72, touch: true }),
      label(`x_name${n}`, 'S12.云海听风客', { style: 'heading', align: at, [at]: 82, top: 22, w: 178 }),
    ],
    { w: 260, h: 72, [at]: 18, top: 12 },
  );
};

/** One fight of a match: who met whom, and with which heroes. */
export default cell(644, 388, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  fighter(1),
  label('x_title', '第1场', { style: 'caption', align: 'center', centerX: 0, top: 38, w: 80 }),
  fighter(2),
  group(facingTeams({ size: SIZE }), { left: 10, top: 88, w: 624, h: facingHeight(SIZE) }),
]);
