/*
 * Draws one tab of the panel: its text, its colours for open or closed, and its red dot. A tap
 * writes the tab's id into the service and sends a message; the tabs listen to that message too,
 * so the old and the new one are both redrawn from the same `btnIndex`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';

interface Tab {
  id: number;
  data: string;
}

/**
 * The tab id minus 1 is the place in this list, and an id without an entry gets no dot.
 */
const reds = [
  () => getInstance('SelfAvaterBorderService').getIconBtnRed(),
  () => getInstance('ChatBubbleService').getRed(),
];
const EVENTS = [
  MsgCMD.SELFAVATERBORDER_BTN_SELECT,
  MsgCMD.SELFAVATERBORDER_GET_MSG,
  MsgCMD.SELFAVATERBORDER_UNLOCK,
  MsgCMD.SELFAVATERBORDER_REFRESHADD,
  MsgCMD.CHATBUBBLE_GET_MSG,
];

/** A tab of the panel: frames, or chat bubbles. */
export class SelfAvaterBorderIconItem extends sceneItem('SelfAvaterBorder/SelfAvaterBorderIconItem')<Tab> {
  override addViewHandler(): void {
    this.addMessage(...EVENTS);
  }
  override dataChange({ id, data }: Tab): void {
    const isOpen = getInstance('SelfAvaterBorderService').getBtnId() === id;
    this.x_lab.text = data;
    this.x_lab.color = isOpen ? '#ffffff' : '#544339';
    this.x_btn.skin = `PublicImage/Img_public_tabBtn${isOpen ? 1 : 2}.png`;
    this.x_headRed.visible = reds[id - 1]?.() ?? false;
  }
  override recvMsg(..._: Received): void {
    this.dataChange(this.data);
  }
  override touchTapHandler(_: Touch): void {
    getInstance('SelfAvaterBorderService').btnIndex = this.data.id;
    Message.send(MsgCMD.SELFAVATERBORDER_BTN_SELECT);
  }
}
