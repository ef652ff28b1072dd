import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { JingJieOrderListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PassBuy } from '../../common/PassBuy.ts';
import { moneyWords } from '../../common/packs.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import { type RealmPassRow, realmPassOf } from './services.ts';
import type { RealmTier } from './tiers.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    JingJieOrderUi: typeof JingJieOrderUi;
    JingJieOrderHighUi: typeof JingJieOrderHighUi;
    JingJieOrderSuperUi: typeof JingJieOrderSuperUi;
    JingJieOrderBuy: typeof JingJieOrderBuy;
  }
}

const TO_LEAD = 31;
const LIST_BOTTOM = { alone: 220, aboveOffer: 340 } as const;

class JingJieOrderList extends JingJieOrderListBaseItem<ShownPassRow<RealmPassRow>> {
  override dataChange(shown: ShownPassRow<RealmPassRow>): void {
    showPassRow(this.pass, shown);
  }
}

export class JingJieOrderBuy extends PassBuy {
  constructor(type: RealmTier) {
    const tier = realmPassOf(type);
    super('JingJieOrder/JingJieOrderBuy', {
      text: T.JJORDER0,
      now: tier.getAward(),
      later: tier.pass.advancedAwards(),
      price: moneyWords(tier.topUpId),
      buy: () => tier.buyGift(),
      closesOn: MsgCMD.JINGJIEORDER_BUY,
    });
  }
}
registerView('JingJieOrderBuy', JingJieOrderBuy);

abstract class RealmPassPage extends sceneView('JingJieOrder/JingJieOrder') {
  protected abstract readonly tier: RealmTier;

  override init(): void {
    this.x_title.skin = `JingJieOrder/jjorderImg${this.tier}.png`;
    this.x_m_1.text = T.JINGJIEDENGJI;
    this.x_m_2.text = T.PUTONGJIANGLI;
    this.x_m_3.text = T.JINJIEJIANGLI;
    this.x_lab.text = T.JINGJIEORDER0;
    this.x_lab0.text = T.LIJIQIANWANG;
    onTap(this.x_lab0, () => getInstance('PackService').jumpView(TO_LEAD));
    onTap(this.x_buyBtn, () => this.#offer());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.JINGJIEORDER_BUY);
    this.addMessage(MsgCMD.DAILYWAR_RSH);
  }
  override recvMsg(): void {
    const tier = realmPassOf(this.tier);
    const { pass, isHave } = tier;
    this.x_awardBox.visible = !isHave;
    this.x_awardList.show(tier.getAward(), { merge: true });
    this.x_list.bottom = isHave ? LIST_BOTTOM.alone : LIST_BOTTOM.aboveOffer;
    const rows = pass.finishedLast().map((row) => {
      const title = getInstance('LeadRealmService').getConfigByLv(row.realmLv)?.realmName ?? '';
      return { pass, row, title, offer: () => this.#offer() };
    });
    this.x_list.setData(rows, JingJieOrderList);
  }
  #offer(): void {
    getInstance('ViewControl').addSmallPanel(new JingJieOrderBuy(this.tier));
  }
}

export class JingJieOrderUi extends RealmPassPage {
  protected readonly tier = 1;
}
registerView('JingJieOrderUi', JingJieOrderUi);

export class JingJieOrderHighUi extends RealmPassPage {
  protected readonly tier = 2;
}
registerView('JingJieOrderHighUi', JingJieOrderHighUi);

export class JingJieOrderSuperUi extends RealmPassPage {
  protected readonly tier = 3;
}
registerView('JingJieOrderSuperUi', JingJieOrderSuperUi);
