/** Where the things that the draws take come from. A way's id is also its skip id. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

export const way = { jigsaw: 4201 } as const;

export const rows: Rows = {
  gainWayConfig: [wayTo(way.jigsaw, '拼图任务', { activityId: ActivityCMD.LEXIANGPINTU })],
};
