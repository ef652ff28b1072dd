import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Replies, UserChildrenInfo } from '../../../schema/types.ts';
import { FragmentBag } from '../../common/fragments.ts';
import { type AttributeRecord, addProperty, getInitPercentage } from '../../hero/power/attributes.ts';
import { refreshRedDots } from '../../hero/redDots.ts';
import { ZiNvDebrisInfoModule } from './ZiNvDebrisInfoModule.ts';
import { ZiNvInfoModule } from './ZiNvInfoModule.ts';

/** The number that names the children in `initPower`. */
export const CHILDREN_POWER = 18;

export const strongestFirst = (a: ZiNvInfoModule, b: ZiNvInfoModule): number =>
  b.quality - a.quality || b.power - a.power;

/** The lowest layer of the children's service: the children and their fragments. */
export class ZiNvBag {
  ziNvArr: ZiNvInfoModule[] = [];
  protected readonly fragments = new FragmentBag((id, num) => new ZiNvDebrisInfoModule(id, num));

  getMsgCall({ userChildrenList }: Replies[1000239]): void {
    this.ziNvArr = userChildrenList.map((it) => new ZiNvInfoModule(it));
    getInstance('PowerUtil').initPower(CHILDREN_POWER);
    this.#listChanged();
  }
  addZiNv(childrenId: number): void {
    if (this.getZiNvById(childrenId)) return;
    this.ziNvArr.push(new ZiNvInfoModule({ childrenId }));
    getInstance('PowerUtil').initPower(CHILDREN_POWER);
    this.#listChanged();
  }
  #listChanged(): void {
    Message.send(MsgCMD.ZINV_MSG);
    Message.send(MsgCMD.PACK_UPDATA);
    refreshRedDots();
  }

  getZiNvById(id: number): ZiNvInfoModule | undefined {
    return this.ziNvArr.find((it) => it.children_id === id);
  }
  /** Every owned child counts, deployed or not. */
  getAllProperty(): AttributeRecord {
    return this.ziNvArr.reduce((sum, it) => addProperty(sum, it), getInitPercentage());
  }

  // ---- fragments

  debrisPackCallBack({ idNum }: Replies[31107]): void {
    this.fragments.replace(idNum);
    Message.send(MsgCMD.PACK_UPDATA);
    refreshRedDots();
  }
  getDebrisById(id: number): ZiNvDebrisInfoModule | undefined {
    return this.fragments.get(id);
  }
  setDebrisByIdAndNum(id: number, by: number): void {
    this.fragments.change(id, by);
  }
  /** The fragments that the bag lists. Those that can make a child come first. */
  packDebrisArr(): ZiNvDebrisInfoModule[] {
    return this.fragments.all
      .filter((it) => it.num > 0)
      .sort((a, b) => Number(b.isCanCompound()) - Number(a.isCanCompound()) || b.quality - a.quality);
  }

  // ---- equipment

  /** The id of the child that wears a piece; 0: none does. */
  getZiNvInfoByZiNvEquipId(pieceId: number): number {
    return this.ziNvArr.find((it) => it.equipIds.includes(pieceId))?.children_id ?? 0;
  }
  dressZinvEquip(records: readonly UserChildrenInfo[]): void {
    for (const record of records) this.getZiNvById(record.childrenId)?.changeZiNvEquip(record);
  }
  /** Pieces have arrived or changed. */
  freshGetZiNvEquipMsgPower(): void {
    for (const child of this.ziNvArr) child.refresh();
    getInstance('PowerUtil').initPower(CHILDREN_POWER);
  }
}
