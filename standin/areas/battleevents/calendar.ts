/** The events with battles. When the stand-in starts, they have been running for three days. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { DRAFT_RELAY, WAVES } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';

export const { rows, pictures } = announced(
  [
    { id: DRAFT_RELAY, type: ActivityCMD.TIANXIABUWU, name: '天下布武', word: '布武', sign: 'sword-brandish:fire' },
    { id: WAVES, type: ActivityCMD.XIANJIEMIZONG, name: '仙界迷踪', word: '迷踪', sign: 'big-wave:blue' },
  ],
  { daysAgo: 3, days: 14 },
);
