/*
 * Sells packs for real value whose rows depend on the version of the run. The service turns a run
 * into its version, takes the rows of that version and leaves the counting to `CountedPacks`. A
 * changed count sends `VALUE_GIFT`, on which the page redraws itself.
 */
import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { OrderType } from '../../common/orders.ts';
import type { PackRow } from '../../common/packs.ts';
import { CountedPacks } from './CountedPacks.ts';
import { PackPage } from './PackPage.ts';

/**
 * Rows with `isShow` get a name that also tells `showValue`; the others keep their plain name.
 */
const valueGifts = fromTables((version: number) =>
  Table.findArrByObj('activityValueGiftConfig', { version }).map((row) => ({
    ...row,
    cost: '',
    name: row.isShow ? fillIn(T.VALUE_GIFT_WORTH, [row.name, row.showValue]) : row.name,
  })),
);

/** Packs that are worth many times their price. */
export class SDiscountService extends CountedPacks {
  protected readonly orderType = OrderType.superDiscount;

  constructor() {
    super(ActivityCMD.SUPER_DISCOUNT, 'SDiscountUi');
  }

  protected packRows(activityId: number): readonly PackRow[] {
    // Runs of the same version share their rows, while the counts are kept by activity id.
    return valueGifts(this.getVersion(activityId));
  }
  protected countsChanged(): void {
    Message.send(MsgCMD.VALUE_GIFT);
  }
}
register('SDiscountService', SDiscountService);

export class SDiscountUi extends PackPage {
  protected readonly poster = 'SuperDiscount/Poster6.jpg';
  /**
   * Must be the event that `countsChanged` sends, or a purchase wouldn't redraw the page.
   */
  protected readonly changed = MsgCMD.VALUE_GIFT;

  protected get service(): CountedPacks {
    return getInstance('SDiscountService');
  }
}
registerView('SDiscountUi', SDiscountUi);
