import { describe, expect, test, vi } from 'vitest';
import { DAY, HOUR, type Player, startOfDay } from '../../../standin/area.ts';
import { palace, round } from '../../../standin/areas/treasuredungeon/dungeon.ts';
import { allComes, enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message, type Received } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { HeroInfo } from '../hero/HeroInfo.ts';
import { openTrial } from '../secretrealm/hub/trials.ts';
import { affairOf, affairType } from '../task/assistant/affairs.ts';
import type { AsgardIndianaHeroList } from './cells.ts';
import { getOpenZone, type LayerRow, mapOf, plotType } from './map.ts';
import { hpLeft } from './Party.ts';
import { getRotatSpeed } from './wheel.ts';

/**
 * The commands that several tests count or disturb: the request for a fight, the report of its
 * result, and the use of an elixir or a rune.
 */
const [FIGHT_REQUEST, REPORT, USE] = [201921, 201922, 201929] as const;
/**
 * The limit for waits that last through a whole fight.
 */
const LONG = 900_000;

const dungeon = () => getInstance('AsgardIndianaService');
/**
 * Plots are numbered from 1, but the array begins at 0: plot 7 is read from index 6.
 */
const plotAt = (plot: number) => dungeon().currMapInfo[plot - 1]!;

describe('the map', () => {
  // In each pair the number after the colon is the plot, so "5:13" puts the boss on plot 13 and
  // "1:16" a chest on plot 16.
  const row = {
    levelNum: 1,
    npc: '1:7#2:9#3:17#4:19#5:13',
    box: '1:16#1:2',
    turntable: '0',
    buff: '9:5',
    drug: '0',
    runes: '0',
    store: '1:20',
  } as LayerRow;
  // Gathers the numbers of the visible plots in the order of the map, which is why most expected
  // lists ascend.
  const shown = (done: number[]) => mapOf(row, done).flatMap(({ plot, isShow }) => (isShow ? plot : []));

  // With 17 beaten, his own plot disappears and 16 comes into view, while 2, 5 and 20 stay hidden
  // behind guards who still stand. In the last case everything is done, and only the boss's plot
  // 13 is left as the way on.
  test.each([
    ['at first', [], [7, 9, 13, 17, 19]],
    ['a beaten guard shows what his zone holds', [17], [7, 9, 13, 16, 19]],
    ['what was taken stays away, whatever came first', [16, 17], [7, 9, 13, 19]],
    ['the beaten boss shows the way on', [7, 9, 17, 19, 2, 5, 16, 20, 13], [13]],
  ])('%s', (_, done, plots) => expect(shown(done)).toEqual(plots));

  // Index 12 is the boss on plot 13. Three beaten guards are too few, the fourth (19) opens the
  // challenge, and his own defeat ends it.
  test.each([
    [[7, 9, 17], false],
    [[7, 9, 17, 19], true],
    [[7, 9, 17, 19, 13], false],
  ])('with %j done, the boss takes challenges: %s', (done, isFight) =>
    expect(mapOf(row, done)[12]!.isFight).toBe(isFight),
  );

  test('zones are listed in the order of their guards', () => expect(getOpenZone([19, 7])).toEqual([2, 4]));
});

// 1000 - 333.337 is 666.663, which is cut down to 666.66. Damage beyond the full health stops at
// 0, and -1 is the mark of a fallen hero, so it must give 0 and not 1001.
test.each([
  [1000, 333.337, 666.66],
  [1000, 1200, 0],
  [1000, -1, 0],
  [1000, 0, 1000],
])('of %d hit points, %d damage leaves %d', (full, damage, left) => expect(hpLeft(full, damage)).toBe(left));

// Each prize lies 45 degrees after the one before: 1062.5 + 7 * 45 = 1377.5 for the eighth. Chance
// moves the pointer by up to 34 degrees, from 1062.5 to 1096.5, so it stays 11 short of where the
// second prize begins, at 1107.5.
test.each([
  [1, 0, 1062.5],
  [1, 0.9999, 1096.5],
  [8, 0, 1377.5],
  [8, 0.9999, 1411.5],
])('for prize %d the pointer turns by %d of its room to %d degrees', (point, chance, angle) =>
  expect(getRotatSpeed(point, chance)).toBe(angle),
);

