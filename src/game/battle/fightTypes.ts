/**
 * What sets the kinds of fight apart. Each area enters its own from its `start.ts`; a type without a row is a plain
 * fight that reports to nobody.
 *
 *     enterFightType(FightCMD.TOWER, {
 *       npcTable: 'babelNpcConfig',
 *       enemies: (floor) => Table.get('babelConfig', floor)?.npc,
 *       report: (result, { round }) => getInstance('TowerService').challenge(result, round),
 *     });
 */
import type { Node } from '../../engine/Node.ts';
import type { DeployInfo, Row, TableName } from '../../schema/types.ts';
import type { NpcRow } from './core/builders.ts';
import type { FightNpcInfo, UnitLook } from './core/FightNpcInfo.ts';
import type { CarriedMana } from './core/setup.ts';
import type { Camp } from './core/vocabulary.ts';
import { FightCMD } from './FightCMD.ts';
import type { FightService } from './FightService.ts';
import type { PlayerCard } from './leads.ts';

export type NpcTable = { [Name in TableName]: Row<Name> extends NpcRow ? Name : never }[TableName];
/** NPC rows by their place on the grid. */
export type NpcTeam = Readonly<Record<number, Readonly<NpcRow>>>;

/** What every mode tells the server about a fight. */
export interface FightReport {
  randomSeed: number;
  fightMap: string;
  winUserId: number;
}

/** A finished fight, as its pop-up is told of it. */
export interface FightOutcome {
  fightType: number;
  isWin: boolean;
  /** The fight ran in the background. */
  isQieChu: boolean;
  award: string;
  /** What the mode handed to `openWin`. */
  data: unknown;
}

export interface FightType {
  // Who fights

  /** Where its NPCs are; `npcConfig` unless named. A demonstration may have one table for each camp. */
  npcTable?: NpcTable | ((camp: Camp) => NpcTable);
  /** The enemies for the `lv` of `beginCheck`: npcId:position pairs, or rows that the mode has made up. */
  enemies?(lv: number): string | NpcTeam | undefined;
  /** The enemies of `beginArena` arrive in the shape of NPC rows. */
  enemiesAreNpcs?(enemyUser: PlayerCard | undefined): boolean;
  /** How its enemies look, where they aren't heroes. */
  enemyLook?(heroId: number): Partial<UnitLook> | undefined;
  /** The hit points with which a unit starts, where the mode keeps them. With 0 it stays out. */
  getNowHp?(camp: Camp, unit: Readonly<FightNpcInfo>): number | undefined;
  /** Like `getNowHp`, but set when the unit is on the field: with 0 it lies there. `hp` is what it has otherwise. */
  setHp?(camp: Camp, unit: Readonly<FightNpcInfo>, hp: number): number | undefined;
  /** Mana that the player brings from the last fight. */
  mana?(): CarriedMana | null | undefined;
  /**
   * The player's team, with its talismans and machine, where the mode keeps its teams itself. Without an owned hero in
   * it, the main line-up fights.
   */
  lineup?(): Readonly<DeployInfo>;
  /** The player's lead takes no part. */
  leadStaysOut?: boolean;
  /** The support hero on the player's side is a team mate's, so the player's support skills aren't for him. */
  hasForeignSupport?(): boolean;
  maxRound?: number;

  // How it runs

  /** Who stands on the left of the screen; camp 0, the attackers, unless said. */
  leftCamp?(): Camp;
  /** A file in "image/FightBg/". */
  backdrop?(lv: number): string | undefined;
  /** The tutorial may tell a story before it and bring a helper into it. */
  hasGuide?: boolean;
  hidesBoss?: boolean;
  /** Automatic play is switched on at its start, and can't be switched off. */
  isAlwaysAuto?: boolean;
  /** The mode's own switch for fighting on and on. */
  isContinuous?(): boolean;
  /** In place of the usual rule for the skip button. With `isTip` the player may be told why he can't skip. */
  canSkip?(isTip: boolean): boolean;
  /** Takes over when the entrances have been watched. Afterwards: `startAni()` and `testUpDate()`. */
  afterEntrance?(service: FightService): void;

  // Its end

  /** The user id to report as the winner's, where that isn't the player's or the opponent's. */
  winUserId?(isWin: boolean): number;
  /**
   * In a mode where each level is won once: the `lv` of the next one, as each login tells it. A fight for any other
   * isn't reported any more: the server has counted it, or the player has gone on with another device.
   */
  nextLevel?(): number | undefined;
  /**
   * In any other mode: a number that changes when the server counts a fight, such as the tries used today. It shows
   * whether a report whose reply was lost with the connection has to be sent again. Undefined while the server hasn't
   * told it since the last login: the report then waits, so something has to ask.
   */
  progress?(): number | undefined;
  /** Tells the server the result. It may read the service, and start the next fight. */
  report?(result: FightReport, service: FightService): void;

  // For the stage

  /** What the pop-ups call the mode. */
  name?(): string;
  /** Lies over the head-up display. */
  overlay?(service: FightService): Node;
  onRound?(round: number): void;
  /** Opens a pop-up of the mode's own. With false the usual one opens. */
  openResult?(outcome: FightOutcome): boolean;
  /** What the usual pop-ups say besides, such as a rank or a score: up to three lines. */
  resultLines?(outcome: FightOutcome): readonly string[];
  /** The ranking that a boss's result links to. */
  openRanking?(): void;
  /** Whether the win pop-up offers `nextFight`; always, unless said. */
  hasNextFight?(): boolean;
  /** The result of a fight in the background was dismissed or swept away: the mode's countdown may start again. */
  resumeContinuous?(): void;
  /** Starts the fight that the win pop-up offers next. False when there is none to be had. */
  nextFight?(): boolean;
  /** Opens the mode again. The player is in the main view from which he came. */
  wayBack?(isWin: boolean): void;
}

const PLAIN: FightType = {};
const rows = new Map<number, FightType>();

export function enterFightType(fightType: number, row: FightType): void {
  if (rows.has(fightType)) throw new Error(`The fight type ${fightType} has two rows`);
  rows.set(fightType, row);
}

export const fightTypeOf = (fightType: number): FightType => rows.get(fightType) ?? PLAIN;

/** Fights that are rebuilt from a record: nobody chooses, and nothing of the player's own is added. */
export const isReplay = (fightType: number): boolean =>
  FightCMD.RECORD_TYPES.includes(fightType) || fightType === FightCMD.TEST1;
