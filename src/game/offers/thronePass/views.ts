/*
 * Draws the throne pass: its page, the cells of its list and the panel that sells the advanced
 * tier. The views keep no pass state of their own; they read the service at each drawing. Opening
 * the page asks the server for the state, and the service's messages then bring the redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { WangZuoOrderListBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { followWay } from '../../bag/pack/ways.ts';
import { PassBuy } from '../../common/PassBuy.ts';
import { moneyWords } from '../../common/packs.ts';
import { showPassPage } from '../../common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import { showPointsTrack } from '../pointsPass/track.ts';
import type { ThronePassRow } from './WangZuoOrderService.ts';

const TO_THRONE_WAR = 4104;

const pass = () => getInstance('WangZuoOrderService');

class WangZuoOrderList extends WangZuoOrderListBaseItem<ShownPassRow<ThronePassRow>> {
  override dataChange(shown: ShownPassRow<ThronePassRow>): void {
    showPassRow(this.pass, shown);
  }
}

export class WangZuoOrderBuy extends PassBuy {
  constructor() {
    super('WangZuoOrder/WangZuoOrderBuy', {
      text: T.WZORDER0,
      // The awards are functions because they change as rows are reached; the price is read once,
      // when the panel is built.
      now: () => pass().getAward(),
      later: () => pass().getAwardAll(),
      price: moneyWords(pass().topUpId),
      buy: () => pass().buyGift(),
      isBought: () => pass().pass.rules.isBought(),
      events: [MsgCMD.DAILYWAR_BUY, MsgCMD.DAILYWAR_RSH],
    });
  }
}
registerView('WangZuoOrderBuy', WangZuoOrderBuy);

/** The page of the throne pass. */
export class WangZuoOrderUi extends sceneView('WangZuoOrder/WangZuoOrder') {
  override init(): void {
    this.x_moreLab.text = T.WZORDER1;
    onTap(this.x_moreLab, () => followWay(TO_THRONE_WAR));
    onTap(this.x_explain, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.WZORDER_RULES)),
    );
    // Draws from the state already held; the reply to getMsg redraws it.
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DAILYWAR_MSG);
    this.addMessage(MsgCMD.DAILYWAR_RSH);
    // Asked for after the messages are registered, so that the page hears the DAILYWAR_MSG which
    // the reply sends.
    pass().getMsg();
  }
  override recvMsg(...[event, levels]: Received): void {
    // Only a purchase sends a number. One that stays within the same level sends 0, which shows no
    // tip, just as undefined does.
    if (event === MsgCMD.DAILYWAR_RSH && levels) TipsControl.show(fillIn(T.WZORDER_LEVELS, [levels]));
    this.#refresh();
  }
  #refresh(): void {
    showPointsTrack(this, pass(), fillIn(T.PASS_LEVEL, [pass().lv]));
    // Must follow showPointsTrack, which sets the general label for buying points on this same
    // button.
    this.x_btn2.label = T.WZORDER_BUY;
    showPassPage(this.page, {
      pass: pass().pass,
      rows: pass().pass.finishedLast(),
      cell: WangZuoOrderList,
      heading: T.PASS_LEVELS,
      titleOf: ({ lv }) => fillIn(T.PASS_LEVEL, [lv]),
      award: pass().getAward(),
      offer: () => getInstance('ViewControl').addSmallPanel(makeView('WangZuoOrderBuy')),
      claimsAll: true,
      // Tells the experience still missing: a row at 300 with 120 in hand gives 180.
      unreached: ({ exp }) => TipsControl.show(fillIn(T.PASS_NEEDS_POINTS, [exp - pass().exp])),
    });
  }
}
registerView('WangZuoOrderUi', WangZuoOrderUi);
