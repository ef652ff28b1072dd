/** What the player can put into the slot of a requirement, and how much of it. */
import { getInstance } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { UNIVERSAL_SHARD } from '../limits.ts';
import { countOf, requirementOf, type ShardCost, substitutesOf } from '../record/stepCosts.ts';
import { TIP } from '../service/tips.ts';
import type { Material } from './HeroDebrisService.ts';

/** A hero's shards, or a prop that stands in for shards. */
export type Thing = Pick<Material, 'id' | 'type'>;

/** A cell of the material pop-up. The last one has no thing: it leads to where there is more. */
export interface Candidate {
  need: ShardCost;
  thing?: Thing;
}

const prop = (id: number): Thing => ({ id, type: itemType.prop });
export const UNIVERSAL = prop(UNIVERSAL_SHARD);

const shards = () => getInstance('HeroDebrisService');
const spareOf = (thing: Thing): number => Math.max(heldCount(thing.id, thing.type) - shards().chosenNum(thing), 0);
const lackingIn = (need: ShardCost): number => countOf(need) - shards().chosenNum({ arrId: need.arrId });

/** How many a slot could have: all that other slots haven't taken. */
export const freeNum = (thing: Thing, arrId: number): number =>
  spareOf(thing) + shards().chosenNum({ ...thing, arrId });

function shardIdsFor(need: ShardCost): number[] {
  if (need.type === 1) return [need.ownId];
  const { race, quality } = requirementOf(need.cost);
  return shards()
    .getSatisfyNum(race, quality)
    .map((stack) => stack.hero_debris_id);
}

/** Shards in the order of their stacks, then the props that the requirement names, then the universal shard. */
function thingsFor(need: ShardCost): Thing[] {
  const stacks = shardIdsFor(need).map((id): Thing => ({ id, type: itemType.heroShard }));
  return [...stacks, ...substitutesOf(need).map(prop), UNIVERSAL].filter((thing) => freeNum(thing, need.arrId) > 0);
}

export const candidatesFor = (need: ShardCost): Candidate[] => [
  ...thingsFor(need).map((thing) => ({ need, thing })),
  { need },
];

/** Whether the player has nothing more to put into the slot. */
export const judgeStuffIsAmple = (need: ShardCost): boolean => !thingsFor(need).some(spareOf);

function topUp(need: ShardCost, thing: Thing): void {
  const inSlot = { ...thing, arrId: need.arrId };
  const added = Math.min(lackingIn(need), spareOf(thing));
  if (added > 0) shards().choose({ ...inSlot, num: shards().chosenNum(inSlot) + added });
}

/** Takes a chosen thing out of the slot, or puts in as many as fit. */
export function toggleChoice(need: ShardCost, thing: Thing): void {
  const inSlot = { ...thing, arrId: need.arrId };
  if (shards().chosenNum(inSlot)) shards().choose({ ...inSlot, num: 0 });
  else if (lackingIn(need) > 0) topUp(need, thing);
  else TipsControl.showById(TIP.slotFull);
}

/** Fills the slot with props, never with shards. True when it is full then. */
export function autoUnProp(need: ShardCost): boolean {
  for (const thing of [...substitutesOf(need).map(prop), UNIVERSAL]) topUp(need, thing);
  return lackingIn(need) <= 0;
}
