/*
 * Shows the platform page of the selected hero and turns taps into requests. Taps go through
 * `touchTapHandler` to `DengXianService` or `HeroService`; their events come back to `recvMsg`,
 * which schedules `#show` to redraw the whole page from the hero's state. The open task is kept in
 * the service, and 0 there means none. An open task takes the place of the two skill slots, which
 * appear once the hero is half-immortal.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { followWay } from '../../bag/pack/ways.ts';
import { bonusLines, bonusWords } from '../../collection/bonusLines.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { ASCENSION_TASKS } from '../record/HeroSteps.ts';
import { growthStep } from '../record/stepCosts.ts';
import { heroSlots } from '../screen/slots.ts';
import { selected } from '../selected.ts';
import { TIP } from '../service/tips.ts';
import { showStepCosts } from '../stars/HeroStarItemUi.ts';
import type { AscensionTask } from './DengXianService.ts';
import { type AscensionStep, ascensionStep, skillSlotOf, starPage } from './pages.ts';

/**
 * The width of the progress bar when it is full.
 */
const TASK_BAR = 216;
/**
 * These ids follow the order of the tasks in `getTaskDataById`. Task 1, the stars, has no entry,
 * because its button leads nowhere else and just closes the detail.
 */
const taskIds = { exclusive: 2, playerLevel: 3, soar: 4 } as const;
/** The skip id to which the task of the player's level leads. */
const LEVEL_TASK_WAY = 6;

const service = () => getInstance('DengXianService');
const isComplete = ({ speedNum, needNum }: AscensionTask): boolean => speedNum >= needNum;
const progressOf = ({ speedNum, needNum }: AscensionTask): string => `${speedNum}/${needNum}`;

/** The platform: the step to half-immortal, then four tasks, the step to immortal, and the skills of both. */
export class DengXianView extends sceneView('HeroDengXian/DengXianView', false, true) {
  override mouseThrough = true;

