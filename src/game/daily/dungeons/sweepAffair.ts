import { getInstance } from '../../../core/registry.ts';
import type { Affair, Choice } from '../../task/assistant/affairs.ts';

const dungeons = () => getInstance('DayCopyService');

/** The chosen dungeons that have free tries. The affair's options are the types of the dungeons. */
const swept = ({ options }: Choice): number[] =>
  dungeons().sweepable.filter((type) => options.includes(type) && dungeons().spareTries(type).free > 0);

/** The assistant uses the free tries of the chosen dungeons, all in one sweep. */
export const sweepAffair: Affair = {
  isOffered: () => dungeons().sweepable.length > 0,
  steps: (choice) => Math.min(1, swept(choice).length),
  step(choice) {
    const once = dungeons().assistantOnce;
    const types = swept(choice);
    once.onceInit(types);
    for (const type of types) once.choose(type, dungeons().spareTries(type).free);
    dungeons().onecMopUp(false, once);
  },
};
