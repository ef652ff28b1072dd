import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row, UserChildrenInfo } from '../../../schema/types.ts';
import { canAfford } from '../../common/cost.ts';
import { refuse } from '../../common/refuse.ts';
import { AttributeRecord, addProperty, getInitPercentage } from '../../hero/power/attributes.ts';
import { type ChildRow, levelsOf, starsOf, type TalentRow, talentsOf } from './tables.ts';

const TIP = { levelCost: 21, starCost: 50 } as const;

type Growth = Pick<UserChildrenInfo, 'childrenId'> & Partial<UserChildrenInfo>;

/** A child. Made from its id alone, it has level 1, no stars and no equipment. */
export class ZiNvInfoModule extends AttributeRecord {
  readonly children_id: number;
  readonly config: ChildRow | null;
  lv: number;
  star: number;
  /** The equipment in the child's six slots; 0: none. */
  equipIds: readonly number[] = [];
  power = 0;

  constructor(record: Growth) {
    super();
    this.children_id = record.childrenId;
    this.config = Table.get('childrenConfig', record.childrenId);
    this.lv = record.childrenLv ?? 1;
    this.star = record.childrenStar ?? 0;
    this.changeZiNvEquip(record);
  }

  get name(): string {
    return this.config?.name ?? '';
  }
  get icon(): string {
    return this.config?.icon ?? '';
  }
  get quality(): number {
    return this.config?.quality ?? 1;
  }

  changeZiNvEquip(record: Growth): void {
    this.equipIds = ([1, 2, 3, 4, 5, 6] as const).map((slot) => record[`childrenEquip${slot}`] ?? 0);
    this.refresh();
  }

  // ---- attributes

  getLvConfig(lv = this.lv): Readonly<Row<'childrenLvConfig'>> | null {
    return levelsOf(this.quality).at(lv);
  }
  getStarCon(star = this.star): Readonly<Row<'childrenStarConfig'>> | null {
    return starsOf(this.quality).at(star);
  }
  /** The child's attributes without equipment, as they would be after so many more levels or stars. */
  attributesAfter({ levels = 0, stars = 0 } = {}): AttributeRecord {
    const rows = [this.config, this.getLvConfig(this.lv + levels), this.getStarCon(this.star + stars)];
    return rows.reduce<AttributeRecord>((sum, row) => addProperty(sum, row), getInitPercentage());
  }
  refresh(): void {
    const equipment = getInstance('PublicGame2Fun');
    const worn = this.equipIds.map((id) => equipment.getZiNvEquipById(id)?.config);
    const total = this.attributesAfter();
    for (const bonus of [...worn, ...equipment.getZiNvSuitAtt(this)]) addProperty(total, bonus);
    Object.assign(this, total);
    this.power = getInstance('PowerUtil').getScore(total);
  }

  // ---- talents

  /** The unlocked talents. */
  talentData(): TalentRow[] {
    return talentsOf(this.config).flatMap(({ star, talent }) => (star <= this.star ? [talent] : []));
  }
  /** The last talent that a star has unlocked, or else the first one. */
  getTalent(star = this.star): TalentRow | null {
    const talents = talentsOf(this.config);
    return (talents.findLast((it) => it.star <= star) ?? talents[0])?.talent ?? null;
  }

  // ---- raising

  /** The cost of the next level; "" at the top. */
  getLvByExp(): string {
    return levelsOf(this.quality).step(this.lv)?.cost ?? '';
  }
  /** The cost of the next star; "" at the top. */
  get starCost(): string {
    const row = starsOf(this.quality).step(this.star);
    return row && this.config ? `${this.config.starCost}:${row.cost}` : '';
  }
  /** Tells the player which level the next star needs; "" if the child has it. */
  get starHint(): string {
    const needLv = starsOf(this.quality).step(this.star)?.needLv ?? 0;
    return this.lv < needLv ? `${T.ZINV4}${needLv}${T.JI}` : '';
  }

  isUpLv(isTips = false): boolean {
    const cost = this.getLvByExp();
    return cost ? canAfford(cost, isTips, TIP.levelCost) : refuse(isTips, T.MAX_LV);
  }
  isStar(isTip = false): boolean {
    const { starCost, starHint } = this;
    if (!starCost) return refuse(isTip, T.ZINV + T.YIMANXING);
    return starHint ? refuse(isTip, starHint) : canAfford(starCost, isTip, TIP.starCost);
  }
}
