/*
 * Starts, tracks and ends what is played on the battle field besides the figures. Effects of
 * skills stay in a set until they end and take themselves out through the callback given by
 * `#add`; effects of buffs stay in a map, even without layers, until their bearer is cleared. Both
 * get their look from rows of `effectConfig`, and an id without a row shows nothing. `costSelf`
 * empties all of these stores, after which the manager can be used again.
 */
import { isGiven } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { Image } from '../../../engine/Image.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { Sound } from '../../../ui/Sound.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import { numbersIn } from '../../battle/core/Rulebook.ts';
import type { Logic, Skill } from '../../battle/core/vocabulary.ts';
import type { FightUi } from '../field/FightUi.ts';
import { speedRate, stopTweens } from '../field/paced.ts';
import { facingOf } from '../field/places.ts';
import type { FightHero } from '../unit/FightHero.ts';
import { getChangeActionEffectId } from '../unit/skins.ts';
import { FightBuffEffect } from './FightBuffEffect.ts';
import { type EffectWatcher, FightEffect } from './FightEffect.ts';
import type { EffectRow } from './Film.ts';
import { FLOAT_PICTURES, Floats } from './Floats.ts';

/** Kinds of `releaser`. */
const Releaser = { relic: 13, machine: 42 } as const;
const MACHINE_AT: Point = { x: 360, y: 640 };
/** Blows that follow each other faster share one effect and one sound. */
const FLURRY_MS = 240;

/** Everything on the field that isn't a figure: effects of skills and buffs, numbers and words. */
export class FightEffectManager {
  readonly floats: Floats;

  readonly #field: FightUi;
  readonly #effects = new Set<FightEffect>();
  /** Effects of buffs, by their bearer's sprite and then by effect id. A summon may share a dead unit's id. */
  readonly #buffEffects = new Map<FightHero, Map<number, FightBuffEffect>>();
  readonly #relics = new Set<Node>();
  /** When a hit's effect last started on a sprite, and when its sound did. */
  readonly #lastHit = new WeakMap<FightHero, { effectId: number; time: number }>();
  /**
   * Minus infinity makes the first sound count as long after the last one, so it is never held
   * back.
   */
  #lastSound = Number.NEGATIVE_INFINITY;
  #lastReleaser: { sprite: FightHero; skill: Skill; round: number } | undefined;

  /**
   * `numSp` is read right here, so the field must have its layers before it creates this manager.
   */
  constructor(field: FightUi) {
    this.#field = field;
    this.floats = new Floats(field.numSp);
  }

  /** Unseen pictures hold the digits in memory for as long as the screen is there. */
  prepare(): void {
    const { x_digits } = this.#field;
    // `prepare` runs each time a fight is shown, and the pictures must be added only once.
    if (x_digits.numChildren) return;
    for (const skin of FLOAT_PICTURES) x_digits.addChild(Object.assign(new Image(), { skin }));
  }