/** A player who has picked his heroes for the round and stands in the dungeon. */
async function explore(state: Partial<ReturnType<typeof round>> = {}): Promise<Game> {
  const game = await enterGame({
    // The given state is spread last, so a test can replace the party or the finished sweep as
    // well as add to them.
    prepare: (player: Player) => Object.assign(round(player), { party: [102, 302, 105], isSwept: true, ...state }),
  });
  // With a party picked and the sweep done, this leads straight to the dungeon's own view, without
  // the pick or the sweep in between.
  dungeon().getMsg();
  await game.view('AsgardIndianaUi');
  return game;
}
/**
 * Holds a view only while the dungeon is open, so call it after explore or an equal wait.
 */
const dungeonView = () => getInstance('AsgardIndianaControl').view!;
/**
 * Settles after the tap, so that what it set off has happened before the test goes on.
 */
const tapPlot = async (game: Game, plot: number) => {
  await game.tap(dungeonView().x_list.cellAt(plot - 1)!);
  await game.settle();
};

// Walks the whole way without a prepared round: the pick, the sweep, then the first fight.
test('the player picks his heroes, gets the sweep, and beats a guard', async () => {
  const game = await enterGame();
  openTrial('treasureDungeon');
  await game.view('AsgardIndianaMaoXian');
  await game.tap('x_btn2');
  await game.sees('请选择出战英雄');
  await game.tap('一键上阵');
  await game.tap('x_btn2');
  await game.view('AsgardIndianaSaoDang');
  await game.sees('第2层奖励');
  await game.closePopUp();
  await tapPlot(game, 7);
  // Read before the fight, as the reward is proved by comparing with this amount.
  const ingots = game.holds('2:1');
  // The fight must play by itself, since the test makes no moves in it.
  getInstance('FightControl').getFightService(FightCMD.XIANGONG_FIGHT).isAuto = true;
  await game.tap('挑战');
  // tempPlotId names the plot being fought for and is emptied when the fight has been dealt with,
  // so it tells the end better than the closing of a view.
  await game.until(() => !dungeon().fights.tempPlotId, 'The fight never ends', LONG);
  await game.view('AsgardIndianaUi');
  await game.sees('挑战胜利');
  expect(game.holds('2:1')).toBeGreaterThan(ingots);
  expect(dungeon().round.location).toEqual([7]);
  expect(dungeon().party.hpOf(dungeon().party.getHeroByPower()[0]!)).toBeGreaterThan(0);
});

// The mark depends on isChoosing, the choice itself on the hero's id. Closing the pop-up ends the
// first and must leave the second, so fightHero is still the second strongest at the end.
test('whom the player chooses for a fight is marked among his heroes until the choice is over', async () => {
  const game = await explore();
  await tapPlot(game, 7);
  // The marks come in the order of the list, by power, so index 1 belongs to the second of
  // getHeroByPower.
  const marked = () => dungeonView().x_heroList.btnArr.map((cell) => (cell as AsgardIndianaHeroList).x_select.visible);
  expect(marked()).toEqual([false, false, false]);
  dungeon().party.choose(dungeon().party.getHeroByPower()[1]!);
  await game.settle();
  expect(marked()).toEqual([false, true, false]);
  await game.closePopUp();
  expect(marked()).toEqual([false, false, false]);
  expect(dungeon().party.fightHero).toBe(dungeon().party.getHeroByPower()[1]);
});

test('an overdue report counts for its own guard, and the next fight goes on', async () => {
  const game = await explore({ layer: 5 });
  // Without the fights on screen, the test is about the reports alone.
  dungeon().auto.toggle('skipsFights', 5);
  // The reply to the first report is held back, so the client has to stop waiting for it before
  // the second fight can start.
  game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
  dungeon().fights.fight(plotAt(7));
  await game.until(() => game.asked(REPORT).length > 0, 'Nothing is reported', LONG);
  await game.until(() => !dungeon().fights.tempPlotId, 'The player waits for ever', LONG);
  dungeon().fights.fight(plotAt(9));
  // Both guards must count in the end: the late reply belongs to plot 7, although plot 9 was
  // fought for after it.
  await game.until(() => dungeon().round.location.length === 2, 'A guard still stands', LONG);
  expect(game.asked(REPORT).map(({ location }) => location)).toEqual([7, 9]);
  // The switches are stored and can be loaded again, so each test that turns one on turns it off
  // at its end.
  dungeon().auto.toggle('skipsFights', 5);
});

