/*
 * Works out what a hero's exclusive artifact can do next, and activates, enhances or resets it
 * through the server. No level is kept here; it is read from the hero each time. `nextStep`
 * supplies the cost and the stars on which the state, the red point, the condition text and the
 * check before a request all rest. Each reply goes through `#take`, which stores the new level and
 * books the materials, and then, if the hero is found, through `#changed`, which refreshes power
 * and tells the panels.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canAfford, canPay, checkCost } from '../../common/cost.ts';
import { rowChain } from '../../common/rowChain.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { getStarNum } from '../../hero/limits.ts';
import { starWords } from '../../hero/record/starWords.ts';
import { feature } from '../tables.ts';
import { getBuildAddInfoArr, newEffects } from './effects.ts';

export type ExclusiveLevel = Readonly<Row<'belongEquipLvConfig'>>;

/**
 * The numbers are mere tags whose order says nothing about progress, so compare them for equality
 * only. None is 0, which lets `redHandler` mix them with falsy values.
 */
export const activation = {
  /** Active; the next level costs more than the player has. */
  levelUnpaid: 1,
  mayActivate: 2,
  /** The hero lacks the stars to activate it. */
  locked: 3,
  none: 4,
  topLevel: 5,
  mayEnhance: 6,
  /** Not active; activation costs more than the player has. */
  activationUnpaid: 7,
  /** Active; the hero lacks the stars for the next level. */
  levelLocked: 8,
} as const;
export type Activation = (typeof activation)[keyof typeof activation];

/**
 * Both panels listen for this list, and its entries are the only events that `#changed` accepts.
 */
export const exclusiveEvents = [
  MsgCMD.EXCLUSIVEARTIFACT_UNLOCK,
  MsgCMD.EXCLUSIVEARTIFACT_BUILD,
  MsgCMD.EXCLUSIVEARTIFACT_RECOVER,
];

/** The index of the task condition that asks for levels. */
const BY_LEVEL = 1;

/**
 * Red points ask without `isTip`; taps and requests pass true.
 */
export const isExclusiveOpen = (isTip = false): boolean =>
  getInstance('OpenService').isCanOpen(feature.exclusiveArtifacts, isTip);
export const resetCost = (): string => getInstance('GameConfigControl').getVal('belong_equip_reset_cost');

/** The artifacts that belong to single heroes. Their levels stand on the heroes, as the server has sent them. */
export class ExclusiveArtifactService {
  /**
   * The types of the replies and requests below repeat these numbers as literals, so a number has
   * to change in both places.
   */
  readonly GET_BUILD = 33527;
  readonly GET_UNLOCK = 33528;
  readonly GET_RECOVER = 33529;

  // ---- how far an artifact is

