/** The main tower. */
import { board } from '../../../src/game/arena/rank/boards.ts';
import { ALL_CLEARED, MAIN_TOWER } from '../../../src/game/tower/towers.ts';
import { answer, atLogin, book, daily, grant, type Player, part, refuse } from '../../area.ts';
import { clearedCheckpoints } from '../adventure/progress.ts';
import { rankBy } from '../arena/leaderboards.ts';
import { earnFrame } from '../player/frames.ts';
import { did, measure, otherDeed, TaskDataMsg } from '../task/deeds.ts';
import { MAIN_FLOORS } from './floors.ts';
import { claimClearAward, nextFloor, type Progress, sweep } from './ladder.ts';

const [BABEL_CHALLENGE, BABEL_MOP_UP, BABEL_CLEAR_AWARD] = [20602, 20603, 20604] as const;

/**
 * These are names of settings, not values: `sweep` looks the values up at each call.
 */
const SWEEPS = { free: 'mop_up_num', paid: 'mop_up_num_buy', prices: 'mop_up_num_cost' };

/**
 * `cleared` counts floors from the bottom without gaps, so the floor to fight is `cleared + 1`: 23
 * for a veteran, who starts with 22.
 */
export const mainTower = part(
  'mainTower',
  ({ isVeteran }): Progress => (isVeteran ? { cleared: 22, claimed: [101, 102, 103] } : { cleared: 0, claimed: [] }),
);
const today = daily('mainTowerToday', () => ({ sweeps: 0 }));

const clearedOf = (player: Player): number => mainTower(player).cleared;
const nextOf = (player: Player): number => (clearedOf(player) < MAIN_FLOORS ? clearedOf(player) + 1 : ALL_CLEARED);

atLogin(1000267, (player) => ({
  userBabelModel: { pliesId: nextOf(player), awardMsg: mainTower(player).claimed.join(':') },
  mopUpCount: today(player).sweeps,
}));

answer(BABEL_CHALLENGE, ({ winUserId, fightRounds, randomSeed }, player) => {
  // Looked up before the count goes up, so `floor` stays the one that was fought. With 22 cleared,
  // a win pays the award of floor 23, while `nextOf` below reads the new count.
  const floor = nextFloor(MAIN_TOWER, mainTower(player));
  if (clearedCheckpoints(player) < floor.checkpointId) refuse('请先通关冒险关卡');
  // A request with neither rounds nor a seed passes only on floors marked `directVictory`.
  if (!fightRounds && !randomSeed && !floor.directVictory) refuse('此层需要战斗');
  const isWin = winUserId === player.userId;
  if (isWin) {
    mainTower(player).cleared++;
    if (clearedOf(player) === MAIN_FLOORS) earnFrame(player, 'towerTop');
    did(player, TaskDataMsg.RONGTIANTA_OK);
  }
  // Stands outside the branch for wins, so lost attempts count for these deeds too.
  did(player, TaskDataMsg.TOWER_COUNT);
  did(player, otherDeed.towerChallenge);
  return { fightRounds, newPliesId: nextOf(player), award: isWin ? grant(player, floor.awardShoutong) : '' };
});

answer(BABEL_MOP_UP, (_, player) => {
  // A refusal in `sweep` ends the request here, so a sweep that did not happen counts for no deed.
  const swept = sweep(player, MAIN_TOWER, clearedOf(player), today(player), SWEEPS);
  did(player, TaskDataMsg.TOWER_COUNT);
  did(player, TaskDataMsg.TONGTIANTASAODANG);
  return swept;
});

answer(BABEL_CLEAR_AWARD, ({ awardId }, player) => claimClearAward(player, MAIN_TOWER, mainTower(player), awardId));

measure(TaskDataMsg.TOWEER_LV, clearedOf);
rankBy(board.tower, { own: clearedOf });

book('mainTower', (player) => ({ cleared: clearedOf(player), sweeps: today(player).sweeps }));
