/*
 * Builds a row of 616 by 190 with a team at each outer edge, the result and score between them,
 * and points, time and a details button along the bottom. TeamArenaWarReport uses it as its list
 * cell.
 */
import { button, cell, group, image, label, type Part, row, rowGround, times } from '../../kit/index.ts';
import { memberHead } from '../../shared/teamMember.ts';

/**
 * Three heads of 66 and two gaps of 8 make the group's width of 214. The heads are numbered from
 * 1, so the last one of team 2 has the field side2_3.
 */
const side = (n: 1 | 2): Part => {
  const at = n === 1 ? 'left' : 'right';
  // The computed key pins the row to the same edge as the name: left: 0 for team 1, right: 0 for
  // team 2.
  const heads = row(
    times(3, (i) => memberHead({ field: `side${n}_${i + 1}`, size: 66 })),
    { [at]: 0, top: 34, gap: 8 },
  );
  return group([label(`x_name${n}`, '凌云三侠', { style: 'heading', align: at, left: 0, right: 0, top: 0 }), heads], {
    w: 214,
    h: 104,
  });
};

/** A past match of two teams. */
export default cell(616, 190, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  group([side(1)], { left: 18, top: 16 }),
  group([side(2)], { right: 18, top: 16 }),
  image('x_result', 'Arena/img_arena_23.png', { centerX: 0, top: 12, w: 56 }),
  label('x_score', '2:1', { style: 'title', align: 'center', centerX: 0, w: 120, top: 76 }),
  label('x_points', '积分+30', { style: 'good', x: 20, bottom: 22 }),
  label('x_time', '12月28日 20:36', { style: 'minor', align: 'center', centerX: 0, w: 200, bottom: 22 }),
  button('x_look', 'blue', '详情', { small: true, right: 16, bottom: 12 }),
]);
