/*
 * Hooks the totems into the rest of the game when the module is loaded. It names the handlers for
 * server pushes and login data, offers the tabs, the activity page and the way to the recruit
 * board, and adds the totems to the shared power. Services are handed over by name or looked up
 * inside callbacks.
 */
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { leadTo } from '../../game/city/places.ts';
import { loadOnceOpen } from '../../game/common/loadOnceOpen.ts';
import { OrderType, onOrderDone } from '../../game/common/orders.ts';
import { sharePower } from '../../game/hero/power/shares.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { ActivityCMD as A } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerTabs } from '../../ui/offers.ts';
import { TO_TOTEM_RECRUIT } from './ways.ts';

const totems = () => getInstance2('TotemService');
const boost = () => getInstance2('TotemAmplifyService');

takePush(1000380, 'TotemService');
takePush(1000381, 'TotemService', 'getMsgDebrisCall');
takePush(33424, 'TotemService', 'counterCall');
takeLogin((user) => boost().initInfo(user));

offerTabs(
  'totems',
  { control: 'TotemService', btn: 'Totem/totem_tab1' },
  { control: 'TotemRecruitService', btn: 'Totem/totem_tab2' },
  { control: 'TotemPackControl', btn: 'Totem/totem_tab3' },
  { control: 'TotemAtlasService', btn: 'Totem/totem_tab4' },
);
// The last callback is true if the totems themselves have something to show or if the high pool
// has a free draw.
leadTo(
  'totems',
  () => getInstance('ViewControl').addPanel('TotemService'),
  () => totems().getTotemRed() || getInstance2('TotemRecruitService').redHandler(),
);

addWay(TO_TOTEM_RECRUIT, () => getInstance('ViewControl').addPanel('TotemRecruitService'));

sharePower('totems', () => {
  const { attr, talentIds } = totems().getTotemAtt();
  // `attr` is handed over both as flat and as percent, while the current row of `boost` counts as
  // flat only. The talents of both services are joined into one list.
  return {
    flat: [attr, boost().getCurrLvConfig()],
    percent: [attr],
    talents: [...talentIds, ...boost().getAmplifyTalent()],
  };
});

// The red dots need the state of the recruit board and of the pass.
for (const name of ['TotemRecruitService', 'TTZLService'] as const) {
  loadOnceOpen(
    () => getInstance2(name).isCanOpen(),
    () => getInstance2(name).getMsg(),
  );
}
offerActivityPage(A.TTZL, 'TTZLService', 'TTZL/page', 'TTZL/pageTitle.png');
onOrderDone(OrderType.totemPass, () => getInstance2('TTZLService').buyOkHandlerByTTZL());
