/*
 * Checks the idle realm from its income arithmetic up to whole game sessions: the chest, the bonus
 * items, entering a realm, the tutorial and the contested points. The first tests call pure
 * functions. The rest start a game with enterGame, whose prepare hook sets the player's record
 * beforehand, then act through the service or by taps, and compare the service's state with the
 * requests the server was asked for. Time moves through game.passTime, and game.settle or
 * game.until has to come before results that depend on a reply are read.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, grant, HOUR, MINUTE, type Player } from '../../../../standin/area.ts';
import { adventure } from '../../../../standin/areas/adventure/progress.ts';
import { guideProgress } from '../../../../standin/areas/guide/chain.ts';
import { challengesToday, realm } from '../../../../standin/areas/secretrealm/realm.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { followGuide } from '../../../../test/support/followGuide.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { starts, trigger } from '../../guide/GuideCMD.ts';
import { incomeOf, sumOf } from './income.ts';

/**
 * Command numbers for game.asked, which returns the requests sent under one of them. Tests use
 * this to check how often the game asked as well as what it asked.
 */
const [ENTER, COLLECT, REPORT, BUY, BONUS, HOLDER] = [30501, 30503, 30505, 30506, 30507, 30510] as const;
const LONG = 900_000;

const realms = () => getInstance('SecretService');
const occupation = () => realms().occupation;

// Awards are "type:id:count" entries joined by "#". Half an hour with 10 percent more turns 20
// into 20 × 0.5 × 1.1 = 11, and 600 into 330. Two minutes of 20 an hour make less than one whole
// piece, so the entry is dropped and not listed with a count of zero.
test.each([
  ['101:5:20', 60, 0, '101:5:20'],
  ['101:5:20', 2, 0, ''],
  ['101:5:20#2:1:600', 30, 10, '101:5:11#2:1:330'],
])('%s an hour is after %d minutes, with %d percent more, "%s"', (award, minutes, percent, income) =>
  expect(incomeOf(award, minutes, percent)).toBe(income),
);
// Entries are matched by their first two numbers: 1:1 occurs with 5 and 7 and becomes 12, while
// 2:1 stays apart. An empty award among the arguments adds nothing.
test('the same thing of two awards is counted as one', () =>
  expect(sumOf('1:1:5#2:1:5', '', '1:1:7')).toBe('1:1:12#2:1:5'));

describe('the chest', () => {
  playServer();
  // Builds the set-up for a chest that was last emptied `ago` milliseconds before the player's
  // present time.
  const emptied = (ago: number) => ({
    prepare: (player: Player) => Object.assign(realm(player), { since: player.now - ago }),
  });

  test.each([
    [59_000, 0],
    [61_000, 1],
  ])('after %d ms it is asked for %d times', async (ago, times) => {
    // With 4000 taken off, the chest was emptied 55 or 57 seconds before the prepared time. Only
    // the second case may lead to a request, so the limit lies between them.
    const game = await enterGame(emptied(ago - 4000));
    realms().onhoolAward();
    await game.settle();
    expect(game.asked(COLLECT)).toHaveLength(times);
  });

  test('it gathers what the server will give, has a dot once that is worth it, and is emptied once', async () => {
    const game = await enterGame(emptied(MINUTE));
    expect(realms().gjRed()).toBe(false);
    await game.passTime(3 * HOUR);
    expect([realms().gjRed(), realms().getAwradIcon()]).toEqual([true, '3jieduan']);
    // Read before the chest is emptied, because secret_award is an empty string afterwards.
    const expected = realms()
      .secret_award.split('#')
      .find((it) => it.startsWith('104:5:'));
    const before = game.holds('104:5');
    realms().onhoolAward(false);
    await game.settle();
    // The shown count is a lower bound here: the server may give more than was on display, but not
    // less.
    expect(game.holds('104:5') - before).toBeGreaterThanOrEqual(Number(expected?.split(':')[2]));
    expect([realms().secret_award, realms().onhookTime < 1]).toEqual(['', true]);
  });

  // The counts aren't added up across things: 19 and 19 make 38 and still bring no dot, while a
  // single entry of 20 does, even when it comes second.
  test('twenty of one thing are worth a dot, nineteen of several are not', async () => {
    await enterGame();
    const dots = ['', '101:5:19#102:5:19', '101:5:1#102:5:20'].map((secret_award) => {
      Object.assign(realms(), { secret_award });
      return realms().gjRed();
    });
    expect(dots).toEqual([false, false, true]);
  });

  test('the city shows that it is full as soon as it is', async () => {
    const game = await enterGame(emptied(12 * HOUR - MINUTE));
    // The same mark is read before and after the minute passes, so the open city view has to
    // update it without being built anew.
    const { x_secretMax: mark } = await game.view('MainCityUi');
    expect(mark.visible).toBe(false);
    await game.passTime(MINUTE);
    expect(mark.visible).toBe(true);
  });

  test('whoever empties it during another guide finds that on the same step', async () => {
    const game = await enterGame();
    const guide = getInstance('PlotGuideService');
    const row = { type: starts.guide, typeId: 22 };
    // Every lookup of a guide step now finds this row, whatever its trigger, so a different guide
    // counts as running while the chest is emptied.
    vi.spyOn(guide, 'getConfig').mockReturnValue(row as never);
    guide.setTriggerSpeed(trigger.levelUp, 20);
    realms().onhoolAward();
    await game.settle();
    expect([game.asked(COLLECT).length, guide.trigger_speed]).toEqual([1, 0]);
  });

  test('it gathers no longer than its cap', async () => {
    await enterGame(emptied(30 * HOUR));
    // onhookTime is in seconds: 30 hours away still count as 12 × 3600 = 43,200.
    expect([realms().onhookTime, realms().getAwradIcon()]).toEqual([12 * 3600, '4jieduan']);
  });
});

