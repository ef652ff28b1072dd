/** What the events of `triggerEventConfig` start, and when that can be shown. */
import { getInstance } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';
import { guideIdOf, starts, trigger } from './GuideCMD.ts';
import type { Step } from './steps.ts';

export type TriggerRow = Readonly<Row<'triggerEventConfig'>>;
/** An event, and the step reached in the guide that it has started. */
export type State = readonly [triggerType: number, triggerParam: number, step: number];

const IN_FIGHT: readonly number[] = [trigger.checkpointFight, trigger.fightOpening, trigger.fightRound];
const OF_CHECKPOINT: readonly number[] = [trigger.checkpointCleared, ...IN_FIGHT];

export const isInFight = (type: number): boolean => IN_FIGHT.includes(type);
/** Events that happen whatever the guide shows. All others are the end of what it shows. */
export const comesFromOutside = (type: number): boolean => type === trigger.levelUp || OF_CHECKPOINT.includes(type);

/** The state to which an event leads; `row` is that of what it ends. */
export function stateAfter(type: number, row: TriggerRow | undefined, checkpoint: number): State | undefined {
  if (type === trigger.login) return [trigger.firstEntry, 0, 0];
  if (type === trigger.levelUp) return [type, getInstance('UserDataModel').userLv, 0];
  if (type === trigger.checkpointCleared) return [type, Math.max(checkpoint - 1, 1), 0];
  return OF_CHECKPOINT.includes(type) ? [type, checkpoint, 0] : row && [type, row.typeId, 0];
}

/** Where a row's guide points; nothing for a story, and for a guide that has no further step. */
export const stepsOf = ({ type, typeId }: TriggerRow, step: number): readonly Step[] | undefined =>
  type === starts.guide ? getInstance('GuideController').info[guideIdOf(typeId, step)] : undefined;

/** It has no sense outside the fight that the player watches. */
export function isOfFight([type, , step]: State, row: TriggerRow): boolean {
  if (row.type !== starts.guide) return isInFight(type);
  return stepsOf(row, step)?.every(({ isWay }) => !isWay) ?? false;
}

/** In a fight only what belongs to it, all else outside and once its way is open. A guide without steps just ends. */
export function canRun(state: State, row: TriggerRow): boolean {
  if (isOfFight(state, row) !== getInstance('GuideController').getIsFight()) return false;
  return row.type !== starts.guide || (stepsOf(row, state[2])?.every(({ isOpen }) => isOpen?.() ?? true) ?? true);
}
