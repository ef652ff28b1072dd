/** Where the points of the passes come from. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';

/** Ids of `gainWayConfig`, for the `source` of the points. */
export const way = {
  tasks: 4101,
  trials: 4102,
  heroPass: 4103,
  contests: 4104,
  mergeSignIn: 4105,
  ladder: 4107,
  reachAwards: 4108,
} as const;

/**
 * `more` holds the optional field that ties a row to a system or to an activity. It is spread
 * last, so it wins over the defaults.
 */
const row = (id: number, text: string, skipId: number, more: { systemOpenId?: number; activityId?: number } = {}) => ({
  id,
  text,
  skipId,
  icon: 'image/gainWay/event.png',
  recommend: 1,
  showAward: '0',
  ...more,
});

/**
 * Each id in `way` needs a row here, because currencies refer to it in their `source`. `skipId`
 * equals the id except for the ladder, which has id 4107 and skips to 204.
 */
export const rows: Rows = {
  gainWayConfig: [
    row(way.tasks, '活跃宝箱', 4101, { systemOpenId: 21 }),
    row(way.trials, '遁甲试炼', 4102, { systemOpenId: 29 }),
    row(way.heroPass, '英杰战令任务', 4103, { activityId: ActivityCMD.YINGJIEWARMAKES }),
    row(way.contests, '王座之战', 4104, { systemOpenId: 53 }),
    row(way.ladder, '跨服天梯', 204, { systemOpenId: 54 }),
    row(way.mergeSignIn, '合服签到', 4105, { activityId: ActivityCMD.SERVER_INTEGRATE_SIGN }),
    row(way.reachAwards, '达标有礼', 4108, { activityId: ActivityCMD.DABIAOJIANGLI }),
  ],
};
