/*
 * Offers a server's first packs until an end time that the server sets, some of them free. The
 * server's message replaces the counts and the end time. A purchase either goes through an order
 * or, for a free pack, asks the server directly; `buyOkHandler` then raises the count by one. Both
 * ways of changing the state end in `#changed`, which refreshes the red dot and makes the page
 * fetch its packs again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { NewSerExclusiveListBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityListPage } from '../../activity/ActivityListPage.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { countdown } from '../../common/countdown.ts';
import { OrderType } from '../../common/orders.ts';
import {
  buyPack,
  isFree,
  isSoldOut,
  type Pack,
  type PackRow,
  packOf,
  showPack,
  soldOutLast,
} from '../../common/packs.ts';
import { showStrip } from '../strip.ts';
import { FOR_THE_RUN } from './CountedPacks.ts';

interface NewServerPack extends Pack {
  /** Which things of the award are marked as doubled, by their places from 1. */
  doubled: number[];
}

const TAKE_FREE = 31323;

/**
 * Gives every row the limit type for the whole run, so the counts aren't meant to start again each
 * day.
 */
const newServerPacks = fromTables(() =>
  Table.getAll('newServerGiftConfig').map((row) => ({ ...row, cost: '', limitationType: FOR_THE_RUN })),
);

/** Packs of a server's first days. */
export class NewSerExclusiveService extends BaseControl {
  /**
   * With an end time of 0, the packs stay closed until the server's message arrives.
   */
  readonly #state = playerData(() => ({ bought: new Map<number, number>(), endTime: 0 }));

  constructor() {
    super('NewSerExclusiveUi');
  }

  getMsgCall({ bought, endTime }: Replies[31322]): void {
    // The reply's list becomes a map from pack id to count, and replaces the former map as a
    // whole. A pack that isn't in it counts as bought 0 times.
    Object.assign(this.#state, { endTime, bought: new Map(bought.map(({ id, num }) => [id, num])) });
    this.#changed();
  }
  #changed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.NEW_SERVER_GIFT);
    Message.send(MsgCMD.NEWSERVER_MSG);
  }

  get endTime(): number {
    return this.#state.endTime;
  }
  getRecAward(): NewServerPack[] {
    // The packs are built anew on each call, because `bought` is copied into them; a pack that was
    // built earlier doesn't follow later purchases.
    const packs = newServerPacks().map((row) => ({ ...this.#packOf(row), doubled: ParseData1(row.doubled) }));
    return soldOutLast(packs);
  }
  #packOf(row: PackRow): Pack {
    return packOf(row, this.#state.bought.get(row.id) ?? 0);
  }
  override setOpenFun(): boolean {
    return TimeUtil.now() < this.endTime;
  }
  override redHandler(): boolean {
    // Only free packs light the dot, and only while their limit isn't reached.
    return newServerPacks().some((row) => isFree(row) && !isSoldOut(this.#packOf(row)));
  }

  buy(pack: Pack): void {
    const takeFree = () => SocketControl.send(TAKE_FREE, { id: pack.id }, this.takeFreeCall, this);
    // The time is checked again at the tap, because the page can stay open past the end.
    if (this.setOpenFun()) buyPack(pack, OrderType.newServerGift, takeFree);
    else TipsControl.show(T.huodongyijieshu);
  }
  takeFreeCall({ award }: Replies[typeof TAKE_FREE], { id }: Requests[typeof TAKE_FREE]): void {
    MaterilDataManager.add(award, USEIngotMsg.DAY_GIFT);
    // A free pack is counted here by the id of the request, as the reply is read only for its
    // award.
    this.buyOkHandler(id);
  }
  buyOkHandler(id: number): void {
    const { bought } = this.#state;
    // A first purchase has no entry yet and goes from 0 to 1.
    bought.set(id, (bought.get(id) ?? 0) + 1);
    this.#changed();
  }
}
register('NewSerExclusiveService', NewSerExclusiveService);

class NewSerExclusiveList extends NewSerExclusiveListBaseItem<NewServerPack> {
  override dataChange(pack: NewServerPack): void {
    showPack(this.goods, pack, () => getInstance('NewSerExclusiveService').buy(pack));
    // Places count from 1 and badges from 0: `doubled` of 1 and 3 shows the badges at indexes 0
    // and 2. The others are hidden explicitly, so a badge can't stay on from an earlier pack.
    for (const [i, badge] of family(this, 'x_double').entries()) badge.visible = pack.doubled.includes(i + 1);
  }
}

export class NewSerExclusiveUi extends ActivityListPage {
  override init(): void {
    showStrip('NewSerExclusive/title.png');
    this.x_bg.skin = 'NewSerExclusive/Poster3.jpg';
    this.x_timeLab.text = T.HUODONGTIME;
    countdown(this.x_time, getInstance('NewSerExclusiveService').endTime, { ended: T.huodongyijieshu });
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.NEWSERVER_MSG);
  }
  override recvMsg(): void {
    this.x_list.setData(getInstance('NewSerExclusiveService').getRecAward(), NewSerExclusiveList);
  }
}
registerView('NewSerExclusiveUi', NewSerExclusiveUi);
