import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { timesPayable } from '../../../game/common/cost.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { pieceItem, STAR_MAP_FEATURE, type XingChenEquipInfo } from './pieces.ts';
import type { ZiWeiShenDianUpLv } from './ZiWeiShenDianUpLv.ts';

const TOTEM_COUNTER = 13;
const NO_REASON = 0;

/** What can be given to strengthen a map: its item, of which the player may have many, or a single piece. */
export interface Fodder {
  /** As an element of an award. */
  item: string;
  piece?: XingChenEquipInfo;
}

const starMap = () => getInstance2('HuanYuXingPanService');

/** Strengthens a star map with its item and with spare pieces. */
export class ZwSdUpLvService extends BaseControl<ZiWeiShenDianUpLv> {
  readonly LVUP = 33876;

  readonly #choice = playerData(() => ({ currentNum: 0, selectIdArr: [] as readonly number[] }));

  constructor() {
    super('ZiWeiShenDianUpLv', STAR_MAP_FEATURE);
    addViewMsg(ViewCMD.ZWSDUPLV, this);
  }

  // ---- what the player can give

  /** The item that strengthens the map on view; 0 if there is none. */
  get propId(): number {
    return ParseData1(textSetting('zwsd_cost_prop'))[starMap().hyxpIndex - 1] ?? 0;
  }
  get #prop(): string {
    return `${this.propId}:${itemType.prop}:1`;
  }
  /** How many of the item the player has. */
  get heldNum(): number {
    return this.propId ? timesPayable(this.#prop) : 0;
  }
  getArr(): Fodder[] {
    const { hyxpIndex } = starMap();
    const spare = starMap()
      .getXingChenEquipArrByType1(hyxpIndex)
      .filter((piece) => !starMap().isWorn(piece));
    const pieces = spare.map((piece) => ({ item: pieceItem(piece.equipId), piece }));
    return this.propId ? [{ item: this.#prop }, ...pieces] : pieces;
  }

  // ---- the choice

  get currentNum(): number {
    return this.#choice.currentNum;
  }
  get selectIdArr(): readonly number[] {
    return this.#choice.selectIdArr;
  }
  get #propExp(): number {
    return Number.parseInt(Table.get('propsConfig', this.propId)?.award ?? '', 10) || 0;
  }
  /** The experience that the chosen things give to the map. */
  get addExp(): number {
    const pieces = starMap()
      .getXingChenEquipArrByType(starMap().hyxpIndex)
      .filter(({ id }) => this.selectIdArr.includes(id));
    return pieces.reduce((sum, { exp }) => sum + exp, this.currentNum * this.#propExp);
  }
  addExpVoid({ piece }: Fodder): void {
    if (!piece) this.#choose({ currentNum: Math.min(this.currentNum + 1, this.heldNum) });
    else if (!this.selectIdArr.includes(piece.id)) this.#choose({ selectIdArr: [...this.selectIdArr, piece.id] });
  }
  subExp({ piece }: Fodder): void {
    if (piece) this.#choose({ selectIdArr: this.selectIdArr.filter((id) => id !== piece.id) });
    else this.#choose({ currentNum: Math.max(this.currentNum - 1, 0) });
  }
  /** Chooses nothing. */
  initData(): void {
    this.#choose({ currentNum: 0, selectIdArr: [] });
  }
  /** After a visit to another window, keeps of the player's choice what he still has and doesn't wear. */
  chooseAgain(): void {
    const spare = this.getArr().map(({ piece }) => piece?.id);
    this.#choose({
      currentNum: Math.min(this.currentNum, this.heldNum),
      selectIdArr: this.selectIdArr.filter((id) => spare.includes(id)),
    });
  }
  /** Chooses pieces of the ticked tiers, then the item, up to what leads the map to its last level. */
  chooseMany(): void {
    let missing = this.#expToTop;
    const selectIdArr: number[] = [];
    for (const { piece } of this.getArr()) {
      if (!piece || missing <= 0 || !this.speedIdArr.includes(piece.classLv)) continue;
      selectIdArr.push(piece.id);
      missing -= piece.exp;
    }
    const currentNum = missing > 0 ? Math.min(Math.ceil(missing / this.#propExp), this.heldNum) : 0;
    this.#choose({ currentNum, selectIdArr });
  }
  #choose(choice: Partial<{ currentNum: number; selectIdArr: readonly number[] }>): void {
    Object.assign(this.#choice, choice);
    Message.send(MsgCMD.ZWSD_LUNPAN_CHANGE);
  }

  /** The tiers that the player has ticked for `chooseMany`. The device remembers them for each player. */
  get speedIdArr(): number[] {
    return ParseData1(getStorage(this.#key) || '1');
  }
  save(tiers: readonly number[]): void {
    setStorage(this.#key, tiers.join('#') || '0');
  }
  get #key(): string {
    return `${this.getUseIdAndService()}ZwSdSpeedId`;
  }
  getUseIdAndService(): number {
    const { user_id, serverId } = getInstance('UserDataModel');
    return Number(user_id) + Number(serverId);
  }

  // ---- strengthening

  /** The experience up to the map's last level; infinite if the tables don't tell what a level takes. */
  get #expToTop(): number {
    const { lv = 0, exp = 0 } = starMap().getMap() ?? {};
    const levels = Table.findArrByObj('zwsdLvConfig', { type: starMap().hyxpIndex }).filter((row) => row.lv >= lv);
    const needed = levels.reduce((sum, row) => sum + row.exp, 0);
    return needed ? needed - exp : Number.POSITIVE_INFINITY;
  }
  /** Whether a map is at its last level, where it can't be strengthened any more. */
  isTop(map = starMap().hyxpIndex): boolean {
    const lv = starMap().getMap(map)?.lv ?? 0;
    return !Table.findArrByObj('zwsdLvConfig', { type: map, lv: lv + 1 }).length;
  }
  lvUp(): void {
    const { propId, currentNum } = this;
    const items = currentNum > 0 ? [`${propId}:${itemType.prop}:${currentNum}`] : [];
    const pieces = this.selectIdArr.map((id) => `${id}:${itemType.starEquip}:1`);
    const optionalCost = [...items, ...pieces].join('#');
    if (this.isTop()) TipsControl.show(T.MAX_LV);
    else if (!optionalCost) TipsControl.show(T.ZIWEISHENDIAN13);
    else SocketControl.send(this.LVUP, { type: starMap().hyxpIndex, optionalCost }, this.lvUpCall, this);
  }
  lvUpCall(reply: Replies[33876], request: Requests[33876]): void {
    MaterilDataManager.add(reply.award, NO_REASON);
    MaterilDataManager.sub(reply.cost, NO_REASON);
    this.initData();
    starMap().lvUp(reply, request);
    getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    TipsControl.show(T.SHENGJICHENGGONG);
    getInstance('PowerUtil').refreshPower();
  }
}
register('ZwSdUpLvService', ZwSdUpLvService);
