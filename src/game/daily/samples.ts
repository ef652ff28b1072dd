/*
 * Gives three views sample data: a bounty mission without an end time, which must exist, or an
 * empty callback.
 */
import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

const nothing = () => {};

export const samples: Samples = {
  BountyDetailsUI: () =>
    getInstance('BountyService')
      .getArr()
      .find(({ endTime }) => !endTime)!,
  BountyMaxTipUI: () => nothing,
  DayCopyTipUI: () => nothing,
};
