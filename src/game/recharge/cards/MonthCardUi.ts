/*
 * Shows the month cards with their price, payment progress, days left and awards, and lets the
 * player claim or go to the recharge page. The rows carry just the card type; each cell reads the
 * rest from MonthCardService when it is drawn, so redrawing the list is enough to show a new
 * state.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MonthCardItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showClaimButton } from '../../common/claimRow.ts';
import { claimState } from '../../common/claimState.ts';
import { toRecharge } from '../toRecharge.ts';
import { type CardType, cardTypes } from './cardType.ts';

const BAR = 300;
/**
 * Looked up at each use, so nothing is fetched while the module loads.
 */
const cards = () => getInstance('MonthCardService');

class MonthCardItem extends MonthCardItemBaseItem<{ type: CardType }> {
  override dataChange({ type }: { type: CardType }): void {
    const { num = 0, award = '' } = cards().rowOf(type) ?? {};
    const paid = cards().getCardMoney(type);
    const isActive = cards().isActivate(type);
    this.x_poster.skin = `MonthCard/cardPoster${type}.png`;
    this.x_title.skin = `MonthCard/cardTitle${type}.png`;
    this.x_fntRunTime.rushFntHBox(this.x_fntNum, `${cards().getYBNumByType(type)}g`, FntCMD.VIP2);
    this.x_amount.text = `${T.LEIJICHONGZHI}${num}${T.RMB_DANWEI}${T.JIHUO}`;
    this.x_paid.text = `${paid}/${num}`;
    // The bar is in proportion: 15 of 30 paid gives 300 * 0.5 = 150. Without a row, 0 / 0 is NaN,
    // which becomes 0.
    Object.assign(this.x_scTop, { width: BAR * (paid / num || 0), visible: paid > 0 });
    this.x_syTime.text = isActive ? `${T.SHENGYU}: ${fillIn(T.CARD_DAYS, [cards().daysLeft(type)])}` : T.CARD_INACTIVE;
    this.x_onceLab.text = T.LIJIHUODE;
    this.x_listS.show(cards().activationAward(type));
    this.x_list.show(award);
    // isRecToDay is false for an inactive card too, so isActive is checked again, or such a card
    // would pass for one already claimed today.
    const state = claimState(isActive, isActive && !cards().isRecToDay(type));
    const claim = () => cards().receiveAward(type);
    showClaimButton(this.claim, { state, words: T.QIANWANGJIHUO, claim, go: toRecharge });
  }
}

/** Both month cards. */
export class MonthCardUi extends sceneView('MonthCard/MonthCard') {
  override init(): void {
    // Comes before the first drawing, as it may add today's payments and even activate a card.
    cards().openViewFirst();
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MONTHCARD_MSG);
    this.addMessage(MsgCMD.MONTHCARD_REC);
  }
  override recvMsg(): void {
    // Either message redraws all cards, whichever of them has changed.
    const rows = cardTypes.map((type) => ({ type }));
    this.x_cards.setData(rows, MonthCardItem);
  }
}
registerView('MonthCardUi', MonthCardUi);
