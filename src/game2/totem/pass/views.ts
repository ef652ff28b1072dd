/*
 * Shows the page of the totem pass, with its level, experience bar, remaining time and rows of
 * awards, and the pop-up that sells the advanced pass. Both take their data from the service. The
 * page asks for the server's state when it registers for messages, and repaints as a whole
 * whenever one of them arrives.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { openFromHub } from '../../../game/arena/hub/contests.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { PassBuy } from '../../../game/common/PassBuy.ts';
import { moneyWords } from '../../../game/common/packs.ts';
import { showPassPage } from '../../../game/common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../../game/common/passRow.ts';
import { amountIn } from '../../../game/offers/pointsPass/track.ts';
import { fillBar } from '../../../game/task/progressBar.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { TTZLItemBaseItem } from '../../cells.ts';
import type { TotemPassRow } from './TTZLService.ts';

const FULL_BAR = 240;

const pass = () => getInstance2('TTZLService');

class TTZLItem extends TTZLItemBaseItem<ShownPassRow<TotemPassRow>> {
  override dataChange(shown: ShownPassRow<TotemPassRow>): void {
    // `this.pass` belongs to the cell; it isn't the function `pass` above, which gives the
    // service.
    showPassRow(this.pass, shown);
  }
}

export class TTZLBuy extends PassBuy {
  constructor() {
    super('Game2/TTZL/TTZLBuy', {
      text: T.TTZL2,
      // The awards are functions because experience and purchase can change while the pop-up is
      // open. The price is worked out once, when the pop-up is made.
      now: () => pass().getShowAward(),
      later: () => pass().getBuildAward(),
      price: moneyWords(pass().topUpId),
      buy: () => pass().buyGift(),
      isBought: () => pass().getIsBuy(),
      events: [MsgCMD.TTZL_GETMSG, MsgCMD.TTZL_BUY, MsgCMD.TTZL_GETEXP],
    });
  }
}
registerView('TTZLBuy', TTZLBuy);

/** The page of the totem pass. */
export class TTZL extends sceneView('Game2/TTZL/TTZL') {
  override init(): void {
    this.x_show.text = fillIn(T.TTZL_WORTH, [numberSetting('warmakes_tt_show'), numberSetting('warmakes_tt_show1')]);
    this.x_source.text = fillIn(T.TTZL_SOURCE, [amountIn(textSetting('cross_arena_atk_award_2'), itemType.totemPass)]);
    onTap(this.x_source, () => openFromHub('KfSportsService'));
    // Paints what is known already, without waiting for the server's reply.
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP } = MsgCMD;
    this.addMessage(TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP);
    // The messages are registered first, so that the one sent for this reply finds the page
    // listening.
    pass().getMsg();
  }
  override recvMsg(): void {
    const [current, next] = [pass().getCurrent(), pass().getNext()];
    // The bar aims at the next level, and at the last one once all are reached. With 470 points,
    // level 5 is reached at 400 and the label reads 470/500.
    const need = (next ?? current)?.exp ?? 0;
    this.x_lv.text = current ? fillIn(T.TTZL_LEVEL, [current.lv]) : T.TTZL_NO_LEVEL;
    this.x_barLab.text = `${pass().getExpByTTZL()}/${need}`;
    fillBar(this.x_bar, FULL_BAR, pass().getExpByTTZL(), need);
    // Until the state has come the end time is 0, and the countdown would take the pass for ended.
    if (pass().pass.isKnown)
      countdown(this.x_time, () => pass().getOverTime() - TimeUtil.now(), { ended: T.huodongyijieshu });
    showPassPage(this.page, {
      pass: pass().pass,
      rows: pass().pass.finishedLast(),
      cell: TTZLItem,
      heading: T.PASS_LEVELS,
      titleOf: ({ lv }) => fillIn(T.PASS_LEVEL, [lv]),
      award: pass().getShowAward(),
      // The name has to match the one under which `TTZLBuy` is registered above.
      offer: () => getInstance('ViewControl').addSmallPanel(makeView('TTZLBuy')),
      claimsAll: true,
      unreached: () => TipsControl.show(T.ZHANLINGDENGJIBUZU),
    });
  }
}
registerView('TTZL', TTZL);
