import { clamp } from '../../core/clamp.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node } from '../../engine/Node.ts';
import { stage } from '../../ui/stage.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import type { Position } from './GuideController.ts';
import { layer } from './steps.ts';
import { popUpAround, rectangleOf } from './targets.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    RUSH_GUID_POS: Position | undefined;
  }
}

/** Pixels between target and frame, above and below the words, and between the words and the edge of the screen. */
const GAP = { frame: 8, words: 28, edge: 12 } as const;
const LEAST_FRAME = 72;
/** The height of the bottom bar. */
const BAR = 88;
/** How far the hand draws back for a tap. */
const SWING = 14;
const MS = { swing: 420, call: 380 } as const;

/** The hand that shows what to tap next, and the words that go with it. */
export class GuideView extends sceneView('PlotGuide/GuideView', false, true) {
  initView(): void {
    this.visible = false;
    this.mouseEnabled = false;
  }

  /** Shows the hand at a position, or hides it if there is none. */
  gotoPosition(position?: Position): void {
    if (position) this.#place(position);
    if (this.visible !== (position !== undefined)) this.#show(!this.visible);
    Message.send(MsgCMD.RUSH_GUID_POS, position);
  }

  /** Lets a ring close in on the target, to draw the player's eye to it. */
  createRing(): void {
    TweenManager.removeByTarget(this.x_call);
    Object.assign(this.x_call, { visible: true, scale: 7, alpha: 0.2 });
    TweenManager.get<Node>(this.x_call).to({ scale: 0.8, alpha: 1 }, MS.call).to({ visible: false });
  }

  #show(isShown: boolean): void {
    this.visible = isShown;
    for (const node of [this.x_hand, this.x_ring]) TweenManager.removeByTarget(node);
    if (!isShown) return;
    const back = { x: SWING, y: SWING };
    TweenManager.get<Node>(this.x_hand.pos(0, 0), { loop: true }).to(back, MS.swing).to({ x: 0, y: 0 }, MS.swing);
    Object.assign(this.x_ring, { scale: 0.3, alpha: 1 });
    TweenManager.get<Node>(this.x_ring, { loop: true }).to({ scale: 1.2, alpha: 0.1 }, 2 * MS.swing);
  }

  #place({ x, y, w, h, info, target }: Position): void {
    const { x_frame: frame, x_handBox: hand, x_speech: speech } = this;
    const [middleX, middleY] = [x + w / 2, y + h / 2];
    frame.size(Math.max(w + 2 * GAP.frame, LEAST_FRAME), Math.max(h + 2 * GAP.frame, LEAST_FRAME));
    frame.pos(middleX - frame.width / 2, middleY - frame.height / 2);
    for (const node of [this.x_ring, this.x_call, hand]) node.pos(middleX, middleY);
    // The words go below the target if there is room, because a window's own texts mostly stand above its buttons.
    const isInPopUp = info.type === layer.popUps;
    const lowest = stage.height - speech.height - GAP.words - (isInPopUp ? GAP.edge : BAR);
    const isTight = (foot: number) => foot > lowest;
    const [frameFoot, handFoot] = [frame.y + frame.height, middleY + hand.height];
    // The hand comes from the other side near an edge of the screen, and where it would take the words' place.
    const isInTheWay = !isInPopUp && isTight(handFoot) && !isTight(frameFoot);
    hand.scaleX = middleX + hand.width > stage.width ? -1 : 1;
    hand.scaleY = handFoot > stage.height || isInTheWay ? -1 : 1;

    const top = Math.min(frame.y, middleY + hand.scaleY * hand.height);
    const foot = Math.max(frameFoot, middleY + hand.scaleY * hand.height);
    this.x_text.text = info.text;
    speech.x = clamp(middleX - speech.width / 2, GAP.edge, stage.width - speech.width - GAP.edge);
    speech.y = isTight(foot) ? top - GAP.words - speech.height : foot + GAP.words;
    this.#clearStrip(target);
  }

  /** Moves the words below the target's pop-up and its closing strip, so that the player can read the pop-up. */
  #clearStrip(target: Node): void {
    const strip = popUpAround(target)?.backImg;
    if (!strip) return;
    const { x_speech: speech } = this;
    const { y, h } = rectangleOf(strip, stage);
    const below = y + h + GAP.words;
    if (below + speech.height < stage.height) speech.y = below;
  }
}
register('GuideView', GuideView);
