/** Fights on the stand-in's side, by the client's own rules: to make up a replay, or to check a report. */
import { reportOf } from '../../../src/game/arena/posts/reportOf.ts';
import { fightOut } from '../../../src/game/battle/core/course.ts';
import type { Fight } from '../../../src/game/battle/core/Fight.ts';
import { readFightMap } from '../../../src/game/battle/core/own/fightMap.ts';
import { MAX_ROUND } from '../../../src/game/battle/core/own/turns.ts';
import { type FightTable, type FightTables, Rulebook } from '../../../src/game/battle/core/Rulebook.ts';
import { type FightSetup, leadOfFighters, unitsOfFighters } from '../../../src/game/battle/core/setup.ts';
import { type Camp, LEAD_IDS } from '../../../src/game/battle/core/vocabulary.ts';
import type { BackFightHeroInfo, Row } from '../../../src/schema/types.ts';
import { rowsOf } from '../../area.ts';

/** A fighter as `fighterOf` in `hero/others.ts`, `leadFighter` and `npcFighters` make them. */
export type Fighter = Partial<BackFightHeroInfo>;

const BLANK: BackFightHeroInfo = {
  id: 0,
  positionAtt: 0,
  heroId: 0,
  heroLv: 0,
  heroSkin: 0,
  heroStar: 0,
  userId: 0,
  lv: 0,
  ratio: 0,
  isBoss: 0,
  heroSkill: '',
  allSkill: '',
  autofight: '',
  name: '',
  skillId: '',
  hp: 0,
  nowHp: 0,
  atk: 0,
  def: 0,
  sp: 0,
  crit: 0,
  critiDamage: 0,
  icrit: 0,
  effectHit: 0,
  effectDodge: 0,
  hit: 0,
  dodge: 0,
  trueDamage: 0,
  damage: 0,
  mitigation: 0,
  pvpDamage: 0,
  pvpMitigation: 0,
};

const tables: FightTables = {
  get: <Name extends FightTable>(name: Name, id: number) => (byId(name).get(id) as Row<Name> | undefined) ?? null,
  skillAt: (skillId, lv) => tables.get('skillConfig', skillId * 10 + lv),
};
const indexes = new Map<FightTable, Map<number, object>>();
function byId(name: FightTable): Map<number, object> {
  if (!indexes.has(name)) indexes.set(name, new Map(rowsOf(name).map((row) => [row.id, row])));
  return indexes.get(name)!;
}
export const rulebook = new Rulebook(tables);

/** The lead of a line-up, with rows of `skillConfig` as its talisman skills. */
export function leadFighter(camp: Camp, atk: number, sp: number, skills: readonly number[]): Fighter {
  return { id: LEAD_IDS[camp], atk, sp, allSkill: skills.join('#'), autofight: skills.join('#') };
}

/** A recorded fight gets no support skills by itself: they have to be in the support hero's `allSkill`. */
export function setupOf(
  teamList: readonly Fighter[],
  beTeamList: readonly Fighter[],
  seed: number,
  fightMap = '0',
): FightSetup {
  const [ours, theirs] = [teamList.map(complete), beTeamList.map(complete)];
  return {
    book: rulebook,
    seed,
    units: [...unitsOfFighters(rulebook, 0, ours), ...unitsOfFighters(rulebook, 1, theirs)],
    leads: [leadOfFighters(rulebook, ours), leadOfFighters(rulebook, theirs)],
    maxRound: MAX_ROUND,
    choices: readFightMap(fightMap),
  };
}
const complete = (fighter: Fighter): BackFightHeroInfo => ({ ...BLANK, ...fighter });

/** The finished fight: its `winner` (0: `teamList`), its `round`, and the roster in `heroManager`. */
export const playFight = (
  teamList: readonly Fighter[],
  beTeamList: readonly Fighter[],
  seed: number,
  fightMap = '0',
): Fight => fightOut(setupOf(teamList, beTeamList, seed, fightMap));

export interface Side {
  userId: number;
  fighters: readonly Fighter[];
}

/** The fields that every record of a fight has. The client's replay of it ends the same way. */
export function recordFight(one: Side, other: Side, randomSeed: number, fightMap = '0') {
  const { winner } = playFight(one.fighters, other.fighters, randomSeed, fightMap);
  return {
    teamList: [...one.fighters],
    beTeamList: [...other.fighters],
    randomSeed,
    fightMap,
    winUserId: (winner === 0 ? one : other).userId,
  };
}

const withStrength = (fighter: Fighter, strength: number): Fighter => {
  const [hp, atk] = [Math.ceil((fighter.hp ?? 0) * strength), Math.ceil((fighter.atk ?? 0) * strength)];
  return { ...fighter, hp, nowHp: hp, atk };
};
const TRIES = 12;

/**
 * The record of a fight that has to end in a certain way. `fightWith` plays it with one side adjusted, and returns
 * nothing if the wrong side wins. Then it is called again, with that side weaker still (`isToLose`) or stronger.
 */
export function stagedRecord<Result>(
  isToLose: boolean,
  fightWith: (adjust: (side: readonly Fighter[]) => Fighter[]) => Result | undefined,
): Result | undefined {
  for (let tries = 0; tries < TRIES; tries++) {
    const strength = 2 ** (isToLose ? -tries : tries);
    const result = fightWith((side) => side.map((fighter) => withStrength(fighter, strength)));
    if (result) return result;
  }
  return undefined;
}

/** The record of a fight between any two sides, which `winUserId` wins. */
export const stagedBetween = (one: Side, other: Side, winUserId: number, seed: number, fightMap = '0') =>
  stagedRecord(winUserId === one.userId, (adjust) => {
    const record = recordFight(one, { ...other, fighters: adjust(other.fighters) }, seed, fightMap);
    return record.winUserId === winUserId ? record : undefined;
  });

/** The statistics of a recorded fight, as a client that has fought it reports them. */
export const warReportOf = (record: ReturnType<typeof recordFight> | undefined): string =>
  record
    ? JSON.stringify(
        reportOf(playFight(record.teamList, record.beTeamList, record.randomSeed, record.fightMap).heroManager),
      )
    : '';

/** What decides a fight of the player's own. His side is kept for the replay, since he changes his line-ups. */
export interface Reported {
  own: readonly Fighter[];
  seed: number;
  fightMap?: string;
}