describe('what lies on the plots', () => {
  // On layer 3: 11 is empty, 10, 2 and 23 are chests, 15 a turntable, 3 and 22 buffs, 24 a rune, 12 a merchant.
  const allOpen = { done: { 3: [7, 9, 17, 19] } };

  // The rune count reads x2 because the player begins with one and picks up another.
  test('a chest, a buff and a rune are taken once', async () => {
    const game = await explore(allOpen);
    await tapPlot(game, 10);
    await game.sees('恭喜获得');
    await game.closePopUp();
    await tapPlot(game, 22);
    await tapPlot(game, 24);
    await game.passTime(2000);
    await game.sees('x2', { within: dungeonView().x_fu });
    await game.sees('+10%');
    // A taken plot is hidden, and its cell ignores taps. Calling take directly is the way to show
    // that the service itself sends no second request for the chest.
    dungeon().finds.take(plotAt(10));
    await game.settle();
    expect(game.asked(201926)).toHaveLength(1);
  });

  // The prizes are compared between two openings before the draw. After it the view is closed at
  // once, and the awards must still be shown and the plot be done.
  test('a turntable keeps the order of its prizes, turns once, and loses nothing when it is closed', async () => {
    const game = await explore(allOpen);
    await tapPlot(game, 15);
    const { prizes } = (await game.view('AsgardIndianaGuy')).data;
    await game.closePopUp();
    await tapPlot(game, 15);
    const wheel = await game.view('AsgardIndianaGuy');
    expect(wheel.data.prizes).toEqual(prizes);
    await game.tap('x_drawBtn');
    await game.settle();
    await game.closePopUp();
    await game.sees('恭喜获得');
    expect(plotAt(15).stage).toBe(1);
  });

  test('merchants sell each thing once; those whom he passes by can be summoned', async () => {
    // Everything on layer 3 is done but the merchant on plot 12, so nothing else can hold the
    // player back from the next layer.
    const game = await explore({ done: { 3: [7, 9, 17, 19, 13, 2, 10, 23, 15, 3, 22, 24] } });
    await tapPlot(game, 12);
    await game.view('AsgardIndianaShop');
    const [goods] = getInstance('AsgardIndianaServiceShop').locationStore;
    getInstance('AsgardIndianaServiceShop').buy(goods!);
    await game.settle();
    // Bought a second time on purpose: the list of requests below must still hold a single entry.
    getInstance('AsgardIndianaServiceShop').buy(goods!);
    await game.settle();
    expect(game.asked(201925)).toEqual([{ commodityId: goods!.id }]);
    const forSale = getInstance('AsgardIndianaServiceShop').getStores();
    expect(forSale).not.toContain(goods);
    // An award is text with parts divided by colons, and parseInt stops at the first colon, so
    // this compares the leading number. The goods must come with the highest first.
    const things = forSale.map(({ config }) => Number.parseInt(config.award, 10));
    expect(things).toEqual(things.toSorted((a, b) => b - a));
    getInstance('ViewControl').removeSmallPanel();
    // The boss on 13 is beaten, so a tap on his plot leads to the next layer.
    await tapPlot(game, 13);
    // The count is 1 here, but 2 in the next test, where the player moves on without having
    // visited the same merchant.
    expect([dungeon().round.currLayer, dungeon().round.merchantNum]).toEqual([4, 1]);
  });

  test('the quick clear of a layer leaves its merchant, who can be summoned later', async () => {
    const game = await explore();
    dungeon().runs.fastFight();
    await game.settle();
    // Stage 0 means that the quick clear has not used him up, which is what lets him be summoned
    // after the move to layer 4.
    expect(plotAt(12).stage).toBe(0);
    dungeon().nextLayer();
    await game.settle();
    expect([dungeon().round.currLayer, dungeon().round.merchantNum]).toEqual([4, 2]);
  });

  test('he can leave no find behind, but two merchants', async () => {
    // Left on layer 5 are the find on plot 18 and two merchants. The first attempt to go on is
    // refused because of plot 18; once it is taken, the merchants alone don't stop the player.
    const game = await explore({ layer: 5, done: { 5: [7, 9, 17, 19, 13, 21, 6, 24, 4, 12, 14] } });
    dungeon().nextLayer();
    await game.sees('本层还有宝物未领取');
    dungeon().finds.take(plotAt(18));
    await game.settle();
    dungeon().nextLayer();
    await game.settle();
    expect([dungeon().round.currLayer, dungeon().round.merchantNum]).toEqual([6, 3]);
  });
});

