/** Which guilds there are, who defends them, and whom they meet on which day. They meet in turn. */
import { weekday } from '../../../src/core/calendar.ts';
import { battleHours, openDay } from '../../../src/game/guild/battle/schedule.ts';
import { crowd, DAY, HOUR, type Player, part, refuse, startOfDay } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { role } from '../player/role.ts';
import { FOUNDED, type GuildOnServer, guildState, guildsOf, membersOf } from './guilds.ts';

/** What a test may set. */
export const guildBattle = part('guildBattle', () => ({
  /** The player's guild meets nobody. */
  hasBye: false,
}));

export const guildIdOf = (player: Player): number => guildState(player).id;

export interface Member {
  userId: number;
  name: string;
  power: number;
  server: number;
  fashion: number;
  sexId: number;
}
/** The members of a guild, who defend one city each: the strongest the first. */
export function defendersOf(player: Player, guildId: number): Member[] {
  const { server, userId } = player;
  const { petName: name, dressFashion: fashion, sexId } = role(player);
  const own = { userId, name, power: Math.round(powerOfPlayer(player)), server, fashion, sexId };
  const isOwn = guildId === guildIdOf(player);
  const others = isOwn
    ? membersOf(player)
    : crowd.filter(({ guild, isForeign }) => guild?.id === guildId && !isForeign);
  return [...others.map((it) => ({ ...it, server })), ...(isOwn ? [own] : [])].sort((a, b) => b.power - a.power);
}
export const cityText = ({ userId, name, power, server, fashion, sexId }: Member, i: number): string =>
  [i + 1, userId, name, power, server, fashion, sexId].join(':');

export const guildWith = (player: Player, id: number): GuildOnServer =>
  guildsOf(player).find((guild) => guild.id === id) ?? refuse('没有这个公会');

// ---- days and pairings

export const hourOf = (day: number, hour: number): number => day + hour * HOUR;
export const isBattleDay = (day: number): boolean => openDay.includes(weekday(day));
/** The day of the battle that is fought, or comes next. */
export const dayAhead = (now: number): number =>
  [0, 1, 2, 3].map((days) => startOfDay(now + days * DAY)).find(isBattleDay) ?? startOfDay(now);
/** Days of battle that are over, the last first. */
export const daysPast = (now: number, count: number): number[] =>
  Array.from({ length: 3 * count + 3 }, (_, days) => startOfDay(now - days * DAY))
    .filter((day) => isBattleDay(day) && hourOf(day, battleHours.to) <= now)
    .slice(0, count);
/** The number of a day's battle, counted through all weeks. */
export const numberOf = (day: number): number =>
  3 * Math.floor((Math.round(day / DAY) + 3) / 7) + openDay.indexOf(weekday(day));

/** The Monday on which the season of that time has begun. */
export function seasonStart(time: number): number {
  // Two hours more, for the days on which the clocks are changed.
  const daysAgo = (count: number) => startOfDay(startOfDay(time) - count * DAY + 2 * HOUR);
  const monday = weekday(time) - 1;
  return daysAgo(monday + 7 * ((numberOf(daysAgo(monday)) / 3) % 4));
}

/** Stands in a pairing for a missing guild: its opponent has a bye. */
const NOBODY = 0;

export function pairingsOn(player: Player, day: number): [number, number][] {
  // A guild that the player has founded has no battles from before.
  const isThere = (id: number) => id !== FOUNDED || guildState(player).since <= hourOf(day, battleHours.to);
  const ids = guildsOf(player)
    .map(({ id }) => id)
    .filter(isThere)
    .sort((a, b) => a - b);
  const [first = NOBODY, ...others] = ids.length % 2 ? [...ids, NOBODY] : ids;
  const turn = numberOf(day) % others.length;
  const circle = [first, ...others.slice(turn), ...others.slice(0, turn)];
  const pairs = circle.slice(0, circle.length / 2).map((id, i): [number, number] => [id, circle.at(-1 - i)!]);
  const staysHome = guildBattle(player).hasBye && day === dayAhead(player.now) ? guildIdOf(player) : NOBODY;
  return pairs.filter((pair) => !pair.includes(NOBODY) && !pair.includes(staysHome));
}
export function opponentOn(player: Player, day: number): number | undefined {
  const own = guildIdOf(player);
  return pairingsOn(player, day)
    .find((pair) => pair.includes(own))
    ?.find((id) => id !== own);
}
