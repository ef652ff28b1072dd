/*
 * Builds the popup for finding team mates: three tabs, a search row, a framed area for results and
 * three buttons below. The results area holds a list and a scroll panel over one another, and
 * neither starts hidden, so one has to be hidden for the other to be seen alone.
 */
import { box, button, group, hbox, inset, label, list, popup, row, scroll, tabs, vbox } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;

const search = row(
  [typingField('x_input', '输入玩家名称', { w: 0, h: 54, max: 12 }), button('x_sousuobtn', 'blue', '搜索')],
  { left: 0, right: 0, top: 0, w: 0, h: 54 },
);
/**
 * x_panelBox starts empty and stacks its entries in a column 636 wide. The words for an empty
 * result start hidden.
 */
const lists = inset(
  group(
    [
      list('x_list', { cell: 'TeamArena/TeamArenaHallList1', gap: 4, ...whole }),
      scroll('x_panel', [vbox('x_panelBox', [], { gap: 4, w: 636 })], whole),
      label('x_hide2', '暂无自由玩家', { style: 'minor', align: 'center', top: 260, hidden: true }),
    ],
    { w: 0, h: 0 },
  ),
  { pad: 8 },
);
/**
 * One set serves all three tabs, in the row under the results, where the list box leaves 70 pixels
 * free.
 */
const buttons = [
  button('x_haoyouzhandui', 'blue', '空闲好友'),
  button('x_shuaxin', 'green', '刷新'),
  button('x_jujue', 'red', '全部拒绝'),
];

/** Free players, teams, and who asks or is asked to join. */
export default popup(
  {
    title: '组队大厅',
    w: 704,
    h: 960,
    tabs: tabs('x_btn', ['自由玩家', '玩家战队', '申请信息'], { label: 'x_btnTxt' }),
  },
  [
    box(
      '',
      [
        box('x_hbox1', [search], { left: 0, right: 0, top: 14, w: 0, h: 54 }),
        box('x_listBox', [lists], { left: 0, right: 0, top: 80, bottom: 70, w: 0, h: 0 }),
        hbox('', buttons, { centerX: 0, bottom: 4, gap: 40 }),
      ],
      { w: 0, h: 0 },
    ),
  ],
);
