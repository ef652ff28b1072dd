import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents } from '../../core/texts.ts';
import type { Replies } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { fightTypeOf } from '../battle/fightTypes.ts';
import { EarlyTap } from '../common/EarlyTap.ts';
import { ATTACK_KEYS_FROM, HeroDmblCMD, type LineupKey } from '../common/HeroDmblCMD.ts';
import { Told } from '../common/Told.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { lineupOf } from './mode.ts';
import { DEFAULT_FORMATION, type LineupRecord, ownMachine, ownTalismans, readSeats, seatsOf } from './record.ts';

/** One hero of the player's side. */
export interface SideEntry {
  info: HeroInfo;
  /** 1 to 9, or 10 for the support hero. */
  position: number;
  fightType: number;
}

/** The attack line-ups that this service keeps, by fight type. Others have the main one, or one kept by their mode. */
const attackKeys = new Map<number, LineupKey>([
  [FightCMD.TOWER, HeroDmblCMD.TTTATTACK],
  [FightCMD.ARENA, HeroDmblCMD.JJCATTACK],
  [FightCMD.DEFENSE_FIGHT, HeroDmblCMD.QXZLATTACK],
  [FightCMD.DEFENSE_DOGZ_FIGHT, HeroDmblCMD.QXZLATTACK],
  [FightCMD.KUAFUJINGJI, HeroDmblCMD.KFJJCATTACK],
  [FightCMD.SECRET, HeroDmblCMD.WBMJATTACK],
  [FightCMD.DAYCOPY, HeroDmblCMD.MRSLATTACK],
  [FightCMD.OFFICEPOST, HeroDmblCMD.GZZDATTACK],
  [FightCMD.HEROES_TRIED, HeroDmblCMD.WJCSATTACK],
  [FightCMD.GUILD_BATTLE, HeroDmblCMD.MPGFZATTACK],
  [FightCMD.GUILD_BOSS, HeroDmblCMD.MPSLATTACK],
]);

/** Attacks that are arranged on the board that faces the enemy. Attacks on other players have the wide one. */
const FACING: readonly number[] = [
  HeroDmblCMD.TTTATTACK,
  HeroDmblCMD.MRSLATTACK,
  HeroDmblCMD.WJCSATTACK,
  HeroDmblCMD.MPSLATTACK,
];

/** The modes' own attack line-ups, and with whom the player goes into a fight of each type. */
export class FightDmblService {
  readonly GET_MSG = 30605;

  readonly told = new Told(() => this.getMsg());
  readonly #tap = new EarlyTap(this, () => this.told);
  #deployInfo = new Map<number, LineupRecord>();

  getMsg(): void {
    SocketControl.fetch(this.GET_MSG, this.getMsgCall, this);
  }
  getMsgCall({ msg }: Replies[30605]): void {
    this.told.renew();
    this.#deployInfo = new Map(msg.flatMap(({ type, deployModel }) => (deployModel ? [[type, deployModel]] : [])));
  }

  getRecord(key: number): LineupRecord | undefined {
    return this.#deployInfo.get(key);
  }
  setDeployInfo(key: number, record: LineupRecord): void {
    this.#deployInfo.set(key, record);
  }

  /** Opens the board of an attack line-up that its mode has offered. Saving it starts the fight. */
  openDmblView(key: LineupKey): void {
    const mode = lineupOf(key);
    if (!mode) throw new Error(`No line-up is offered under the key ${key}`);
    getInstance('ViewControl').addPanel(FACING.includes(key) ? 'AdChallengeControl' : 'HeroDmblControl', mode);
  }

  /** Starts a fight without a board, once the server has told the line-ups. */
  whenTold(fight: () => void): void {
    this.#tap.take(fight);
  }

  // ---- what the battle asks, by fight type

  /** The attack key of a fight type; 0 when it fights with the main line-up, or with a team that its mode keeps. */
  fightDmblTurn(fightType: number): number {
    return attackKeys.get(fightType) ?? 0;
  }
  /** Whether the fights of a type have a line-up of their own, under an attack key or in the mode's hands. */
  hasOwnLineup(fightType: number): boolean {
    return fightTypeOf(fightType).lineup !== undefined || this.fightDmblTurn(fightType) > 0;
  }

  /** The player's side by position, with attributes and power made current for the fight type. */
  getDeployInfo(fightType: number): SideEntry[] {
    const side = this.getSide(fightType);
    for (const { info } of side) info.refreshPower({ fightType, places: side });
    return side;
  }

  /** The player's side with the power as it is. A line-up whose heroes have all gone gives way to the main one. */
  getSide(fightType: number): SideEntry[] {
    if (!fightType) return [];
    const heroes = getInstance('HeroService');
    const own = seatsOf(this.#recordOf(fightType) ?? {}).flatMap(([position, heroId]) => {
      const info = heroes.getHeroDataById1(heroId);
      return info ? [{ info, position }] : [];
    });
    const places = own.length ? own : heroes.getLineUp().places;
    return places.map((place) => ({ ...place, fightType })).sort((a, b) => a.position - b.position);
  }

  /** A hero's slot on the grid; -1 when he has none, 0 when the main line-up decides. */
  getPositon(fightType: number, heroId: number): number {
    const seats = readSeats(this.#recordOf(fightType)?.formationMsg);
    if (!seats.length) return 0;
    return seats.find(([, id]) => id === heroId)?.[0] ?? -1;
  }

  getFormationId(fightType: number): number {
    if (!fightType) return DEFAULT_FORMATION;
    const record = this.#recordOf(fightType);
    return record ? record.formationId || DEFAULT_FORMATION : getInstance('HeroDmblService').getFormationId();
  }

  /** The talisman string. */
  getSkillBack(fightType: number): string {
    if (!fightType) return '';
    return ownTalismans(this.#recordOf(fightType)) ?? getInstance('LeadActorService').getSkillBack();
  }

  /** The id of the machine; 0 is none. */
  getDressAppliance(fightType: number): number {
    if (!fightType) return 0;
    return ownMachine(this.#recordOf(fightType)) ?? getInstance('HeroDmblService').getDressAppliance();
  }

  #recordOf(fightType: number): LineupRecord | undefined {
    return fightTypeOf(fightType).lineup?.() ?? this.#deployInfo.get(this.fightDmblTurn(fightType));
  }

  // ---- conversion into shards

  /** Whether a hero may be converted. `isTip` tells the player what holds him. */
  getHeroTransform(hero: HeroInfo | null | undefined, isTip = false): boolean {
    const refusal = hero ? this.#whatHolds(hero) : TxtContents.ZHUANHUALAB1;
    if (refusal && isTip) TipsControl.show(refusal);
    return !refusal;
  }

  #whatHolds(hero: HeroInfo): string | undefined {
    const { ZHUANHUALAB2, ZHUANHUALAB4, ZHUANHUALAB6, ZHUANHUALAB7, ZHUANHUALAB8 } = TxtContents;
    if (hero.getIsBattle()) return ZHUANHUALAB6;
    if (hero.getIsDressEquip() || hero.getArtifact()) return ZHUANHUALAB2;
    const keys = [...this.#deployInfo]
      .filter(([, record]) => seatsOf(record).some(([, heroId]) => heroId === hero.heroId))
      .map(([key]) => key);
    if (!keys.length) return undefined;
    return `${ZHUANHUALAB4}${ZHUANHUALAB7[Math.min(...keys) - ATTACK_KEYS_FROM] ?? ''}${ZHUANHUALAB8}`;
  }
}
register('FightDmblService', FightDmblService);
