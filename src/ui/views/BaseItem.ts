import { type EventId, Message, type Received, type Subscriber } from '../../core/Message.ts';
import type { Touch } from '../../engine/Node.ts';
import { SceneView } from '../../engine/scene.ts';
import { forgetPooled, giveBackChildren, stopClocks } from './giveBack.ts';
import { runHook } from './hooks.ts';

/** A cell made from a scene, for lists that `EuiUtil` fills. */
export class BaseItem<Data = unknown> extends SceneView {
  /** Taps on this kind of cell go to `touchTapHandler`. */
  declare touchHandler?: never;
  /** The piece of the list's data that this cell shows. */
  data!: Data;
  #messages: EventId[] = [];

  constructor(scene: string) {
    super(scene);
    this.on('tap', this.#tapped, this);
  }

  /** Fills the nodes, whenever the list gives the cell some data. */
  dataChange?(data: Data): void;
  /** Subscriptions, timers and first requests. */
  addViewHandler?(): void;
  /** Clean-up beyond what the base does: subscriptions, tweens, timers and pooled widgets end by themselves. */
  removeViewHandler?(): void;
  /** Called for each event that was subscribed to with `addMessage`. */
  recvMsg?(...received: Received): void;
  touchTapHandler?(touch: Touch): void;

  addMessage(this: BaseItem & Subscriber, ...events: EventId[]): void {
    for (const event of events) Message.add(event, this);
    this.#messages.push(...events);
  }

  /** Called by the list, also when a cell that has scrolled out of sight gets another piece of data. */
  bindData(data: Data): void {
    this.data = data;
    runHook(this, 'dataChange', () => this.dataChange?.(data));
  }

  protected override arrived(): void {
    runHook(this, 'addViewHandler', () => this.addViewHandler?.());
  }
  protected override gone(): void {
    for (const cmd of this.#messages) Message.remove(cmd, this);
    this.#messages = [];
    runHook(this, 'removeViewHandler', () => this.removeViewHandler?.());
    forgetPooled(this);
    giveBackChildren(this);
    stopClocks(this);
  }
  #tapped(touch: Touch): void {
    runHook(this, 'touchTapHandler', () => this.touchTapHandler?.(touch));
  }
}
