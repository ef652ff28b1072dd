/*
 * Connects the three kinds of server-wide awards to their server pushes and entrances. The
 * controls keep no award state: counts and claim marks go into the shared `QuanMinAwardService`,
 * whose `refresh` then announces them, so storing has to come first. Each subclass only fixes the
 * kind.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import type { Replies } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { type ServerAwardKind, serverAwardKinds } from './kinds.ts';

const hub = () => getInstance('QuanMinAwardService');

/** Takes the pushes of one kind of server-wide awards, and answers for its entrance. */
class ServerAwardControl extends BaseControl {
  readonly #type: ServerAwardKind;

  constructor(type: ServerAwardKind) {
    super(serverAwardKinds[type].popUp, serverAwardKinds[type].feature);
    this.#type = type;
  }

  getMsgCall({ msg }: Replies[1000237]): void {
    // A push without `msg` becomes an empty object, which changes neither count nor marks; the
    // refresh still follows.
    hub().refreQuanMinArr(msg ?? {}, this.#type);
    hub().refresh();
  }
  countCall(push: { count: number }): void {
    // Only the count comes with this push, so the claim marks stay as they are.
    hub().refreQuanMinArr(push, this.#type);
    hub().refresh();
    Message.send(MsgCMD.HeavenWar_BUY);
  }
  /** There is nothing to ask the server for. */
  getMsg(): void {
    hub().refresh();
  }

  override setOpenFun(): boolean {
    return this.isCanOpen();
  }
  override redHandler(): boolean {
    return this.isCanOpen() && hub().getQuanMinRed(this.#type);
  }
  /** Whether the entrance may show; if so, it counts as shown. */
  showsEntrance(isTip = false): boolean {
    const isOpen = this.isCanOpen(isTip);
    // Remembering the kind here stops `freshBtnVisable` from announcing it again.
    if (isOpen) hub().btnVisble.add(this.#type);
    return isOpen;
  }
  open(isTip = false): void {
    // Goes through `showsEntrance`, so opening the pop-up also counts as showing the entrance, and
    // a closed feature opens nothing.
    if (this.showsEntrance(isTip))
      getInstance('ViewControl').addSmallPanel(makeView(serverAwardKinds[this.#type].popUp));
  }
}

export class QuanMinAwardService1 extends ServerAwardControl {
  constructor() {
    super(1);
  }
}
register('QuanMinAwardService1', QuanMinAwardService1);

export class QuanMinAwardService2 extends ServerAwardControl {
  constructor() {
    super(2);
  }
}
register('QuanMinAwardService2', QuanMinAwardService2);

export class QuanMinAwardService3 extends ServerAwardControl {
  constructor() {
    super(3);
  }
}
register('QuanMinAwardService3', QuanMinAwardService3);
