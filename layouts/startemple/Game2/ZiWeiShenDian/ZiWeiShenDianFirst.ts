import { inset, list, popup, tabs } from '../../../kit/index.ts';

/** First clears of the temples, or of the bosses, with an award for everybody. */
export default popup({ title: '首通奖励', w: 704, h: 960, tabs: tabs('x_tab', ['中天神殿', '南斗神殿', '北斗神殿']) }, [
  inset(list('x_list', { cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianFirstList', gap: 6, empty: '暂无首通奖励' }), {
    pad: 14,
  }),
]);
