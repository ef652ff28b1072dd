import type { Received } from '../../core/Message.ts';
import type { Touch } from '../../engine/Node.ts';
import { guard } from '../../engine/report.ts';

/** What a view or a list cell may have. All are called by its base. */
export interface ViewHooks {
  /** A full view's set-up, with what its opener passed. */
  init?(data: never): void;
  /** A pop-up's set-up. */
  initData?(data: never): void;
  /** Subscriptions, timers and first requests. */
  addViewHandler?(): void;
  /** Clean-up beyond what the base does: subscriptions, tweens, timers and pooled widgets end by themselves. */
  removeViewHandler?(): void;
  touchTapHandler?(touch: Touch): void;
  recvMsg?(...received: Received): void;
  /** Once a second, for those who asked TimeUtil. */
  upDate?(now: number): void;
  /** A cell's data, whenever the list gives it some. */
  dataChange?(data: never): void;
  /** A tap on a cell of a recycling list. */
  touchHandler?(touch: Touch): void;
}

/** Calls a hook if the view or cell has it; its error stops nobody else. */
export function callHook(owner: object, hook: keyof ViewHooks, argument?: unknown): void {
  const own = (owner as ViewHooks)[hook] as ((argument: unknown) => void) | undefined;
  if (own) guard(`${owner.constructor.name}.${hook}`, () => own.call(owner, argument));
}
