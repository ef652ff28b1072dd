/*
 * One player's line in a group. The hidden rank picture overlaps the rank number, so only one of
 * them should show, and the status picture follows straight after its word at 570.
 */
import { cell, image, label, rowGround } from '../../kit/index.ts';

const middle = { style: 'strong', align: 'center', y: 14 } as const;

export default cell(620, 50, [
  rowGround(),
  image('imRankBg', 'PublicImage/img_rank_1.png', { x: 28, y: 2, h: 44, hidden: true }),
  label('lbIdx', '10', { ...middle, x: 10, w: 80 }),
  label('lbName', 'S1.一剑霜寒十四州', { ...middle, x: 100, w: 240 }),
  label('lbScore', '54', { ...middle, x: 350, w: 110 }),
  label('lbStatus', '晋级', { ...middle, x: 510, w: 60 }),
  image('imStatus', 'Arena/img_arena_18.png', { x: 570, y: 10, w: 26 }),
]);
