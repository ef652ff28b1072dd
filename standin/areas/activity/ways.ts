/** Where the tips of the draw items lead. A way's id and skip id are the id of its item. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

export const rows: Rows = {
  gainWayConfig: [
    wayTo(1501, '宝库商店', { activityId: ActivityCMD.TREASURE_SHOP }),
    wayTo(1502, '登录有礼', { activityId: ActivityCMD.DENGLUJIANGLI }),
  ],
};
