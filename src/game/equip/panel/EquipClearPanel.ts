/*
 * Sets a piece's present attributes and suit beside those from its wash, and lets the player take
 * the roll or leave it. The panel is drawn once, from the piece it is opened with, and a tap on
 * the replace button hands that same piece to `EquipService`.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { linesOf, showLines, washedLinesOf } from '../show/attributeLines.ts';
import { suitTitle, suitWords } from '../show/suits.ts';
import { wearerIdOf } from '../wearing.ts';

/** What a wash has rolled. It waits in the piece until it is taken over or washed again. */
export class EquipClearPanel extends smallPanel('Equip/EquipClearPanel')<EquipInfoModel> {
  override initData(piece: EquipInfoModel): void {
    showLines(this.x_nowList, linesOf(piece));
    showLines(this.x_washedList, washedLinesOf(piece));
    this.x_nowSuit.text = suitTitle(piece.suitId);
    this.x_nowSteps.text = suitWords(piece.suitId);
    this.x_washedSuit.text = suitTitle(piece.washSuitId);
    this.x_washedSteps.text = suitWords(piece.washSuitId);
  }
  override touchTapHandler({ target }: Touch): void {
    // The service sends a request only if the piece has `washMainAttArr`; the panel closes at
    // once, without waiting for the reply.
    if (target === this.x_replaceBtn) getInstance('EquipService').equipReplace(this.data, wearerIdOf(this.data));
    if (target === this.x_replaceBtn || target === this.x_keepBtn) this.cost();
  }
}
registerView('EquipClearPanel', EquipClearPanel);
