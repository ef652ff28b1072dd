/*
 * Shows both daily funds with one scene and one kind of list item. `FundPage` takes everything
 * that differs from the kind of its service, and the two classes at the end only choose the
 * service. The page is filled once by `init` and again on each message of its fund.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { type ShownDay, showFundDay } from '../../../game/offers/funds/fundDays.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { OTEFundItemBaseItem } from '../../cells.ts';
import type { InvestmentFund } from './InvestmentFund.ts';
import { type FundKind, fund128 } from './kinds.ts';

/**
 * The look travels with each day, because an item gets nothing but its data and has to paint
 * either fund.
 */
interface Day extends ShownDay {
  look: FundKind['cell'];
}

class OTEFundItem extends OTEFundItemBaseItem<Day> {
  override dataChange(day: Day): void {
    showFundDay(this, day);
    this.x_bg.skin = day.look.ground;
    this.x_name.color = day.look.nameColor;
    // Follows the red mark that `showFundDay` has just set, so it must come after that call.
    this.x_drawOk.visible = this.x_red.visible;
  }
}

abstract class FundPage extends sceneView('Game2/128Fund/OTEFund') {
  protected abstract get service(): InvestmentFund;

  override init(): void {
    const { kind } = this.service;
    this.x_poster.skin = kind.poster;
    this.x_title.text = T[kind.name];
    this.x_note.text = kind === fund128 ? T.FUND_NEEDS_CARD : T.FUND_FOR_ALL;
    onTap(this.x_buyBtn, () => this.service.buy());
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The names of the events come from the kind, so a page listens to its own fund and not to the
    // other one.
    this.addMessage(MsgCMD[this.service.kind.stateEvent]);
    this.addMessage(MsgCMD[this.service.kind.claimEvent]);
  }
  override recvMsg(): void {
    const { fund, isBuy, kind } = this.service;
    const price = this.service.getPrice();
    // Without a price in the tables, the button says that the fund is not on sale.
    this.x_buyBtn.label = price === undefined ? T.PAY_NOT_ON_SALE : fillIn(T.FUND_ACTIVATE, [price]);
    this.x_buyBtn.visible = !isBuy;
    this.x_bought.visible = isBuy;
    const days = fund.rules.rows().map((row) => ({ fund, row, look: kind.cell }));
    this.x_list.setData(days, OTEFundItem);
  }
}

export class OTEFund extends FundPage {
  protected get service(): InvestmentFund {
    return getInstance2('OTEFundService');
  }
}
// The name must equal `view` in the fund's kind, which the service hands to its base class.
registerView('OTEFund', OTEFund);

export class STEFund extends FundPage {
  protected get service(): InvestmentFund {
    return getInstance2('STEFundService');
  }
}
registerView('STEFund', STEFund);
