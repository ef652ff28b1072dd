import { expect, test } from 'vitest';
import type { Player } from '../../../standin/area.ts';
import { lineups, mainLineup } from '../../../standin/areas/lineup/lineups.ts';
import { thisWeek } from '../../../standin/areas/purgatory/infernal/trial.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { FightCMD } from './FightCMD.ts';

const LONG = 600_000;

/** A run of the infernal trial stands before a level without a choice of buffs. */
function inRun(player: Player): void {
  lineups(player)[HeroDmblCMD.HEROFJYJSL] = { ...mainLineup(player) };
  Object.assign(thisWeek(player), { run: { level: 12, hp: {}, buff: 0, offer: [], isChosen: false } });
}

const arena = () => getInstance('ArenaService');
const modes = {
  arena: {
    type: FightCMD.ARENA,
    command: 20709,
    begin: () => arena().chooseRival(arena().getEmenyArr()[0]!),
    counted: () => arena().getSeasonNum(),
  },
  'the guild boss': {
    type: FightCMD.GUILD_BOSS,
    command: 31725,
    begin: () => getInstance('GuildBossService').startFight(),
    counted: () => getInstance('GuildBossService').challengeNum,
  },
  'the boss hunt': {
    type: FightCMD.SERVER_BOSS,
    command: 31303,
    begin: () => getInstance('ServerBossService').startFight(),
    counted: () => getInstance('ServerBossService').attackNum,
  },
  'the infernal trial': {
    type: FightCMD.LIANYUTRIAL,
    command: 33368,
    begin: () => getInstance('LianYuTrialService').challenge(),
    counted: () => getInstance('LianYuTrialService').progress.levelToFight,
  },
} as const;

const cases = (Object.keys(modes) as (keyof typeof modes)[]).flatMap((name) =>
  (['cutBefore', 'cutAfter'] as const).map((mishap) => [name, mishap] as const),
);
test.each(cases)('in %s, a fight whose report meets a lost connection (%s) counts once', async (name, mishap) => {
  const { type, command, begin, counted } = modes[name];
  const game = await enterGame({ prepare: inRun });
  if (name === 'arena') {
    arena().setSkipStage(true);
    arena().rushEnemy(true);
    await game.settle();
  }
  const before = counted();
  game.player.world.misbehave({ command, mishap });
  begin();
  const fight = getInstance('FightControl').getFightService(type);
  await game.until(() => fight.isFighting || game.asked(command).length > 0, 'No fight begins', LONG);
  for (let tries = 0; fight.isFighting && tries < 100; tries++) {
    fight.jumpOver();
    await game.settle();
  }
  await game.passTime(2000);
  await game.logInAgain();
  await game.passTime(3000);
  expect([counted(), game.asked(command).length]).toEqual([before + 1, mishap === 'cutBefore' ? 2 : 1]);
});
