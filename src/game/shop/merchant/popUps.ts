/*
 * Two small panels for the automatic purchase: one to choose the goods, one to show what was
 * bought. The choices live in the `AutoMarks` that the merchant's service owns, so a tick counts
 * at once in memory but reaches the device's storage only when the panel closes. The receipt only
 * displays the data it is opened with.
 */
import { MsgCMD } from '../../../core/events.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { MysteryStoreAutoListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';

type GoodsRow = Readonly<Row<'storeMysticalConfig'>>;

const FULL_PRICE = 10;

const autoMarks = () => getInstance('MysteryStoreService').marks;

class MysteryStoreAutoListUI extends MysteryStoreAutoListBaseItem<GoodsRow> {
  override dataChange({ id, award, cost, rebate }: GoodsRow): void {
    this.x_award.show(award);
    // `show` has to run first, since the name and its colour are taken from the first icon that it
    // makes.
    const item = this.x_award.icons[0]?.prop;
    if (item) Object.assign(this.x_name, { text: item.name, color: Contents.nameColour(item.quality) });
    // The rebate is in tenths of the full price: 8 is shown as a discount, while 0 and 10 leave
    // the label empty.
    this.x_rebate.text = rebate > 0 && rebate < FULL_PRICE ? fillIn(T.GOODS_DISCOUNT, [rebate]) : '';
    showCost(this.price, cost);
    this.x_tick.visible = autoMarks().isAutoVoid(id);
    onTap(this.x_box, () => {
      // Flips the tick in memory only; `saveAuto` writes it when the panel closes.
      autoMarks().setAuto(!autoMarks().isAutoVoid(id), id);
      this.x_tick.visible = autoMarks().isAutoVoid(id);
    });
  }
}

/** The player ticks the goods that are bought after each refresh. Closing the pop-up saves the ticks. */
export class MysteryStoreAutoUI extends smallPanel('MysteryStore/MysteryStoreAuto') {
  readonly #marks = autoMarks();

  override initData(): void {
    // No redraw is needed here: `setTBAuto` sends the message that calls `recvMsg`, and the rows
    // then show their new ticks.
    onTap(this.x_allBox, () => this.#marks.setTBAuto(!this.#marks.isTongBiAuto));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MYSTERY_STORE_TBAUTO);
  }
  override recvMsg(): void {
    this.x_allTick.visible = this.#marks.isTongBiAuto;
    this.x_list.setData(this.#marks.getAutoArr(), MysteryStoreAutoListUI);
  }
  override removeViewHandler(): void {
    // Besides saving, this switches the automatic purchase on if at least one tick is set. Without
    // a tick the switch stays as it was.
    this.#marks.saveAuto();
  }
}
registerView('MysteryStoreAutoUI', MysteryStoreAutoUI);

interface Receipt {
  award: string;
  ybNum: number;
  tbNum: number;
}

/** What the automatic purchase has bought, and its cost. */
export class MSGongXiUi extends smallPanel('MysteryStore/MSGongXi')<Receipt> {
  override initData({ award, ybNum, tbNum }: Receipt): void {
    this.x_list.show(award, { merge: true });
    this.x_ybNum.text = priceNumber(ybNum);
    this.x_tbNum.text = priceNumber(tbNum);
  }
}
registerView('MSGongXiUi', MSGongXiUi);
