/*
 * Popup for finding players by name or ID, with a list of suggestions below the search row. It
 * shows the same shared friend count and love points as the friends popup.
 */
import { button, group, inset, label, list, popup, row } from '../../kit/index.ts';
import { friendCount, lovePoints } from '../../shared/lovePoints.ts';
import { typingField } from '../../shared/typing.ts';

const rows = list('x_list', { cell: 'Friend/FriendOtherList', gap: 4, empty: '暂时没有可以推荐的玩家' });

/**
 * The negative side margins widen the list's ground by 16 on each side.
 */
export default popup(
  {
    title: '添加好友',
    w: 704,
    h: 960,
    foot: [button('x_giveBtn', 'blue', '刷新'), button('x_allBtn', 'yellow', '全部申请')],
  },
  [
    row([
      typingField('nameInput', '请输入玩家名称或ID', { max: 16, w: 462, h: 54 }),
      button('x_searchBtn', 'blue', '搜索'),
    ]),
    label('x_txLab', '推荐玩家', 'heading'),
    inset(rows, { pad: 12, left: -16, right: -16 }),
    group([friendCount({ left: 4, centerY: 0 }), lovePoints({ right: 4, centerY: 0 })], { w: 0, h: 34 }),
  ],
);
