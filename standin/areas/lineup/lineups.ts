/** The player's line-ups by key: the main one, the defences and the modes' attacks. */
import { deployTypeOf, HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import {
  lineupString,
  MAIN_MACHINE,
  MAIN_TALISMANS,
  readSeats,
  SUPPORT_SLOT,
  writeSeats,
} from '../../../src/game/lineup/record.ts';
import type { DeployInfo, Requests } from '../../../src/schema/types.ts';
import { answer, atLogin, book, held, itemType, type Player, part, refuse, rowOf } from '../../area.ts';
import { canFight } from '../machine/machines.ts';
import { role } from '../player/role.ts';

const SAVE_MAIN = 30602;
const SAVE_DEFENCE = 30604;
const GET_ATTACKS = 30605;
const SAVE_ATTACK = 30607;
const SET_MACHINE = 30608;
const MAIN_LINEUP = 1000259;

const { MAOXIAN, TTTATTACK, MPSLATTACK } = HeroDmblCMD;
/**
 * Both ends are included. A new key placed between these two in HeroDmblCMD would count as an
 * attack everywhere below: in saving, in listing and in the book.
 */
const isAttack = (key: number): boolean => key >= TTTATTACK && key <= MPSLATTACK;

/**
 * Each call builds a new object, because a change of machine writes into the record; a shared
 * constant would pass it on to other line-ups.
 */
export const noLineup = (): DeployInfo => ({
  formationId: 0,
  formationMsg: '',
  heroRaceEffect: '',
  heroSupportId: 0,
  saveTalisman: MAIN_TALISMANS,
  dressAppliance: MAIN_MACHINE,
});

/** Trained heroes only: the untrained ones are there to be converted. */
const VETERAN_TEAMS: readonly string[] = [
  '1:206#3:302#5:105#7:205#9:102',
  '1:301#3:304#5:202#7:106#9:401',
  '1:101#3:203#5:103#7:204#9:306',
];
/** A player's first teams in a contest that keeps its own: `formations` for the veteran, empty for the beginner. */
export const firstTeams = ({ isVeteran }: Player, formations = VETERAN_TEAMS): DeployInfo[] =>
  formations.map((formationMsg) => ({
    ...noLineup(),
    saveTalisman: '',
    ...(isVeteran && { formationId: 1, formationMsg }),
  }));

/**
 * Seats are "slot:hero" joined by '#', so the beginner has hero 101 in slot 1. The slots must be
 * open in formation 1, which has 1, 3, 5, 7 and 9.
 */
const firstMain = (player: Player): DeployInfo => ({
  ...noLineup(),
  formationId: 1,
  dressAppliance: 0,
  formationMsg: player.isVeteran ? '1:206#3:101#5:105#7:205#9:102' : '1:101',
});

/**
 * Only the main line-up exists from the start. Another key is absent until its team or its machine
 * is first saved, so its readers must expect undefined.
 */
export const lineups = part('lineups', (player): Record<number, DeployInfo> => ({ [MAOXIAN]: firstMain(player) }));

export const mainLineup = (player: Player): DeployInfo => lineups(player)[MAOXIAN]!;

interface Team {
  formationId: number;
  formationMsg: string;
}

/** The record of a team that a request names, for any mode's save. Refuses what the player cannot field. */
export function checkedTeam(player: Player, { formationId, formationMsg }: Team, before = noLineup()): DeployInfo {
  const formation = rowOf('formationConfig', formationId) ?? refuse('没有这个阵型');
  if (formation.playerLv > role(player).userLv) refuse('阵型尚未解锁');
  const seats = readSeats(formationMsg);
  // The support hero stands outside the formation. He is therefore left out of the slot check, and
  // he alone does not make a team.
  const grid = seats.filter(([slot]) => slot !== SUPPORT_SLOT);
  const open = formation.numId.split('#').map(Number);
  if (!grid.length) refuse('请至少上阵一名英雄');
  if (grid.some(([slot]) => !open.includes(slot))) refuse('站位不符合阵型');
  // This and the next check go over all seats, support included, so he too must be held and cannot
  // stand in the grid as well.
  if (seats.some(([, heroId]) => !held(player, heroId, itemType.hero))) refuse('没有这名英雄');
  if (new Set(seats.map(([, heroId]) => heroId)).size < seats.length) refuse('英雄不能重复上阵');
  const heroSupportId = seats.find(([slot]) => slot === SUPPORT_SLOT)?.[1] ?? 0;
  // before is spread first, so talismans and machine survive a change of team. The support hero
  // moves from the message to a field of his own, with 0 for none: a request that leaves him out
  // removes him.
  return { ...before, formationId, formationMsg: writeSeats(grid), heroSupportId };
}

export function saveLineup(player: Player, key: number, team: Team): DeployInfo {
  // For a key without a record this passes undefined, and the default of checkedTeam supplies an
  // empty line-up. Nothing is stored if the check refuses.
  const saved = checkedTeam(player, team, lineups(player)[key]);
  lineups(player)[key] = saved;
  return saved;
}

atLogin(MAIN_LINEUP, (player) => {
  const { formationId, formationMsg, heroSupportId, dressAppliance } = mainLineup(player);
  return { formationId, formation: formationMsg, heroSupportId, dressAppliance };
});

answer(SAVE_MAIN, (team, player) => {
  const { formationId, formationMsg, heroSupportId } = saveLineup(player, MAOXIAN, team);
  return { formationId, formationMsg, heroSupportId };
});

answer(SAVE_DEFENCE, ({ defendType, ...team }, player) => {
  // The main line-up and the attacks have requests of their own, so neither can be overwritten
  // through this one.
  if (defendType <= MAOXIAN || isAttack(defendType)) refuse('没有这个防守阵容');
  return { deployModel: saveLineup(player, defendType, team) };
});

answer(SAVE_ATTACK, ({ type, ...team }, player) => {
  if (!isAttack(type)) refuse('没有这个进攻阵容');
  return { deployModel: saveLineup(player, type, team) };
});

answer(GET_ATTACKS, (_, player) => ({
  msg: Object.entries(lineups(player))
    .map(([key, deployModel]) => ({ type: Number(key), deployModel }))
    .filter(({ type }) => isAttack(type)),
}));

type RecordOf = (player: Player, request: Requests[typeof SET_MACHINE]) => DeployInfo;
/**
 * One entry per key: a second registration for the same key replaces the first.
 */
const keptByModes = new Map<number, RecordOf>();

/** For a mode that keeps its teams itself: `recordOf` returns the one whose machine a request changes. */
export function machineGoesTo(key: number, recordOf: RecordOf): void {
  keptByModes.set(key, recordOf);
}

/**
 * The new record is stored before it is returned, since the caller changes it in place. A machine
 * can thus be chosen before any team is saved, and saveLineup later keeps it.
 */
function keptByKey(player: Player, key: number): DeployInfo {
  const record = lineups(player)[key] ?? noLineup();
  lineups(player)[key] = record;
  return record;
}

answer(SET_MACHINE, (request, player) => {
  const { deployType, applianceId } = request;
  // An id of 0 takes the machine off and needs no check.
  if (applianceId && !canFight(player, applianceId)) refuse('机关尚未启动');
  const key = Object.values(HeroDmblCMD).find((it) => deployTypeOf(it) === deployType) ?? refuse('没有这个阵容');
  // A registered mode must return the very record it keeps, as the next line writes into it; a
  // change to a copy would be lost. If it returns undefined, the line-up kept here by key is used.
  const deployModel = keptByModes.get(key)?.(player, request) ?? keptByKey(player, key);
  deployModel.dressAppliance = applianceId;
  return { deployModel };
});

// The defences are left out; the main line-up and the attacks are written as formation, seats and
// machine.
book('lineups', (player) =>
  Object.fromEntries(
    Object.entries(lineups(player))
      .filter(([key]) => Number(key) === MAOXIAN || isAttack(Number(key)))
      .map(([key, record]) => [key, `${record.formationId} ${lineupString(record)} ${record.dressAppliance}`]),
  ),
);
