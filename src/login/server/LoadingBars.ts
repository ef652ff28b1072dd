import type { Scenes } from '../../../generated/scenes/fields.ts';
import { clamp } from '../../core/clamp.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';
import { TxtLogin } from '../texts.ts';

type Fields = Pick<
  Scenes['SelectService/SelectService'],
  'barSp' | 'bar0' | 'bar1' | 'tip0' | 'tip01' | 'tip1' | 'tip11'
>;

const FILL_MS = 400;
const HINT_MS = 1500;
/** How much of the second bar fills in a frame, at least and at most. */
const PACE = { least: 0.03, most: 0.06 } as const;

const share = (value: number): number => clamp(value, 0, 1);

/** Two bars: how far the start has come, and one that only shows that something happens. */
export class LoadingBars {
  readonly #view: Node & Fields;
  readonly #full: number;
  #moved = 0;
  #pace: number = PACE.least;
  #nextHint = 0;

  constructor(view: Node & Fields) {
    this.#view = view;
    this.#full = view.bar0.width;
  }

  showTips(): void {
    const { barSp, bar0, bar1 } = this.#view;
    barSp.visible = true;
    bar0.width = 0;
    bar1.width = 0;
    this.setTips(TxtLogin.LOADING, 0.2);
    if (!TimeUtil.upDateArr.has(this)) TimeUtil.addUpDate(this.tweenTip1, this);
  }
  hide(): void {
    this.#view.barSp.visible = false;
    TimeUtil.removeUpDate(this);
  }

  /** Shows a step of the start in words, and how much is done, from 0 to 1. */
  setTips(text: string, fill: number): void {
    const { bar0, tip0, tip01 } = this.#view;
    TweenManager.removeByTarget(bar0);
    TweenManager.get(bar0).to({ width: this.#full * share(fill) }, FILL_MS);
    tip0.text = text;
    tip01.text = `${Math.round(share(fill) * 100)}/100`;
  }

  tweenTip1(now: number): void {
    const { bar1, tip1, tip11, stage } = this.#view;
    if (!stage) {
      TimeUtil.removeUpDate(this);
      return;
    }
    if (now >= this.#nextHint) {
      const hint = TxtLogin.HINTS[Math.floor(Math.random() * TxtLogin.HINTS.length)]!;
      if (hint !== tip1.text) this.#nextHint = now + HINT_MS;
      tip1.text = hint;
    }
    if (this.#moved >= 1) {
      this.#moved = 0;
      this.#pace = PACE.least + Math.random() * (PACE.most - PACE.least);
    }
    this.#moved = share(this.#moved + this.#pace);
    bar1.width = this.#full * this.#moved;
    tip11.text = `${Math.round(this.#moved * 100)}%`;
  }
}
