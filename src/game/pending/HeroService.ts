import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';
import type { HeroSkillRecord } from '../bag/heroTips/HeroTipsItem.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroService: HeroService;
  }
}

export type HeroRow = Readonly<Row<'heroConfig'>>;
type SkinRow = Readonly<Row<'heroSkinConfig'>>;
export type Attributes = Readonly<Record<'hp' | 'atk' | 'def' | 'sp', number>>;

export interface HeroInfo extends Attributes {
  heroId: number;
  heroConfig: HeroRow;
  /** The skin that the hero wears. */
  skinConfig: SkinRow | null;
  getLv(isMax?: boolean): number;
  /** Stands in the line-up. */
  getIsBattle(): boolean;
  /** The relic that the hero wears. */
  getArtifact(): number;
  getPosition(): number;
  getIcon(isCard?: boolean): string;
  getImageAction(): string;
  getStarIcon(): string;
  /** For the font of powers. */
  getPowerStr(): string;
  getIsDengXian(): boolean;
  getBXDengXian(): boolean;
  getSatrNum(): number;
  getStarDataByStarLv(): Readonly<Row<'heroStarConfig'>> | null;
  /** Pieces of equipment that the hero wears; 0: none. */
  equip1: number;
  equip2: number;
  equip3: number;
  equip4: number;
  equip5: number;
  equip6: number;
}

/** The heroes that the player owns. */
export class HeroService {
  /** The place of the hero who supports the others. */
  supportPos = 0;

  getBattleHeroInfo(): HeroInfo[] {
    return [];
  }
  getHeroDataById(_id: number): HeroInfo | undefined {
    return undefined;
  }
  getHeroDataById1(_id: number): HeroInfo | undefined {
    return undefined;
  }
  /** Who wears a piece of equipment. */
  getEquipIdByHero(_equipId: number): HeroInfo | undefined {
    return undefined;
  }
  /** Who wears a relic. */
  getHeroNameByArtifactId(_relicId: number): HeroInfo | undefined {
    return undefined;
  }
  setSelectHeroId(_id: number): void {}
  getRedPoint(): boolean {
    return false;
  }

  /** Nobody grows yet: the first level is the highest. */
  getHeroMaxLv(_quality: number): number {
    return 1;
  }
  /** Stars that a stage shows. */
  getStarNum(_stage: number): number {
    return 0;
  }
  /** The attributes of a hero at full growth. */
  getMaxPower(hero: HeroRow, _lv: number): Attributes | undefined {
    return hero;
  }
  /** The skills in the text of a hero's row, and the talent. */
  getTipsSkillData(_skills: string, _heroId: number, _isMax: boolean, _shared?: HeroInfo): HeroSkillRecord[] {
    return [];
  }
  /** Plays the voice of a hero, or of the skin that he wears, and returns its name. */
  playHeroVoice(_voice: string, _skin: SkinRow | null, _done: () => void): string {
    return '';
  }
}
register('HeroService', HeroService);
