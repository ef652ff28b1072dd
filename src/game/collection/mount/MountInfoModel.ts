/*
 * Holds the state of one mount and answers which steps of growth are open to it. `init` takes over
 * a server record and sums up attributes and power at once, so these fit the record until the
 * bonus of the skins changes; then `refreshPower` has to be called again. The checks for level,
 * star, blood and transformation change nothing: they look up the next row, test its conditions
 * and cost, and show a tip only when asked to. The service calls them before it sends a request
 * and also for the red dots.
 */
import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Mount, Row } from '../../../schema/types.ts';
import { canAfford } from '../../common/cost.ts';
import { refuse } from '../../common/refuse.ts';
import { isTopRow } from '../../common/rowChain.ts';
import {
  type AttributeRecord,
  addProperty,
  type Bonus,
  getInitPercentage,
  mainKeys,
} from '../../hero/power/attributes.ts';
import { getBloodConfig, getBloodPropty } from './bloods.ts';
import {
  type BloodRow,
  bloodLevelsOf,
  FIRST_STAGE,
  type FormRow,
  formOf,
  hxLevelsOf,
  idsOf,
  levelIn,
  levelsOf,
  type MountRow,
  skillAt,
  starsOf,
} from './tables.ts';

const TIP = {
  material: 48,
  starCost: 50,
  topStar: 72,
  topBlood: 73,
  bloodClosed: 74,
  topLevel: 86,
  typeCapped: 95,
  topType: 96,
  lastStage: 97,
  bloodMissing: 98,
  typeMissing: 99,
} as const;
/**
 * Pairs of type and level: types 1, 2 and 3, each at level 0.
 */
const NO_HX_LEVELS = '1:0#2:0#3:0';

export interface MountLook extends Pick<FormRow, 'icon' | 'action' | 'image' | 'name' | 'quality' | 'painting'> {
  isSkin: boolean;
}
/**
 * Stands in when a mount has no form for its stage.
 */
const NO_LOOK: MountLook = { icon: '', action: '', image: '', name: '', quality: 1, painting: '', isSkin: false };

/** A mount that the player owns, with the rules of its growth. */
export class MountInfoModel {
  readonly mountId: number;
  readonly config: MountRow | null;
  readonly quality: number;
  mountLv = 1;
  mountStar = 0;
  mountHxTypeLv = NO_HX_LEVELS;
  mountHxStage = FIRST_STAGE;
  /**
   * The ids of the active bloods; their levels are kept apart in `mountBloodLv`.
   */
  mountBlood = '';
  mountBloodLv = '';
  /** The mount's attributes, summed up from level, stars, bloods and all else; percentages aren't applied yet. */
  prop = getInitPercentage();
  /**
   * Stays 0 for a mount without a table row.
   */
  power = 0;

  constructor(record: Mount) {
    this.mountId = record.mountId;
    this.config = Table.get('mountConfig', record.mountId);
    this.quality = this.config?.quality ?? 0;
    this.init(record);
  }

  /**
   * Also called on a living model after each growth, so whoever holds the model sees the new
   * values.
   */
  init({ mountLv, mountStar, mountHxTypeLv, mountHxStage, mountBlood, mountBloodLv }: Mount): void {
    Object.assign(this, { mountLv, mountStar, mountHxStage, mountBlood, mountBloodLv });
    // An empty string becomes three types at level 0, so `#sum` still looks up a row for each.
    this.mountHxTypeLv = mountHxTypeLv || NO_HX_LEVELS;
    // Has to come last, because the sum reads the fields set above.
    this.refreshPower();
  }

  get isRidden(): boolean {
    return getInstance('MountService').ride_id === this.mountId;
  }
  get mountSkill(): Readonly<Row<'skillConfig'>> | null {
    return skillAt(this.config, this.mountStar);
  }

  // ---- attributes

