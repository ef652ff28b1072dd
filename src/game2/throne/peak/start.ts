/*
 * Connects the throne peak to the rest of the game when the module is loaded. Pushes from the
 * server are handed to four services for the season, the duels, the bets and the bracket, and to
 * one for the teams. The rest offers the tabs, the entry in the hub of contests, the lineup and
 * the replays.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { leadTo } from '../../../game/city/places.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { peakTeams } from './TPDmblService.ts';

/**
 * Ids of pushes that the server sends unasked. They must agree with the server's numbers.
 */
const WZDFS_CHAT = 1000410;
const WZDFS_JINGCAI = 1000411;
const WZDFS_CAI_SUPPORCHANGE = 1000412;
const WZDFS_CAI_OVER = 1000413;
const WZDFSRUSHTOPMSG = 1000414;
const WZDFSINITDATE = 1000415;
const WZDFSCOURSE32MSG = 1000416;
const WZDFSCOURSE8MSG = 1000417;
const WZDFSCOURSE4MSG = 1000418;
const WZDFSCOURSEONEMSG = 1000419;
const WZDFS_RESULT = 1000332;
const WZDFS_CAI_CHANGEPEOPLE = 1000333;
const WZDFSRUSHTIMEMSG = 1000336;
const WZDFSRUSHEMENYPOWER = 1000342;

// The third argument names the method that takes the push; here none is given.
takePush(33820, 'ThronePeakService');
takePush(WZDFSRUSHTIMEMSG, 'ThronePeakService', 'clearRushTimeMsg');
takePush(WZDFSRUSHTOPMSG, 'ThronePeakService', 'clearRushMsg');
takePush(WZDFSINITDATE, 'ThronePeakService', 'againKickOff');

takePush(1000355, 'TPDmblService', 'enterBackDmbl');

takePush(33821, 'ThronePeakContestService');
takePush(WZDFS_RESULT, 'ThronePeakContestService', 'competitionRush');
takePush(WZDFSRUSHEMENYPOWER, 'ThronePeakContestService', 'setEmenyPower');

takePush(33822, 'ThronePeakCaiService');
takePush(33832, 'ThronePeakCaiService', 'caiTaskMsgCall');
takePush(WZDFS_CAI_CHANGEPEOPLE, 'ThronePeakCaiService', 'caiChangePeople');
takePush(WZDFS_CAI_SUPPORCHANGE, 'ThronePeakCaiService', 'supportChange');
takePush(WZDFS_CAI_OVER, 'ThronePeakCaiService', 'caiWinnerRush');
takePush(WZDFS_CHAT, 'ThronePeakCaiService', 'heard');
takePush(WZDFS_JINGCAI, 'ThronePeakCaiService', 'heardBet');

// The bracket's service is told of each login, since results may have been pushed while the player
// was away.
takeLogin(() => getInstance2('ThronePeakCourseService').signedIn());
// The four pushes of the bracket go to one method per stage, in the order of the stages.
takePush(WZDFSCOURSE32MSG, 'ThronePeakCourseService', 'stage1');
takePush(WZDFSCOURSE8MSG, 'ThronePeakCourseService', 'stage2');
takePush(WZDFSCOURSE4MSG, 'ThronePeakCourseService', 'stage3');
takePush(WZDFSCOURSEONEMSG, 'ThronePeakCourseService', 'stage4');

offerTabs(
  'thronePeak',
  { control: 'ThronePeakService', btn: 'ThronePeak/peak_tab1' },
  { control: 'ThronePeakContestService', btn: 'ThronePeak/peak_tab2' },
  { control: 'ThronePeakCaiService', btn: 'ThronePeak/peak_tab3' },
  { control: 'ThronePeakCourseService', btn: 'ThronePeak/peak_tab4' },
);

/**
 * Shared by the hub and by leadTo below, so both ways lead to the same page and show the same red
 * dot.
 */
const open = () => openFromHub('ThronePeakService');
const hasRed = () => getInstance2('ThronePeakCaiService').getThPeRedPoint();

enterContest('thronePeak', {
  open,
  hasRed,
  // Looked up at the call, not while loading.
  status: () => getInstance2('ThronePeakService').getTHPEOpenTime(),
  events: [
    MsgCMD.WZDFS_GETMSG_SUCCESS,
    MsgCMD.WZDFS_CAIMSG_CHANGE,
    MsgCMD.WZDFS_CAITASK_REDPOINT,
    MsgCMD.WZJINGCAI_AWARD_MSG,
  ],
});
leadTo('thronePeak', open, hasRed);

offerLineup(peakTeams);

enterFightType(FightCMD.THRONEPEAKRECORD, {
  name: () => T.WANGZUODIANFENGSAI,
  ...replayResult(),
  // Stands after the spread, so it wins over any wayBack that replayResult might bring.
  wayBack: () => getInstance2('ThronePeakService').openThronePeakView(),
});
