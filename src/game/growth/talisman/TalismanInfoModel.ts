/*
 * Holds the state of one talisman and works out its attributes, its score and whether it can be
 * raised. A server record goes through `init`, which sets the levels, looks up talents and skill
 * and ends in `initAtt`. Later records can take the same path, so the object stays the same while
 * its values change. The checks for level, star and talent combine the next step of a table with
 * what the player can pay, and give the reason for a refusal if `isTip` is set.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row, UserTalismanInfo } from '../../../schema/types.ts';
import { canAfford } from '../../common/cost.ts';
import { refuse } from '../../common/refuse.ts';
import { unlockedAt } from '../../common/rowChain.ts';
import { AttributeRecord, type Attributes, addProperty, noAttributes } from '../../hero/power/attributes.ts';
import { levelsOf, skillAt, starsOf, type TalismanRow, talentLevelsOf } from './tables.ts';

const TIP = {
  topLevel: 47,
  levelCost: 48,
  topStar: 49,
  starCost: 50,
  topTalent: 51,
  talentCost: 52,
  lowLevel: 221,
} as const;

/** A talisman of the player, or of a rival. */
export class TalismanInfoModel extends AttributeRecord {
  readonly talisman_id: number;
  readonly config: TalismanRow | null;
  readonly quality: number;
  talisman_lv = 1;
  talisman_star = 0;
  talisman_talent_lv = 0;
  /** The talents that are unlocked. */
  talentArr: readonly Readonly<Row<'talentConfig'>>[] = [];
  /** The skill that the talisman lends to the lead character: a row of `skillConfig`. */
  talisman_skill = 0;
  power = 0;

  constructor(record: UserTalismanInfo) {
    super();
    this.talisman_id = record.talismanId;
    this.config = Table.get('talismanConfig', record.talismanId);
    this.quality = this.config?.quality ?? 0;
    // Needs `config` and `quality` to be set already: the first supplies talents and skill, the
    // second selects the tables of levels, stars and talent levels.
    this.init(record);
  }

  init({ talismanLv, talismanStar, talismanTalentLv }: UserTalismanInfo): void {
    if (!this.config) return;
    this.talisman_lv = talismanLv;
    this.talisman_star = talismanStar;
    this.talisman_talent_lv = talismanTalentLv;
    this.talentArr = Table.findArr('talentConfig', 'id', unlockedAt(this.config.talent, talismanTalentLv));
    // Keeps the skill it had, 0 at first, when this number of stars gives none.
    this.talisman_skill = skillAt(this.config, talismanStar) ?? this.talisman_skill;
    this.initAtt();
  }

  getLvConfig(lv = this.talisman_lv): Readonly<Row<'talismanLvConfig'>> | null {
    return levelsOf(this.quality).at(lv);
  }
  getStarConfig(star = this.talisman_star): Readonly<Row<'talismanStarConfig'>> | null {
    return starsOf(this.quality).at(star);
  }
  getTalentConfig(lv = this.talisman_talent_lv): Readonly<Row<'talismanTalentLvConfig'>> | null {
    return talentLevelsOf(this.quality).at(lv);
  }

  /** The talisman's attributes, as they would be after so many more levels, stars or talent levels. */
  attributesAfter({ levels = 0, stars = 0, talents = 0 } = {}): Attributes {
    // Only the row of the level that is reached counts, not the rows below it. At level 4 with 2
    // stars and talent level 0, `{ levels: 1 }` adds up the base row, level row 5, star row 2 and
    // talent row 0.
    const rows = [
      this.config,
      this.getLvConfig(this.talisman_lv + levels),
      this.getStarConfig(this.talisman_star + stars),
      this.getTalentConfig(this.talisman_talent_lv + talents),
    ];
    return rows.reduce<Attributes>((sum, row) => addProperty(sum, row), noAttributes());
  }
  /** The four main attributes and their score. */
  initAtt(): void {
    // If one of the rows is missing, the former attributes and power stay, rather than being
    // replaced by a partial sum.
    if (!this.config || !this.getLvConfig() || !this.getStarConfig() || !this.getTalentConfig()) return;
    const { hp, atk, def, sp } = this.attributesAfter();
    Object.assign(this, { hp, atk, def, sp });
    this.power = getInstance('PowerUtil').getScore({ hp, atk, def, sp });
  }
  /**
   * Copies the whole sum, not just the four main attributes, and leaves `power` as it is.
   */
  refreshPower(): void {
    Object.assign(this, this.attributesAfter());
  }

  /** The cost of the next star; "" at the highest. */
  get starCost(): string {
    const row = starsOf(this.quality).step(this.talisman_star);
    // Appends the amount to what the talisman is paid with: a `starCost` of 5 and a step cost of
    // 20 give "5:20".
    return row && this.config ? `${this.config.starCost}:${row.cost}` : '';
  }

  isLv(isTip = false): boolean {
    const row = levelsOf(this.quality).step(this.talisman_lv);
    return row ? canAfford(row.cost, isTip, TIP.levelCost) : refuse(isTip, TIP.topLevel);
  }
  isStar(isTip = false): boolean {
    const cost = this.starCost;
    return cost ? canAfford(cost, isTip, TIP.starCost) : refuse(isTip, TIP.topStar);
  }
  isTalen(isTip = false): boolean {
    const row = talentLevelsOf(this.quality).step(this.talisman_talent_lv);
    if (!row) return refuse(isTip, TIP.topTalent);
    // Comes before the cost, so a talisman at level 15 that needs level 20 reports the level,
    // whether or not the player could pay.
    if (this.talisman_lv < row.needLv) return refuse(isTip, TIP.lowLevel, row.needLv);
    return canAfford(row.cost, isTip, TIP.talentCost);
  }
}

/** A talisman as it is when it has just been obtained. */
export const newTalisman = (talismanId: number): TalismanInfoModel =>
  new TalismanInfoModel({ talismanId, talismanLv: 1, talismanStar: 0, talismanTalentLv: 0 });
