/** Where red beans and love points come from. */
import type { Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

const GIFT = 'image/gainWay/gift.png';

export const rows: Rows = {
  gainWayConfig: [
    wayTo(1901, '情缘副本', { systemOpenId: 40, icon: GIFT }),
    wayTo(1902, '好友互赠', { skipId: 202, systemOpenId: 24, icon: GIFT }),
  ],
};