test('each bonus item lengthens the bonus by an hour, and no more are used than he has', async () => {
  const game = await enterGame();
  const before = game.holds(realms().bonusItem);
  // One more than he holds must be refused before anything is sent, hence the empty list of
  // requests.
  realms().costProp(before + 1);
  await game.settle();
  expect(game.asked(BONUS)).toEqual([]);
  for (const count of [2, 1]) {
    realms().costProp(count);
    await game.settle();
  }
  // Two items and then one add up to three hours, so a later use extends the running bonus and
  // doesn't restart it. Rounding absorbs the little time that passes while the game settles.
  expect([before - game.holds(realms().bonusItem), Math.round(realms().getPropAddTime() / HOUR)]).toEqual([3, 3]);
});

test('for an hour the bonus item brings half as much again, and the chest shows it', async () => {
  const ORE = '104:5';
  const gains: number[] = [];
  const game = await enterGame();
  realms().occupation.rankMsg();
  for (const items of [0, 1]) {
    realms().onhoolAward(false);
    await game.settle();
    // Used right after the emptying, so that the whole bonus hour falls within the two hours that
    // are measured.
    if (items) realms().costProp(items);
    await game.passTime(2 * HOUR);
    const [before, shown] = [game.holds(ORE), realms().secret_award];
    realms().onhoolAward(false);
    await game.settle();
    gains.push(game.holds(ORE) - before);
    expect(shown).toContain(`${ORE}:${gains.at(-1)}`);
  }
  // Without the item, two hours bring 2 hourly amounts. With it, one hour counts 1.5 and the other
  // 1, together 2.5, so the ratio is 1.25. One decimal of precision leaves room for counts that
  // were rounded to whole pieces.
  expect(gains[1]! / gains[0]!).toBeCloseTo(2.5 / 2, 1);
});

test('bonus items that come while he chooses how many can be used too', async () => {
  const game = await enterGame();
  await game.show(makeView('SecretUsePropUi'));
  const { x_txLab1: held } = await game.view('SecretUsePropUi');
  const before = Number(held.text);
  // The item arrives while the window is open, and the label fetched earlier must show it without
  // the window being opened again.
  MaterilDataManager.add(grant(game.player, realms().bonusItem), 0);
  await game.settle();
  expect(Number(held.text)).toBe(before + 1);
});

