import { type EventId, Message, type Subscriber } from '../../core/Message.ts';
import type { Touch } from '../../engine/Node.ts';
import { SceneView } from '../../engine/scene.ts';
import { forgetPooled, giveBackChildren, stopClocks } from './giveBack.ts';
import { callHook } from './hooks.ts';

/** A cell made from a scene, for lists that `EuiUtil` fills. */
export class BaseItem extends SceneView {
  /** What the list gave this cell to show. */
  data: unknown;
  #messages: EventId[] = [];

  constructor(scene: string) {
    super(scene);
    this.on('tap', this.#tapped, this);
  }

  addMessage(cmd: EventId): void {
    Message.add(cmd, this as unknown as Subscriber);
    this.#messages.push(cmd);
  }

  /** Called by the list, also when it gives a cell that scrolled out of sight another piece of data. */
  bindData(data: unknown): void {
    this.data = data;
    callHook(this, 'dataChange', data);
  }

  protected override arrived(): void {
    callHook(this, 'addViewHandler');
  }
  protected override gone(): void {
    for (const cmd of this.#messages) Message.remove(cmd, this as unknown as Subscriber);
    this.#messages = [];
    callHook(this, 'removeViewHandler');
    forgetPooled(this);
    giveBackChildren(this);
    stopClocks(this);
  }
  #tapped(touch: Touch): void {
    callHook(this, 'touchTapHandler', touch);
  }
}
