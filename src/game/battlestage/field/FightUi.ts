import { deploy } from '../../../core/deploy.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { setGuideFight } from '../../../ui/tools/guide.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { FieldState } from '../../battle/core/Fight.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import type { FightHeroInfo } from '../../battle/core/FightHeroInfo.ts';
import type { FightHitInfo1 } from '../../battle/core/FightHitInfo1.ts';
import type { FightService } from '../../battle/FightService.ts';
import { FightEffectManager } from '../effects/FightEffectManager.ts';
import { FightBoxUi } from '../hud/FightBoxUi.ts';
import { FightAction } from '../unit/FightAction.ts';
import { FightHero } from '../unit/FightHero.ts';
import { IllusionView } from './IllusionView.ts';
import { paced, stopTweens } from './paced.ts';
import { FIELD } from './places.ts';
import { Spotlight } from './Spotlight.ts';

const ENTRANCE_MS = 850;
/** The backdrop reaches a little beyond the screen, so that no edge shows when the field shakes. */
const BLEED = 1.012;
const Funnel = { firstFight: 2013, laterFight: 2025 } as const;

/** The battle screen: the field with its figures, and the head-up display above it. It shows one service's fight. */
export class FightUi extends sceneView('Fight/Fight')<FightService> {
  readonly ui = new FightBoxUi(this);
  readonly effects = new FightEffectManager(this);
  readonly spotlight = new Spotlight(this);

  readonly #illusion = new IllusionView(this.shadowSp, this.hjDBSp);
  #illusions: FieldState['illusions'] = [];
  readonly #sprites = new Map<Actor, FightHero>();
  /** The record that is being played. */
  #action: FightAction | undefined;
  #shown: FightService | undefined;
  /** The owner of the tweens that wait until entrances are over. */
  readonly #entrances = {};

  constructor() {
    super();
    this.isMainPanel = false;
  }

  protected override open(): void {
    // So these layers aren't prepared anew whenever effects and numbers come and go beside them.
    for (const layer of [this.ui, this.heroSp, this.heroUiSp]) layer.drawAsGroup();
    super.open();
  }

