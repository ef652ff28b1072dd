import type { Scenes } from '../../../generated/scenes/fields.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Component } from '../../engine/Component.ts';
import type { List } from '../../engine/List.ts';
import { registerScript, SceneView } from '../../engine/scene.ts';
import { timer } from '../../engine/timer.ts';
import type { ABaseList } from './ABaseList.ts';

type Notice = SceneView & Scenes['PublicPanel/EmptyList'];

/** Makes a list say its `emptyText` while it is filled with nothing. A list that waits for its data says nothing. */
export class EmptyNotice extends Component {
  declare owner: List | ABaseList | undefined;
  #notice: Notice | undefined;

  protected override listen(): void {
    this.on('filled', this.#filled);
  }

  #filled(count: number): void {
    this.#notice?.destroy();
    this.#notice = undefined;
    timer.clear(this, this.#sayEmpty);
    if (!count) timer.callLater(this, this.#sayEmpty);
  }

  /** Many views fill their list before they ask for its data, so it waits until every reply has come. */
  #sayEmpty(): void {
    const list = this.owner;
    if (!list) return;
    if (!SocketControl.isIdle) {
      timer.onceAfterFrames(1, this, this.#sayEmpty);
      return;
    }
    const notice = list.addChild(new SceneView('PublicPanel/EmptyList') as Notice);
    Object.assign(notice, { centerX: 0, centerY: 0, mouseEnabled: false });
    Object.assign(notice.x_words, { text: list.emptyText, color: list.emptyColor });
    // A low list has room for the words only.
    notice.x_sign.visible = list.height >= notice.height;
    this.#notice = notice;
  }
}
registerScript('EmptyNotice', EmptyNotice);
