import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canAfford, canPay, checkCost } from '../../common/cost.ts';
import { materialFor, piecesThatBecome } from '../divine.ts';
import { EquipInfoModel } from '../EquipInfoModel.ts';
import { announceForged, announceRaised } from '../notices.ts';
import { type EquipRow, feature, getClassEquipArr, materialOf, TOP } from '../tables.ts';
import { tip } from '../tips.ts';
import { applyToHero, type Slots } from '../wearing.ts';
import { feedTask, isOpen, selectedHeroId } from './EquipStock.ts';
import { EquipWearing } from './EquipWearing.ts';

const RISE_SOUND = 'shengji.mp3';

/** The player's equipment. Its lower layers know what he owns and who wears it; this one improves pieces. */
export class EquipService extends EquipWearing {
  readonly EQUIP_LV_UP = 20102;
  readonly EQUIP_CLASS_UP = 20109;
  readonly EQUIP_WASH = 20110;
  readonly EQUIP_WASHREP = 20111;
  readonly EQUIP_LOCK = 20112;
  readonly EQUIP_SMITH_EQUIP_COMPOUND = 20506;

  /** On the compose screen: the kind to make, the piece to raise, and its material. */
  sel_art = 0;
  selClassId = 0;
  selClassIdCostArr: number[] = [];
  /** The player doesn't want to be asked any more before he locks a piece. */
  isTip = false;
  /** False while a level-up is on its way. */
  isUpTouch = true;
  /** The result of a wash has been shown. */
  isShowC = false;

  // ---- levels and locks

