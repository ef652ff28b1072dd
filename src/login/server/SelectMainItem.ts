/*
 * Shows one group of servers as a tab that is bright while the group is chosen. A tap stores the
 * group in `SelectServiceService` before it sends the event, because the listening items read it
 * from there to repaint themselves. New data repaints at once, without waiting for an event.
 */
import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import type { ServerGroup } from './SelectServiceService.ts';

/** A group in the list on the left. */
export class SelectMainItem extends sceneItem('SelectService/SelectServiceIteam')<ServerGroup> {
  override dataChange({ name }: ServerGroup): void {
    this.nameLabel.text = name;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMDCore.SELECT_MAIN_SERVICE);
  }
  override touchTapHandler(): void {
    getInstance('SelectServiceService').nowMainService = this.data;
    Message.send(MsgCMDCore.SELECT_MAIN_SERVICE);
  }
  override recvMsg(): void {
    const isOpen = getInstance('SelectServiceService').nowMainService === this.data;
    this.bg.skin = `PublicImage/Img_public_tabBtn${isOpen ? 1 : 2}.png`;
    this.nameLabel.color = isOpen ? '#ffffff' : '#544339';
  }
}
