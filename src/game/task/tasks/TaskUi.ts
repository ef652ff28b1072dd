/*
 * Shows the three tabs of tasks, the chests of activeness and the preview of a chest, all read
 * from `TaskService`. Opening the screen requests fresh data; each of the messages it listens to
 * then leads to `initShow`, which redraws the dots and the chosen tab completely. Claims are sent
 * from the rows and chests and become visible through the same messages. While the guide points at
 * this screen, it opens on the main tab, and closing it reports that to the channel.
 */
import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TaskDayListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { openPage } from '../../city/places.ts';
import { AwardPreview, type Preview } from '../../common/AwardPreview.ts';
import { TabRow } from '../../common/choice.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { fillBar } from '../progressBar.ts';
import type { TaskRecord } from './records.ts';
import { type BoxRow, type BoxType, boxType, TaskBoxConfig } from './TaskBoxConfig.ts';
import { type TaskTab, taskTab } from './TaskService.ts';
import { showTask } from './taskRow.ts';

/**
 * Adds the event to the shared type of messages, so that `Message.send` accepts it here with a
 * number.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** The number under which the channel counts how far new players get. */
    SDK_POINT: number;
  }
}

const FULL_BAR = 472;
/** The checkpoint at which the guide's step on this screen ends, and the point of which the channel is told then. */
const guideEnd = { checkpoint: 6, point: 4 } as const;

const tasks = () => getInstance('TaskService');
const isGuided = (): boolean => getInstance('PlotGuideService').getGuidIndex() === GuideCMD.GUID1010;

function showRecord(nodes: Parameters<typeof showTask>[0], { config, now_num, state }: TaskRecord): void {
  // Without a row nothing is drawn and the nodes keep their old contents. For the main task,
  // `mainInit` hides the box in that case.
  if (config) showTask(nodes, config, now_num, { state, claim: () => tasks().getAward(config.id) });
}

class TaskDayList extends TaskDayListBaseItem<TaskRecord> {
  override dataChange(task: TaskRecord): void {
    showRecord(this.task, task);
  }
}

/** The daily tasks, the main task with the achievements, and the weekly tasks. */
export class TaskUi extends smallPanel('Task/Task') {
  /** Whether the guide has opened this screen. Then the channel is told when it closes. */
  isSendSDKPoint = false;
  /** The main task whose button the guide points at. It points at no later one. */
  readonly #firstMainTask = tasks().taskMain.config;

