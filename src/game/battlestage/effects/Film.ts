import { ObjectPool } from '../../../core/ObjectPool.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { DB, DBManager } from '../../../ui/widgets/DB.ts';
import { FightUtils } from '../../battle/FightUtils.ts';
import { speedRate, stopTweens } from '../field/paced.ts';

export type EffectRow = Readonly<Pick<Row<'effectConfig'>, 'image' | 'type' | 'size' | 'zoom'>>;

interface Listeners {
  completed?(): void;
  event?(name: string): void;
}

/** What a row of `effectConfig` shows, be it a skeleton or a frame animation. It runs at the battle's speed. */
export class Film {
  readonly node: DB | FrameAnimation;
  /** Ms for each frame of a frame animation at speed rate 1; 0 until it has loaded. */
  #interval = 0;

  constructor(row: Omit<EffectRow, 'type'>, parent: Node, { completed, event }: Listeners = {}) {
    if (row.image.includes('.sk')) {
      this.node = DBManager.createDragonByName(row.image);
      this.node.setCompleteHandler(completed);
      this.node.setEventHandler(event);
    } else {
      const frames = new FrameAnimation(`${row.image}.json`);
      const { w, h } = FightUtils.getEffectWH(row);
      this.node = Object.assign(frames, { pivotX: w, pivotY: h });
      if (completed) frames.on('complete', completed);
      frames.once('loaded', () => {
        this.#interval = frames.interval;
        this.setSpeed(speedRate());
      });
    }
    this.node.mouseEnabled = false;
    this.node.scale = row.zoom || 1;
    this.setSpeed(speedRate());
    parent.addChild(this.node);
  }

  /** A frame animation has only one action. */
  play(loop: boolean, action = 'atk1'): this {
    if (this.node instanceof DB) this.node.play(action, loop, true);
    else this.node.play(0, loop);
    return this;
  }
  setSpeed(rate: number): void {
    if (this.node instanceof DB) this.node.speed = rate;
    else if (this.#interval) this.node.interval = this.#interval / rate;
  }
  release(): void {
    stopTweens(this.node);
    if (this.node instanceof DB) ObjectPool.push(this.node);
    else this.node.destroy();
  }
}
