/*
 * Shows the privileges as a list of packs, with a cell for each row of `storePrivilegeConfig`.
 * Opening the view fills the list and then scrolls it if a privilege was named. The messages of
 * the store, and changes in the goods held, fill it again through `recvMsg`. Prices, ends and
 * purchases come from `PrivilegedStoreService`; the view itself remembers just the privilege it
 * last scrolled to.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { PrivilegedStoreListBaseItem } from '../../../ui/cells.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { showPack } from '../../common/packs.ts';
import { showStrip } from '../strip.ts';
import { FOR_GOOD, type PrivilegeRow } from './PrivilegedStoreService.ts';

class PrivilegedStoreList extends PrivilegedStoreListBaseItem<PrivilegeRow> {
  override dataChange(row: PrivilegeRow): void {
    const privileges = getInstance('PrivilegedStoreService');
    showPack(this.goods, privileges.packOf(row), () => privileges.buyGift(row.id));
    this.x_text.text = row.text;
    const end = privileges.isActivation(row.type1) ? privileges.getOverTime(row.type1) : 0;
    // A countdown left from an earlier call would go on writing over the text that is set next.
    stopCountdown(this.x_time);
    this.x_time.text = end === FOR_GOOD ? T.PRIVILEGE_FOR_GOOD : '';
    if (end > 0) countdown(this.x_time, end, { format: (left) => T.PRIVILEGE_LEFT + activityTime(left), ended: '' });
  }
}

/** The store of privileges. Its data is the privilege to which the list scrolls, if any. */
export class PrivilegedStoreUi extends sceneView('PrivilegedStore/PrivilegedStore')<number | undefined> {
  /**
   * The privilege given at the last `init`, so that a second `init` with the same one leaves the
   * scroll position alone.
   */
  #shown: number | undefined;

  override init(type: number | undefined): void {
    showStrip('PrivilegedStore/title.png');
    this.recvMsg();
    const list = this.x_list;
    // When the player returns from another window, the list is still where he left it.
    if (type && type !== this.#shown)
      list.vScrollBar.value = getInstance('PrivilegedStoreService').goto(type) * (list.itemHeight + list.gapY);
    // Also stored when it is undefined: after an opening without a privilege, the former one is
    // scrolled to again.
    this.#shown = type;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PRIVILESTORE_MSG, MsgCMD.PRIVILESTORE_RSH, MsgCMD.PRIVILESTORE_OVERTIME);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_list.setData(Table.getAll('storePrivilegeConfig'), PrivilegedStoreList);
  }
}
registerView('PrivilegedStoreUi', PrivilegedStoreUi);
