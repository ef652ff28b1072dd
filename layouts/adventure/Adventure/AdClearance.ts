/*
 * Lays out the full panel of clearance awards: a poster with the player and the progress so far,
 * over a scrolled list of awards.
 */
import { figure, flatList, fullPanel, inset, label, on, picture, text } from '../../kit/index.ts';

/**
 * The cell is 636 wide, and with a pad of 14 on both sides that makes 664, the width of the
 * poster.
 */
export default fullPanel({ title: '通关奖励' }, [
  on(
    picture('Adventure/AdClearance/AdClearancePoster.png', {
      kind: 'view',
      sign: 'battlefield',
      w: 664,
      h: 190,
      ground: 'scenery',
    }),
    [
      figure('x_player', { x: 540, y: 176 }),
      text('一路闯关 名将来投', { style: 'title', size: 36, stroke: 6, x: 36, y: 48 }),
      label('x_cleared', '已通关 128 关', { style: 'heading', x: 38, y: 108 }),
    ],
  ),
  inset(flatList('x_list', { cell: 'Adventure/AdClearanceList', gap: 4 }), { pad: 14 }),
]);
