import { button, group, inset, label, list, popup } from '../../kit/index.ts';

/** Relics or war souls that can be recycled, and what the ticked ones give. */
export default popup(
  { title: '回收', w: 704, foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'red', '确定')] },
  [
    inset(list('x_list', { cell: 'Artifact/ArtifactRecoverItem', gap: 4, w: 622, h: 500 }), { pad: 5 }),
    label('x_titLab', '转换结果', 'heading'),
    inset(
      group(
        [
          list('x_addList', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 12, x: 0, y: 0, w: 600, h: 94 }),
          label('x_emptyLab', '勾选后在此预览所得', { tone: 'minor', align: 'center', x: 0, y: 37, w: 600 }),
        ],
        { w: 600, h: 94 },
      ),
      { pad: 16 },
    ),
  ],
);
