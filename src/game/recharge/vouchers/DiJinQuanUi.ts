/*
 * Lists the voucher tiers for sale and starts a payment when one is tapped. Whether a tier still
 * has its first-purchase bonus is kept by WuXianChouKaService, not here. That service sends a
 * message after each change to its list of bought tiers, and recvMsg answers by redrawing every
 * row.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { DiJinQuanListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { OrderType } from '../../common/orders.ts';
import { moneyWords } from '../../common/packs.ts';

type VoucherTier = Readonly<Row<'topUpDjqConfig'>>;

class DiJinQuanList extends DiJinQuanListBaseItem<VoucherTier> {
  override dataChange({ id, award, giveNum, topUpId, icon }: VoucherTier): void {
    this.x_icon.skin = `DiJinQuan/${icon}`;
    // Takes the amount from the first entry of the award, or 0 if there is none.
    this.x_numFnt.rushFntHBox(this.x_numBox, `j${ParseData(award)[0]?.[2] ?? 0}z`, FntCMD.VIP1);
    this.x_giveFnt.rushFntHBox(this.x_giveBox, `j${giveNum}z`, FntCMD.VIP1);
    this.x_price.text = moneyWords(topUpId);
    // Despite its name, getDjqIsBuy is true as long as the tier has not been bought, so this box
    // disappears after the first purchase.
    this.x_szBox.visible = getInstance('WuXianChouKaService').getDjqIsBuy(id);
    onTap(this.x_bgImg, () => getInstance('Pay').recharge(id, OrderType.vouchers, topUpId));
  }
}

/** The page that sells vouchers. */
export class DiJinQuanUi extends sceneView('DiJinQuan/DiJinQuan') {
  override init(): void {
    onTap(this.x_tipBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.DIJINQUANSHUOMING)),
    );
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOP_UP_OK);
    // Sent when the server's list of bought tiers has been taken over, while TOP_UP_OK follows a
    // single purchase.
    this.addMessage(MsgCMD.GET_ALLACTIVITY_MSG);
  }
  override recvMsg(): void {
    this.x_list.setData([...Table.getAll('topUpDjqConfig')], DiJinQuanList);
  }
}
registerView('DiJinQuanUi', DiJinQuanUi);

export class DiJinQuanService extends BaseControl {
  constructor() {
    super('DiJinQuanUi');
  }
}
register('DiJinQuanService', DiJinQuanService);
