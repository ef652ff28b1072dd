import { clamp } from '../../../core/clamp.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { canPay } from '../../common/cost.ts';
import { HeroConfig, type StarRow } from '../HeroConfig.ts';
import { getIsSatr, getStarNum, heroMaxStar, TOP } from '../limits.ts';
import { coversShards, universalShards } from '../shards/stock.ts';
import { HeroLevels, upType } from './HeroLevels.ts';
import type { SoarRow, WorldRow } from './HeroState.ts';
import {
  type GrowthStep,
  growthStep,
  itemCosts,
  ownShardsOf,
  requirementsIn,
  type ShardCost,
  type ShardRequirement,
  type StepCost,
  type StepRow,
  shardCosts,
} from './stepCosts.ts';

/** The stars that a step leads to, and what it takes. */
export interface StarTip {
  starNum: number;
  classStarNum: number;
  costArr: ShardCost[];
}

export const ASCENSION_FEATURE = 67;
export const ASCENSION_TASKS = [1, 2, 3, 4] as const;
const USUAL_CHART_POINTS = 10;
const stages = { first: 1, last: 4 } as const;
const routeSteps = { 1: growthStep.soar, 2: growthStep.world, 3: growthStep.halfImmortal } as const;

/** The layer of `HeroInfo` that knows what stars and ascension take, and when a red dot calls for growth. */
export class HeroSteps extends HeroLevels {
  // ---- the stages of stars

