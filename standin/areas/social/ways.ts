/** Where red beans and love points come from. */
import type { Rows } from '../../area.ts';

export const rows: Rows = {
  gainWayConfig: [
    { id: 1901, text: '情缘副本', skipId: 1901, systemOpenId: 40 },
    { id: 1902, text: '好友互赠', skipId: 202, systemOpenId: 24 },
  ].map((way) => ({ ...way, icon: 'image/gainWay/gift.png', recommend: 1, showAward: '0' })),
};
