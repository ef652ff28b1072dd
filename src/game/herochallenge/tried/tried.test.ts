import { expect, test } from 'vitest';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { openTrial } from '../../secretrealm/hub/trials.ts';

const tried = () => getInstance('HeroesTriedService');
const fightOf = (type: number) => getInstance('FightControl').getFightService(type);

async function enterChapter(game: Game, name: string): Promise<void> {
  openTrial('heroesTried');
  await game.tap(name);
  await game.view('HeroesTriedItem');
}

test('a level of three teams is fought in a row, with what each fight has left', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  expect(tried().checkpointId).toBe(3);
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  for (const wave of [1, 2, 3]) {
    await game.until(
      () => fightOf(FightCMD.HEROES_TRIED).isFighting && tried().series.fight === wave,
      `No fight ${wave}`,
    );
    await game.view('FightUi');
    fightOf(FightCMD.HEROES_TRIED).jumpOver();
    await game.settle();
  }
  await game.sees('战斗胜利');
  await game.closePopUp();
  await game.view('HeroesTriedItem');
  expect(tried().checkpointId).toBe(4);
});

test('a recorded clear of three fights ends in its victory', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  await game.tap('x_strategy');
  await game.sees('最快通关');
  await game.tap('回放');
  for (const _ of [1, 2, 3]) {
    await game.until(() => fightOf(FightCMD.HEROES_TRIED_RECORD).isFighting, 'No replay');
    await game.view('FightUi');
    fightOf(FightCMD.HEROES_TRIED_RECORD).jumpOver();
    await game.settle();
  }
  await game.sees('胜者');
  await game.closePopUp();
  await game.view('HeroesTrialRecord');
});
