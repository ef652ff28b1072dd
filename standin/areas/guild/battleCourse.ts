/** The course of a guild battle. What others do follows from the clock, and not from when the player logs in. */
import { RUIN } from '../../../src/game/guild/battle/feats.ts';
import { ATTACKS_A_DAY, battleHours } from '../../../src/game/guild/battle/schedule.ts';
import { DAY, MINUTE, type Player, part, Random, setting, startOfDay } from '../../area.ts';
import {
  dayAhead,
  defendersOf,
  guildIdOf,
  hourOf,
  type Member,
  numberOf,
  opponentOn,
  pairingsOn,
} from './battleGuilds.ts';

interface Attack {
  time: number;
  /** The player's guild at that time, which he may have left since. Only his own attacks have it. */
  guild?: number;
  by: number;
  isOnUs: boolean;
  /** The attacked city, and how many stars of it are at stake. */
  rank: number;
  star: number;
  isWin: boolean;
}
/** The player's own attacks, and the one that he has begun. */
export const ownAttacks = part('guildBattleAttacks', () => ({
  attacks: [] as Attack[],
  fight: undefined as { rank: number; star: number } | undefined,
}));
export const attacksOn = (player: Player, day = startOfDay(player.now)): readonly Attack[] =>
  ownAttacks(player).attacks.filter(({ time }) => startOfDay(time) === day);

const AT_ONCE = 10;
/** Minutes after noon at which the others make their later attacks. */
export const LATER_ATTACKS = [1, 2, 3, 4, 5, 6, 7, 8].map((turn) => 47 * turn);

/** The others' attacks. The first come at noon, so that there is something to see at once. The last city is spared. */
function othersAttacks(player: Player, day: number, sides: Record<'us' | 'them', Member[]>): Attack[] {
  const us = sides.us.filter(({ userId }) => userId !== player.userId);
  const attacked = Math.max(1, Math.min(sides.us.length, sides.them.length) - 1);
  return Array.from({ length: AT_ONCE + LATER_ATTACKS.length }, (_, i) => {
    const isOnUs = i % 2 === 1;
    const turn = i >> 1;
    const star = 1 + (turn % RUIN);
    const attackers = isOnUs ? sides.them : us;
    return {
      time: hourOf(day, battleHours.from) + (LATER_ATTACKS[i - AT_ONCE] ?? 0) * MINUTE,
      // Once all have spent their attacks, nobody comes.
      by: turn < ATTACKS_A_DAY * attackers.length ? attackers[turn % attackers.length]!.userId : 0,
      isOnUs,
      rank: 1 + (turn % attacked),
      star,
      // Attacks for three stars succeed, so there are ruins. The rest differs by day, so that each side wins at times.
      isWin: star === RUIN || (3 * i + numberOf(day)) % 4 !== 0,
    };
  });
}

/** The feats that an attack brings, by the stars at stake: one in a ruin. A defeat brings a tenth. */
function featsFor(attacker: Member, defender: Member, star: number, isWin: boolean): number {
  const base = Number(setting('faction_feats_num')) * (defender.power / Math.max(attacker.power, 1) + 1);
  return Math.floor(base * Number(setting(`faction_feats_coefficient${star}`)) * (isWin ? 1 : 0.1));
}

/** The others attack no city that is more than so many times as strong as they are: it would bring thousands of feats. */
const HOPELESS = 10;

/** Everything that has happened on a battle's day, up to a moment of it. */
export function courseOf(player: Player, day: number, until: number) {
  const [own, enemy] = [guildIdOf(player), opponentOn(player, day) ?? 0];
  const sides = { us: defendersOf(player, own), them: defendersOf(player, enemy) };
  const taken = { byUs: new Map<number, number>(), byThem: new Map<number, number>() };
  const owns = attacksOn(player, day).filter(({ guild }) => guild === own);
  const attacks = enemy ? [...othersAttacks(player, day, sides), ...owns] : [];
  /** The stars that each member has added to his guild's. */
  const won = new Map<number, number>();
  let ruins = 0;
  const log = attacks
    .filter(({ time }) => time <= Math.min(until, hourOf(day, battleHours.to)))
    .sort((a, b) => a.time - b.time)
    .flatMap(({ time: addTime, by: actUid, isOnUs, rank, star, isWin }) => {
      const stars = isOnUs ? taken.byThem : taken.byUs;
      const [attackers, cities] = isOnUs ? [sides.them, sides.us] : [sides.us, sides.them];
      const [attacker, defender, before] = [
        attackers.find(({ userId }) => userId === actUid),
        cities[rank - 1],
        stars.get(rank) ?? 0,
      ];
      if (!attacker || !defender || (star <= before && before < RUIN)) return [];
      if (actUid !== player.userId && defender.power > HOPELESS * attacker.power) return [];
      if (isWin) {
        stars.set(rank, Math.max(before, star));
        won.set(actUid, (won.get(actUid) ?? 0) + Math.max(0, star - before));
      }
      if (isWin && before === RUIN && !isOnUs) ruins++;
      return {
        actUid,
        defUid: defender.userId,
        actName: attacker.name,
        defName: defender.name,
        addFeats: featsFor(attacker, defender, before === RUIN ? 1 : star, isWin),
        star: [...stars.values()].reduce((sum, it) => sum + it, 0),
        isWin: Number(isWin),
        actAid: isOnUs ? enemy : own,
        defAid: isOnUs ? own : enemy,
        rank,
        rankStar: stars.get(rank) ?? 0,
        addTime,
      };
    });
  return { own, enemy, sides, taken, won, log, ruins };
}
export const courseNow = (player: Player) => courseOf(player, dayAhead(player.now), player.now);
const sumOf = (stars: ReadonlyMap<number, number>): number => [...stars.values()].reduce((sum, it) => sum + it, 0);

function strongerIn({ own, enemy, taken }: ReturnType<typeof courseOf>): number {
  return sumOf(taken.byUs) >= sumOf(taken.byThem) ? own : enemy;
}

/** Who has won the battles that are over, by pair and day. Whoever joins a guild later, or leaves it, changes nothing. */
const past = part('guildBattlesPast', () => ({ winners: {} as Record<string, number> }));
export function winnerOf(player: Player, pair: readonly number[], day: number): number {
  const { winners } = past(player);
  const battle = `${pair} ${numberOf(day)}`;
  winners[battle] ??= pair.includes(guildIdOf(player))
    ? strongerIn(courseOf(player, day, day + DAY))
    : new Random(`guilds ${battle}`).pick(pair);
  return winners[battle];
}
/** Who has won the battle of the player's guild. With a bye, that is his own. */
export function winnerOn(player: Player, day: number): number {
  const own = guildIdOf(player);
  const pair = pairingsOn(player, day).find((it) => it.includes(own));
  return pair ? winnerOf(player, pair, day) : own;
}
