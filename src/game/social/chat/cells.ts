/** The small cells of the chat panel. */
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { beginningOf } from '../../../engine/text/letters.ts';
import type { Row } from '../../../schema/types.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { Partner } from './lines.ts';

export class ChatPrivateListUI extends sceneItem('Chat/ChatPrivateList')<Partner> {
  override dataChange(partner: Partner): void {
    const chat = getInstance('ChatService');
    // Up to 7 characters a name stands whole. From 8 on it is cut to its first 6 and an ellipsis,
    // so it fills 7 places at most.
    this.x_name.text = partner.name.length > 7 ? `${beginningOf(partner.name, 6)}…` : partner.name;
    this.x_head.initHead(
      getInstance('LeadActorService').getHeadImage(partner.fashion, partner.sex),
      partner.frameId,
      false,
    );
    // Without an open private talk the right side is undefined, so no partner is marked.
    this.x_selectImg.visible = partner.userId === chat.privateObject?.userId;
    this.x_red.visible = chat.hasUnread(partner);
  }
  override touchTapHandler({ target }: Touch): void {
    // Only these two parts react. A tap on the cross must not select as well, because the partner
    // is just being removed.
    if (target === this.x_closeBtn) getInstance('ChatService').removePartner(this.data);
    else if (target === this.x_bg) getInstance('ChatService').selectPartner(this.data);
  }
}

export class ChatEmoTypeItem extends sceneItem('Chat/ChatEmoTypeItem')<{ type: number; image: string }> {
  override dataChange({ type, image }: { type: number; image: string }): void {
    this.x_icon.skin = image;
    // Compared when the cell is filled, so a new choice shows only once the cells are filled
    // again.
    this.x_select.visible = type === getInstance('ChatService').selectEmoType;
  }
  override touchTapHandler(): void {
    getInstance('ChatService').selectEmoGroup(this.data.type);
  }
}

export class ChatEmoItem extends sceneItem('Chat/ChatEmoItem')<Readonly<Row<'emojiConfig'>>> {
  override dataChange({ image, intro }: Readonly<Row<'emojiConfig'>>): void {
    this.x_icon.skin = image;
    this.x_name.text = intro;
  }
  override touchTapHandler(): void {
    const chat = getInstance('ChatService');
    // An emoji travels as an id with empty words, into whichever channel is selected at the moment
    // of the tap.
    chat.send(chat.select, '', 0, this.data.id);
  }
}
