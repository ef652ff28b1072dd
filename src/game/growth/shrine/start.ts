import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { type ShrineTab, shrineTab } from './pages.ts';

const open = (tab?: ShrineTab) => getInstance('ViewControl').addPanel('ShrineControl', tab);

takeLogin(() => getInstance('ShrineService').rebirthNumMsg());
takePush(1000281, 'GodOfWarService');

leadTo(
  'shrine',
  () => open(),
  () => getInstance('GodOfWarService').redHandler(),
);
leadTo('godOfWar', () => open(shrineTab.hall));
