/** Tells tasks, the totem and other features of dispatches. */
import { getInstance } from '../../../core/registry.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import type { BountyInfo } from './missions.ts';

const TOTEM_COUNTER = 7;
/** The number that dispatches have in the events that reward everyday features. */
export const DISPATCHES = 2;

export function tellStarts(missions: readonly BountyInfo[]): void {
  const [tasks, week] = [getInstance('TaskDataManger'), getInstance('TargetSevenDayService')];
  for (const { quality } of missions) {
    tasks.isSucceed(TaskDataMsg.WEIPAI_QCOUNT, quality);
    week.setTaskMsg(targetType.dispatchOfQuality, 1, false, quality);
  }
  week.setTaskMsg(targetType.dispatch, missions.length);
  tasks.isSucceed(TaskDataMsg.WEIPAI_COUNT, missions.length);
  getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.WEIPAI_COUNT, missions.length);
  getInstance('SacrificeNumService').setSpeed(DISPATCHES, missions.length);
}

/** Has to be called before the missions leave the board, because the totem looks them up there. */
export const tellEnds = (ids: readonly number[]): void =>
  getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1, ids);

export const tellRefresh = (): void => getInstance('TargetSevenDayService').setTaskMsg(targetType.dispatchRefresh, 1);
