import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canAfford } from '../../common/cost.ts';
import { starPage } from '../ascension/pages.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getIsSatr, heroMaxStar, TOP } from '../limits.ts';
import { upType } from '../record/HeroLevels.ts';
import { skillChange } from '../record/HeroReports.ts';
import { ASCENSION_FEATURE } from '../record/HeroSteps.ts';
import { type GrowthStep, growthStep } from '../record/stepCosts.ts';
import { refreshRedDots } from '../redDots.ts';
import { HeroRoster } from './HeroRoster.ts';
import { TIP } from './tips.ts';

/** What a breakthrough or a star did, for the success pop-up. `type` is 1 for a breakthrough, 2 for a star. */
export interface GrowthSuccess {
  type: 1 | 2;
  heroId: number;
  /** One of `skillChange`. */
  skillType: number;
  skillId: number;
  lv: number;
}
interface OfHero {
  heroId: number;
}

const GROWTH_SOUND = 'shengji.mp3';

/** The flag that is false while the request of a step is on its way. */
const stepFlags = {
  [growthStep.star]: 'starIsSucc',
  [growthStep.soar]: 'soarIsSucc',
  [growthStep.world]: 'worldIsSucc',
  [growthStep.halfImmortal]: 'banXianIsSucc',
} as const;

function successOf(type: 1 | 2, { heroId }: OfHero, situation: string): GrowthSuccess {
  const numbers = ParseData1(situation, ':');
  const { none } = skillChange;
  const [skillType = none, skillId = none, lv = none] = numbers.length >= 3 ? numbers : [];
  return { type, heroId, skillType, skillId, lv };
}

/** The layer of `HeroService` that makes heroes grow. */
export class HeroGrowth extends HeroRoster {
  readonly HEROLV_HEAD = 30101;
  readonly HEROLV_BREAK = 30102;
  readonly HEROLV_STAR = 30103;
  readonly HERO_SOAR_UP = 33636;
  readonly HERO_WORLD_UP = 33637;
  readonly HERO_WORLD_RES = 33640;
  readonly HERO_BANXIAN = 33641;

  /** False while a level-up or a breakthrough is on its way. */
  isUpSucce = true;
  /** False while the breakthrough pop-up is open. */
  isBreakSucce = true;
  starIsSucc = true;
  soarIsSucc = true;
  worldIsSucc = true;
  banXianIsSucc = true;

  /** Whether the player holds all of a cost. With `isTip` he is shown where to get what he lacks. */
  judgePropCost(cost: string | undefined, isTip = true): boolean {
    return canAfford(cost, isTip);
  }

