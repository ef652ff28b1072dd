import { fromTables } from '../../../core/fromTables.ts';
import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { canPay, totalOf } from '../../common/cost.ts';
import { HeroConfig, type LvCostRow } from '../HeroConfig.ts';
import { TOP } from '../limits.ts';
import { HeroSkills } from './HeroSkills.ts';

export const upType = { topLevel: 1, needsStar: 2, needsBreak: 3, oneLevel: 4, someLevels: 5 } as const;

/** What a tap on the level-up button does. */
export interface UpCost {
  type: (typeof upType)[keyof typeof upType];
  /** The label of the button. */
  text: string;
  cost: string;
  /** The levels that one request gains. */
  maxNum: number;
}

/** The next level needs `num` heroes of level `lv`; both are 0 if it needs none. */
export interface LevelCondition {
  lv: number;
  num: number;
}

const MOST_LEVELS_AT_ONCE = 5;

function conditionOf(row: LvCostRow | null): LevelCondition {
  const [lv, num] = ParseData1(row?.needLv, ':');
  return lv && num ? { lv, num } : { lv: 0, num: 0 };
}
const isMet = ({ lv, num }: LevelCondition): boolean => getInstance('HeroService').getHeroNumByLv(lv, num) >= num;

/** The levels of a quality that need more stars than any level before them. */
const starGates = fromTables((quality: number) => {
  const gates: LvCostRow[] = [];
  for (const row of Table.findArrByObj('heroLvCostConfig', { quality })) {
    if (row.starLv > (gates.at(-1)?.starLv ?? 0)) gates.push(row);
  }
  return gates;
});

/** The price of several levels, with each item once. */
function priceOf(rows: readonly LvCostRow[]): string {
  const costs = rows.map(({ heroCost }) => heroCost).filter(isGiven);
  if (costs.length < 2) return costs[0] ?? '';
  return totalOf(costs.join('#'));
}

/** The layer of `HeroInfo` that knows how far his level can rise, and at what price. */
export class HeroLevels extends HeroSkills {
  getLvCost(quality = this.getQuality(), lv = this.getLv()): LvCostRow | null {
    return HeroConfig.getLvCost(quality, lv);
  }
  /** The level at which more stars are needed; 0: nowhere. */
  getNextLv(quality: number, starLv: number): number {
    return starGates(quality).find((row) => row.starLv > starLv)?.lv ?? 0;
  }
  /** The highest level that he can reach with his stars and breakthroughs. */
  getMaxLv(): number {
    const row = this.getLvCost();
    if (row?.nextId === TOP) return row.lv;
    const breakCap = this.getBreakConfig()?.heroLv ?? 0;
    return Math.min(this.#starGate() || breakCap, breakCap);
  }
  /** The highest level that his stars allow, without regard to breakthroughs. */
  getShowMaxLv(): number {
    const row = this.getLvCost();
    return row?.nextId === TOP ? row.lv : this.#starGate() || HeroConfig.getHeroMaxLv(this.getQuality());
  }
  #starGate(): number {
    return this.getNextLv(this.getQuality(), this.heroStar);
  }

  getUpLvLimit(): LevelCondition {
    return conditionOf(this.getLvCost());
  }
  /** The condition of his next level, unless it is met. */
  getIsSatisfyUpNeed(): LevelCondition {
    const condition = this.getUpLvLimit();
    return isMet(condition) ? { lv: 0, num: 0 } : condition;
  }

  /** With `mostLevels` 1, the price is that of the next level alone. */
  getUpCost(mostLevels = MOST_LEVELS_AT_ONCE): UpCost | null {
    const row = this.getLvCost();
    if (!row) return null;
    if (row.lv >= this.getMaxLv()) return this.#atCap(row);
    const rows = this.#levelsFrom(row, mostLevels);
    const [cost, maxNum] = [priceOf(rows), rows.length];
    if (maxNum === 1) return { type: upType.oneLevel, text: T.SHENGJI, cost, maxNum };
    return { type: upType.someLevels, text: fillIn(T.HERO_UPLV_LEVELS, [maxNum]), cost, maxNum };
  }
  #atCap({ lv, nextId }: LvCostRow): UpCost {
    const stage = this.getBreakConfig();
    if (nextId !== TOP && stage && stage.nextId !== TOP && lv >= stage.heroLv) {
      return { type: upType.needsBreak, text: T.HERO_UPLV_LAB3, cost: stage.cost, maxNum: 0 };
    }
    const gate = this.#starGate();
    if (nextId !== TOP && gate && lv >= gate) {
      return { type: upType.needsStar, text: T.HERO_UPLV_TO_STARS, cost: '', maxNum: 0 };
    }
    return { type: upType.topLevel, text: T.MAX_LV, cost: '', maxNum: 0 };
  }
  /** The rows of the levels to gain at once: the first in any case, and then those that the player can have now. */
  #levelsFrom(first: LvCostRow, most: number): LvCostRow[] {
    const rows = [first];
    if (most === 1) return rows;
    const end = Math.min(first.lv + most, this.getMaxLv());
    for (let lv = first.lv + 1; lv < end; lv++) {
      const row = this.getLvCost(first.quality, lv);
      if (!row || row.nextId === TOP || !isMet(conditionOf(row)) || !canPay(priceOf([...rows, row]))) break;
      rows.push(row);
    }
    return rows;
  }
}
