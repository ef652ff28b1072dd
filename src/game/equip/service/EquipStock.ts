import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { EquipInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { GuideCMD } from '../../guide/GuideCMD.ts';
import { EquipInfoModel } from '../EquipInfoModel.ts';
import { bestFirst } from '../order.ts';
import { ofQualities, refundOf, spareOnes } from '../recycling.ts';
import { tip } from '../tips.ts';
import { emptySlotOf, idsInSlots, type Slots, wornIds } from '../wearing.ts';

/** The number that names equipment in `initPower`. */
const POWER_SOURCE = 2;
/** The VIP privilege that is the size of the equipment bag. */
const BAG_SIZE = 1;
/** The kind of task condition that counts pieces of a quality. */
const BY_QUALITY = 1;

export const selectedHeroId = (): number => getInstance('HeroService').getSelectHeroId();
export const isOpen = (id: number): boolean => getInstance('OpenService').isCanOpen(id, false);
export const isGuideAt = (step: number): boolean => getInstance('PlotGuideService').getGuidIndex() === step;
export const feedTask = (condition: number): void => getInstance('TaskDataManger').isSucceed(condition, 1);

/** The pieces that the player owns, and their recycling. */
export class EquipStock {
  readonly EQUIP_RECOVERY = 20108;

  /** The piece that the equipment screens work on; 0: none. */
  sel_id = 0;
  /** By id, in the order in which they came. */
  readonly #pieces = new Map<number, EquipInfoModel>();

  get equipArr(): EquipInfoModel[] {
    return [...this.#pieces.values()];
  }
  /** Whether a piece that nobody wears passes the test. For red dots: it stops at the first one. */
  protected someFree(suits: (piece: EquipInfoModel) => boolean): boolean {
    const worn = wornIds();
    for (const piece of this.#pieces.values()) if (!worn.has(piece.id) && suits(piece)) return true;
    return false;
  }
  getById(id = this.sel_id): EquipInfoModel | undefined {
    return this.#pieces.get(id);
  }
  /** In the order of the slots. */
  getArrByHero(hero: Slots): EquipInfoModel[] {
    return this.#held(idsInSlots(hero));
  }
  /** What the bag lists. */
  getPackShow(): EquipInfoModel[] {
    return this.equipArr.sort(bestFirst);
  }
  get count(): number {
    return this.#pieces.size;
  }
  isMaxPackage(): boolean {
    const size = getInstance('VipService').getTypeAuthorityNum(BAG_SIZE);
    return size > 0 && this.#pieces.size >= size;
  }

  /** A login brings all pieces anew: they may have changed while the connection was gone. */
  clear(): void {
    this.#pieces.clear();
  }
  /** The only way in which pieces arrive. Those that are held already stay as they are. */
  getMsgCall({ equip }: Replies[1000207]): void {
    for (const record of equip)
      if (!this.#pieces.has(record.id)) this.#pieces.set(record.id, new EquipInfoModel(record));
    getInstance('PowerUtil').initPower(POWER_SOURCE);
    this.#listChanged();
    feedTask(TaskDataMsg.SHENBING_NUM);
  }

  #held(ids: readonly number[]): EquipInfoModel[] {
    return ids.map((id) => this.#pieces.get(id)).filter((piece) => piece !== undefined);
  }
  protected unworn(): EquipInfoModel[] {
    const worn = wornIds();
    return this.equipArr.filter(({ id }) => !worn.has(id));
  }
  /** Gives a held piece the server's new record. */
  protected renew(record: EquipInfo): EquipInfoModel | undefined {
    const piece = this.#pieces.get(record.id);
    piece?.init(record);
    return piece;
  }
  #listChanged(): void {
    Message.send(MsgCMD.EQUIP_MSG);
    Message.send(MsgCMD.PACK_UPDATA);
    getInstance('PanelControl').refreshRed();
  }

  /** How far a task is that asks for `needed` pieces of at least a quality. */
  taskMsg(quality: number, needed: number, kind: number): number {
    if (kind !== BY_QUALITY) return 0;
    return Math.min(this.equipArr.filter((piece) => piece.quality >= quality).length, needed);
  }

  // ---- recycling

  /** What the pieces of the ticked qualities give when they are recycled, and their ids joined by ":". */
  canRecovery(ticked: readonly boolean[]): { award: string; idStr: string } {
    const pieces = ofQualities(this.unworn(), ticked);
    return { award: refundOf(pieces), idStr: pieces.map(({ id }) => id).join(':') };
  }
  /** What the shrine offers to take apart. */
  getCanDecomposeArr(): EquipInfoModel[] {
    return spareOnes(this.unworn());
  }
  recoveryAward(ids: readonly number[]): string {
    return refundOf(this.unworn().filter(({ id }) => ids.includes(id)));
  }
  /** Takes ids joined by ":", and recycles exactly the free ones of these. */
  recovery(ids: string): void {
    const chosen = idsIn(ids);
    const free = this.unworn().filter(({ id }) => chosen.includes(id));
    const userEquipIdList = free.map(({ id }) => id).join(':');
    if (userEquipIdList) {
      SocketControl.send(this.EQUIP_RECOVERY, { userEquipIdList }, this.recoveryCall, this);
      return;
    }
    endRecyclingGuide();
    TipsControl.showById(tip.nothingToRecycle);
  }
  recoveryCall({ award }: Replies[20108], { userEquipIdList }: Requests[20108]): void {
    endRecyclingGuide();
    MaterilDataManager.add(award, USEIngotMsg.EQUIP_HUISHOU, 1, true, true);
    this.remove(idsIn(userEquipIdList));
    this.#listChanged();
  }

  /** A piece that is gone also leaves the slot that it was worn in. */
  protected remove(ids: readonly number[]): void {
    for (const id of ids) {
      this.#pieces.delete(id);
      emptySlotOf(id);
    }
  }
}

function endRecyclingGuide(): void {
  if (!isGuideAt(GuideCMD.GUID10360)) return;
  pauseGuide(false);
  getInstance('PlotGuideService').changeSpeed(1);
}
