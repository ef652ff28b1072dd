/*
 * Guides a hero from half-immortal to immortal: it checks each request, sends it, and carries the
 * reply over to the hero. A method such as `heroDengXian` shows a tip and stops if a condition
 * fails; otherwise its `...Call` partner receives the reply together with the request, changes the
 * hero, and then sends an event on which the screens redraw. The order matters, since listeners
 * read the hero's new state. The selected page and the open task are kept here and shared by the
 * views. The step to half-immortal itself is sent through `HeroService`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getStarNum, heroMaxStar } from '../limits.ts';
import { ASCENSION_FEATURE } from '../record/HeroSteps.ts';
import { refreshRedDots } from '../redDots.ts';
import { TIP } from '../service/tips.ts';
import { type AscensionStep, ascensionStep, type StarPage, skillSlotOf, starPage } from './pages.ts';

/**
 * `speedNum` is what has been reached and `needNum` the goal; the task is complete once the first
 * is at least the second.
 */
export interface AscensionTask {
  id: number;
  name: string;
  award: string;
  needNum: number;
  speedNum: number;
}

/** How far the step to immortal has come: taken, and with its skill slot open. Requests name both as their `type`. */
const [ATTAINED, WITH_SKILL] = [1, 2];

/**
 * Adds the common prefix: `need_star` is read as `apotheosis_need_star`.
 */
const setting = (name: string): string => getInstance('GameConfigControl').getVal(`apotheosis_${name}`);
const numberSetting = (name: string): number => getInstance('GameConfigControl').getValToNum(`apotheosis_${name}`);
/**
 * Reply handlers look the hero up again by his id and stop on null, so they don't depend on an
 * object from before the request.
 */
const owned = (heroId: number): HeroInfo | null => getInstance('HeroService').getHeroDataById1(heroId);

/** Shows the first reason that applies, which is the id of a tip or a text. False if none does. */
function isRefused(...reasons: readonly (number | string | false)[]): boolean {
  // Only `false` means that a reason doesn't apply. For `isRefused(false, 'a', 'b')` the words "a"
  // are shown and the result is true. Callers have worked out all reasons beforehand, so their
  // order decides merely which one is shown.
  const reason = reasons.find((it) => it !== false);
  if (typeof reason === 'number') TipsControl.showById(reason);
  else if (reason) TipsControl.show(reason);
  return reason !== undefined;
}
/**
 * `!condition && tip` gives `false` when the condition is met, which is the form that `isRefused`
 * expects.
 */
const unlessHalfImmortal = (hero: HeroInfo): number | false => !hero.getBXDengXian() && TIP.notHalfImmortal;

/** The path of a hero after his last star: four tasks, the step to immortal, and the skills of both steps. */
export class DengXianService {
  /**
   * These ids must agree with the numbers in the `Replies` and `Requests` types of the handlers
   * below, which are written out there.
   */
  readonly DRAW_TASK_AWARD = 33635;
  readonly HERO_DENGXIAN = 33638;
  readonly HERO_SELECT_SKILL = 33639;
  readonly HERO_BXDENGXIAN = 33642;
  readonly HERO_BXSELECT_SKILL = 33643;

  /**
   * Read once, when the service is constructed, so the settings must be loaded by then. The awards
   * of the tasks are read at each use instead.
   */
  readonly needStar = numberSetting('need_star');
  readonly need_exclusive = numberSetting('need_exclusive');
  readonly needLv = numberSetting('need_lv');
  readonly needNum = numberSetting('need_num');
  /** The price of setting the world route back. */
  readonly star_remake = setting('star_remake');

  selectId: StarPage = starPage.stars;
  /** The task whose detail shows; 0: none. */
  seTaskId = 0;

  getSelectId(): StarPage {
    return this.selectId;
  }
  setSelectId(page: StarPage): void {
    this.selectId = page;
  }
  getSeTaskId(): number {
    return this.seTaskId;
  }
  setSeTaskId(taskId: number): void {
    this.seTaskId = taskId;
  }
  getBtnData(): { id: StarPage; name: string }[] {
    // The ids of the pages are also the endings of their text keys, so a new page needs a
    // `DENGXIANLAB` text with its number.
    return Object.values(starPage).map((id) => ({ id, name: T[`DENGXIANLAB${id}`] }));
  }
  /** Shows another page for the selected hero, or tells why it is closed. */
  turnTo(page: StarPage): void {
    const hero = getInstance('HeroService').getHeroDataById();
    if (!hero || page === this.selectId) return;
    if (page !== starPage.stars && !getInstance('OpenService').isCanOpen(ASCENSION_FEATURE, true)) return;
    // Pages are compared by number. Those after the platform need a half-immortal hero; the
    // platform itself stays open to others, because that step is taken there.
    if (page > starPage.platform && isRefused(unlessHalfImmortal(hero))) return;
    this.selectId = page;
    Message.send(MsgCMD.DENGXIAN_RUSH_BTN, page);
  }

