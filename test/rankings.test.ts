/** Rankings that come in pages, tried with servers whose pages have other lengths. */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { DAY } from '../src/core/calendar.ts';
import { getInstance, isRegistered } from '../src/core/registry.ts';
import type { BoardView } from '../src/game/common/RankBoard.ts';
import { standFor } from '../src/ui/activity/standFor.ts';
import type { BaseControl } from '../src/ui/BaseControl.ts';
import type { BaseView } from '../src/ui/views/BaseView.ts';
import { allControls, closeAnyView, openAnyView } from './support/anyView.ts';
import { allComes, comeIn, enterGame, type Game } from './support/enterGame.ts';
import { declared } from './support/registered.ts';

/**
 * The search runs over source text, and its path counts from the working directory. A source stays
 * in when `loadPage` follows `new RankBoard` with no semicolon between them, so a semicolon inside
 * the constructor's arguments would hide a board.
 */
const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map((file) => readFileSync(`src/${file}`, 'utf8'))
  .filter((source) => /new RankBoard[^;]*loadPage/.test(source));
/**
 * A view is taken when one of these sources registers it literally, with its name in single
 * quotes. A name passed through a variable would drop out without a failure of its own.
 */
const names = declared
  .filter(({ kind, name }) => kind === 'view' && sources.some((source) => source.includes(`registerView('${name}'`)))
  .map(({ name }) => name);

/** The first run of a feature's activity that has begun, and not one that is only announced. */
const runOf = (control: BaseControl & { openIds?(): number[] }) => control.openIds?.()[0] ?? control.activityId;

/** Scrolls to the end until nothing more comes. */
async function rowsIn(game: Game, { board: { list } }: BoardView): Promise<number> {
  // The start at -1 gives an empty list one round too. A list that grows from 5 to 10 to 12 rows
  // takes three rounds, and the last ends the loop because it adds none.
  for (let before = -1; list.array.length > before; ) {
    before = list.array.length;
    await game.settle();
    // Going back to the top first makes the step to the end a real change of value, also when the
    // bar stood at the end already.
    list.vScrollBar.value = 0;
    list.vScrollBar.value = list.vScrollBar.max;
    await game.settle();
  }
  return list.array.length;
}

test('every ranking shows all of its rows, however many a page has', async () => {
  const game = await enterGame();
  const controls = allControls(declared);
  const counts: Record<string, number[]> = {};
  for (const name of names.filter(isRegistered)) {
    // A pop-up shows the run that its feature stands for.
    for (const control of controls) standFor(control, runOf(control));
    const found: number[] = [];
    for (const rows of [5, 10, 20]) {
      // Set before the view opens, so that its first page has this length too.
      game.player.world.rankPage = rows;
      const view = openAnyView(
        name,
        controls.find(({ uiView }) => uiView === name),
      );
      if ('board' in view) found.push(await rowsIn(game, view as BaseView & BoardView));
      closeAnyView(view);
    }
    // The leaderboards begin with a tab that lists no players.
    if (found.length && name !== 'RankUi') counts[name] = found;
  }
  // Counts of 12, 12, 12 pass, while 5, 10, 12 fail because the total depends on the page length.
  // Three zeros fail as well: an empty ranking is equal at each length but proves nothing.
  const unequal = Object.entries(counts).filter(([, [few = 0, ...more]]) => few === 0 || more.some((it) => it !== few));
  expect(unequal).toEqual([]);
  // Guards against a search that matches too little: with no names, the list of unequal counts
  // would be empty and the check above would pass.
  expect(Object.keys(counts).length).toBeGreaterThan(20);
});

test.each(['ArenaControl', 'ServerBossFightControl', 'LianYuTrialService'] as const)(
  '%s calls no place vacant and nobody unranked before it knows',
  async (control) => {
    const game = await enterGame();
    await comeIn(game, 200);
    getInstance('ViewControl').addPanel(control);
    const said = new Set<string>();
    for (let looks = 0; looks < 20; looks++) {
      await game.passTime(50);
      for (const text of game.texts()) if (/虚位以待|未上榜/.test(text)) said.add(text);
    }
    await allComes(game);
    // A text seen early must still stand once all has come. One that has gone was shown before the
    // answer was known.
    expect([...said].filter((it) => !game.texts().includes(it))).toEqual([]);
  },
);

test.each(['LDLTRankControl', 'TeamArenaRankControl'] as const)(
  '%s shows the new season, also when it was left open',
  async (control) => {
    const game = await enterGame();
    // With short pages, the list needs several of them to fill itself again.
    game.player.world.rankPage = 5;
    await game.open(control);
    await game.settle();
    const before = game.texts();
    await game.passFrame(28 * DAY);
    await game.settle();
    const shown = game.texts();
    await game.open('ChallengeControl');
    await game.open(control);
    await game.settle();
    expect(game.texts()).toEqual(shown);
    expect(shown).not.toEqual(before);
    // A list that lost its rows would also differ from before, so the number of texts must not
    // shrink.
    expect(shown.length).toBeGreaterThanOrEqual(before.length);
  },
);

test.each(['GuildBossRank', 'HuangChengZbRank', 'TeamZBpaiHang', 'ZhengBaKfRankUi'])(
  '%s, left open for weeks, shows the same as when it opens anew',
  async (name) => {
    const game = await enterGame();
    const look = async (view: BaseView) => {
      await game.settle();
      return game.texts(view);
    };
    const leftOpen = openAnyView(name);
    // The old content has to be in before the weeks pass, or the view would have nothing outdated
    // to replace.
    await game.settle();
    await game.passFrame(28 * DAY);
    const shown = await look(leftOpen);
    closeAnyView(leftOpen);
    expect(shown).toEqual(await look(openAnyView(name)));
  },
);
