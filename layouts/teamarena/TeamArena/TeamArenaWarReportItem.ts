/*
 * A row with a centred title and two teams that face each other.
 */
import { cell, label, rowGround } from '../../kit/index.ts';
import { facingHeight, facingTeams } from '../../shared/facingTeams.ts';

/**
 * Sets the size passed to facingTeams and, through facingHeight, the cell's height, so the two
 * stay in step.
 */
const HEAD = 62;

/** One fight of a past match. */
export default cell(616, facingHeight(HEAD), [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_title', '第一场', { style: 'heading', align: 'center', centerX: 0, w: 120, top: 62 }),
  ...facingTeams({ size: HEAD }),
]);
