/*
 * Shows the goods of the dream-bond shop with their prices and the time left. The view fills its
 * list from the service's table rows, and each row passes itself to planBuy when its button is
 * tapped. The purchase itself is left to the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { showCost } from '../../../game/common/cost.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DreamSourceItemBaseItem } from '../../cells.ts';
import type { DreamRow } from './DreamSourceService.ts';

const shop = () => getInstance2('DreamSourceService');

class DreamSourceItem extends DreamSourceItemBaseItem<DreamRow> {
  override dataChange(good: DreamRow): void {
    this.x_buyLab.text = T.GOUMAI;
    const { name, quality } = showAward(this.x_icon, good.award);
    Object.assign(this.x_name, { text: name, color: Contents.nameColour(quality) });
    showCost({ icon: this.x_smIcon, amount: this.x_costNum }, good.cost);
    onTap(this.x_btn, () => shop().planBuy(good));
  }
}

/** The page of the dream-bond shop. */
export class DreamSourceView extends sceneView('Game2/DreamSource/DreamSourceView') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    // Fills the list at once, without waiting for a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The rows themselves come from a fixed table. Setting them again on this message lets
    // showCost run anew after the player's goods have changed.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_list.setData(shop().getShopArr(), DreamSourceItem);
  }
}
registerView('DreamSourceView', DreamSourceView);
