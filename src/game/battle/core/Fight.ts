import type { Actor } from './FightActor.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { FightHeroInfoManager } from './FightHeroInfoManager.ts';
import { FightHitInfo1 } from './FightHitInfo1.ts';
import { FightLog } from './FightLog.ts';
import { type IllusionLook, Illusions } from './Illusions.ts';
import { type Reaction, settle, settleDeaths } from './own/aftermath.ts';
import { FightRandom } from './own/FightRandom.ts';
import type { Rulebook } from './Rulebook.ts';
import type { Choices, FightSetup } from './setup.ts';
import type { Camp } from './vocabulary.ts';

/** What the screen shows beside the units. */
export interface FieldState {
  /** The mana and the action bar of the camp on the left. */
  power: number;
  actionNum: number;
  spArr: readonly Actor[];
  hjRes: IllusionLook;
  illusions: readonly FightBuffInfo[];
}

/** Names a cast within its round. `num` counts the actor's extra turns. */
export const castKey = (id: number, num: number): number => Math.sign(id) * (10_000 * num + Math.abs(id));

/** The state of one fight. It knows no screen, no clock and no service; `course.ts` plays it. */
export class Fight {
  readonly setup: FightSetup;
  readonly book: Rulebook;
  readonly random: FightRandom;
  readonly log = new FightLog();
  readonly illusions = new Illusions(this);
  readonly heroManager: FightHeroInfoManager;
  /** No unit was made from an NPC row, so the computer plays none. */
  readonly isBetweenPlayers: boolean;

  /** 0 in the opening pass; one above the limit when that has ended the fight. */
  round = 0;
  /** Undefined until the fight is decided. */
  winner: Camp | undefined = undefined;
  nowHero: Actor | undefined = undefined;
  /** The skills that the player picked. */
  readonly selectInfo: Choices = new Map();
  /** Records that nobody has taken yet. */
  infos: FightHitInfo1[] = [];

  /** The actor who has chosen a skill for its turn, until the turn's first record is made. */
  chosenBy: Actor | undefined = undefined;
  /** Units whose death has yet to be dealt with, and reactions that have yet to run. */
  readonly fallen: FightHeroInfo[] = [];
  readonly reactions: Reaction[] = [];

  constructor(setup: FightSetup) {
    this.setup = setup;
    this.book = setup.book;
    this.isBetweenPlayers = setup.units.every(({ data }) => !data.npcId);
    this.random = new FightRandom(setup.seed);
    this.log.write('战斗开始,sead：', this.random.getSead());
    this.heroManager = new FightHeroInfoManager(this);
  }

  sideOf(camp: Camp): Camp {
    return camp === (this.setup.leftCamp ?? 0) ? 0 : 1;
  }
  /** Who stands on the left (0) or on the right (1) of the screen. */
  campOn(side: Camp): Camp {
    return this.sideOf(side);
  }

  addInfo(record: FightHitInfo1): void {
    this.infos.push(record);
  }
  takeInfos(): FightHitInfo1[] {
    const { infos } = this;
    this.infos = [];
    return infos;
  }
  field(): FieldState {
    const { userInfo, spArr } = this.heroManager;
    const { power, actionNum } = userInfo[this.campOn(0)];
    return { power, actionNum, spArr, hjRes: this.illusions.hjRes, illusions: this.illusions.huanjingBuff };
  }

  /** Whether the other camp has a unit that isn't devoured. The dead count. */
  isHaveEnemy(camp: Camp): boolean {
    return this.heroManager.onField.some((unit) => unit.camp !== camp && !unit.isDevoured());
  }
  /** Tests whether a camp is out, and notes the winner. */
  isGameOver(): boolean {
    this.winner ??= this.heroManager.getWinner();
    return this.winner !== undefined;
  }

  /** Counts down the buffs that last for a number of this actor's actions. */
  endAction(actor: Actor): void {
    this.countDown(() => actor.heroOverShowBuff(this.heroManager.onField));
    settle(this);
  }
  /** Runs a count-down of buffs. What they did is shown before the removals and expiries that it queued. */
  countDown(run: () => readonly FightBuffInfo[]): void {
    const start = this.infos.length;
    const fired = run();
    if (fired.length) this.infos.splice(start, 0, FightHitInfo1.initInfoByBuffInfo(fired));
  }
  settleDeaths(): void {
    settleDeaths(this);
  }

  /** The skill row that a recorded fight picked for this cast; 0: none. */
  getSelectSKillMap(id: number, num: number): number {
    return this.setup.choices?.get(this.round)?.get(castKey(id, num)) ?? 0;
  }
  addSelectSkillInfo(id: number, skillId: number, num: number): void {
    const picks = this.selectInfo.get(this.round) ?? new Map<number, number>();
    this.selectInfo.set(this.round, picks.set(castKey(id, num), skillId));
  }
}
