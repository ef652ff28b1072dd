import { ParseData } from '../../../core/parse.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';

const PLAINEST = 2;
const effects: Readonly<Record<number, string>> = { 3: 'zesezhaomu', 4: 'chengsezhaomu', 5: 'chengjiazhaomu' };

/** The quality of the best hero in an award. Shards with a fourth number stand for a hero. */
export function getMaxQuaity(award: string): number {
  const heroes = ParseData(award).filter(
    ([, type, , odds]) => type === itemType.hero || (type === itemType.heroShard && odds !== undefined),
  );
  return Math.max(PLAINEST, ...heroes.map(([id = 0]) => HeroConfig.getByHeroId(id)?.quality ?? 0));
}

/** The skeleton that announces the cards; its colour gives the best of them away. */
export const getQualityEffect = (quality: number): string => `Recruit/${effects[quality] ?? 'lansezhaomu'}.sk`;
