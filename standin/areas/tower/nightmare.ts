/** The nightmare tower: two battles for each floor. */

import { board } from '../../../src/game/arena/rank/boards.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { readSeats } from '../../../src/game/lineup/record.ts';
import { NIGHTMARE_TOWER } from '../../../src/game/tower/towers.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import { answer, atLogin, book, daily, grant, type Player, part, refuse, rowOf } from '../../area.ts';
import { rankBy } from '../arena/leaderboards.ts';
import { npcFighters } from '../battle/foes.ts';
import { checkedSet } from '../lead/actor.ts';
import { checkedTeam, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import { SIDE_FLOORS } from './floors.ts';
import { claimClearAward, fightersIn, nextFloor, type Progress, sweep } from './ladder.ts';

const EMENG_SAVE_FABAO = 33760;
const EMENG_SAVE_MSG = 33761;
const STARTFIGHT = 33762;
const FIGHT = 33763;
const SAODANG = 33764;
const JIEDUANAWARD = 33765;

/**
 * `prices` names a comma-separated list with one price for each sweep on sale. If 2 sweeps are
 * free, the third finds `bought` at 0 and costs the first price.
 */
const SWEEPS = { free: 'nightmare_tower_up_num', paid: 'nightmare_tower_up_num_buy', prices: 'nightmare_up_num_buy' };

interface Nightmare extends Progress {
  deployModel1: DeployInfo;
  deployModel2: DeployInfo;
  /** The team whose report is due; 0: none. */
  fighting: number;
}

export const nightmareTower = part(
  'nightmareTower',
  ({ isVeteran }): Nightmare => ({
    cleared: isVeteran ? 1 : 0,
    claimed: [],
    fighting: 0,
    deployModel1: noLineup(),
    deployModel2: noLineup(),
  }),
);
const today = daily('nightmareTowerToday', () => ({ sweeps: 0 }));

/**
 * The outer object is new, but both teams in it are the stored ones. `EMENG_SAVE_FABAO` relies on
 * this and writes through them.
 */
function teamsOf(player: Player) {
  const { deployModel1, deployModel2 } = nightmareTower(player);
  return { deployModel1, deployModel2 };
}

function battle(player: Player, type: 1 | 2) {
  const tower = nightmareTower(player);
  const { npc, npc2 } = nextFloor(NIGHTMARE_TOWER, tower);
  const userFightHero = fightersIn(player, tower[`deployModel${type}`]);
  // Set only after `fightersIn` has accepted the team, so an empty lineup does not open a battle.
  tower.fighting = type;
  return {
    type,
    userFightHero,
    npcFightHero: npcFighters(type === 1 ? npc : npc2, (id) => rowOf('babelNightNpcConfig', id)),
  };
}

atLogin(1000357, (player) => {
  const { cleared, claimed } = nightmareTower(player);
  return { tierNum: cleared, awardRecord: claimed.join(':'), mopUpCount: today(player).sweeps, ...teamsOf(player) };
});

answer(EMENG_SAVE_MSG, ({ oneFormationId, oneFormationMsg, twoFormationId, twoFormationMsg }, player) => {
  const tower = nightmareTower(player);
  const one = checkedTeam(player, { formationId: oneFormationId, formationMsg: oneFormationMsg }, tower.deployModel1);
  const two = checkedTeam(player, { formationId: twoFormationId, formationMsg: twoFormationMsg }, tower.deployModel2);
  // Seats of both teams go into one list, because a hero may stand in only one of them. Two teams
  // of 5 that share a hero give 10 ids but a set of 9, and are refused. The check precedes the
  // assignment, so a refused save keeps both old teams.
  const heroIds = [one, two].flatMap(({ formationMsg }) => readSeats(formationMsg).map(([, heroId]) => heroId));
  if (new Set(heroIds).size < heroIds.length) refuse('英雄不能重复上阵');
  Object.assign(tower, { deployModel1: one, deployModel2: two });
  return teamsOf(player);
});
answer(EMENG_SAVE_FABAO, ({ saveTalisman }, player) => {
  // The sets of both teams come joined by "@". If the second is missing, '' is stored for it and
  // replaces what the team had. All sets are checked before either team changes.
  const [one = '', two = ''] = saveTalisman.split('@').map((set) => checkedSet(player, set));
  const teams = teamsOf(player);
  teams.deployModel1.saveTalisman = one;
  teams.deployModel2.saveTalisman = two;
  return teams;
});

answer(STARTFIGHT, ({ tierNum }, player) => {
  // Starting again is allowed at any time: `battle` puts `fighting` back to 1, so a floor left
  // after its first battle begins anew.
  if (tierNum !== nightmareTower(player).cleared + 1) refuse('无法挑战此层');
  return battle(player, 1);
});
answer(FIGHT, ({ type, winUserId }, player) => {
  const tower = nightmareTower(player);
  // `fighting` is 0 when no report is due, so a type of 0 would match it; `!type` rules that out.
  if (!type || type !== tower.fighting) refuse('没有进行中的战斗');
  // Each report uses up its battle. After a win in battle 1, `battle` sets `fighting` to 2 for the
  // next report; after a defeat it stays 0 and the floor must be started again.
  tower.fighting = 0;
  if (winUserId !== player.userId) return {};
  if (type === 1) return battle(player, 2);
  // Must come before `cleared++`, or the award would be that of the floor above.
  const { awardShoutong } = nextFloor(NIGHTMARE_TOWER, tower);
  tower.cleared++;
  return { award: grant(player, awardShoutong) };
});

answer(SAODANG, (_, player) => sweep(player, NIGHTMARE_TOWER, nightmareTower(player).cleared, today(player), SWEEPS));
answer(JIEDUANAWARD, ({ awardId }, player) =>
  claimClearAward(player, NIGHTMARE_TOWER, nightmareTower(player), awardId),
);

// Other players get a floor from their level: 54 gives 1, 90 gives 5, and levels below 54 give 0.
rankBy(board.nightmare, {
  own: (player) => nightmareTower(player).cleared,
  other: ({ level }) => Math.max(0, Math.min(Math.floor((level - 45) / 9), SIDE_FLOORS)),
});

book('nightmareTower', (player) => ({ cleared: nightmareTower(player).cleared, sweeps: today(player).sweeps }));

machineGoesTo(
  HeroDmblCMD.TONGTIANTAEMENG,
  (player, { type }) => nightmareTower(player)[type === 2 ? 'deployModel2' : 'deployModel1'],
);
