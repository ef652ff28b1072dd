/*
 * Shows the records of draws; both tabs share a single list.
 */
import { inset, list, popup, tabs } from '../../kit/index.ts';

export default popup({ title: '大奖记录', w: 640, h: 700, tabs: tabs('x_btn', ['全服记录', '个人记录']) }, [
  inset(list('x_list', { cell: 'AntiHeavenWarSoul/AntiHeavenWarSoulRecordItem', gap: 10, empty: '暂无全服记录' }), {
    pad: 15,
  }),
]);
