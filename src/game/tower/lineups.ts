/** The towers' line-ups, for the board that faces the enemy. */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { byPower, firstOf, heroLvSort } from '../lineup/draft/oneKey.ts';
import { TEAM_SIZE, writeTeam } from '../lineup/draft/team.ts';
import { npcSide } from '../lineup/modes/enemies.ts';
import { attackLineup, type OwnedMode, ownedHero, ownedPool } from '../lineup/modes/owned.ts';
import { teamTalismans } from '../lineup/modes/talismans.ts';
import { GRID_SLOTS } from '../lineup/record.ts';
import type { CampTower } from './ladder/CampTower.ts';
import type { Ladder } from './ladder/Ladder.ts';
import { camps, isCamp } from './towers.ts';

const main = () => getInstance('TowerService');
const nightmare = () => getInstance('TowerNightMareService');

/**
 * Throws instead of returning undefined, so `campLineup` may be used only while a camp tower is
 * selected. Building that line-up is harmless without one, because its functions call this only
 * when they run.
 */
function selectedCamp(): CampTower {
  const camp = getInstance('TowerSubService').selectedCamp;
  if (!camp) throw new Error('No camp tower is selected');
  return camp;
}

/**
 * While `next` is 0, before the server has told the floor, the title is the name alone.
 */
const titleOf = ({ name, next }: Ladder): string => (next > 0 ? fillIn(T.TOWER_FLOOR_OF, [name, next]) : name);
const guardsOf = ({ nextFloor }: Ladder) => npcSide(nextFloor?.npc ?? '', (id) => Table.get('babelNpcConfig', id));
const byLevel = (): HeroInfo[] => ownedPool().sort(heroLvSort);

/**
 * Every entry is a function, so the tower service is looked up when the board needs it and not
 * while this module loads.
 */
export const mainTowerLineup = attackLineup(HeroDmblCMD.TTTATTACK, {
  title: () => titleOf(main()),
  enemy: () => guardsOf(main()),
  hasSupport: () => getInstance('HeroService').getSupportByFightType(FightCMD.TOWER),
  afterSave: () => main().challengeStart(),
});

/** The mode of one tower's board: the player may select another tower before he comes back to the board. */
export const campLineupOf = (camp: () => CampTower): OwnedMode => ({
  key: HeroDmblCMD.TONGTIANTAZITA,
  title: () => camp().name,
  // The player may fill every place of the formation, but the one-key deploy picks no more heroes than elsewhere.
  teamSizes: [GRID_SLOTS.length],
  candidates: (heroes) => firstOf(byPower(heroes), false),
  // Only heroes of the races that the camp admits are offered. Filtering keeps the order by level.
  pool: () => byLevel().filter((hero) => camps[camp().type].races.includes(hero.getRace())),
  heroAt: ownedHero,
  records: () => [camp().team],
  save: ([team]) => camp().saveMsg(writeTeam(team!)),
  // `Ladder.arrange` strips this step from the mode, so a save made there begins no fight.
  afterSave: () => camp().challengeStart(),
  enemy: () => guardsOf(camp()),
  talismans: teamTalismans((_, set) => camp().saveSkill(set)),
  machine: {
    target: () => ({ teamType: camp().type, TTTTeamType: 1 }),
    store({ dressAppliance }, { type }) {
      // The tower is found by the type that comes with the answer and not through `camp()`, so the
      // value reaches the right tower even if another has been selected since.
      if (isCamp(type)) getInstance('TowerSubService').camps[type].setDressAppliance(dressAppliance);
    },
  },
});
/** For callers who know only the line-up's key: the line-up of the selected tower. */
export const campLineup = campLineupOf(selectedCamp);

export const nightmareLineup: OwnedMode = {
  key: HeroDmblCMD.TONGTIANTAEMENG,
  title: () => T.EMENGTA,
  teamSizes: [TEAM_SIZE, TEAM_SIZE],
  // `tempType` counts the teams from 1 and the board from 0, so 2 opens the second team.
  firstTeam: () => nightmare().tempType - 1,
  pool: byLevel,
  heroAt: ownedHero,
  records: () => nightmare().teams,
  // Both teams go out in one save, so changing one sends the other along.
  save: ([one, two]) => nightmare().saveMsg(writeTeam(one!), writeTeam(two!)),
  afterSave: () => nightmare().challengeStart(),
  // Team 0 meets the floor's `npc` and team 1 its `npc2`. These guards have a table of their own,
  // apart from that of the other towers.
  enemy(team) {
    const floor = nightmare().nextFloor;
    return npcSide((team ? floor?.npc2 : floor?.npc) ?? '', (id) => Table.get('babelNightNpcConfig', id));
  },
  talismans: teamTalismans((team, set) => nightmare().saveSkill(team, set)),
  machine: { store: ({ dressAppliance }, { type }) => nightmare().setDressAppliance(type - 1, dressAppliance) },
};