  /** After a change to one hero: computes his power anew, and the player's if he is deployed. */
  refreshPower(hero: HeroInfo): void {
    if (hero.getIsBattle()) getInstance('PowerUtil').refreshPower();
    else hero.refreshPower();
    Message.send(MsgCMD.RUSH_HERO_POWER);
  }
  /** Applies a step, and keeps what he was before it for the success pop-ups. */
  #grow(hero: HeroInfo, step: () => void): void {
    hero.refreshPower();
    hero.setShowAtt();
    step();
    this.refreshPower(hero);
  }

  // ---- levels and breakthroughs

  /** True only when a request went out. */
  heroUpLvHandle(heroId: number): boolean {
    const hero = this.getHeroDataById1(heroId);
    const up = this.isUpSucce ? hero?.getUpCost() : null;
    if (!hero || !up) return false;
    if (up.type === upType.topLevel) TipsControl.showById(TIP.topLevel);
    else if (up.type === upType.needsStar) this.#leadToStars(hero);
    else if (up.type === upType.needsBreak) this.#offerBreak(hero);
    else if (this.judgePropCost(up.cost) && this.#meetsLevelCondition(hero)) {
      this.isUpSucce = false;
      SocketControl.send(this.HEROLV_HEAD, { heroId, gradeNum: up.maxNum }, this.heroUpLvCall, this, this.upErrorCall);
      return true;
    }
    return false;
  }
  #leadToStars(hero: HeroInfo): void {
    if (hero.getStarLv() >= heroMaxStar && getInstance('OpenService').isCanOpen(ASCENSION_FEATURE, false)) {
      getInstance('DengXianService').setSelectId(starPage.platform);
    }
    this.setSelectHeroId(hero.heroId);
    getInstance('ViewControl').addPanel('HeroStarControl');
  }
  #offerBreak({ heroId }: HeroInfo): void {
    if (!this.isBreakSucce) return;
    this.isBreakSucce = false;
    getInstance('ViewControl').addSmallPanel(makeView('HeroBreakUi', heroId));
  }
  #meetsLevelCondition(hero: HeroInfo): boolean {
    const { lv, num } = hero.getIsSatisfyUpNeed();
    if (num) TipsControl.showById(TIP.needsOtherHeroes, num, lv);
    return !num;
  }

  heroUpLvCall({ cost, userHero }: Replies[30101]): void {
    this.isUpSucce = this.isBreakSucce = true;
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_UPLV_SUB);
    const hero = userHero && this.getHeroDataById1(userHero.heroId);
    if (!hero) return;
    const hall = getInstance('GodOfWarService');
    this.#grow(hero, () => hero.setLv(userHero.heroLv));
    hero.saveHeroLv = userHero.heroLv;
    hall.setHeroLv(hero.heroId, userHero.heroLv);
    Message.send(MsgCMD.HERO_UPLV_SUCCESS, hero.heroId);
    refreshRedDots();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.HERO_LV, 1);
    getInstance('LeadRealmService').addTaskOverTip(TaskDataMsg.HERO_LV);
    hall.getMsg();
    Sound.playEffect(GROWTH_SOUND);
  }

  heroBreakHandle(heroId: number): void {
    const row = this.getHeroDataById1(heroId)?.getBreakLvData();
    if (!this.isUpSucce || !row || row.nextId === TOP || !this.judgePropCost(row.cost)) return;
    this.isUpSucce = false;
    SocketControl.send(this.HEROLV_BREAK, { heroId }, this.heroBreakCall, this, this.upErrorCall);
  }
  heroBreakCall({ cost, userHero, situation }: Replies[30102]): void {
    this.isUpSucce = this.isBreakSucce = true;
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_BREAK_SUB);
    const hero = userHero && this.getHeroDataById1(userHero.heroId);
    if (!hero) return;
    this.#grow(hero, () => {
      hero.setHeroSkill(userHero.heroSkill);
      hero.setBreakLv(userHero.heroBreak);
    });
    hero.saveHeroBreak = userHero.heroBreak;
    getInstance('ViewControl').addSmallPanel(makeView('HeroBreakSuccessUi', successOf(1, hero, situation)));
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.HERO_TUPO, 1, false);
    Message.send(MsgCMD.HERO_UPLV_SUCCESS, hero.heroId);
    refreshRedDots();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.HERO_TUPO, 1);
    const hall = getInstance('GodOfWarService');
    if (hall.getIsHeroMsg(hero.heroId)) hall.getMsg();
  }
  upErrorCall(text: string): void {
    this.isUpSucce = this.isBreakSucce = true;
    TipsControl.show(text, true);
  }

  // ---- stars and ascension

  /** Whether the star-up screen may open; it then has a hero selected who can gain stars. */
  setOpenFun(isTip = false): boolean {
    const canGainStars = getIsSatr(this.getHeroDataById()?.getQuality() ?? 0);
    if (!canGainStars && isTip) TipsControl.show(T.HERO_NO_STARS);
    return canGainStars;
  }

  /** Asks for a hero's next star, soar level or world level, or for the half-immortal step, with the chosen shards. */
  heroStarHandle(heroId: number, step: GrowthStep): void {
    const hero = this.getHeroDataById1(heroId);
    const flag = stepFlags[step];
    if (!hero || !this[flag] || !this.isReadyFor(hero, step)) return;
    this[flag] = false;
    const refused = (text: string): void => {
      this[flag] = true;
      TipsControl.show(text, true);
    };
    const shards = getInstance('HeroDebrisService');
    const chosen = { heroId, costDebris: shards.getStarCostStr(), cost: shards.getOwnCostStr() };
    if (step === growthStep.star) SocketControl.send(this.HEROLV_STAR, chosen, this.heroStarCall, this, refused);
    else if (step === growthStep.soar) SocketControl.send(this.HERO_SOAR_UP, chosen, this.soarUpCall, this, refused);
    else if (step === growthStep.world)
      SocketControl.send(this.HERO_WORLD_UP, { heroId }, this.worldUpCall, this, refused);
    else SocketControl.send(this.HERO_BANXIAN, chosen, this.dengXianBXCall, this, refused);
  }
  /** Whether a hero can take a step. If not, the player reads what is missing. */
  isReadyFor(hero: HeroInfo, step: GrowthStep): boolean {
    const isRoute = step === growthStep.soar || step === growthStep.world;
    if (isRoute && !hero.getBXDengXian()) {
      TipsControl.showById(TIP.notHalfImmortal);
      return false;
    }
    const row = step === growthStep.halfImmortal && hero.getBXDengXian() ? null : hero.getStepRow(step);
    if (!row) TipsControl.showById(TIP.topLevel);
    if (!row || !this.judgePropCost(row.costProp)) return false;
    // For a world level the server picks the shards itself.
    const hasShards =
      step === growthStep.world ? hero.hasShardsFor(row) : getInstance('HeroDebrisService').completeChoice(hero, row);
    if (!hasShards) TipsControl.show(T.HERO_CHOOSE_SHARDS);
    return hasShards;
  }
  /** What the replies to all steps of stars and ascension have in common. */
  #paid(step: GrowthStep, cost: string, reason: number): void {
    this[stepFlags[step]] = true;
    this.clearSelectStuff();
    MaterilDataManager.sub(cost, reason);
  }
  clearSelectStuff(): void {
    getInstance('HeroDebrisService').clearChoice();
  }

  heroStarCall({ cost, userHero, situation }: Replies[30103]): void {
    this.#paid(growthStep.star, cost, USEIngotMsg.HERO_STAR_SUB);
    const hero = userHero && this.getHeroDataById1(userHero.heroId);
    if (!hero) return;
    const isTalent = hero.getStarLvTalent();
    this.#grow(hero, () => {
      hero.setHeroSkill(userHero.heroSkill);
      hero.setStarLv(userHero.heroStar);
    });
    const success = isTalent
      ? makeView('HeroTalentSuccess', { heroId: hero.heroId, isTalent })
      : makeView('HeroBreakSuccessUi', successOf(2, hero, situation));
    getInstance('ViewControl').addSmallPanel(success);
    refreshRedDots();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.HERO_STAR, 1);
    Message.send(MsgCMD.HERO_STAR_SUCCESS);
    this.#askForLentSkills(hero);
  }

  dengXianBXCall({ cost, userHero }: Replies[33641]): void {
    this.#paid(growthStep.halfImmortal, cost, USEIngotMsg.HERO_STAR_SUB);
    const hero = userHero && this.getHeroDataById1(userHero.heroId);
    if (!hero) return;
    this.#grow(hero, () => {
      hero.setHeroSkill(userHero.heroSkill);
      hero.setStarLv(userHero.heroStar);
      hero.setBXActivation(1);
    });
    refreshRedDots();
    Message.send(MsgCMD.PLAY_DENGXIAN_ANI, { heroId: hero.heroId, info: hero, type: 1 });
    Sound.playEffect(GROWTH_SOUND);
    this.#askForLentSkills(hero);
  }
  /** A star also raises the skills that he has from the hall, and the reply tells only his own. */
  #askForLentSkills(hero: HeroInfo): void {
    if (hero.isInHall) getInstance('GodOfWarService').getMsg();
  }

  soarUpCall({ cost }: Replies[33636], { heroId }: OfHero): void {
    this.#paid(growthStep.soar, cost, USEIngotMsg.HERO_WORLD_SUB);
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return;
    this.#grow(hero, () => hero.setSoarLv());
    Message.send(MsgCMD.HERO_SOAR_SUCCESS, hero);
    refreshRedDots();
    Sound.playEffect(GROWTH_SOUND);
  }

  worldUpCall({ cost }: Replies[33637], { heroId }: OfHero): void {
    this.#paid(growthStep.world, cost, USEIngotMsg.HERO_WORLD_SUB);
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return;
    this.#grow(hero, () => hero.setWorldLv());
    Message.send(MsgCMD.HERO_WORLD_SUCCESS, { classLv: hero.getWorldClass(), info: hero });
    refreshRedDots();
    Sound.playEffect(GROWTH_SOUND);
  }

  /** Sets his world route back to its start. The pop-up that asks has checked the price. */
  worldRes({ heroId }: HeroInfo): void {
    SocketControl.send(this.HERO_WORLD_RES, { heroId }, this.worldResCall, this);
  }
  worldResCall({ cost, award }: Replies[33640], { heroId }: OfHero): void {
    this.clearSelectStuff();
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_WORLD_SUB);
    MaterilDataManager.add(award, USEIngotMsg.HERO_WORLD_RES_ADD);
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return;
    this.#grow(hero, () => hero.resWorldLv());
    Message.send(MsgCMD.HERO_WORLD_RESSUCCESS, { classLv: hero.getWorldClass(), info: hero });
    refreshRedDots();
  }
}
