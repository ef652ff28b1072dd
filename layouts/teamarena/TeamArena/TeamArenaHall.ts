import {
  box,
  button,
  column,
  group,
  hbox,
  inset,
  label,
  list,
  popup,
  row,
  scroll,
  tabs,
  vbox,
} from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;

/** Free players, teams, and who asks or is asked to join. */
export default popup(
  {
    title: '组队大厅',
    w: 704,
    h: 960,
    tabs: tabs('x_btn', ['自由玩家', '玩家战队', '申请信息'], { label: 'x_btnTxt' }),
  },
  [
    column(
      [
        box(
          'x_hbox1',
          [
            row(
              [typingField('x_input', '输入玩家名称', { w: 0, h: 54, max: 12 }), button('x_sousuobtn', 'blue', '搜索')],
              {
                left: 0,
                right: 0,
                w: 0,
                h: 54,
              },
            ),
          ],
          { w: 0, h: 64 },
        ),
        inset(
          group(
            [
              list('x_list', { cell: 'TeamArena/TeamArenaHallList1', gap: 4, ...whole }),
              scroll('x_panel', [vbox('x_panelBox', [], { gap: 4, w: 636 })], whole),
              label('x_hide2', '暂无自由玩家', { style: 'minor', align: 'center', top: 260, hidden: true }),
            ],
            { w: 0, h: 0 },
          ),
          { pad: 8 },
        ),
        group(
          [
            hbox(
              '',
              [
                button('x_haoyouzhandui', 'blue', '空闲好友'),
                button('x_shuaxin', 'green', '刷新'),
                button('x_jujue', 'red', '全部拒绝'),
              ],
              { centerX: 0, top: 0, gap: 40 },
            ),
          ],
          { w: 0, h: 60 },
        ),
      ],
      { gap: 12, w: 0, h: 0 },
    ),
  ],
);
