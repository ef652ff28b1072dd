import { getInstance } from '../../../core/registry.ts';
import type { Affair } from '../../task/assistant/affairs.ts';
import { ticketsFor } from '../draw/prices.ts';
import { type CollectibleKind, summons } from './kinds.ts';

/** The assistant's affair that takes the free draw. Each option after the first adds one draw for a ticket. */
export function drawAffair(kind: CollectibleKind): Affair {
  const { name, service } = summons[kind];
  return {
    told: () => getInstance(service).told,
    steps: ({ option }) => Number(getInstance(service).free.isThere) + option - 1,
    prices: ({ option }) => Array.from({ length: option - 1 }, () => ticketsFor(name)),
    step: () => getInstance(service).drawAtOnce(),
  };
}
