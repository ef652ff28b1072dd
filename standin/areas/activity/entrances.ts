import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures, Rows } from '../../area.ts';

type Entrance = readonly [word: string, sign: string, activity: number, day?: number];

/** In rows below the top bar, from right to left. */
const rowed: readonly Entrance[] = [
  ['福利', 'locked-chest:gold', ActivityCMD.CONTINUOUS],
  ['战力', 'crossed-swords:steel', ActivityCMD.POWERGIFT, 2],
  ['战令', 'medal:gold', ActivityCMD.HEAVENWARTOKEN, 3],
  ['礼包', 'ticket:gold', ActivityCMD.RILIBAO],
  ['寻宝', 'treasure-map:paper', ActivityCMD.XUNBAO, 5],
];
/** In the column on the right, from top to bottom. */
const stacked: readonly Entrance[] = [
  ['首充', 'present:gold', ActivityCMD.SHOU_CHONG],
  ['签到', 'calendar:paper', ActivityCMD.QIAN_DAO],
  ['基金', 'two-coins:gold', ActivityCMD.LEVEL_FUND, 2],
  ['月卡', 'moon:gold', ActivityCMD.MONTHCARD, 3],
];
const entrances = [...rowed.map((it) => [1, it] as const), ...stacked.map((it) => [2, it] as const)];

const icon = (activity: number): string => `image/activity/activity_icon${activity}.png`;

export const rows: Rows = {
  activityShowConfig: entrances.map(([type, [, , activity, day]], i) => ({
    id: i + 1,
    type,
    site: i + 1,
    image: icon(activity),
    entranceId: String(activity),
    checkpointId: 1,
    conditionNum: day ? `1:${day}` : '0',
  })),
  activityShowIdConfig: entrances.map(([, [, , activity]]) => ({ id: activity, activityId: String(activity) })),
};

export const pictures: Pictures = Object.fromEntries(
  entrances.map(([, [word, sign, activity]]) => [icon(activity), { word, sign }]),
);
