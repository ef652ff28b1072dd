/*
 * Hooks the star boss into the game when the module is loaded: its activity page, its state and
 * its type of fight. The fight's callbacks all lead to the challenge service, which gives the
 * progress, takes the result and opens the way back.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { newRun } from './tiers.ts';

const challenges = () => getInstance('ZhaiXingQiTanChallangeService');

offerActivityPage(ActivityCMD.ZHAIXINGQITAN, 'ZhaiXingQiTanService');
// Until the server has told the state, newRun stands in for it.
keepActivityState(ActivityCMD.ZHAIXINGQITAN, 33380, newRun);
// Creates the service at the login, so that it hears of midnight.
takeLogin(() => void getInstance('ZhaiXingQiTanService'));

enterFightType(FightCMD.ZHAIXINGQITAN, {
  name: () => T.STAR_BOSS,
  enemiesAreNpcs: () => true,
  progress: () => challenges().left,
  report: (result, { round, heroManager }) =>
    challenges().challenge(result, round, heroManager.getHerosByCamp(1, false)),
  wayBack: () => challenges().open(),
});
