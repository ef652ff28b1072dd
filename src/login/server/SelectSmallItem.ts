/*
 * Shows one row of the server list and turns a tap on it into the choice of that server.
 * dataChange fills the row from a record. A tap stores the record as nowService and then sends
 * SELECT_SERVICE, on which recvMsg repaints the background. That order matters, because recvMsg
 * compares ids with nowService and ignores the message's content.
 */
import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import type { SelectServiceInfo } from './SelectServiceInfo.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    SELECT_SERVICE: SelectServiceInfo;
  }
}

/** A server in the list on the right. */
export class SelectSmallItem extends sceneView('SelectService/SelectServiceIteams', false, true) {
  server: SelectServiceInfo | undefined;

  dataChange(server: SelectServiceInfo): void {
    this.server = server;
    this.nameLabel.text = `${server.server_id}服  ${server.server_name}`;
    this.typeImg.skin = server.getStageImg();
    this.typeLabel.text = server.getTypeTxt();
    this.typeLabel.color = server.getTypeColoer();
    this.haveUser.visible = getInstance('SelectServiceService').getUserByServiceId(server.id) !== undefined;
    // A row gets other records over time, so its background is matched to the chosen server here,
    // too, and not just on a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMDCore.SELECT_SERVICE);
  }
  override touchTapHandler(): void {
    if (!this.server) return;
    getInstance('SelectServiceService').nowService = this.server;
    Message.send(MsgCMDCore.SELECT_SERVICE, this.server);
  }
  override recvMsg(): void {
    const isChosen = getInstance('SelectServiceService').nowService?.id === this.server?.id;
    this.bg.skin = `SelectService/SelectService${isChosen ? 9 : 7}.png`;
  }
}
