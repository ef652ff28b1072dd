/** Enemies for any mode's NPC table. The functions read no loaded table, so a file can call them in its own `rows`. */
import { type Attributes, allA } from '../../../src/game/battle/core/FightNpcInfo.ts';
import { coefficientSettings, powerKeys, powerOf } from '../../../src/game/hero/power/formulas.ts';
import type { Row } from '../../../src/schema/types.ts';
import { heroes, skillIdOf } from '../hero/heroes.ts';
import { rows as heroSettings, levelCaps } from '../hero/prices.ts';
import { rows as heroRows, skillLevels } from '../hero/rows.ts';
import type { Fighter } from './fights.ts';

export type Npc = Omit<Row<'npcConfig'>, 'pvpDamage' | 'pvpMitigation'>;

export interface Foe {
  lv: number;
  /** Multiplies health, attack and defence. With 1 the enemy is like a hero of `lv`, without stars or equipment. */
  strength?: number;
  /** A boss is larger, lasts four times as long and hits harder. */
  isBoss?: boolean;
  name?: string;
}

const PASSIVE_FROM = 30;

/** A row of an NPC table for an enemy who looks and fights like one of the heroes. */
export function npcRow(id: number, heroId: number, { lv, strength = 1, isBoss = false, name }: Foe): Npc {
  const breaks = levelCaps.filter((cap) => cap < lv).length;
  const base = heroRows.heroConfig!.find((row) => row.id === heroId);
  if (!base) throw new Error(`There is no hero ${heroId}`);
  const broken = heroRows.heroProgressConfig!.find((row) => row.heroId === heroId && row.progressLv === breaks);
  const growth = heroRows.heroLvConfig!.find((row) => row.heroId === heroId);
  const grown = (key: 'hp' | 'atk' | 'def', factor: number) =>
    Math.ceil((base[key]! + (broken?.[key] ?? 0) + (growth?.[key] ?? 0) * lv) * strength * (isBoss ? factor : 1));
  const skills = skillLevels(breaks, Math.floor(lv / 10)).map(
    (skillLv, slot) => skillIdOf(heroId, slot + 1) * 10 + skillLv,
  );
  return {
    ...(Object.fromEntries(allA.map((key) => [key, base[key] ?? 0])) as Omit<Attributes, 'hp'>),
    id,
    heroId,
    lv,
    name: name ?? base.name!,
    isBoss: isBoss ? 1 : 0,
    ratio: isBoss ? 1.3 : 1,
    hp: grown('hp', 4),
    atk: grown('atk', 1.3),
    def: grown('def', 1),
    sp: base.sp! + (broken?.sp ?? 0),
    skillId: skills.slice(0, lv < PASSIVE_FROM ? 2 : 3).join('#'),
    autofight: `${skills[1]}#${skills[0]}`,
  };
}

const coefficient = (name: string) => Number(heroSettings.gameConfig!.find((row) => row.name === name)?.value ?? 0);
const coefficients = Object.fromEntries(powerKeys.map((key) => [key, coefficient(coefficientSettings[key])]));

/** The combat power that the client shows for these enemies. */
export const powerOfNpcs = (npcs: readonly Npc[]): number =>
  npcs.reduce((sum, npc) => sum + powerOf(npc, coefficients), 0);

export interface Band extends Omit<Foe, 'isBoss' | 'name'> {
  /** The ids of the rows begin here; there are up to five. It also decides which heroes the enemies look like. */
  firstId: number;
  /** How many enemies there are, unless `heroIds` names them; 5 if it is left out. */
  size?: number;
  heroIds?: readonly number[];
  /** In place of `strength`: about the combat power of all of them together. */
  power?: number;
  /** The first of them is a boss, of this name. */
  boss?: string;
}

/** Position and class, in the order in which a band fills up. */
const PLACES = [
  [2, 1],
  [4, 2],
  [6, 5],
  [9, 4],
  [7, 3],
] as const;

/** A team: its `rows` for the NPC table, and `npc`, the npcId:position pairs that name them. */
export function npcTeam({ firstId, size = 5, heroIds, power, boss, lv, strength = 1 }: Band): {
  rows: Npc[];
  npc: string;
} {
  const ids = heroIds ?? PLACES.slice(0, size).map(([, kind]) => someHero(kind, firstId));
  const rowsAt = (strength: number) =>
    ids.map((heroId, index) =>
      npcRow(firstId + index, heroId, { lv, strength, ...(boss && index === 0 && { isBoss: true, name: boss }) }),
    );
  // Speed and chances count for power, but don't grow with strength.
  const strengthFor = (wanted: number) => {
    const [fixed, plain] = [powerOfNpcs(rowsAt(0)), powerOfNpcs(rowsAt(1))];
    return Math.max((wanted - fixed) / (plain - fixed), 0.05);
  };
  const rows = rowsAt(power ? strengthFor(power) : strength);
  return { rows, npc: rows.map(({ id }, index) => `${id}:${PLACES[index]![0]}`).join('#') };
}

function someHero(kind: number, seed: number): number {
  const fitting = heroes.filter(({ classes }) => classes === kind);
  const mixed = Math.imul(seed * 8 + kind, 0x9e3779b1) >>> 16;
  return fitting[mixed % fitting.length]!.id;
}

/** A team's NPCs as a reply or the record of a fight holds them. `npc` is npcId:position pairs. */
export function npcFighters(npc: string, rowOf: (id: number) => Npc | undefined): Fighter[] {
  return npc.split('#').flatMap((pair) => {
    const [id = 0, positionAtt = 0] = pair.split(':').map(Number);
    const row = rowOf(id);
    if (!row) return [];
    const { heroId, name, lv, isBoss, ratio, skillId, autofight, hp } = row;
    const attributes = Object.fromEntries(allA.map((key) => [key, row[key]]));
    return [
      {
        ...attributes,
        id,
        positionAtt,
        heroId,
        name,
        lv,
        heroLv: lv,
        isBoss,
        ratio,
        skillId,
        autofight,
        hp,
        nowHp: hp,
      },
    ];
  });
}
