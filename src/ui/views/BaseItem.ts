import { type EventId, Message, type Subscriber } from '../../core/Message.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Touch } from '../../engine/Node.ts';
import { guard } from '../../engine/report.ts';
import { SceneView } from '../../engine/scene.ts';
import { timer } from '../../engine/timer.ts';
import { forgetPooled, giveBackChildren } from './giveBack.ts';
import type { ViewHooks } from './hooks.ts';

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
    this.#call('dataChange', data);
  }

  protected override arrived(): void {
    this.#call('addViewHandler');
  }
  protected override gone(): void {
    for (const cmd of this.#messages) Message.remove(cmd, this as unknown as Subscriber);
    this.#messages = [];
    this.#call('removeViewHandler');
    TweenManager.removeByTarget(this);
    giveBackChildren(this);
    forgetPooled(this);
    timer.clearAll(this);
  }

  #call(hook: keyof ViewHooks, argument?: unknown): void {
    const own = (this as ViewHooks)[hook] as ((argument: unknown) => void) | undefined;
    if (own) guard(`${this.constructor.name}.${hook}`, () => own.call(this, argument));
  }
  #tapped(touch: Touch): void {
    this.#call('touchTapHandler', touch);
  }
}
