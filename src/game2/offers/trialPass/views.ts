/*
 * Shows the staged-trial pass as a page with a list, and a panel for buying it. Both take their
 * data from the one service and follow the same two messages, one for a loaded state and one for a
 * changed state. The page asks for the state when it starts listening, and redraws as a whole on
 * each message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { PassBuy } from '../../../game/common/PassBuy.ts';
import { moneyWords } from '../../../game/common/packs.ts';
import { type ShownPassRow, showPassRow } from '../../../game/common/passRow.ts';
import type { PointsPassRow } from '../../../game/offers/pointsPass/PointsPassService.ts';
import { showPointsPass } from '../../../game/offers/pointsPass/page.ts';
import { openTrial } from '../../../game/secretrealm/hub/trials.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PenglaiWarMakesListBaseItem } from '../../cells.ts';

const pass = () => getInstance2('PenglaiWarMakesService');

/**
 * The cell adds nothing to the shared pass row but the layout that it is drawn on.
 */
class PenglaiWarMakesList extends PenglaiWarMakesListBaseItem<ShownPassRow<PointsPassRow>> {
  override dataChange(shown: ShownPassRow<PointsPassRow>): void {
    showPassRow(this.pass, shown);
  }
}

export class PenglaiWarMakesBuy extends PassBuy {
  constructor() {
    // The price is worked out once, when the panel is built. The awards, the purchase and the
    // bought state are functions, so they ask the service at the time of the call.
    super('Game2/PenglaiWarMakes/PenglaiWarMakesBuy', {
      text: T.PENGLAIWARMAKES5,
      now: () => pass().getAwardofBuyView(),
      later: () => pass().getAwardAll(),
      price: moneyWords(numberSetting(pass().kind.priceSetting)),
      buy: () => pass().buy(),
      isBought: () => pass().pass.rules.isBought(),
      events: [MsgCMD.PLWARMAK_MSG, MsgCMD.PLWARMAK_RSH],
    });
  }
}
registerView('PenglaiWarMakesBuy', PenglaiWarMakesBuy);

/** The page of the staged-trial pass. */
export class PenglaiWarMakesUi extends sceneView('Game2/PenglaiWarMakes/PenglaiWarMakes') {
  override init(): void {
    onTap(this.x_moreLab, () => openTrial('stagedTrial'));
    // Draws at once with what the service already holds; the answer to getMsg brings the later
    // redraw.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PLWARMAK_MSG);
    this.addMessage(MsgCMD.PLWARMAK_RSH);
    // Comes after both messages are registered, so that the page is listening when the state
    // arrives.
    pass().getMsg();
  }
  override recvMsg(): void {
    showPointsPass(this, pass(), {
      cell: PenglaiWarMakesList,
      // The panel is made anew for each opening, by the name it is registered under.
      offer: () => getInstance('ViewControl').addSmallPanel(makeView('PenglaiWarMakesBuy')),
      // A step whose points are lacking is answered with a message; nothing is sent.
      unreached: () => TipsControl.show(T.PENGLAIWARMAKES4 + T.BUZU),
      rules: T.PENGLAIWARMAKES_RULES,
    });
  }
}
registerView('PenglaiWarMakesUi', PenglaiWarMakesUi);
