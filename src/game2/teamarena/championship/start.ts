/*
 * Connects the championship to the rest of the game, purely through calls that run when the module
 * is loaded. Server pushes are routed to `ZhengBaService`, and the hub, the city, the line-up
 * screens, the daily assistant and the battle replays receive callbacks. Those callbacks look up
 * the services and open the views only when they are called, so the module keeps no state of its
 * own.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { leadTo } from '../../../game/city/places.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { affairType, offerAffair } from '../../../game/task/assistant/affairs.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { CHAMPIONSHIP_LINEUP, championshipDefence } from './lineup.ts';

const CHAT_ZHENGBA = 1100009;

/**
 * Looked up anew at each call, so loading this module doesn't need the service to exist yet.
 */
const season = () => getInstance2('ZhengBaService');
const ranks = () => getInstance2('ZhengBaRankService');

// Service and method are given as strings, so each spelling, `recvScoketMsg` included, has to
// match the service exactly.
takePush(1100000, 'ZhengBaService', 'socketCall');
takePush(1100001, 'ZhengBaService', 'stageCall');
takePush(1100002, 'ZhengBaService', 'nextStageCall');
takePush(1100003, 'ZhengBaService', 'startJcCall');
takePush(1100005, 'ZhengBaService', 'prepareCall');
takePush(1100007, 'ZhengBaService', 'caiDuiCall');
takePush(1100008, 'ZhengBaService', 'endCall');
takePush(CHAT_ZHENGBA, 'ZhengBaService', 'recvScoketMsg');

// The hub openings below name three of these controls again, so a renamed control has to change
// there too.
offerTabs(
  'championship',
  { control: 'ZhengBaControl', btn: 'ZhengBa/championship_tab1' },
  { control: 'ZhengBaMyFightControl', btn: 'ZhengBa/championship_tab2' },
  { control: 'ZhengBaStakeControl', btn: 'ZhengBa/championship_tab3' },
  { control: 'ZhengBaMatchControl', btn: 'ZhengBa/championship_tab4' },
);

const open = () => openFromHub('ZhengBaControl');

enterContest('championship', {
  open,
  hasRed: () => season().allRed(),
  status: () => season().getStarTimeText2(),
  events: [MsgCMD.ZHENGBA_MSG, MsgCMD.ZHENGBA_AWARD_MSG, MsgCMD.ARENA_ADMIRE],
});
// Shares `open` and `allRed` with the contest entry above, so both ways in lead to the same view
// and show the same red state.
leadTo('championship', open, () => season().allRed());

offerLineup(championshipDefence);
offerTalismanSave(CHAMPIONSHIP_LINEUP, { command: 201806, saved: (record) => season().setDefenseMsg(record) });

// The daily assistant gives one like here. The others of the day are given by the arena's affair.
offerAffair(affairType.championshipLike, {
  told: () => ({ isKnown: ranks().isTold, ask: () => ranks().getRankMsg() }),
  // Becomes 1 or 0: one like at most, and none when nobody is left to like or no likes remain.
  steps: () => Number(ranks().unliked !== undefined && ranks().admireLeft > 0),
  // `steps` is 0 while `unliked` is undefined, so the fallback 0 matters only if a step is run
  // regardless.
  step: () => getInstance('ArenaService').playerAdmire(ranks().unliked ?? 0, false, affairType.championshipLike),
});

/**
 * Both fight types share this name and result handling, and differ only in where they lead back
 * to.
 */
const replay = { name: () => T.ZHENGBASAI, ...replayResult() };
enterFightType(FightCMD.ZHENGBASAI_FIGHT, { ...replay, wayBack: () => openFromHub('ZhengBaMatchControl') });
enterFightType(FightCMD.ZHENGBASAI_FIGHT1, {
  ...replay,
  // These fights were opened from the record panel's side of the championship, so the way back
  // opens the tab first and then adds the records as a small panel.
  wayBack() {
    openFromHub('ZhengBaMyFightControl');
    getInstance('ViewControl').addSmallPanel(makeView('ZhengBaRecordUi'));
  },
});
