/*
 * A popup to choose a formation. The list shows two full rows: 2 * 194 + 12 = 400.
 */
import { button, inset, list, popup, text } from '../../kit/index.ts';

export default popup({ title: '选择阵型', w: 640, foot: [button('x_saveBtn', 'yellow', '启 用')] }, [
  inset(list('x_list', { cell: 'HeroDmbl/FormationIteam', columns: 3, gap: 20, gapY: 12, h: 400 })),
  text('右侧为前排。更换阵型后，英雄按原来的先后顺序入位', { style: 'minor', align: 'center' }),
]);
