/*
 * Shows the realm pass: one page class per tier, a list cell for its rows and a panel for buying
 * the tier. The pages share all their code and differ only in the `tier` number, which picks the
 * title picture and the service. They hold no state of their own, but read everything from the
 * service again on each `recvMsg`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { JingJieOrderListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PassBuy } from '../../common/PassBuy.ts';
import { moneyWords } from '../../common/packs.ts';
import { showPassPage } from '../../common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import { leadWay } from '../../lead/features.ts';
import { type RealmPassRow, realmPassOf } from './services.ts';
import type { RealmTier } from './tiers.ts';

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
      now: () => tier.getAward(),
      later: () => tier.pass.advancedAwards(),
      price: moneyWords(tier.topUpId),
      // The awards and the bought flag are asked for through functions, whereas the price text is
      // made once, when the panel is built.
      buy: () => tier.buyGift(),
      isBought: () => tier.isHave,
      events: [MsgCMD.JINGJIEORDER_BUY, MsgCMD.DAILYWAR_RSH],
    });
  }
}
registerView('JingJieOrderBuy', JingJieOrderBuy);

abstract class RealmPassPage extends sceneView('JingJieOrder/JingJieOrder') {
  /**
   * Subclasses set this in a field initialiser, which runs after the constructors of the base
   * classes, so it can't be read in a constructor here.
   */
  protected abstract readonly tier: RealmTier;

  override init(): void {
    this.x_title.skin = `JingJieOrder/jjorderImg${this.tier}.png`;
    this.x_lab.text = T.JINGJIEORDER0;
    this.x_lab0.text = T.LIJIQIANWANG;
    onTap(this.x_lab0, () => getInstance('PackService').jumpView(leadWay.realm));
    // Fills the page for the first time; later redraws follow the messages.
    this.recvMsg();
  }
  override addViewHandler(): void {
    // One message follows a purchase, the other a claim or a push of the whole state; both change
    // what the rows show.
    this.addMessage(MsgCMD.JINGJIEORDER_BUY);
    this.addMessage(MsgCMD.DAILYWAR_RSH);
  }
  override recvMsg(): void {
    const tier = realmPassOf(this.tier);
    showPassPage(this.page, {
      pass: tier.pass,
      rows: tier.pass.finishedLast(),
      cell: JingJieOrderList,
      heading: T.JINGJIEDENGJI,
      // Rows store only a level number, so the heading's realm name is looked up. A level without
      // config gives an empty title.
      titleOf: ({ realmLv }) => getInstance('LeadRealmService').getConfigByLv(realmLv)?.realmName ?? '',
      award: tier.getAward(),
      offer: () => this.#offer(),
    });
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
