/*
 * Models one owned soul. Its ids are fixed at construction, while `upSoulData` replaces its level,
 * attributes and power together whenever a newer record arrives. The other facts are looked up in
 * the config tables on each call, mostly with 0 or an empty string when the row is absent. Who
 * wears the soul isn't stored here but asked of `HeroService`, so the answers that depend on it
 * follow the hero records.
 */
import { isGiven } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row, UserSoulInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { canAfford, canPay } from '../../common/cost.ts';
import { AttributeRecord } from '../../hero/power/attributes.ts';
import { type SoulRow, soulAttributes, soulLevelsOf } from './tables.ts';

const TIP = { tooFew: 21, topLevel: 222 } as const;

/** A war soul that the player owns. */
export class SoulInfo extends AttributeRecord {
  readonly id: number;
  /** The soul's row of `soulConfig`. */
  readonly soulId: number;
  lv = 0;
  power = 0;

  constructor(record: UserSoulInfo) {
    super();
    this.id = record.id;
    this.soulId = record.soulId;
    this.upSoulData(record);
  }

  upSoulData({ lv }: UserSoulInfo): void {
    this.lv = lv;
    // The attributes must be copied first, because the next line computes the power from this
    // object.
    Object.assign(this, soulAttributes(this.getConfig(), lv));
    this.power = getInstance('PowerUtil').getPower(this);
  }

  /**
   * The id of this one copy. Two souls of the same design share `soulId` but differ here.
   */
  getSoulId(): number {
    return this.id;
  }
  getConfigId(): number {
    return this.soulId;
  }
  getSoulLv(): number {
    return this.lv;
  }
  getConfig(): SoulRow | null {
    return Table.get('soulConfig', this.soulId);
  }
  getLvConfig(): Readonly<Row<'soulLvConfig'>> | null {
    return soulLevelsOf(this.getQuality()).at(this.lv);
  }
  getQuality(): number {
    return this.getConfig()?.quality ?? 0;
  }
  getType(): number {
    return this.getConfig()?.type ?? 0;
  }
  /** The soul's group. No hero wears two souls of the same group. */
  getWear(): number {
    return this.getConfig()?.wear ?? 0;
  }
  getIcon(): string {
    return this.getConfig()?.icon ?? '';
  }
  /**
   * The suffix appears only above level 0: at level 3 the name ends in `+3`, at level 0 it stands
   * alone.
   */
  getNameAndLv(withLv = true): string {
    return (this.getConfig()?.name ?? '') + (withLv && this.lv ? `+${this.lv}` : '');
  }

  /** The hero who wears the soul; 0: none. */
  getDressNum(): number {
    return getInstance('HeroService').getDressIdBySoulId(this.id);
  }
  getIsUp(): boolean {
    return this.lv > 0;
  }
  getIsRemove(): boolean {
    return !this.getDressNum();
  }
  getIsReborn(): boolean {
    return this.getIsUp() && !this.getDressNum();
  }
  /** What a rebirth gives back for the soul's levels. */
  getRebornStr(): string {
    const award = this.getLvConfig()?.recover;
    return isGiven(award) ? award : '';
  }
  /** What the soul gives when it is recycled. */
  getRemoveStr(): string {
    // Absent parts are dropped before the join, so no stray `#` is left behind.
    return [this.getConfig()?.recover, this.getRebornStr()].filter(isGiven).join('#');
  }

  /** The cost of the next level; undefined at the highest. */
  get upCost(): string | undefined {
    // With a `maxLv` of 10, a soul at level 9 still has a cost and one at level 10 has none. A
    // missing row counts as 0, which also means no cost.
    const isBelowTop = this.lv < (this.getConfig()?.maxLv ?? 0);
    return isBelowTop ? soulLevelsOf(this.getQuality()).step(this.lv)?.cost : undefined;
  }
  /**
   * Doesn't ask whether the soul is worn, unlike `getIsUpLv`; the red dots use it for souls that
   * already sit in a slot.
   */
  get canPayLevel(): boolean {
    return this.upCost !== undefined && canPay(this.upCost);
  }
  /**
   * Tests in turn that the soul is worn, is below its top level and can be paid for; the first
   * failure decides. Leave `isTips` off when the answer is only needed for drawing.
   */
  getIsUpLv(isTips = false): boolean {
    const cost = this.upCost;
    if (!this.getDressNum()) {
      if (isTips) TipsControl.show(T.SOUL_LAB1);
      return false;
    }
    if (cost === undefined) {
      if (isTips) TipsControl.showById(TIP.topLevel);
      return false;
    }
    return canAfford(cost, isTips, TIP.tooFew);
  }
}
