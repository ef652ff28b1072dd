/*
 * Adds up a hero's attributes for one line-up: his own rows first, then the shares that `sharesOf`
 * returns for him. Flat values and percentages collect in separate records, and the percentages
 * scale the main attributes only after the last share is in. Talent ids pass a filter on type,
 * race, grid row and class before they count. Skins become a share here too, split the same way.
 */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { HeroConfig, type HeroRow, type SkinRow, skinValues } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import {
  type AttributeRecord,
  type Attributes,
  addProperty,
  type Bonus,
  mainKeys,
  noAttributes,
  type PercentKey,
} from './attributes.ts';
import { type LineUp, type Share, sharesOf } from './shares.ts';

interface Sum {
  flat: Attributes;
  percent: Record<PercentKey, number>;
  talentSkills: number[];
}
interface Placed {
  heroConfig: Pick<HeroRow, 'race' | 'classes'> | null;
  position: number;
}
type Talent = Pick<Row<'talentConfig'>, 'type' | 'race' | 'array' | 'classes'>;

const talentType = { deployed: 1, oneHero: 3 } as const;
const ANY = '0';

/** 1 is the front row. The support hero and heroes outside the line-up count as standing there. */
const gridRow = (position: number): number => (position >= 1 && position <= 9 ? Math.ceil(position / 3) : 1);

export function talentIsToHero({ type, race, array, classes }: Talent, { heroConfig, position }: Placed): boolean {
  if (type !== talentType.deployed && type !== talentType.oneHero) return false;
  // Race 0 fits every hero; a hero without a config row counts as race 1, and below as class 1.
  if (race && race !== (heroConfig?.race ?? 1)) return false;
  // An empty `array` means any row, like "0". Position 4 gives row 2, so "1" fails there.
  if ((array || ANY) !== ANY && array !== String(gridRow(position))) return false;
  return (classes || ANY) === ANY || ParseData1(classes).includes(heroConfig?.classes ?? 1);
}

function addTalentById(sum: Sum, ids: readonly number[], hero: Placed): void {
  for (const id of ids) {
    const talent = Table.get('talentConfig', id);
    if (!talent || !talentIsToHero(talent, hero)) continue;
    sum.talentSkills.push(...ParseData1(talent.skillId).filter(Boolean));
    // The same row goes into both records, since `addProperty` fills only the keys that its target
    // has.
    addProperty(sum.flat, talent);
    addProperty(sum.percent, talent);
  }
}

/** The attributes of a hero who fights in a line-up, unrounded, and the skills that talents grant him. */
export function heroAttributes(hero: HeroInfo, lineUp: LineUp): AttributeRecord & { talentSkills: number[] } {
  // Also reachable as `sum.percent`, so percentages from talents and from shares land in one
  // record.
  const percent = { hpPercent: 0, atkPercent: 0, defPercent: 0, spPercent: 0 };
  const sum: Sum = { flat: noAttributes(), percent, talentSkills: [] };
  for (const row of [hero.heroConfig, hero.getBreakConfig(), hero.getStarDataByStarLv()]) addProperty(sum.flat, row);
  addProperty(sum.flat, HeroConfig.getLvDataById(hero.heroId, hero.heroStar), hero.getLv());

  const position = lineUp.places.find(({ info }) => info === hero)?.position ?? 0;
  for (const share of sharesOf(hero, lineUp, position)) {
    for (const bonus of share.flat ?? []) addProperty(sum.flat, bonus);
    for (const bonus of share.percent ?? []) addProperty(percent, bonus);
    addTalentById(sum, share.talents ?? [], { heroConfig: hero.heroConfig, position });
    sum.talentSkills.push(...(share.skills ?? []));
  }

  // Has to follow the loop, or later flat values would miss the bonus. Percentages add up before
  // they multiply: 200 hp with 10 and 5 percent becomes 230.
  for (const key of mainKeys) sum.flat[key] *= 1 + percent[`${key}Percent`] / 100;
  return { ...sum.flat, ...percent, talentSkills: sum.talentSkills };
}

const NO_MAIN_ATTRIBUTES = { hp: 0, atk: 0, def: 0, sp: 0 } as const;

/** What skins add besides their percentages. */
export function getSkinOther(skins: readonly SkinRow[]): Attributes {
  // In a percentage skin the four main values are percentages, so they are zeroed here and enter
  // through `percent` instead.
  const flatOf = (skin: SkinRow): Bonus =>
    skin.valueType === skinValues.flat ? skin : { ...skin, ...NO_MAIN_ATTRIBUTES };
  return skins.reduce((sum, skin) => addProperty(sum, flatOf(skin)), noAttributes());
}

export const shareOfSkins = (skins: readonly SkinRow[]): Share => ({
  flat: [getSkinOther(skins)],
  percent: skins
    .filter(({ valueType }) => valueType === skinValues.percent)
    .map(({ hp, atk, def, sp }) => ({ hpPercent: hp, atkPercent: atk, defPercent: def, spPercent: sp })),
});