test('only a realm that his level opens is entered', async () => {
  const game = await enterGame({ level: 79 });
  expect(realms().getMaxClass()).toBe(13);
  realms().getInto(14);
  await game.sees('主角达到85级才能进入');
  realms().getInto(13);
  await game.view('SecretAIFightUi');
  // A single request, for realm 13, proves that the refused attempt at 14 never reached the
  // server.
  expect([game.asked(ENTER), realms().secretId]).toEqual([[{ secretId: 13 }], 13]);
});

test('the tutorial leads through the hub to the chest, and ends there though that is empty', async () => {
  playServer();
  const game = await enterGame({
    as: 'beginner',
    guided: true,
    level: 20,
    prepare(player) {
      adventure(player).checkpoint = 25;
      Object.assign(guideProgress(player), { triggerType: trigger.levelUp, triggerParam: 20 });
    },
  });
  const row = { triggerType: trigger.levelUp, triggerParam: 20, type: starts.guide, typeId: 13 };
  // Only level-up with parameter 20 finds a step. Other lookups get undefined, so no further guide
  // can start and disturb the sequence of taps.
  vi.spyOn(getInstance('PlotGuideService'), 'getConfig').mockImplementation((type, param) =>
    type === row.triggerType && param === row.triggerParam ? (row as never) : undefined,
  );
  getInstance('PlotGuideService').changeTrigger(trigger.levelUp);
  const tapped = await followGuide(game, () => !getInstance('PlotGuideService').getGuidForce());
  expect(tapped.join(' ')).toBe('guide026 guide032 guide033 guide034 guide035 guide036');
  expect(realms().secretId).toBe(1);
});

