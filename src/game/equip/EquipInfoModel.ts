import { idsIn } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { EquipInfo, Row } from '../../schema/types.ts';
import { AttributeRecord } from '../hero/power/attributes.ts';
import {
  type AttributeChange,
  type AttributeLine,
  type AttributePair,
  attributeFields,
  changeOf,
  cut,
  type FlatField,
  flatFieldOf,
  flatFields,
  isPercentType,
  lineOf,
} from './attributes.ts';
import { type ClassRow, classStepOf, type EquipRow, EquipSuitConfig, equipKind } from './tables.ts';

type AttributeRow = Readonly<Row<'equipAttributeConfig'>>;

const attributeRow = (id: number): AttributeRow | undefined => Table.get('equipAttributeConfig', id) ?? undefined;
const attributeRows = (ids: readonly number[]): AttributeRow[] => ids.flatMap((id) => attributeRow(id) ?? []);
const pairOf = ({ type, value }: AttributeRow): AttributePair => [type, value];
const totalOf = (type: number, pairs: readonly AttributePair[]): number =>
  pairs.reduce((sum, [own, value]) => (own === type ? sum + value : sum), 0);

/** One piece of equipment: the player's own, or one that is only looked at. Its attributes are its totals. */
export class EquipInfoModel extends AttributeRecord {
  id = 0;
  /** Its kind: a row of `equipConfig`. */
  equipId = 0;
  lv = 0;
  classLv = 0;
  is_lock = 0;
  suitId = 0;
  mainAttributeId = 0;
  minorAttIds: readonly number[] = [];
  washSuitId = 0;
  washMainAttributeId = 0;

  config: EquipRow | undefined;
  classConfig: ClassRow | undefined;
  /** Includes what the levels have added. */
  mainAttArr: AttributePair | undefined;
  minorAttArr: readonly AttributePair[] = [];
  /** What a wash has rolled, without what the levels add, until the player takes it over. */
  washMainAttArr: AttributePair | undefined;
  washMinorAttArr: readonly AttributePair[] = [];
  power = 0;

  constructor(record: EquipInfo) {
    super();
    this.init(record);
  }

  /** The slot, 1 to 6. */
  get type(): number {
    return this.config?.type ?? 0;
  }
  /** The realm level that wearing it takes. */
  get needLv(): number {
    return this.config?.needLv ?? 0;
  }
  get quality(): number {
    return this.config?.quality ?? 0;
  }
  get equipType(): number {
    return this.config?.equipType ?? 0;
  }
  get name(): string {
    return this.config?.name ?? '';
  }
  get icon(): string {
    return this.config?.icon ?? '';
  }
  get isDivine(): boolean {
    return this.equipType === equipKind.divine;
  }
  /** 1 while one of the player's heroes wears it. For many pieces at once, ask `wornIds`. */
  get is_dress(): number {
    const isOwn = getInstance('EquipService').getById(this.id) === this;
    return isOwn && getInstance('HeroService').getEquipIdByHero(this.id) ? 1 : 0;
  }

  /** Becomes what the server says, also another kind after a class-up. */
  init(record: EquipInfo): void {
    const { id, equipId, lv, classLv, suitId, mainAttributeId, washSuitId, washMainAttributeId } = record;
    Object.assign(this, { id, equipId, lv, classLv, suitId, mainAttributeId, washSuitId, washMainAttributeId });
    this.is_lock = record.isLock;
    this.minorAttIds = idsIn(record.minorAttributeIds);
    this.config = Table.get('equipConfig', equipId) ?? undefined;
    this.classConfig = classStepOf(equipId);

    const [main, washed] = [attributeRow(mainAttributeId), attributeRow(washMainAttributeId)];
    this.mainAttArr = main && this.#grown(pairOf(main));
    this.minorAttArr = attributeRows(this.minorAttIds).map(pairOf);
    this.washMainAttArr = washed && pairOf(washed);
    this.washMinorAttArr = washed ? attributeRows(idsIn(record.washMinorAttributeIds)).map(pairOf) : [];
    this.#initAtt();
  }

