/**
 * Several fights in a row, one for each team, of which each is reported before the next begins. The mode's service
 * keeps the series and sends its requests; the row of the fight type hands the end of each fight to the series:
 *
 *     readonly series = new FightSeries({
 *       fightType: FightCMD.WANGZUOZHENGBA,
 *       ask: (fight) => SocketControl.send(START, { fight }, this.startCall, this, this.series.fail), // calls `begin`
 *       report: (result, fight) => …, // whose reply calls `goOn` or `end`, and whose refusal `fail`
 *     });
 *
 *     enterFightType(FightCMD.WANGZUOZHENGBA, { ...seriesFights(() => service().series), … });
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { acrossLogins } from '../../engine/background.ts';
import type { DeployInfo } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import type { Fighter } from '../battle/core/setup.ts';
import type { FightOutcome, FightReport, FightType, NpcTeam } from '../battle/fightTypes.ts';
import type { PlayerCard } from '../battle/leads.ts';
import { awardTishi } from './gainTips.ts';
import { isWatching, showVerdict } from './verdict.ts';

export type FightMark = 'pending' | 'won' | 'lost';

/** Both sides of one fight, as the server sends them. */
interface ServerSides {
  own: readonly Fighter[];
  enemies: readonly Fighter[];
  enemy?: PlayerCard | undefined;
  /** The card of a team mate who fights in the player's place. */
  self?: PlayerCard | undefined;
}
/** The enemies are those that the fight type's row names for `lv`, unless the server has sent `guards`. */
interface GuardedSides {
  own: readonly Fighter[];
  lv: number;
  guards?: readonly Fighter[];
}
/** Two teams of NPC rows that the mode has made up. */
interface StagedSides {
  staged: readonly [own: NpcTeam, enemies: NpcTeam];
}
export type SeriesSides = ServerSides | GuardedSides | StagedSides;

interface SeriesOptions {
  fightType: number;
  /** How many fights there are at most; 3 when left out. */
  length?(): number;
  /** The fights are over at once, and the player stays where he is. */
  isSkipped?(): boolean;
  /** Asks the server for the sides of a fight, from 1 on. */
  ask(fight: number): void;
  report(result: FightReport, fight: number): void;
}

export class FightSeries {
  readonly #options: SeriesOptions;
  readonly #state = playerData(() => ({
    isRunning: false,
    fight: 1,
    marks: [] as FightMark[],
    isReporting: false,
    isWon: false,
  }));

  constructor(options: SeriesOptions) {
    this.#options = options;
  }

  /** From the first request to the result; no other series can start meanwhile. */
  get isRunning(): boolean {
    return this.#state.isRunning;
  }
  /** The fight that is under way, from 1: the number of the team that fights. */
  get fight(): number {
    return this.#state.fight;
  }
  /** How each fight has ended, also after the series. */
  get marks(): readonly FightMark[] {
    return this.#state.marks;
  }
  /** Whether more fights were won than lost. For servers that tell only how each fight has ended, not the series. */
  get hasWonMore(): boolean {
    const count = (mark: FightMark) => this.marks.filter((it) => it === mark).length;
    return count('won') > count('lost');
  }
  /** The verdict of the last series. */
  get isWon(): boolean {
    return this.#state.isWon;
  }

  /** Starts a series. Returns false if one still runs, of which the mode tells the player. */
  start(): boolean {
    if (this.isRunning) return false;
    const marks = Array<FightMark>(this.#length).fill('pending');
    Object.assign(this.#state, { isRunning: true, fight: 1, marks, isReporting: false });
    this.#options.ask(1);
    return true;
  }

  /** Begins the fight, now that both sides are known. */
  begin(sides: SeriesSides): void {
    if (!this.isRunning) return;
    const { fightType } = this.#options;
    const battles = getInstance('FightControl');
    const isSkipped = this.#options.isSkipped?.() ?? false;
    // A player who has left between two fights isn't called back to the battle screen.
    const isAway = this.fight > 1 && !isSkipped && !isWatching(fightType);
    if (isAway) battles.getFightService(fightType).isQieChu = true;
    if ('staged' in sides) battles.demonstration(...sides.staged, fightType);
    else if ('lv' in sides) battles.beginCheck(fightType, sides.lv, isSkipped, sides.own, isAway, sides.guards);
    else battles.beginArena(fightType, sides.enemies, sides.enemy, isSkipped, sides.own, sides.self);
  }

  /** Called by the fight type's row when a fight has ended. */
  report(result: FightReport, isWin: boolean): void {
    const { marks, fight } = this.#state;
    marks[fight - 1] = isWin ? 'won' : 'lost';
    this.#state.isReporting = true;
    Message.send(MsgCMD.WANGZUO_FIGHT_REFRESH);
    this.#options.report(result, fight);
  }

  /** Goes on to the next fight, and asks for its sides unless they are given. Returns false if no fight is left. */
  goOn(sides?: SeriesSides): boolean {
    if (!this.isRunning || this.fight >= this.#length) return false;
    this.#state.fight++;
    this.#state.isReporting = false;
    if (sides) this.begin(sides);
    else acrossLogins(() => this.#options.ask(this.fight));
    return true;
  }

  /**
   * Shows how the series has ended, however the last fight did. `data` is for the result's pop-up. If the reply was
   * late and the player has already been led back without a result, he only reads what he has won.
   */
  end(isWon: boolean, award = '', data?: unknown): void {
    if (!this.isRunning) {
      if (award) awardTishi(award, T.FIGHT_EARLIER_SETTLED);
      return;
    }
    Object.assign(this.#state, { isRunning: false, isWon });
    getInstance('FightControl').openWin(this.#options.fightType, award, data);
  }

  /** The error handler of all requests of the series: the player reads why, and may start anew. */
  readonly fail = (text: string): void => this.#stop(text, this.#state.isReporting);
  /** Like `fail`, for a mode that reports the result again later: the player leaves the battle without a verdict. */
  readonly leave = (text: string): void => this.#stop(text, false);
  #stop(text: string, isLost: boolean): void {
    if (!this.isRunning) return;
    this.#state.isRunning = false;
    TipsControl.show(text, true);
    const battles = getInstance('FightControl');
    if (isLost) battles.openLose(this.#options.fightType);
    else battles.removeWinHandler(this.#options.fightType);
  }

  get #length(): number {
    return this.#options.length?.() ?? 3;
  }
}

interface SeriesRow {
  /** The line-up of a team, by its number from 1. It tells the talismans and the machine that the team brings. */
  lineup?(fight: number): Readonly<DeployInfo>;
}

/** The part of a fight type's row that leads to its series. A mode with a result pop-up of its own reads `isWon`. */
export const seriesFights = (series: () => FightSeries, { lineup }: SeriesRow = {}): FightType => ({
  report: (result, service) => series().report(result, service.isWin()),
  openResult: (outcome: FightOutcome) => showVerdict({ ...outcome, isWin: series().isWon }),
  ...(lineup && { lineup: () => lineup(series().fight) }),
});
