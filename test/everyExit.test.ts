/*
 * Goes through the numeric entries of FightCMD to see how the player gets out of their fights. One
 * test compares the names of those without a way back with a fixed list, order included. The other
 * starts a demonstration fight for each type that has a way back, leaves it while it goes on, and
 * collects those that hold the player on the battle screen.
 */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { FightCMD } from '../src/game/battle/FightCMD.ts';
import { fightTypeOf } from '../src/game/battle/fightTypes.ts';
import { fighters } from '../src/game2/battleevents/relay/heroes.ts';
import { BATTLE } from '../src/ui/mainViews.ts';
import { enterGame } from './support/enterGame.ts';

/** Fights on the road and in the city, after which the player is there anyway, and fight types that no mode uses. */
const WITHOUT_WAY_BACK = ['ADVENTURE', 'MAIN_EVENT', 'WJSDHUIFANG1', 'TEST1'];

test('every mode leads back from its fights', async () => {
  await enterGame();
  const types = Object.entries(FightCMD).filter(([, type]) => typeof type === 'number' && !fightTypeOf(type).wayBack);
  expect(types.map(([name]) => name)).toEqual(WITHOUT_WAY_BACK);
});

test('who leaves a fight that goes on is never led back into it', { timeout: 300_000 }, async () => {
  const game = await enterGame();
  const [battles, views] = [getInstance('FightControl'), getInstance('ViewControl')];
  const trapped: string[] = [];
  for (const [name, type] of Object.entries(FightCMD)) {
    if (typeof type !== 'number' || !fightTypeOf(type).wayBack) continue;
    const team = fighters([[1, 10_101]]);
    battles.demonstration(team, team, type);
    await game.view('FightUi');
    await game.settle();
    const fight = battles.getFightService(type);
    // Without a fight still under way, leaving it would prove nothing.
    expect(fight.isFighting, name).toBe(true);
    fight.qieChu();
    await game.settle();
    // Looked up before quit, while the fight still runs in the background. Quitting comes
    // afterwards, so that this fight can't disturb the next type.
    if (views.viewType === BATTLE) trapped.push(name);
    fight.quit();
    await game.settle();
  }
  expect(trapped).toEqual([]);
});