  get fightService(): FightService {
    return this.data;
  }
  /** The figures of the units, from far to near. */
  get heros(): FightHero[] {
    return [...this.#sprites.values()].filter(({ info }) => !info.isLead).sort(byDepth);
  }
  spriteOf(actor: Actor): FightHero | undefined {
    return this.#sprites.get(actor);
  }

  override init(service: FightService): void {
    if (this.#shown !== service) this.#shown?.qieChu(false);
    this.#shown = service;
    this.clear();
    getInstance('FightControl').nowFightType = service.fightType;
    service.qieRu();
    if (service.isCanAuto() && !service.isDemo()) setGuideFight(true);
    deploy.setBiType(getInstance('AdService').level === 1 ? Funnel.firstFight : Funnel.laterFight);
    this.bg.skin = service.map;
    this.effects.prepare();
    this.#initHero(service);
    this.ui.show(service);
    this.refreshField(service.field);
  }

  /** A fight that still runs goes on in the background. */
  override removeViewHandler(): void {
    this.#shown?.qieChu(false);
    setGuideFight(false);
  }
  protected override removeHandler(): void {
    // Before the base takes back the pooled nodes that figures and effects still hold.
    this.clear();
    super.removeHandler();
  }

  /** Takes everybody and everything off the field. */
  clear(): void {
    this.#stopAction();
    stopTweens(this.#entrances);
    this.effects.costSelf();
    this.#illusion.clear();
    this.#illusions = [];
    this.ui.clear();
    for (const sprite of this.#sprites.values()) sprite.costSelf();
    this.#sprites.clear();
  }
  #stopAction(): void {
    this.#action?.stop();
    this.#action = undefined;
    this.spotlight.clear();
    this.markActor(undefined);
  }

  /** The field stands in the middle of a taller screen, and its backdrop grows to cover that. */
  override refreshSize(): void {
    super.refreshSize();
    const { height, stage } = this;
    // Streaks rush across the field and heroes run onto it: nothing of that belongs beside it in a wide window.
    this.clipped = stage !== undefined && stage.x > 0;
    const y = (height - FIELD.height) / 2;
    const layers = [this.maskSp, this.heroSp, this.heroUiSp, this.nameSp, this.effectSp, this.numSp];
    for (const layer of [...layers, this.effectExclusive3Sp, this.hjDBSp]) layer.y = y;
    const scale = Math.max(height / FIELD.height, 1) * BLEED;
    for (const backdrop of [this.bg, this.shadowSp]) {
      backdrop.pos((FIELD.width / 2) * (1 - scale), (height - FIELD.height * scale) / 2).scale = scale;
    }
    Object.assign(this.skillEffectSp, { y: -y, height });
    this.ui.height = height;
  }

  // Who stands on the field

  #initHero(service: FightService): void {
    this.#enter(this.#placeAll(service).filter(({ isDead }) => !isDead));
  }
  #placeAll({ heroManager: { onField, userInfo } }: FightService): FightHero[] {
    const actors = [...userInfo.filter(({ look }) => look.fashionConfig), ...onField];
    const sprites = actors.map((actor) => this.#place(actor));
    for (const sprite of sprites) sprite.showAsItStands();
    return sprites;
  }

  /** Brings on units that join the fight. */
  summonHero(units: readonly FightHeroInfo[], summonHp?: number): void {
    this.#enter(units.map((unit) => this.#place(unit, summonHp)));
    this.ui.refreshCamps();
  }

  /** A summon may be a unit that has stood here before. */
  #place(actor: Actor, summonHp?: number): FightHero {
    this.#sprites.get(actor)?.costSelf();
    const sprite = new FightHero(actor, this, summonHp);
    this.#sprites.set(actor, sprite);
    sprite.illusions = this.#illusions;
    return sprite;
  }

  #enter(sprites: readonly FightHero[]): void {
    const service = this.fightService;
    this.refreshHeroZ();
    for (const sprite of sprites) sprite.heroBeginAni();
    service.addHeroAniNum();
    paced(this.#entrances)
      .wait(ENTRANCE_MS)
      .call(() => service.heroAniOver());
  }

  /** Who stands lower on the screen is drawn over who stands higher. The spotlight has an order of its own. */
  refreshHeroZ(): void {
    if (this.spotlight.specialHero) return;
    for (const sprite of this.heros) sprite.toFront();
  }

  // The fight

  /** Plays a record. If the last one still plays, the fight hasn't waited for it, and it ends now. */
  showSKill(record: FightHitInfo1, isOver: boolean): void {
    this.#action?.cutShort();
    this.#action = new FightAction(this, record, isOver);
    this.#action.start();
  }
  offerSkills(actor: Actor): void {
    this.markActor(this.spriteOf(actor));
    this.ui.refreshSkillUi(actor);
  }
  /** Lays a ring on the ground under who acts. */
  markActor(sprite: FightHero | undefined): void {
    for (const it of this.#sprites.values()) it.isMarked = it === sprite;
  }

  refreshField(field: FieldState): void {
    this.#illusion.changeHJ(field.hjRes.bg.at(-1), field.hjRes.sk.at(-1));
    this.#illusions = field.illusions;
    for (const sprite of this.#sprites.values()) sprite.illusions = field.illusions;
    this.ui.refreshField(field);
  }
  specialOver(): void {
    this.spotlight.specialOver();
  }
  setSpeed(rate: number): void {
    for (const sprite of this.#sprites.values()) sprite.setSpeed(rate);
    this.effects.setSpeed(rate);
  }

  /** Shows how the fight has ended, because the rest of it was skipped. */
  showOutcome(): void {
    const service = this.fightService;
    this.clear();
    this.#placeAll(service);
    this.refreshHeroZ();
    this.ui.show(service);
    this.refreshField(service.field);
  }
}
registerView('FightUi', FightUi);

const byDepth = (a: FightHero, b: FightHero): number => a.y - b.y || a.info.position - b.info.position;
