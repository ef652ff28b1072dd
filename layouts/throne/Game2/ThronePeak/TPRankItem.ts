import { cell, image } from '../../../kit/index.ts';
import { RANK_ROW, rankRow } from '../../../shared/rank.ts';
import { GRADE } from '../../../shared/throneWar.ts';

/** A player in the ranking, with the sign of his grade in the throne war. */
export default cell(RANK_ROW.w, RANK_ROW.h, [
  ...rankRow({ room: 178 }),
  image('x_grade', 'WangZuoWar/grade1.png', { ...GRADE, right: 172, centerY: 0, w: 48, h: 48 }),
]);
