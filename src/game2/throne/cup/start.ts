/*
 * Connects the team cup to the rest of the game through calls that run once, when the module is
 * loaded. Server pushes are bound to service methods by name, while the login step, the tabs, the
 * hub entry, the city button, the lineup and the replay are handed over as descriptions or
 * callbacks. The `getInstance2` lookups sit inside those callbacks, so they run at the time of use
 * and not at load.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import { addWay } from '../../../game/bag/pack/ways.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { leadTo } from '../../../game/city/places.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { CUP_LINEUP, cupLineup } from './lineup.ts';

// Service and method are given as strings, so renaming a method such as `pairChanged` means
// changing its string here too.
takePush(1000358, 'TeamZBjingCaiService', 'pairChanged');
takePush(1000365, 'TeamZBjingCaiService', 'decided');
takePush(1000369, 'TeamZBjingCaiService', 'heard');
takePush(1000372, 'TeamZBjingCaiService', 'coinsChanged');

takePush(1000359, 'TeamZBbiSaiService', 'decided');
takePush(1000366, 'TeamZBbiSaiService', 'paired');

takePush(1000362, 'TeamZBsaiChengService', 'xyqScoket');
takePush(1000363, 'TeamZBsaiChengService', 'xygjScoket');
takePush(1000364, 'TeamZBsaiChengService', 'wzgjScoket');

takePush(1000367, 'TeamZBService', 'qualified');
takePush(1000371, 'TeamZBService', 'nextSeason');

takeLogin(() => getInstance2('TeamZBjingCaiService').load());

offerTabs(
  'teamCup',
  { control: 'TeamZBrongYaoService', btn: 'TeamZhengBaiSai/cup_tab1' },
  { control: 'TeamZBbiSaiService', btn: 'TeamZhengBaiSai/cup_tab2' },
  { control: 'TeamZBjingCaiService', btn: 'TeamZhengBaiSai/cup_tab3' },
  { control: 'TeamZBsaiChengService', btn: 'TeamZhengBaiSai/cup_tab4' },
  { control: 'TeamZBpaiHangService', btn: 'TeamZhengBaiSai/cup_tab5' },
);

const open = () => openFromHub('TeamZBrongYaoService');
/**
 * Shared by the hub entry and the city button, so both follow the same answer of the betting
 * service.
 */
const hasRed = () => getInstance2('TeamZBjingCaiService').getTeamZBred();

enterContest('teamChampionship', {
  open,
  hasRed,
  status: () => getInstance2('TeamZBService').getTeamZBOpenTime(),
  told: () => getInstance2('TeamZBService').told,
  events: [MsgCMD.TEAMZBS_MSG, MsgCMD.ARENA_SHOP_RED, MsgCMD.WZJINGCAI_AWARD_MSG],
});
// The button in the city shows while the player may bet.
leadTo('teamChampionship', () => openFromHub('TeamZBjingCaiService'), hasRed);

addWay(7500, open);

offerLineup(cupLineup);
offerTalismanSave(CUP_LINEUP, {
  command: 200544,
  saved: (record) => getInstance2('TeamZBService').setDefenseMsg(record),
});

enterFightType(FightCMD.TEAMZBSRECORD, {
  name: () => T.ZUDUIZHENGBASAI,
  ...replayResult(),
  // Stands after the spread, so it wins over any `wayBack` that `replayResult` might bring along.
  wayBack: () => getInstance2('TeamZBsaiChengService').openTeamZBSView(),
});
