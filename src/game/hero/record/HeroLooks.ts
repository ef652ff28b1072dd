import { Table } from '../../../core/Table.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { pictureAt, type Rank } from '../HeroConfig.ts';
import { HeroState } from './HeroState.ts';

const ANY_CARD = 'image/HeroCard/herocard1.png';
/** Stands for the hero's own quality. */
const OWN = -1;

/** The layer of `HeroInfo` that names pictures and skeletons. `isDeft` asks for the base name as the tables hold it. */
export class HeroLooks extends HeroState {
  getIcon(isDeft = true, quality = OWN, stars = this.heroStar): string {
    const base = this.heroConfig?.icon ?? '';
    if (isDeft) return base;
    return this.skinConfig
      ? this.getSkinIcon(quality, stars)
      : pictureAt(base, this.#rank(quality, Math.max(stars, 0)));
  }
  getSkinIcon(quality = OWN, stars = this.heroStar): string {
    return pictureAt(this.skinConfig?.icon ?? '', this.#rank(quality, Math.max(stars, 0)));
  }
  getCard(isDeft = true, quality = OWN, stars = this.heroStar): string {
    if (this.skinConfig) return this.getSkinCard(isDeft, quality, stars);
    return this.#card(this.heroConfig?.cardIcon ?? '', isDeft, this.#rank(quality, stars));
  }
  getSkinCard(isDeft = true, quality = OWN, stars = this.heroStar): string {
    return this.#card(this.skinConfig?.card ?? '', isDeft, this.#rank(quality, stars));
  }
  #card(base: string, isDeft: boolean, rank: Rank): string {
    return isDeft ? base : pictureAt(base, rank) || ANY_CARD;
  }
  #rank(quality: number, stars: number): Rank {
    return {
      quality: quality === OWN ? this.getQuality() : quality,
      stars,
      isImmortal: this.getIsDengXian(),
      isHalfImmortal: this.getBXDengXian(),
    };
  }

  /** The skeleton that fights. */
  getAction(): string {
    return this.skinConfig?.action || (this.heroConfig?.action ?? '');
  }
  /** The large skeleton. */
  getImageAction(): string {
    return this.skinConfig?.imageAction || (this.heroConfig?.imageAction ?? '');
  }
  /** The badge of his star stage. */
  getStarIcon(): string {
    return `image/HeroStarts/herostarts${this.star_num}.png`;
  }
  /** The font of his level: green if the god-of-war hall lends it. */
  getCaoLvFnt(): string {
    return this.isInHall ? FntCMD.PROP_GREEN : FntCMD.PROP_WHITE;
  }

  /** What to load before the large skeleton is shown. */
  getPrestrainArr(): string[] {
    const [base] = this.getImageAction().split('.sk');
    const [story] = Table.findArrByObj('handbookConfig', { heroId: this.heroId });
    return base && story ? [`${base}.sk`, `${base}.png`, story.text] : [];
  }
}