describe('the points', () => {
  async function openPoints(setUp?: Parameters<typeof enterGame>[0]): Promise<Game> {
    const game = await enterGame(setUp);
    await game.open('SecretOccupyControl');
    return game;
  }
  // Finds the first point whose holder's id passes the test, with 0 standing for a point that no
  // player holds. The tab it was found on stays selected, because the returned index counts within
  // that tab and is then handed to choose or getIndexData.
  const slotOf = (is: (holderId: number) => boolean): number => {
    for (const tab of occupation().tabs) {
      const slot = occupation()
        .getSelTabArr(tab)
        .findIndex(({ holder }) => is(holder?.userId ?? 0));
      if (slot < 0) continue;
      occupation().select(tab);
      return slot;
    }
    throw new Error('No such point');
  };
  const playedOut = (game: Game) =>
    game.until(
      () => {
        const fight = getInstance('FightControl').getFightService(FightCMD.SECRET);
        // Set again at each poll, on whichever fight service is current, so the fight plays itself
        // until it is over.
        Object.assign(fight, { isAuto: true });
        return !fight.isFighting;
      },
      'The fight never ends',
      LONG,
    );

  test.each([
    ['NPCs', (id: number) => id === 0, 0],
    ['a player', (id: number) => id > 200_000, 1],
  ])('one held by %s is fought for with its own line-up, and reported with its number', async (_, is, asked) => {
    const game = await openPoints();
    const slot = slotOf(is);
    // Taken before the fight, since a victory changes the holder and the report must name the one
    // who was attacked.
    const point = occupation().getIndexData(slot)!;
    occupation().choose(slot);
    await game.tap('挑战');
    await game.until(() => getInstance('FightControl').getFightService(FightCMD.SECRET).isFighting);
    await playedOut(game);
    // The end of the fight and its report are separate moments, so the report is awaited on its
    // own.
    await game.until(() => game.asked(REPORT).length);
    expect(game.asked(REPORT)[0]).toMatchObject({
      suitId: point.config.suitId,
      targetUserId: point.holder?.userId ?? 0,
    });
    // The holder is asked for only when a player defends. A point held by NPCs needs no such
    // request and is reported with target 0.
    expect(game.asked(HOLDER)).toHaveLength(asked);
    await game.tap('确定');
    await game.view('SecretOccupyUi');
    expect(occupation().getCount()).toBe(4);
  });

  test('after a fight in the background, the points on view show what it has cost and who holds what', async () => {
    const game = await openPoints();
    const slot = slotOf((id) => id === 0);
    occupation().choose(slot);
    await game.tap('挑战');
    await game.until(() => getInstance('FightControl').getFightService(FightCMD.SECRET).isFighting);
    getInstance('ViewControl').setMainView(CITY);
    await game.open('SecretOccupyControl');
    // Still five while the fight runs: the challenge is counted off only after the report. Until
    // then, entering another realm is refused without a request.
    expect(occupation().getCount()).toBe(5);
    realms().getInto(realms().secretId + 1);
    await game.sees('据点战斗尚未结束');
    expect(game.asked(ENTER)).toEqual([]);
    await playedOut(game);
    await game.until(() => game.asked(REPORT).length);
    await game.settle();
    expect(occupation().getCount()).toBe(4);
    // The outcome isn't fixed, so the expected holder follows from the winner in the report: the
    // player himself after a victory, nobody after a defeat.
    const isWon = game.asked(REPORT)[0]!.winUserId === game.player.userId;
    expect(occupation().getIndexData(slot)?.holder?.userId).toBe(isWon ? game.player.userId : undefined);
  });

  test('five points share a tab, and those that no player holds have their guards', async () => {
    await openPoints();
    expect(
      occupation().tabs.map((tab) =>
        occupation()
          .getSelTabArr(tab)
          .map(({ config }) => config.suitId),
      ),
    ).toEqual([
      [1, 2, 3, 4, 5],
      [6, 7, 8, 9, 10],
      [11, 12],
    ]);
    // A state without any entries must leave each point in place, merely without a holder.
    occupation().getMsgCall1({ secretMap: [], freeChallengeNum: 0, buyChallengeNum: 0, consumeBuyCount: 0 });
    expect(occupation().secretMap.filter(({ holder }) => holder)).toEqual([]);
  });

  test('the tabs stay where the player has scrolled them when the chest gathers', async () => {
    await openPoints();
    const [point] = occupation().secretMap;
    // The numbers run 1, 6, 11 up to 96, so no two points fall into the same group of five and the
    // row of tabs becomes long enough to scroll.
    occupation().secretMap = Array.from({ length: 20 }, (_, i) => ({
      holder: undefined,
      config: { ...point!.config, suitId: 5 * i + 1 },
    }));
    realms().getDebateAwrad();
    const view = getInstance('SecretOccupyControl').view!;
    view.x_btnList.hScrollBar.value = 150;
    // The first call drew the long row of tabs. This one repeats the update after scrolling and
    // must keep the position.
    realms().getDebateAwrad();
    expect(view.x_btnList.hScrollBar.value).toBe(150);
  });

  test('his own is not attacked, and without a guild nobody attacks', async () => {
    const game = await openPoints();
    occupation().choose(slotOf((id) => id === game.player.userId));
    await game.sees('这是你自己的据点');
    getInstance('UserDataModel').association = 0;
    occupation().choose(0);
    await game.sees('请先加入公会');
    getInstance('UserDataModel').association = 1;
    // Neither refusal may open another window over the points.
    expect(getInstance('PanelControl').selectControl?.view?.constructor.name).toBe('SecretOccupyUi');
  });

  test('the red dot knows at the login that none is left today, and at midnight that there are new ones', async () => {
    const game = await enterGame({
      prepare: (player) => Object.assign(challengesToday(player), { free: 5 }),
    });
    expect([occupation().getCount(), realms().zlRed()]).toEqual([0, false]);
    // A full day crosses midnight whatever the hour of the login, which brings back the five free
    // challenges.
    await game.passTime(DAY);
    expect([occupation().getCount(), realms().zlRed()]).toEqual([5, true]);
  });

  test.each([
    [149, 0],
    [150, 1],
  ])('with %d ingots, three challenges are bought %d times', async (ingots, times) => {
    const game = await openPoints({
      has: `1:1:${ingots}`,
      prepare: (player) => Object.assign(challengesToday(player), { free: 5, bought: 3, used: 3 }),
    });
    // With no challenge left, choosing a point opens the purchase panel and doesn't start a fight.
    occupation().choose(1);
    await game.view('PublicBuyNumPanel');
    await game.closePopUp();
    await game.tap('x_addBtn');
    await game.sees(/7/);
    occupation().buyCount(3);
    await game.settle();
    // All three are bought with one request or not at all: 150 ingots suffice, and with 149
    // nothing is sent and the count stays at 0.
    expect(game.asked(BUY)).toHaveLength(times);
    expect(occupation().getCount()).toBe(3 * times);
  });
});
