import { isGiven } from '../../../core/parse.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import type { FightHeroInfo } from '../../battle/core/FightHeroInfo.ts';
import type { FightHitInfo1 } from '../../battle/core/FightHitInfo1.ts';
import type { FightHitInfo2 } from '../../battle/core/FightHitInfo2.ts';
import { type Logic, SkillKind } from '../../battle/core/vocabulary.ts';
import type { FightEffect } from '../effects/FightEffect.ts';
import type { FightUi } from '../field/FightUi.ts';
import { paced, stopTweens } from '../field/paced.ts';
import { walkGoal, walkTime } from '../field/places.ts';
import type { FightHero } from './FightHero.ts';
import type { Onlooker } from './Figure.ts';
import { isSeen, showSegment } from './showSegment.ts';

/** Ms that the fight waits, so that the player can take something in. */
const Hold = { spotlight: 520, withoutAction: 420, death: 380, entrance: 700 } as const;
const HOME_SHARE = 0.6;

/**
 * One record on the stage: the actor walks up, plays its action, each blow of which shows a segment, and walks home.
 * When the action and its attack effect have ended, the record is handed back to the service, exactly once.
 */
export class FightAction implements Onlooker {
  readonly #field: FightUi;
  readonly #record: FightHitInfo1;
  /** The next record is somebody else's, so the actor walks home after this one. */
  readonly #isOver: boolean;
  readonly #actor: FightHero | undefined;
  readonly #targets: FightHero[];

  /** The segments that haven't been shown yet. */
  #hits: readonly FightHitInfo2[];
  /** How many blows have shown their segments. */
  #harmI = 0;
  /** Blows that have been dealt, also those that wait for a missile. */
  #blows = 0;
  #effect: FightEffect | undefined;
  #isPlaySkill = false;
  #stage: 'acting' | 'acted' | 'leaving' | 'ended' = 'acting';

  constructor(field: FightUi, record: FightHitInfo1, isOver: boolean) {
    this.#field = field;
    this.#record = record;
    this.#isOver = isOver;
    this.#hits = record.getInfos();
    this.#actor = field.spriteOf(record.self);
    const reached = this.#hits.flatMap(({ hitInfo }) => hitInfo.map(({ target }) => target));
    this.#targets = [...new Set([...record.targets, ...reached])].flatMap((unit) => field.spriteOf(unit) ?? []);
  }

