/** Where the things that the draws take come from. A way's id is also its skip id. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';

export const way = { jigsaw: 4201, cardFlop: 4202 } as const;

const row = (id: number, text: string, activityId: number) => ({
  id,
  text,
  activityId,
  skipId: id,
  icon: 'image/gainWay/event.png',
  recommend: 1,
  showAward: '0',
});

export const rows: Rows = {
  gainWayConfig: [
    row(way.jigsaw, '拼图任务', ActivityCMD.LEXIANGPINTU),
    row(way.cardFlop, '幸运翻牌', ActivityCMD.LUCKYCARD),
  ],
};
