import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { canAfford } from '../../common/cost.ts';
import { refuse } from '../../common/refuse.ts';
import { isTopRow } from '../../common/rowChain.ts';
import { ArtifactInfo } from '../ArtifactInfo.ts';
import { expCost, expOfItem, type LevelRow, levelsOf, materialIds, tip } from '../tables.ts';
import { artifactSort, RelicStock } from './RelicStock.ts';

/** The id of an experience item, or a relic. */
export type Material = number | ArtifactInfo;

export interface Slot {
  readonly id: number;
  /** Nothing in an empty slot. */
  data: Material | undefined;
  num: number;
}

const SLOTS = 5;
const emptySlots = (): Slot[] => Array.from({ length: SLOTS }, (_, i) => ({ id: i + 1, data: undefined, num: 0 }));

export const expOf = (material: Material): number =>
  material instanceof ArtifactInfo ? (material.getConfig()?.exp ?? 0) : expOfItem(material);
export const heldOf = (material: Material): number =>
  material instanceof ArtifactInfo ? 1 : heldCount(material, itemType.prop);
export const itemOf = (propId: number): PropParsingTools => new PropParsingTools(`${propId}:${itemType.prop}:1`);

export function playerMayReach({ leadingLv }: LevelRow, isTip: boolean): boolean {
  return getInstance('UserDataModel').userLv >= leadingLv || refuse(isTip, tip.playerLevel, leadingLv);
}

/** The layer of `ArtifactService` that keeps what the player has chosen to feed to the selected hero's relic. */
export class RelicSlots extends RelicStock {
  /** The most units of an item in one slot. */
  readonly maxNum = 20;
  lvCostArr = emptySlots();
  /** The player isn't asked before he feeds a relic one of its own kind. */
  isTips = false;

  /** An empty cost counts as not covered. With `isTip` the player is told so, and where the thing comes from. */
  judgeProp(cost: string, isTip = false): boolean {
    if (!cost || cost === '0') return refuse(isTip, tip.tooFew);
    return canAfford(cost, isTip, tip.tooFew);
  }

  // ---- what is chosen

  getLvCostData(): readonly Slot[] {
    return this.lvCostArr;
  }
  getCostLength(): number {
    return this.lvCostArr.filter(({ num }) => num > 0).length;
  }
  /** How many units of a material are chosen, in all slots. */
  getSelectNum(material: Material): number {
    return this.lvCostArr.reduce((sum, { data, num }) => sum + (data === material ? num : 0), 0);
  }
  getCostAllExp(): number {
    return this.lvCostArr.reduce((sum, { data, num }) => sum + (data ? expOf(data) * num : 0), 0);
  }
  /** The level that the relic has with so much experience in all. */
  getTargetLvByExp(exp: number, relic = this.getArtifactData()): LevelRow | null {
    return (relic && levelsOf(relic.getQuailty()).rows.findLast(({ costExp }) => costExp <= exp)) ?? null;
  }
  /** The next level for a relic that has gained some more experience; the top level once that is reached. */
  handleExpBarShow(myExp: number, moreExp: number, quality: number): LevelRow | null {
    const levels = levelsOf(quality);
    return levels.rows.find(({ costExp }) => costExp > myExp + moreExp) ?? levels.top;
  }
  getLvIsMaxByExp(relic = this.getArtifactData()): boolean {
    const reached = relic && this.getTargetLvByExp(relic.getExp() + this.getCostAllExp(), relic);
    return reached ? isTopRow(reached) : false;
  }

  // ---- taking out

  removeSelectCost(): void {
    this.lvCostArr = emptySlots();
  }
  /** Empties a slot. */
  delSelectProp(slotId: number): void {
    for (const slot of this.lvCostArr) if (slot.id === slotId) Object.assign(slot, { data: undefined, num: 0 });
  }
  /** Takes one unit out. False when there is none. */
  delSelectByInfo(material: Material): boolean {
    const slot = this.lvCostArr.find(({ data }) => data === material);
    if (!slot) return false;
    if (--slot.num === 0) slot.data = undefined;
    Message.send(MsgCMD.ARTIFACT_SELECT_WON);
    return true;
  }
  /** Takes out what was locked, put on, lost or spent since it was chosen. False when there was nothing. */
  dropUnfitMaterials(): boolean {
    const isFit = (it: Material) => (it instanceof ArtifactInfo ? it.isSpare : this.getSelectNum(it) <= heldOf(it));
    const unfit = this.lvCostArr.filter(({ data }) => data && !isFit(data));
    for (const { id } of unfit) this.delSelectProp(id);
    if (unfit.length) Message.send(MsgCMD.ARTIFACT_SELECT_OVER);
    return unfit.length > 0;
  }

