import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, isGiven } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, UserHeroGodInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { isPlaceOpen } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost, costItems } from '../../common/cost.ts';
import { ask } from '../../common/Question.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { HALL_FEATURE, isFreeSlot, lowestOf, type SlotRow, type SlotState, slotState } from './slots.ts';

const TOO_FEW = 21;
/** Each slot has two prices. Requests say which one is paid. */
const price = { first: 1, second: 2 } as const;

const heroes = () => getInstance('HeroService');

const bySlot = (entries: readonly { key: string; value: string | number }[]): [number, number][] =>
  entries.map(({ key, value }) => [Number(key), Number(value)]);

/** The god-of-war hall, which lends the level of the five top heroes to the heroes in its slots. */
export class GodOfWarService {
  readonly WUSHENDIAN_MSG = 33340;
  readonly JIESUO = 33341;
  readonly INTUHERO = 33342;
  readonly REMOVEHERO = 33343;
  readonly CHANGEINDEX = 33344;

  /** The top heroes, by rank. */
  heroMsg: UserHeroGodInfo[] = [];
  /** The hero in each slot; 0: empty. */
  slotMsg = new Map<number, number>();
  /** When the cool-down of each slot ends, in ms. */
  slotTimeMsg = new Map<number, number>();
  /** The slots that were bought. */
  lockMsg: number[] = [];
  /** The skill levels that the heroes in the slots have from the hall, by hero. */
  #skills = new Map<number, string>();

  // ---- the top heroes

