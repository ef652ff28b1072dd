import type { Scenes } from '../../../generated/scenes/fields.ts';
import { Component } from '../../engine/Component.ts';
import type { List } from '../../engine/List.ts';
import { registerScript, SceneView } from '../../engine/scene.ts';
import { timer } from '../../engine/timer.ts';
import { LoadUtil } from '../LoadUtil.ts';
import type { ABaseList } from './ABaseList.ts';

type Notice = SceneView & Scenes['PublicPanel/EmptyList'];

/** Shows a list's `emptyText` once it was filled with no data. A list that still waits for its data shows nothing. */
export class EmptyNotice extends Component {
  declare owner: List | ABaseList | undefined;
  #notice: Notice | undefined;

  get isShown(): boolean {
    return this.#notice !== undefined;
  }

  protected override listen(): void {
    this.on('filled', this.#filled);
  }

  #filled(count: number): void {
    timer.clear(this, this.#sayEmpty);
    if (count) {
      this.#notice?.destroy();
      this.#notice = undefined;
    } else if (this.#notice) this.#write(this.#notice);
    else timer.callLater(this, this.#sayEmpty);
  }

  /** Waits while any reply is awaited, because many views fill their list before they have asked for its data. */
  #sayEmpty(): void {
    if (!this.owner) return;
    if (LoadUtil.isWaiting) {
      timer.onceAfterFrames(1, this, this.#sayEmpty);
      return;
    }
    this.#notice = this.owner.addChild(new SceneView('PublicPanel/EmptyList') as Notice);
    Object.assign(this.#notice, { centerX: 0, centerY: 0, mouseEnabled: false });
    this.#write(this.#notice);
  }

  #write(notice: Notice): void {
    const list = this.owner;
    if (!list) return;
    Object.assign(notice.x_words, { text: list.emptyText, color: list.emptyColor });
    // A list that isn't high enough for the picture shows only the words.
    notice.x_sign.visible = list.height >= notice.height;
  }
}
registerScript('EmptyNotice', EmptyNotice);