describe('elixirs and runes', () => {
  // Four used elixirs still allow a fifth, five allow none, and a hero with damage 0 needs none.
  // In the last two cases no request may go out.
  test.each([
    ['hurt', 5, 4, 1],
    ['hurt, but all uses are gone', 5, 5, 0],
    ['known to be well', 0, 0, 0],
  ])('for a hero who is %s', async (_, damage, drugsUsed, requests) => {
    const game = await explore({ drugsUsed, harm: { 102: damage } });
    // The party keeps the server's order, so the first hero is 102, the one who was given the
    // damage.
    const hero = dungeon().party.heros[0]!;
    dungeon().finds.heal(hero);
    await game.settle();
    expect(game.asked(USE)).toHaveLength(requests);
    if (!requests) return;
    // Hit points travel with two decimals.
    expect(dungeon().party.hpOf(hero)).toBeCloseTo(hero.hp, 1);
    expect([dungeon().round.yaoNum, dungeonView().x_yaoNum.text]).toEqual([1, 'x1']);
  });

  test('a rune beats the chosen guard, also while the last fight was for another one', async () => {
    const game = await explore();
    await game.tap('x_fu');
    const { x_guards } = await game.view('AsgardIndianaTiShi');
    // The second entry of the list is the guard on plot 9. Choosing him and not the first shows
    // that the request carries the player's choice.
    await game.tap(x_guards.btnArr[1]!.childArr[1]!);
    await game.tap('x_okBtn');
    await game.settle();
    expect([dungeon().round.location, dungeon().round.fuNum]).toEqual([[9], 0]);
    expect(game.asked(USE)).toEqual([{ type: plotType.rune, parameter: 9 }]);
  });

  // The pop-up stays open while the guard falls, so its count has to follow the change from 10 to
  // 11 without being opened again.
  test('the awards on view count a guard who falls meanwhile', async () => {
    const game = await explore();
    await game.tap('x_baowu');
    await game.sees('(10/15)');
    dungeon().finds.dispel(plotAt(9));
    await game.settle();
    await game.sees('(11/15)');
  });
});

