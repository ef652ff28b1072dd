/*
 * Shows a list of tasks with their progress and a button to claim the award or to go where the
 * task is done. The tasks come from the keeper that is handed in as the panel's data, so the panel
 * isn't tied to one service for them. Messages only say that something has changed; recvMsg then
 * builds all rows anew from the keeper.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { targetOf } from '../tallies.ts';
import type { DrawTask, DrawTaskService, TaskState } from '../tasks/DrawTaskService.ts';

type Keeper = DrawTaskService<TaskState>;

class ActivTreaTaskItem extends sceneItem('ActivTreasure/ActivTreaTaskItem')<{ keeper: Keeper; task: DrawTask }> {
  override dataChange({ keeper, task }: this['data']): void {
    showClaim(this.claim, {
      title: task.name,
      award: task.award,
      progress: [keeper.getTaskSpeed(task.type), targetOf(task.num)],
      state: keeper.getTaskState(task),
      claim: () => keeper.taskDraw(task),
      go: () => getInstance('PackService').jumpView(task.skipId),
    });
  }
}

/** The tasks that earn the things that a draw costs. */
export class ActivTreaTask extends smallPanel('ActivTreasure/ActivTreaTask')<Keeper> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TREA_TASK_GETMSG);
    this.addMessage(MsgCMD.ACTIV_TREA_TASK);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Asks only after the messages have been added, so that the panel already listens when the
    // reply is announced.
    this.data.taskGetMsg();
  }
  override initData(keeper: Keeper): void {
    this.x_title.text = spaced(keeper.taskTitle);
  }
  override recvMsg(): void {
    // A row gets nothing but its own data, so the keeper travels with each task.
    const rows = this.data.getTaskArr().map((task) => ({ id: task.id, keeper: this.data, task }));
    EuiUtil.setListData(this.x_list, ActivTreaTaskItem, rows);
  }
}
registerView('ActivTreaTask', ActivTreaTask);
