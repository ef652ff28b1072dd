import { getInstance } from '../../core/registry.ts';

/** For a window that isn't named by an announced activity: its title, with ingots and copper. */
export const showStrip = (title: string): void =>
  getInstance('NavStuffBarControl').setStuffData(title, ['1:1:1', '2:1:1']);
