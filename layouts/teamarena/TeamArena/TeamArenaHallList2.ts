import { button, cell, hbox, label, row, rowGround, times } from '../../kit/index.ts';
import { memberHead } from '../../shared/teamMember.ts';

/** A team: the player may apply to it, or answer it. */
export default cell(648, 156, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_name', '凌云三侠', { style: 'heading', x: 20, y: 14 }),
  hbox(
    '',
    [label('x_points', '积分:12860', 'strong'), label('x_power', '战力:1286万', { style: 'strong', tone: 'quality4' })],
    { right: 20, y: 16, gap: 20 },
  ),
  row(
    times(3, (i) => memberHead({ field: `member${i + 1}`, size: 90 })),
    { x: 20, y: 54, gap: 16 },
  ),
  hbox(
    '',
    [
      button('x_no', 'red', '拒绝', { small: true, w: 100 }),
      button('x_yes', 'green', '同意', { small: true, w: 100 }),
      button('x_ask', 'yellow', '申请', { small: true, sample: false }),
    ],
    { right: 14, y: 76, gap: 10 },
  ),
]);
