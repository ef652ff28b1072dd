import { getInstance } from '../../../core/registry.ts';
import { openFromHub } from '../../arena/hub/contests.ts';

/** Opens the map of the chosen state, with that of all states and the contests' hub behind it. */
export function openStateMap(): void {
  openFromHub('DefenseWorldControl');
  getInstance('ViewControl').addPanel('DefenseControl');
}