  setSpeed(rate: number): void {
    for (const effect of this.#effects) effect.setSpeed(rate);
    for (const effects of this.#buffEffects.values()) for (const effect of effects.values()) effect.setSpeed(rate);
  }

  /**
   * Effects of skills end through `removeThis`, so their watchers don't hear `ended`. Forgetting
   * the last releaser lets the same relic or machine be shown again afterwards.
   */
  costSelf(): void {
    for (const effect of [...this.#effects]) effect.removeThis();
    for (const sprite of [...this.#buffEffects.keys()]) this.removeHeroAllBuff(sprite);
    for (const relic of this.#relics) this.#removeRelic(relic);
    this.floats.clear();
    this.#lastReleaser = undefined;
  }

  // Skills

  /** The attack effect of a logic, if it has one. */
  showEffect(
    logic: Logic,
    caster: FightHero,
    targets: readonly FightHero[],
    watcher: EffectWatcher,
  ): FightEffect | undefined {
    // The sound doesn't depend on the effect: it plays even if no row is found below.
    if (isGiven(logic.sound)) Sound.playEffect(logic.sound);
    const row = rowOf(getChangeActionEffectId(caster.info, caster.figure.nowAction, logic.effcet), logic);
    if (!row) return undefined;
    const effect = this.#add(row, watcher);
    effect.init(row, caster, targets, this.#field.effectSp);
    return effect;
  }

  showHitEffect(logic: Logic, target: FightHero): void {
    const { hitEffcet: effectId, hitSound } = logic;
    const time = timer.now;
    // The window shrinks as the battle speeds up: 240 ms at speed rate 1, 120 ms at rate 2.
    const isFlurry = (since: number) => time - since < FLURRY_MS / speedRate();
    if (isGiven(hitSound) && !isFlurry(this.#lastSound)) {
      this.#lastSound = time;
      Sound.playEffect(hitSound);
    }
    const last = this.#lastHit.get(target);
    // Sounds are held back across the whole field, but effects only for the same id on the same
    // target. A skipped hit doesn't renew the time: of hits at 0, 100, 200 and 250 ms at rate 1,
    // the first and the last are shown.
    if (last?.effectId === effectId && isFlurry(last.time)) return;
    this.#lastHit.set(target, { effectId, time });
    const row = rowOf(effectId, logic);
    if (row) this.#add(row).playAt(row, target, this.#field.effectSp, -facingOf(target.info.side));
  }

  /** Plays a row of `effectConfig` once, where there is one. */
  showAt(effectId: number, at: Point, layer: Node = this.#field.effectSp): void {
    const row = Table.get('effectConfig', effectId);
    if (row) this.#add(row).playAt(row, at, layer);
  }

  /** A passive skill has been set off. */
  showSkillName(name: string, caster: FightHero): void {
    this.floats.showLabel(name, caster, 'skill');
  }

  #add(row: EffectRow, watcher: EffectWatcher = {}): FightEffect {
    // The callback names `effect` before it is assigned, which works because it runs only when the
    // effect ends.
    const effect: FightEffect = new FightEffect(row, watcher, () => this.#effects.delete(effect));
    this.#effects.add(effect);
    return effect;
  }

  /** The relic or machine that a skill comes from; once for each unit, skill and round. */
  showSkillReleaser(skill: Skill, sprite: FightHero, round: number): void {
    const last = this.#lastReleaser;
    // Only the latest releaser is remembered, so if another unit's comes in between, the first one
    // is shown again even in the same round.
    if (!isGiven(skill.releaser) || (last?.sprite === sprite && last.skill === skill && last.round === round)) return;
    this.#lastReleaser = { sprite, skill, round };
    // The id comes first and the kind second: 7 and 13 mean row 7 of `artifactConfig`. Any other
    // kind than the two known ones shows nothing.
    const [id = 0, kind] = numbersIn(skill.releaser, ':');
    const relic = kind === Releaser.relic && Table.get('artifactConfig', id);
    const machine = kind === Releaser.machine && Table.get('applianceConfig', id);
    if (relic) this.#showRelic(relic.image1, sprite);
    if (machine) this.#showMachine(machine.imageAction, sprite);
  }
  #showRelic(skin: string, { x, top }: FightHero): void {
    const relic = Object.assign(new Image(), { skin, anchorX: 0.5, anchorY: 0.5, scale: 0 }).size(120, 120);
    this.#relics.add(this.#field.numSp.addChild(relic).pos(x, top - 40));
    // The relic pops up, settles, waits and fades within 666 ms, then removes itself.
    TweenManager.get(relic)
      .to({ scale: 1.1 }, 125)
      .to({ scale: 0.9 }, 83)
      .to({ scale: 1 }, 83)
      .wait(250)
      .to({ alpha: 0.3 }, 125)
      .call(() => this.#removeRelic(relic));
  }
  #removeRelic(relic: Node): void {
    // Tweens stop first, so none goes on changing a destroyed node. This is reached from the end
    // of the relic's own tween as well as from `costSelf`.
    stopTweens(relic);
    this.#relics.delete(relic);
    relic.destroy();
  }
  #showMachine(image: string, { info }: FightHero): void {
    // A machine has no row in `effectConfig`, so one is made up here. Type 0 is none of the
    // missile types, and `playAt` is given the place directly instead of choosing it by type.
    const row = { image, type: 0, size: '0', zoom: 1 };
    this.#add(row).playAt(row, MACHINE_AT, this.#field.effectSp, facingOf(info.side), 'atk');
  }

  // Buffs

  showBuff(layer: FightBuffInfo, bearer: FightHero): void {
    const { self: caster, config } = layer;
    if (!config.effect) return;
    // The id depends on the action of the caster, not of the bearer. A caster without a sprite on
    // the field falls back to the action in its data.
    const model = this.#field.spriteOf(caster)?.figure.nowAction ?? caster.data.action;
    this.#getEffectById(getChangeActionEffectId(caster, model, config.effect), bearer)?.addBuffInfo(layer);
  }
  removeBuff(layer: FightBuffInfo, bearer: FightHero): void {
    // The effect is found by the layer it holds and not by its id, because the caster's action,
    // and with it the id, may have changed since the buff was shown.
    const effects = [...(this.#buffEffects.get(bearer)?.values() ?? [])];
    effects.find(({ buffs }) => buffs.includes(layer))?.removeBuffInfo(layer);
  }
  removeHeroAllBuff(bearer: FightHero): void {
    for (const effect of this.#buffEffects.get(bearer)?.values() ?? []) effect.costSelf();
    // The ended effects must leave the map: a later buff would otherwise reuse one whose update is
    // no longer registered, and circling stacks would stand still.
    this.#buffEffects.delete(bearer);
    this.floats.clear(bearer);
  }

  #getEffectById(effectId: number, bearer: FightHero): FightBuffEffect | undefined {
    const row = Table.get('effectConfig', effectId);
    if (!row) return undefined;
    const effects = this.#buffEffects.get(bearer) ?? new Map<number, FightBuffEffect>();
    // Layers that lead to the same id on one bearer share one effect and become its stacks.
    const effect = effects.get(effectId) ?? new FightBuffEffect(row, bearer, this.#field.effectExclusive3Sp);
    this.#buffEffects.set(bearer, effects.set(effectId, effect));
    return effect;
  }
}

function rowOf(effectId: number, { id, text }: Logic): EffectRow | null {
  const row = Table.get('effectConfig', effectId);
  // An id of 0 stands for no effect and stays silent; only an id that should have a row is
  // reported.
  if (effectId && !row) console.warn(`The skill logic ${id} (${text}) names the effect ${effectId}, which has no row`);
  return row;
}
