import { fromTables } from '../../../core/fromTables.ts';
import { ParseData, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { canPay } from '../../common/cost.ts';
import { isTopRow, type RowChain, rowChain } from '../../common/rowChain.ts';
import { type Attributes, addProperty, noAttributes } from '../../hero/power/attributes.ts';
import type { SkillRow } from '../../hero/SkillConfig.ts';
import type { SkillTipRow } from '../../hero/service/tipData.ts';
import { attributeKind, type BonusLine, bonusLines, getAttTxt, isMain } from './attributes.ts';

export type BeastRow = Readonly<Row<'factionBossConfig'>>;
export type BeastLevelRow = Readonly<Row<'factionBossLvConfig'>>;
export type RealmRow = Readonly<Row<'factionBossAddConfig'>>;

const beastStage = { locked: 0, unlocked: 1 } as const;

/** What has to happen before a beast can be unlocked. */
export const unlockType = { none: 0, recharged: 1, purchase: 2 } as const;

export interface Unlock {
  type: number;
  txt: string;
  /** The amount to be recharged, or the row of `topUpConfig` that is bought. */
  need: number;
  cost: string;
  isMoneyCanUnlock: boolean;
  isPropCanUnlock: boolean;
}

export interface LevelProgress {
  currExp: number;
  /** 0 on the last level. */
  needExp: number;
  nextExp: number;
  /** The cost of one feeding. */
  cost: string;
}

/** "0" stands for no cost. */
export const isFree = (cost: string): boolean => cost === '0';
const UNCONDITIONAL = '-1';

export const levelsOf = fromTables(
  (factionId: number): RowChain<BeastLevelRow> => rowChain('factionBossLvConfig', { factionId }),
);

/** Gives a beast the fields of its level's row. */
const LevelColumns = class {} as new () => Row<'factionBossLvConfig'>;

/** A beast of the guild. `exp` is all the experience that it has, and not that at which its level begins. */
export class GuildDogzInfo extends LevelColumns {
  readonly config: BeastRow;
  stage: number;
  lastPower = 0;
  /** The level that the player's own combat power was last computed with. */
  lastLv: number;

  constructor(row: BeastLevelRow, config: BeastRow, state: { bossLv: number; bossExp: number } | undefined) {
    super();
    Object.assign(this, row);
    this.config = config;
    this.stage = state || (isFree(config.cost) && config.taskCondition === UNCONDITIONAL) ? 1 : 0;
    this.lv = state?.bossLv ?? 0;
    this.exp = state?.bossExp ?? 0;
    this.lastLv = this.lv;
    this.getPower(false);
  }

  get isUnlocked(): boolean {
    return this.stage === beastStage.unlocked;
  }

  /** Takes over the attributes and the price of another level. */
  setAtt(row: BeastLevelRow): void {
    const { exp, lv } = this;
    Object.assign(this, row, { exp, lv });
  }

  // ---- unlocking

  /** What unlocking the beast takes; undefined if the price tier that has to be bought doesn't exist. */
  getUnlockTxt(): Unlock | undefined {
    const { cost, taskCondition } = this.config;
    const open: Unlock = { type: 0, txt: '', need: 0, cost, isMoneyCanUnlock: true, isPropCanUnlock: true };
    if (this.isUnlocked) return open;
    const isPropCanUnlock = canPay(cost);
    if (taskCondition === UNCONDITIONAL) return { ...open, isPropCanUnlock };
    const [type = 0, need = 0] = ParseData1(taskCondition, ':');
    if (type === unlockType.recharged) {
      const paid = getInstance('Pay').getPayTotalNum();
      return { ...open, type, need, txt: `${paid}/${need}`, isMoneyCanUnlock: paid >= need, isPropCanUnlock };
    }
    if (type !== unlockType.purchase) return open;
    const tier = Table.get('topUpConfig', need);
    return tier
      ? { ...open, type, need, txt: String(tier.price), isMoneyCanUnlock: false, isPropCanUnlock: false }
      : undefined;
  }

  // ---- levels

  getUpLvCost(): LevelProgress | null {
    const levels = levelsOf(this.factionId);
    const row = levels.at(this.lv);
    if (!row) return null;
    const { exp, cost } = row;
    if (isTopRow(row)) return { currExp: this.exp, needExp: 0, nextExp: this.exp, cost };
    const next = levels.rows.find(({ id }) => id === row.nextId);
    return next ? { currExp: this.exp - exp, needExp: next.exp - exp, nextExp: next.exp, cost } : null;
  }

  getPower(isShow = true): number {
    const power = getInstance('PowerUtil').getPower(this);
    getInstance('PowerView').guildDogzPowerRefresh(power, this.lastPower, isShow);
    this.lastPower = power;
    return power;
  }

  /** The main attributes, or with `attributeKind.raised` those that the next level raises; at the top, the last one. */
  getAttShow(kind: number): [name: string, now: number, gain: number][] {
    const levels = levelsOf(this.factionId);
    const row = levels.at(this.lv);
    if (!row) return [];
    const isTop = isTopRow(row);
    const beside = levels.rows.find(({ id }) => id === (isTop ? row.id - 1 : row.nextId));
    if (!beside) return [];
    const [before, after] = isTop ? [beside, row] : [row, beside];
    return [...getAttTxt()]
      .filter(([key]) => (kind === attributeKind.main ? isMain(key) : after[key] > before[key]))
      .map(([key, name]) => [name, row[key], isTop ? 0 : after[key] - before[key]]);
  }

  // ---- skills

  getSkills(): SkillRow[] {
    return ParseData(this.config.skillId).flatMap(
      ([skillId = 0]) => Table.findArrByObj('skillConfig', { skillId })[0] ?? [],
    );
  }
  getSkillsShow(): SkillTipRow[] {
    return this.getSkills().map((skill, i) => ({ type: 1, id: i + 1, skill, heroId: this.config.id, isConfig: false }));
  }

  // ---- realms

  /** The highest realm that the beast's level reaches. */
  getCurrAtt(rows: readonly RealmRow[]): RealmRow | null {
    return rows.filter(({ lv }) => lv <= this.lv).at(-1) ?? null;
  }
  getJingjie(): { totle: { lv: number; name: string }[]; curr: string; currId: number } | undefined {
    const rows = this.realms;
    const current = this.getCurrAtt(rows);
    return current
      ? { totle: rows.map(({ lv, name }) => ({ lv, name })), curr: current.name, currId: current.id }
      : undefined;
  }
  get realms(): readonly RealmRow[] {
    return Table.findArrByObj('factionBossAddConfig', { factionId: this.config.id });
  }

  /** Adds what the beast's realm gives to the members of the guild. */
  getBonus(sum: Attributes = noAttributes()): Attributes {
    return this.isUnlocked ? addProperty(sum, this.getCurrAtt(this.realms)) : sum;
  }
  getBonusInfo(): BonusLine[] {
    return bonusLines(this.getBonus());
  }
}
