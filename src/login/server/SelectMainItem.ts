import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import type { ServerGroup } from './SelectServiceService.ts';

/** A group in the list on the left. */
export class SelectMainItem extends sceneItem('SelectService/SelectServiceIteam') {
  dataChange({ name }: ServerGroup): void {
    this.nameLabel.text = name;
    this.recvMsg();
  }
  addViewHandler(): void {
    this.addMessage(MsgCMDCore.SELECT_MAIN_SERVICE);
  }
  touchTapHandler(): void {
    getInstance('SelectServiceService').nowMainService = this.data as ServerGroup;
    Message.send(MsgCMDCore.SELECT_MAIN_SERVICE);
  }
  recvMsg(): void {
    const isOpen = getInstance('SelectServiceService').nowMainService === this.data;
    this.bg.skin = `PublicImage/Img_public_tabBtn${isOpen ? 1 : 2}.png`;
    this.nameLabel.color = isOpen ? '#ffffff' : '#544339';
  }
}
