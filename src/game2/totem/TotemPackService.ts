import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { isGiven, ParseData2 } from '../../core/parse.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { refreshRedDots } from '../../game/hero/redDots.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { debrisRow, type TotemDebrisRow } from './TotemDebris.ts';

const HUISHOU = 33422;

/** The bag's tabs: fragments that the player holds, that can activate their totem, and that he has never had. */
export const packTab = { held: 1, ready: 2, unseen: 3 } as const;
export type PackTab = (typeof packTab)[keyof typeof packTab];

/** How many places the bag shows at least. */
const PLACES = 60;
export const FREE_PLACE = -1;

const totems = () => getInstance2('TotemService');

/** The bag of totem fragments. */
export class TotemPackService {
  currPack: PackTab = packTab.held;

  init(): void {
    this.currPack = packTab.held;
  }

  #rowsOf(tab: PackTab): TotemDebrisRow[] {
    const isIn: Record<PackTab, (id: number) => boolean> = {
      1: (id) => totems().getTotemDebrisNumById(id) > 0,
      2: (id) => totems().isJiHuoById(id),
      3: (id) => !totems().getTotemDebrisById(id),
    };
    return Table.getAll('totemDebrisConfig').filter(({ id, isShow }) => isShow && isIn[tab](id));
  }
  getPackArr(tab = this.currPack): (TotemDebrisRow | typeof FREE_PLACE)[] {
    const rows = tab === packTab.held ? this.sortByJiHuo(this.#rowsOf(tab)) : this.#rowsOf(tab);
    return [...rows, ...Array<typeof FREE_PLACE>(Math.max(0, PLACES - rows.length)).fill(FREE_PLACE)];
  }
  /** Fragments that can activate a totem first, then those that can raise a star, then all others. */
  sortByJiHuo(rows: readonly TotemDebrisRow[]): TotemDebrisRow[] {
    const rank = ({ id }: TotemDebrisRow) => (totems().isJiHuoById(id) ? 0 : totems().isUpStarTotemById(id) ? 1 : 2);
    return [...rows].sort((one, other) => rank(one) - rank(other));
  }

  /** Whether fragments on the open tab can raise a star. */
  isUpStarToteom(): boolean {
    return this.#rowsOf(this.currPack).some(({ id }) => totems().isUpStarTotemById(id));
  }

  // ---- recycling

  isRecyclable(id: number): boolean {
    return totems().getTotemDebrisNumById(id) > 0 && isGiven(debrisRow(id)?.recover);
  }
  /** Recycles fragments at once, without a question. Offer it only for those that no star needs any more. */
  resolveProp(id: number, num = totems().getTotemDebrisNumById(id)): void {
    const recoverMsg = `${id}:${num}`;
    if (this.isRecyclable(id)) SocketControl.send(HUISHOU, { recoverMsg }, this.resolvePropCall, this);
  }
  resolvePropCall({ award }: Replies[typeof HUISHOU], { recoverMsg }: Requests[typeof HUISHOU]): void {
    const cost = ParseData2(recoverMsg).map(([id, num]) => `${id}:${itemType.totemShard}:${num}`);
    MaterilDataManager.sub(cost.join('#'), USEIngotMsg.TUTEMHUISHOU_SUB);
    MaterilDataManager.add(award, USEIngotMsg.TUTEMHUISHOU_ADD);
    Message.send(MsgCMD.TOTEMHUISHOU);
    refreshRedDots();
  }
}
register('TotemPackService', TotemPackService);

/** Opens the bag and answers for its red dot. */
export class TotemPackControl extends BaseControl {
  constructor() {
    super('TotemPack');
  }
  override redHandler(): boolean {
    return (
      getInstance2('TTZLService').redHandler() ||
      totems().isJiHuoTotemDr() ||
      getInstance2('TotemPackService').isUpStarToteom()
    );
  }
}
register('TotemPackControl', TotemPackControl);
