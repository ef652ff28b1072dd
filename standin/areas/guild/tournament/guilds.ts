/** The guilds of the tournament, 64 in each zone, and whose teams fight for them. */
import { entrants, type Other, type Player, part, Random } from '../../../area.ts';
import { guildState, guildsOf } from '../guilds.ts';

export interface Sect {
  id: number;
  name: string;
  mark: string;
  colour: number;
  server: number;
  lv: number;
  power: number;
}

export const ZONES = [1, 2] as const;
const OWN_ZONE = 1;
const IN_A_ZONE = 64;

const [FIRST, LAST] = [
  '青云 赤霄 沧海 明月 玄铁 金鳞 紫电 白虎 朱雀 玄武 青龙 流云 惊雷 破晓 长风 落星',
  '阁 宗 门 盟 殿 山庄 谷 堂',
].map((it) => it.split(' '));

/** Who fights for another guild, in their order. */
export function fightersFor(sectId: number): Other[] {
  const random = new Random(`sect ${sectId}`);
  return random.some(entrants, random.between(5, 9));
}

/** Guilds of other servers. The zones take turns. */
const faraway: readonly Sect[] = Array.from({ length: ZONES.length * IN_A_ZONE }, (_, i) => {
  const id = 1001 + i;
  const name = `${FIRST![i % 16]}${LAST![Math.floor(i / 16)]}`;
  const random = new Random(name);
  return {
    id,
    name,
    mark: name[0]!,
    colour: random.between(1, 4),
    server: 3 + (i % 9),
    lv: random.between(4, 10),
    power: fightersFor(id).reduce((sum, { power }) => sum + power, 0),
  };
});

/** The guilds of the player's server are in the first zone. */
export function sectsIn(player: Player, zone: number): Sect[] {
  const others = faraway.filter((_, i) => ZONES[i % ZONES.length] === zone);
  if (zone !== OWN_ZONE) return others;
  const near = guildsOf(player).map(({ id, name, card, fightNum }) => ({
    id,
    name,
    mark: card.identification,
    colour: card.colour,
    server: player.server,
    lv: card.lv,
    power: fightNum,
  }));
  return [...near, ...others].slice(0, IN_A_ZONE);
}

// ---- the teams

export const teams = part('sectTeams', () => ({
  /** User ids in the order in which they fight; whoever isn't named comes last. */
  order: [] as number[],
  hidden: [] as number[],
}));

/** The members of the player's guild in their order. The player fights as soon as he has a line-up. */
export function ownOrder(player: Player, isReady: boolean): number[] {
  const members = [...(isReady ? [player.userId] : []), ...guildState(player).members.map(({ userId }) => userId)];
  const { order } = teams(player);
  return [...order.filter((it) => members.includes(it)), ...members.filter((it) => !order.includes(it))];
}

const MOST_FIGHTS = 5;
/**
 * Who meets whom in a match of two guilds: the first of one the first of the other, and so on, in an odd number of
 * fights. The stand-in has too few players for all guilds, so some fight for several, but never for both of a match.
 */
export function pairsBetween(one: number, other: number, fightersOf: (id: number) => readonly number[]) {
  const first = fightersOf(Math.min(one, other));
  const second = fightersOf(Math.max(one, other)).filter((userId) => !first.includes(userId));
  const count = Math.min(first.length, second.length, MOST_FIGHTS);
  return first
    .slice(0, count && count - 1 + (count % 2))
    .map((userId, i) => (one < other ? ([userId, second[i]!] as const) : ([second[i]!, userId] as const)));
}
