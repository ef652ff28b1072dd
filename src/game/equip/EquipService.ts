import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { ParseData1 } from '../../core/parse.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import type { EquipInfo, Replies, Requests } from '../../schema/types.ts';
import { Sound } from '../../ui/Sound.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { pauseGuide } from '../../ui/tools/guide.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../common/cost.ts';
import { GuideCMD } from '../pending/PlotGuideService.ts';
import { TaskDataMsg } from '../pending/TaskDataManger.ts';
import { materialFor, piecesThatBecome } from './divine.ts';
import { EquipInfoModel } from './EquipInfoModel.ts';
import { announceForged, announceRaised } from './notices.ts';
import { bestFirst, classOf, highest, qualityOf } from './order.ts';
import { ofQualities, refundOf, spareOnes } from './recycling.ts';
import { type EquipRow, feature, getClassEquipArr, isGiven, materialOf, TOP } from './tables.ts';
import { tip } from './tips.ts';
import { applyToHero, emptySlotOf, idsInSlots, piecesToPutOn, type Slots, wornIds } from './wearing.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipService: EquipService;
  }
}

/** Who asks for a power refresh. */
const POWER_SOURCE = 2;
/** The VIP privilege that is the size of the equipment bag. */
const BAG_SIZE = 1;
/** The kind of task condition that counts pieces of a quality. */
const BY_QUALITY = 1;
const RISE_SOUND = 'shengji.mp3';

const selectedHeroId = (): number => getInstance('HeroService').getSelectHeroId();
const isOpen = (id: number): boolean => getInstance('OpenService').isCanOpen(id, false);
const isGuideAt = (step: number): boolean => getInstance('PlotGuideService').getGuidIndex() === step;
const feedTask = (condition: number): void => getInstance('TaskDataManger').isSucceed(condition, 1);

/** The equipment that the player owns, and all that he does with it. */
export class EquipService {
  readonly EQUIP_LV_UP = 20102;
  readonly EQUIP_DRESS = 20104;
  readonly EQUIP_NO_DRESS = 20105;
  readonly EQUIP_ONE_KEY_DRESS = 20106;
  readonly EQUIP_ONE_KEY_NO_DRESS = 20107;
  readonly EQUIP_RECOVERY = 20108;
  readonly EQUIP_CLASS_UP = 20109;
  readonly EQUIP_WASH = 20110;
  readonly EQUIP_WASHREP = 20111;
  readonly EQUIP_LOCK = 20112;
  readonly EQUIP_SMITH_EQUIP_COMPOUND = 20506;

  /** Where the widget of each slot stands beside a hero's figure, from slot 1 on. */
  readonly posArr: Readonly<Record<number, readonly [x: number, y: number]>> = {
    1: [20, 76],
    2: [20, 184],
    3: [20, 292],
    4: [606, 76],
    5: [606, 184],
    6: [606, 292],
  };

  /** The piece that the equipment screens work on; 0: none. */
  sel_id = 0;
  /** The attribute type by which the choice of a piece is sorted. */
  sel_att = 1;
  /** The suit by which it is filtered; 0: all. */
  suitId = 0;
  /** Pieces that the next class-up uses up. */
  classIdArr: number[] = [];
  /** On the compose screen: the kind to make, the piece to raise, and its material. */
  sel_art = 0;
  selClassId = 0;
  selClassIdCostArr: number[] = [];
  /** Locking needs no question any more. */
  isTip = false;
  /** False while a level-up is on its way. */
  isUpTouch = true;
  /** The result of a wash has been shown. */
  isShowC = false;

  /** By id, in the order in which they came. */
  readonly #pieces = new Map<number, EquipInfoModel>();

  // ---- what the player owns

  get equipArr(): EquipInfoModel[] {
    return [...this.#pieces.values()];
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
  isMaxPackage(): boolean {
    const size = getInstance('VipService').getTypeAuthorityNum(BAG_SIZE);
    return size > 0 && this.#pieces.size >= size;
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
    return ids.flatMap((id) => this.#pieces.get(id) ?? []);
  }
  #unworn(): EquipInfoModel[] {
    const worn = wornIds();
    return this.equipArr.filter(({ id }) => !worn.has(id));
  }
  /** Gives a held piece the server's new record. */
  #renew(record: EquipInfo): EquipInfoModel | undefined {
    const piece = this.#pieces.get(record.id);
    piece?.init(record);
    return piece;
  }
  #listChanged(): void {
    Message.send(MsgCMD.EQUIP_MSG);
    Message.send(MsgCMD.PACK_UPDATA);
    getInstance('PanelControl').refreshRed();
  }

