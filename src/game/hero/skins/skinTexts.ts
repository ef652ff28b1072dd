/** What skins add, in words. */

import { TxtContents as T } from '../../../core/texts.ts';
import { type SkinRow, skinValues } from '../HeroConfig.ts';
import { addProperty, noAttributes } from '../power/attributes.ts';

/**
 * This order is also the order in which the attributes are listed.
 */
const shownKeys = ['hp', 'atk', 'def', 'sp', 'crit', 'icrit'] as const;
type ShownKey = (typeof shownKeys)[number];

/**
 * Leaves out attributes that add nothing. A flat 1500 becomes "+1500" and a percentage of 6
 * becomes "+6%"; the trailing spaces keep the entries apart when getShowAtt joins them.
 */
export function getShowTipsAtt(skin: SkinRow): { name: string; value: string }[] {
  return shownKeys
    .filter((key) => skin[key] > 0)
    .map((key) => ({
      name: T[`${key}_txt`] + (key === 'crit' || key === 'icrit' ? '' : T.JIACHENG),
      value: `+${skin[key]}${skin.valueType === skinValues.flat ? '' : '%'}   `,
    }));
}

export const getShowAtt = (skin: SkinRow): string =>
  getShowTipsAtt(skin)
    .map(({ name, value }) => name + value)
    .join('');

/** Two columns, each with two flat sums, an empty line and three sums of percentages. */
export function totalsOf(skins: readonly SkinRow[]): { attNum1: string; attNum2: string } {
  // Rows of the other kind pass the sum on unchanged, so points and percentages never mix.
  const sumOf = (isFlat: boolean) =>
    skins.reduce(
      (sum, skin) => ((skin.valueType === skinValues.flat) === isFlat ? addProperty(sum, skin) : sum),
      noAttributes(),
    );
  const [flat, percent] = [sumOf(true), sumOf(false)];
  // The third key appears only as a percentage. Rounding to two places and converting back turns
  // 0.30000000000000004 into 0.3 and keeps 6 from becoming 6.00.
  const column = (...keys: ShownKey[]) =>
    [...keys.slice(0, 2).map((key) => flat[key]), '', ...keys.map((key) => `${Number(percent[key].toFixed(2))}%`)].join(
      '\n',
    );
  return { attNum1: column('hp', 'def', 'crit'), attNum2: column('atk', 'sp', 'icrit') };
}