  refreshPower(): void {
    if (!this.config) return;
    this.prop = this.#sum(0, 0);
    this.power = getInstance('PowerUtil').getScore(this.prop);
  }
  /** What the mount would give to every hero with so many more levels or stars, percentages applied. */
  attributesAfter({ levels = 0, stars = 0 } = {}): AttributeRecord {
    // The copy protects `prop`, which would otherwise lose its percentages in the loop below.
    const sum = levels || stars ? this.#sum(levels, stars) : { ...this.prop };
    for (const key of mainKeys) {
      // 200 with 15 percent becomes 200 * 115 / 100 = 230.
      sum[key] = (sum[key] * (sum[`${key}Percent`] + 100)) / 100;
      // Cleared, so that nobody who adds up the result applies the percentage twice.
      sum[`${key}Percent`] = 0;
    }
    return sum;
  }
  /**
   * Takes just the row of the level reached, not those below it, so a row has to hold the whole
   * bonus up to its level. The bonus of the skins goes into each mount's sum.
   */
  #sum(levels: number, stars: number): AttributeRecord {
    const parts: (Bonus | null)[] = [
      this.config,
      levelsOf(this.quality).at(this.mountLv + levels),
      starsOf(this.mountId).at(this.mountStar + stars),
      getBloodPropty(this.mountBloodLv),
      ...ParseData(this.mountHxTypeLv).map(([type = 0, lv = 0]) => hxLevelsOf(this.mountId, type).at(lv)),
      getInstance('MountSkinService').nowAddConfig,
    ];
    return parts.reduce<AttributeRecord>((sum, part) => addProperty(sum, part), getInitPercentage());
  }
  /** The talents of the mount's active bloods. The heroes take those that are meant for them. */
  get talentIds(): number[] {
    // A blood gives its talents by being listed as active; its level isn't looked at here.
    const active = idsOf(this.mountBlood);
    return getBloodConfig(this.mountId).flatMap(({ id, talentId }) => (active.includes(id) ? idsOf(talentId) : []));
  }

  // ---- level and star

  isLv(isTip = false): boolean {
    // `step` gives the row that holds the price of the next level, and none at the top. The other
    // checks of growth follow the same pattern.
    const row = levelsOf(this.quality).step(this.mountLv);
    return row ? canAfford(row.cost, isTip, TIP.material) : refuse(isTip, TIP.topLevel);
  }
  /** The cost of the next star; "" at the top. */
  get starCost(): string {
    const row = starsOf(this.mountId).step(this.mountStar);
    // Item and amount in the form that costs have: item 501 and a row cost of 20 give "501:20".
    return row && this.config ? `${this.config.starCost}:${row.cost}` : '';
  }
  isStar(isTip = false): boolean {
    const cost = this.starCost;
    return cost ? canAfford(cost, isTip, TIP.starCost) : refuse(isTip, TIP.topStar);
  }

  // ---- bloodline

  getBloodLv(bloodId: number): { lv: number; maxLv: number } {
    // A blood that was never raised isn't in the string and counts as level 0.
    return { lv: levelIn(this.mountBloodLv, bloodId) ?? 0, maxLv: bloodLevelsOf(bloodId).top?.lv ?? 0 };
  }
  /** The blood is at its top level, where its talents count. */
  getBloodMax(bloodId: number): boolean {
    const { lv, maxLv } = this.getBloodLv(bloodId);
    // Without the first test, a blood that has no level rows would count as full with 0 of 0.
    return lv > 0 && lv === maxLv;
  }
  checkBloodOpen({ open }: BloodRow): boolean {
    // Each blood listed in `open` must be at its top level; with none listed, the blood is open
    // from the start.
    return idsOf(open).every((id) => this.getBloodMax(id));
  }
  isBlood(bloodId: number, isTip = false): boolean {
    const blood = Table.get('mountBloodConfig', bloodId);
    if (!blood) return false;
    // Tested before the cost, so the player learns of the closed blood rather than of missing
    // material.
    if (!this.checkBloodOpen(blood)) return refuse(isTip, TIP.bloodClosed);
    const row = bloodLevelsOf(bloodId).step(this.getBloodLv(bloodId).lv);
    return row ? canAfford(row.cost, isTip, TIP.material) : refuse(isTip, TIP.topBlood);
  }

  // ---- transformation

  get form(): FormRow | undefined {
    return formOf(this.mountId, this.mountHxStage);
  }
  getNowHxLv(type: number): number {
    return levelIn(this.mountHxTypeLv, type) ?? 0;
  }
  /** `lvNext` is the level that the stage asks of the type; at the last stage its top. */
  getHxLv(type: number): { lv: number; maxLv: number; lvNext: number } {
    const { form } = this;
    const maxLv = hxLevelsOf(this.mountId, type).top?.lv ?? 0;
    // The last stage asks for nothing further, so the type's own top is the goal.
    const lvNext = form && isTopRow(form) ? maxLv : (levelIn(form?.hxNeed, type) ?? 0);
    return { lv: this.getNowHxLv(type), maxLv, lvNext };
  }
  /** Whether this stage lets the type rise further. */
  checkNextLv(type: number): boolean {
    const { form } = this;
    // If the stage asks for level 10, a type at 9 may rise and one at 10 has to wait for the next
    // stage. A type that the stage doesn't name has no cap here; its own top level still ends it
    // in `isUpHXLv`.
    return form !== undefined && this.getNowHxLv(type) < (levelIn(form.hxNeed, type) ?? Infinity);
  }
  isUpHXLv(isTip: boolean, type: number): boolean {
    if (!this.checkNextLv(type)) return refuse(isTip, TIP.typeCapped);
    const row = hxLevelsOf(this.mountId, type).step(this.getNowHxLv(type));
    return row ? canAfford(row.cost, isTip, TIP.material) : refuse(isTip, TIP.topType);
  }
  isUpHX(isTip = false): boolean {
    const { form } = this;
    if (!form || isTopRow(form)) return refuse(isTip, TIP.lastStage);
    // Only the first blood that falls short is named in the tip.
    const missing = idsOf(form.bloodNeed).find((id) => !this.getBloodMax(id));
    if (missing) return refuse(isTip, TIP.bloodMissing, Table.get('mountBloodConfig', missing)?.name ?? '');
    // A type above the level asked for is fine: a need of "1:10#2:5" is met by levels 10 and 6.
    const isLevelled = ParseData(form.hxNeed).every(([type = 0, lv = 0]) => this.getNowHxLv(type) >= lv);
    return isLevelled || refuse(isTip, TIP.typeMissing);
  }

  // ---- looks

  /** With `needSkin`, the ridden mount has the look of the worn skin. */
  getHxShow(needSkin = false): MountLook {
    const skin = needSkin && this.isRidden ? getInstance('MountSkinService').wornRow : null;
    // The two tables name their pictures differently: a skin's `image1` is the `image` here, and
    // its `image` is the painting.
    const { icon, action, image, name, quality, painting } = skin
      ? { ...skin, image: skin.image1, painting: skin.image }
      : (this.form ?? NO_LOOK);
    return { icon, action, image, name, quality: quality || NO_LOOK.quality, painting, isSkin: skin !== null };
  }
}

/** A mount as it is when it has just been gained. */
export const newMount = (mountId: number): MountInfoModel =>
  new MountInfoModel({
    mountId,
    mountLv: 1,
    mountStar: 0,
    skinId: 0,
    mountHxTypeLv: NO_HX_LEVELS,
    mountHxStage: FIRST_STAGE,
    mountBlood: '',
    mountBloodLv: '',
  });
