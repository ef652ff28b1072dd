/*
 * Shows the packs of one run and passes a purchase on to the service that the subclass names.
 * Opening the page records the order of the packs, then draws them. Each later event fetches the
 * packs afresh but sorts them back into the recorded order.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { EventId } from '../../../core/Message.ts';
import { LimitStoreListBaseItem } from '../../../ui/cells.ts';
import { ActivityListPage } from '../../activity/ActivityListPage.ts';
import type { ActivityPack } from '../../activity/PackShopService.ts';
import { type Pack, showPack } from '../../common/packs.ts';
import type { CountedPacks } from './CountedPacks.ts';

interface Offered {
  pack: Pack;
  buy(): void;
}

class PackRowItem extends LimitStoreListBaseItem<Offered> {
  override dataChange({ pack, buy }: Offered): void {
    showPack(this.goods, pack, buy);
  }
}

/** A page with a poster and the packs of one run. The rows keep their order while the page is open. */
export abstract class PackPage extends ActivityListPage {
  protected abstract readonly poster: string;
  protected abstract readonly changed: EventId;
  #order: number[] = [];

  protected abstract get service(): CountedPacks;

  override init(): void {
    this.showPoster(this.poster);
    // Has to be set before `recvMsg`, which sorts by it.
    this.#order = this.#packs().map(({ id }) => id);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(this.changed);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // With a recorded order of 3, 1, 2, packs that arrive as 1, 2, 3 are shown as 3, 1, 2. An id
    // that wasn't recorded gets -1 and comes first.
    const packs = this.#packs().sort((a, b) => this.#order.indexOf(a.id) - this.#order.indexOf(b.id));
    const rows = packs.map((pack) => ({ pack, buy: () => this.service.buyShop(pack, pack.activityId) }));
    this.x_list.setData(rows, PackRowItem);
  }
  #packs(): ActivityPack[] {
    return this.service.packsOf(this.activityId ?? 0);
  }
}
