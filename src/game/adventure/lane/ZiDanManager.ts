import { getInstance } from '../../../core/registry.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';
import { laneY } from './geometry.ts';

/** Design units for each ms. */
const SPEED = 0.6;
const HEIGHT = 60;
const GONE_AT = 800;

/** A shot of the lead. It is drawn flying upwards. */
export class ZiDan extends FrameAnimation {
  /** The lane along which it flies. */
  posY = 0;
}

/** The shots that fly, and those that wait to be used again. */
export class ZiDanManager {
  readonly arr1 = new Set<ZiDan>();
  readonly #free: ZiDan[] = [];
  readonly #layer: Node;

  constructor(layer: Node) {
    this.#layer = layer;
  }

  createZiDan(x: number, lane: number): void {
    const shot = this.#free.pop() ?? new ZiDan(getInstance('UserDataModel').getMyAtk());
    Object.assign(shot, { pivotX: 66, pivotY: 145, rotation: 90, mouseEnabled: false });
    Object.assign(shot, { x, y: laneY(lane) - HEIGHT, posY: lane, zOrder: laneY(lane) + 1 });
    this.arr1.add(this.#layer.addChild(shot));
    shot.play();
  }

  upDate(ms: number): void {
    for (const shot of this.arr1) {
      shot.x += SPEED * ms;
      if (shot.x > GONE_AT) this.destroyZiDan(shot);
    }
  }

  destroyZiDan(shot: ZiDan): void {
    if (this.arr1.delete(shot)) this.#free.push(shot.removeSelf());
  }

  /** Removes all shots, also those that wait to be used again: the lead may look different next time. */
  removeAll(): void {
    for (const shot of [...this.arr1, ...this.#free.splice(0)]) shot.destroy();
    this.arr1.clear();
  }
}
