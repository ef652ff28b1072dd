/** The six towers, by the `type` of their rows in the design tables. */
import { FightCMD } from '../battle/FightCMD.ts';

export const MAIN_TOWER = 1;
export const CAMP_TOWERS = [2, 3, 4, 5] as const;
export const NIGHTMARE_TOWER = 6;
export const TOWER_TYPES = [MAIN_TOWER, ...CAMP_TOWERS, NIGHTMARE_TOWER] as const;

export type CampType = (typeof CAMP_TOWERS)[number];
export type TowerType = (typeof TOWER_TYPES)[number];

/** Stands for the next floor if there is none left. */
export const ALL_CLEARED = -1;
export const TOWER_FEATURE = 4;

export const towers = {
  1: { name: 'FIGHT_NAMEE_TOWER', fightType: FightCMD.TOWER },
  2: { name: 'JIUTIANZHIJING', fightType: FightCMD.TOWER2 },
  3: { name: 'KUNLUNZHIZHU', fightType: FightCMD.TOWER3 },
  4: { name: 'HONGHUANGZHIYU', fightType: FightCMD.TOWER4 },
  5: { name: 'YINYANGSHENGONG', fightType: FightCMD.TOWER5 },
  6: { name: 'EMENGTA', fightType: FightCMD.TOWER6 },
} as const satisfies Record<TowerType, unknown>;

interface Camp {
  /** The races of the heroes who may fight there. */
  races: readonly number[];
  /** The setting that lists the weekdays on which the tower is open. */
  days: string;
  /** The tower is also open on Saturdays, whatever the setting says. */
  addsSaturday: boolean;
  /** The flag of `TowerSubService` that tells of a waiting rank award. */
  flag: `campTower${1 | 2 | 3 | 4}`;
}

export const camps: Record<CampType, Camp> = {
  2: { races: [1], days: 'wind_tower', addsSaturday: true, flag: 'campTower1' },
  3: { races: [2], days: 'rock_tower', addsSaturday: true, flag: 'campTower2' },
  4: { races: [3], days: 'water_tower', addsSaturday: false, flag: 'campTower3' },
  5: { races: [4, 5], days: 'dimming_tower', addsSaturday: false, flag: 'campTower4' },
};

export const isCamp = (type: number): type is CampType => type in camps;

/** The `type` of a camp tower's rows in `babelRankConfig`. */
export const rankAwardTypeOf = (type: CampType): number => type + 2;
