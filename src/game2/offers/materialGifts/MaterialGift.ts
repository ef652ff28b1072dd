/*
 * Draws the page of material packs, with a row of tabs above the packs of the open one. The open
 * tab is kept by MaterialGiftService, so a tap on a tab goes there and the page redraws on the
 * message that follows. One message differs from the rest: it closes the page instead.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { type Pack, showPack } from '../../../game/common/packs.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { MaterialGiftItemBaseItem } from '../../cells.ts';

const USUAL_POSTER = 'MaterialGift/MaterialGift_1.jpg';

const gifts = () => getInstance2('MaterialGiftService');

class MaterialGiftItem extends MaterialGiftItemBaseItem<Pack> {
  override dataChange(pack: Pack): void {
    showPack(this.goods, pack, () => gifts().buy(pack));
    // Comes after showPack in order to override its dot: a free pack that was taken once no longer
    // shows one, even if more are left.
    if (pack.bought) this.goods.dot.visible = false;
  }
}

/** The page with the packs of materials. */
export class MaterialGift extends sceneView('Game2/MaterialGift/MaterialGift') {
  override init(): void {
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MATERIALGIFT_GETMSG);
    this.addMessage(MsgCMD.MATERIALGIFT_SELECT);
    this.addMessage(MsgCMD.MATERIALGIFT_BUYFREE);
    this.addMessage(MsgCMD.MATERRIALGIFT_REMOVE);
  }
  override recvMsg(...[event]: Received): void {
    if (event !== MsgCMD.MATERRIALGIFT_REMOVE) {
      this.#refresh();
      return;
    }
    // The offer is gone, so open panels are closed too before the player is put back in the city.
    getInstance('ViewControl').removeSmallPanel();
    getInstance('PanelControl').removeAll();
    getInstance('ViewControl').setMainView(CITY);
  }
  #refresh(): void {
    const { tab, tabs } = gifts();
    if (!tab) return;
    // Both an empty image and the text '0' count as no picture of the tab's own.
    this.x_bg.skin = tab.image && tab.image !== '0' ? `image/activity/${tab.image}` : USUAL_POSTER;
    showTabs(this.x_pageList, tabs, {
      open: tab,
      words: ({ name }) => name,
      isRed: (it) => gifts().isTabRed(it),
      onChange: ({ id }) => gifts().setPage(id),
    });
    this.x_list.setData(gifts().getAwardArrByAwardGroup(tab.awardGroup), MaterialGiftItem);
  }
}
registerView('MaterialGift', MaterialGift);
