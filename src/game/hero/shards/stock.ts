/** Whether the shards that the player holds are enough for a step. */
import { getInstance } from '../../../core/registry.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { UNIVERSAL_SHARD } from '../limits.ts';
import type { ShardRequirement } from '../record/stepCosts.ts';

export const universalShards = (): number => heldCount(UNIVERSAL_SHARD, itemType.prop);

/** No shard counts twice: own shards go first, then requirements that name a race; universal shards fill the gaps. */
export function coversShards(heroId: number, ownCost: number, requirements: readonly ShardRequirement[]): boolean {
  const spent = new Map<number, number>();
  /** Returns what is still lacking. */
  function spend(shardIds: readonly number[], count: number): number {
    return shardIds.reduce((lacking, id) => {
      const before = spent.get(id) ?? 0;
      const taken = Math.min(lacking, heldCount(id, itemType.heroShard) - before);
      spent.set(id, before + taken);
      return lacking - taken;
    }, count);
  }

  let lacking = spend([heroId], ownCost);
  for (const { race, quality, count } of [...requirements].sort((one, other) => other.race - one.race)) {
    const stacks = getInstance('HeroDebrisService').getSatisfyNum(race, quality);
    lacking += spend(
      stacks.map((stack) => stack.hero_debris_id),
      count,
    );
  }
  return lacking <= universalShards();
}