  getMsgCall({ heroMsg, slotMsg, slotTimeMsg, lockMsg, skillMsg }: Replies[1000281]): void {
    this.heroMsg = [...heroMsg].sort((a, b) => a.rank - b.rank);
    this.slotMsg = new Map(bySlot(slotMsg));
    this.slotTimeMsg = new Map(bySlot(slotTimeMsg));
    this.lockMsg = lockMsg.map(({ arrays }) => arrays);
    this.#takeSkills(skillMsg);
    Message.send(MsgCMD.WUSHENDIAN_MSG);
  }
  getMsg(): void {
    SocketControl.fetch(this.WUSHENDIAN_MSG, this.heroMsgCall, this);
  }
  #takeSkills(skills: readonly { key: string; value: string }[]): void {
    this.#skills = new Map(skills.map(({ key, value }) => [Number(key), value]));
  }
  heroMsgCall({ heroIdMsg, skillMsg }: Replies[33340]): void {
    const placed = this.seatedHeroes();
    this.#takeSkills(skillMsg);
    const top = idsIn(heroIdMsg).flatMap((id) => heroes().getHeroDataById1(id) ?? []);
    if (heroIdMsg) {
      for (const hero of top) this.#release(hero);
      this.heroMsg = top.map((it, i) => ({
        rank: i + 1,
        heroId: it.heroId,
        heroLv: it.getLv(),
        heroBreak: it.getHeroBreak(),
      }));
    }
    for (const hero of placed) heroes().refreshPower(hero);
    Message.send(MsgCMD.WUSHENDIAN_MSG);
  }
  /** Takes a hero out of his slot, because he is one of the top heroes now. */
  #release(hero: HeroInfo): void {
    if (!this.getIsCao(hero.heroId)) return;
    for (const [slot, heroId] of this.slotMsg) if (heroId === hero.heroId) this.slotMsg.set(slot, 0);
    if (hero.saveHeroLv >= 0) hero.setLv(hero.saveHeroLv);
    if (hero.saveHeroBreak >= 0) hero.setBreakLv(hero.saveHeroBreak);
  }
  setHeroLv(heroId: number, lv: number): void {
    for (const entry of this.heroMsg) if (entry.heroId === heroId) entry.heroLv = lv;
  }

  getHero(): readonly UserHeroGodInfo[] {
    return this.heroMsg;
  }
  getIsHeroMsg(heroId: number): boolean {
    return this.heroMsg.some((it) => it.heroId === heroId);
  }
  getLv(): number {
    return lowestOf(this.heroMsg)?.heroLv ?? 0;
  }
  /** The breakthrough level that the hall lends. */
  getTpLv(): number {
    return lowestOf(this.heroMsg)?.heroBreak ?? 0;
  }
  /** The skill levels of a hero in a slot, joined by "#"; undefined for other heroes. */
  getSkills(heroId: number): string | undefined {
    return this.#skills.get(heroId);
  }

  // ---- the slots

  getAllCao(): SlotRow[] {
    return [...Table.getAll('godOfWarConfig')].sort((a, b) => a.suitId - b.suitId);
  }
  /** Whether a hero sits in a slot. */
  getIsCao(heroId: number): boolean {
    for (const seated of this.slotMsg.values()) if (seated === heroId) return heroId !== 0;
    return false;
  }
  seatedHeroes(): HeroInfo[] {
    return [...this.slotMsg.values()].flatMap((id) => heroes().getHeroDataById1(id) ?? []);
  }
  getSuitHero(slotId: number): HeroInfo | null {
    return heroes().getHeroDataById1(this.slotMsg.get(slotId) ?? 0);
  }
  /** What is left of a slot's cool-down, in ms. */
  getCd(slotId: number): number {
    return Math.max(0, (this.slotTimeMsg.get(slotId) ?? 0) - TimeUtil.now());
  }
  #isUnlocked(row: SlotRow): boolean {
    return isFreeSlot(row) || this.lockMsg.includes(row.suitId);
  }
  getCaoState(row: SlotRow): SlotState {
    if (this.getSuitHero(row.suitId)) return slotState.filled;
    if (this.getCd(row.suitId) > 0) return slotState.cooling;
    return this.#isUnlocked(row) ? slotState.usable : slotState.locked;
  }
  /** How many slots have a hero, and how many are unlocked. */
  getHeroNum(): { num1: number; num2: number } {
    const rows = this.getAllCao();
    return {
      num1: rows.filter((row) => this.getSuitHero(row.suitId)).length,
      num2: rows.filter((row) => this.#isUnlocked(row)).length,
    };
  }
  /** The next slot to buy. */
  getUnloc(): SlotRow | undefined {
    return this.getAllCao().find((row) => this.getCaoState(row) === slotState.locked);
  }
  /** The price of the first slot that can be bought with the special item; "" if there is none. */
  getCost(): string {
    return this.getAllCao().find(({ cost }) => isGiven(cost))?.cost ?? '';
  }
  /** The heroes who could be put into a slot. */
  getAllHeroArr(): HeroInfo[] {
    return heroes()
      .getAllHeroData()
      .filter(({ heroId }) => !this.getIsHeroMsg(heroId) && !this.getIsCao(heroId));
  }
  redHandler(): boolean {
    const isOpen = isPlaceOpen('shrine') && getInstance('OpenService').isCanOpen(HALL_FEATURE, false);
    return (
      isOpen && this.getAllCao().some((row) => this.getCaoState(row) === slotState.locked && this.paysFirstPrice(row))
    );
  }

  // ---- requests

  paysFirstPrice({ cost }: SlotRow): boolean {
    return isGiven(cost) && canPay(cost);
  }
  /** Whether the player can pay one of a slot's prices. If not, he is shown what he lacks. */
  checkUnlock(row: SlotRow): boolean {
    return this.paysFirstPrice(row) || checkCost(isGiven(row.costProp) ? row.costProp : row.cost, { tip: TOO_FEW });
  }
  unlock(row: SlotRow): void {
    const type = this.paysFirstPrice(row) ? price.first : price.second;
    if (this.checkUnlock(row)) SocketControl.send(this.JIESUO, { lockId: row.suitId, type }, this.unlockCall, this);
  }
  unlockCall({ cost, lockMsg }: Replies[33341]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.WUSHENDIAN);
    if (lockMsg.length) this.lockMsg = [...lockMsg];
    this.#slotsChanged();
  }

  upInto(heroId: number, { suitId: slotId }: SlotRow): void {
    SocketControl.send(this.INTUHERO, { heroId, slotId }, this.upIntoCall, this);
  }
  upIntoCall({ slotMsg, skillMsg }: Replies[33342], { heroId }: Requests[33342]): void {
    if (!slotMsg.length) return;
    this.#takeSkills(skillMsg);
    for (const [slot, placed] of bySlot(slotMsg)) this.slotMsg.set(slot, placed);
    const hero = heroes().getHeroDataById1(heroId);
    if (hero) {
      hero.saveHeroLv = hero.getLv(false);
      hero.saveHeroBreak = hero.getHeroBreak();
      heroes().refreshPower(hero);
    }
    this.#slotsChanged();
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.WUSHENDIANNUM, 1);
  }

  removeHero({ suitId: slotId }: SlotRow): void {
    const heroId = this.slotMsg.get(slotId);
    if (heroId) SocketControl.send(this.REMOVEHERO, { slotId, heroId }, this.removeHeroCall, this);
  }
  removeHeroCall({ userHeroModel: own, slotTimeMsg }: Replies[33343], { slotId, heroId }: Requests[33343]): void {
    this.slotMsg.set(slotId, 0);
    this.slotTimeMsg = new Map(bySlot(slotTimeMsg));
    const hero = heroes().getHeroDataById1(heroId);
    if (hero && own) {
      hero.setLv(own.heroLv);
      hero.setBreakLv(own.heroBreak);
    }
    if (hero) heroes().refreshPower(hero);
    this.#slotsChanged();
  }

  /** Asks whether the player pays to end a slot's cool-down. */
  updataCd({ suitId: slotId }: SlotRow): void {
    const cost = getInstance('GameConfigControl').getVal('god_of_war_time_cost');
    if (!this.getCd(slotId) || !checkCost(cost, { tip: TOO_FEW })) return;
    const [item] = costItems(cost);
    ask({
      text: fillIn(T.HALL_CLEAR, [item?.num ?? 0, item?.name ?? '']),
      // The cool-down may have ended while the player was thinking.
      yes: () => this.getCd(slotId) && SocketControl.send(this.CHANGEINDEX, { slotId }, this.updataCdCall, this),
    });
  }
  updataCdCall({ cost }: Replies[33344], { slotId }: Requests[33344]): void {
    this.slotTimeMsg.delete(slotId);
    MaterilDataManager.sub(cost, USEIngotMsg.WUSHENDIAN);
    this.#slotsChanged();
  }

  #slotsChanged(): void {
    Message.send(MsgCMD.WUSHENDIAN_UPDATA);
    Message.send(MsgCMD.RUSH_HERO_RED);
  }
}
register('GodOfWarService', GodOfWarService);
