import { clamp } from '../../core/clamp.ts';
import { isGiven, ParseData } from '../../core/parse.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { isTopRow, type RowChain, rowChain, unlockedAt } from '../../game/common/rowChain.ts';
import { type AttributeRecord, addProperty, getInitPercentage, powStrs } from '../../game/hero/power/attributes.ts';
import type { Row, Totem } from '../../schema/types.ts';
import { getAttInfo, shownAs, type TotemAttribute } from './attributes.ts';

export type TotemRow = Readonly<Row<'totemConfig'>>;
export type TalentRow = Readonly<Row<'talentConfig'>>;
type StarRow = Readonly<Row<'totemStarConfig'>>;
type Kind = Pick<TotemRow, 'quality' | 'type'>;

/** What totems give to every hero. */
export interface TotemShare {
  attr: AttributeRecord;
  totemTalentIds: number[];
}

export const totemRow = (id: number): TotemRow | undefined => Table.findArrByObj('totemConfig', { id })[0];
export const talentRow = (id: number): TalentRow | undefined => Table.findArrByObj('talentConfig', { id })[0];

const levelsOf = ({ quality, type }: Kind): RowChain<Readonly<Row<'totemLvConfig'>>> =>
  rowChain('totemLvConfig', { quality, type });
const starsOf = ({ quality, type }: Kind): readonly StarRow[] =>
  Table.findArrByObj('totemStarConfig', { quality, type });
/** The highest star that a totem can reach. */
export const topStarOf = (row: Kind): number => starsOf(row).find(isTopRow)?.starLv ?? 0;

/** The last number of a cost in the totem's own fragments: a chance of 100%. */
const WHOLE_CHANCE = 10_000;

/** A totem that the player owns. */
export class TotemInfo {
  readonly totemId: number;
  totemLv: number;
  totemStar: number;

  constructor({ totemId, totemLv, totemStar }: Totem) {
    this.totemId = totemId;
    this.totemLv = totemLv;
    this.totemStar = totemStar;
  }

  // ---- rows

  getConfig(): TotemRow | undefined {
    return totemRow(this.totemId);
  }
  getLvConfig(): Readonly<Row<'totemLvConfig'>> | null {
    const config = this.getConfig();
    return config ? levelsOf(config).at(this.totemLv) : null;
  }
  getStarConfig(star = this.totemStar): StarRow | null {
    const config = this.getConfig();
    return (config && starsOf(config).find(({ starLv }) => starLv === star)) ?? null;
  }
  getMaxStar(): number {
    const config = this.getConfig();
    return config ? topStarOf(config) : 0;
  }

  // ---- talents

  getTalentByLv(): number[] | null {
    const config = this.getConfig();
    return config ? unlockedAt(config.lvTalent, this.totemLv) : null;
  }
  getTalentByStar(): number[] | null {
    const config = this.getConfig();
    return config ? unlockedAt(config.starTalent, this.totemStar) : null;
  }
  getTalentHByStar(): number {
    return this.getTalentByStar()?.at(-1) ?? -1;
  }
  getCurrTalent(): number[] {
    return [...(this.getTalentByLv() ?? []), ...(this.getTalentByStar() ?? [])];
  }
  /** The first star talent, also while it is locked. */
  getTalentLByStar(): number {
    return ParseData(this.getConfig()?.starTalent)[0]?.[1] ?? -1;
  }
  /** The talent that the present star has unlocked, and the one before it; null if this star unlocks none. */
  getCurrStarTalent(): { last: TalentRow | null; curr: TalentRow | null } | null {
    const pairs = ParseData(this.getConfig()?.starTalent);
    const index = pairs.findIndex(([star]) => star === this.totemStar);
    const at = (place: number) => talentRow(pairs[place]?.[1] ?? 0) ?? null;
    return index < 0 ? null : { last: at(index - 1), curr: at(index) };
  }

  // ---- the star talent that grows with a counter of the player's deeds

