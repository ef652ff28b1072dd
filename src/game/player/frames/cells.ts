/*
 * Draws one cell of the panel's grid and handles a tap on it. A cell reads its entry once, in the
 * constructor, and adds itself to the grid; afterwards `showTouch` changes just the rim, so a
 * change of ownership needs new cells. The subclasses say which service holds the selection and
 * pass the tap to it, then send the message that makes the panel redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { BubbleEntry } from './ChatBubbleService.ts';
import { canActivate, type Ornament, ownership, showTime } from './ornament.ts';
import { playIn } from './playIn.ts';
import type { FrameEntry } from './SelfAvaterBorderService.ts';

/** An avatar frame or a chat bubble in the panel. */
abstract class OrnamentCell<Info extends Ornament> extends sceneItem('SelfAvaterBorder/SelfAvaterBorderItem') {
  readonly info: Info;

  constructor(grid: Node, { info }: { info: Info }) {
    super();
    this.info = info;
    const isOwned = info.type === ownership.owned;
    const isPicture = info.iconsource.endsWith('png');
    this.x_icon.skin = isPicture ? info.iconsource : '';
    playIn(this.x_mcBox, isPicture ? '' : info.iconsource);
    this.x_name.text = info.name;
    showTime(this.x_time, info);
    this.x_mask.visible = !isOwned;
    this.x_tj.visible = !isOwned;
    this.x_red.visible = canActivate(info);
    this.x_rigthSelect.visible = info.isDress;
    // `isSelected` reads `info`, so this can't come before the field is set.
    this.showTouch();
    grid.addChild(this);
  }

  /** Shows a rim if the panel's button is for this frame or bubble. */
  showTouch(): void {
    this.x_select.visible = this.isSelected;
  }
  protected abstract get isSelected(): boolean;
  override removeViewHandler(): void {
    playIn(this.x_mcBox, '');
  }
  abstract override touchTapHandler(): void;
}

export class SelfAvaterBorderNewItem extends OrnamentCell<FrameEntry> {
  protected get isSelected(): boolean {
    return getInstance('SelfAvaterBorderService').selectId === this.info.id;
  }
  touchTapHandler(): void {
    const service = getInstance('SelfAvaterBorderService');
    // The order matters, since `setSelectId` looks at what `setTouch` has just switched. With
    // frame 3 worn, a first tap on frame 7 opens it and selects 7; a second closes it and selects
    // 3 again.
    service.setTouch(this.info.id);
    service.setSelectId(this.info.id);
    Message.send(MsgCMD.SELFAVATERBORDER_SELECT);
  }
}

export class ChatBubbleNewItem extends OrnamentCell<BubbleEntry> {
  constructor(grid: Node, data: { info: BubbleEntry }) {
    super(grid, data);
    // Bubbles are twice as wide as high.
    this.x_icon.height = this.x_icon.width / 2;
  }
  protected get isSelected(): boolean {
    return getInstance('ChatBubbleService').selectId === this.info.bubble_id;
  }
  touchTapHandler(): void {
    getInstance('ChatBubbleService').setTouch(this.info.bubble_id);
    Message.send(MsgCMD.CHATBUBBLE_SELECT);
  }
}
