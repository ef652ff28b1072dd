import { hitTest } from './hitTest.ts';
import { Node, type NodeEvents, type Point, type StageNode, type Touch } from './Node.ts';

/** A finger that moved farther than this, in design units, isn't tapping: it drags. */
export const SLIP = 24;

declare module './Node.ts' {
  interface NodeEvents {
    wheel: Wheel;
  }
}
export interface Wheel {
  readonly deltaX: number;
  readonly deltaY: number;
  /** Set by whoever scrolled, so that nothing around it scrolls as well. */
  used: boolean;
}

/** The root of everything shown, and where touches enter. One finger at a time. */
export class Stage extends Node implements StageNode {
  #pressed: Node | undefined;
  /** The nodes around the pressed one, from the inside out. */
  #around: Node[] = [];
  #pressedAt: Point = { x: 0, y: 0 };
  #mayTap = false;
  /** The node that follows the finger: of nested panels only one scrolls. */
  #dragOwner: Node | undefined;

  /** The finger is down on a node that acts when it is held: a tip, or a button that repeats. */
  isHolding = false;
  /** The node that a tap reaches; none if the tap doesn't count. The game puts a stricter rule here. */
  findTapped = ({ target }: Touch): Node | undefined => (target.stage === this ? target : undefined);

  constructor() {
    super();
    this.size(720, 1280);
    this.becomeStage();
  }

  override globalToLocal(point: Point): Point {
    return { x: point.x - this.x / this.scaleX, y: point.y - this.y / this.scaleY };
  }
  override localToGlobal(point: Point): Point {
    return { x: point.x + this.x / this.scaleX, y: point.y + this.y / this.scaleY };
  }

  get mayTap(): boolean {
    return this.#mayTap;
  }
  claimDrag(node: Node): boolean {
    this.#dragOwner ??= node;
    this.#mayTap = false;
    return this.#dragOwner === node;
  }

  /** Called at a release: the finger has slid and taps all the same, unless something has followed it. */
  forgiveSlip(): void {
    this.#mayTap = !this.#dragOwner;
  }

  /** This method and all further ones take physical pixels of the canvas. */
  fingerDown(x: number, y: number): void {
    if (this.#pressed) this.fingerGone();
    const target = hitTest(this, { x, y }) ?? this;
    this.#pressed = target;
    this.#around = this.#pathTo(target);
    this.#pressedAt = { x, y };
    this.#mayTap = true;
    this.#dragOwner = undefined;
    this.#bubble('press', this.#touch(target, x, y));
  }
  fingerMove(x: number, y: number): void {
    if (!this.#pressed) return;
    const distance = Math.hypot(x - this.#pressedAt.x, y - this.#pressedAt.y) / this.scaleX;
    if (distance > SLIP) this.#mayTap = false;
    this.#bubble('move', this.#touch(this.#pressed, x, y));
  }
  fingerUp(x: number, y: number): void {
    const target = this.#pressed;
    if (!target) return;
    this.#pressed = undefined;
    const touch = this.#touch(target, x, y);
    this.#bubble('release', touch);
    const tapped = this.#mayTap ? this.findTapped(touch) : undefined;
    if (tapped) this.#bubble('tap', this.#touch(tapped, x, y));
  }
  /** The system took the finger away: a release without a tap. */
  fingerGone(): void {
    this.claimDrag(this);
    this.fingerUp(this.#pressedAt.x, this.#pressedAt.y);
  }
  turnWheel(x: number, y: number, deltaX: number, deltaY: number): void {
    const wheel: Wheel = { deltaX: deltaX / this.scaleX, deltaY: deltaY / this.scaleY, used: false };
    for (const node of this.#pathTo(hitTest(this, { x, y }) ?? this)) node.emit('wheel', wheel);
  }

  #touch(target: Node, x: number, y: number): Touch {
    return { target, stageX: x / this.scaleX, stageY: y / this.scaleY };
  }
  /** From the node up to the stage, which hears every touch even when the node has gone. */
  #bubble(type: 'press' | 'move' | 'release' | 'tap', touch: Touch): void {
    // A list that is filled anew under the finger still follows it.
    const path = touch.target.stage ? [] : this.#around.filter((it) => it.stage && it !== this);
    for (const node of [...path, ...this.#pathTo(touch.target)]) {
      // A tap on a cell may have closed the view around it.
      if (node.stage || type !== 'tap') node.emit(type, touch as NodeEvents[typeof type]);
    }
  }
  #pathTo(target: Node): Node[] {
    const path: Node[] = [];
    for (let node: Node | undefined = target; node && node !== this; node = node.parent) path.push(node);
    return [...path, this];
  }
}
