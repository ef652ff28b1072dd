/*
 * Connects the machine services to the login, server pushes, menus, orders and hero power as soon
 * as it is imported; it exports nothing. Its statements hand over callbacks or names, and the
 * services are looked up when a callback runs. Data comes in through the login and push handlers,
 * and goes out through the red marks and the shared power.
 */
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { leadTo } from '../../game/city/places.ts';
import { loadOnceOpen } from '../../game/common/loadOnceOpen.ts';
import { OrderType, onOrderDone } from '../../game/common/orders.ts';
import { sharePower } from '../../game/hero/power/shares.ts';
import { summonKind } from '../../game/recruit/summon/kinds.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerTabs } from '../../ui/offers.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import { TO_RESEARCH } from './parts.ts';
import { ApplianceBattlePanel } from './screen/battle.ts';

const machines = () => getInstance2('ApplianceService');
const core = () => getInstance2('ApplianceNucleusService');
const recycling = () => getInstance2('ApplianceRecoverService');
const machinePass = () => getInstance2('ApplianceMakesService');
const views = () => getInstance('ViewControl');

// One login reply feeds three services, and each gets just its own fields.
takeLogin(({ applianceSlot, applianceNucleusLv, applianceNucleusSkill, applianceRecycleExp }) => {
  machines().getMsgCall(applianceSlot);
  core().getMsgCall(applianceNucleusLv, applianceNucleusSkill);
  recycling().getMsgCall(applianceRecycleExp);
});
// The pass is not filled from the login reply above. Both steps are handed over as functions, so
// neither the check nor the call runs while this module loads.
loadOnceOpen(
  () => machinePass().isCanOpen(),
  () => machinePass().getMsg(),
);
// Service and method are given by name, so renaming a method means changing it here too.
takePush(34005, 'ApplianceService', 'enterEquipInfo');
takePush(34006, 'ApplianceService', 'getApplianceMsgCall');
takePush(1000374, 'ApplianceMakesService', 'resetBack');

// The order here is the order of the numbered tab pictures.
offerTabs(
  'machines',
  { control: 'ApplianceService', btn: 'Appliance/machine_tab1' },
  { control: 'ApplianceNucleusService', btn: 'Appliance/machine_tab2' },
  { control: 'ApplianceNuHCService', btn: 'Appliance/machine_tab3' },
  { control: 'AppliancePackControl', btn: 'Appliance/machine_tab4' },
);
leadTo(
  'machines',
  () => views().addPanel('ApplianceService'),
  () => machines().redHandlerAllAppl(),
);
addWay(TO_RESEARCH, () => views().addPanel('RecruitMountControl', summonKind.appliance));
addViewMsg(ViewCMD.APPLIANCEBATTLEPANEL, ApplianceBattlePanel);

offerActivityPage(
  ActivityCMD.APPLIANCE_MAKES,
  'ApplianceMakesService',
  'ApplianceMakes/page',
  'ApplianceMakes/pageTitle.png',
);
onOrderDone(OrderType.machinePass, () => machinePass().buyOkHandlerByQX());

// All heroes get the attributes of the core and of recycling. Those in a garrison also get their machine's.
sharePower('machines', ({ heroId }) => ({
  flat: [
    core().getAppNucleAtt(),
    recycling().getApplianceReAtt(),
    ...machines()
      .getHeroApplId(heroId)
      .map((machine) => machine.getAllAttShow()),
  ],
}));