  // ---- what the screens have picked

  select(pieceId: number): void {
    this.sel_id = pieceId;
    this.chooseMaterial([]);
  }
  chooseMaterial(pieceIds: number[]): void {
    this.classIdArr = pieceIds;
    Message.send(MsgCMD.EQUIP_UPDATA);
  }
  /** Pieces that were picked for another kind don't fit this one. */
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

  // ---- wearing

  /** Every piece of a slot, for the player to choose: divine weapons that nobody wears come first. */
  getTypeAllData(slot: number): EquipInfoModel[] {
    const worn = wornIds();
    const isFreeDivine = ({ id, isDivine }: EquipInfoModel): number => Number(isDivine && !worn.has(id));
    return this.equipArr.filter(({ type }) => type === slot).sort(highest(isFreeDivine, classOf, qualityOf));
  }
  getSuitIdNum(suitId: number, slot: number): EquipInfoModel[] {
    return this.getTypeAllData(slot).filter((piece) => piece.suitId === suitId);
  }
  /** The ids of what one tap would put on a hero, joined by "#". */
  getHeroCanEquipInfo(heroId: number): string {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    return hero
      ? this.#toPutOn(hero)
          .map(({ id }) => id)
          .join('#')
      : '';
  }
  #toPutOn(hero: Slots): EquipInfoModel[] {
    return piecesToPutOn(this.getArrByHero(hero), this.#wearable());
  }
  #wearable(): EquipInfoModel[] {
    const realm = getInstance('LeadRealmService').getRealmLv();
    return this.#unworn().filter(({ needLv }) => needLv <= realm);
  }

  /** Puts a piece on the selected hero. */
  dressEquip({ id, type, needLv }: EquipInfoModel): void {
    const isTooEarly = getInstance('LeadRealmService').getRealmLv() < needLv;
    const realm = isTooEarly && Table.find('leadingRealmConfig', 'lv', needLv);
    if (realm) TipsControl.showById(tip.realmTooLow, realm.realmName);
    else
      SocketControl.send(
        this.EQUIP_DRESS,
        { heroId: selectedHeroId(), userEquipId: id, type },
        this.dressEquipCall,
        this,
      );
  }
  dressEquipCall({ updataHeroList: [hero] }: Replies[20104], { userEquipId }: Requests[20104]): void {
    this.#slotChanged(hero, userEquipId);
  }
  noDressEquip({ id }: EquipInfoModel): void {
    const heroId = getInstance('HeroService').getEquipIdByHero(id)?.heroId;
    if (heroId) SocketControl.send(this.EQUIP_NO_DRESS, { heroId, userEquipId: id }, this.noDressEquipCall, this);
  }
  noDressEquipCall({ updataHero }: Replies[20105]): void {
    this.#slotChanged(updataHero, 0);
  }

  /** Puts the best that there is on the selected hero. */
  oneKeyDress(): void {
    const heroId = selectedHeroId();
    const dressMsg = this.getHeroCanEquipInfo(heroId);
    if (dressMsg) {
      SocketControl.send(this.EQUIP_ONE_KEY_DRESS, { heroId, dressMsg }, this.oneKeyDressCall, this);
      return;
    }
    if (isGuideAt(GuideCMD.GUID10090)) pauseGuide(false);
    TipsControl.showById(tip.nothingToWear);
  }
  oneKeyDressCall({ updataHero }: Replies[20106]): void {
    if (isGuideAt(GuideCMD.GUID10090)) pauseGuide(false);
    this.#dressed(updataHero);
  }
  /** Takes everything off the selected hero. */
  oneKeyNoDress(): void {
    SocketControl.send(this.EQUIP_ONE_KEY_NO_DRESS, { heroId: selectedHeroId() }, this.oneKeynoDressEquipCall, this);
  }
  oneKeynoDressEquipCall({ updataHero }: Replies[20107]): void {
    this.#dressed(updataHero);
  }

  #slotChanged(hero: Replies[20105]['updataHero'], selectedId: number): void {
    if (!hero) return;
    this.sel_id = selectedId;
    this.classIdArr = [];
    this.#dressed(hero);
    Message.send(MsgCMD.EQUIP_LV);
  }
  #dressed(hero: Replies[20105]['updataHero']): void {
    if (!hero) return;
    applyToHero(hero.heroId, hero);
    Message.send(MsgCMD.EQUIP_HERO);
    getInstance('PanelControl').refreshRed();
    feedTask(TaskDataMsg.EQUIP_DRESS);
  }

  /** Leads to the first deployed hero who has an empty slot. */
  openSkipView(): void {
    const heroes = getInstance('HeroService');
    const hero = heroes.getBattleHeroInfo(true).find((it) => idsInSlots(it).includes(0));
    if (hero) heroes.setSelectHeroId(hero.heroId);
    heroes.setSelectClass(0);
    getInstance('ViewControl').addPanel('HeroMainControl');
    getInstance('ViewControl').addPanel('HeroUpLvControl');
  }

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
    return isGiven(compound) && (isTip ? checkCost(compound, { tip: tip.tooFewItems }) : canPay(compound));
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

  /** The highest class of the divine weapons; 0 without any. */
  getMaxClassLv(): number {
    return this.equipArr.reduce((most, { classConfig }) => Math.max(most, classConfig?.lv ?? 0), 0);
  }
  /** Material for a piece that takes nothing off any hero. */
  getClassEquip(classLv: number, raisedId: number): EquipInfoModel[] {
    return materialFor(raisedId, classLv, this.#unworn());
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
    const equip = this.#renew(userEquip);
    this.#remove(delEquipList.map(({ arrays }) => arrays));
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
  /** A piece that is gone also leaves the slot that it was worn in. */
  #remove(ids: readonly number[]): void {
    for (const id of ids) {
      this.#pieces.delete(id);
      emptySlotOf(id);
    }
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
    const piece = this.#renew(userEquip);
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_CLASSCOST);
    Message.send(MsgCMD.EQUIP_LV);
    if (piece) this.#showWash(piece);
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
    this.#renew(userEquip);
    applyToHero(heroId);
    Message.send(MsgCMD.EQUIP_LV);
  }

  synthesisCall({ text }: Replies[888971]): void {
    announceForged(text);
  }
  promoteCall({ text }: Replies[888972]): void {
    announceRaised(text);
  }

  // ---- recycling

  /** What the pieces of the ticked qualities give when they are recycled, and their ids joined by ":". */
  canRecovery(ticked: readonly boolean[]): { award: string; idStr: string } {
    const pieces = ofQualities(this.#unworn(), ticked);
    return { award: refundOf(pieces), idStr: pieces.map(({ id }) => id).join(':') };
  }
  /** What the shrine offers to take apart. */
  getCanDecomposeArr(): EquipInfoModel[] {
    return spareOnes(this.#unworn());
  }
  recoveryAward(ids: readonly number[]): string {
    return refundOf(this.#unworn().filter(({ id }) => ids.includes(id)));
  }
  /** Takes ids joined by ":". */
  recovery(userEquipIdList: string): void {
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
    this.#remove(ParseData1(userEquipIdList, ':'));
    this.#listChanged();
  }

  // ---- red dots and tasks

  comRed(): boolean {
    return isOpen(feature.compose) && getClassEquipArr(1).some((kind) => this.getConRed(kind));
  }
  allRed(): boolean {
    return (
      isOpen(feature.equipment) &&
      getInstance('HeroService')
        .getBattleHeroInfo()
        .some((it) => this.heroRed(it))
    );
  }
  /** Whether one of a hero's pieces can rise a level. */
  heroRed(hero: Slots): boolean {
    return this.getArrByHero(hero).some((piece) => this.equipLvRed(piece));
  }
  equipLvRed(piece: EquipInfoModel | undefined): boolean {
    const step = isOpen(feature.levelUp) ? piece?.getLvConfig() : undefined;
    return !!step && step.nextId !== TOP && canPay(step.cost);
  }
  /** Whether there is something to put into an empty slot. */
  slotRed(slot: number): boolean {
    return isOpen(feature.equipment) && this.#wearable().some(({ type }) => type === slot);
  }
  /** Whether one tap would dress a hero better. */
  onekeyRed(hero: Slots): boolean {
    return isOpen(feature.equipment) && this.#toPutOn(hero).length > 0;
  }

  /** How many pieces the heroes wear; at most `cap`, unless `isAll`. */
  getEquipNum(cap: number, isAll = false): number {
    return Math.min(wornIds().size, isAll ? Infinity : cap);
  }
  /** How far a task is that asks for `needed` pieces of at least a quality. */
  taskMsg(quality: number, needed: number, kind: number): number {
    if (kind !== BY_QUALITY) return 0;
    return Math.min(this.equipArr.filter((piece) => piece.quality >= quality).length, needed);
  }
}
register('EquipService', EquipService);

function endRecyclingGuide(): void {
  if (!isGuideAt(GuideCMD.GUID10360)) return;
  pauseGuide(false);
  getInstance('PlotGuideService').changeSpeed(1);
}
