/** Which state an event leads to, and when the story or guide of a state can be shown. */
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
/** Whether an event happens whatever the guide shows. All others are the end of a story or a guide. */
export const comesFromOutside = (type: number): boolean => type === trigger.levelUp || OF_CHECKPOINT.includes(type);

/** The state to which an event leads; `row` is that of the story or guide that it ends. */
export function stateAfter(type: number, row: TriggerRow | undefined, checkpoint: number): State | undefined {
  if (type === trigger.login) return [trigger.firstEntry, 0, 0];
  if (type === trigger.levelUp) return [type, getInstance('UserDataModel').userLv, 0];
  if (type === trigger.checkpointCleared) return [type, Math.max(checkpoint - 1, 1), 0];
  return OF_CHECKPOINT.includes(type) ? [type, checkpoint, 0] : row && [type, row.typeId, 0];
}

/** Where a row's guide points; undefined for a story, and for a guide that has no such step. */
export const stepsOf = ({ type, typeId }: TriggerRow, step: number): readonly Step[] | undefined =>
  type === starts.guide ? getInstance('GuideController').info[guideIdOf(typeId, step)] : undefined;

/** Whether a state's story or guide makes sense only in a fight that the player watches. */
export function isOfFight([type, , step]: State, row: TriggerRow): boolean {
  if (row.type !== starts.guide) return isInFight(type);
  return stepsOf(row, step)?.every(({ isWay }) => !isWay) ?? false;
}

/** Whether a state can start: what belongs to a fight only in one, and all else outside, once its features are open. */
export function canRun(state: State, row: TriggerRow): boolean {
  if (isOfFight(state, row) !== getInstance('GuideController').getIsFight()) return false;
  return row.type !== starts.guide || (stepsOf(row, state[2])?.every(({ isOpen }) => isOpen?.() ?? true) ?? true);
}
