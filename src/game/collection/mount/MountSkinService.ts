import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { type AttributeRecord, addProperty, getInitPercentage } from '../../hero/power/attributes.ts';
import type { SkinRow } from './tables.ts';

const SKIN_FEATURE = 56;
const NEVER = 0;

/** The skins of mounts. Every activated one raises all mounts; the worn one is the look of the ridden mount. */
export class MountSkinService extends BaseControl {
  readonly MOUNTSKIN_ACTION = 33387;
  readonly MOUNTSKIN_WEAR = 33388;

  readonly #state = playerData(() => ({
    /** The activated skins and when each ends, in ms. */
    ends: new Map<number, number>(),
    worn: 0,
    selected: 1,
    sum: getInitPercentage(),
  }));

  constructor() {
    super('MountSkinUi', SKIN_FEATURE);
  }

  get skinArr(): number[] {
    return [...this.#state.ends.keys()];
  }
  /** The attributes of all activated skins. */
  get nowAddConfig(): Readonly<AttributeRecord> {
    return this.#state.sum;
  }
  /** The worn skin; 0: none. One that has run out doesn't count, even if the login named it. */
  get nowWear(): number {
    return this.isAction(this.#state.worn) ? this.#state.worn : 0;
  }
  getNowWear(): number {
    return this.nowWear;
  }
  get wornRow(): SkinRow | null {
    return this.nowWear ? Table.get('mountSkinConfig', this.nowWear) : null;
  }
  get nowSelectId(): number {
    return this.#state.selected;
  }
  isAction(id: number): boolean {
    return this.#state.ends.has(id);
  }
  isWear(id: number): boolean {
    return this.nowWear === id;
  }
  /** When a skin ends, in ms; undefined if it never does, or isn't activated. */
  endOf(id: number): number | undefined {
    return this.#state.ends.get(id) || undefined;
  }

  // ---- what the server says

  setWorn(id: number): void {
    this.#state.worn = id;
  }
  getMsgCall({ mountSkinMsg }: Replies[1000291]): void {
    const running = mountSkinMsg.filter(({ num }) => num === NEVER || num > TimeUtil.now());
    this.#state.ends = new Map(running.map(({ id, num }) => [id, num]));
    this.#changed({ quietly: true });
  }

  activate({ id, cost }: SkinRow): void {
    if (!this.isAction(id) && checkCost(cost))
      SocketControl.send(this.MOUNTSKIN_ACTION, { skinId: id }, this.actionCall, this);
  }
  /** The award only names the skin: it doesn't go into the bag. */
  actionCall({ cost, award }: Replies[33387]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.MOUNT_SKIN);
    const id = ParseData(award)[0]?.[0];
    if (!id) return;
    this.#state.ends.set(id, NEVER);
    this.#changed();
  }

  /** 0 takes the worn skin off. */
  wear(skinId: number): void {
    SocketControl.send(this.MOUNTSKIN_WEAR, { skinId }, this.wearCall, this);
  }
  wearCall({ wearSkin }: Replies[33388]): void {
    this.#state.worn = wearSkin;
    getInstance('AdManager').changePlayer();
    Message.send(MsgCMD.MOUNTSKIN_ACTION);
  }

  /** Called once a second, as long as some skin has an end. */
  upDate(time: number): void {
    const over = this.skinArr.filter((id) => (this.endOf(id) ?? Infinity) <= time);
    if (!over.length) return;
    const isWornOver = over.includes(this.nowWear);
    for (const id of over) this.#state.ends.delete(id);
    if (isWornOver) this.wearCall({ wearSkin: 0 });
    this.#changed();
  }

  #changed({ quietly = false } = {}): void {
    this.setSkinConfig();
    TimeUtil.removeTimer(this);
    if (this.skinArr.some((id) => this.endOf(id))) TimeUtil.addTimer(this);
    getInstance('MountService').refreshPower({ quietly });
    Message.send(MsgCMD.MOUNTSKIN_ACTION);
  }
  setSkinConfig(): void {
    const rows = this.skinArr.map((id) => Table.get('mountSkinConfig', id));
    this.#state.sum = rows.reduce((sum, row) => addProperty(sum, row), getInitPercentage());
  }

  // ---- for the screen

  select(id: number): void {
    this.#state.selected = id;
    Message.send(MsgCMD.MOUNTSKIN_SELECT);
  }
  /** Skins that can be activated, the worn one, the other activated ones, the rest. Selects the first. */
  getSortSkinArr(): SkinRow[] {
    const rows = Table.getAll('mountSkinConfig');
    const groups = [
      rows.filter((row) => this.getMountRed(row)),
      rows.filter(({ id }) => this.isWear(id)),
      rows.filter(({ id }) => this.isAction(id)),
      rows,
    ];
    const sorted = [...new Set(groups.flat())];
    this.#state.selected = sorted[0]?.id ?? this.#state.selected;
    return sorted;
  }
  getMountRed({ id, cost }: SkinRow): boolean {
    return !this.isAction(id) && canPay(cost);
  }
  override redHandler(): boolean {
    return this.isCanOpen() && Table.getAll('mountSkinConfig').some((row) => this.getMountRed(row));
  }
}
register('MountSkinService', MountSkinService);
