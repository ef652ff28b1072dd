/*
 * Builds a popup with a grid of online rewards and, under it, the time to the next one.
 */
import { button, flatList, group, hbox, inset, label, popup } from '../../kit/index.ts';

/**
 * The height of 294 holds exactly two rows: 2 * 140 + 14.
 */
export default popup({ title: '在线奖励', w: 640, foot: [button('x_okBtn', 'yellow', '一键领取')] }, [
  inset(flatList('x_list', { cell: 'OnlineRewards/OnlineRewardsList', columns: 4, gap: 8, gapY: 14, h: 294 })),
  group(
    [
      hbox(
        'x_box',
        [label('x_nextLab', '下个奖励：', 'heading'), label('x_time', '00:00:00', { style: 'good', size: 22 })],
        { centerX: 0, y: 4 },
      ),
    ],
    { w: 0, h: 30 },
  ),
]);
