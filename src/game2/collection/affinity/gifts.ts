/** What a hero can still be given. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { heldCount } from '../../../game/bag/items/holdings.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import type { Row } from '../../../schema/types.ts';

export type Gift = Readonly<Row<'likeGiftConfig'>>;

export const getGiftStr = ({ propsId }: Gift, num = 1): string => `${propsId}:${itemType.prop}:${num}`;
export const heldOf = ({ propsId }: Gift): number => heldCount(propsId, itemType.prop);

export const likes = ({ heroId }: HeroInfo, { likeHero }: Gift): boolean => ParseData(likeHero).flat().includes(heroId);

/** How many of a gift the hero has received. */
export const getZengSongNum = (hero: HeroInfo, gift: Gift): number =>
  ParseData(hero.intimacyGiftMax).find(([id]) => id === gift.id)?.[1] ?? 0;

/** How many more of a gift the hero takes. */
export const roomFor = (hero: HeroInfo, gift: Gift): number =>
  gift.max > 0 ? Math.max(0, gift.max - getZengSongNum(hero, gift)) : Infinity;

export const givableCount = (hero: HeroInfo, gift: Gift): number =>
  heldOf(gift) && Math.min(heldOf(gift), roomFor(hero, gift));

/** Gifts that he likes and can be given, others that he can be given, all others; in each group, by rising quality. */
export function giftsInOrder(hero: HeroInfo): Gift[] {
  const groupOf = (gift: Gift) => (givableCount(hero, gift) <= 0 ? 2 : likes(hero, gift) ? 0 : 1);
  const qualityOf = ({ propsId }: Gift) => Table.get('propsConfig', propsId)?.quality ?? 0;
  return Table.getAll('likeGiftConfig').toSorted((a, b) => groupOf(a) - groupOf(b) || qualityOf(a) - qualityOf(b));
}

/** Draws one of the lines by their weights `pro`; `chance` lies in [0, 1). */
export function drawDialogue(lines: readonly { content: string; pro: number }[], chance: number): string {
  let left = chance * lines.reduce((sum, { pro }) => sum + pro, 0);
  for (const { content, pro } of lines) {
    left -= pro;
    if (left < 0) return content;
  }
  return '';
}
