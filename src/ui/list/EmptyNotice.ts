import type { Scenes } from '../../../generated/scenes/fields.ts';
import { Component } from '../../engine/Component.ts';
import type { List } from '../../engine/List.ts';
import { registerScript, SceneView } from '../../engine/scene.ts';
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
    const list = this.owner;
    if (count || !list) return;
    const notice = list.addChild(new SceneView('PublicPanel/EmptyList') as Notice);
    Object.assign(notice, { centerX: 0, centerY: 0, mouseEnabled: false });
    Object.assign(notice.x_words, { text: list.emptyText, color: list.emptyColor });
    // A low list has room for the words only.
    notice.x_sign.visible = list.height >= notice.height;
    this.#notice = notice;
  }
}
registerScript('EmptyNotice', EmptyNotice);
