/*
 * Shows the travel level, the points towards the next one and the day's tasks. Opening the page
 * draws what TravelsLvService already holds and also asks the server for fresh state; the answer
 * comes back as a message, and each message repeats the whole drawing in recvMsg.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TravelsLvTaskListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { fillBar } from '../progressBar.ts';
import type { TaskRow } from '../tasks/records.ts';
import { showTask } from '../tasks/taskRow.ts';

const FULL_BAR = 320;

const travels = () => getInstance('TravelsLvService');

class TravelsLvTaskList extends TravelsLvTaskListBaseItem<TaskRow> {
  override dataChange(task: TaskRow): void {
    // Only state and claim are given; showTask adds the way to the task from its skip id.
    const action = { state: travels().getTaskChange(task), claim: () => travels().taskGetAward(task.id) };
    showTask(this.task, task, travels().getTaskNum(task), action);
  }
}

/** The page of the travel level, with the day's tasks. */
export class TravelsLvUi extends sceneView('TravelsLv/TravelsLv') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    // The id is read at the tap and handed to the pop-up as its data.
    onTap(this.x_awardBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('TravelsLvAwardUi', this.activityId ?? 0)),
    );
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TRAVELSLV_MSG);
    this.addMessage(MsgCMD.TRAVELSVL_AWARD);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    travels().getMsg();
  }
  override recvMsg(): void {
    const points = travels().getNum();
    const needed = travels().getNextLevel()?.cantoNum;
    this.x_lv.text = `${T.YIJIEYPUJI} ${travels().getLv()} ${T.JI}`;
    // On the highest level there is no threshold. The points then serve as their own target, which
    // fills the bar; otherwise 120 points before a threshold of 250 read 120/250.
    this.x_points.text = needed === undefined ? T.MAX_LEVEL : `${points}/${needed}`;
    fillBar(this.x_bar, FULL_BAR, points, needed ?? points);
    // This dot stands for level awards only, as claimable tasks show on their own rows.
    this.x_awardRed.visible = travels().awardRed();
    this.x_list.setData(travels().showArr(), TravelsLvTaskList);
  }
}
registerView('TravelsLvUi', TravelsLvUi);
