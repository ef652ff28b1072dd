/**
 * The doors of the trial hub. Each mode enters its own in its `start.ts`; until then the door shows as locked:
 *
 *     enterTrial('dailyDungeons', {
 *       open: () => getInstance('ViewControl').addPanel('DayCopyService'),
 *       hasRed: () => dungeons().getRed(),
 *       status: () => [T.FREE_TRIES_TODAY, dungeons().getFreeAllNum()],
 *       events: [MsgCMD.DAYCOPY_MSG],
 *     });
 *
 * `backToTrials('dailyDungeons')` leads back to the mode.
 */
import type { EventId } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { sayClosed } from '../../city/places.ts';
import type { Told } from '../../common/Told.ts';

/**
 * Of each door: the number in the names of its nodes, that in the name of its picture, the feature that opens it, its
 * fight type, and the setting with the awards that it shows. Ours: the settings, except `yujie_show`, `race_boss_show`
 * and `zwsd_show_award`.
 */
const doors = {
  secretRealm: { number: 1, art: 1, feature: 6, fightType: FightCMD.SECRET, shows: 'secret_show' },
  dailyDungeons: { number: 2, art: 2, feature: 7, fightType: FightCMD.DAYCOPY, shows: 'daycopy_show' },
  stagedTrial: { number: 3, art: 6, feature: 29, fightType: FightCMD.QIMENDUNJIA, shows: 'dunjia_show' },
  heroesTried: { number: 4, art: 7, feature: 30, fightType: FightCMD.HEROES_TRIED, shows: 'heroes_tried_show' },
  coupleDungeon: { number: 5, art: 10, feature: 40, fightType: FightCMD.ME_FIGHT, shows: 'yinyuan_show' },
  shura: { number: 6, art: 3, feature: 49, fightType: FightCMD.SHURA_FIGHT, shows: 'shura_show' },
  serverBoss: { number: 7, art: 4, feature: 11, fightType: FightCMD.SERVER_BOSS, shows: 'cross_boss_show' },
  purgatory: { number: 8, art: 5, feature: 48, fightType: FightCMD.LIANYUTRIAL, shows: 'yujie_show' },
  treasureDungeon: { number: 9, art: 8, feature: 51, fightType: FightCMD.XIANGONG_FIGHT, shows: 'xiangong_show' },
  campTrial: { number: 10, art: 9, feature: 57, fightType: FightCMD.LIANYUTRIAL_CAMP, shows: 'race_boss_show' },
  starTemple: { number: 11, art: 11, feature: 79, fightType: FightCMD.ZIWEISEHNDIAN, shows: 'zwsd_show_award' },
} as const;

export type TrialName = keyof typeof doors;

export interface Trial {
  /** Opens the mode. Called only if its feature is unlocked. */
  open(): void;
  hasRed?(): boolean;
  /** The line beside the door's name, such as the tries that are left. */
  status?(): readonly [caption: string, value: string | number] | undefined;
  /** The state that the line needs, if the login doesn't tell it. The hub asks for it. */
  told?(): Told;
  /** The hub reads the red dot and the line again on these events. */
  events?: readonly EventId[];
}

export interface Door {
  name: TrialName;
  number: (typeof doors)[TrialName]['number'];
  art: number;
  fightType: number;
  /** The setting with the awards that the door shows. */
  shows: string;
  /** Undefined while the door is locked. */
  trial: Trial | undefined;
  /** What the player needs to unlock the door, in words. */
  lock: string;
}

const entered = new Map<TrialName, Trial>();

export function enterTrial(name: TrialName, trial: Trial): void {
  if (entered.has(name)) throw new Error(`The trial ${name} has its door already`);
  entered.set(name, trial);
}

export const trialEvents = (): EventId[] => [...new Set([...entered.values()].flatMap((it) => it.events ?? []))];

const names = Object.keys(doors) as TrialName[];
const openTrialOf = (name: TrialName): Trial | undefined =>
  getInstance('OpenService').isCanOpen(doors[name].feature) ? entered.get(name) : undefined;

export const isTrialOpen = (name: TrialName): boolean => openTrialOf(name) !== undefined;

export function doorsOfHub(): Door[] {
  return names.map((name) => {
    const { feature, ...door } = doors[name];
    return { ...door, name, lock: getInstance('OpenService').isCanOpenText(feature), trial: openTrialOf(name) };
  });
}

/** Whether a door has a red dot. All doors are asked, because each then also fetches what its dot needs. */
export const isTrialWaiting = (): boolean => names.filter((name) => openTrialOf(name)?.hasRed?.()).length > 0;

export function openTrial(name: TrialName): void {
  if (!getInstance('OpenService').isCanOpen(doors[name].feature, true)) return;
  const trial = entered.get(name);
  if (trial) trial.open();
  else sayClosed();
}

/** Closes all windows and opens the hub, and above it the mode, if one is named. */
export function backToTrials(name?: TrialName): void {
  getInstance('PanelControl').removeAll();
  getInstance('ViewControl').addPanel('TrialControl');
  if (name) openTrial(name);
}
