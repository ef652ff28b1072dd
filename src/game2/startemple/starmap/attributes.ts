import { TxtContents as T } from '../../../core/texts.ts';
import type { AttributeEntry } from '../../../game/player/frames/AttributeService.ts';

/** The icon of each attribute, in the order of `ZWSD_ATTRIBUTES`. Those with "Zwsd" only raise the map's own values. */
const signs = {
  hp: 'hp',
  atk: 'atk',
  def: 'def',
  sp: 'sp',
  hpPercent: 'hp',
  atkPercent: 'atk',
  defPercent: 'def',
  hpPercentZwsd: 'hp',
  atkPercentZwsd: 'atk',
  defPercentZwsd: 'def',
  spPercentZwsd: 'sp',
} as const;
export type StarAttribute = keyof typeof signs;
const keys = Object.keys(signs) as StarAttribute[];

/** The attributes that star maps and their pieces add. */
export type StarTotals = Record<StarAttribute, number>;
export const noTotals = (): StarTotals => Object.fromEntries(keys.map((key) => [key, 0])) as StarTotals;

/** The attributes that are not zero, for lists. */
export const starAttributes = (row: Readonly<Partial<StarTotals>>): Omit<AttributeEntry, 'id' | 'words'>[] =>
  keys.flatMap((key, i) => {
    const val = row[key] ?? 0;
    const icon = `PublicImage/attIcon/img_icon_${signs[key]}.png`;
    return val ? [{ name: T.ZWSD_ATTRIBUTES[i] ?? '', icon, val, bfh: key.includes('Percent') ? '%' : '' }] : [];
  });
