/*
 * Lists the stages and the daily tasks in two panels that share one kind of row. A row carries
 * only an id and a kind and reads the rest from `ActivityDWService` when it is drawn. A claim goes
 * to the service, whose message after the reply makes the panel fetch its list again, newly
 * sorted.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ActivityDWAwardItemBaseItem } from '../../cells.ts';
import { type GoalKind, goalKind } from './ActivityDWService.ts';

const festival = () => getInstance2('ActivityDWService');

class Goal extends ActivityDWAwardItemBaseItem<{ id: number; type: GoalKind }> {
  override dataChange({ id, type }: { id: number; type: GoalKind }): void {
    const task = festival().getTaskConfigById(id, type);
    // Serves for claiming, going and explaining alike, because `getStAward` looks at the state
    // itself: it sends a request, shows a tip, or names the task and jumps to its `skip`.
    const act = () => festival().getStAward(id, type);
    showClaim(this.claim, {
      title: task?.name ?? '',
      award: task?.award ?? '',
      progress: [festival().getNumById(id, type), festival().getTaskNumById(id, type)],
      state: festival().getState(id, type),
      claim: act,
      go: task?.skip ? act : undefined,
      explain: act,
    });
  }
}

/** The awards of the stages. */
export class ActivityDWStAward extends smallPanel('Game2/ActivityDW/ActivityDWStAward') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DW_GET_STAWARD);
    this.addMessage(MsgCMD.DW_DO_TASK);
  }
  override recvMsg(): void {
    this.x_list.setData(festival().getGoals(goalKind.stage), Goal);
  }
}
registerView('ActivityDWStAward', ActivityDWStAward);

/** The tasks of the day. */
export class ActivityDWTask extends smallPanel('Game2/ActivityDW/ActivityDWTask') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DW_GET_STAWARD);
    this.addMessage(MsgCMD.DW_DO_TASK);
    // Midnight empties the progress of the daily tasks, so this list must be drawn anew. Stages
    // keep theirs.
    this.addMessage(MsgCMD.DW_ZERO_REFRESH);
  }
  override recvMsg(): void {
    this.x_list.setData(festival().getGoals(goalKind.task), Goal);
  }
}
registerView('ActivityDWTask', ActivityDWTask);
