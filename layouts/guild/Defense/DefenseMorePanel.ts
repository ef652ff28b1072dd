import { inset, popup } from '../../kit/index.ts';
import { oddsList } from '../../shared/drawResult.ts';

/** What a city's random award may bring. */
export default popup({ title: { as: 'x_txLab2', text: '概率公示' }, w: 640, h: 560 }, [
  inset(oddsList('x_list', { columns: 4 }), { pad: 36 }),
]);
