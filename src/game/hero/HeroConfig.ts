import { isGiven, ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { TOP } from './limits.ts';

/** A skin's `valueType`: whether its health, attack, defence and speed are plain numbers or percentages. */
export const skinValues = { flat: 1, percent: 2 } as const;

export type HeroRow = Readonly<Row<'heroConfig'>>;
export type SkinRow = Readonly<Row<'heroSkinConfig'>>;
export type StarRow = Readonly<Row<'heroStarConfig'>>;
export type BreakRow = Readonly<Row<'heroProgressConfig'>>;
export type GrowthRow = Readonly<Row<'heroLvConfig'>>;
export type LvCostRow = Readonly<Row<'heroLvCostConfig'>>;
export type TalentRow = Readonly<Row<'talentConfig'>>;
/** The star level that unlocks a talent, and the talent. */
export type TalentStep = readonly [starLv: number, talentId: number];

/** Heads and cards have one picture for each rank. */
export interface Rank {
  quality: number;
  stars: number;
  isImmortal: boolean;
  isHalfImmortal: boolean;
}

export function pictureAt(base: string, { quality, stars, isImmortal, isHalfImmortal }: Rank): string {
  if (!base) return '';
  if (isImmortal) return `${base}_dx.png`;
  return isHalfImmortal ? `${base}_bx.png` : `${base}_${quality}_${stars}.png`;
}

/** The design rows of heroes. */
export const HeroConfig = {
  getByHeroId: (heroId: number): HeroRow | null => Table.get('heroConfig', heroId),

  getStarRows: (heroId: number): readonly StarRow[] => Table.findArrByObj('heroStarConfig', { heroId }),
  getStarDataByStarLv: (heroId: number, starLv: number): StarRow | null =>
    Table.findArrByObj('heroStarConfig', { heroId, starLv })[0] ?? null,
  getTopStarRow: (heroId: number): StarRow | null =>
    Table.findArrByObj('heroStarConfig', { heroId, nextId: TOP })[0] ?? null,

  /** What a hero gains with each level, which depends on the stage of his star level. */
  getLvDataById(heroId: number, starLv: number): GrowthRow | null {
    const starNum = starLv === 0 ? 0 : HeroConfig.getStarDataByStarLv(heroId, starLv)?.starNum;
    return starNum === undefined ? null : (Table.findArrByObj('heroLvConfig', { heroId, starNum })[0] ?? null);
  },

  /** All breakthroughs of a hero. */
  getAllDataById: (heroId: number): readonly BreakRow[] => Table.findArrByObj('heroProgressConfig', { heroId }),
  getBreakRow: (heroId: number, progressLv: number): BreakRow | null =>
    Table.findArrByObj('heroProgressConfig', { heroId, progressLv })[0] ?? null,

  /** The price of the step from this level to the next. */
  getLvCost: (quality: number, lv: number): LvCostRow | null =>
    Table.findArrByObj('heroLvCostConfig', { lv, quality })[0] ?? null,
  getHeroMaxLv: (quality: number): number =>
    Table.findArrByObj('heroLvCostConfig', { nextId: TOP, quality })[0]?.lv ?? 0,

  getTalentIdArr1(heroId: number): TalentStep[] {
    const steps = HeroConfig.getByHeroId(heroId)?.progressTalent;
    return isGiven(steps) ? ParseData(steps).map(([starLv = 1, id = 1]) => [starLv, id]) : [];
  },

  /** The head of a hero for whom there is no `HeroInfo`. Quality -1 stands for the hero's own. */
  getIcon(
    heroId: number,
    quality = -1,
    stars = 0,
    skinId = 0,
    hasSkin = true,
    isImmortal = false,
    isHalfImmortal = false,
  ): string {
    const hero = HeroConfig.getByHeroId(heroId);
    const look = (hasSkin && Table.get('heroSkinConfig', skinId)) || hero;
    return pictureAt(look?.icon ?? '', {
      quality: quality === -1 ? (hero?.quality ?? 0) : quality,
      stars: Math.max(stars, 0),
      isImmortal,
      isHalfImmortal,
    });
  },
};
