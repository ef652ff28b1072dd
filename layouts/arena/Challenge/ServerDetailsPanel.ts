/*
 * Lists contests between servers in a pop-up, over a note that the world level is worked out from
 * the server's top 50 players.
 */
import { darkPlate, flatList, group, label, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '跨服详情' }, w: 640 }, [
  group(
    [
      darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
      flatList('x_kFList', { cell: 'Challenge/ServerDetailsItem', gap: 2, w: 488, centerX: 0, top: 16, bottom: 16 }),
    ],
    { w: 0, h: 610 },
  ),
  label('x_rule', '世界等级由本服等级排名前50名玩家计算', { style: 'minor', align: 'center' }),
]);
