/*
 * Shows the merchant's offer and passes taps on to `MysteryStoreService`, keeping no state of its
 * own. `recvMsg` redraws the whole view from the service, once at the start and again after each
 * message registered in `addViewHandler`. Between messages a timer updates only the countdown and
 * lets the service ask for a free refresh that is due.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MysteryStoreListBaseItem } from '../../../ui/cells.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { canPay, showCost } from '../../common/cost.ts';
import { showGoods } from '../../common/goods.ts';
import { showStrip } from '../strip.ts';
import { MERCHANT_FEATURE, type MerchantGoods } from './MysteryStoreService.ts';

const merchant = () => getInstance('MysteryStoreService');

export class MysteryStoreControl extends BaseControl {
  constructor() {
    super('MysteryStoreUi', MERCHANT_FEATURE);
  }
}
register('MysteryStoreControl', MysteryStoreControl);

class MysteryStoreList extends MysteryStoreListBaseItem<MerchantGoods> {
  override dataChange(goods: MerchantGoods): void {
    const isBought = merchant().isBuyById(goods.buyId);
    // A slot sells once, so its limit is 1 and the bought count is 0 or 1.
    showGoods(this.goods, {
      award: goods.award,
      price: goods.cost,
      discount: goods.rebate,
      limit: { bought: Number(isBought), most: 1 },
      buy: () => merchant().buy(goods),
    });
    // Only goods that are unsold and affordable carry the name. The empty name takes it away again
    // when a redraw finds them bought or too dear.
    this.goods.button.name = !isBought && canPay(goods.cost) ? 'guideGoods' : '';
  }
}

export class MysteryStoreUi extends sceneView('MysteryStore/MysteryStore') {
  override init(): void {
    showStrip('MysteryStore/title.png');
    this.recvMsg();
  }
  override addViewHandler(): void {
    const events = [
      MsgCMD.MYSTERYSTORE_MSG,
      MsgCMD.MYSTERYSTORE_BUY,
      MsgCMD.MYSTERYSTORE_REFRESH,
      MsgCMD.MYSTERYSTORE_AUTO,
      MsgCMD.GOOD_NUM_REFRESH,
    ];
    this.addMessage(...events);
    // The timer drives `upDate` while the view is shown. `removeViewHandler` has to remove it, or
    // a closed view would go on asking the service.
    TimeUtil.addTimer(this);
  }
  override removeViewHandler(): void {
    TimeUtil.removeTimer(this);
  }
  upDate(): void {
    merchant().upDate();
    this.x_time.text = merchant().getTimeLab();
  }

  override recvMsg(): void {
    const service = merchant();
    const cap = service.getDayCap();
    this.x_list.setData(service.getArr(), MysteryStoreList);
    this.x_freeNum.text = `${service.getFreeNum()}/${service.getFreeMax()}`;
    // Without a cap for the VIP level there is nothing to count, so the box is hidden.
    this.x_dayBox.visible = cap !== undefined;
    this.x_dayNum.text = cap ? `${cap.left}/${cap.most}` : '';
    showCost(this.price, service.getCostStr());
    this.x_red.visible = service.getRed();
    this.x_autoTick.visible = service.marks.isAuto;
    this.x_time.text = service.getTimeLab();
  }
  override touchTapHandler({ target }: Touch): void {
    const { marks } = merchant();
    if (target === this.x_flushBtn) merchant().refresh();
    else if (target === this.x_setBtn) getInstance('ViewControl').addSmallPanel(makeView('MysteryStoreAutoUI'));
    else if (target === this.x_autoBox) {
      marks.setViewAuto(!marks.isAuto);
      // `setViewAuto` stores the switch but sends no message, so the tick is set here by hand.
      this.x_autoTick.visible = marks.isAuto;
    }
  }
}
registerView('MysteryStoreUi', MysteryStoreUi);
