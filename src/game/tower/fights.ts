/** What the battle has to know of the towers' fights. */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { enterFightType, type FightType } from '../battle/fightTypes.ts';
import { goTo } from '../city/places.ts';
import { CAMP_TOWERS, MAIN_TOWER, NIGHTMARE_TOWER, type TowerType, towers } from './towers.ts';

const BACKDROP = 'map2.jpg';

function enterTower(type: TowerType, row: FightType): void {
  const ladder = () => getInstance('TowerSubService').ladderOf(type);
  enterFightType(towers[type].fightType, {
    name: () => ladder().name,
    backdrop: () => BACKDROP,
    // A floor of the nightmare tower has two battles.
    ...(type !== NIGHTMARE_TOWER && { nextLevel: () => ladder().nextFloor?.id }),
    report: (result, { round }) => ladder().challenge(result, round),
    isContinuous: () => ladder().isAuto,
    resumeContinuous: () => ladder().armCountdown(),
    hasNextFight: () => ladder().hasNext(),
    nextFight: () => ladder().fightNextFloor(),
    wayBack(isWin) {
      if (isWin) ladder().armCountdown();
      goTo('tower');
      getInstance('TowerSubService').open(type);
    },
    ...row,
  });
}

const guards: FightType = { npcTable: 'babelNpcConfig', enemies: (id) => Table.get('babelConfig', id)?.npc };

enterTower(MAIN_TOWER, guards);
for (const type of CAMP_TOWERS)
  enterTower(type, { ...guards, lineup: () => getInstance('TowerSubService').camps[type].team });
const nightmare = () => getInstance('TowerNightMareService');
enterTower(NIGHTMARE_TOWER, {
  npcTable: 'babelNightNpcConfig',
  enemiesAreNpcs: () => true,
  lineup: () => nightmare().fightingTeam,
  // Only the second battle changes the next floor, so nothing shows whether the first one was counted.
  progress: () => (nightmare().isSecondBattle ? nightmare().next : undefined),
});
