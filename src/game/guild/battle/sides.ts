/** The guilds of the battle, and the cities that their members hold. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import type { Mount, Replies } from '../../../schema/types.ts';
import { riddenMount } from '../../arena/rival/ArenaEmenyInfo.ts';
import type { HeroEntry } from '../../arena/rival/ArenaEmenyInfo1.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { equipSlots } from '../../hero/record/HeroState.ts';

export interface GuildBattleFightInfo {
  id: number;
  name: string;
  service: number;
  lv: number;
  /** The guild's mark. */
  icon: string;
  fightNum: number;
}

/** Splits a record at its colons, but not the name in it, which has `before` pieces in front and `after` behind. */
function piecesOf(text: string, before: number, after: number): string[] | undefined {
  const pieces = text.split(':');
  if (pieces.length > before + after) {
    return [...pieces.slice(0, before), pieces.slice(before, -after).join(':'), ...pieces.slice(-after)];
  }
  console.warn('The guild battle has a record with too few pieces', text);
  return undefined;
}

/** From "id:name:server:level:mark:power". */
export function fightInfoOf(text: string): GuildBattleFightInfo | undefined {
  const pieces = piecesOf(text, 1, 4);
  if (!pieces) return undefined;
  const [id, name = '', service, lv, icon = '', fightNum] = pieces;
  return { id: Number(id), name, service: Number(service), lv: Number(lv), icon, fightNum: Number(fightNum) };
}

export const guildName = ({ service: serverId, name }: GuildBattleFightInfo): string =>
  nameWithServer({ serverId, name });

/** A city with the member who defends it. In a battle, he is the enemy's lead character. */
export class GuildBattleEnemyInfo {
  /** The city belongs to the enemy's guild. */
  readonly isEnemy: boolean;
  /** The number of the city. */
  readonly rank: number;
  readonly userId: number;
  readonly name: string;
  readonly fightNum: number;
  readonly sever: number;
  readonly fashion: number;
  readonly sexId: number;
  mount = 0;
  mountHxStage = 0;
  mountSkinId = 0;

  constructor([rank, userId, name = '', fightNum, sever, fashion, sexId]: readonly string[], isEnemy: boolean) {
    this.isEnemy = isEnemy;
    this.rank = Number(rank);
    this.userId = Number(userId);
    this.name = name;
    this.fightNum = Number(fightNum);
    this.sever = Number(sever);
    this.fashion = Number(fashion);
    this.sexId = Number(sexId);
  }

  rushMount({ mount: rideMount }: { mount?: Mount | undefined }): void {
    Object.assign(this, riddenMount({ rideMount }));
  }
  getName(): string {
    return nameWithServer({ serverId: this.sever, name: this.name });
  }
  getPower(): string {
    return digitalConversion(this.fightNum);
  }
}

/** From "city:userId:name:power:server:fashion:sex". */
export function cityOf(text: string, isEnemy: boolean): GuildBattleEnemyInfo | undefined {
  const pieces = piecesOf(text, 2, 4);
  return pieces && new GuildBattleEnemyInfo(pieces, isEnemy);
}

/** The team that defends a city. */
export type GuildBattleHeroInfo = Pick<Replies[21604], 'hero' | 'equip' | 'heroAtt'>;

export const getHeroList = ({ hero: heroes, equip, heroAtt }: GuildBattleHeroInfo): HeroEntry[] =>
  heroes.map((hero) => {
    const worn = equipSlots.map((slot) => hero[slot]).filter(Boolean);
    return {
      hero,
      equip: equip.filter(({ id }) => worn.includes(id)),
      heroAtt: heroAtt.find(({ key }) => key === String(hero.heroId))?.value,
    };
  });

/** A place on the map; undefined if no city stands there. */
export type Slot = GuildBattleEnemyInfo | undefined;

const LEAST_SLOTS = 9;

/** Places the cities on the map's road, two to a row. The first row is empty, and the last has only one place. */
export function rowsOfMap(cities: readonly GuildBattleEnemyInfo[]): Slot[][] {
  const slots: Slot[] = [undefined, undefined, ...cities];
  while (slots.length < LEAST_SLOTS || slots.length % 2 === 0) slots.push(undefined);
  return Array.from({ length: Math.ceil(slots.length / 2) }, (_, i) => slots.slice(2 * i, 2 * i + 2));
}