  start(): void {
    const { skillLogic: logic, config: skill, opensSkill } = this.#record;
    const { spotlight, effects } = this.#field;
    const actor = this.#actor;
    this.#field.ui.refreshField(this.#record.field);
    if (actor && skill) effects.showSkillReleaser(skill, actor, this.#field.fightService.round);
    if (!actor || actor.isDead || !logic || !isGiven(logic.action)) {
      this.#waitAndOver();
      return;
    }
    this.#field.markActor(actor);
    if (opensSkill) this.#field.ui.restartHitNum();
    // A big skill has the spotlight also if a buff casts it. Between the steps of one skill the light stays on.
    const isBig = skill?.special === 1 && !actor.info.isLead && spotlight.specialHero !== actor;
    if (skill && (isBig || (opensSkill && actor.info.isLead))) spotlight.refreshSpecialPosition(actor, skill);
    if (isBig) {
      spotlight.special(actor, this.#targets);
      this.#after(Hold.spotlight, () => this.#move(actor, logic));
    } else this.#move(actor, logic);
  }

  /** The fight has gone on without waiting: what is left shows at once. */
  cutShort(): void {
    if (this.#stage === 'ended') return;
    this.stop();
    this.#showRest();
    this.#actor?.goHome();
    this.#actor?.figure.playStand();
    this.#field.specialOver();
  }
  /** Ends the action without handing the record back. */
  stop(): void {
    this.#stage = 'ended';
    stopTweens(this);
    this.#effect?.removeThis();
    this.#effect = undefined;
    this.#actor?.figure.forget(this);
  }

  #move(actor: FightHero, logic: Logic): void {
    const [target] = this.#targets;
    const goal = target && target !== actor && !actor.info.isLead && walkGoal(logic, actor.info.side, target);
    this.#field.spotlight.setTargetZ(this.#targets);
    if (!goal || (goal.x === actor.x && goal.y === actor.y)) {
      this.#showAction(actor, logic);
      return;
    }
    actor.toFront();
    actor.move(goal, walkTime(actor, goal), () => this.#showAction(actor, logic));
  }

  #showAction({ figure, info }: FightHero, { action }: Logic): void {
    const { config } = this.#record;
    const withMount = info.isLead && config !== undefined && info.isPublishSkill(config);
    if (!figure.act(action, this, withMount)) this.#waitAndOver();
  }

  /** Shows a record without an action to play. If there is nothing to see in it, that takes no time. */
  #waitAndOver(): void {
    const { config, expired } = this.#record;
    const isWorthALook = expired !== undefined || this.#hits.some(isSeen);
    const isTriggered = isWorthALook && config?.castType === SkillKind.passive;
    this.#field.spotlight.setTargetZ(this.#targets);
    if (isTriggered && this.#actor) this.#field.effects.showSkillName(config.name, this.#actor);
    this.#showRest();
    this.#after(isWorthALook ? Hold.withoutAction : 0, () => this.completeHandler());
  }

  // What the actor's skeleton and the attack effect tell

  eventHandler(name: string): void {
    if (name === 'playSkill') this.#playSkill();
    if (!name.includes('eatk')) return;
    this.#blows += 1;
    if (!this.#effect?.isMissile) this.#showHit(this.#blows);
  }

  #playSkill(): void {
    const { skillLogic } = this.#record;
    if (this.#isPlaySkill || !skillLogic || !this.#actor) return;
    this.#isPlaySkill = true;
    this.#effect = this.#field.effects.showEffect(skillLogic, this.#actor, this.#targets, {
      struck: (blows) => this.#showHit(blows),
      ended: () => {
        this.#effect = undefined;
        this.#showHit(Math.max(this.#blows, 1));
        this.#over();
      },
    });
  }

  completeHandler(): void {
    if (this.#stage !== 'acting') return;
    this.#stage = 'acted';
    this.#over();
  }

  // Showing

  /** Shows the segments of the first `count` blows. Action and effect may both tell of a blow: it shows once. */
  #showHit(count: number): void {
    if (count <= this.#harmI) return;
    // An illusion comes or goes with the first blow.
    if (!this.#harmI) this.#field.refreshField(this.#record.field);
    this.#harmI = count;
    const due = this.#hits.filter(({ harmsI }) => harmsI < count);
    this.#hits = this.#hits.filter(({ harmsI }) => harmsI >= count);
    for (const segment of due) showSegment(this.#field, segment, this.#record);
  }

  #showRest(): void {
    if (this.#harmI === Number.POSITIVE_INFINITY) return;
    this.#showHit(Number.POSITIVE_INFINITY);
    const { expired, zhuZhanHero } = this.#record;
    if (expired) this.#field.spriteOf(expired)?.dead();
    if (zhuZhanHero) this.#bringSupport(zhuZhanHero);
  }
  #bringSupport(unit: FightHeroInfo): void {
    this.#field.summonHero([unit]);
    const sprite = this.#field.spriteOf(unit);
    if (sprite) this.#field.effects.floats.showLabel(T.FIGHT_SUPPORT_ENTERS, sprite, 'skill');
  }

  // The end

  #over(): void {
    if (this.#stage !== 'acted' || this.#effect) return;
    this.#stage = 'leaving';
    this.#showRest();
    const actor = this.#actor;
    if (this.#isOver) this.#field.specialOver();
    if (this.#isOver && actor && !actor.isHome && !actor.isDead) {
      actor.move(actor.home, walkTime(actor, actor.home) * HOME_SHARE, () => this.#toStand());
    } else this.#toStand();
  }

  #toStand(): void {
    const actor = this.#actor;
    if (actor?.figure.db.nameOrIndex === DBCMD.MOVE) actor.figure.playStand();
    if (this.#isOver) {
      this.#field.markActor(undefined);
      this.#field.refreshHeroZ();
    }
    this.#after(this.#aftermath(), () => {
      if (actor?.isDead) actor.goHome();
      this.#stage = 'ended';
      this.#field.fightService.showHits(this.#record);
    });
  }

  /** Ms until the units that fall or enter have done so. */
  #aftermath(): number {
    const segments = this.#record.getInfos();
    const hits = segments.flatMap(({ hitInfo }) => hitInfo);
    const buffs = segments.flatMap(({ addBuffInfo }) => addBuffInfo);
    const comes = hits.some(({ isRevive }) => isRevive) || buffs.some(({ summonArr }) => summonArr.length > 0);
    if (comes || this.#record.zhuZhanHero) return Hold.entrance;
    return [...hits, ...buffs].some(({ isDead }) => isDead) ? Hold.death : 0;
  }

  #after(ms: number, then: () => void): void {
    paced(this).wait(ms).call(then);
  }
}
