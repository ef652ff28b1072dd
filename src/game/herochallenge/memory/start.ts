/*
 * Ties the memory activity into the shared registries as the module loads: its page, its kept
 * state, its lineup and its three kinds of fight. It exports nothing, so it has to be imported for
 * its effects. Most entries are functions, which look up services and state only when called and
 * so see the current run. The past and the dream fights hand their results to a service, while the
 * third kind replays a recorded dream fight.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { openFirstOf } from '../../city/places.ts';
import { replayResult } from '../../common/replays.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { dreamChapter } from './dream.ts';
import { newRun } from './HeroMemoryService.ts';
import { DREAM_LINEUP, dreamLineup, dreamRecord, storeDreamLineup } from './lineups.ts';

const memory = () => getInstance('HeroMemoryService');

offerActivityPage(ActivityCMD.HEROMEMORY, 'HeroMemoryService');
addWay(1503, () => openFirstOf(ActivityCMD.HEROMEMORY));
keepActivityState(ActivityCMD.HEROMEMORY, 33532, newRun, ['dreamChallengeNum', 'passRecord', 'wishLv']);
// Creates the service, so that it hears of the state that the server pushes next.
takeLogin(() => void memory());

offerLineup(dreamLineup);
offerTalismanSave(DREAM_LINEUP, {
  command: 33530,
  // Read at the time of saving, so the id is that of the run then under way.
  fields: () => ({ activityNum: memory().memoryId }),
  saved: storeDreamLineup,
});

enterFightType(FightCMD.HEROMEMORY_PAST, {
  name: () => T.MEMORY_PAST,
  npcTable: 'pastDreamNpcConfig',
  backdrop: () => 'map203.jpg',
  leadStaysOut: true,
  progress: () => memory().state.pastPass,
  report: ({ winUserId }) => getInstance('HeroMemoryFightService').reportPast(winUserId),
  wayBack: () => memory().past.fightPastPlayPlot(),
});

enterFightType(FightCMD.HEROMEMORY_DREAMWITHROB, {
  name: () => T.MEMORY_DREAM,
  npcTable: 'pastDreamNpcConfig',
  // Undefined for a chapter that isn't found, rather than an error.
  enemies: (chapter) => dreamChapter(chapter)?.npcTeam,
  lineup: dreamRecord,
  backdrop: () => 'map204.jpg',
  progress: () => memory().state.dreamChallengeNum,
  report: (result, { passLv }) => memory().dream.fightDream(result, passLv),
  openRanking: () => getInstance('ViewControl').addSmallPanel(makeView('DreamWithRobRank')),
  wayBack: () => memory().dream.dreamWithRobAddView(),
});

// Shares name and backdrop with the dream fight, but takes its result from `replayResult`.
// `wayBack` stands after the spread, so it holds even if the spread brings one.
enterFightType(FightCMD.HEROMEMORY_DREAMWITHROB_RECORD, {
  name: () => T.MEMORY_DREAM,
  backdrop: () => 'map204.jpg',
  ...replayResult(),
  wayBack: () => memory().open('DreamWithRobControl'),
});
