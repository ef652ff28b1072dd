/*
 * Counts, shows and claims the tasks of the hero pass, while the state itself stays in the pass
 * service. Reports of progress enter through `count` and are written with the pass's `change`; a
 * claim goes to the server and is recorded when the reply comes. Methods with an optional
 * `activityId` use the season of the page if none is given, but counting and red marks have to
 * work for other seasons too.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { countOf, targetOf, withCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { progressAfter } from '../../../game/task/feed.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { YingJieWarMakesService } from './YingJieWarMakesService.ts';

const TASK = 22002;

export type PassTask = Readonly<Row<'activityOutstandingTaskConfig'>>;

/** The tasks whose progress is read from the state of the hero memory, by field. */
const memoryTasks = {
  [TaskDataMsg.WANGRIZHIYING]: 'pastWithShadowId',
  [TaskDataMsg.MENGJINGLIJIE]: 'DreamWithRobId',
} as const;
const isOfMemory = (condition: number): condition is keyof typeof memoryTasks => condition in memoryTasks;

/** The tasks of the hero pass. Their progress is counted by condition, in every season that runs. */
export class PassTasks {
  readonly #pass: YingJieWarMakesService;

  /**
   * The pass makes this object while it is itself being built, so do no more here than keep the
   * reference.
   */
  constructor(pass: YingJieWarMakesService) {
    this.#pass = pass;
  }

  #rowsOf(activityId = this.#pass.activityId): readonly PassTask[] {
    return this.#pass.rowsOf('activityOutstandingTaskConfig', activityId);
  }
  /**
   * Progress is stored by condition and not by task, so tasks of a season with the same condition
   * share one count.
   */
  progressOf({ taskCondition }: PassTask, activityId = this.#pass.activityId): number {
    return countOf(this.#pass.stateOf(activityId)?.taskNum, taskCondition);
  }
  stateOf(task: PassTask, activityId = this.#pass.activityId): ClaimState {
    const isReached = this.progressOf(task, activityId) >= targetOf(task.conditionNum);
    // As long as the season has no state, nothing counts as claimed.
    return claimState(isReached, this.#pass.stateOf(activityId)?.taskRecord.includes(task.id) ?? false);
  }
  getTask(): PassTask[] {
    return claimableFirst(this.#rowsOf(), (task) => this.stateOf(task));
  }
  hasRed(activityId = this.#pass.activityId): boolean {
    return this.#rowsOf(activityId).some((task) => this.stateOf(task, activityId) === 'claimable');
  }

  /** Takes a report of the task feed. */
  count(condition: number, num: number): void {
    // Goes through each open season, not just the one on the page, since one report may matter to
    // several. A season without such a task, or without its counts yet, is skipped, and the others
    // go on.
    for (const activityId of this.#pass.openIds()) {
      const task = this.#rowsOf(activityId).find(({ taskCondition }) => taskCondition === condition);
      const { taskNum } = this.#pass.stateOf(activityId) ?? {};
      if (!task || !taskNum) continue;
      // The two tasks of the hero memory take the present value from its state, whatever `num`
      // says. Other tasks work out the new value from the old one and the report.
      const value = isOfMemory(condition)
        ? getInstance('HeroMemoryService').getHeroMemoryDoTaskId()[memoryTasks[condition]]
        : progressAfter(this.progressOf(task, activityId), task, condition, num);
      this.#pass.change(activityId, { taskNum: withCount(taskNum, condition, value) });
      Message.send(MsgCMD.YJWARMAK_REC);
    }
  }
  /** Called when the hero memory's state has come. */
  countMemory(): void {
    // Object keys are strings, so they are turned back into numbers. The 1 has no effect, as
    // `count` reads the value of these conditions from the hero memory.
    for (const condition of Object.keys(memoryTasks)) this.count(Number(condition), 1);
  }

  /**
   * What a tap does depends on the state: a claimed task shows a tip, a claimable one sends the
   * request, and an unfinished one leads to the place where it can be done.
   */
  claim(task: PassTask): void {
    const state = this.stateOf(task);
    const claim = { activityNum: this.#pass.activityId ?? 0, taskId: task.id };
    if (state === 'claimed') TipsControl.show(T.YINGJIE_3);
    else if (state === 'claimable') SocketControl.send(TASK, claim, this.#claimed, this);
    else getInstance('PackService').jumpView(task.skip);
  }
  #claimed({ award }: Replies[typeof TASK], { activityNum, taskId }: Requests[typeof TASK]): void {
    MaterilDataManager.add(award, USEIngotMsg.YINGJIE_TASK_ADD);
    // Season and task come from the request, so a reply that arrives after the page has changed
    // still marks the right task.
    this.#pass.change(activityNum, { taskRecord: [...(this.#pass.stateOf(activityNum)?.taskRecord ?? []), taskId] });
    Message.send(MsgCMD.YJWARMAK_REC);
  }
}