  upLv(piece: EquipInfoModel | undefined, heroId = selectedHeroId()): void {
    if (!this.isUpTouch) return;
    const step = piece?.getLvConfig();
    if (!piece) TipsControl.showById(tip.noPiece);
    else if (!step || step.nextId === TOP) TipsControl.showById(tip.topLevel);
    else if (checkCost(step.cost, { tip: tip.tooFewForLevel })) {
      this.isUpTouch = false;
      const request = { heroId, userEquipId: piece.id, targetLv: piece.lv + 1 };
      SocketControl.send(this.EQUIP_LV_UP, request, this.upLvCall, this, this.sbCall);
    }
  }
  upLvCall({ cost, userEquip }: Replies[20102], { heroId }: Requests[20102]): void {
    this.isUpTouch = true;
    if (!userEquip) return;
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_SUB);
    const equip = this.getById(userEquip.id);
    if (equip) {
      const { mainAttArr, minorAttArr } = equip;
      equip.init(userEquip);
      const rows = equip.getTipLvArr(mainAttArr, minorAttArr);
      getInstance('ViewControl').addSmallPanel(makeView('EquipLvTipUI', { equip, rows }));
    }
    applyToHero(heroId);
    Message.send(MsgCMD.EQUIP_LV);
    Sound.playEffect(RISE_SOUND);
  }
  sbCall(reason: string): void {
    this.isUpTouch = true;
    TipsControl.show(reason, true);
  }

  /** Locks an open piece and opens a locked one. */
  lock({ id, is_lock }: EquipInfoModel): void {
    SocketControl.send(this.EQUIP_LOCK, { userEquipId: id, isLock: is_lock ? 0 : 1 }, this.lockCall, this);
  }
  lockCall({ updataEquipList }: Replies[20112]): void {
    for (const { id, isLock } of updataEquipList) {
      const piece = this.getById(id);
      if (piece) piece.is_lock = isLock;
    }
    Message.send(MsgCMD.EQUIP_LOCK);
  }

  // ---- divine weapons

  /** Opens the compose screen. */
  addPanel(): void {
    getInstance('ViewControl').addPanel('EquipComposeControl');
  }
  /** Whether a kind can be composed now; with `isTip` the player learns what is missing. */
  getConRed({ compound }: EquipRow, isTip = false): boolean {
    return isGiven(compound) && canAfford(compound, isTip, tip.tooFewItems);
  }
  composeEquip(equipId = this.sel_art): void {
    const kind = Table.get('equipConfig', equipId);
    if (!kind || !this.getConRed(kind, true)) return;
    SocketControl.send(this.EQUIP_SMITH_EQUIP_COMPOUND, { equipId }, this.composeEquipCall, this);
  }
  composeEquipCall({ cost, award, addEquip }: Replies[20506]): void {
    const made = addEquip.at(-1);
    if (this.isMaxPackage()) MaterilDataManager.add(award, USEIngotMsg.EQUIP_AET);
    else if (made) {
      getInstance('ViewControl').addSmallPanel(
        makeView('EquipComposeTipUi', { equip: new EquipInfoModel(made), type: 1 }),
      );
    }
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_AET);
    getInstance('PanelControl').refreshRed();
    feedTask(TaskDataMsg.SHENBING_NUM);
  }

  /** Drops the pieces that were picked for another kind, because they don't fit this one. */
  selectKind(equipId: number): void {
    this.sel_art = equipId;
    this.selClassId = 0;
    this.selClassIdCostArr = [];
    Message.send(MsgCMD.EQUIP_ARTSEL);
  }
  chooseToRaise(pieceId: number, materialIds: number[]): void {
    this.selClassId = pieceId;
    this.selClassIdCostArr = materialIds;
    Message.send(MsgCMD.EQUIP_CLASS_SEL);
  }

  /** The highest class of the divine weapons; 0 without any. */
  getMaxClassLv(): number {
    return this.equipArr.reduce((most, { classConfig }) => Math.max(most, classConfig?.lv ?? 0), 0);
  }
  /** Material for raising a piece, without what heroes wear. */
  getClassEquip(classLv: number, raisedId: number): EquipInfoModel[] {
    return materialFor(raisedId, classLv, this.unworn());
  }
  /** Material on the compose screen, which offers worn pieces too. */
  getClassCostEquipArr(classLv: number): EquipInfoModel[] {
    return materialFor(this.selClassId, classLv, this.equipArr);
  }
  /** Pieces that the compose screen can raise into a kind. */
  getClassNeedEquipArr(equipId: number): EquipInfoModel[] {
    return piecesThatBecome(equipId, this.equipArr).filter(({ id }) => !this.selClassIdCostArr.includes(id));
  }
  /** Chooses the material of a class-up, as far as there is any. */
  classOneKey(cost: string, raisedId: number): void {
    const material = materialOf(cost);
    const pieces = material ? this.getClassEquip(material.classLv, raisedId).slice(0, material.count) : [];
    this.chooseMaterial(pieces.map(({ id }) => id));
  }

  /** `isDz`: from the compose screen, which asks for missing material itself. */
  classUp({ id, classConfig: step }: EquipInfoModel, heroId = selectedHeroId(), isDz = false): void {
    if (!step) return;
    const material = materialOf(step.cost);
    if (step.nextEquipId === TOP) TipsControl.showById(tip.topClass);
    else if (isGiven(step.cost) && !material) return;
    else if (material && this.classIdArr.length < material.count) {
      if (isDz) Message.send(MsgCMD.EQUIP_BUZU_TIP);
      else getInstance('ViewControl').addSmallPanel(makeView('EquipClassPanel', step.cost));
    } else if (checkCost(step.costProp, { tip: tip.tooFewItems })) {
      const request = { heroId, userEquipId: id, costEquipIds: this.classIdArr.join('#') };
      SocketControl.send(this.EQUIP_CLASS_UP, request, this.classUpCall, this);
    }
  }
  classUpCall({ cost, award, userEquip, delEquipList }: Replies[20109], { heroId }: Requests[20109]): void {
    if (!userEquip) return;
    const equip = this.renew(userEquip);
    this.remove(delEquipList.map(({ arrays }) => arrays));
    applyToHero(heroId);
    this.classIdArr = [];
    this.selClassId = 0;
    this.selClassIdCostArr = [];
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_CLASSCOST);
    MaterilDataManager.add(award, USEIngotMsg.EQUIP_CLASSCOST);
    if (equip) getInstance('ViewControl').addSmallPanel(makeView('EquipComposeTipUi', { equip, type: 2 }));
    Message.send(MsgCMD.EQUIP_LV);
    Message.send(MsgCMD.EQUIP_CLASS_SEL);
    getInstance('PanelControl').refreshRed();
    feedTask(TaskDataMsg.SHENBING_NUM);
    Sound.playEffect(RISE_SOUND);
  }

  getWashCost(): string {
    return getInstance('GameConfigControl').getVal('equip_magical_wash_cost');
  }
  equipWash({ id }: EquipInfoModel, heroId = selectedHeroId()): void {
    if (!checkCost(this.getWashCost(), { tip: tip.tooFewItems })) return;
    SocketControl.send(this.EQUIP_WASH, { userEquipId: id, heroId }, this.equipWashCall, this);
  }
  equipWashCall({ cost, userEquip }: Replies[20110]): void {
    if (!userEquip) return;
    const piece = this.renew(userEquip);
    // Shown before the cost is taken: then the panel redraws, and would offer the result a second time.
    if (piece) this.#showWash(piece);
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_CLASSCOST);
    Message.send(MsgCMD.EQUIP_LV);
  }
  /** Offers what an earlier wash has rolled, once after a login. */
  getClearEquip(piece: EquipInfoModel | undefined): void {
    if (piece?.washMainAttArr && !this.isShowC) this.#showWash(piece);
  }
  #showWash(piece: EquipInfoModel): void {
    this.isShowC = true;
    getInstance('ViewControl').addSmallPanel(makeView('EquipClearPanel', piece));
  }
  /** Takes over what a wash has rolled. */
  equipReplace({ id, washMainAttArr }: EquipInfoModel, heroId = selectedHeroId()): void {
    if (washMainAttArr)
      SocketControl.send(this.EQUIP_WASHREP, { userEquipId: id, heroId }, this.equipReplaceCall, this);
    else TipsControl.showById(tip.notWashed);
  }
  equipReplaceCall({ userEquip }: Replies[20111], { heroId }: Requests[20111]): void {
    if (!userEquip) return;
    this.renew(userEquip);
    applyToHero(heroId);
    Message.send(MsgCMD.EQUIP_LV);
  }

  synthesisCall({ text }: Replies[888971]): void {
    announceForged(text);
  }
  promoteCall({ text }: Replies[888972]): void {
    announceRaised(text);
  }

  // ---- red dots

  comRed(): boolean {
    return isOpen(feature.compose) && getClassEquipArr(1).some((kind) => this.getConRed(kind));
  }
  allRed(): boolean {
    return isOpen(feature.equipment) && getInstance('HeroService').someDeployed((it) => this.heroRed(it));
  }
  /** Whether one of a hero's pieces can gain a level. */
  heroRed(hero: Slots): boolean {
    return this.getArrByHero(hero).some((piece) => this.equipLvRed(piece));
  }
  equipLvRed(piece: EquipInfoModel | undefined): boolean {
    const step = isOpen(feature.levelUp) ? piece?.getLvConfig() : undefined;
    return !!step && step.nextId !== TOP && canPay(step.cost);
  }
}
register('EquipService', EquipService);
