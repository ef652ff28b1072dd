import { button, group, hbox, inset, label, list, popup, tabs } from '../../../kit/index.ts';

/** Gifts among friends: those that the player may give, and those that wait for him. */
export default popup({ title: '好友赠礼', w: 704, h: 920, tabs: tabs('x_tab', ['赠送好友', '领取赠礼']) }, [
  group(
    [
      inset(list('x_list', { cell: 'Game2/FourFood/FourFoodGGItem', gap: 4, empty: '暂时没有好友' }), {
        pad: 12,
        left: 0,
        right: 0,
        top: 0,
        bottom: 96,
      }),
      label('x_left', '今日还可赠送：5/5', { style: 'strong', left: 20, bottom: 46 }),
      hbox(
        'x_getBox',
        [button('x_buyBtn', 'blue', '购买'), button('x_allBtn', 'yellow', '一键领取', { dot: 'x_allRed' })],
        { right: 20, bottom: 28, gap: 24, hidden: true, sample: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
