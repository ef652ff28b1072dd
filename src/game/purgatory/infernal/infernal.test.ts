import { expect, test } from 'vitest';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';

const REPORT = 33368;
const progress = () => getInstance('LianYuTrialService').progress;
const fights = () => getInstance('FightControl').getFightService(FightCMD.LIANYUTRIAL);

async function fightLevel(game: Game, level: number): Promise<void> {
  await game.until(() => fights().isFighting && fights().passLv === level, `Level ${level} isn't fought`, 60_000);
  if (level % 10 === 0) {
    await game.sees('首领来袭');
    await game.closePopUp();
  }
  await game.until(() => fights().uiIsStart, 'The fight never starts', 60_000);
  fights().jumpOver();
  await game.settle();
}

test('a run goes from level to level, past a choice of buffs, until it is lost', async () => {
  const game = await enterGame();
  await game.open('LianYuTrialService');
  await game.tap('x_challengeBtn');
  await game.tap('x_btnSave');
  for (const level of [12, 13, 14]) await fightLevel(game, level);

  await game.sees('BUFF选择');
  expect(fights().isFighting).toBe(false);
  await game.tap('选择');
  for (let level = 15; progress().isRunOpen; level++) {
    if (level === 20) await game.tap('选择');
    await fightLevel(game, level);
  }
  await game.sees('战斗失败');
  expect(game.asked(REPORT).at(-1)).toMatchObject({ isQuit: 0, passId: progress().historyLevel + 1 });
});
