import type { Node, Point } from '../../../engine/Node.ts';
import { otherCamp } from '../../battle/core/vocabulary.ts';
import { paced } from '../field/paced.ts';
import { facingOf, HEIGHT, middleOfCamp, OVER_ALL } from '../field/places.ts';
import type { FightHero } from '../unit/FightHero.ts';
import { type EffectRow, Film } from './Film.ts';

/** The `type` of an effect: where it is played. Missiles loop while they fly; all others play once. */
export const Placing = { target: 1, missile: 2, missiles: 3, caster: 4, camp: 5, field: 6 } as const;

export const getIsLoopByType = (type: number): boolean => type === Placing.missile || type === Placing.missiles;

export interface EffectWatcher {
  /** The frames of the effect have dealt so many blows by now. */
  struck?(blows: number): void;
  ended?(): void;
}

/** Pixels in a ms. */
const MISSILE_SPEED = 1.7;

/** One effect of a skill, from its start to its end. */
export class FightEffect {
  readonly isMissile: boolean;

  readonly #watcher: EffectWatcher;
  readonly #gone: () => void;
  #films: Film[] = [];

  /** `gone` is called however the effect ends. */
  constructor(row: EffectRow, watcher: EffectWatcher, gone: () => void) {
    this.isMissile = getIsLoopByType(row.type);
    this.#watcher = watcher;
    this.#gone = gone;
  }

  /** Places the effect by the type of its row. Without a target it plays on the caster. */
  init(row: EffectRow, caster: FightHero, targets: readonly FightHero[], layer: Node): void {
    const [target = caster] = targets;
    if (this.isMissile) {
      const goals = row.type === Placing.missiles && targets.length ? targets : [target];
      for (const goal of goals) this.#shoot(row, caster, goal, layer);
      return;
    }
    const side = targets.length ? target.info.side : otherCamp(caster.info.side);
    const places: Record<number, Point> = {
      [Placing.caster]: caster,
      [Placing.camp]: middleOfCamp(side),
      [Placing.field]: OVER_ALL,
    };
    this.playAt(row, places[row.type] ?? target, layer, facingOf(caster.info.side));
  }

  playAt(row: EffectRow, { x, y }: Point, layer: Node, facing = 1, action?: string): void {
    let blows = 0;
    const film: Film = new Film(row, layer, {
      completed: () => this.#ended(film),
      event: (name) => name.includes('eatk') && this.#watcher.struck?.(++blows),
    });
    this.#films.push(film);
    film.node.pos(x, y).scaleX *= facing;
    film.play(false, action);
  }

  /** Missiles are drawn flying upwards. */
  #shoot(row: EffectRow, caster: FightHero, target: FightHero, layer: Node): void {
    const from = { x: caster.x + 56 * facingOf(caster.info.side), y: caster.y - HEIGHT.chest * caster.ratio };
    const to = { x: target.x, y: target.y - HEIGHT.chest * target.ratio };
    const film = new Film(row, layer).play(true);
    this.#films.push(film);
    film.node.pos(from.x, from.y).rotation = headingOf(from, to);
    paced<Node>(film.node)
      .to(to, Math.hypot(to.x - from.x, to.y - from.y) / MISSILE_SPEED)
      .call(() => this.#ended(film));
  }

  setSpeed(rate: number): void {
    for (const film of this.#films) film.setSpeed(rate);
  }

  /** Ends the effect without telling its watcher. */
  removeThis(): void {
    for (const film of this.#films.splice(0)) film.release();
    this.#gone();
  }

  #ended(film: Film): void {
    if (!this.#films.includes(film)) return;
    this.#films = this.#films.filter((it) => it !== film);
    film.release();
    if (this.#films.length) return;
    this.#gone();
    this.#watcher.ended?.();
  }
}

/** The rotation of something that is drawn pointing upwards. */
export const headingOf = (from: Point, to: Point): number =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 90;
