/*
 * Hooks the wave event into the shared modules for activities, login, pushes, line-ups, talismans
 * and battles, all as a side effect of being loaded. The callbacks look the service up when they
 * run, so they see the state of that moment. In a battle the wave number picks enemies and
 * backdrop, the report goes to the service's runs, and the outcome's data come back as a
 * WaveResult for the verdict and its lines.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { showVerdict } from '../../../game/common/verdict.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { UNSAVED } from '../../../game/lineup/record.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD, defaultData } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { keepLineup, WAVE_LINEUP, waveLineup } from './lineup.ts';
import type { WaveResult } from './WaveRuns.ts';
import { newWaves, rowOfWave } from './waves.ts';
import { XianJieMiZongFightView } from './XianJieMiZongFightView.ts';

const waves = () => getInstance2('XianJieMiZongService');

offerActivityPage(ActivityCMD.XIANJIEMIZONG, 'XianJieMiZongService');
defaultData[ActivityCMD.XIANJIEMIZONG] = newWaves;
// The lookup itself is what login needs here; void drops the service, so the callback returns
// nothing.
takeLogin(() => void waves());
takePush(1000373, 'XianJieMiZongService', 'zhuZhenOkCall');

offerLineup(waveLineup);
offerTalismanSave(WAVE_LINEUP, {
  command: 210009,
  // Outside a running event the number sent is 0.
  fields: () => ({ activityNum: waves().activityId ?? 0 }),
  saved: keepLineup,
});

/**
 * The rank gets a line only when it is above 0: rank 12 gives two lines, rank 0 just the best
 * waves.
 */
function resultLines({ dayMax, allMax, myRank }: WaveResult): string[] {
  const best = fillIn(T.XJMZ_RESULT, [dayMax, allMax]);
  return myRank > 0 ? [best, `${T.WODEPAIMING} ${myRank}`] : [best];
}

enterFightType(FightCMD.XIANJIEMIZONG, {
  name: () => T.XJMZ_NAME,
  npcTable: 'activityXjmzNpcConfig',
  // For a wave that has no row both this and the backdrop are undefined.
  enemies: (wave) => rowOfWave(wave)?.npc,
  backdrop: (wave) => rowOfWave(wave)?.map,
  // UNSAVED covers a missing state as well as a state whose line-up has not been saved yet.
  lineup: () => waves().stateOf(waves().runs.activityId)?.deployModel ?? UNSAVED,
  mana: () => waves().runs.LastFightPowerUtil,
  overlay: ({ passLv }) => new XianJieMiZongFightView(passLv),
  progress: () => waves().wavesWon(waves().runs.activityId),
  report: (report, { passLv }) => waves().runs.challengeXJMZ(report, passLv),
  // A run that the player has left, or that was broken off, is no victory, even if its last wave was won.
  openResult: (outcome) => showVerdict({ ...outcome, isWin: (outcome.data as WaveResult).isCleared }),
  resultLines: ({ data }) => (data ? resultLines(data as WaveResult) : []),
  wayBack: () => waves().runs.goBack(),
});
