import { button, inset, label, popup, row, text } from '../../kit/index.ts';
import { costRow } from '../../shared/cost.ts';
import { countRow } from '../../shared/countPicker.ts';

/** How many levels to rise at once. */
export default popup({ title: { as: 'x_title', text: '一键强化' }, foot: [button('x_okBtn', 'yellow', '确定')] }, [
  label('x_levels', '等级 100 → 120', { style: 'name', align: 'center' }),
  countRow({ centerX: 0 }),
  inset(row([text('消耗', { style: 'heading', tone: 'caption' }), costRow()], { pack: 'middle', w: 448, gap: 20 })),
]);
