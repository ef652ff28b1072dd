/*
 * Connects equipment and smithing to the rest of the game as soon as it is imported: server
 * pushes, power, red dots, tabs and links. Services are named or fetched inside callbacks, so they
 * are looked up when something happens and not while this module loads.
 */
import { getInstance } from '../../core/registry.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { offerTabs } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo } from '../city/places.ts';
import { sharePower } from '../hero/power/shares.ts';
import { heroRedDots } from '../hero/redDots.ts';
import { FORGED_LINK } from './notices.ts';
import { equipmentShare } from './power.ts';

// Empties the pieces for a login, so that none from an earlier session stay.
takeLogin(() => getInstance('EquipService').clear());
takePush(1000207, 'EquipService');
takePush(888971, 'EquipService', 'synthesisCall');
takePush(888972, 'EquipService', 'promoteCall');
takePush(1000268, 'EquipForgingService', 'init');

sharePower('equipment', equipmentShare);
heroRedDots.equipment = (hero) => getInstance('EquipService').onekeyRed(hero);

offerTabs(
  'forge',
  { control: 'EquipSmithingControl', btn: 'EquipForging/forge_tab1' },
  { control: 'EquipComposeControl', btn: 'EquipForging/forge_tab2' },
);
// Either service is enough for the red dot; the second is asked only if the first has none.
leadTo(
  'forge',
  () => getInstance('ViewControl').addPanel('EquipSmithingControl'),
  () => getInstance('EquipForgingService').getRed() || getInstance('EquipService').comRed(),
);
addWay(FORGED_LINK, () => getInstance('EquipService').addPanel());
addWay(1701, () => getInstance('EquipService').openSkipView());
