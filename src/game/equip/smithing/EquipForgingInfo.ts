import { clamp } from '../../../core/clamp.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Row, UserEquipSmithingInfo } from '../../../schema/types.ts';
import { canPay } from '../../common/cost.ts';

export type RecipeRow = Readonly<Row<'equipSmithingConfig'>>;
/** A job is `ready` when it has ended and waits to be collected. */
export type JobState = 'none' | 'running' | 'ready';

/** The pity points that the guaranteed box takes, in percent. */
export const pityNeeded = (): number => getInstance('GameConfigControl').getValToNum('equip_smithing_guaranteed');
/** The VIP level that the guaranteed box takes. */
export const pityVip = (): number => getInstance('GameConfigControl').getValToNum('equip_smithing_vip');

/** A recipe of the smithy, with its job. */
export class EquipForgingInfo {
  readonly smConfig: RecipeRow;
  /** In ms of the server's clock; 0 without a job. */
  startTime = 0;
  endTime = 0;
  /** Pieces in the job. */
  smithNum = 0;
  /** What one piece of the job has taken. */
  singleCost = '';
  /** The pity points of its class, in percent. */
  guaranteed = 0;

  constructor(smConfig: RecipeRow) {
    this.smConfig = smConfig;
  }

  /** Without a record the job is over. */
  smithingRefresh(job?: UserEquipSmithingInfo): void {
    this.startTime = job?.startTime ?? 0;
    this.endTime = job?.endTime ?? 0;
    this.smithNum = job?.smithNum ?? 0;
    this.singleCost = job?.singleCost ?? '';
  }

  get state(): JobState {
    if (!this.endTime) return 'none';
    return this.getTime() > 0 ? 'running' : 'ready';
  }
  /** Whole seconds until the job ends. */
  getTime(): number {
    return Math.max(0, Math.ceil((this.endTime - TimeUtil.now()) / 1000));
  }
  /** How much of the job is done, from 0 to 1. */
  getProgress(): number {
    const whole = this.endTime - this.startTime;
    return whole > 0 ? clamp((TimeUtil.now() - this.startTime) / whole, 0, 1) : 0;
  }
  /** Ingots that finish the job now. */
  getFastPrice(): number {
    return Math.ceil(this.getTime() / 10);
  }

  /** The drawing is an item that the player keeps. */
  isHaveDrawing(): boolean {
    return canPay(this.smConfig.unlockCost);
  }
  isRealmReached(): boolean {
    return getInstance('LeadRealmService').getRealmLv() >= this.smConfig.realmLv;
  }
  getBaoDiRed(): boolean {
    return this.guaranteed >= pityNeeded();
  }
}
