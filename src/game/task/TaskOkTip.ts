import { TxtContents as T } from '../../core/texts.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';

/** Which list a finished task stands in. */
export const taskKind = { daily: 1, branch: 3, realm: 7 } as const;

function wordsFor(kind: number): string {
  if (kind === taskKind.realm) return T.TASK_OK_REALM;
  return kind === taskKind.branch ? T.TASK_OK_BRANCH : T.TASK_OK;
}

/** Tells the player that a task is done. */
export const TaskOkTip = {
  refresh(kind: number, name: string): void {
    TipsControl.show(fillIn(wordsFor(kind), [name]));
  },
};
