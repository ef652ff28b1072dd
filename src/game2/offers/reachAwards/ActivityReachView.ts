/*
 * Lists the reach awards with their progress and a button to claim or to go to the task. Each
 * message rebuilds all rows from the service, so the page keeps no state of its own. A claim comes
 * back the same way: taskDraw sends it, and the message after the reply draws the list again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { ActivityListPage } from '../../../game/activity/ActivityListPage.ts';
import { targetOf } from '../../../game/activity/tallies.ts';
import { GainItem } from '../../../game/offers/heroGain/GainItem.ts';

const service = () => getInstance2('ActivityReachService');

/** The page of the awards for reached targets. */
export class ActivityReachView extends ActivityListPage {
  override init(): void {
    this.showPoster('ActivityReach/img_reach_bg.png');
    // Fills the list at once, because the messages only tell of later changes.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_REACH_TASK_SUCC);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const claims = service()
      .getArr()
      .map((row) => {
        // A task that is missing from the table gives an empty title and a skip of 0, and with 0
        // the row gets no way to go.
        const { name = '', conditionNum = '', skip = 0 } = Table.get('taskConfig', row.taskId) ?? {};
        return {
          id: row.id,
          title: name,
          award: row.award,
          progress: [service().getTaskSpeed(row.taskId), targetOf(conditionNum)] as const,
          state: service().getStateOf(row),
          claim: () => service().taskDraw(row),
          go: skip > 0 ? () => getInstance('PackService').jumpView(skip) : undefined,
        };
      });
    this.showRows(claims, GainItem);
  }
}
registerView('ActivityReachView', ActivityReachView);
