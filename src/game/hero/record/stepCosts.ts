/** What a star, a soar level, a world level or the half-immortal step takes. */
import { fromTables } from '../../../core/fromTables.ts';
import { isGiven, ParseData1, ParseData3 } from '../../../core/parse.ts';

export const growthStep = { star: 1, soar: 2, world: 3, halfImmortal: 4 } as const;
export type GrowthStep = (typeof growthStep)[keyof typeof growthStep];

/** The columns that the rows of all these steps have. */
export interface StepRow {
  /** How many of the hero's own shards. */
  readonly cost: string;
  /** Shards of any heroes: race:quality:count elements; race 0 is any. */
  readonly costDebris: string;
  readonly costProp: string;
  readonly nextId: number;
}

/** The slot of the hero's own shards; those of the other requirements count from 0. */
export const OWN_SLOT = -1;

export type ShardCost =
  | { type: 1; cost: number; ownId: number; arrId: typeof OWN_SLOT }
  | { type: 2; cost: string; ownId: number; arrId: number };
export type StepCost = ShardCost | { type: 3; cost: string };

export interface ShardRequirement {
  race: number;
  quality: number;
  count: number;
  /** Props that stand in for these shards, besides the universal one. */
  substitutes: number[];
}
export function requirementOf(element: string): ShardRequirement {
  const [race = 0, quality = 0, count = 0, ...substitutes] = ParseData1(element, ':');
  return { race, quality, count, substitutes };
}

/** The requirements in a `costDebris` text. */
export const requirementsIn = fromTables((costDebris: string): readonly ShardRequirement[] =>
  ParseData3(costDebris)
    .map(requirementOf)
    .filter(({ count }) => count),
);

export const countOf = (need: ShardCost): number => (need.type === 1 ? need.cost : requirementOf(need.cost).count);
export const substitutesOf = (need: ShardCost): number[] =>
  need.type === 1 ? [] : requirementOf(need.cost).substitutes;

export const ownShardsOf = (row: StepRow): number => Number(row.cost) || 0;

export function shardCosts(row: StepRow, ownId: number): ShardCost[] {
  const others = ParseData3(row.costDebris).flatMap((cost, arrId): ShardCost[] =>
    requirementOf(cost).count ? [{ type: 2, cost, ownId, arrId }] : [],
  );
  const own = ownShardsOf(row);
  return own ? [{ type: 1, cost: own, ownId, arrId: OWN_SLOT }, ...others] : others;
}

export const itemCosts = ({ costProp }: StepRow): StepCost[] =>
  isGiven(costProp) ? ParseData3(costProp).map((cost) => ({ type: 3, cost })) : [];
