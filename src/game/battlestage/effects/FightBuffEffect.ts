/*
 * Keeps the films on screen in step with the buff layers that share one effect on one unit. A
 * layer that comes or goes changes `buffs` first; the list of films is then trimmed or grown to
 * match, and films are replayed where the change calls for it. Circling films are also moved along
 * the figure's slots by an update registered with TimeUtil, which runs until `costSelf` removes
 * it.
 */
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import { facingOf, OVER_ALL } from '../field/places.ts';
import type { FightHero } from '../unit/FightHero.ts';
import { Film } from './Film.ts';

/** The `isExclusive` of an effect: how it shows its stacks. */
const Kind = { single: 0, circling: 1, numbered: 2, wholeField: 3 } as const;
/** A figure has so many places that circle it. */
const MOST_CIRCLING = 6;

/** One effect on one unit, for as long as any of its buff layers show that effect. Each layer is a stack. */
export class FightBuffEffect {
  buffs: readonly FightBuffInfo[] = [];

  readonly #config: Readonly<Row<'effectConfig'>>;
  readonly #bearer: FightHero;
  readonly #parent: Node;
  readonly #films: Film[] = [];

  constructor(config: Readonly<Row<'effectConfig'>>, bearer: FightHero, wholeField: Node) {
    this.#config = config;
    this.#bearer = bearer;
    this.#parent = config.isExclusive === Kind.wholeField ? wholeField : bearer.figure;
    if (config.isExclusive === Kind.circling) TimeUtil.addUpDate(this.upDate, this);
  }

  /**
   * Every film starts again with a new layer, so circling stacks start together and a numbered
   * film picks up its new count. A layer that is already held changes nothing.
   */
  addBuffInfo(layer: FightBuffInfo): void {
    if (this.buffs.includes(layer)) return;
    this.buffs = [...this.buffs, layer];
    this.#showBuffEffect();
    for (const film of this.#films) this.#play(film);
  }
  removeBuffInfo(layer: FightBuffInfo): void {
    this.buffs = this.buffs.filter((it) => it !== layer);
    this.#showBuffEffect();
    // Only a numbered film depends on the count, so the others run on undisturbed: from 3 layers
    // to 2 it switches to `buff2`, from 2 to 1 back to `atk1`.
    if (this.#config.isExclusive === Kind.numbered) for (const film of this.#films) this.#play(film);
  }

  setSpeed(rate: number): void {
    for (const film of this.#films) film.setSpeed(rate);
  }
  costSelf(): void {
    TimeUtil.removeUpDate(this);
    for (const film of this.#films.splice(0)) film.release();
  }

  /** Circling stacks follow the figure's slots: in front of it on their way forwards, behind it on their way back. */
  upDate(): void {
    const { figure } = this.#bearer;
    for (const [i, { node }] of this.#films.entries()) {
      const before = node.x;
      if (!figure.db.setPositionBySlotName(node, `bone${i + 1}`) || node.x === before) continue;
      const isInFront = figure.getChildIndex(node) > figure.getChildIndex(figure.db);
      // A growing x is the way forwards. The node changes its place among the children only when
      // that disagrees with the draw order: to index 0, behind the rest, or to the very top.
      if (node.x > before !== isInFront) figure.addChildAt(node, isInFront ? 0 : figure.numChildren);
    }
  }

  #showBuffEffect(): void {
    // With 8 layers a numbered effect has 1 film and a circling one at most 6; with no layers
    // left, `splice(0)` releases them all.
    const count = Math.min(this.buffs.length, this.#most());
    for (const film of this.#films.splice(count)) film.release();
    while (this.#films.length < count) this.#films.push(this.#createDb());
  }
  #most(): number {
    const { isExclusive } = this.#config;
    if (isExclusive === Kind.wholeField) return Number.POSITIVE_INFINITY;
    return isExclusive === Kind.circling && this.#bearer.figure.db.getSlotByName('bone1') ? MOST_CIRCLING : 1;
  }

  #createDb(): Film {
    // The film is hidden but stays in the list, so `#play` can show it again.
    const completed = () => Object.assign(film.node, { visible: false });
    const film: Film = new Film(this.#config, this.#parent, { completed });
    if (this.#config.isExclusive === Kind.wholeField) {
      film.node.pos(OVER_ALL.x, OVER_ALL.y).scaleX *= facingOf(this.#bearer.info.side);
    }
    return film;
  }
  #play(film: Film): void {
    const { isExclusive, isRepetition } = this.#config;
    const stacks = this.buffs.length;
    film.node.visible = true;
    film.play(isRepetition === 1, isExclusive === Kind.numbered && stacks > 1 ? `buff${stacks}` : 'atk1');
  }
}
