/*
 * Wires the shrine into the rest of the game when the module is loaded: it registers a login push,
 * a task counter that reads the number of seated heroes, and two places that open the same panel
 * on different tabs.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { readTaskState } from '../../task/feed.ts';
import { type ShrineTab, shrineTab } from './pages.ts';

const open = (tab?: ShrineTab) => getInstance('ViewControl').addPanel('ShrineControl', tab);

takePush(1000281, 'GodOfWarService');
readTaskState(TaskDataMsg.WUSHENDIANNUM, () => getInstance('GodOfWarService').seatedHeroes().length);

leadTo(
  'shrine',
  () => open(),
  () => getInstance('GodOfWarService').redHandler(),
);
leadTo('godOfWar', () => open(shrineTab.hall));
