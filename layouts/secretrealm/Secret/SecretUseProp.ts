/*
 * Asks how many of an item to use: the item with the amount held, then its effect and a row in
 * which the count is picked.
 */
import { button, column, hbox, inset, itemIcon, label, popup, row } from '../../kit/index.ts';
import { countRow } from '../../shared/countPicker.ts';

/**
 * Tells countRow which node names to give its four buttons and its number field.
 */
const names = { least: 'x_minBtn', less: 'x_btn1', input: 'x_numLab', more: 'x_btn2', most: 'x_maxBtn' };

export default popup(
  {
    title: { as: 'x_lab0', text: '使用' },
    w: 640,
    foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')],
  },
  [
    row(
      [
        itemIcon('x_iconUi'),
        column([
          label('x_name', '寻踪香', 'name'),
          hbox('', [label('x_txLab', '持有数量', 'caption'), label('x_txLab1', '128万', 'strong')], { gap: 10 }),
        ]),
      ],
      { h: 94, gap: 20 },
    ),
    inset(
      column([
        label('x_effect', '秘境收益 +50%，每支持续60分钟', { align: 'center' }),
        countRow({ names, centerX: 0 }),
      ]),
    ),
  ],
);
