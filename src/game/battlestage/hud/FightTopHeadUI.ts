/*
 * Keeps a row of heads in the order in which the actors take their turns. heroOver works out that
 * order, fades the heads of the dead, and then sends each remaining head to its slot, where slot 0
 * is the large one in front. Heads are made on first need and kept by actor, so a later call
 * slides the same head on instead of drawing a new one.
 */
import { deploy } from '../../../core/deploy.ts';
import { Image } from '../../../engine/Image.ts';
import { Label } from '../../../engine/Label.ts';
import { Node } from '../../../engine/Node.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import type { FightUi } from '../field/FightUi.ts';
import { pacedAnew, stopTweens } from '../field/paced.ts';
import type { FightBoxUi } from './FightBoxUi.ts';

const SIZE = 76;
const SMALL = 0.7;
/** How many heads fit on the plate; the others wait unseen behind the last. */
const SLOTS = 8;
const SLIDE_MS = 222;
const FADE_MS = 444;

/**
 * Slot 0 stands apart at -50; slots 1 and 2 are at 38 and 96, and from slot 8 on all share 444.
 */
const xOf = (slot: number): number => (slot ? 58 * Math.min(slot, SLOTS) - 20 : -50);
const placeOf = (slot: number) => ({ x: xOf(slot), scale: slot ? SMALL : 1, alpha: slot < SLOTS ? 1 : 0 });

/** First the actor whose turn it is, then those who have yet to act in this round, then those who have. */
export function turnOrder<T>(bySpeed: readonly T[], acting: T | undefined, hasActed: (actor: T) => boolean): T[] {
  // The acting one leads only once it counts as having acted; until then it ranks with those still
  // to come. Equal ranks keep the order of bySpeed, as the sort is stable.
  const rank = (actor: T) => (actor === acting && hasActed(actor) ? 0 : hasActed(actor) ? 2 : 1);
  return bySpeed.toSorted((a, b) => rank(a) - rank(b));
}

class Head extends Node {
  /**
   * No slot yet, so the first moveAni always moves the head and never takes it for one leaving the
   * front.
   */
  slot = -1;
  readonly #speed: Label | undefined;

  constructor({ side, data }: Actor) {
    super();
    const rim = `Fight/FightImg${side === 0 ? 6 : 1}.png`;
    for (const [skin, size] of [[data.circleIcon, SIZE - 6] as const, [rim, SIZE] as const]) {
      this.addChild(Object.assign(new Image(), { skin, anchorX: 0.5, anchorY: 0.5 }).size(size, size));
    }
    const look = { name: 'testLabel', x: -20, y: 60, fontSize: 25, color: '#ffffff', stroke: 2 };
    this.#speed = deploy.fightIsDebug ? this.addChild(Object.assign(new Label(), look)) : undefined;
    // A new head starts unseen at x 444, behind the last visible slot, and slides in from there.
    Object.assign(this, placeOf(SLOTS));
  }

  /** The head that leaves the front shrinks away, and joins the queue from behind. */
  moveAni(slot: number, speed: number): void {
    if (this.#speed) this.#speed.text = speed;
    if (slot === this.slot) return;
    const tween = pacedAnew<Node>(this);
    // Once shrunk to nothing, the head is put behind the queue by a step without a duration, so it
    // is not seen crossing the plate.
    if (this.slot === 0) tween.to({ scale: 0 }, SLIDE_MS).to(placeOf(SLOTS));
    tween.to(placeOf(slot), SLIDE_MS);
    this.slot = slot;
  }
}

/** The turn-order bar: a head for everybody who is seen alive. */
export class FightTopHeadUI {
  readonly #hud: FightBoxUi;
  readonly #field: FightUi;
  readonly #heads = new Map<Actor, Head>();
  /** All heads, those of the dead too. */
  readonly #allCImg: Head[] = [];

  constructor(hud: FightBoxUi, field: FightUi) {
    this.#hud = hud;
    this.#field = field;
  }

  heroOver(spArr: readonly Actor[]): void {
    const { nowHero, heroManager, round } = this.#field.fightService;
    const alive = spArr.filter((actor) => this.#isSeenAlive(actor));
    // Before the first round nobody has a turn, so the given order stands.
    const order = round ? turnOrder(alive, nowHero, (actor) => heroManager.heroIsOver(actor)) : alive;
    this.fadeTheDead();
    for (const [slot, actor] of order.entries()) this.#headOf(actor).moveAni(slot, actor.data.sp);
    const relic = order[0]?.data.shengWuIcon;
    const { shengWuIcon, shengWuImg } = this.#hud;
    for (const part of [shengWuImg, shengWuIcon]) part.visible = Boolean(relic);
    shengWuIcon.skin = relic;
  }

  fadeTheDead(): void {
    for (const [actor, head] of this.#heads) {
      if (this.#isSeenAlive(actor)) continue;
      // The head leaves the map at once but stays in #allCImg, so costSelf can still stop its fade
      // and destroy it. An actor seen alive again gets a new head.
      this.#heads.delete(actor);
      pacedAnew<Node>(head).to({ y: 60, alpha: 0, visible: false }, FADE_MS);
    }
  }

  costSelf(): void {
    stopTweens(...this.#allCImg);
    // splice(0) empties the list while handing over its heads, so a second call finds nothing to
    // destroy.
    for (const head of this.#allCImg.splice(0)) head.destroy();
    this.#heads.clear();
  }

  #isSeenAlive(actor: Actor): boolean {
    // Leads count as alive even without a sprite; anyone else without one is treated as dead.
    return actor.isLead || this.#field.spriteOf(actor)?.isDead === false;
  }
  #headOf(actor: Actor): Head {
    let head = this.#heads.get(actor);
    if (!head) {
      // Put in at the bottom, so a newcomer is drawn beneath the heads already there.
      head = this.#hud.allHeroSp.addChildAt(new Head(actor), 0);
      this.#heads.set(actor, head);
      this.#allCImg.push(head);
    }
    return head;
  }
}