describe('the dungeon by itself', () => {
  // Each switch has its own lowest layer: claims is refused on 3 and allowed on 4, challenges is
  // refused on 4 and allowed on 5.
  test.each([
    ['claims', 3, false],
    ['claims', 4, true],
    ['challenges', 4, false],
    ['challenges', 5, true],
    ['picksUp', 3, true],
  ] as const)('%s can be switched on from layer %d: %s', async (name, layer, isOn) => {
    await explore({ layer });
    dungeon().auto.toggle(name, layer);
    expect(dungeon().auto.isOn(name)).toBe(isOn);
    // Reads the stored switches again. A refused one must not have been stored, and an allowed one
    // must come back.
    dungeon().auto.load();
    expect(dungeon().auto.isOn(name)).toBe(isOn);
    if (isOn) dungeon().auto.toggle(name, layer);
  });

  test('it beats all guards of a layer and takes what they have guarded', async () => {
    const game = await explore({ layer: 5 });
    for (const name of ['claims', 'challenges', 'picksUp'] as const) dungeon().auto.toggle(name, 5);
    // The switches were set on the service directly, so the view is handed the map's message to
    // set it going.
    dungeonView().recvMsg(MsgCMD.ASGARD_REFRESH_MAP, undefined);
    await game.until(() => dungeon().round.location.includes(13), 'The boss still stands', 60_000);
    await game.passTime(3000);
    // Looks at plots that are visible and not done. The beaten boss drops out by his stage, and
    // merchants are left because they are not picked up automatically.
    expect(
      dungeon()
        .currMapInfo.filter(({ stage, isShow }) => !stage && isShow)
        .map(({ type }) => type),
    ).toEqual([plotType.merchant, plotType.merchant]);
    for (const name of ['claims', 'challenges', 'picksUp'] as const) dungeon().auto.toggle(name, 5);
  });

  test('it waits while all heroes have fallen, and goes on with the first who is healed', async () => {
    // A damage of -1 marks both heroes as fallen, so nobody can be sent into a fight.
    const game = await explore({ layer: 5, party: [102, 302], harm: { 102: -1, 302: -1 } });
    dungeon().auto.toggle('challenges', 5);
    dungeonView().recvMsg(MsgCMD.ASGARD_REFRESH_MAP, undefined);
    await game.passTime(2000);
    expect(game.asked(FIGHT_REQUEST)).toHaveLength(0);
    // Choosing a fallen hero only brings up the message; his id is not taken as the choice.
    dungeon().party.choose(dungeon().party.heros[1]!);
    await game.sees('该英雄已阵亡，请选择其他英雄');
    dungeon().finds.heal(dungeon().party.heros[1]!);
    await game.until(() => game.asked(FIGHT_REQUEST).length > 0, 'He never fights', 5000);
    // Hero 302 fights because he is the only one alive, and plot 7 is the first guard he meets.
    expect(game.asked(FIGHT_REQUEST)[0]).toMatchObject({ heroId: 302, location: 7 });
    dungeon().auto.toggle('challenges', 5);
  });

  test('a challenge by itself closes no pop-up, and shows no fight when it is switched off before it begins', async () => {
    const game = await explore({ layer: 5 });
    dungeon().auto.toggle('challenges', 5);
    // The delay leaves time between the request and its reply, in which the pop-up is opened and
    // the switch turned off.
    game.network.lag = 200;
    dungeonView().recvMsg(MsgCMD.ASGARD_REFRESH_MAP, undefined);
    await game.until(() => game.asked(FIGHT_REQUEST).length > 0, 'He never fights');
    await game.tap('x_baowu');
    dungeon().auto.toggle('challenges', 5);
    await game.until(() => game.asked(REPORT).length > 0, 'The fight never ends', LONG);
    await allComes(game);
    // The pop-up opened meanwhile must still be there after the report, and below it the dungeon
    // rather than a fight.
    await game.view('AsgardIndianaAward');
    await game.view('AsgardIndianaUi');
  });

  test('a challenge that fails is not repeated by itself', async () => {
    const game = await explore({ layer: 5 });
    dungeon().auto.toggle('challenges', 5);
    game.refuseNext(FIGHT_REQUEST);
    dungeonView().recvMsg(MsgCMD.ASGARD_REFRESH_MAP, undefined);
    // Long enough for a repeated attempt to show itself, which would make the count below 2.
    await game.passTime(5000);
    expect(game.asked(FIGHT_REQUEST)).toHaveLength(1);
    dungeon().auto.toggle('challenges', 5);
  });
});

describe('whole layers', () => {
  test.each([
    [7, 1],
    [8, 0],
  ])('on layer %d of a round that began on layer 3, the quick clear is requested %d times', async (layer, times) => {
    const game = await explore({ layer });
    dungeon().runs.quickFight();
    await game.settle();
    expect(game.asked(201930)).toHaveLength(times);
  });

  test('who comes to the top for the first time may run there from the next round on', async () => {
    // Marks all 25 plots of layer 9 as done, so nothing is left that could hold the player back
    // from the top.
    const game = await explore({ layer: 9, done: { 9: Array.from({ length: 25 }, (_, i) => i + 1) } });
    expect(dungeon().runs.quickWords).toBe('快速通关');
    dungeon().nextLayer();
    await game.settle();
    expect([dungeon().round.currLayer, dungeon().runs.quickWords]).toEqual([10, '快速通关']);
    // Reaching layer 10 leaves the button's words as they are; they change when the next round has
    // begun.
    await game.passTime(7 * DAY);
    expect(dungeon().runs.quickWords).toBe('快速挑战');
  });

  test('who has been at the top runs there at once', async () => {
    const game = await enterGame({
      prepare(player) {
        palace(player).best = 10;
        Object.assign(round(player), { layer: 8, party: [102] });
      },
    });
    // This round has heroes but no finished sweep, so the sweep's view comes first and must be
    // closed before the button can be tapped.
    dungeon().getMsg();
    await game.view('AsgardIndianaSaoDang');
    await game.closePopUp();
    await game.tap('快速挑战');
    await game.sees('第10层奖励');
    expect([dungeon().round.currLayer, plotAt(13).stage]).toEqual([10, 1]);
    await game.closePopUp();
    // At the top with the boss beaten there is nothing left to run for, so the count of requests
    // must stay at 1.
    dungeon().runs.quickFight();
    await game.settle();
    expect(game.asked(201953)).toHaveLength(1);
  });
});

