/*
 * Draws the page of the machine pass and the pop-up that sells it. Both read from
 * `ApplianceMakesService` and follow its two events, `TYWARMAK_MSG` and `TYWARMAK_RSH`. A tap only
 * calls the service; the page changes once the reply has changed the service's state and the event
 * has come back.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { PassBuy } from '../../../game/common/PassBuy.ts';
import { moneyWords } from '../../../game/common/packs.ts';
import { showPassPage } from '../../../game/common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../../game/common/passRow.ts';
import { ask } from '../../../game/common/Question.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ApplianceMakesListBaseItem } from '../../cells.ts';
import type { MakesRow } from './ApplianceMakesService.ts';

const machinePass = () => getInstance2('ApplianceMakesService');

class ApplianceMakesList extends ApplianceMakesListBaseItem<ShownPassRow<MakesRow>> {
  override dataChange(shown: ShownPassRow<MakesRow>): void {
    showPassRow(this.pass, shown);
  }
}

export class ApplianceMakesBuy extends PassBuy {
  constructor() {
    super('Game2/ApplianceMakes/ApplianceMakesBuy', {
      text: T.APPLIANCERECRUIT2,
      // A function, like the other sources here, so that a new day shows in an open pop-up. The
      // price is read once, when the pop-up is made.
      now: () => machinePass().getAwardofBuyView(),
      later: () => machinePass().pass.advancedAwards(),
      price: moneyWords(machinePass().topUpId),
      buy: () => machinePass().buy(),
      isBought: () => machinePass().pass.rules.isBought(),
      events: [MsgCMD.TYWARMAK_MSG, MsgCMD.TYWARMAK_RSH],
    });
  }
}
registerView('ApplianceMakesBuy', ApplianceMakesBuy);

/** The page of the machine pass. */
export class ApplianceMakesUi extends sceneView('Game2/ApplianceMakes/ApplianceMakes') {
  override init(): void {
    onTap(this.x_resetBtn, () => ask({ text: T.APPLIANCE_PASS_RESET, yes: () => machinePass().resetByQx() }));
    // Draws what the service already knows, so the page isn't blank until the reply comes.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TYWARMAK_MSG);
    this.addMessage(MsgCMD.TYWARMAK_RSH);
    // Asked for after the events are registered, so that the one which follows the reply reaches
    // the page.
    machinePass().getMsg();
  }
  override recvMsg(): void {
    const { pass, addPlan } = machinePass();
    // The length of the pass is the number of its rows: day 6 of 14 rows reads 6/14.
    this.x_days.text = fillIn(T.APPLIANCE_PASS_NOW, [addPlan, pass.rules.rows().length]);
    // Shown only when all common awards are claimed and no other is waiting.
    this.x_resetBox.visible = machinePass().mayReset();
    showPassPage(this.page, {
      pass,
      rows: machinePass().getWarMakes(),
      opensAt: () => machinePass().goto(),
      cell: ApplianceMakesList,
      heading: T.APPLIANCE_PASS_DAYS,
      titleOf: ({ day }) => fillIn(T.APPLIANCE_PASS_DAY, [day]),
      award: machinePass().getAwardofBuyView(),
      offer: () => getInstance('ViewControl').addSmallPanel(makeView('ApplianceMakesBuy')),
    });
  }
}
registerView('ApplianceMakesUi', ApplianceMakesUi);
