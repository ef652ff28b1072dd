import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { PayMode } from '../../login/channel/payMode.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { heldCount } from '../bag/items/holdings.ts';
import { followHoldings } from '../common/followHoldings.ts';
import { OrderType } from '../common/orders.ts';

interface Question {
  price: number;
  /** What is bought, as its order names it. */
  type: number;
  id: number;
  order(mode: PayMode): void;
}

/** Asks whether vouchers are to pay. Closed without an answer, it orders nothing. */
export class TokensPanel extends smallPanel('Tokens/TokensPanel')<Question> {
  override initData({ price }: Question): void {
    this.x_titLab.text = T.TISHI;
    this.x_notBtn.label = T.TOENSFOU;
    this.x_okBtn.label = T.TOENSSHI;
    this.x_hint.text = T.TOKENS_OR_MONEY + price + T.PAY_YUAN;
    const voucher = getInstance('UserDataModel').getTokenProp();
    if (!voucher) return;
    voucher.num = price;
    this.x_propRT.initProp(voucher);
    const { id, type, name } = voucher;
    followHoldings(this, () => {
      this.x_lab1.text = `${T.TOENSLAB1}${name}${heldCount(id, type)}${T.TOENSLAB2}${name}${T.GOUMAI}?`;
    });
  }

  override addViewHandler(): void {
    // Ingots are sold without a limit, so whoever buys the same again means it.
    if (this.data.type !== OrderType.ingots) this.addMessage(MsgCMD.TOP_UP_OK);
  }
  /** Closes when an earlier order has bought the same thing in the meantime. */
  override recvMsg(...[cmd, paid]: Received): void {
    const { type, id } = this.data;
    if (cmd === MsgCMD.TOP_UP_OK && paid?.ordersType === type && Number(paid.orsersExtra) === id) this.cost();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) this.#answer(PayMode.vouchers);
    else if (target === this.x_notBtn) this.#answer(PayMode.channel);
  }
  #answer(mode: PayMode): void {
    const { order } = this.data;
    this.cost();
    order(mode);
  }
}
registerView('TokensPanel', TokensPanel);
