/*
 * Shows an activity's tasks as rows with progress, award and a claim button. The page asks the
 * service for the state and rebuilds its list when that arrives or changes; each row also redraws
 * itself when a claim or a feed report is announced. All state lives in the service, so rows read
 * it afresh on every draw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { ActivityTaskItemBaseItem } from '../../../ui/cells.ts';
import { showClaim } from '../../common/claimRow.ts';
import { ActivityListPage } from '../ActivityListPage.ts';
import { targetOf } from '../tallies.ts';
import type { ActivityTaskRow } from './ActivityTaskService.ts';

const tasks = () => getInstance('ActivityTaskService');

class ActivityTaskItem extends ActivityTaskItemBaseItem<ActivityTaskRow> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TASK_DRAW);
  }
  override recvMsg(): void {
    // The message can reach a row that has no data yet.
    if (this.data) this.dataChange(this.data);
  }
  override dataChange(row: ActivityTaskRow): void {
    const { name = '', award = '', conditionNum = '', skip = 0 } = Table.get('taskConfig', row.taskId) ?? {};
    // For a condition "4:20" with a count of 7, the progress is 7 of 20.
    showClaim(this.claim, {
      title: name,
      award,
      progress: [tasks().getTaskSpeed(row.taskId), targetOf(conditionNum)],
      state: tasks().getTaskState(row),
      claim: () => tasks().taskDraw(row),
      go: skip > 0 ? () => getInstance('PackService').jumpView(skip) : undefined,
    });
  }
}

/** The page with the tasks of an activity. */
export class ActivityTask extends ActivityListPage {
  override init(): void {
    this.showPoster('ActivityTask/img_act_task_01.jpg');
    // Draws what is already known, without waiting for the answer.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TASK_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Asked for after the listeners are in place, so the answer's message finds them.
    tasks().getMsg();
  }
  override recvMsg(): void {
    this.showRows(tasks().getArr(), ActivityTaskItem);
  }
}
registerView('ActivityTask', ActivityTask);
