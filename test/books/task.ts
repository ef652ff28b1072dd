/*
 * Reports progress in tasks, activeness, seven-day targets and login awards. Tasks pass through
 * lineOf, which reduces a record to an id and either a state or a number, while the other entries
 * read their services directly.
 */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { countOf } from '../../src/game/activity/tallies.ts';
import { meaningOf, TaskDataMsg } from '../../src/game/common/conditions.ts';
import { targetType } from '../../src/game/task/sevenDays/targets.ts';
import type { TaskRecord } from '../../src/game/task/tasks/records.ts';
import { ActivityCMD } from '../../src/ui/activity/ActivityCMD.ts';
import type { ClientBooks } from '../support/books.ts';

/**
 * Makes an [id, value] pair for the record built in tasks. A task without a config gets the id -1,
 * so several of them would share one key and the last would win.
 */
function lineOf({ config, award, now_num, target }: TaskRecord) {
  const condition = config?.taskCondition;
  // Only conditions that mean an amount or a quality show a number, and DAY_LOGIN is excluded even
  // so.
  const isCompared =
    condition && ['amount', 'quality'].includes(meaningOf(condition)) && condition !== TaskDataMsg.DAY_LOGIN;
  // A claimed award hides the count. Otherwise progress stops at the target, so 12 of 10 shows as
  // 10, and a task that isn't compared is just open.
  return [config?.id ?? -1, award ? 'claimed' : isCompared ? Math.min(now_num, target) : 'open'];
}

/** A difference mostly means that the client counts a deed for tasks, but the stand-in's answer doesn't call `did`. */
export const books: ClientBooks = {
  tasks() {
    const { taskMain, branchArr, dailyArr, weekArr } = getInstance('TaskService');
    return Object.fromEntries([taskMain, ...branchArr, ...dailyArr, ...weekArr].map(lineOf));
  },
  activeness() {
    const { active, weekActive, activeBoxArr } = getInstance('TaskService');
    return [active, weekActive, activeBoxArr.toSorted()];
  },
  sevenDayTargets() {
    const targets = getInstance('TargetSevenDayService');
    // The text keeps a finished event apart from one that runs with no progress.
    if (!targets.runningIds().length) return 'over';
    const activityId = Table.find('activityConfig', 'activityType', ActivityCMD.QIRIMUBIAO)?.id;
    const counts = targets.stateOf(activityId)?.sevendayTaskNumMap;
    const types = Table.getAll('activitySevendayConfig').map(({ type }) => type);
    // Checkpoint targets are left out of the counts. A type that stands in several rows ends up as
    // one key.
    const compared = types.filter((type) => type !== targetType.checkpoint);
    return {
      score: targets.getComple(activityId),
      counts: Object.fromEntries(compared.map((type) => [type, countOf(counts, type)])),
    };
  },
  tenDays() {
    const logins = getInstance('TenDayLoginService');
    // Gives the number of claimed rows, not which ones they are.
    return logins.getShowArr().filter((row) => logins.stateOf(row) === 'claimed').length;
  },
  onlineAwards: () => getInstance('OnlineRewardsService').receiveMsg,
};