  /** How many steps of the counter count at most. */
  getAttMaxByStar(star = this.totemStar): number {
    const config = this.getConfig();
    if (!config) return 0;
    return config.conditionType ? (unlockedAt(config.max, star).at(-1) ?? 0) : Number(config.max) || 0;
  }
  /** How many times the talent counts: at most once until a star has brought the first cap. */
  get multiple(): number {
    const { conditionType = 0, conditionNum = 0 } = this.getConfig() ?? {};
    if (!conditionType) return 0;
    const steps = getInstance2('TotemService').getNumByType(conditionType, conditionNum);
    return clamp(Math.floor(steps), 0, this.getAttMaxByStar() || 1);
  }
  /** The attributes of the highest star talent, times the steps of the counter. */
  totemAddAttCalcu(): AttributeRecord | null {
    const { multiple } = this;
    const talent = multiple > 0 ? talentRow(this.getTalentHByStar()) : undefined;
    if (!talent) return null;
    const sum = getInitPercentage();
    for (const key of powStrs) sum[key] = (talent[key] ?? 0) * multiple;
    return sum;
  }

  // ---- attributes

  #sumOf(...rows: Parameters<typeof addProperty>[1][]): AttributeRecord {
    return rows.reduce<AttributeRecord>((sum, row) => addProperty(sum, row), getInitPercentage());
  }
  /** The talents that count once. Star talents of a totem with a counter are missing: `totemAddAttCalcu` adds them. */
  get #talentIds(): number[] {
    return this.getConfig()?.conditionType ? (this.getTalentByLv() ?? []) : this.getCurrTalent();
  }
  getTotemAtt(): TotemShare | null {
    const config = this.getConfig();
    if (!config) return null;
    const { attr, totemTalentIds } = this.getEWaiAtt();
    return { attr: addProperty(attr, config), totemTalentIds };
  }
  /** What level, star and talents add to the attributes that every totem of this kind has. */
  getEWaiAtt(): TotemShare {
    const attr = this.#sumOf(this.getLvConfig(), this.getStarConfig(), this.totemAddAttCalcu());
    return { attr, totemTalentIds: this.#talentIds };
  }
  getPingFen(): number {
    return getInstance('PowerUtil').getScore(this.#sumOf(this.getConfig(), this.getLvConfig(), this.getStarConfig()));
  }
  getJiHuoAttShow(): TotemAttribute[] {
    return getAttInfo(this.#sumOf(this.getConfig(), this.getLvConfig(), this.getStarConfig()));
  }
  /** The totem's attributes at a star. Those that it gets from a level or a star alone aren't listed. */
  getstarAttShow(star = this.totemStar): TotemAttribute[] {
    const [config, level, starRow] = [this.getConfig(), this.getLvConfig(), this.getStarConfig(star)];
    if (!config || !level || !starRow) return [];
    const added = [...getAttInfo(level), ...getAttInfo(starRow)];
    return getAttInfo(config, shownAs.change).map((entry) => ({
      ...entry,
      val: added.filter(({ id }) => id === entry.id).reduce((sum, { val }) => sum + val, entry.val),
    }));
  }

  /** The totem as it will be so many levels or stars later; undefined beyond the highest. */
  after({ levels = 0, stars = 0 }): TotemInfo | undefined {
    const { totemId, totemLv, totemStar } = this;
    const next = new TotemInfo({ totemId, totemLv: totemLv + levels, totemStar: totemStar + stars });
    return next.getLvConfig() && next.getStarConfig() ? next : undefined;
  }

  // ---- costs

  /** The cost of the next level; "" at the highest. */
  getUpLvCost(): string {
    const row = this.getLvConfig();
    return row && !isTopRow(row) ? row.cost : '';
  }
  getUpStarCost(): string {
    const [config, row] = [this.getConfig(), this.getStarConfig()];
    if (!config || !row || isTopRow(row)) return '';
    const own = row.costProp > 0 ? [`${config.starCost}:${row.costProp}:${WHOLE_CHANCE}`] : [];
    return [...own, ...(isGiven(row.cost) ? [row.cost] : [])].join('#');
  }
}
