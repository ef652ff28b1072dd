/** Where the tips of the draw items lead. A way's id and skip id are the id of its item. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';

export const rows: Rows = {
  gainWayConfig: [
    { id: 1501, text: '宝库商店', activityId: ActivityCMD.TREASURE_SHOP },
    { id: 1502, text: '登录有礼', activityId: ActivityCMD.DENGLUJIANGLI },
  ].map((way) => ({ ...way, skipId: way.id, icon: 'image/gainWay/event.png', recommend: 1, showAward: '0' })),
};
