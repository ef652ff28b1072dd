import { cell, hbox, image, label } from '../../../kit/index.ts';
import { rankRow } from '../../../shared/rank.ts';

/** A player with his output and action points, or with his damage. */
export default cell(642, 94, [
  ...rankRow({
    names: { medal: 'x_rankIcon', place: 'x_rankLab', name: 'x_name', detail: 'x_actionPower', score: 'x_hurt' },
  }),
  hbox(
    'x_buildOutBox',
    [
      image('x_buildOutIcon', 'image/smallIcon/smallIcon1_1.png', { w: 28 }),
      label('x_buildOutNum', '+128', { style: 'heading', tone: 'quality4' }),
      label('x_buildOutTips', '/小时', { size: 18 }),
    ],
    { gap: 4, pack: 'middle', right: 12, w: 160, h: 30, centerY: 0, hidden: true },
  ),
]);
