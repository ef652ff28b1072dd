import { box, cell, list, listGround } from '../../kit/index.ts';
import { RANK_ROW, rankRow } from '../../shared/rank.ts';

/** A row of a trial's ranking: a player or, below one of the first three, his heroes. */
export default cell(RANK_ROW.w, RANK_ROW.h, [
  box('x_place', rankRow(), RANK_ROW),
  box(
    'x_team',
    [
      listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      list('x_list', { cell: 'Equip/EquipHeroList', rows: 1, gap: 8, x: 18, y: 8, w: 690, h: 110, scale: 0.84 }),
    ],
    { ...RANK_ROW, hidden: true },
  ),
]);
