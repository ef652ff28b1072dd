import { button, flatList, hbox, inset, label, popup } from '../../../kit/index.ts';

/** The player chooses which parts are used up. */
export default popup(
  {
    title: { as: 'x_title', text: '选择部件' },
    w: 640,
    foot: [button('x_autoBtn', 'blue', '一键添加'), button('x_selectBtn', 'yellow', '确定')],
  },
  [
    hbox('', [label('x_lab1', '已选数量', 'caption'), label('x_numLab', '2/3', 'heading')], { gap: 10 }),
    inset(
      flatList('x_list', {
        cell: 'Game2/ApplianceNuHC/ApplianceNuComSelItem',
        columns: 5,
        gap: -6,
        gapY: 0,
        w: 536,
        h: 336,
      }),
      { pad: 12 },
    ),
  ],
);
