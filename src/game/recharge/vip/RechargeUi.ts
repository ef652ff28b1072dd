/*
 * Lists the ingot tiers for sale under the VIP header and starts a payment when one is tapped. The
 * page keeps no state of its own: init and each message it listens for run the same recvMsg, which
 * redraws the header and all rows. A bonus used up by a purchase therefore disappears with the
 * next redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { RechargeItemBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { openActivity } from '../../city/places.ts';
import { ingotBonus, OrderType } from '../../common/orders.ts';
import { moneyWords } from '../../common/packs.ts';
import { showVipHeader } from './header.ts';

type IngotTier = Readonly<Row<'topUpIdgotConfig'>>;

class RechargeItemUi extends RechargeItemBaseItem<IngotTier> {
  override dataChange({ id, type, award, giveNum, topUpId, icon }: IngotTier): void {
    const pay = getInstance('Pay');
    const isAlways = type === ingotBonus.always;
    // A one-time bonus lasts until the tier's id is in firstCharge; other types have one unless
    // they are `never`.
    const hasBonus = type === ingotBonus.once ? !pay.firstCharge.includes(id) : type !== ingotBonus.never;
    const amount = isAlways ? giveNum : (ParseData(award)[0]?.[2] ?? 0);
    this.imIcon.skin = icon;
    this.lbRMB.text = moneyWords(topUpId);
    this.imDouble.visible = hasBonus;
    this.imDouble.skin = `VIP/VIPSheet/vip_double${isAlways ? '_1' : ''}.png`;
    // A `once` tier with 60 in its award and a giveNum of 60 reads "g60sg60" before its first
    // purchase and "g60" after it.
    this.x_fntRunTime.rushFntHBox(this.boxNum, hasBonus ? `g${amount}sg${giveNum}` : `g${amount}`, FntCMD.VIP1);
    onTap(this.x_bg, () => pay.recharge(id, OrderType.ingots, topUpId));
  }
}

/** The page that sells ingots. */
export class RechargeUi extends sceneView('Recharge/RechargeView') {
  override init(): void {
    onTap(this.btnBan, () => openActivity(ActivityCMD.VIP));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOP_UP_OK, MsgCMD.VIP_MSG, MsgCMD.INGOT_BONUS);
  }
  override recvMsg(): void {
    showVipHeader(this);
    // The spread gives the list an array of its own, apart from the one that getAll returned.
    this.lsRecharge.setData([...Table.getAll('topUpIdgotConfig')], RechargeItemUi);
  }
}
registerView('RechargeUi', RechargeUi);