  readonly #tabs = new TabRow(family(this, 'x_tab'), Object.values(taskTab), {
    // `true` makes a tap on a closed tab explain why it is closed. `initData` asks without it, so
    // a remembered tab that is closed gives way to the main one silently.
    mayChoose: (tab) => tasks().isTabOpen(tab, true),
    onChange: (tab) => this.#open(tab),
  });

  override initData(): void {
    const wanted = tasks().sel_index;
    // Remembered now, because the guide may have moved on by the time the screen closes, and
    // `endGuideStep` itself changes its trigger before the value is used.
    this.isSendSDKPoint = isGuided();
    // The words follow the order of the values in `taskTab`: daily, main, weekly.
    this.#tabs.showWords([T.RICHANG, T.ZHUXIAN, T.ZHOUCHANG]);
    this.x_warBtn.visible = getInstance('UnifyWarMakesService').isCanOpen();
    onTap(this.x_warBtn, () => {
      this.removeSelf();
      openPage(ActivityCMD.DAILY_WAR, 'UnifyWarMakesService');
    });
    // The button at which the guide points is on the main tab, so the remembered tab is ignored
    // during the guide.
    this.#open(tasks().isTabOpen(wanted) && !isGuided() ? wanted : taskTab.main);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TASK_ACTIVEBOX);
    this.addMessage(MsgCMD.TASK_UPDATA);
    this.addMessage(MsgCMD.TASK_ACHIEVE);
    this.addMessage(MsgCMD.TYWARMAK_MSG);
    this.addMessage(MsgCMD.TYWARMAK_RSH);
    // Requested after the subscriptions above. The replies arrive as `TASK_UPDATA` and
    // `TASK_ACTIVEBOX`, and until then the screen shows what the service already has.
    tasks().initTask();
    tasks().loginTask();
  }
  override recvMsg(): void {
    this.initShow();
  }
  override removeViewHandler(): void {
    if (getInstance('AdService').level === guideEnd.checkpoint && isGuided()) endGuideStep();
    if (this.isSendSDKPoint) Message.send(MsgCMDCore.SDK_POINT, guideEnd.point);
  }

  #open(tab: TaskTab): void {
    // Kept in the service, since this view is gone after closing; the next opening starts from it.
    tasks().sel_index = tab;
    this.#tabs.chosen = tab;
    this.initShow();
  }

  initShow(): void {
    const tab = this.#tabs.chosen;
    const isPassRed = getInstance('UnifyWarMakesService').redHandler();
    // The dot of `UnifyWarMakesService` is added to the daily and weekly tabs but not to the main
    // one. The button to that page gets the same dot.
    const dots = {
      [taskTab.daily]: tasks().dailyRed() || isPassRed,
      [taskTab.main]: tasks().branchRed(),
      [taskTab.weekly]: tasks().weekRed() || isPassRed,
    };
    this.#tabs.showDots((it) => dots[it]);
    this.x_warRed.visible = isPassRed;
    this.x_mainBox.visible = tab === taskTab.main;
    this.x_dayBox.visible = tab !== taskTab.main;
    if (tab === taskTab.main) this.mainInit();
    else if (tab === taskTab.daily) this.#showPeriod(boxType.daily, 'Task/taskImg5.png', tasks().getDailyArr());
    else this.#showPeriod(boxType.weekly, 'Task/taskImg11.png', tasks().getWeekArr());
  }

  mainInit(): void {
    const { taskMain } = tasks();
    this.x_mainTask.visible = taskMain.config !== null;
    this.x_mainOver.visible = taskMain.config === null;
    showRecord(this.main, taskMain);
    // The name marks the button for the guide. It is set only while the task from the opening of
    // the screen is still the main one and can be claimed; when the next task takes its place, the
    // name is cleared.
    this.main.button.name =
      taskMain.config === this.#firstMainTask && taskMain.state === 'claimable' ? 'guideTask' : '';
    this.x_branchList.setData(tasks().getBranchArr(), TaskDayList);
  }

  #showPeriod(type: BoxType, icon: string, list: readonly TaskRecord[]): void {
    const active = tasks().activenessOf(type);
    const boxes = TaskBoxConfig.getByType(type);
    this.x_activeImg.skin = icon;
    this.x_activeFnt.rushFntHBox(this.x_activeBox, active, FntCMD.POWER1);
    // The chest with the highest requirement sets the full length: if the last one needs 100, then
    // 50 points count as 50 of 100.
    fillBar(this.x_activeBar, FULL_BAR, active, TaskBoxConfig.getMaxActive(type));
    // The layout decides how many chests are drawn. If the table has fewer rows, the rest get
    // `undefined`; rows beyond the layout aren't shown.
    for (const i of family(this, 'x_box').keys()) this.#showBox(i, boxes[i]);
    this.x_dayList.setData(list, TaskDayList);
  }

  /**
   * A place without a row shows the closed chest with no light, no dot and no number, and gets no
   * handler. The handler is set again at each drawing, because the same nodes serve daily and
   * weekly chests.
   */
  #showBox(i: number, box: BoxRow | undefined): void {
    const state = box && tasks().getBoxTag(box);
    const chest = family(this, 'x_box')[i]!;
    chest.skin = state === 'claimed' ? 'Task/taskImg8.png' : 'Task/taskImg7.png';
    family(this, 'x_boxLight')[i]!.visible = state === 'claimable';
    family(this, 'x_boxRed')[i]!.visible = state === 'claimable';
    const [writer, number] = [family(this, 'x_boxFnt')[i]!, family(this, 'x_boxNum')[i]!];
    writer.rushFntHBox(number, box?.activeness ?? '', FntCMD.PROP_WHITE, 'bottom');
    onTap(chest, box && (() => openBox(box)));
  }
}
registerView('TaskUi', TaskUi);

function openBox(box: BoxRow): void {
  // The state is read at the tap, not at the drawing. Unreached and claimed chests both open the
  // preview.
  if (tasks().getBoxTag(box) === 'claimable') tasks().getBoxAward(box.id);
  else getInstance('ViewControl').addSmallPanel(makeView('TaskPreviewAwardUi', box.id));
}

/** Ends the guide's step, after which the gifts for the first payments open by themselves. */
function endGuideStep(): void {
  const firstCharge = getInstance('FirstChargeService');
  // If the first-payment feature is closed, only the guide's trigger changes.
  if (firstCharge.isCanOpen()) {
    firstCharge.isFrist = true;
    firstCharge.getMsg(true);
  }
  getInstance('PlotGuideService').changeTrigger(trigger.guideOver);
}

/**
 * Stands outside the class because its result is needed for `super`, before `this` exists. An id
 * without a row gives a preview with the title, an empty award and no note.
 */
function previewOf(boxId: number): Preview {
  const box = Table.get('taskDayConfig', boxId);
  const title = T.JIANGLIYVLAN;
  return box
    ? { title, award: TaskBoxConfig.awardOf(box), note: fillIn(T.JIANGLIYVLAN1, [box.activeness]) }
    : { title, award: '' };
}

/** What a chest of activeness holds. */
export class TaskPreviewAwardUi extends AwardPreview {
  constructor(boxId: number) {
    super(previewOf(boxId), 'Task/TaskPreviewAward');
  }
}
registerView('TaskPreviewAwardUi', TaskPreviewAwardUi);