  override init(): void {
    this.#show();
  }
  override addViewHandler(): void {
    const { HERO_DENGXIAN_TASK, HERO_DENGXIAN_SKILL, HERO_DENGXIAN_SKILL_LOCK, HERO_BANXIAN_SUCCESS } = MsgCMD;
    this.addMessage(HERO_DENGXIAN_TASK, HERO_DENGXIAN_SKILL, HERO_DENGXIAN_SKILL_LOCK, HERO_BANXIAN_SUCCESS);
    // The counts of goods decide whether the costs can be paid, so the page is redrawn when they
    // change.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[event]: Received): void {
    // Closes the detail, because an open task would keep the skill slots hidden after the step.
    if (event === MsgCMD.HERO_BANXIAN_SUCCESS) service().setSeTaskId(0);
    // Later, because a reply takes its cost, which raises an event, before it changes the hero.
    timer.callLater(this, this.#show);
  }

  override touchTapHandler({ target }: Touch): void {
    const hero = selected();
    if (!hero) return;
    // Undefined unless a task button was tapped. A second tap closes its task: with task 2 open,
    // button 2 passes 0 to `#openTask`.
    const taskId = ASCENSION_TASKS.find((id) => this[`x_immoTaskBtn${id}`] === target);
    if (taskId && !hero.getBXDengXian()) TipsControl.showById(TIP.notHalfImmortal);
    else if (taskId) this.#openTask(taskId === service().getSeTaskId() ? 0 : taskId);
    else if (target === this.x_immoTaskMask || target === this.x_ground) this.#openTask(0);
    else if (target === this.x_immoTaskBtn) this.#doTask(hero);
    else if (target === this.x_immortalBXBtn) this.#becomeHalfImmortal(hero);
    else if (target === this.x_immortalBtn) service().heroDengXian(hero);
    else if (target === this.halfSlot.box) this.#useSlot(hero, ascensionStep.half);
    else if (target === this.fullSlot.box) this.#useSlot(hero, ascensionStep.full);
  }
  #openTask(taskId: number): void {
    service().setSeTaskId(taskId);
    this.#show();
  }
  /**
   * A complete task is claimed, and an incomplete one leads to where progress is made. The order
   * matters, because a complete task must not send the player away.
   */
  #doTask(hero: HeroInfo): void {
    const task = service().getTaskDataById(service().getSeTaskId(), hero.heroId);
    if (task && isComplete(task)) service().drawTaskAward(hero);
    else if (task?.id === taskIds.exclusive) goToExclusive(hero);
    else if (task?.id === taskIds.playerLevel) followWay(LEVEL_TASK_WAY);
    else if (task?.id === taskIds.soar) service().turnTo(starPage.soar);
    else this.#openTask(0);
  }
  /** The player is asked whether he is sure only if he has the materials. */
  #becomeHalfImmortal(info: HeroInfo): void {
    const heroes = getInstance('HeroService');
    if (!heroes.isReadyFor(info, growthStep.halfImmortal)) return;
    // Passed to the panel as its answer, so nothing is sent until the player agrees. It holds the
    // id of this hero, even if another is selected by then.
    const yes = () => heroes.heroStarHandle(info.heroId, growthStep.halfImmortal);
    getInstance('ViewControl').addSmallPanel(makeView('DengXianTipView', yes));
  }
  #useSlot(hero: HeroInfo, type: AscensionStep): void {
    // An open slot leads to the choice of a skill, a closed one to the request that opens it. The
    // service shows the tip if it is too early for that.
    const slot = skillSlotOf(hero, type);
    if (slot.isOpen) getInstance('ViewControl').addSmallPanel(makeView('DengXianSkSePanel', slot));
    else if (type === ascensionStep.half) service().heroLockBXSkill(hero);
    else service().heroLockSkill(hero);
  }

  /**
   * Sets the visibility of each part anew, in both directions, because the same view is drawn for
   * different heroes and states.
   */
  #show(): void {
    const hero = selected();
    if (!hero) return;
    const isHalf = hero.getBXDengXian();
    const task = service().getTaskDataById(service().getSeTaskId(), hero.heroId);
    this.#showTasks(hero);
    this.x_immoTaskBox.visible = this.x_immoTaskMask.visible = task !== null;
    if (task) this.#showDetail(task, hero.getDXTaskById(task.id));
    // Both slots need a half-immortal hero and no open task.
    this.#showSlot(hero, ascensionStep.half, isHalf && !task);
    this.#showSlot(hero, ascensionStep.full, isHalf && !task);
    this.x_costBox.visible = this.x_immortalBXBtn.visible = !isHalf;
    if (!isHalf) showStepCosts(this.x_costList, this.x_costLab, hero.getSoarUpCost(3));
    this.x_immortalBXRed.visible = hero.getSatrRed(growthStep.halfImmortal);
    this.x_immortalBtn.visible = isHalf && !hero.getIsDengXian();
    this.x_immortalRed.visible = hero.getIsImmortal();
    paintButton(this.x_immortalBtn, hero.getIsImmortal() ? 'yellow' : 'grey');
    // 0 before the first step, 1 for a half-immortal and 2 for an immortal, which picks the hint.
    // An open task replaces it with a hint of its own.
    const stepsTaken = Number(isHalf) + Number(hero.getIsDengXian());
    const hint = task ? T.HERO_DENGXIAN_LAB1 : (T.HERO_DENGXIAN_HINTS[stepsTaken] ?? '');
    // Before the first step, a second line lists what the hero would gain by it.
    this.x_immoTaskLab.text = isHalf ? hint : `${hint}\n${gainsOfHalf(hero)}`;
  }
  #showTasks(hero: HeroInfo): void {
    const isOpen = hero.getBXDengXian();
    for (const id of ASCENSION_TASKS) {
      const task = service().getTaskDataById(id, hero.heroId);
      if (!task) continue;
      const isClaimed = hero.getDXTaskById(id);
      const state = this[`x_immoTaskState${id}`];
      Object.assign(state, { visible: isOpen, text: isClaimed ? T.HERO_DENGXIAN_DONE : progressOf(task) });
      // A claimed task counts as enough whatever its numbers say.
      paintEnough(state, isClaimed || isComplete(task));
      this[`x_immoTaskBtn${id}`].skin = `PublicSource/rowGround${id === service().getSeTaskId() ? 'Own' : ''}.png`;
      this[`x_immoTaskLock${id}`].visible = !isOpen;
      // The dot shows only while there is something to claim: the tasks are open, this one is
      // complete, and its award hasn't been taken.
      this[`x_immoTaBtn${id}Red`].visible = isOpen && isComplete(task) && !isClaimed;
    }
  }
  #showDetail(task: AscensionTask, isClaimed: boolean): void {
    const isDone = isComplete(task);
    this.x_immoTaskName.text = task.name;
    this.x_immoTaskAward.show(task.award, { most: 1 });
    this.x_immoTaskFnt.text = progressOf(task);
    // Progress of 3 out of 4 gives 216 * 3 / 4 = 162. A complete task gets the full width
    // directly, so the bar can't grow beyond it when progress exceeds the goal, and a goal of 0
    // never becomes a divisor.
    this.x_immoTaskSp.width = isDone ? TASK_BAR : (TASK_BAR * task.speedNum) / task.needNum;
    this.x_immoTaskDraw.visible = isClaimed;
    // The label follows the same `isComplete` by which `#doTask` chooses between claiming and
    // leading on, so the words fit what a tap does.
    Object.assign(this.x_immoTaskBtn, { visible: !isClaimed, label: isDone ? T.LINGQU : T.QIANWANG });
    paintButton(this.x_immoTaskBtn, isDone ? 'blue' : 'yellow');
    this.x_immoTaskRed.visible = isDone;
  }
  /**
   * A slot passes through four states: not reached, reached but closed, open but empty, and
   * filled. A chosen skill supplies icon, name and words; without one, each falls back to a text
   * or picture for the state.
   */
  #showSlot(hero: HeroInfo, type: AscensionStep, isShown: boolean): void {
    const { box, icon, plus, name, intro, red } = type === ascensionStep.half ? this.halfSlot : this.fullSlot;
    const { isReached, isOpen, chosenId } = skillSlotOf(hero, type);
    const skill = Table.get('talentConfig', chosenId);
    const hint = isOpen ? T.HERO_DENGXIAN_CHOOSE : isReached ? T.HERO_DENGXIAN_UNLOCK : T.HERO_DENGXIAN_LAB7;
    box.visible = isShown;
    icon.skin = skill?.icon ?? (isOpen ? 'HeroDengXian/openSlot.png' : 'PublicImage/skill_icon_mask.png');
    plus.visible = isOpen && !skill;
    // Steps count from 1 and the names of the slots from 0, so step 1 takes entry 0.
    name.text = skill?.name ?? T.HERO_DENGXIAN_SLOTS[type - 1] ?? '';
    intro.text = skill?.intro ?? hint;
    // Covers both things left to do, opening the slot and choosing its skill.
    red.visible = isReached && !skill;
  }
}

/** "生命+8000  攻击+1000" */
const gainsOfHalf = (hero: HeroInfo): string =>
  bonusLines(hero.getBxConfig() ?? {})
    .map(bonusWords)
    .join('  ');

/**
 * Leads to the place where the exclusive artifact is raised; a hero without one gets a tip and the
 * player stays on this page.
 */
function goToExclusive(hero: HeroInfo): void {
  if (!hero.getExclusiveArtifact()) {
    TipsControl.showById(TIP.noExclusiveArtifact);
    return;
  }
  getInstance('ViewControl').addPanel('HeroUpLvControl');
  // Runs after the hero panel has been opened, and does nothing if the slot has no `build`.
  heroSlots.exclusive?.build?.(hero);
}
