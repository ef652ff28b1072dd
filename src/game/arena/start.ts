/*
 * Ties the arena, and the ranks beside it, into the rest of the game through registration calls
 * that run as soon as the module is loaded; it exports nothing. Pushes are routed by the registry
 * name of a service and, where given, a method name, while places, ways, contests, saves and task
 * states get callbacks. Those callbacks look the services up when they run, so no instance is kept
 * here.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takePush } from '../../login/loginPushes.ts';
import { offerTabs } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo } from '../city/places.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { lineupKind, offerTalismanSave } from '../lead/actor/saves.ts';
import { offerLineup } from '../lineup/mode.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { readTaskState } from '../task/feed.ts';
import { enterContest } from './hub/contests.ts';
import { likeAffair } from './likeAffair.ts';
import { arenaAttack, arenaDefence } from './lineups.ts';
import { seasonLeft } from './screens/shared.ts';
import { STREAK_LINK } from './service/ArenaService.ts';

/**
 * Asks the registry anew on each call, and is called only from inside the callbacks below.
 */
const arena = () => getInstance('ArenaService');

takePush(1000242, 'ArenaService');
takePush(200002, 'ArenaService', 'newRecordCall');
takePush(200020, 'ArenaService', 'winningStreakCall');
takePush(200021, 'ArenaService', 'beLikeCall');
takePush(1000293, 'RankService', 'getAwardCall1');
takePush(200010, 'RankService', 'firstPassCall');
takePush(200022, 'RankService', 'loginCall');
takePush(200023, 'RankService', 'loginCall1');

leadTo('contests', () => getInstance('ViewControl').addPanel('ChallengeControl'));
leadTo(
  'ranks',
  () => getInstance('ViewControl').addPanel('RankService'),
  () => getInstance('RankService').allRed(),
);
addWay(STREAK_LINK, () => arena().addPanel());

offerTabs(
  'arena',
  { control: 'ArenaControl', btn: 'Arena/arena_tab1' },
  { control: 'ArenaRankControl', btn: 'Arena/arena_tab2' },
  { control: 'ArenaFightDayControl', btn: 'Arena/arena_tab3' },
  { control: 'ArenaSeasonControl', btn: 'Arena/arena_tab4' },
);

enterContest('arena', {
  open: () => arena().addPanel(),
  // While seasonLeft returns something, the text is the label followed by it; an empty or zero
  // result selects the settlement text instead.
  status: () => (seasonLeft() ? T.ARENA_OVERLAB + seasonLeft() : T.SETTLEMENT),
  hasRed: () => arena().getRedPoint(),
  events: [MsgCMD.ARENA_GET_MSG, MsgCMD.RUSH_ARENA_RED, MsgCMD.ARENA_SHOP_RED],
});

offerLineup(arenaAttack);
offerLineup(arenaDefence);
// The record of the save is handed on to the arena service through setDefenseMsg.
offerTalismanSave(lineupKind.arenaDefence, { command: 20715, saved: (record) => arena().setDefenseMsg(record) });

readTaskState(TaskDataMsg.ARENA_SCPRE, () => arena().getMyIntegral());
offerAffair(affairType.arenaLike, likeAffair);
