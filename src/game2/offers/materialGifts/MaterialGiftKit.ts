/*
 * Draws the page of the weekly material offer: the time left and one list of packs.
 * MaterialGiftKitService decides which packs are listed, so after a purchase the page just asks
 * for the list again, and a sold-out pack gives way to its successor.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { type Pack, showPack } from '../../../game/common/packs.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { MaterialGiftKitItemBaseItem } from '../../cells.ts';

const kit = () => getInstance2('MaterialGiftKitService');

class MaterialGiftKitItem extends MaterialGiftKitItemBaseItem<Pack> {
  override dataChange(pack: Pack): void {
    showPack(this.goods, pack, () => kit().buy(pack));
  }
}

/** The page of the special offer of materials. */
export class MaterialGiftKit extends sceneView('Game2/MaterialGiftKit/MaterialGiftKit') {
  override init(): void {
    this.x_timeLab0.text = `${T.PENGLAIWARMAKES3}:`;
    // Given as a function, so that the time can be read afresh while the countdown runs.
    countdown(this.x_timeLab1, () => kit().getSyTime());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MATERIALGIFTKIT_MSG);
    this.addMessage(MsgCMD.MATERIALGIFTKIT_BUY);
  }
  override recvMsg(): void {
    this.x_list.setData(kit().getGiftArr(), MaterialGiftKitItem);
  }
}
registerView('MaterialGiftKit', MaterialGiftKit);
