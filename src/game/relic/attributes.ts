import { digitalConversion } from '../../core/numberFormats.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { MainAttributes, MainKey } from '../hero/power/attributes.ts';

export type AttributeTexts = Record<MainKey, string>;

export const forEachAttribute = <Value>(read: (key: MainKey) => Value): Record<MainKey, Value> => ({
  hp: read('hp'),
  atk: read('atk'),
  def: read('def'),
  sp: read('sp'),
});

/** The attributes of all rows together; undefined if one is missing. */
export function sumOf(...rows: (MainAttributes | null)[]): MainAttributes | undefined {
  if (rows.includes(null)) return undefined;
  return forEachAttribute((key) => rows.reduce((sum, row) => sum + (row?.[key] ?? 0), 0));
}

/** "(+12)" for each attribute that grows; "" for the others. */
export function gainTexts(from: MainAttributes | null, to: MainAttributes | undefined, word = ''): AttributeTexts {
  return forEachAttribute((key) => {
    const gain = from && to ? to[key] - from[key] : 0;
    return gain > 0 ? `(${word}+${digitalConversion(gain)})` : '';
  });
}

/** What training has added to the attributes of a relic's kind. */
export const trainedTexts = (base: MainAttributes | null, now: MainAttributes): AttributeTexts =>
  gainTexts(base, now, T.PEIYANG);
