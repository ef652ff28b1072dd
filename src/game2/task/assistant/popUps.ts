/*
 * Three pop-ups around the assistant's service: one asks before a batch is bought, and the other
 * two follow a batch or a run while it goes on. The first reads its costs from the service and
 * starts the purchase there. The others open with data handed to them, then listen for messages
 * and pass what arrives through `initData` again, so opening and updating share one path.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { totalOf } from '../../../game/common/cost.ts';
import { followHoldings } from '../../../game/common/followHoldings.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { LittleMaidPropItem, LittleMaidTransactionOKItem } from './cells.ts';
import type { AffairRecord } from './records.ts';

/** The height of a row with a cost. */
const ROW = 34;

const maid = () => getInstance2('LittleMaidService');

/** Shows what the batch costs, and asks whether to buy. */
export class LittleMaidTips extends smallPanel('Game2/LittleMaid/LittleMaidTips') {
  constructor() {
    super();
    const { x_list: list, x_ground: ground } = this;
    const rows = Math.ceil(this.#costs.length / list.repeatX);
    // Height the rows leave unused. With 3 costs in 2 columns, a `spaceY` of 6 and a list 150
    // high, 2 rows take 80 and 70 is spare. Zero when the rows need more than the list has.
    const spare = Math.max(0, list.height - rows * (ROW + list.spaceY));
    list.height -= spare;
    lowerPlate(this, ground, spare);
  }
  get #costs(): string[] {
    return totalOf(maid().getPropShopShow()).split('#');
  }
  override initData(): void {
    this.x_text.text = T.LITTLEMAID6;
    // `#costs` is worked out anew on every run of this callback.
    followHoldings(this, () => EuiUtil.setListData(this.x_list, LittleMaidPropItem, this.#costs));
  }
  override touchTapHandler({ target }: Touch): void {
    // Both buttons call `cost()`, but only yes goes on to buy.
    if (target === this.x_noBtn || target === this.x_yesBtn) this.cost();
    if (target === this.x_yesBtn) maid().buy();
  }
}
registerView('LittleMaidTips', LittleMaidTips);

/** Shows what the batch has bought so far. */
export class LittleMaidGx extends smallPanel('Game2/LittleMaid/LittleMaidGx')<string> {
  override initData(award: string): void {
    this.x_list.show(award, { merge: true });
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MAID_BUYSHOP1);
  }
  override recvMsg(...[event, award]: Received): void {
    // The award is the whole sum so far, so it replaces the list's content.
    if (event === MsgCMD.MAID_BUYSHOP1) this.initData(award);
  }
}
registerView('LittleMaidGx', LittleMaidGx);

/** The affairs that the run has done so far. */
export class LittleMaidComplete extends smallPanel('Game2/LittleMaid/LittleMaidComplete')<readonly AffairRecord[]> {
  override initData(records: readonly AffairRecord[]): void {
    EuiUtil.setListData(this.x_list, LittleMaidTransactionOKItem, records);
    this.x_state.text = maid().isRunning ? T.LITTLEMAID15 : fillIn(T.LITTLEMAID16, [records.length]);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MAID_TRANS_OK);
    this.addMessage(MsgCMD.MAID_TRANS_ALLOK);
  }
  override recvMsg(...[event, record]: Received): void {
    // The set drops a record object that is already listed; equal copies would both stay.
    if (event === MsgCMD.MAID_TRANS_OK) this.data = [...new Set([...this.data, record])];
    // Runs for the end of the run too, so that `isRunning` is read again for the text.
    this.initData(this.data);
  }
}
registerView('LittleMaidComplete', LittleMaidComplete);
