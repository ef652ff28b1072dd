/** Which guild holds each city of the war, and who defends it. */
import type { AllianceCityResponseInfo, FactionBossInfo } from '../../../../src/schema/types.ts';
import { crowd, MINUTE, type Player, part, Random, refuse, rowOf, rowsOf, setting } from '../../../area.ts';
import type { Fighter } from '../../battle/fights.ts';
import { npcFighters } from '../../battle/foes.ts';
import { unlockedBeasts } from '../beasts.ts';
import { guildState, guildsOf, membersOf } from '../guilds.ts';

/** In place of a guild's id: the city is held by the computer's guards. */
export const GUARDS = 0;
const VETERANS = 1;

export interface City {
  guild: number;
  /** When it was taken. */
  since: number;
  /** How many members of its guild defend it, besides the player. */
  teams: number;
  /** A beast of its guild; 0: none. */
  beast: number;
  /** The attacks on it, while they are fresh: the strength before the first, and what is lost. */
  siege?: { start: number; lost: number; time: number };
}

/**
 * A city as the player finds it, taken in the two days before. A third of them are still the computer's, as are all in
 * the closed states.
 */
function cityAtFirst(now: number, cityId: number): City {
  const random = new Random(`city${cityId}`);
  const isOpen = rowOf('stateConfig', rowOf('cityConfig', cityId)?.stateBelongs ?? 0)?.openingTime === 1;
  const isHeld = random.between(0, 2) > 0 && isOpen;
  return {
    guild: isHeld ? random.between(2, 6) : GUARDS,
    teams: isHeld ? random.between(1, 3) : 0,
    since: now - random.between(90, 2880) * MINUTE,
    beast: 0,
  };
}

/** The id of the state in which the veteran finds a city of every kind. */
const SHOWCASE = 8;
const RIVAL = 5;
const kinds = (now: number): readonly Partial<City>[] => [
  { guild: VETERANS },
  { guild: GUARDS },
  { guild: RIVAL, teams: 1 },
  { guild: VETERANS, siege: { start: 4, lost: 1, time: now - 10 * MINUTE } },
  { guild: RIVAL, beast: 2 },
  { guild: 2, teams: 0 },
  { guild: RIVAL, teams: 3 },
  { guild: 6, since: now - 15 * MINUTE },
];

const cities = part('cityWarMap', ({ isVeteran, now }): Record<number, City> => {
  const all = rowsOf('cityConfig').map(({ id, stateBelongs, sequence }) => {
    const isShown = isVeteran && stateBelongs === SHOWCASE;
    return [id, { ...cityAtFirst(now, id), ...(isShown && { teams: 2, ...kinds(now)[sequence] }) }];
  });
  return Object.fromEntries(all);
});
export const cityOf = (player: Player, id: number): City => cities(player)[id] ?? refuse('没有这座城池');
export function setCity(player: Player, id: number, city: City): void {
  cities(player)[id] = city;
}

/** The city that the player garrisons; 0: none. */
export const garrison = part('cityGarrison', () => ({ city: 0 }));

const seconds = (name: string): number => Number(setting(name)) * 1000;
export const isSafe = (player: Player, { since }: City): boolean => player.now <= since + seconds('avoid_war_time');
/** After an hour without an attack, a city is whole again. */
export const siegeOf = (player: Player, { siege }: City): City['siege'] =>
  siege && player.now <= siege.time + seconds('war_time') ? siege : undefined;

export const heldCities = (player: Player): number[] => {
  const { id: own } = guildState(player);
  return own ? rowsOf('cityConfig').flatMap(({ id }) => (cityOf(player, id).guild === own ? id : [])) : [];
};

// ---- strength

/** A city's guards, with the hit points that attacks have left them. The first fall first. */
export function guardsOf(player: Player, id: number): Fighter[] {
  let lost = siegeOf(player, cityOf(player, id))?.lost ?? 0;
  return npcFighters(rowOf('cityConfig', id)?.npc ?? '', (npc) => rowOf('qunxiongNpcConfig', npc)).map((unit) => {
    const gone = Math.min(unit.hp!, lost);
    lost -= gone;
    return { ...unit, heroId: unit.id!, nowHp: unit.hp! - gone };
  });
}
/** What has to be beaten to take a city: the hit points of its guards, or a guild's teams and beast, counted. */
export function strengthOf(player: Player, id: number): number {
  const { guild, beast } = cityOf(player, id);
  if (guild === GUARDS) return guardsOf(player, id).reduce((sum, { hp }) => sum + hp!, 0);
  return Math.max(1, teamsIn(player, id).length + Number(beast > 0));
}

// ---- defenders: each victory beats one, the beast first

const beaten = (player: Player, id: number): number => siegeOf(player, cityOf(player, id))?.lost ?? 0;

/** The beast that still defends a city. */
export function beastOf(player: Player, id: number): FactionBossInfo | undefined {
  const { guild, beast } = cityOf(player, id);
  return beaten(player, id) ? undefined : unlockedBeasts(player, guild).find(({ bossId }) => bossId === beast);
}

/** The members of a guild who have come to defend a city, by their user ids. */
function teamsIn(player: Player, id: number): number[] {
  const { guild, teams } = cityOf(player, id);
  const isOwn = guild === guildState(player).id;
  const all = isOwn ? membersOf(player) : crowd.filter((it) => it.guild?.id === guild && !it.isForeign);
  const others = Array.from({ length: all.length && teams }, (_, i) => all[(id + i) % all.length]!.userId);
  return isOwn && garrison(player).city === id ? [player.userId, ...others] : others;
}
/** Those of them who still stand. */
export const defendersOf = (player: Player, id: number): number[] =>
  teamsIn(player, id).slice(Math.max(0, beaten(player, id) - Number(cityOf(player, id).beast > 0)));

// ---- records

const cardOfGuild = (player: Player, guild: number) => guildsOf(player).find(({ id }) => id === guild);

export function cityRecord(player: Player, id: number): AllianceCityResponseInfo {
  const city = cityOf(player, id);
  const [card, siege] = [cardOfGuild(player, city.guild), siegeOf(player, city)];
  return {
    cityId: id,
    school: String(city.guild),
    schoolName: card?.name ?? '',
    occupyTime: city.since,
    warStarTime: siege?.time ?? -1,
    starTroop: siege?.start ?? -1,
    subTroop: siege?.lost ?? -1,
    identification: card?.card.identification ?? '',
  };
}
/** Whoever holds the main city holds the state. */
export function stateRecord(player: Player, stateId: number) {
  const main = rowsOf('cityConfig').find(
    ({ stateBelongs, isMainCity }) => stateBelongs === stateId && isMainCity === 1,
  );
  const { school, schoolName: name, warStarTime: time, identification } = cityRecord(player, main!.id!);
  return Number(school) === GUARDS
    ? undefined
    : { key: String(stateId), value: { name, school: Number(school), time, identification } };
}
