import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { GuideCMD } from '../../guide/GuideCMD.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { classOf, highest, qualityOf } from '../order.ts';
import { feature } from '../tables.ts';
import { tip } from '../tips.ts';
import { applyToHero, idsInSlots, improves, piecesToPutOn, type Slots, wornIds } from '../wearing.ts';
import { EquipStock, feedTask, isGuideAt, isOpen, selectedHeroId } from './EquipStock.ts';

/** Which pieces the heroes wear. */
export class EquipWearing extends EquipStock {
  readonly EQUIP_DRESS = 20104;
  readonly EQUIP_NO_DRESS = 20105;
  readonly EQUIP_ONE_KEY_DRESS = 20106;
  readonly EQUIP_ONE_KEY_NO_DRESS = 20107;

  /** Where the widget of each slot stands beside a hero's figure, from slot 1 on. */
  readonly posArr: Readonly<Record<number, readonly [x: number, y: number]>> = {
    1: [20, 76],
    2: [20, 184],
    3: [20, 292],
    4: [606, 76],
    5: [606, 184],
    6: [606, 292],
  };

  /** The attribute type by which the choice of a piece is sorted. */
  sel_att = 1;
  /** The suit by which the choice of a piece is filtered; 0: all. */
  suitId = 0;
  /** Pieces that the next class-up uses up. */
  classIdArr: number[] = [];

  select(pieceId: number): void {
    this.sel_id = pieceId;
    this.chooseMaterial([]);
  }
  chooseMaterial(pieceIds: number[]): void {
    this.classIdArr = pieceIds;
    Message.send(MsgCMD.EQUIP_UPDATA);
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
    return this.unworn().filter(({ needLv }) => needLv <= realm);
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

  // ---- red dots and tasks

  /** Whether there is something to put into an empty slot. */
  slotRed(slot: number): boolean {
    return this.#hasWearable(({ type }) => type === slot);
  }
  /** Whether one tap would dress a hero better. */
  onekeyRed(hero: Slots): boolean {
    const worn = this.getArrByHero(hero);
    return this.#hasWearable((piece) => improves(piece, worn));
  }
  #hasWearable(suits: (piece: EquipInfoModel) => boolean): boolean {
    if (!isOpen(feature.equipment)) return false;
    const realm = getInstance('LeadRealmService').getRealmLv();
    return this.someFree((piece) => piece.needLv <= realm && suits(piece));
  }

  /** How many pieces the heroes wear; at most `cap`, unless `isAll`. */
  getEquipNum(cap: number, isAll = false): number {
    return Math.min(wornIds().size, isAll ? Infinity : cap);
  }
}
