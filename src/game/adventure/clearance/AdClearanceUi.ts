/*
 * Lists the awards for cleared checkpoints and lets the player claim them. The view keeps no state
 * of its own: a row sends the claim through `AdClearanceService`, which records the reply and
 * sends a message, and the view then fills the list anew. Clearing another checkpoint redraws it
 * in the same way, while one message closes it.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { AdClearanceListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { goTo } from '../../city/places.ts';
import { showClaim } from '../../common/claimRow.ts';
import { dressAsPlayer } from '../lane/LaneLead.ts';
import type { ClearanceRow } from './AdClearanceService.ts';

class AdClearanceList extends AdClearanceListBaseItem<ClearanceRow> {
  override dataChange(row: ClearanceRow): void {
    const clearance = getInstance('AdClearanceService');
    const state = clearance.stateOf(row);
    // Emptied in the other states, so that a cell which is given another row, or whose award was
    // just claimed, doesn't keep the name.
    this.claim.button.name = state === 'claimable' ? 'guideClearance' : '';
    showClaim(this.claim, {
      title: fillIn(T.AD_CLEAR_NTH, [row.barrier]),
      award: row.award,
      progress: [getInstance('AdService').getCleared(), row.barrier],
      state,
      claim: () => clearance.receive(row.id),
      go: () => goTo('adventure'),
    });
  }
}

/** The awards for cleared checkpoints. */
export class AdClearanceUi extends sceneView('Adventure/AdClearance') {
  override init(): void {
    dressAsPlayer(this.x_player);
    this.x_player.scale = this.x_player.mountDb ? 0.5 : 0.72;
    this.#refresh();
  }

  override addViewHandler(): void {
    const events = [
      MsgCMD.ADCLEARANCE_MSG,
      MsgCMD.ADCLEARANCE_RECEIVE,
      MsgCMD.AD_NEXT_LEVEL,
      MsgCMD.COST_TONGGUANPANEL,
    ];
    this.addMessage(...events);
  }

  /**
   * A claim during a forced guide sends two messages: the first redraws the list, the second
   * closes the view.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.COST_TONGGUANPANEL) this.cost();
    else this.#refresh();
  }

  /**
   * Asks for the order each time, because a claimed row moves to the end.
   */
  #refresh(): void {
    this.x_cleared.text = fillIn(T.AD_CLEARED, [getInstance('AdService').getCleared()]);
    this.x_list.setData(getInstance('AdClearanceService').getArr(), AdClearanceList);
  }
}
registerView('AdClearanceUi', AdClearanceUi);

export class AdClearanceControl extends BaseControl<AdClearanceUi> {
  constructor() {
    super('AdClearanceUi');
  }
}
register('AdClearanceControl', AdClearanceControl);