  /** The sum of the main and minor attributes of a type. */
  getAttTypeNum(type: number): number {
    return totalOf(type, this.mainAttArr ? [this.mainAttArr, ...this.minorAttArr] : this.minorAttArr);
  }
  /** The step from its level to the next. */
  getLvConfig(): Readonly<Row<'equipLvCostConfig'>> | undefined {
    const { lv, type, classLv, quality } = this;
    return Table.findArrByObj('equipLvCostConfig', { lv, type, classLv, quality })[0];
  }
  /** The badge of its suit. */
  getAttImg(): string {
    return EquipSuitConfig.getBadge(this.suitId);
  }

  getMainAttArr(): AttributeLine {
    return lineOf(this.mainAttArr ?? [0, 0]);
  }
  /** What its levels have added to the main attribute. */
  getMainGain(): AttributeLine {
    const [type] = this.mainAttArr ?? [0];
    return lineOf([type, this.lv * this.#perLevel(type)]);
  }
  getMinorArrArr(): AttributeLine[] {
    return this.minorAttArr.map(lineOf);
  }
  /** The main attribute that a wash has rolled, at the piece's level. */
  getMainAttArr1(): AttributeLine | undefined {
    return this.washMainAttArr && lineOf(this.#grown(this.washMainAttArr));
  }
  /** The minor attributes that a wash has rolled. */
  getMinorArrArr1(): AttributeLine[] {
    return this.washMinorAttArr.map(lineOf);
  }

  /** The main attribute now and one level higher. */
  getLvMainAtt(): AttributeChange {
    const [type, value] = this.mainAttArr ?? [0, 0];
    return changeOf(type, value, value + this.#perLevel(type));
  }
  /** The main attribute now and after a class-up; 0 at the top class. */
  getClassMainAtt(): AttributeChange {
    const [type, value] = this.mainAttArr ?? [0, 0];
    const next = attributeRow(attributeRow(this.mainAttributeId)?.nextId ?? 0);
    return changeOf(type, value, next && this.#growth ? next.value + cut(this.#perLevel(next.type) * this.lv) : 0);
  }
  /** The minor attributes now and after a class-up, summed by type. */
  getClassMinorArr(): AttributeChange[] {
    const next = attributeRows(attributeRows(this.minorAttIds).map(({ nextId }) => nextId)).map(pairOf);
    const types = [...new Set(this.minorAttArr.map(([type]) => type))].sort((one, other) => one - other);
    return types.map((type) => changeOf(type, totalOf(type, this.minorAttArr), totalOf(type, next)));
  }
  /** Compares the attributes with those that the piece had before a level-up. */
  getTipLvArr(oldMain: AttributePair | undefined, oldMinors: readonly AttributePair[]): AttributeChange[] {
    const [mainType, mainValue] = oldMain ?? [0, 0];
    const unmatched = [...oldMinors];
    const minors = this.minorAttArr.map(([type, value]) => {
      const index = unmatched.findIndex(([old]) => old === type);
      const [before] = index < 0 ? [] : unmatched.splice(index, 1);
      return changeOf(type, before?.[1] ?? 0, value);
    });
    return [changeOf(mainType, mainValue, this.mainAttArr?.[1] ?? 0), ...minors];
  }

  get #growth(): Readonly<Record<FlatField, number>> | undefined {
    return Table.findArrByObj('equipLvConfig', { equipId: this.equipId })[0];
  }
  /** What a level adds to a main attribute. A percentage doesn't grow; the attribute that it raises does. */
  #perLevel(type: number): number {
    const field = flatFields[type - 1];
    return (field && this.#growth?.[field]) || 0;
  }
  #grown([type, value]: AttributePair): AttributePair {
    return [type, value + this.lv * this.#perLevel(type)];
  }

  #initAtt(): void {
    for (const [i, field] of attributeFields.entries()) this[field] = this.getAttTypeNum(i + 1);
    const [mainType = 0] = this.mainAttArr ?? [];
    const raised = isPercentType(mainType) ? flatFieldOf(mainType) : undefined;
    if (raised) this[raised] += this.lv * (this.#growth?.[raised] ?? 0);
    const { hpPercent: hp, atkPercent: atk, defPercent: def, spPercent: sp } = this;
    const percent: Partial<Record<FlatField, number>> = { hp, atk, def, sp };
    for (const field of flatFields) this[field] = cut(this[field] * (1 + (percent[field] ?? 0) / 100));
    this.power = getInstance('PowerUtil').getPower(this);
  }
}
