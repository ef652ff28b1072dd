import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { canPay } from '../../common/cost.ts';
import { type Bonuses, sumBonuses } from '../bonuses.ts';
import { type Condition, conditionsOf } from './conditions.ts';
import { freshPower, gainOf, type TalentRow, talentBonus } from './formulas.ts';

export type MethodRow = Readonly<Row<'xinfaConfig'>>;
export type LevelRow = Readonly<Row<'xinfaAddConfig'>>;

export const methodState = { active: 1, comprehending: 2, locked: 3, ready: 4 } as const;
type State = (typeof methodState)[keyof typeof methodState];

export interface Talent {
  /** The level that brings the talent, and the tier of that level. */
  lv: number;
  num: number;
  talentInfo: TalentRow | null;
}

/** A method of cultivation, and how far the player has come with it. */
export class LeadingRoleInfo {
  readonly config: MethodRow;
  /** The rows of the method's levels, the lowest first. */
  readonly levels: readonly LevelRow[];
  readonly topRoleArr: readonly Talent[];

  nowLv = 0;
  /** Whether the method is comprehended: then it can be practised, and its bonuses count. */
  isActive = false;
  /** When the running comprehension ends, in ms of the server's clock; 0: none is running. */
  readEnd = 0;

  constructor(config: MethodRow, levels: readonly LevelRow[]) {
    this.config = config;
    this.levels = levels;
    this.topRoleArr = ParseData(config.progressTalent).flatMap(([lv = 0, id]) =>
      id ? [{ lv, num: this.getDataByLv(lv)?.tier ?? 1, talentInfo: Table.get('talentConfig', id) }] : [],
    );
  }

  get id(): number {
    return this.config.id;
  }
  get activationlist(): Condition[] {
    return conditionsOf(this.config.need);
  }
  get isActivation(): State {
    if (this.isActive) return methodState.active;
    if (this.readEnd) return methodState.comprehending;
    const isReady = this.activationlist.every(({ isGet }) => isGet) && canPay(this.config.cost);
    return isReady ? methodState.ready : methodState.locked;
  }

  // ---- levels and tiers

  getDataByLv(lv = this.nowLv): LevelRow | undefined {
    return this.levels.find((row) => row.lv === lv);
  }
  getRoleBuildArrByTier(tier: number): LevelRow[] {
    return this.levels.filter((row) => row.tier === tier);
  }
  /** The next level to practise; undefined after the last. */
  get next(): LevelRow | undefined {
    const nextId = this.getDataByLv()?.nextId;
    return this.levels.find(({ id }) => id === nextId);
  }
  get alltier(): number {
    return this.levels.at(-1)?.tier ?? 0;
  }
  get nowtier(): number {
    return this.next?.tier ?? this.alltier;
  }
  get isAlltryOver(): boolean {
    return this.isActive && this.nowLv === this.levels.at(-1)?.lv;
  }
  isTierOver(tier: number): boolean {
    return tier < this.nowtier || this.isAlltryOver;
  }
  /** Whether a level is a breakthrough, which the last one of each tier is. */
  isBreakthrough(row: LevelRow): boolean {
    return row === this.getRoleBuildArrByTier(row.tier).at(-1);
  }
  gainAt(row: LevelRow): Bonuses {
    return gainOf(row, this.levels[this.levels.indexOf(row) - 1]);
  }

  // ---- bonuses

  /** The talent that the player works towards in a tier. */
  talentAhead(tier: number): Talent | undefined {
    return this.topRoleArr.find(({ num }) => num >= tier);
  }
  /** The bonuses of the present level and of finished tiers' talents. Before comprehension, those that it brings. */
  get allAttribute(): Bonuses {
    const talents = this.topRoleArr.flatMap(({ num, talentInfo }) => (this.isTierOver(num) && talentInfo) || []);
    return sumBonuses([this.getDataByLv() ?? {}, talentBonus(talents)]);
  }
  get power(): number {
    const settingOf = (name: string) => getInstance('GameConfigControl').getValToNum(name);
    const ofTalents = this.topRoleArr
      .filter(({ lv }) => lv <= this.nowLv)
      .reduce((sum, { talentInfo }) => sum + freshPower(talentInfo ?? {}, settingOf), 0);
    return Math.floor(freshPower(this.getDataByLv() ?? {}, settingOf)) + Math.floor(ofTalents);
  }
}
