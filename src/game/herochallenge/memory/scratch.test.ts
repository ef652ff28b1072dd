/*
 * Plays a dream fight to its end, then plays it again from its record, and expects equal war
 * report data from both. The steps depend on each other: the first report is read before the
 * replay starts, and the replay needs the request captured from the first fight. It also prints
 * the lead's data and both reports for comparison by eye.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';

const fightOf = (type: number) => getInstance('FightControl').getFightService(type);
test('same', async () => {
  const game = await enterGame();
  getInstance('HeroMemoryFightService').getDreamFightMsg();
  await game.view('FightUi');
  const f = fightOf(FightCMD.HEROMEMORY_DREAMWITHROB);
  f.jumpOver();
  await game.view('ServerBossWinUi');
  const a = getInstance('OfficePostWarReportService').warReportData(FightCMD.HEROMEMORY_DREAMWITHROB);
  const lead = getInstance('LeadActorService').getFightLead(FightCMD.HEROMEMORY_DREAMWITHROB);
  await game.closePopUp();
  const rec = game.asked(33534)[0]!;
  getInstance('HeroMemoryService').dream.playDreamFightData(game.player.now);
  process.stdout.write(JSON.stringify(lead) + '\n');
  game.asked(33534);
  const { dream } = getInstance('HeroMemoryService');
  dream.getDreamRecordMsg();
  await game.settle();
  await game.tap('x_btn2');
  await game.view('FightUi');
  fightOf(FightCMD.HEROMEMORY_DREAMWITHROB_RECORD).jumpOver();
  // Waits for the words of victory, so the second report is read only after the replay has ended.
  await game.sees('战斗胜利');
  const b = getInstance('OfficePostWarReportService').warReportData(FightCMD.HEROMEMORY_DREAMWITHROB_RECORD);
  process.stdout.write(
    JSON.stringify(a, null, 0) + '\n' + JSON.stringify(b) + '\n' + rec.fightMap + rec.winUserId + '\n',
  );
  expect(b).toEqual(a);
});
