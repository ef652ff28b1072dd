/*
 * Runs each kind of shard making that reports itself ready, in the order of `makings`, or shows
 * one message if none is.
 */
import { getInstance } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const NOTHING_TO_MAKE = 17;

/**
 * `make` is called only after `isReady` has returned true.
 */
interface Making {
  isReady(): boolean;
  make(): void;
}
const makings: readonly Making[] = [
  {
    isReady: () => getInstance('TalismanService').getComRed(),
    make: () => getInstance('TalismanService').compound('', true),
  },
  {
    isReady: () => getInstance('ArtifactDebrisService').getComRed(),
    make: () => getInstance('ArtifactDebrisService').debrisCompoundMany(),
  },
  {
    isReady: () => getInstance('MountService').getComRed(),
    make: () => getInstance('MountService').compound('', true),
  },
  {
    isReady: () => getInstance('ZiNvService').debrisRedPoint(),
    make: () => getInstance('ZiNvService').oneKeyCompose(),
  },
  {
    isReady: () => getInstance('PublicGame2Fun').getAllZiNvEquipDsRed(),
    make: () => getInstance('PublicGame2Fun').ziNvEquipCompose(2),
  },
];

/** Makes everything that the player has enough shards for. */
export function composeAll(): void {
  // All are asked before the first one runs, so what one of them makes has no influence on which
  // others follow.
  const ready = makings.filter(({ isReady }) => isReady());
  for (const { make } of ready) make();
  if (!ready.length) TipsControl.showById(NOTHING_TO_MAKE);
}
