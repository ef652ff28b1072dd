/*
 * Keeps the player's souls in one map by id and manages who wears them and how they gain levels.
 * Requests take one path: a method sends them, in most cases after checks of its own, and the
 * reply handler writes the returned records into the existing hero and soul objects. It then
 * refreshes the power and announces the change, so that views and red dots read the new state.
 * Neither outfits nor levels change before the reply. Slots hold only soul ids on the hero, so
 * they show souls only once the map is filled.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData, ParseData4 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HeroInfo as HeroRecord, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { soulSlots } from '../../hero/record/HeroState.ts';
import { refreshRedDots } from '../../hero/redDots.ts';
import { bestOutfit, candidatesFor, canImprove, clashes, type Slot } from './dressing.ts';
import { SoulInfo } from './SoulInfo.ts';
import { SOUL_FEATURE } from './tables.ts';

/** A soul in the list of those that could take a slot. */
export interface SoulOffer {
  soul: SoulInfo;
  /**
   * Counted from 1, as in `getSlots`.
   */
  dressPos: number;
  heroId: number;
  /** The soul is in that slot already, so its button takes it off. */
  isRemove: boolean;
}

/** What the one-key button does. */
export const autoButton = { wear: 1, remove: 2 } as const;

const TIP = { notWorn: 224, nothingToWear: 226, worn: 229, removed: 230 } as const;
/** The number that names the war souls in `initPower`. */
const SOUL_POWER = 9;

const heroes = () => getInstance('HeroService');

/** Reads a setting of slot:value pairs. */
const bySlot = (setting: string): Map<number, number> =>
  new Map(ParseData(getInstance('GameConfigControl').getVal(setting)).map(([pos = 0, value = 0]) => [pos, value]));

/** The first layer of `SoulService`: the player's war souls, who wears them, and their levels. */
export class SoulWearing extends BaseControl {
  /**
   * The same numbers index the `Requests` and `Replies` types, so a number must change together
   * with the types of its handler.
   */
  readonly SOUL_UPLV = 201940;
  readonly SOUL_WEAR = 201942;
  readonly SOUL_AUTO_WEAR = 201943;
  readonly SOUL_REMOVE = 201944;
  readonly SOUL_AUTO_REMOVE = 201945;

