import { getInstance } from '../../../core/registry.ts';
import type { Row } from '../../../schema/types.ts';
import { pictureAt } from '../../hero/HeroConfig.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';
import { addProperty } from '../../hero/power/attributes.ts';

type PastHero = Readonly<Row<'pastHeroesConfig'>>;

/** The user id in heroes whom the memory lends, who belong to no player. */
const NOBODY = -999;

/** A hero whom the memory lends. His level, stars, looks and attributes are those of his row in the table. */
export class HeroMemoryInfo extends HeroInfo {
  readonly row: PastHero;

  constructor(row: PastHero) {
    super();
    this.row = row;
    const { heroId, lv: heroLv, star: heroStar, skinId } = row;
    this.initData({ heroId, userId: NOBODY, heroLv, heroStar, skinId });
    addProperty(this, row);
    this.power = getInstance('PowerUtil').getPower(this);
  }

  override getName(): string {
    return this.row.name;
  }
  override getQuality(): number {
    return this.row.quality;
  }
  override getRace(): number {
    return this.row.race;
  }
  override getClasses(): number {
    return this.row.classes;
  }
  override getAction(): string {
    return this.skinConfig?.action || this.row.action;
  }
  override getIcon(isDeft = true, quality = -1, stars = this.heroStar): string {
    const { icon } = this.row;
    if (isDeft) return icon;
    const rank = { quality: quality === -1 ? this.getQuality() : quality, stars: Math.max(stars, 0) };
    return pictureAt(icon, { ...rank, isImmortal: false, isHalfImmortal: false });
  }
}
