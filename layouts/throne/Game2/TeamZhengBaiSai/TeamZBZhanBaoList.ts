/*
 * Builds a row of 644 by 188 for a list of matches: the two teams outside, result and score in the
 * middle, and the bet, the time and a details button at the bottom.
 */
import { button, cell, group, image, label, type Part, row, rowGround, times } from '../../../kit/index.ts';
import { memberHead } from '../../../shared/teamMember.ts';

/**
 * Three heads of 68 and two gaps of 8 take 220 of the 224. Both sides together with their margins
 * of 18 leave 160 in the middle, just enough for the score label of 150.
 */
const side = (n: 1 | 2): Part => {
  const at = n === 1 ? 'left' : 'right';
  return group(
    [
      label(`x_name${n}`, '凌云三侠', { style: 'heading', align: at, left: 0, right: 0, top: 0 }),
      row(
        times(3, (i) => memberHead({ field: `side${n}_${i + 1}`, size: 68 })),
        { [at]: 0, top: 34, gap: 8 },
      ),
    ],
    { w: 224, h: 106, [at]: 18, top: 14 },
  );
};

/** A match of two teams. */
export default cell(644, 188, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  side(1),
  image('x_result', 'Arena/img_arena_23.png', { centerX: 0, top: 12, w: 54 }),
  label('x_score', '2:1', { style: 'title', align: 'center', centerX: 0, w: 150, top: 74 }),
  side(2),
  label('x_bet', '已支持 凌云三侠', { style: 'good', x: 20, bottom: 20 }),
  label('x_time', '12月28日 20:36', { style: 'minor', align: 'center', centerX: 0, w: 200, bottom: 20 }),
  button('x_look', 'blue', '详情', { small: true, right: 16, bottom: 10 }),
]);
