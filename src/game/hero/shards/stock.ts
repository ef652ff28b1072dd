/** Whether the shards that the player holds are enough for a step. */
import { getInstance } from '../../../core/registry.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import type { ShardRequirement } from '../record/stepCosts.ts';

export const universalShards = (): number => getInstance('HeroService').getUnPropTools().myNum;

/** No shard counts twice: the hero's own go first, then requirements that name a race; universal ones fill the gaps. */
export function coversShards(heroId: number, ownCost: number, requirements: readonly ShardRequirement[]): boolean {
  const spent = { [itemType.heroShard]: new Map<number, number>(), [itemType.prop]: new Map<number, number>() };
  /** Returns what is still lacking. */
  function spend(id: number, type: keyof typeof spent, held: number, count: number): number {
    const before = spent[type].get(id) ?? 0;
    const taken = Math.min(count, held - before);
    spent[type].set(id, before + taken);
    return count - taken;
  }

  const { heroShard, prop } = itemType;
  let lacking = spend(heroId, heroShard, heldCount(heroId, heroShard), ownCost);
  for (const { race, quality, count, substitutes } of requirements.toSorted((one, other) => other.race - one.race)) {
    let rest = count;
    for (const stack of getInstance('HeroDebrisService').debrisArr) {
      if (!rest) break;
      if (stack.serves(race, quality)) rest = spend(stack.hero_debris_id, heroShard, stack.hero_debris_num, rest);
    }
    for (const id of rest ? substitutes : []) rest = spend(id, prop, heldCount(id, prop), rest);
    lacking += rest;
  }
  return lacking <= universalShards();
}
