/*
 * Gives both views the first entry of the service's slot list as sample data.
 */
import { getInstance } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

const firstSlot = () => getInstance('GodOfWarService').getAllCao()[0]!;

export const samples: Samples = {
  GodOfWarSelect: firstSlot,
  GodWarRemoveUi: firstSlot,
};
