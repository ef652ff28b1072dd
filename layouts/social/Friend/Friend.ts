/*
 * Lays out the friends popup, whose four tabs share one list. Two sets of buttons occupy the same
 * foot: the one for managing friends is visible at first, and the one for answering requests is
 * hidden. The friend count lies outside both, so it stays when they are swapped, while the love
 * points belong to the first set and vanish with it.
 */
import { box, button, inset, list, popup, row, tabs } from '../../kit/index.ts';
import { friendCount, lovePoints } from '../../shared/lovePoints.ts';

/**
 * The list box stops at 116, which leaves 8 free above this 108 high foot.
 */
const foot = { left: 0, right: 0, bottom: 0, w: 0, h: 108 } as const;

export default popup(
  { title: '好友', w: 704, h: 920, tabs: tabs('x_tab', ['我的好友', '跨服好友', '申请列表', '黑名单']) },
  [
    box(
      '',
      [
        box(
          'x_listBox',
          [inset(list('x_list', { cell: 'Friend/FriendList', gap: 4, empty: '暂时没有好友' }), { pad: 12 })],
          {
            left: 0,
            right: 0,
            top: 0,
            bottom: 116,
            w: 0,
            h: 0,
          },
        ),
        friendCount({ left: 20, bottom: 81 }),
        box(
          'x_topBox',
          [
            lovePoints({ right: 20, top: 0 }),
            row(
              [
                button('x_deleteBtn', 'red', '删除好友'),
                button('x_addBtn', 'blue', '添加好友'),
                button('x_giveBtn', 'yellow', '一键赠领', { dot: 'x_redImg3' }),
              ],
              { centerX: 0, bottom: 8, gap: 36 },
            ),
          ],
          foot,
        ),
        box(
          'x_applyBox',
          [
            row([button('x_keyBtn1', 'red', '一键拒绝'), button('x_keyBtn2', 'yellow', '一键同意')], {
              centerX: 0,
              bottom: 8,
              gap: 60,
            }),
          ],
          { ...foot, hidden: true },
        ),
      ],
      { w: 0, h: 0 },
    ),
  ],
);