  getLvConfig(hero: HeroInfo): readonly ExclusiveLevel[] {
    // Rows are chosen by quality alone, so artifacts of equal quality share their levels, costs
    // and star needs. Without an artifact the list is empty.
    const artifact = hero.getExclusiveArtifact();
    return artifact ? rowChain('belongEquipLvConfig', { quality: artifact.quality }).rows : [];
  }
  /**
   * The last row counts as the top, which relies on rows in rising order. An inactive artifact has
   * no level row and so is never over.
   */
  isOver(hero: HeroInfo): boolean {
    const level = hero.getExclusiveArtifactNowLvInfo();
    return level !== null && level.lv === this.getLvConfig(hero).at(-1)?.lv;
  }
  /** What the activation or the next level takes; nothing at the top. */
  nextStep(hero: HeroInfo): { cost: string; starLv: number } | undefined {
    const artifact = hero.getExclusiveArtifact();
    if (!artifact || this.isOver(hero)) return undefined;
    if (hero.getBelongEquipLv() < 0) return { cost: artifact.unlockCost, starLv: artifact.starLv };
    // The price of leaving a level stands on that level's own row: at level 3, row 3 holds the
    // cost and the stars for rising to 4.
    return hero.getExclusiveArtifactNowLvInfo() ?? undefined;
  }
  isActivation(hero: HeroInfo): Activation {
    if (!hero.getExclusiveArtifact()) return activation.none;
    if (this.isOver(hero)) return activation.topLevel;
    const isActive = hero.getBelongEquipLv() >= 0;
    const step = this.nextStep(hero);
    // Stars are tested before materials, so a hero who lacks both is reported as locked and not as
    // unpaid. An artifact without a step to read also lands here.
    if (!step || hero.getStarLv() < step.starLv) return isActive ? activation.levelLocked : activation.locked;
    if (!canPay(step.cost)) return isActive ? activation.levelUnpaid : activation.activationUnpaid;
    return isActive ? activation.mayEnhance : activation.mayActivate;
  }
  redHandler(heroId: number): boolean {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    // A missing hero or a closed feature leaves a falsy value here, which matches neither state
    // below, so the answer is false.
    const state = hero && isExclusiveOpen() && this.isActivation(hero);
    return state === activation.mayActivate || state === activation.mayEnhance;
  }
  /** The heroes whose artifact is active. */
  getIsActionExclusiveArtifact(): HeroInfo[] {
    return getInstance('HeroService')
      .getAllHeroData()
      .filter((hero) => hero.getExclusiveArtifactNowLvInfo());
  }
  /** How many artifacts have reached a level; at most `num`, unless `isAll`. */
  taskMsg(lv: number, num: number, index: number, isAll = false): number {
    if (index !== BY_LEVEL) return 0;
    // With 5 artifacts at the level and a `num` of 3 the result is 3, or 5 with `isAll`.
    const count = this.getIsActionExclusiveArtifact().filter((hero) => hero.getBelongEquipLv() >= lv).length;
    return isAll ? count : Math.min(count, num);
  }

  // ---- activating and enhancing

