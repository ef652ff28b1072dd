/*
 * Keeps how often the player has bought each pack and joins these counts with the table rows. The
 * server's counts replace the whole map in `getMsgCall`, while `buyOkHandler` adds single
 * purchases in between; both send the refresh message. `getPacks` and `buy` build their packs in
 * the same `#packOf`, so the list and the order go by the same count.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { mostOf } from '../../common/limit.ts';
import { OrderType } from '../../common/orders.ts';
import { buyPack, type Pack } from '../../common/packs.ts';
import { Told } from '../../common/Told.ts';
import { periodOf } from '../../shop/hub/shops.ts';
import type { SummonKind } from './kinds.ts';

const RECRUIT_LIBAO_MSG = 31007;

type GiftRow = Readonly<Row<'recruitGiftConfig'>>;

/** The packs for money beside each summon. They renew with the week or the month. */
export class SummonGifts {
  readonly told = new Told(() => this.getMsg());
  /** Purchases in the present week or month, by pack. */
  #bought = new Map<number, number>();

  getMsg(): void {
    SocketControl.fetch(RECRUIT_LIBAO_MSG, this.getMsgCall, this);
  }
  getMsgCall({ weekCount, monthCount }: Replies[typeof RECRUIT_LIBAO_MSG]): void {
    this.told.renew();
    // A new map rather than a merge: a pack absent from both lists falls back to 0, which is how a
    // new week clears last week's purchases.
    this.#bought = new Map([...weekCount, ...monthCount].map(({ id, num }) => [id, num]));
    Message.send(MsgCMD.RECRUIT_LIBAO_REFRESH);
  }
  /** Midnight may begin a new week or month. */
  newDay(): void {
    // Counts that aren't known yet have nothing outdated in them, so no request is spent on them.
    if (this.told.isKnown) this.getMsg();
  }

  isOffered(kind: SummonKind): boolean {
    return Table.findArrByObj('recruitGiftConfig', { type: kind }).length > 0;
  }
  getPacks(kind: SummonKind): Pack[] {
    return Table.findArrByObj('recruitGiftConfig', { type: kind }).map((row) => this.#packOf(row));
  }
  #packOf(row: GiftRow): Pack {
    const { id, award, topUpId, limitationType, num } = row;
    return {
      id,
      award,
      name: Table.get('topUpConfig', topUpId)?.name ?? '',
      price: { kind: 'money', topUpId },
      limit: mostOf(limitationType, num),
      period: periodOf(row),
      bought: this.#bought.get(id) ?? 0,
      discount: 0,
    };
  }
  buy(id: number): void {
    const row = Table.get('recruitGiftConfig', id);
    // The callback does nothing, as the count rises in `buyOkHandler`. An unknown id orders
    // nothing.
    if (row) buyPack(this.#packOf(row), OrderType.summonGift, () => {});
  }
  buyOkHandler(id: number): void {
    // The first purchase finds no entry and gives 0 + 1 = 1; the next gives 2.
    this.#bought.set(id, (this.#bought.get(id) ?? 0) + 1);
    Message.send(MsgCMD.RECRUIT_LIBAO_REFRESH);
  }
}