  // ---- conditions and tasks

  /** Whether ascension is open to a hero with these stars. */
  getLockByStarLv(starLv: number, _kind: 1, apothType: number): boolean {
    // An `apothType` of 0 keeps ascension closed, however many stars the hero has.
    return apothType > 0 && starLv >= this.needStar;
  }
  getExcluTask(artifactLv: number): boolean {
    return artifactLv >= this.need_exclusive;
  }
  getPlayerLvTask(): boolean {
    return getInstance('UserDataModel').userLv >= this.needLv;
  }
  getSoarLvTask(soarLv: number): boolean {
    return soarLv >= this.needNum;
  }

  getTaskDataById(id: number, heroId: number): AscensionTask | null {
    const hero = owned(heroId);
    if (!hero) return null;
    // `award` is the ending of a setting: `star` leads to `apotheosis_award_star`.
    const task = (award: string, speedNum: number, needNum: number, name: string): AscensionTask => {
      return { id, name, award: setting(`award_${award}`), needNum, speedNum };
    };
    const { need_exclusive: exclusive, needLv, needNum } = this;
    // The tasks are functions, so only the one that is asked for is computed. Their order fixes
    // their ids, 1 to 4.
    const tasks = [
      () => {
        // The goal is the hero's own highest star level, which differs between heroes, and not a
        // common setting.
        const { starLv = 0, starNum = 0 } = getInstance('HeroService').getMaxSatrConfig(heroId) ?? {};
        // Below `heroMaxStar` the number of stars follows the name of the stage; at `heroMaxStar`
        // the name stands alone.
        const stars = (T.HEROSTAR[starNum] ?? '') + (starLv < heroMaxStar ? getStarNum(starLv) + T.XING : '');
        return task('star', hero.getStarLv(), starLv, T.DENGXIANTSAK1 + stars);
      },
      () => task('exclusive', Math.max(hero.getBelongEquipLv(), 0), exclusive, T.DENGXIANTSAK2 + exclusive + T.JI),
      () => task('lv', getInstance('UserDataModel').userLv, needLv, T.DENGXIANTSAK3 + needLv + T.JI),
      () => task('num', hero.getSoarLv(), needNum, T.DENGXIANTSAK4 + (hero.getSoarConfigByLv(needNum)?.name ?? '')),
    ];
    // Id 3 takes entry 2. Id 0, which means that no task is open, looks at entry -1 and gives
    // null.
    return tasks[id - 1]?.() ?? null;
  }

  /** Claims the award of the task whose detail shows. */
  drawTaskAward(hero: HeroInfo): void {
    const taskId = this.seTaskId;
    // Refuses an award that is claimed already. That the task is complete has to be checked by the
    // caller, as the view's `#doTask` does.
    if (!taskId || isRefused(hero.getDXTaskById(taskId) && T.WANGZUOZHANZHENG4)) return;
    SocketControl.send(this.DRAW_TASK_AWARD, { taskId, heroId: hero.heroId }, this.drawTaskCall, this);
  }
  /**
   * Task and hero come from the request, so the right task is marked even if the player has opened
   * another one meanwhile.
   */
  drawTaskCall({ award }: Replies[33635], { taskId, heroId }: Requests[33635]): void {
    // Comes before the lookup of the hero, so the award is added even if he is no longer there.
    MaterilDataManager.add(award, USEIngotMsg.HERO_DENGXIAN_TASK_ADD);
    const info = owned(heroId);
    if (!info) return;
    info.setDengXianTask(taskId);
    Message.send(MsgCMD.HERO_DENGXIAN_TASK, { taskId, info });
    refreshRedDots();
  }

  // ---- the step to immortal

