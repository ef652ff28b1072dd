/*
 * Connects the boss challenge with the activity pages, the activity states and the fights. It
 * exports nothing and works only by being imported. The fight's callbacks ask for
 * `bossChallenge()` when they run, not at loading.
 */
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { type BossFightResult, bossChallenge, newChallenge } from './ChallengeTrialService.ts';
import { resultLines } from './words.ts';

offerActivityPage(ActivityCMD.CHALLENGE_TRIAL, 'ChallengeTrialService');
keepActivityState(ActivityCMD.CHALLENGE_TRIAL, 31937, newChallenge);

enterFightType(FightCMD.CHALLENG_TRIAL, {
  name: () => T.CHALLENGETRIAL_NAME,
  npcTable: 'npcChallengeConfig',
  // The fight's id is a row of `activityChallengeConfig`, whose `npc` gives the enemies; undefined
  // without such a row.
  enemies: (id) => Table.get('activityChallengeConfig', id)?.npc,
  progress: () => bossChallenge().made,
  report: (result, { passLv }) => bossChallenge().challenge(result, passLv),
  resultLines: ({ data }) => resultLines(data as BossFightResult),
  wayBack: () => bossChallenge().openFighView(),
});