  getUnlock(hero: HeroInfo): void {
    if (!this.#mayTake(hero, activation.mayActivate)) return;
    SocketControl.send(this.GET_UNLOCK, { heroId: hero.heroId }, this.getUnlockCall, this);
  }
  getUnlockCall(reply: Replies[33528], { heroId }: Requests[33528]): void {
    const hero = this.#take(reply, heroId);
    if (!hero) return;
    this.#changed(hero, MsgCMD.EXCLUSIVEARTIFACT_UNLOCK);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZSSQDJ, 1);
  }
  getBuild(hero: HeroInfo, num = 1): void {
    if (!this.#mayTake(hero, activation.mayEnhance)) return;
    SocketControl.send(this.GET_BUILD, { num, heroId: hero.heroId }, this.getBuildCall, this);
  }
  getBuildCall(reply: Replies[33527], { heroId }: Requests[33527]): void {
    // `#take` expects the shape of the activation's reply, so `award` is filled in to match.
    const hero = this.#take({ ...reply, award: '' }, heroId);
    if (!hero) return;
    // Has to follow `#take`, so that the hero already carries the level from the reply when the
    // new effects are looked up.
    if (newEffects(hero).length) getInstance('ViewControl').addSmallPanel(makeView('ExclusiveArtifactSuccess', hero));
    this.#changed(hero, MsgCMD.EXCLUSIVEARTIFACT_BUILD);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZSSQDJ, 1);
  }
  /** Whether the hero's next step is the wanted one. If not, the player is told what is missing. */
  #mayTake(hero: HeroInfo, wanted: Activation): boolean {
    if (!isExclusiveOpen(true)) return false;
    if (this.isActivation(hero) === wanted) return true;
    const condition = this.getCondition(hero);
    // Missing stars are named first. The cost is checked only when the stars suffice, so the
    // player gets one reason at a time.
    if (condition) TipsControl.show(condition);
    else checkCost(this.nextStep(hero)?.cost);
    // Refuses even if the cost check passes. Asking to enhance an artifact that may be activated,
    // for example, fails here although stars and materials are there.
    return false;
  }

  // ---- resetting

  isRecover(isShow = false): boolean {
    return canAfford(resetCost(), isShow);
  }
  /** What the activation and all levels so far have cost. */
  getRecoverAward(hero: HeroInfo): string {
    // The current level's row is left out, because its cost is that of the step not yet taken. At
    // level 2 the list holds the unlock cost and the costs of rows 0 and 1, joined with "#" and
    // not added up.
    const passed = this.getLvConfig(hero).filter(({ lv }) => lv < hero.getBelongEquipLv());
    return [hero.getExclusiveArtifact()?.unlockCost, ...passed.map(({ cost }) => cost)].filter(isGiven).join('#');
  }
  getRecover(hero: HeroInfo): void {
    // Expects an active artifact: `openReset` turns the others away before its panel opens, and
    // only the price is tested here.
    if (this.isRecover(true)) SocketControl.send(this.GET_RECOVER, { heroId: hero.heroId }, this.getRecoverCall, this);
  }
  getRecoverCall(reply: Replies[33529], { heroId }: Requests[33529]): void {
    const hero = this.#take(reply, heroId);
    if (hero) this.#changed(hero, MsgCMD.EXCLUSIVEARTIFACT_RECOVER);
  }

  // ---- replies

  #take({ userHeroModel, cost, award }: Replies[33528], heroId: number): HeroInfo | null {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    // A reply without a hero model leaves the level as it was. The materials below are booked even
    // when the hero isn't found, since they don't depend on him.
    if (hero && userHeroModel) hero.belongEquip = userHeroModel.belongEquip;
    MaterilDataManager.sub(cost, USEIngotMsg.EXCLUSIVEARTIFACT_SUB);
    MaterilDataManager.add(award, USEIngotMsg.EXCLUSIVEARTIFACT_ADD, 1, true, true);
    return hero;
  }
  #changed(hero: HeroInfo, event: (typeof exclusiveEvents)[number]): void {
    // The power is refreshed before the event goes out, so that panels repainting on it read the
    // new numbers. The red points come last.
    hero.refreshPower();
    getInstance('PowerUtil').refreshPower();
    Message.send(event);
    getInstance('PanelControl').refreshRed();
  }

  // ---- texts

  /** The stars that the hero lacks for the next step; "" when he has them. */
  getCondition(hero: HeroInfo): string {
    const step = this.nextStep(hero);
    // At the top there is no next step, so no stars can be lacking.
    if (!step || hero.getStarLv() >= step.starLv) return '';
    const action = hero.getBelongEquipLv() < 0 ? T.JIHUO : T.QIANGHUA;
    return fillIn(T.EXCLUSIVE_CONDITION, [this.getTipsTxtByNeedStar(hero, step.starLv), action]);
  }
  getTipsTxtByNeedStar(hero: HeroInfo, starLv: number): string {
    // Splits one star level into the two numbers that the wording takes: the stage from the hero's
    // star table, or 0 without a row, and the result of `getStarNum`.
    const stage = HeroConfig.getStarDataByStarLv(hero.heroId, starLv)?.starNum ?? 0;
    return fillIn(T.EXCLUSIVE_NEEDS_STARS, [hero.getName(), starWords(stage, getStarNum(starLv))]);
  }
  /** The rules: which levels bring effects, and the stars that they take. */
  getShuoMingTipsTxt(hero: HeroInfo): string {
    const levels = this.getLvConfig(hero);
    const steps = getBuildAddInfoArr(hero).flatMap(({ lv }) => {
      // The stars for reaching level 5 stand on row 4, the level that is left. An effect with no
      // row below it drops out, as an empty array adds nothing to a `flatMap`.
      const before = levels.find((row) => row.lv === lv - 1);
      return before ? { lv, stars: this.getTipsTxtByNeedStar(hero, before.starLv) } : [];
    });
    const last = steps.at(-1);
    if (!last) return '';
    // The six pieces are taken by position, so the text list must keep its order.
    const [opening, afterTop, beforeLevel, afterLevel, beforeList, closing] = T.EXCLUSIVEARTIFACT_1;
    const lines = steps.map(({ lv, stars }) => stars + beforeLevel + lv + afterLevel).join('');
    const list = steps.map(({ lv }) => lv).join('、');
    // Each line ends in `afterLevel`, so the last character of the joined lines is cut and "。"
    // closes them instead. For effects at 5 and 10 the opening names 10, which relies on rising
    // order, and the list reads "5、10".
    return `${opening}${last.lv}${afterTop}${lines.trimEnd().slice(0, -1)}。${beforeList}${list}${closing}`;
  }
}
register('ExclusiveArtifactService', ExclusiveArtifactService);
