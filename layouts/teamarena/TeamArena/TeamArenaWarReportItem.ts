import { cell, label, rowGround } from '../../kit/index.ts';
import { facingHeight, facingTeams } from '../../shared/facingTeams.ts';

const HEAD = 62;

/** One fight of a past match. */
export default cell(616, facingHeight(HEAD) + 42, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_title', '第一场', { style: 'heading', align: 'center', left: 0, right: 0, bottom: 12 }),
  ...facingTeams({ size: HEAD }),
]);
