/*
 * Lays out the popup for choosing materials, with the sum of the chosen experience in its foot.
 */
import { button, inset, label, list, popup } from '../../kit/index.ts';

export default popup(
  {
    title: '选择材料',
    w: 704,
    h: 860,
    foot: [label('x_chosen', '已选经验 +128000', 'heading'), button('x_okBtn', 'yellow', '确定')],
  },
  [inset(list('x_list', { cell: 'Artifact/ArtifactSelectItem', gap: 4, empty: '没有可用的强化材料' }), { pad: 5 })],
);