test('with its last midnight a round is forgotten, and the player picks heroes for the next one', async () => {
  const game = await explore();
  // Claims one award first, so that the set of claimed awards has something to lose when the round
  // ends.
  dungeon().claimAward(dungeon().getAward()[0]!);
  await game.closePopUp();
  expect([dungeon().shouWeiNum, dungeon().round.guardAward.size]).toEqual([10, 1]);
  await game.passTime(7 * DAY);
  expect([dungeon().shouWeiNum, dungeon().round.guardAward.size, dungeon().baowuRed()]).toEqual([0, 0, false]);
  await game.view('AsgardIndianaMaoXian');
  await game.closePopUp();
  // With no party for the new round, the button brings back the pick instead of clearing a layer.
  await game.tap('快速通关');
  await game.view('AsgardIndianaMaoXian');
  await game.tap('一键上阵');
  await game.tap('x_btn2');
  await game.view('AsgardIndianaSaoDang');
});

test('a login just before a round ends tells of that one, and then the next has begun', async () => {
  const game = await explore();
  // Moves the clock to half a second before the midnight that ends the round: the start of its
  // last day plus one day, less the present time and 500 ms.
  await game.passTime(startOfDay(START + 4 * DAY) + DAY - TimeUtil.now() - 500);
  game.network.lag = 1000;
  await game.logInAgain();
  expect(dungeon().shouWeiNum).toBe(10);
  game.network.lag = 0;
  await allComes(game);
  expect(dungeon().shouWeiNum).toBe(0);
});

test('a round ends at its hour, whatever that is', async () => {
  const game = await explore();
  // Puts the end an hour ahead in the client's record. The checks then lie 5 seconds before and 5
  // seconds after it.
  dungeon().round.resetTime = TimeUtil.now() + HOUR;
  await game.passTime(HOUR - 5000);
  expect(dungeon().shouWeiNum).toBe(10);
  await game.passTime(10_000);
  expect(dungeon().shouWeiNum).toBe(0);
  await game.logInAgain();
});

test('the goods of a merchant are gone from view with the round', async () => {
  const game = await explore({ done: { 3: [7, 9, 17, 19, 13, 2, 10, 23, 15, 3, 22, 24] } });
  await tapPlot(game, 12);
  const { x_list } = await game.view('AsgardIndianaShop');
  // The list must be filled at first, or its being empty after the round would prove nothing.
  expect(x_list.data).not.toEqual([]);
  await game.passTime(7 * DAY);
  expect(x_list.data).toEqual([]);
});

test('who fights when the round ends comes back to the pick for the next one', async () => {
  const game = await explore();
  dungeon().fights.fight(plotAt(7));
  await game.view('FightUi');
  await game.passFrame(7 * DAY);
  // The round has ended during the fight. The rest is skipped, and closing the result must lead to
  // the pick, not back to the old map.
  getInstance('FightControl').getFightService(FightCMD.XIANGONG_FIGHT).jumpOver();
  await game.view('LoseUi');
  await game.closePopUp();
  await game.view('AsgardIndianaMaoXian');
});

/**
 * The guards without the boss on 13. In the first case below they make 4 + 4 + 5 + 1 = 14; plot 1
 * on layer 3 is done too but holds no guard, so counting plots would wrongly reach 15.
 */
const guards = [7, 9, 17, 19];
const shop = () => getInstance('AsgardIndianaServiceShop');
// The third award is for fifteen guards.
test.each([
  ['an award for 15 guards with 14', { done: { 1: guards, 2: guards, 3: [...guards, 13, 1], 4: [7] } }, 201935, 0],
  ['an award for 15 guards with 15', { done: { 1: guards, 2: guards, 3: [...guards, 13], 4: [7, 9] } }, 201935, 1],
  ['a merchant without a summon', { summons: 0 }, 201951, 0],
  ['a merchant with a summon', { summons: 1 }, 201951, 1],
  ['the quick clear of a layer whose boss is beaten', { done: { 3: [...guards, 13] } }, 201930, 0],
  ['a layer above the top', { layer: 10, done: { 10: [...guards, 13, 16, 1, 3, 22, 5, 25, 11, 10] } }, 201931, 0],
] as const)('%s', async (_, state, command, times) => {
  // The cases share the guards array, so each game gets a copy and can't change the table for the
  // next one.
  const game = await explore(structuredClone(state) as Partial<ReturnType<typeof round>>);
  // Wrapped in functions, so that only the action of the case at hand runs.
  const act = {
    201935: () => dungeon().claimAward(dungeon().getAward()[2]!),
    201951: () => shop().zhaoHuanSR(),
    201930: () => dungeon().runs.fastFight(),
    201931: () => dungeon().nextLayer(),
  };
  act[command]();
  await game.settle();
  expect(game.asked(command)).toHaveLength(times);
});

