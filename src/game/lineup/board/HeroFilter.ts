import { TweenManager } from '../../../core/TweenManager.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import { timer } from '../../../engine/timer.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { FilterKind } from '../draft/LineupEditor.ts';

const KINDS = {
  class: { button: 'PublicImage/img_classes_icon.png', sign: Contents.getHeroClasses, other: 'race' },
  race: { button: 'PublicImage/img_race_icon.png', sign: Contents.getHeroRace, other: 'class' },
} as const;

const RISE = 52;
const RISE_MS = 150;
/** Milliseconds in which a sign slides the distance to its neighbour. */
const FOLD_MS = 50;

/** The nodes of a `heroFilter`. */
export type FilterNodes = { readonly [Name in `x_classes${Digit}` | `x_selectClass${Digit}`]: Image } & {
  readonly [Name in 'x_selectBtn1' | 'x_selectBtn2' | 'x_arrow1' | 'x_arrow2']: Image;
};
type Digit = 0 | 1 | 2 | 3 | 4 | 5;

/** The row of signs above a list of heroes, and the button that switches it between classes and races. */
export class HeroFilter {
  kind: FilterKind;
  /** The chosen class or race; 0 is all of them. */
  value = 0;

  readonly #nodes: FilterNodes;
  readonly #changed: () => void;
  readonly #signs: readonly Image[];
  readonly #homes: readonly number[];
  #isFolding = false;

  constructor(nodes: FilterNodes, changed: () => void, kind: FilterKind = 'class') {
    this.kind = kind;
    this.#nodes = nodes;
    this.#changed = changed;
    this.#signs = family(nodes, 'x_classes');
    this.#homes = this.#signs.map((sign) => sign.x);
    for (const [value, sign] of this.#signs.entries()) onTap(sign, () => this.#choose(value));
    nodes.x_selectBtn1.isToggle = true;
    onTap(nodes.x_selectBtn1, () => this.#setBtnShow(!nodes.x_selectBtn2.visible));
    onTap(nodes.x_selectBtn2, () => this.#switchKind());
    this.#setBtnShow(false);
    this.#setClassShow();
  }

  /** Leaves the signs in their places, also in the middle of a fold. */
  close(): void {
    timer.clearAll(this);
    for (const [i, sign] of this.#signs.entries()) sign.x = this.#homes[i]!;
  }

  /** Chooses all heroes again, without a call of `changed`. */
  reset(): void {
    this.value = 0;
    if (!this.#isFolding) this.#setClassShow();
  }

  #choose(value: number): void {
    if (this.#isFolding || value === this.value) return;
    this.value = value;
    this.#setClassShow();
    this.#changed();
  }
  #setClassShow(): void {
    for (const [i, sign] of this.#signs.entries()) sign.skin = KINDS[this.kind].sign(i);
    for (const [i, mark] of family(this.#nodes, 'x_selectClass').entries()) mark.visible = i === this.value;
  }

  #setBtnShow(isOpen: boolean): void {
    const { x_selectBtn1: current, x_selectBtn2: other, x_arrow1, x_arrow2 } = this.#nodes;
    current.skin = KINDS[this.kind].button;
    other.skin = KINDS[KINDS[this.kind].other].button;
    other.visible = x_arrow1.visible = isOpen;
    x_arrow2.visible = !isOpen;
    TweenManager.removeByTarget(other);
    other.y = current.y;
    if (isOpen) TweenManager.get(other).to({ y: current.y - RISE }, RISE_MS);
  }

  /** The signs slide together, and come apart as those of the other kind. */
  #switchKind(): void {
    if (this.#isFolding) return;
    this.#isFolding = true;
    this.value = 0;
    this.#setClassShow();
    this.kind = KINDS[this.kind].other;
    this.#setBtnShow(false);
    this.#slide(() => this.#homes[0]!, this.#unfold);
  }
  #unfold(): void {
    this.#setClassShow();
    this.#changed();
    this.#slide((i) => this.#homes[i]!, this.#unfolded);
  }
  #unfolded(): void {
    this.#isFolding = false;
  }
  #slide(placeOf: (index: number) => number, then: () => void): void {
    for (const [i, sign] of this.#signs.entries()) {
      TweenManager.removeByTarget(sign);
      if (i) TweenManager.get(sign).to({ x: placeOf(i) }, FOLD_MS * i);
    }
    timer.once(FOLD_MS * (this.#signs.length - 1), this, then);
  }
}