  // ---- the picker

  addLvSelectPanel(): void {
    if (this.mayFeed(this.getArtifactData())) getInstance('ViewControl').addSmallPanel(makeView('ArtifactSelectPanel'));
  }
  protected mayFeed(relic: ArtifactInfo | undefined): boolean {
    if (!relic) {
      console.warn('当前没有选中圣物请检查');
      return false;
    }
    const level = levelsOf(relic.getQuailty()).step(relic.getLv());
    return level ? playerMayReach(level, true) : refuse(true, tip.topLevel);
  }
  /** The items that the player holds, then his relics, each with the least first. */
  getOkCostData(): Material[] {
    const items = materialIds().filter((id) => heldOf(id) > 0);
    return [...items.sort((one, other) => itemOf(one).quality - itemOf(other).quality), ...this.getArtifactPanel()];
  }
  /** Trained relics come last; they are refused when chosen. */
  getArtifactPanel(): ArtifactInfo[] {
    return this.infoArr
      .filter((it) => it.isExpendable)
      .sort((one, other) => Number(one.getIsUp()) - Number(other.getIsUp()) || artifactSort(one, other));
  }

  /** Puts one unit in. False when it is refused, or when the player is asked first. */
  putIn(material: Material, isAgreed = this.isTips): boolean {
    const fed = this.getArtifactData();
    if (!fed || !this.#mayPutIn(material)) return false;
    if (material instanceof ArtifactInfo && material.artifactId === fed.artifactId && !isAgreed) {
      getInstance('ViewControl').addSmallPanel(makeView('ArtifactSignTip', material));
      return false;
    }
    return this.addSelectProp(material);
  }
  #mayPutIn(material: Material): boolean {
    if (this.getLvIsMaxByExp()) return refuse(true, tip.enoughChosen);
    if (material instanceof ArtifactInfo && !material.isSpare) {
      return refuse(true, material.getIsUp() ? tip.trained : T.RELIC_IN_USE);
    }
    if (this.getSelectNum(material) >= heldOf(material)) return refuse(true, tip.allChosen);
    if (!this.#slotFor(material)) return refuse(true, tip.slotsFull);
    return !this.judgeUserLv(expOf(material), true);
  }
  addSelectProp(material: Material): boolean {
    const slot = this.#slotFor(material);
    if (!slot) return refuse(true, tip.slotsFull);
    Object.assign(slot, { data: material, num: material instanceof ArtifactInfo ? 1 : slot.num + 1 });
    Message.send(MsgCMD.ARTIFACT_SELECT_WON);
    return true;
  }
  /** A slot that has this material and room for more, or else an empty one. */
  #slotFor(material: Material): Slot | undefined {
    const begun = this.lvCostArr.find(({ data, num }) => data === material && num < this.maxNum);
    return begun ?? this.lvCostArr.find(({ num }) => num === 0);
  }

  /** Whether so much more experience must be refused. What fills the relic to its top is tested when it is sent. */
  judgeUserLv(addExp: number, isTip = false): boolean {
    const relic = this.getArtifactData();
    const exp = this.getCostAllExp() + addExp;
    const reached = relic && this.getTargetLvByExp(relic.getExp() + exp);
    if (!reached || isTopRow(reached)) return false;
    if (!playerMayReach(reached, isTip)) return true;
    return !this.judgeProp(expCost(exp), isTip);
  }

  // ---- filling the slots at a tap

  /** Puts in the items, in their order, as far as the slots, the player's level and his purse allow. */
  fillSlots(relic: ArtifactInfo): void {
    if (!this.mayFeed(relic)) return;
    const held = materialIds().filter((id) => heldOf(id) > 0);
    for (const id of held) if (this.addLvCostProp(id, relic)) break;
    if (this.getCostLength()) Message.send(MsgCMD.ARTIFACT_SELECT_OVER);
    else if (held[0]) this.judgeUserLv(expOf(held[0]), true);
    else refuse(true, tip.tooLittleExp);
  }
  /** Puts in one item, unit by unit. True when the slots can take nothing more of any. */
  addLvCostProp(propId: number, relic: ArtifactInfo): boolean {
    while (this.getSelectNum(propId) < heldOf(propId)) {
      const slot = this.lvCostArr.find(({ data, num }) => num === 0 || (data === propId && num < this.maxNum));
      if (!slot) return true;
      if (this.judgeUserLv(expOf(propId))) return false;
      Object.assign(slot, { data: propId, num: slot.num + 1 });
      if (this.getLvIsMaxByExp(relic)) return true;
    }
    return false;
  }
}
