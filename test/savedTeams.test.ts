/** A player who opens a saved line-up as soon as he has arrived finds it there, and doesn't overwrite it. */
import { expect, test } from 'vitest';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { HeroDmblCMD } from '../src/game/common/HeroDmblCMD.ts';
import { LineupEditor } from '../src/game/lineup/draft/LineupEditor.ts';
import { writeTeam } from '../src/game/lineup/draft/team.ts';
import { type LineupMode, offeredLineups } from '../src/game/lineup/mode.ts';
import { mainLineup } from '../src/game/lineup/modes/owned.ts';
import { allComes, comeIn, enterGame, type Game } from './support/enterGame.ts';

const LAG = 200;
/** Ms after which most requests of a login are answered. */
const LONG = 20_000;

const nameOf = ({ key }: LineupMode): string =>
  Object.entries(HeroDmblCMD).find(([, it]) => it === key)?.[0] ?? 'a line-up without a key';
const teamsOf = (mode: LineupMode): string =>
  new LineupEditor(mode).teams.map((team) => writeTeam(team).formationMsg).join(' ');

async function arrive(game: Game, lag: number): Promise<void> {
  await comeIn(game, lag);
  // Some line-ups belong to the tower or the run that the player has looked at.
  getInstance('TowerSubService').type = 4;
  const waves = getInstance2('XianJieMiZongService');
  [waves.activityId] = waves.openIds();
}

/** Saves a line-up with teams of its own: each has two heroes from the end of the list. */
async function saveOwnTeams(game: Game, mode: LineupMode): Promise<string> {
  if (!mode.told?.().isKnown) mode.told?.().ask();
  await game.settle();
  const { teams, pool } = new LineupEditor(mode);
  const spare = pool.toReversed();
  for (const team of teams) {
    team.slots.clear();
    for (const slot of [1, 3]) team.slots.set(slot, spare.shift()!);
  }
  const [isSaved] = await Promise.all([mode.save(teams), game.settle()]);
  expect(isSaved, nameOf(mode)).toBe(true);
  return teamsOf(mode);
}

test('each saved line-up stays when the player goes to its board and saves at once', async () => {
  const game = await enterGame();
  await arrive(game, 0);
  const saved: [LineupMode, string][] = [];
  for (const mode of offeredLineups()) if (mode !== mainLineup) saved.push([mode, await saveOwnTeams(game, mode)]);
  await arrive(game, LAG);
  const late = saved.filter(([mode, teams]) => teamsOf(mode) !== teams);
  for (const [{ afterSave: _, saveLabel: __, ...mode }, teams] of late) {
    await arrive(game, LAG);
    await game.open('HeroDmblControl', mode);
    const { x_btnSave, x_heroBox } = await game.view('HeroDmblUi');
    x_btnSave.emit('tap', { target: x_btnSave, stageX: 0, stageY: 0 });
    await game.until(() => x_heroBox.numChildren > 0, `${nameOf(mode)} never opens`, LONG);
    expect.soft([teamsOf(mode), x_heroBox.numChildren], nameOf(mode)).toEqual([teams, 2]);
  }
  await allComes(game);
});
