/** The heroes and shards that a player has. */
import type { HeroInfo } from '../../../src/schema/types.ts';
import {
  atFirst,
  atLogin,
  book,
  countedItems,
  grant,
  idNums,
  itemKind,
  itemType,
  joined,
  type Player,
  part,
  refuse,
  rowOf,
} from '../../area.ts';
import { heroes } from './heroes.ts';
import {
  breakPrice,
  immortalPills,
  levelCaps,
  levelPrice,
  pills,
  spentBefore,
  starSand,
  stones,
  universalShards,
} from './prices.ts';
import { skillLevels } from './rows.ts';

/** A hero as the server keeps him. Other areas change what he wears. */
export type OwnedHero = Omit<HeroInfo, 'position' | 'go_into_battle'>;

export function newHero(heroId: number, heroLv = 1, heroBreak = 0, heroStar = 0): OwnedHero {
  return {
    heroId,
    userId: 0,
    heroLv,
    heroBreak,
    heroStar,
    heroSkill: skillLevels(heroBreak, heroStar).join('#'),
    skinId: 0,
    artifact: 0,
    belongEquip: 0,
    intimacyExp: 0,
    intimacyGiftMax: '',
    equip1: 0,
    equip2: 0,
    equip3: 0,
    equip4: 0,
    equip5: 0,
    equip6: 0,
    soul1: 0,
    soul2: 0,
    soul3: 0,
    soul4: 0,
    soul5: 0,
    soul6: 0,
    soul7: 0,
    soul8: 0,
    godBXActivation: 0,
    apotheosisBXSkill: 0,
    godActivation: 0,
    apotheosisSkill: 0,
    apotheosisLv: 0,
    apotheosisStar: 0,
    apotheosisTask: '',
  };
}

const halfImmortal = { godBXActivation: 2, apotheosisBXSkill: 9002 };
const tasksDone = { ...halfImmortal, apotheosisLv: 6, apotheosisTask: '1#2#3#4', belongEquip: 6 };

/** The veteran's heroes, the strongest first. For every step of growth there is one who can take it. */
const veteranHeroes = (): OwnedHero[] => [
  { ...newHero(102, 200, 10, 20), ...tasksDone, godActivation: 2, apotheosisSkill: 9004, apotheosisStar: 7 },
  // The next three are ready to become immortal, to soar, and to become half-immortal.
  { ...newHero(302, 185, 10, 20), ...tasksDone },
  { ...newHero(105, 170, 9, 20), godBXActivation: 1, apotheosisLv: 3, skinId: 2002 },
  newHero(205, 165, 9, 20),
  // Needs a star for the next level.
  newHero(206, 140, 8, 9),
  newHero(304, 126, 7, 12),
  newHero(202, 110, 6, 10),
  // Needs a breakthrough.
  newHero(301, 100, 5, 7),
  newHero(106, 86, 5, 5),
  newHero(401, 72, 4, 4),
  newHero(101, 60, 3, 6),
  newHero(203, 55, 3, 2),
  newHero(103, 38, 2, 0),
  newHero(204, 30, 1),
  newHero(306, 20, 0, 1),
  newHero(403, 12),
  // Untrained, so they can be converted.
  ...[503, 104, 404, 502].map((id) => newHero(id)),
];

const GUIDE_HEROES = [101, 202, 203];

const roster = part('heroes', (player) => ({
  heroes: player.isVeteran ? veteranHeroes() : GUIDE_HEROES.map((id) => newHero(id)),
}));

/** The list itself, to read and to change. */
export const heroesOf = (player: Player): OwnedHero[] => roster(player).heroes;
export const findHero = (player: Player, heroId: number): OwnedHero | undefined =>
  heroesOf(player).find((hero) => hero.heroId === heroId);
/** Refuses the request when the player lacks the hero. */
export const heroOf = (player: Player, heroId: number): OwnedHero =>
  findHero(player, heroId) ?? refuse('尚未拥有该英雄');

/** The player's heroes, also those whom he has given up since. */
export const everOwned = part('heroes ever owned', (player) => ({ ids: heroesOf(player).map(({ heroId }) => heroId) }));

const listeners: ((player: Player, heroId: number) => void)[] = [];
/** `listener` is called for each new hero that wasn't put together from shards. */
export function onHeroGained(listener: (player: Player, heroId: number) => void): void {
  listeners.push(listener);
}

export function addHero(player: Player, heroId: number, isCompound = false): void {
  const hero = newHero(heroId);
  const { ids } = everOwned(player);
  if (!ids.includes(heroId)) ids.push(heroId);
  heroesOf(player).push(hero);
  if (!isCompound) for (const listener of listeners) listener(player, heroId);
  player.push(1100138, { hero: [hero], isCompound: isCompound ? 1 : 0 });
}

itemKind(itemType.hero, {
  ids: 'heroConfig',
  count: (player, id) => (findHero(player, id) ? 1 : 0),
  add: (player, id) => addHero(player, id),
  /** Nobody has a hero twice: each further one comes as shards, which name him in their fourth place. */
  instead(player, id, num) {
    const whole = findHero(player, id) ? [] : [`${id}:${itemType.hero}:1`];
    const asShards = `${rowOf('heroConfig', id)?.fragment}:${id}`;
    return [...whole, ...Array.from({ length: num - whole.length }, () => asShards)].join('#');
  },
});

/** The shards of heroes whom the veteran lacks. For two of these heroes there are enough. */
const VETERAN_SHARDS = { 201: 46, 303: 28, 305: 6, 402: 12, 405: 64, 406: 35, 501: 15, 505: 9 };
const shards = countedItems(itemType.heroShard, 'heroDebrisConfig', (player) => {
  if (!player.isVeteran) return {};
  const owned = heroes.filter(({ id }) => veteranHeroes().some(({ heroId }) => heroId === id));
  return { ...Object.fromEntries(owned.map(({ id }, i) => [id, 24 + ((i * 37) % 90)])), ...VETERAN_SHARDS };
});

const BEST_GUIDE_QUALITY = 4;
atFirst((player) => {
  const levels = spentBefore(levelCaps[0], (lv) => (lv ? levelPrice(BEST_GUIDE_QUALITY, lv) : ''));
  const stock = [pills(60_000), stones(900), universalShards(80), immortalPills(120), starSand(400)];
  grant(player, joined(player.isVeteran ? stock : [levels, breakPrice(0)]));
});

atLogin(1000258, (player) => ({ hero: heroesOf(player) }));
atLogin(1000204, (player) => ({ idNum: idNums(shards(player)) }));

book('heroes', (player) =>
  heroesOf(player).map((hero) => ({
    heroId: hero.heroId,
    lv: hero.heroLv,
    breaks: hero.heroBreak,
    stars: hero.heroStar,
    skin: hero.skinId,
    ascension: [hero.godBXActivation, hero.godActivation, hero.apotheosisLv, hero.apotheosisStar],
    chosenSkills: [hero.apotheosisBXSkill, hero.apotheosisSkill],
  })),
);
