import { ActivityCMD, isAnnounced } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures, Rows } from '../../area.ts';
import { CUMULATIVE, DAY_CUMULATIVE, DAY_GIFTS, FOSTER_GIFTS, SPENDING, TREASURE } from '../recharge/calendar.ts';
import { checkpointOf } from './listing.ts';

type Entrance = readonly [word: string, sign: string, activity: number, day?: number];

/** In rows below the top bar, from right to left. */
const rowed: readonly Entrance[] = [
  ['福利', 'locked-chest:gold', ActivityCMD.CONTINUOUS],
  ['战力', 'crossed-swords:steel', ActivityCMD.POWERGIFT, 2],
  ['战令', 'medal:gold', ActivityCMD.JINGJIEORDER, 3],
  ['礼包', 'ticket:gold', ActivityCMD.RILIBAO],
  ['抽卡', 'tally:steel', ActivityCMD.WUXIANCHOU],
  ['寻宝', 'treasure-map:paper', ActivityCMD.XUNBAO, 5],
  ['攻略', 'open-book:paper', ActivityCMD.GONGLUE],
];
/** In the column on the right, from top to bottom. */
const stacked: readonly Entrance[] = [
  ['首充', 'present:gold', ActivityCMD.SHOU_CHONG],
  ['签到', 'calendar:paper', ActivityCMD.QIAN_DAO],
  ['基金', 'two-coins:gold', ActivityCMD.LEVEL_FUND, 2],
  ['月卡', 'moon:gold', ActivityCMD.MONTHCARD, 3],
];
const entrances = [...rowed.map((it) => [1, it] as const), ...stacked.map((it) => [2, it] as const)];

/** The further tabs in the window of an entrance. */
const beside: Record<number, readonly number[]> = {
  [ActivityCMD.CONTINUOUS]: [CUMULATIVE, DAY_CUMULATIVE, SPENDING, TREASURE],
  [ActivityCMD.JINGJIEORDER]: [ActivityCMD.HIGHTJINGJIEORDER, ActivityCMD.SUPERJINGJIEORDER],
  [ActivityCMD.RILIBAO]: [DAY_GIFTS, FOSTER_GIFTS],
  [ActivityCMD.MONTHCARD]: [ActivityCMD.RECHARGE, ActivityCMD.VIP, ActivityCMD.DIJINQUAN],
};
/** The further sub-tabs inside a tab. */
const inside: Record<number, readonly number[]> = {
  [ActivityCMD.LEVEL_FUND]: [ActivityCMD.LEVEL_FUND_HIGHT],
  [ActivityCMD.RILIBAO]: [ActivityCMD.ZHOULIBAO, ActivityCMD.YUELIBAO],
};
const tabsOf = (activity: number): number[] => [activity, ...(beside[activity] ?? [])];
/** Announced activities bring their rows themselves. */
const builtIn = entrances.flatMap(([, [, , activity]]) => tabsOf(activity)).filter((id) => !isAnnounced(id));

const icon = (activity: number): string => `image/activity/activity_icon${activity}.png`;

export const rows: Rows = {
  activityShowConfig: entrances.map(([type, [word, , activity, day]], i) => ({
    id: i + 1,
    type,
    site: i + 1,
    image: icon(activity),
    entranceId: tabsOf(activity).join('#'),
    checkpointId: checkpointOf(word),
    conditionNum: day ? `1:${day}` : '0',
  })),
  activityShowIdConfig: builtIn.map((id) => ({ id, activityId: [id, ...(inside[id] ?? [])].join('#') })),
};

export const pictures: Pictures = Object.fromEntries(
  entrances.map(([, [word, sign, activity]]) => [icon(activity), { word, sign }]),
);
