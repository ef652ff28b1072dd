/*
 * Connects the hero trial to the rest of the game when it is loaded: its activity page, its stored
 * state, its start at login and its two kinds of fight. The fight entries pass results to
 * HeroTrialService and lead back to its page, with the replay going its own way.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { replayResult } from '../../common/replays.ts';
import { newTrial } from './HeroTrialService.ts';

const trial = () => getInstance('HeroTrialService');

offerActivityPage(ActivityCMD.HERO_TRIAL, 'HeroTrialService');
// The number must equal GET_MSG in the service, whose replies have the shape of newTrial.
keepActivityState(ActivityCMD.HERO_TRIAL, 31819, newTrial);
// The service's constructor signs up for midnight and for activity events.
takeLogin(() => void trial());

enterFightType(FightCMD.HERO_TRIAL, {
  name: () => T.TRIAL_LAB1,
  npcTable: 'npcTrialConfig',
  enemies: (id) => Table.get('activityTrialConfig', id)?.npc,
  backdrop: () => 'map302.jpg',
  progress: () => trial().passedCount,
  // passLv is the id that challengePlan gave to beginCheck, so it names the difficulty.
  report: (result, { passLv, round }) => trial().challenge(result, passLv, round),
  wayBack() {
    // If another fight runs already, the page would lead straight into that.
    const { isFighting } = getInstance('FightControl').getFightService(FightCMD.HERO_TRIAL);
    if (!isFighting) trial().openFun(false);
  },
});

enterFightType(FightCMD.HERO_TRIAL_RECORD, {
  name: () => T.TRIAL_LAB1,
  npcTable: 'npcTrialConfig',
  backdrop: () => 'map302.jpg',
  ...replayResult(),
  // With true, the choice is kept and the list of records opens again if the trial still runs.
  wayBack: () => trial().openFun(true),
});