  /**
   * `select` is a position counted from 1, with 0 for none. `rules` stays undefined until a slot
   * is first asked about.
   */
  readonly #state = playerData(() => ({
    souls: new Map<number, SoulInfo>(),
    select: 1,
    hidesWorn: false,
    rules: undefined as Record<'typeAsk' | 'lockAsk', Map<number, number>> | undefined,
  }));

  constructor() {
    super('SoulView', SOUL_FEATURE);
  }

  // ---- what the player has

  get soulInfo(): SoulInfo[] {
    // A new array on each call, so callers can reorder it without touching the map.
    return [...this.#state.souls.values()];
  }
  getSoulBySoulId(id: number): SoulInfo | undefined {
    return this.#state.souls.get(id);
  }
  getSoulNumById(designId: number): number {
    return this.soulInfo.filter(({ soulId }) => soulId === designId).length;
  }
  getArrByHero(hero: HeroInfo): SoulInfo[] {
    // An id that isn't in the map yields an empty array, which `flatMap` drops.
    return hero.getDressSoul().flatMap((id) => this.getSoulBySoulId(id) ?? []);
  }
  /** Souls that nobody wears. */
  getFreeSouls(): SoulInfo[] {
    // Fetches the worn ids once as a set, instead of asking each soul for its wearer.
    const worn = heroes().getWorn().souls;
    return this.soulInfo.filter(({ id }) => !worn.has(id));
  }

  getMsgCall({ userSoul }: Replies[1000303]): void {
    // Replaces the whole map with new objects, so a `SoulInfo` kept from before is no longer the
    // one in the list.
    this.#state.souls = new Map(userSoul.map((it) => [it.id, new SoulInfo(it)]));
    getInstance('PowerUtil').initPower(SOUL_POWER);
    this.announce(MsgCMD.SOUL_GETMSG_SUCCESS);
  }
  addNewInfo({ soulStr }: Replies[1100303]): void {
    const { souls } = this.#state;
    // Souls are parted by `#` and their fields by commas: `7,301,0#8,305,2` adds soul 7 of design
    // 301 at level 0 and soul 8 of design 305 at level 2.
    for (const [id = 0, soulId = 0, lv] of ParseData4(soulStr, '#', ',') ?? []) {
      // Skips an entry with fewer than three fields. A known id keeps its object, so a repeated
      // entry doesn't overwrite its level.
      if (lv !== undefined && !souls.has(id)) souls.set(id, new SoulInfo({ id, soulId, lv }));
    }
    this.announce(MsgCMD.SOUL_GETMSG_SUCCESS);
  }
  subSoul(id: number): void {
    this.#state.souls.delete(id);
  }
  /**
   * Call this last, once the new state is written, because the listeners and the red dots read
   * that state.
   */
  protected announce(event: SoulEvent): void {
    Message.send(MsgCMD.PACK_UPDATA);
    Message.send(event);
    refreshRedDots();
  }

  // ---- slots

  get #rules() {
    // Parsed on first use and then kept, since the slots ask for these rules on each redraw.
    this.#state.rules ??= { typeAsk: bySlot('soul_type_num'), lockAsk: bySlot('soul_need_herolv') };
    return this.#state.rules;
  }
  getTypeByPos(pos: number): number {
    return this.#rules.typeAsk.get(pos) ?? 0;
  }
  /** The hero's level that opens a slot. */
  getOpenLv(pos: number): number {
    // A slot without an entry opens at level 0, so it isn't held back by the hero's level.
    return this.#rules.lockAsk.get(pos) ?? 0;
  }
  /** Whether a slot is open, whatever the name says. */
  getIsLock(pos: number, heroLv: number): boolean {
    return heroLv >= this.getOpenLv(pos);
  }
  getSlots(hero: HeroInfo): Slot<SoulInfo>[] {
    const lv = hero.getLv();
    // The order of `soulSlots` fixes the positions: index 0 is position 1, so look-ups by position
    // subtract 1 again.
    return soulSlots.map((field, i) => ({
      pos: i + 1,
      type: this.getTypeByPos(i + 1),
      isOpen: this.getIsLock(i + 1, lv),
      soul: this.getSoulBySoulId(hero[field]),
    }));
  }

  getSelect(): number {
    return this.#state.select;
  }
  setSelect(pos: number): void {
    this.#state.select = pos;
  }
  /** Selects the first slot with a soul, or none. */
  initSlectPos(hero: HeroInfo): void {
    this.setSelect(this.getSlots(hero).find(({ soul }) => soul)?.pos ?? 0);
  }
  getSelectSoul(hero: HeroInfo): SoulInfo | undefined {
    // With position 0 this reads index -1, which is undefined in an array, so having no selection
    // needs no case of its own.
    return this.getSlots(hero)[this.getSelect() - 1]?.soul;
  }

  /** Whether the list for a slot leaves out worn souls. */
  getWearStage(): boolean {
    return this.#state.hidesWorn;
  }
  setWearStage(hidesWorn: boolean): void {
    this.#state.hidesWorn = hidesWorn;
  }
  /** The souls for a slot of the selected hero: first the one in it, then the others that could take it. */
  getDressDataByPos(dressPos: number): SoulOffer[] {
    const hero = heroes().getHeroDataById();
    const slots = hero ? this.getSlots(hero) : [];
    const slot = slots[dressPos - 1];
    if (!hero || !slot) return [];
    // The sort looks only at `isRemove` and is stable, so apart from moving the slot's own soul to
    // the front it keeps the order of `candidatesFor`.
    return candidatesFor(slot, slots, this.getWearStage() ? this.getFreeSouls() : this.soulInfo)
      .map((soul) => ({ soul, dressPos, heroId: hero.heroId, isRemove: soul === slot.soul }))
      .sort((a, b) => Number(b.isRemove) - Number(a.isRemove));
  }

  // ---- wearing

  soulWear(pos: number, userSoulId: number, heroId: number, targetHeroId: number): void {
    // An empty string means that nothing speaks against it.
    const refusal = this.#refusalToWear(pos, userSoulId, heroId);
    if (refusal) TipsControl.show(refusal);
    else SocketControl.send(this.SOUL_WEAR, { userSoulId, heroId, type: pos, targetHeroId }, this.soulWearCall, this);
  }
  #refusalToWear(pos: number, soulId: number, heroId: number): string {
    const hero = heroes().getHeroDataById(heroId);
    if (!hero) return T.SOUL_LAB4;
    const slots = this.getSlots(hero);
    const [slot, soul] = [slots[pos - 1], this.getSoulBySoulId(soulId)];
    // The order decides which reason the player sees: a closed slot comes before an unknown soul,
    // and the clash comes last because it needs both slot and soul.
    if (slot && !slot.isOpen) return T.SOUL_LAB5;
    if (!slot || !soul) return T.SOUL_LAB2;
    return clashes(soul, slot, slots) ? T.SOUL_LAB3 : '';
  }
  soulWearCall({ updataHeroList }: Replies[201942], { type }: Requests[201942]): void {
    // Several heroes can come back, since a soul taken over from another hero changes both of
    // them.
    for (const record of updataHeroList) this.#takeSlots(record);
    // Selects the slot that was asked for; the reply handler gets the request along with the
    // reply.
    this.setSelect(type);
    this.#dressed(TIP.worn, MsgCMD.SOUL_WEAR_SUCCESS);
  }

  /** What the one-key button does: it takes all souls off once the hero wears the best that he can. */
  getAutoBtnType(hero: HeroInfo): number {
    const [slots, free] = [this.getSlots(hero), this.getFreeSouls()];
    // Done means that at least one open slot is filled and no slot could gain from a free soul. A
    // hero who wears nothing therefore gets the wear button, even if no soul is free.
    const isDone = slots.some((it) => it.isOpen && it.soul) && !slots.some((it) => canImprove(it, slots, free));
    return isDone ? autoButton.remove : autoButton.wear;
  }
  autoDress(hero: HeroInfo): void {
    const outfit = bestOutfit(this.getSlots(hero), this.getFreeSouls());
    const request = { heroId: hero.heroId, dressMsg: outfit.join('#') };
    // Sent only if at least one entry is filled. Entries of 0, 12 and 0 would go out as `0#12#0`,
    // while a list of zeros only shows the tip.
    if (outfit.some(Boolean)) SocketControl.send(this.SOUL_AUTO_WEAR, request, this.autoWearCall, this);
    else TipsControl.showById(TIP.nothingToWear);
  }
  autoWearCall({ updataHero }: Replies[201943]): void {
    const hero = this.#takeSlots(updataHero);
    // Leaves the selection alone if its slot holds a soul; otherwise it moves to the first filled
    // slot, so that the screen has a soul to show.
    if (hero && !this.getSelectSoul(hero)) this.initSlectPos(hero);
    this.#dressed(TIP.worn, MsgCMD.SOUL_WEAR_SUCCESS);
  }

  soulRemove(heroId: number, pos: number): void {
    SocketControl.send(this.SOUL_REMOVE, { heroId, type: pos }, this.soulRemoveCall, this);
  }
  autoSoulRemove(heroId: number): void {
    SocketControl.send(this.SOUL_AUTO_REMOVE, { heroId }, this.soulRemoveCall, this);
  }
  /**
   * Answers both the single and the full removal. The selected slot may be empty now, so the
   * selection moves to the first slot still filled, or to 0.
   */
  soulRemoveCall({ updataHero }: Replies[201944]): void {
    const hero = this.#takeSlots(updataHero);
    if (hero) this.initSlectPos(hero);
    this.#dressed(TIP.removed, MsgCMD.SOUL_REMOVE_SUCCESS);
  }

  #takeSlots(record: HeroRecord | undefined): HeroInfo | undefined {
    const hero = record && heroes().getHeroDataById1(record.heroId);
    // Without a record or a known hero nothing is written, but the callers still refresh the power
    // and announce.
    if (!hero) return undefined;
    hero.upSoulData(record);
    hero.setShowAtt();
    // The power of deployed heroes is computed with the player's.
    if (!hero.getIsBattle()) hero.refreshPower();
    return hero;
  }
  #dressed(tip: number, event: SoulEvent): void {
    // Comes after the slots are updated and before the announcement, so that the views don't draw
    // the old power.
    getInstance('PowerUtil').refreshPower();
    TipsControl.showById(tip);
    this.announce(event);
  }

  // ---- levels

  soulUpLv(soul: SoulInfo): void {
    const request = { userSoulId: soul.id, heroId: soul.getDressNum(), targetLv: 1, lv: soul.lv };
    // Unworn souls are turned away first, which leaves `getIsUpLv` only the top level and the
    // price to report.
    if (!request.heroId) TipsControl.showById(TIP.notWorn);
    else if (soul.getIsUpLv(true)) SocketControl.send(this.SOUL_UPLV, request, this.soulUpLvCall, this);
  }
  soulUpLvCall({ cost, userSoul }: Replies[201940]): void {
    // Booked before the soul is looked up, so the cost is taken off even if the reply names no
    // known soul.
    MaterilDataManager.sub(cost, USEIngotMsg.SOUL_WEAR_SUB);
    const soul = userSoul && this.getSoulBySoulId(userSoul.id);
    if (soul) {
      soul.upSoulData(userSoul);
      // The order is soul, wearer, then player, so that no power is worked out from the old level.
      heroes().getHeroDataById1(soul.getDressNum())?.refreshPower();
    }
    getInstance('PowerUtil').refreshPower();
    this.announce(MsgCMD.SOUL_UPLV_SUCCESS);
  }

  // ---- red dots

  /** Whether the soul in a slot can gain a level, or a free soul could fill the slot. */
  getOneRed(slot: Slot<SoulInfo>, slots: readonly Slot<SoulInfo>[]): boolean {
    if (!slot.isOpen) return false;
    // A filled slot asks only about its own next level; a better free soul doesn't light this dot.
    if (slot.soul) return slot.soul.canPayLevel;
    const worn = heroes().getWorn().souls;
    // Tries one soul at a time and stops at the first that fits, without building the list of free
    // souls for each slot.
    for (const soul of this.#state.souls.values()) {
      if (!worn.has(soul.id) && canImprove(slot, slots, [soul])) return true;
    }
    return false;
  }
  getRedPoint(hero: HeroInfo): boolean {
    // While the feature is closed, no slot counts, whatever the hero could wear.
    if (!this.isCanOpen()) return false;
    const slots = this.getSlots(hero);
    return slots.some((slot) => this.getOneRed(slot, slots));
  }
  getAutoRed(hero: HeroInfo): boolean {
    const slots = this.getSlots(hero);
    // Filled slots are left out because the one-key button puts souls on but doesn't raise their
    // levels.
    return slots.some((slot) => !slot.soul && this.getOneRed(slot, slots));
  }
  override redHandler(): boolean {
    return heroes().someDeployed((hero) => this.getRedPoint(hero));
  }
}

/**
 * Derived from the keys of `MsgCMD`: `SOUL_WEAR_SUCCESS` fits the pattern and `PACK_UPDATA`
 * doesn't, so passing the latter to `announce` fails to compile.
 */
type SoulEvent = (typeof MsgCMD)[Extract<keyof typeof MsgCMD, `SOUL_${string}_SUCCESS`>];
