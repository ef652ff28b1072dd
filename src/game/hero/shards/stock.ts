/** Whether the shards that the player holds are enough for a step. */
import { getInstance } from '../../../core/registry.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { UNIVERSAL_SHARD } from '../limits.ts';
import type { ShardRequirement } from '../record/stepCosts.ts';

export const universalShards = (): number => heldCount(UNIVERSAL_SHARD, itemType.prop);

/** Nothing counts twice: own shards go first, then requirements that name a race; universal shards fill the gaps. */
export function coversShards(heroId: number, ownCost: number, requirements: readonly ShardRequirement[]): boolean {
  const spent = new Map<string, number>();
  /** Returns what is still lacking. */
  function spend(ids: readonly number[], type: number, count: number): number {
    return ids.reduce((lacking, id) => {
      if (!lacking) return 0;
      const before = spent.get(`${id}:${type}`) ?? 0;
      const taken = Math.min(lacking, heldCount(id, type) - before);
      spent.set(`${id}:${type}`, before + taken);
      return lacking - taken;
    }, count);
  }

  let lacking = spend([heroId], itemType.heroShard, ownCost);
  for (const { race, quality, count, substitutes } of requirements.toSorted((one, other) => other.race - one.race)) {
    const stacks = getInstance('HeroDebrisService').getSatisfyNum(race, quality);
    const shardIds = stacks.map((stack) => stack.hero_debris_id);
    lacking += spend(substitutes, itemType.prop, spend(shardIds, itemType.heroShard, count));
  }
  return lacking <= universalShards();
}
