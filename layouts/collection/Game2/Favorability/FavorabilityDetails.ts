/*
 * Lists a hero's affinity rewards below his head, name and level; the 612 width must match
 * FavorabilityDetailsItem.
 */
import { inset, label, list, popup } from '../../../kit/index.ts';
import { heroHead } from '../../../shared/affinity.ts';

export default popup({ title: '好感奖励', w: 704 }, [
  heroHead([label('x_name', '降龙尊者', 'name'), label('x_lv', '好感10级', 'strong')]),
  inset(list('x_list', { cell: 'Game2/Favorability/FavorabilityDetailsItem', gap: 4, w: 612, h: 560 }), { pad: 10 }),
]);
