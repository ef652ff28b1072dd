/** Draws a `taskRow` of `layouts/shared/`. */
import { getInstance } from '../../../core/registry.ts';
import type { Image } from '../../../engine/Image.ts';
import { Tools } from '../../../ui/Tools.ts';
import { type ClaimAction, type ClaimNodes, showClaimButton } from '../../common/claimRow.ts';
import { pairOf, TaskDataMsg } from '../../common/conditions.ts';
import { fillBar } from '../progressBar.ts';
import type { TaskRow } from './records.ts';

export const TASK_BAR = 208;

interface TaskNodes extends ClaimNodes {
  icon: Image;
  bar: Image;
}

/** Each condition has a sign of its own. */
export const taskIcon = (condition: number): string => `Task/taskIcon${condition}.png`;

/** The way to where a task is done, for its button. */
export const wayTo = (skip: number): (() => void) | undefined =>
  skip > 0 ? () => getInstance('PackService').jumpView(skip) : undefined;

export function showTask(nodes: TaskNodes, task: TaskRow, progress: number, action: Omit<ClaimAction, 'go'>): void {
  const [have, need] = shownProgress(task, progress, action.state !== 'unreached');
  nodes.icon.skin = taskIcon(task.taskCondition);
  nodes.title.text = task.name;
  nodes.awards.show(task.award);
  nodes.progress.text = `${Tools.digitalConversion(have)}/${Tools.digitalConversion(need)}`;
  fillBar(nodes.bar, TASK_BAR, have, need);
  showClaimButton(nodes, { ...action, go: wayTo(task.skip) });
}

function shownProgress(task: TaskRow, progress: number, isReached: boolean): [have: number, need: number] {
  // The target of a secret realm is its id, not a count.
  if (task.taskCondition === TaskDataMsg.SECERT_CLASS) return [Number(isReached), 1];
  const [, need] = pairOf(task.conditionNum);
  return [isReached ? need : Math.min(progress, need), need];
}
