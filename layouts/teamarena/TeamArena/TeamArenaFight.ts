import { button, popup, text } from '../../kit/index.ts';
import { swappableFights } from '../../shared/facingTeams.ts';

/** The line-ups of the three fights. Those of the player's team can change places. */
export default popup({ title: '对战阵容', w: 704, foot: [button('x_save', 'yellow', '保存顺序')] }, [
  ...swappableFights(3, 'fight', 'x_swap'),
  text('调整己方出战顺序，保存后生效', { style: 'note', align: 'center' }),
]);
