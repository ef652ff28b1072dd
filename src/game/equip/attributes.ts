import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { getPercenByName, percentKeys } from '../hero/power/attributes.ts';

/** Attributes that add their value, in the order of their type numbers from 1 on. */
export const flatFields = [
  ...(['hp', 'atk', 'def', 'sp', 'crit', 'critiDamage', 'icrit', 'effectHit', 'effectDodge', 'hit', 'dodge'] as const),
  ...(['trueDamage', 'damage', 'mitigation', 'pvpDamage', 'pvpMitigation'] as const),
] as const;
/** Types 17 to 20 raise the first four by a percentage. */
export const attributeFields = [...flatFields, ...percentKeys] as const;

export type FlatField = (typeof flatFields)[number];
type AttributeField = (typeof attributeFields)[number];
export type AttributePair = readonly [type: number, value: number];

/** An attribute as screens show it. */
export interface AttributeLine {
  type: number;
  text: string;
  num: number;
  /** "%" or nothing. */
  bfh: string;
}
/** An attribute before and after a step. 0 on either side: the piece doesn't have it there. */
export interface AttributeChange {
  type: number;
  text: string;
  num1: number;
  num2: number;
  bfh: string;
}

export const fieldOf = (type: number): AttributeField | undefined => attributeFields[type - 1];
export const isPercentType = (type: number): boolean => type > flatFields.length;
/** The attribute that a type adds to, or raises by its percentage. */
export const flatFieldOf = (type: number): FlatField | undefined =>
  flatFields[(isPercentType(type) ? type - flatFields.length : type) - 1];

/** Two decimals, rounded down. 2.3 stays 2.3, though 2.3 * 100 is 229.99999999999997. */
export const cut = (value: number): number => Math.floor(Number((value * 100).toFixed(6))) / 100;

/** The name of an attribute type. */
export const getByText = (type: number): string => T.EQUIP_ATTRIBUTES[type - 1] ?? '';
export const getBfhShow = (type: number): string => (getPercenByName(fieldOf(type) ?? '') ? '%' : '');

export const lineOf = ([type, value]: AttributePair): AttributeLine => ({
  type,
  text: getByText(type),
  num: cut(value),
  bfh: getBfhShow(type),
});
export const changeOf = (type: number, before: number, after: number): AttributeChange => ({
  type,
  text: getByText(type),
  num1: cut(before),
  num2: cut(after),
  bfh: getBfhShow(type),
});
/** "攻击+120" */
export const wordsOf = ({ text, num, bfh }: AttributeLine): string => `${text}+${num}${bfh}`;

/** The least and the most that each attribute type of some pools can be. */
export function getAttIdShowArr(...pools: number[]): Map<number, { minNum: number; maxNum: number }> {
  const ranges = new Map<number, { minNum: number; maxNum: number }>();
  for (const { type, value } of pools.flatMap((attributeId) =>
    Table.findArrByObj('equipAttributeConfig', { attributeId }),
  )) {
    const { minNum = value, maxNum = value } = ranges.get(type) ?? {};
    ranges.set(type, { minNum: Math.min(minNum, value), maxNum: Math.max(maxNum, value) });
  }
  return ranges;
}

/** One line for each attribute that some pools can give: "攻击+80~120". */
export const poolWords = (...pools: number[]): string[] =>
  [...getAttIdShowArr(...pools)].map(([type, { minNum, maxNum }]) => {
    const range = minNum === maxNum ? `${minNum}` : `${minNum}~${maxNum}`;
    return `${getByText(type)}+${range}${getBfhShow(type)}`;
  });
