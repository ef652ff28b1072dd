import { TweenManager } from '../core/TweenManager.ts';
import { Component } from '../engine/Component.ts';
import { FrameAnimation } from '../engine/FrameAnimation.ts';
import { isInBox } from '../engine/hitTest.ts';
import { Image } from '../engine/Image.ts';
import { isShown } from '../engine/isShown.ts';
import { Label } from '../engine/Label.ts';
import type { Node, Point, Touch } from '../engine/Node.ts';
import { registerScript } from '../engine/scene.ts';
import { timer } from '../engine/timer.ts';

const PRESSED = 0.92;
const PRESS_MS = 50;
const RELEASE_MS = 110;
/** So soon after the last one, a tap is meant for what the button was then. */
const DOUBLE_TAP = 500;

/** Between two taps that are one double tap: too soon to have read anything in between. */
const BETWEEN_TAPS = 350;
/** How far apart they may lie. */
const SAME_PLACE = 40;

/** They may count something down. */
const wordsOf = (button: Node): string =>
  button.children.flatMap((it) => (it instanceof Label ? it.text.replace(/\d+/g, '') : [])).join();

/** The button on which a node lies, or the node itself. */
function buttonAround(node: Node): Node {
  let at: Node | undefined = node;
  while (at && !at.getComponent(BtnScript)) at = at.parent;
  return at ?? node;
}

/** By what the player knows it. */
const faceOf = (button: Node): string => [button instanceof Image ? button.skin : '', wordsOf(button)].join();

/**
 * Makes a node a button: it gives way under the finger. When a tap has turned it into another one, such as "put all on"
 * into "take all off", it ignores the second tap of a double tap.
 */
export class BtnScript extends Component {
  /** The button that is held at the moment. */
  static nowTouchDownBtn: BtnScript | undefined;
  static #ani: FrameAnimation | undefined;
  /** The last tap on a button with words. */
  static #last: { button: Node; words: string; time: number; spot: Point } | undefined;
  #tapped: { face: string; time: number } | undefined;

  /** The effect at the point of the last tap. */
  static getAni(): FrameAnimation {
    if (!BtnScript.#ani || BtnScript.#ani.destroyed) {
      BtnScript.#ani = new FrameAnimation('image/dianji/dianji.json');
      BtnScript.#ani.mouseEnabled = false;
    }
    return BtnScript.#ani;
  }

  /**
   * The second tap of a double tap, where the first one has made its button go: it was not meant for what lies there now.
   * A button with the same words is taken for the same: lists are answered row by row at one place.
   */
  static isStray({ target, stageX, stageY }: Touch): boolean {
    const last = BtnScript.#last;
    if (!last || timer.now - last.time >= BETWEEN_TAPS) return false;
    const { button, words, spot } = last;
    if (Math.hypot(stageX - spot.x, stageY - spot.y) > SAME_PLACE) return false;
    const isStillThere = button.stage && isShown(button) && isInBox(button, button.globalToLocal(spot));
    return !isStillThere && wordsOf(buttonAround(target)) !== words;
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
  #tap({ stageX: x, stageY: y }: Touch): void {
    const button = this.owner;
    if (!button) return;
    const time = timer.now;
    this.#tapped = { face: faceOf(button), time };
    const words = wordsOf(button);
    if (words) BtnScript.#last = { button, words, time, spot: { x, y } };
  }
}
registerScript('BtnScript', BtnScript);
