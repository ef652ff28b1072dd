/*
 * Opens the choice of contents for boxes and sends what was picked. The picks live in PackService
 * and not in this panel: initData resets them, the cells change them and send PACK_CHOOSE, and
 * recvMsg then shows how many are left. Using the boxes reads the same picks back.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { showItem } from '../tips/showItem.ts';
import { PackChooseListUi } from './PackChooseListUi.ts';

/** Lets the player choose what boxes give: one pick for each box. */
export class PackChoosePropUi extends smallPanel('Pack/PackChooseProp')<PropsModule> {
  override initData({ prop_id, prop_num, award }: PropsModule): void {
    showItem(this, prop_id, itemType.prop);
    this.x_num.text = Tools.digitalConversion(prop_num);
    const offers = PropParsingTools.PropParsingNotGroup(award);
    const bag = getInstance('PackService');
    // Keeps the order of the offers, because getChoose names each pick by its place in this array.
    bag.chooseArr = offers.map(({ id, type }) => ({ id, type, num: 0 }));
    bag.selNum = prop_num;
    // Comes after the picks are reset, since each cell reads its own count from PackService when
    // it gets its data.
    EuiUtil.setListData(this.x_list, PackChooseListUi, offers);
    // Called by hand once, as no message has been sent yet to fill the label.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PACK_CHOOSE);
  }
  override recvMsg(): void {
    this.x_left.text = Tools.digitalConversion(getInstance('PackService').selNum);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) this.cost();
    else if (target === this.x_btn2) this.#use();
  }
  #use(): void {
    const bag = getInstance('PackService');
    // The player may have got more boxes meanwhile.
    const count = bag.chooseArr.reduce((sum, { num }) => sum + num, 0);
    // With no picks the panel stays open, so the player can still choose.
    if (!count) {
      TipsControl.show(T.WEIXUANZE);
      return;
    }
    this.cost();
    bag.useProp(this.data.prop_id, count, bag.getChoose());
  }
}
registerView('PackChoosePropUi', PackChoosePropUi);
