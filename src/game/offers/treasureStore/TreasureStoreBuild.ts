/*
 * Lists the awards of the vault with the progress towards each, beside the total that was spent.
 * Opening it asks the server for the vault, and both that reply and the reply to a claim redraw
 * the list from the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TreasureStoreBuildItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { costItems } from '../../common/cost.ts';
import type { VaultAward } from './TreasureStoreService.ts';

const service = () => getInstance('TreasureStoreService');

class TreasureStoreBuildItem extends TreasureStoreBuildItemBaseItem<VaultAward> {
  override dataChange(row: VaultAward): void {
    // Each row measures the same total against its own amount: with 80 spent, a row of 50 is
    // reached and one of 200 is not.
    showClaim(this.claim, {
      title: fillIn(T.TREASURESTORE_NEED, [row.num]),
      award: row.award,
      progress: [service().getCostRmbNumber(), row.num],
      state: service().stateOfAward(row),
      // The service checks the state again and sends nothing unless the award is claimable, so a
      // repeated tap on a claimed row has no effect.
      claim: () => service().claimAward(row),
    });
  }
}

/** The vault of the treasure store: awards for what was spent in all. */
export class TreasureStoreBuild extends smallPanel('TreasureStore/TreasureStoreBuild') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TREASURESTORE_BACK_GET_MSG);
    this.addMessage(MsgCMD.TREASURESTORE_BACK_BUY);
    service().getBackMsg();
  }
  override initData(): void {
    this.x_title.text = T.TreasureStore_2;
    this.x_lab.text = T.DANGQIANXIAOHAOMAOHAO;
    // Only the icon of the currency is wanted, so the amount in the setting plays no part.
    this.x_icon.skin = costItems(service().getPropInfo())[0]?.smallIcon ?? '';
    this.recvMsg();
  }
  override recvMsg(): void {
    this.x_num.text = service().getCostRmbNumber();
    // The service sorts claimable rows to the front, so a row can move after it is claimed.
    this.x_list.setData(service().getStoreBuildArr(), TreasureStoreBuildItem);
  }
}
registerView('TreasureStoreBuild', TreasureStoreBuild);
