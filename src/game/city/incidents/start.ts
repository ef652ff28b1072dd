/*
 * Hooks the city events into the game on loading: a login restarts MainCityEventService, pushes
 * and finished store orders are passed to it, and the fight type registered here reports its
 * result to the same service and shows the fought event's window.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { OrderType, onOrderDone } from '../../common/orders.ts';

const MAIN_CITY_ADD = 30145;

const service = () => getInstance('MainCityEventService');

takeLogin(() => service().restart());
takePush(MAIN_CITY_ADD, 'MainCityEventService', 'sockeCall');
onOrderDone(OrderType.cityStore, ({ id }) => service().paid(id));

enterFightType(FightCMD.MAIN_EVENT, {
  name: () => T.MAINCITYEVENT_NAME,
  enemies: (id) => Table.get('incidentBattleConfig', id)?.npc,
  report: (result, fight) => service().reportFight(result, fight.isWin()),
  openResult() {
    const event = service().getFought();
    if (event) getInstance('ViewControl').addSmallPanel(makeView('MainCityEvent', event), -1, false, true);
    // Without a fought event no window opens, and false tells the caller so.
    return event !== undefined;
  },
});
