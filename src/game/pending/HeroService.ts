import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroService: HeroService;
  }
}

export interface HeroInfo {
  heroId: number;
  heroConfig: { name: string };
  getLv(isMax?: boolean): number;
  /** Stands in the line-up. */
  getIsBattle(): boolean;
  /** The relic that the hero wears. */
  getArtifact(): number;
  getPosition(): number;
  getIcon(isCard?: boolean): string;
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
}
register('HeroService', HeroService);
