/*
 * Maps view names to functions that each build an example argument.
 */
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  MountUpBloodUi: () => ({ mountId: 1, bloodId: 13 }),
  MountBloodPropUi: () => 1,
  MountBloodAllPropUi: () => '11:3#12:1',
  MountHXPreview: () => 2,
};
