/*
 * Shows the daily pass and leads from it to the purchase of its advanced tier and to the daily
 * tasks. The page keeps no state: it draws from the service when it is made and again with each of
 * the two messages it listens for.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { DailyWarMakesListBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { goTo } from '../../city/places.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import { taskTab } from '../../task/tasks/TaskService.ts';
import type { PointsPassRow } from '../pointsPass/PointsPassService.ts';
import { showPointsPass } from '../pointsPass/page.ts';

const TIP_TOO_FEW_POINTS = 173;

const pass = () => getInstance('UnifyWarMakesService');

class UnifyWarMakesList extends DailyWarMakesListBaseItem<ShownPassRow<PointsPassRow>> {
  override dataChange(shown: ShownPassRow<PointsPassRow>): void {
    showPassRow(this.pass, shown);
  }
}

/** The page of the daily pass. */
export class UnifyWarMakesUi extends sceneView('WarMakes/DailyWarMakes') {
  override init(): void {
    this.x_moreLab.text = T.PASS_TO_TASKS;
    onTap(this.x_moreLab, toTasks);
    // Draws what the service holds already; the reply to `getMsg` brings the next drawing.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TYWARMAK_MSG);
    this.addMessage(MsgCMD.TYWARMAK_RSH);
    // Asks only once both messages are listened for, so that no answer is missed.
    pass().getMsg();
  }
  override recvMsg(): void {
    showPointsPass(this, pass(), {
      cell: UnifyWarMakesList,
      offer,
      unreached: () => TipsControl.showById(TIP_TOO_FEW_POINTS),
      rules: T.WARMAKES5,
    });
  }
}
registerView('UnifyWarMakesUi', UnifyWarMakesUi);

function offer(): void {
  const popUp = makeView('WarMakesBuy', {
    titleImg: 'WarMakes/WarMakes_dbTitle.png',
    txt: T.WARMAKES2,
    price: pass().kind.priceSetting,
    // Passed as functions, so that the pop-up can read the service anew after the purchase.
    award: () => pass().getAwardofBuyView(),
    award2: () => pass().getAwardAll(),
    fun: () => pass().buy(),
    isBought: () => pass().pass.rules.isBought(),
  });
  getInstance('ViewControl').addSmallPanel(popUp);
}

function toTasks(): void {
  // The tab is chosen before the page opens, so that it can start on the daily tasks.
  getInstance('TaskService').sel_index = taskTab.daily;
  goTo('tasks');
}
