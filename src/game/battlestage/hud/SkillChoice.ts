import { clamp } from '../../../core/clamp.ts';
import { deploy } from '../../../core/deploy.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { comesByItself } from '../../../ui/tapRule.ts';
import { hideGuidePointer } from '../../../ui/tools/guide.ts';
import { tapOrHold } from '../../../ui/tools/hold.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import { activeSkillsOf, isUsable, priceOf } from '../../battle/core/own/choice.ts';
import type { Skill } from '../../battle/core/vocabulary.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import type { FightUi } from '../field/FightUi.ts';
import type { FightBoxUi } from './FightBoxUi.ts';

const SLOTS = [0, 1, 2, 3] as const;
type Slot = (typeof SLOTS)[number];

const PATIENCE_MS = 30_000;
/** The most ms of a frame that count. If there were more, the page has slept, and nobody could choose meanwhile. */
const LONGEST_FRAME_MS = 1000;
/** Points of the funnel, by the names that the tutorial gives to the normal attack and to the big skill. */
const FUNNEL: Record<string, number> = { guidSkill1: 2014, guidSkill3: 2015 };

/** The skills from which the player picks. Held down, one shows its tip. After 30 seconds the fight turns automatic. */
export class SkillChoice {
  readonly #hud: FightBoxUi;
  readonly #field: FightUi;
  #offer: { actor: Actor; skills: readonly Skill[]; msLeft: number; lastFrame: number } | undefined;

  constructor(hud: FightBoxUi, field: FightUi) {
    this.#hud = hud;
    this.#field = field;
    // A player who taps steadily chooses for one unit after the other. In between, his taps hit the ground.
    field.bg.tapSeries = 'skill';
    for (const slot of SLOTS) {
      hud[`skill${slot}`].tapSeries = 'skill';
      tapOrHold(
        hud[`skill${slot}`],
        () => this.#choose(slot),
        () => this.#showSkillTips(slot),
      );
    }
  }

  open(actor: Actor): void {
    const hud = this.#hud;
    const skills = activeSkillsOf(actor);
    this.close();
    this.#offer = { actor, skills, msLeft: PATIENCE_MS, lastFrame: TimeUtil.now() };
    for (const slot of SLOTS) this.#showSkill(slot, actor, skills[slot]);
    hud.heroImg.skin = actor.data.circleIcon;
    hud.selectStarTimeLabel.text = PATIENCE_MS / 1000;
    hud.skillSp.visible = true;
    comesByItself(hud.skillSp);
    TimeUtil.addUpDate(this.upDate, this);
  }
  close(): void {
    TimeUtil.removeUpDate(this);
    this.#offer = undefined;
    this.#hud.skillSp.visible = false;
  }

  /** The countdown rests while a story or a pop-up has the player's attention, and while the page sleeps. */
  upDate(now: number): void {
    const offer = this.#offer;
    if (!offer) return;
    if (!this.#field.fightService.isTimeOut()) offer.msLeft -= clamp(now - offer.lastFrame, 0, LONGEST_FRAME_MS);
    offer.lastFrame = now;
    this.#hud.selectStarTimeLabel.text = Math.ceil(offer.msLeft / 1000);
    if (offer.msLeft <= 0) this.#hud.touchAuto();
  }

  #showSkill(slot: Slot, actor: Actor, skill: Skill | undefined): void {
    const hud = this.#hud;
    const button = hud[`skill${slot}`];
    button.visible = skill !== undefined;
    if (!skill) return;
    const price = priceOf(actor, skill);
    button.skin = skill.icon;
    hud[`skillName${slot}`].text = skill.name;
    hud[`skillCd${slot}`].visible = !isUsable(actor, skill);
    hud[`skillCdLabel${slot}`].text = actor.cooldownOf(skill) || '';
    Object.assign(hud[`skillCostLabel${slot}`], { text: price, color: price > manaOf(actor) ? '#ff0000' : '#ffffff' });
  }

  #choose(slot: Slot): void {
    const skill = this.#offer?.skills[slot];
    if (!this.#offer || !skill) return;
    const refusal = refusalOf(this.#offer.actor, skill);
    if (refusal) {
      TipsControl.show(refusal);
      return;
    }
    const point = FUNNEL[this.#hud[`skill${slot}`].name];
    if (point) {
      deploy.setBiType(point);
      hideGuidePointer();
    }
    this.#field.fightService.notAutoHeroAction(skill);
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1017, trigger.guideOver);
  }

  #showSkillTips(slot: Slot): void {
    const skill = this.#offer?.skills[slot];
    if (!skill) return;
    const tip = makeView('HeroSkillTipsUi', { skillId: skill.skillId, skillLv: skill.lv, heroId: 0, isConfig: true });
    this.#hud.open(tip);
  }
}

const manaOf = ({ fight, camp }: Actor): number => fight.heroManager.getUserByCamp(camp).power;

/** Why a skill can't be picked; "" when it can. */
function refusalOf(actor: Actor, skill: Skill): string {
  if (isUsable(actor, skill)) return '';
  if (actor.cooldownOf(skill)) return T.FIGHT_COOLING;
  return priceOf(actor, skill) > manaOf(actor) ? T.FIGHT_NO_MANA : T.FIGHT_SKILL_BARRED;
}
