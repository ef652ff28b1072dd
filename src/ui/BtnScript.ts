import { TweenManager } from '../core/TweenManager.ts';
import { Component } from '../engine/Component.ts';
import { FrameAnimation } from '../engine/FrameAnimation.ts';
import { Image } from '../engine/Image.ts';
import { Label } from '../engine/Label.ts';
import type { Node } from '../engine/Node.ts';
import { registerScript } from '../engine/scene.ts';
import { timer } from '../engine/timer.ts';

const PRESSED = 0.92;
const PRESS_MS = 50;
const RELEASE_MS = 110;
/** So soon after the last one, a tap is meant for what the button was then. */
const DOUBLE_TAP = 500;

/** By what the player knows it. Its words may count something down. */
function faceOf(button: Node): string {
  const words = button.children.flatMap((it) => (it instanceof Label ? it.text.replace(/\d+/g, '') : []));
  return [button instanceof Image ? button.skin : '', ...words].join();
}

/**
 * Makes a node a button: it gives way under the finger. When a tap has turned it into another one, such as "put all on"
 * into "take all off", it ignores the second tap of a double tap.
 */
export class BtnScript extends Component {
  /** The button that is held at the moment. */
  static nowTouchDownBtn: BtnScript | undefined;
  static #ani: FrameAnimation | undefined;
  #tapped: { face: string; time: number } | undefined;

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

  /** It has become another button since it was tapped just now. */
  get hasTurned(): boolean {
    if (!this.owner || !this.#tapped || timer.now - this.#tapped.time >= DOUBLE_TAP) return false;
    return faceOf(this.owner) !== this.#tapped.face;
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
    this.#tapped = undefined;
    this.on('press', this.#press);
    this.on('release', this.#release);
    this.on('tap', this.#tap);
  }

  #press(): void {
    BtnScript.nowTouchDownBtn = this;
    TweenManager.removeByTarget(this);
    TweenManager.get<BtnScript>(this).to({ squeeze: PRESSED }, PRESS_MS);
  }
  #release(): void {
    if (this.owner && this.hasTurned) this.owner.stage?.claimDrag(this.owner);
  }
  /** Before anybody answers the tap. */
  #tap(): void {
    if (this.owner) this.#tapped = { face: faceOf(this.owner), time: timer.now };
  }
}
registerScript('BtnScript', BtnScript);
