import { TweenManager } from '../core/TweenManager.ts';
import { Component } from '../engine/Component.ts';
import { FrameAnimation } from '../engine/FrameAnimation.ts';
import type { Touch } from '../engine/Node.ts';
import { registerScript } from '../engine/scene.ts';
import { Sound } from './Sound.ts';
import { tapCounts } from './tapRule.ts';

const PRESSED = 0.92;
const PRESS_MS = 50;
const RELEASE_MS = 110;

/** Makes a node a button: it gives way under the finger, and clicks. */
export class BtnScript extends Component {
  /** The button that is held at the moment. */
  static nowTouchDownBtn: BtnScript | undefined;
  static #ani: FrameAnimation | undefined;

  /** The effect at the point of the last tap. */
  static getAni(): FrameAnimation {
    if (!BtnScript.#ani || BtnScript.#ani.destroyed) {
      BtnScript.#ani = new FrameAnimation('image/dianji/dianji.json');
      BtnScript.#ani.mouseEnabled = false;
    }
    return BtnScript.#ani;
  }

  /** How far the button is pressed in; 1 is not at all. */
  get squeeze(): number {
    return this.owner?.squeeze ?? 1;
  }
  set squeeze(value: number) {
    if (this.owner) this.owner.squeeze = value;
  }

  mouseUp(): void {
    if (BtnScript.nowTouchDownBtn === this) BtnScript.nowTouchDownBtn = undefined;
    TweenManager.removeByTarget(this);
    TweenManager.get<BtnScript>(this).to({ squeeze: 1 }, RELEASE_MS);
  }

  override detach(): void {
    TweenManager.removeByTarget(this);
    if (BtnScript.nowTouchDownBtn === this) BtnScript.nowTouchDownBtn = undefined;
    this.squeeze = 1;
    super.detach();
  }
  protected override listen(): void {
    this.on('press', this.#press);
    this.on('tap', Sound.click);
  }

  #press(touch: Touch): void {
    if (!tapCounts(touch)) return;
    BtnScript.nowTouchDownBtn = this;
    TweenManager.removeByTarget(this);
    TweenManager.get<BtnScript>(this).to({ squeeze: PRESSED }, PRESS_MS);
  }
}
registerScript('BtnScript', BtnScript);
