import { getInstance } from '../../core/registry.ts';

/** Shows a title, ingots and copper above a window. Needed where no announced activity gives the window its title. */
export const showStrip = (title: string): void =>
  getInstance('NavStuffBarControl').setStuffData(title, ['1:1:1', '2:1:1']);