test('a state with a later end is that of the next round, but for some milliseconds', async () => {
  const game = await explore();
  const guards = dungeon().shouWeiNum;
  expect(guards).toBeGreaterThan(0);
  // The server's end is now 1 ms later than the client's, which still counts as the same round. A
  // whole day, as below, makes it the next one, and the guards counted so far are dropped.
  dungeon().round.resetTime -= 1;
  dungeon().refresh();
  await game.settle();
  expect(dungeon().shouWeiNum).toBe(guards);
  dungeon().round.resetTime -= DAY;
  dungeon().refresh();
  await game.settle();
  expect([dungeon().shouWeiNum, dungeon().round.currLayer]).toEqual([0, 3]);
  await game.logInAgain();
});

test('the ranking names all servers; its heroes are shown without things from the player’s bag', async () => {
  const game = await explore();
  await game.tap('x_rank');
  const ranking = await game.view('AsgardIndianaRank');
  await game.settle();
  expect(ranking.own.name.text).toBe(`S1.${getInstance('UserDataModel').petName}`);
  await game.tap('x_icon', { within: ranking });
  const { hero, equip } = (await game.view('ArenaOneHeroUi')).data;
  // Equipment is looked up among the player's own things, so a hero of someone else must come with
  // an empty list. His health shows that he is a complete HeroInfo.
  expect([equip.length, hero instanceof HeroInfo && hero.hp > 0]).toEqual([0, true]);
});

test('below the ranking, who has no rank yet reads his present layer', async () => {
  playServer();
  await explore({ layer: 3 });
  // Rank and tier are 0 in this reply, so the score has to come from the player's present layer,
  // 3.
  dungeon().getRankCall1({ userRankMsg: [], userRankTeam: [], userRank: 0, userRankTier: 0 }, { pageNum: 1 });
  expect(dungeon().board.getMyrankInfo()).toMatchObject({ rank: 0, score: '3层' });
});

test('a sweep tells its awards layer by layer, in whatever order they come', async () => {
  playServer();
  const game = await enterGame();
  const { runs } = dungeon();
  // The keys are text and come unsorted. Sorted as text they would give 1, 10, 2, so the layers
  // must be compared as numbers.
  runs.saodangCall({ awardMap: ['10', '2', '1'].map((key) => ({ key, value: '' })) });
  const { data } = await game.view('AsgardIndianaSaoDang');
  expect(data.map(({ layer }) => layer)).toEqual([1, 2, 10]);
  await game.logInAgain();
});

test('the daily assistant picks heroes and takes the sweep', async () => {
  playServer();
  const game = await enterGame();
  const heard: string[] = [];
  const listener = {
    recvMsg: (...[event, data]: Received) => event === MsgCMD.MAID_TRANS_JKOK && heard.push(data.award),
  };
  Message.add(MsgCMD.MAID_TRANS_JKOK, listener as never);
  // Makes the game believe that the assistant is at work, so the awards go out as a message and no
  // pop-up opens, as the last expectations check.
  vi.spyOn(getInstance('PublicGame2Fun'), 'isMaidRun').mockReturnValue(true);
  const affair = affairOf(affairType.treasureDungeon)!;
  expect(affair.steps({ option: 1, options: [1], taskOn: '' })).toBe(1);
  affair.step({ option: 1, options: [1], taskOn: '' });
  await game.settle();
  expect([heard.length, dungeon().party.heros.length, dungeon().round.isSaoDang]).toEqual([1, 5, true]);
  expect(heard[0]).toContain('2:1:');
  expect(getInstance('ViewControl').smallPanel.numChildren).toBe(0);
  // The listener is taken off again, or it would go on hearing messages in later tests.
  Message.forget(listener);
});