  /** How many star levels he has of his stage. */
  getStageNumByStarLv(): number {
    const levels = this.#stageRows(this.heroId, this.star_num).map(({ starLv }) => starLv);
    return this.heroStar > 0 ? Math.max(this.heroStar + 1 - Math.min(...levels), 0) : 0;
  }
  getStarMaxByNum(heroId: number, stage: number): number {
    return this.#stageRows(heroId, stage).length;
  }
  /** How many star levels his stage has. */
  getStarLvMaxByNum(): number {
    return this.getStarMaxByNum(this.heroId, clamp(this.star_num, stages.first, stages.last));
  }
  #stageRows(heroId: number, starNum: number): readonly StarRow[] {
    return Table.findArrByObj('heroStarConfig', { heroId, starNum });
  }
  getWorldPoint(classLv: number): number {
    const rows = Table.findArrByObj('apotheosisStarConfig', { apothType: this.apothType, classLv });
    return rows.length ? Math.max(...rows.map(({ num }) => num)) : USUAL_CHART_POINTS;
  }

  // ---- costs

  /** The row that prices his next step of a kind; none at the top. */
  getStepRow(step: GrowthStep): StepRow | null {
    if (step === growthStep.halfImmortal) return this.getBxConfig();
    if (step === growthStep.star && this.getSatrNum() >= heroMaxStar) return null;
    const route = () => (step === growthStep.soar ? this.getSoarConfig() : this.getWorldConfig());
    const row = step === growthStep.star ? this.getStarDataByStarLv() : route();
    return row?.nextId === TOP ? null : row;
  }
  getStarUpCost(): ShardCost[] {
    return this.getStarAppointCost(this.getStarDataByStarLv());
  }
  getStarAppointCost(row: StarRow | null): ShardCost[] {
    return row && row.nextId !== TOP ? shardCosts(row, this.heroId) : [];
  }
  /** `route` is 1 for soar, 2 for world, 3 for the half-immortal step. */
  getSoarUpCost(route: keyof typeof routeSteps): StepCost[] {
    const row = this.getStepRow(routeSteps[route]);
    return row ? [...shardCosts(row, this.heroId), ...itemCosts(row)] : [];
  }
  getStarTipArr(): StarTip[] {
    const rows = HeroConfig.getStarRows(this.heroId);
    return rows.flatMap((row) => {
      const next = rows.find(({ id }) => id === row.nextId);
      if (!next) return [];
      return { starNum: next.starNum, classStarNum: getStarNum(next.starLv), costArr: this.getStarAppointCost(row) };
    });
  }

  /** What a reset of the soar route returns, as an award. */
  getSoarRecover(): string {
    return this.apotheosisLv ? this.#returnOf(this.getSoarConfig()) : '';
  }
  /** What a reset of the world route returns, as an award. */
  getDXRecover(): string {
    return this.apotheosisStar ? this.#returnOf(this.getWorldConfig()) : '';
  }
  #returnOf(row: SoarRow | WorldRow | null): string {
    const shards = isGiven(row?.recoverHero) ? `${this.heroId}:${itemType.heroShard}:${row.recoverHero}` : '';
    return [shards, row?.recover].filter(isGiven).join('#');
  }

  // ---- whether the player has the materials

  judgeSatrProp(cost: string): boolean {
    return canPay(cost);
  }
  /** How many of the hero's own shards a cost takes once the universal ones are spent; -1: there are too few. */
  judgeSatrOwn(cost: number): number {
    const rest = Math.max(cost - universalShards(), 0);
    return rest <= heldCount(this.heroId, itemType.heroShard) ? rest : -1;
  }
  /** How many universal shards are left when the hero's own are spent first. */
  getSatrPropNum(cost: number): number {
    const lacking = Math.max(cost - heldCount(this.heroId, itemType.heroShard), 0);
    return Math.max(universalShards() - lacking, 0);
  }
  /** Whether there are shards for these requirements beside `ownCost` of his own. */
  judgeSatrDebr(requirements: readonly ShardRequirement[], ownCost: number): boolean {
    return coversShards(this.heroId, ownCost, requirements);
  }
  /** Whether these props together come to a number. */
  rulePropJudge(propIds: readonly number[], needed: number): boolean {
    return propIds.length > 0 && propIds.reduce((sum, id) => sum + heldCount(id, itemType.prop), 0) >= needed;
  }
  hasShardsFor(row: StepRow): boolean {
    const [own, others] = [ownShardsOf(row), requirementsIn(row.costDebris)];
    return this.judgeSatrOwn(own) >= 0 && (!others.length || this.judgeSatrDebr(others, own));
  }

  // ---- the conditions of ascension

  /** He has the stars to become half-immortal. */
  getBxIsImmortal(): boolean {
    return getInstance('DengXianService').getLockByStarLv(this.heroStar, 1, this.getApothType());
  }
  /** His exclusive artifact is active. */
  getExcluTask(): boolean {
    return this.getBelongEquipLv() >= 0;
  }
  /** He may become immortal. */
  getIsImmortal(): boolean {
    const tasks = getInstance('DengXianService');
    return (
      this.claimedTasks.length >= ASCENSION_TASKS.length &&
      this.getExcluTask() &&
      tasks.getExcluTask(this.getBelongEquipLv()) &&
      tasks.getPlayerLvTask() &&
      tasks.getSoarLvTask(this.apotheosisLv)
    );
  }
  #isAscensionOpen(): boolean {
    return this.getBxIsImmortal() && getInstance('OpenService').isCanOpen(ASCENSION_FEATURE, false);
  }

  // ---- red dots, which only deployed heroes have

  /** For levels and breakthroughs. */
  getRedPoint(): boolean {
    if (!this.getIsBattle() || this.isInHall) return false;
    const up = this.getUpCost(1);
    if (!up || up.type === upType.topLevel || up.type === upType.needsStar) return false;
    return this.judgeSatrProp(up.cost) && (up.type === upType.needsBreak || !this.getIsSatisfyUpNeed().num);
  }
  getSatrRed(step: GrowthStep): boolean {
    if (!this.getIsBattle() || !getIsSatr(this.getQuality()) || !this.#mayTake(step)) return false;
    const row = this.getStepRow(step);
    return row !== null && this.judgeSatrProp(row.costProp) && this.hasShardsFor(row);
  }
  #mayTake(step: GrowthStep): boolean {
    if (step === growthStep.star) return true;
    return step === growthStep.halfImmortal ? !this.getBXDengXian() : this.getBXDengXian() && this.#isAscensionOpen();
  }
  getDengXianRed(): boolean {
    if (!this.getIsBattle() || !this.#isAscensionOpen()) return false;
    if (!this.getBXDengXian()) return this.getSatrRed(growthStep.halfImmortal);
    if (!this.getIsBXDXSkill() || ASCENSION_TASKS.some((id) => this.#isTaskClaimable(id))) return true;
    return this.getIsDengXian() ? !this.getIsDXSkill() : this.getIsImmortal();
  }
  #isTaskClaimable(taskId: number): boolean {
    if (this.getDXTaskById(taskId)) return false;
    const task = getInstance('DengXianService').getTaskDataById(taskId, this.heroId);
    return task !== null && task.speedNum >= task.needNum;
  }
  /** Any of the dots of the star-up screen. */
  getStarScreenRed(): boolean {
    const { star, soar, world } = growthStep;
    return this.getSatrRed(star) || this.getDengXianRed() || this.getSatrRed(soar) || this.getSatrRed(world);
  }
}