  heroDengXian(hero: HeroInfo): void {
    const isDone = hero.getIsDengXian() && T.HERO_DENGXIAN_LAB9;
    // `getIsImmortal` serves here as the condition for taking the step, while `getIsDengXian`
    // tells that it has been taken.
    if (isRefused(unlessHalfImmortal(hero), isDone, !hero.getIsImmortal() && TIP.cannotAscend)) return;
    SocketControl.send(this.HERO_DENGXIAN, { heroId: hero.heroId, type: ATTAINED }, this.dengXianCall, this);
  }
  dengXianCall(_reply: unknown, { heroId }: Requests[33638]): void {
    const info = owned(heroId);
    if (!info) return;
    info.setActivation(ATTAINED);
    Message.send(MsgCMD.PLAY_DENGXIAN_ANI, { heroId, info, type: ascensionStep.full });
    refreshRedDots();
  }

  // ---- the two skill slots

  heroLockSkill(hero: HeroInfo): void {
    // The slot opens only after the step to immortal, and that step shares its request id with
    // this one: `type` tells the two apart, here and in the reply.
    const isEarly = !hero.getIsDengXian() && T.HERO_DENGXIAN_LAB7;
    if (isRefused(unlessHalfImmortal(hero), isEarly, hero.getDengXianSkill() && T.HERO_DENGXIAN_LAB8)) return;
    SocketControl.send(this.HERO_DENGXIAN, { heroId: hero.heroId, type: WITH_SKILL }, this.lockSkillCall, this);
  }
  lockSkillCall(_reply: unknown, { heroId }: Requests[33638]): void {
    owned(heroId)?.setActivation(WITH_SKILL);
    this.#slotOpened(heroId, ascensionStep.full);
  }
  heroLockBXSkill(hero: HeroInfo): void {
    // Needs no check for the step to immortal, since this slot belongs to the half-immortal step.
    if (isRefused(unlessHalfImmortal(hero), hero.getBxDengXianSkill() && T.HERO_DENGXIAN_LAB8)) return;
    SocketControl.send(this.HERO_BXDENGXIAN, { heroId: hero.heroId }, this.lockBXSkillCall, this);
  }
  lockBXSkillCall(_reply: unknown, { heroId }: Requests[33642]): void {
    owned(heroId)?.setBXActivation(WITH_SKILL);
    this.#slotOpened(heroId, ascensionStep.half);
  }
  /**
   * The common end of both replies. The callers set the activation first, because the panel's slot
   * is derived from the hero.
   */
  #slotOpened(heroId: number, type: AscensionStep): void {
    const info = owned(heroId);
    if (!info) return;
    getInstance('ViewControl').addSmallPanel(makeView('DengXianGXSkPanel', skillSlotOf(info, type)));
    Message.send(MsgCMD.HERO_DENGXIAN_SKILL_LOCK, { info });
  }

  heroSelectSkill(hero: HeroInfo, skillId: number): void {
    const isEarly = !hero.getIsDengXian() && T.HERO_DENGXIAN_LAB7;
    // The opposite of the check in `heroLockSkill`: there an open slot is refused, here a closed
    // one.
    if (isRefused(unlessHalfImmortal(hero), isEarly, !hero.getDengXianSkill() && T.HERO_DENGXIAN_LAB6)) return;
    SocketControl.send(this.HERO_SELECT_SKILL, { heroId: hero.heroId, skillId }, this.selectSkillCall, this);
  }
  selectSkillCall(_reply: unknown, { heroId, skillId }: Requests[33639]): void {
    owned(heroId)?.setDXSkillId(skillId);
    this.#skillChosen(heroId);
  }
  heroSelectBXSkill(hero: HeroInfo, skillId: number): void {
    if (isRefused(unlessHalfImmortal(hero), !hero.getBxDengXianSkill() && T.HERO_DENGXIAN_LAB6)) return;
    SocketControl.send(this.HERO_BXSELECT_SKILL, { heroId: hero.heroId, skillId }, this.selectBXSkillCall, this);
  }
  selectBXSkillCall(_reply: unknown, { heroId, skillId }: Requests[33643]): void {
    owned(heroId)?.setBXDXSkillId(skillId);
    this.#skillChosen(heroId);
  }
  /**
   * The common end of both choices, called once the skill is set. Power is recomputed before the
   * event, so listeners find the new values.
   */
  #skillChosen(heroId: number): void {
    const hero = owned(heroId);
    if (!hero) return;
    getInstance('HeroService').refreshPower(hero);
    Message.send(MsgCMD.HERO_DENGXIAN_SKILL, hero);
    refreshRedDots();
  }
}
register('DengXianService', DengXianService);
