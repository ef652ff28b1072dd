/**
 * All that the board has to know of a mode. A mode describes its line-up and opens a board with it:
 *
 *     getInstance('ViewControl').addPanel('HeroDmblControl', arenaDefence);
 *
 * The usual kinds are ready in `modes/`.
 */
import type { Node } from '../../engine/Node.ts';
import type { DeployInfo, Requests } from '../../schema/types.ts';
import type { LineupKey } from '../common/HeroDmblCMD.ts';
import type { LateState } from '../common/Told.ts';
import type { LineupEditor } from './draft/LineupEditor.ts';
import type { Candidates } from './draft/oneKey.ts';
import type { LineupHero, Team } from './draft/team.ts';
import type { LineupRecord } from './record.ts';

export interface LineupMode<H extends LineupHero = LineupHero> {
  /** Names the line-up to the server when its machine changes, and to whoever opens it by key. */
  readonly key?: LineupKey;
  title?(): string;

  // Who may stand in it

  /** The most heroes in each team. Left out: one team of five. */
  readonly teamSizes?: readonly number[];
  /** The index of the team with which the board opens. */
  firstTeam?(): number;
  /** The heroes to choose from, in the order of the list. */
  pool(): readonly H[];
  hasSupport?(): boolean;
  /** Ids of the heroes who cannot be taken off. */
  required?(): readonly number[];
  /** A borrowed hero meets the player's own of the same id: he takes that one's place instead of being refused. */
  readonly replacesSecondCopy?: boolean;
  /** The list begins with the edited team, and leaves out who stands in another. */
  readonly hidesOtherTeams?: boolean;
  /** The choice of the one-key deploy among the heroes of no other team. Left out: the strongest. */
  candidates?(heroes: readonly H[], isSupport: boolean, size: number): Candidates<H>;
  /** The team's power, as the board shows it. Left out: the sum over the grid. */
  power?(team: Team<H>): number;

  // Loading and saving

  /** What the server keeps, one record for each team. */
  records(): readonly (LineupRecord | undefined)[];
  /** Tells when the records have come, for which the board waits. Left out: they come with the login. */
  told?(): LateState;
  /** What a team starts from that was never saved. Left out: it starts empty. */
  fallback?(): LineupRecord;
  /** Who stands in a slot of a record, where borrowed heroes may. Left out: the last of the pool with that id. */
  heroAt?(heroId: number, slot: number, team: number): H | undefined;
  /** Runs before the yellow button leaves a team. It may ask the player first. `spare`: the heroes of no team. */
  beforeNext?(team: Team<H>, index: number, goOn: () => void, spare: readonly H[]): void;
  /** The mode's own condition for saving. If it isn't met, it tells the player why. */
  maySave?(teams: readonly Team<H>[]): boolean;
  /** Sends and stores the teams. True when the mode has its new records and may go on. */
  save(teams: readonly Team<H>[]): Promise<boolean>;
  /** Sends the teams even when they are as the server has them. */
  readonly savesUnchanged?: boolean;
  /** Id of the toast after saving. */
  readonly savedTip?: number;
  /** The fight, or whatever else follows. It runs once, also when there was nothing to save. */
  afterSave?(): void;
  /** Left out: "challenge" when there is a step after saving, else "save". */
  saveLabel?(): string;
  /** Whether a button leads to the rules of battles. Left out: where an enemy shows or a step follows the save. */
  readonly hasRules?: boolean;

  // What the board shows beside the heroes. A line-up without talismans and machine is bare.

  readonly talismans?: Talismans<H>;
  readonly machine?: MachineSlot;
  /** For the board that faces an enemy. */
  enemy?(team: number): EnemySide | undefined;
  /** What the mode asks of the team: a camp's heroes, the tasks for stars. */
  conditions?(team: Team<H>): readonly Condition[];
  /** Hit points left, from 0 to 1, in modes that carry them from fight to fight. Figures and list show them. */
  health?(hero: H): number;
  /** Whatever else the mode lays over the board. */
  extraBox?(editor: LineupEditor<H>): ExtraBox | undefined;
  /** The board has left the screen. The player may come back to it from another window. */
  closed?(): void;
}

export interface TalismanSlot {
  /** 0: empty. */
  talisId: number;
  /** The player's level that opens the slot. */
  unlock: number;
}
export interface Talismans<H extends LineupHero = LineupHero> {
  /** A team has come onto the board. */
  load?(team: Team<H>): void;
  slots(team: Team<H>): readonly TalismanSlot[];
  /** Opens the pop-up in which the player chooses talismans. It raises `RUSH_TALIS_LOOK`. */
  open(editor: LineupEditor<H>): void;
}

/** Which team the machine is for, where the key doesn't say it all. */
export interface MachineTarget {
  /** The team from 1, or the camp tower. */
  teamType?: number;
  /** Throne war: 1 for good, 0 for this fight. */
  WZState?: number;
  activityNum?: number;
  /** The team within a camp tower. */
  TTTTeamType?: number;
}
export interface MachineSlot {
  /** Left out: the team's number. */
  target?(team: number): MachineTarget;
  /** Whether the machine may be changed now. If not, it tells the player why. */
  mayChange?(): boolean;
  /** The server has changed the machine of a team: the mode keeps the new record. */
  store(record: DeployInfo, request: Requests[30608]): void;
}

/** What the board draws of a hero or an enemy. */
export type Figure = Pick<LineupHero, 'getAction' | 'getName' | 'getLv' | 'getClasses' | 'getQuality'>;
export interface EnemySide {
  slots: ReadonlyMap<number, Figure>;
  /** Left out: beyond comparison, like a boss whom all players wear down together. */
  power?: number;
}

export interface Condition {
  icon?: string;
  text: string;
  isMet: boolean;
  /** "2/3". */
  progress?: string;
}
export interface ExtraBox {
  readonly node: Node;
  /** After every change of the draft. */
  refresh(): void;
}

const modes = new Map<number, LineupMode>();

/** Enters a mode under its key, in the area's `start.ts`: attacks, defences, and every line-up with a machine. */
export function offerLineup(mode: LineupMode): void {
  if (!mode.key || modes.has(mode.key)) throw new Error(`A line-up needs a key of its own, not ${mode.key}`);
  modes.set(mode.key, mode);
}
export const lineupOf = (key: number): LineupMode | undefined => modes.get(key);
export const offeredLineups = (): LineupMode[] => [...modes.values()];
