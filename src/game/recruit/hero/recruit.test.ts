/*
 * Plays the recruit through a whole game and checks it from outside. enterGame sets up a player
 * with the given goods, atAltar goes on to the recruit screen, and watch sits through the cards. A
 * test then taps words or nodes, moves the clock with passTime, and compares texts, held goods and
 * the requests that game.asked lists by number. The later groups work closer in: they build a
 * result from an award text, or call the pool and effect functions directly.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, grant } from '../../../../standin/area.ts';
import { type Beginning, enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView, type Views } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { Sound } from '../../../ui/Sound.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { PERCENT } from '../../common/odds.ts';
import { sumOf } from '../draw/odds.ts';
import { ONE } from '../draw/prices.ts';
import { MOUNT_DRAW } from '../summon/RecruitMountService.ts';
import { getMaxQuaity } from './effect.ts';
import { kindOfTab, RACES, type RecruitTab, recruitKind, setSkipsAnimation } from './kinds.ts';
import { RecruitConfig } from './RecruitConfig.ts';
import { RECRUITAWARD_MSG } from './RecruitService.ts';

/**
 * The first two numbers of an item; a test adds the amount, so 32:5 with nine of them becomes
 * 32:5:9, and # joins several.
 */
const [INGOTS, TICKETS, RACE_TICKETS] = ['1:1', '32:5', '1601:5'];
const [SENIOR, RACE] = [1, 2] as const;
const CONTINUE = '点击屏幕继续';

async function atAltar(who: Beginning = {}, tab: RecruitTab = SENIOR): Promise<Game> {
  const game = await enterGame(who);
  // The device keeps this choice, not the game, so one test's setting could reach into the next.
  for (const kind of Object.values(kindOfTab)) setSkipsAnimation(kind, false);
  await game.open('RecruitControl', tab);
  return game;
}

/** Lets the cards turn; tells how many heroes were presented. */
async function watch(game: Game): Promise<number> {
  const shows = (words: string) => game.texts().some((text) => text.replaceAll(' ', '') === words);
  for (let presented = 0; ; presented++) {
    // Waits at most 20 seconds for a presented hero or the confirm button. Without a hero the
    // count ends, so a pop-up that doesn't come can't hang the loop.
    for (let second = 0; second < 20 && !shows(CONTINUE) && !shows('确定'); second++) await game.passTime(1000);
    if (!shows(CONTINUE)) return presented;
    await game.tap(CONTINUE);
  }
}

describe('the hero recruit', () => {
  test('a presented hero falls silent when the next one comes, and when the pop-up closes', async () => {
    const game = await enterGame();
    vi.spyOn(getInstance('HeroService'), 'playHeroVoice').mockImplementation((voice) => `line ${voice}`);
    const hush = vi.spyOn(Sound, 'stopHeroVoice').mockReturnValue();
    getInstance('ViewControl').addSmallPanel(makeView('RecruitGetHeroUI', [105, 303]));
    await game.tap(CONTINUE);
    expect(hush).toHaveBeenCalledTimes(1);
    await game.tap(CONTINUE);
    expect(hush).toHaveBeenCalledTimes(2);
  });

  test('a tap on the kind beside the shown one goes there', async () => {
    const game = await atAltar();
    await game.tap('普通招募');
    await game.passTime(1000);
    expect(game.texts()[0]).toBe('普通招募');
  });

  test('who comes back from another window finds his kind, and every race can still be chosen', async () => {
    const game = await atAltar({}, SENIOR);
    await game.tap('x_right');
    await game.passTime(1000);
    await game.tap('x_race3');
    await game.tap('x_shopBtn');
    await game.passTime(1000);
    getInstance('PropShopControl').cost();
    await game.passTime(1000);
    const altar = await game.view('RecruitUI');
    // Read before the next tap, which changes the title: the list then holds the restored tab and
    // race beside the newly chosen race.
    const found = [altar.index, altar.x_raceTitle.text];
    await game.tap('x_race1');
    await game.passTime(1000);
    expect([...found, altar.x_raceTitle.text]).toEqual([RACE, '蓬莱', '天庭']);
  });

  test.each([
    [31, 4],
    [32, SENIOR],
    [1601, RACE],
  ])('ticket %d leads to the tab that takes it: %d', async (id, tab) => {
    const game = await enterGame();
    // The tab comes from the item's own skip entry, so the table and the tab numbers are checked
    // together: 32 must open tab 1, the senior one.
    getInstance('PackService').jumpView(Table.get('propsConfig', id)!.skip);
    await game.settle();
    expect((await game.view('RecruitUI')).index).toBe(tab);
  });

  test("a new player's free draw brings a hero, who is his even if he never sees the card", async () => {
    const game = await atAltar({ as: 'beginner' });
    await game.tap('招募一次');
    // The pop-up goes before the test lets time pass for the cards; the hero must be held all the
    // same.
    getInstance('ViewControl').removeSmallPanel();
    expect(game.asked(31001)).toMatchObject([{ type: 3, recruitType: 0, costType: 0 }]);
    expect(game.holds('301:7')).toBe(1);
    await game.sees('后免费');

    await game.passTime(DAY);
    await game.sees('免费');
    expect(getInstance('RecruitService').seniorRed()).toBe(true);
  });

  test('with nine tickets, ten draws ask for ingots: once, when the player says so', async () => {
    const game = await atAltar({ has: `${TICKETS}:9#${INGOTS}:4100` });
    const promise = '首次元宝十连必得传说及以上英雄';
    await game.sees(promise);
    await game.tap('招募十次');
    await game.tap('本次登录不再提示');
    await game.tap('确定');
    await watch(game);
    await game.seesNo(promise);
    await game.tap('x_recruitbtn');
    await watch(game);
    // Nine tickets are one short, so ingots pay and the tickets stay whole. Two draws at 2000
    // leave 100 of 4100. The second draw comes without a question, because the player has switched
    // it off for this login.
    expect(game.asked(31001)).toMatchObject([{ costType: 2 }, { costType: 2, isAgain: true }]);
    expect([game.holds(INGOTS), game.holds(TICKETS), getInstance('RecruitService').isFrist]).toEqual([100, 9, 1]);

    await game.tap('x_recruitbtn');
    expect(game.asked(31001)).toHaveLength(2);
  });

  test('a draw that becomes free while the player is asked for ingots takes none', async () => {
    const game = await atAltar({ has: `${TICKETS}:0#${INGOTS}:500` });
    await game.tap('招募一次');
    await watch(game);
    await game.tap('x_okBtn');
    await game.tap('招募一次');
    await game.view('RecruitBuy');
    // The question is open while the day makes the draw free. The cost has to be settled after the
    // answer: the second request carries cost type 0 and the 500 ingots stay.
    await game.passTime(DAY);
    await game.tap('确定', { within: await game.view('RecruitBuy') });
    expect([game.asked(31001).map(({ costType }) => costType), game.holds(INGOTS)]).toEqual([[0, 0], 500]);
  });

  test('ingots that are short stop a draw after the question too', async () => {
    const game = await atAltar({ has: `${TICKETS}:0#${INGOTS}:5` });
    // The question comes even with 5 ingots; the confirm must find them short and send nothing.
    await game.tap('招募十次');
    await game.tap('确定');
    expect(game.asked(31001)).toEqual([]);
  });

  test('a race must be chosen; a refusal leaves the way open, and "again" keeps the race', async () => {
    const game = await atAltar({ has: `${RACE_TICKETS}:18` }, RACE);
    await game.sees('可获得所选种族的史诗、传说、神话英雄');
    await game.tap('招募十次');
    await game.sees('请先选择种族');
    const marks = game.holds('11:1');
    await game.tap('x_race3');
    await game.passTime(400);
    // The refused draw must leave no lock behind: the same tap right after it has to go through.
    game.refuseNext(31002);
    await game.tap('招募十次');
    await game.tap('招募十次');
    await watch(game);
    await game.tap('x_recruitbtn');
    await watch(game);
    expect(game.asked(31002).at(-1)).toMatchObject({ raceId: 3, isAgain: true });
    // Two draws were granted, so 18 tickets gone means nine for ten heroes, and 200 more marks
    // means 100 a draw.
    expect([game.holds(RACE_TICKETS), game.holds('11:1')]).toEqual([0, marks + 200]);

    await game.tap('x_okBtn');
    await game.tap('x_shopBtn');
    expect(game.asked(31003)).not.toEqual([]);
  });

  test('points of race recruits buy a prize of the chosen race', async () => {
    const game = await atAltar({}, RACE);
    await game.tap('种族积分');
    await game.sees('请先选择种族');
    await game.tap('x_race3');
    await game.passTime(400);
    await game.tap('种族积分');
    await game.tap('招募');
    await game.tap(CONTINUE);
    await game.closePopUp();
    // The first prize leaves 20 points where 500 are needed, so the second attempt is short and
    // the list of requests stays at one.
    await game.sees('20/500', { within: await game.view('RecruitLookAward') });
    await game.tap('招募');
    await game.sees('积分不足');
    expect(game.asked(31023)).toEqual([{ raceId: 3 }]);
  });

  test('a prize of a race whom the player has already is called shards', async () => {
    const game = await atAltar({}, RACE);
    await game.tap('x_race1');
    await game.passTime(400);
    await game.tap('种族积分');
    await game.tap('招募');
    await game.tap(CONTINUE);
    await game.sees(/^(洛水仙|降龙尊者|后羿|云中君)碎片$/);
  });

  test.each<[keyof Views, () => void]>([
    ['RecruitOneUI', () => getInstance('RecruitService').recruit(recruitKind.senior, ONE, true)],
    ['RaceRecruitGongxiUi', () => getInstance('RaceRecruitService').recruit(ONE, 3, true)],
    ['RecruitMountOneUI', () => getInstance('RecruitMountService').recruit(MOUNT_DRAW.normal, ONE, true)],
  ])('what is drawn again shows in another %s when the last one has closed meanwhile', async (result, drawAgain) => {
    // No result is open, yet the draw is made as a repeated one. It must open a pop-up of its own
    // rather than count on one to fill.
    const game = await enterGame({ has: `${TICKETS}:1#${RACE_TICKETS}:1` });
    drawAgain();
    await game.view(result);
  });

  test('fragments are claimed in whole batches, and points buy one hero', async () => {
    const game = await atAltar();
    await game.tap('x_fragmentBox');
    await game.closePopUp();
    await game.tap('x_fragmentBox');
    await game.closePopUp();
    // Two taps but one request: the first claims one batch, and what is left doesn't make another.
    expect(game.asked(31018)).toEqual([{ num: 1 }]);

    await game.tap('x_topBox');
    await game.tap('招募');
    await watch(game);
    await game.sees('80/1000');
    await game.tap('x_recruitbtn');
    await game.sees('积分不足');
  });
});

test('everybody hears of the best heroes of a draw, and of their quality', async () => {
  const game = await enterGame();
  const [best, fine, plain] = [5, 4, 3].map((quality) => Table.findByObj('heroConfig', { quality })!);
  // The hero of quality 3 stands in the middle, so the message must leave him out by quality and
  // not by place.
  const award = [best!.id, plain!.id, fine!.id].join('#');
  game.player.push(RECRUITAWARD_MSG, { model: { name: '青萝', type: recruitKind.senior, award } });
  await game.sees(`鸿运当头！青萝在高级招募中获得神话英雄${best!.name}、传说英雄${fine!.name}，真是欧皇附体！`);
});

describe('the result', () => {
  // Type 7 is a whole hero; type 8 stands for one only with a fourth number. That makes heroes of
  // 405, 204, 102 and 303, while 406 is just five shards.
  const award = '405:7:1#204:8:10:204#102:8:50:102#303:7:1#406:8:5#1:100:1#1:5:20';

  test.each([false, true])('presents new and mythic heroes, but no shards (skipping: %s)', async (skips) => {
    const game = await atAltar();
    setSkipsAnimation(recruitKind.senior, skips);
    const result = makeView('RecruitTenUI', { type: recruitKind.senior, award });
    await game.show(result);
    expect(await watch(game)).toBe(3);
    expect(result.x_cardBox.numChildren).toBe(6);
  });

  test('a tap while the cards turn shows the rest, and loses no hero', async () => {
    const game = await atAltar();
    await game.show(makeView('RecruitTenUI', { type: recruitKind.senior, award }));
    await game.tap('x_skipBtn');
    expect(await watch(game)).toBe(3);
  });

  test('tickets that come while it shows change the price of the next draw', async () => {
    const game = await atAltar({ has: `${TICKETS}:0` });
    setSkipsAnimation(recruitKind.senior, true);
    const result = makeView('RecruitTenUI', { type: recruitKind.senior, award: '1:5:20' });
    await game.show(result);
    MaterilDataManager.add(grant(game.player, `${TICKETS}:12`), 0, -1);
    expect(result.price.amount.text).toBe('12/10');
  });

  test('its effect follows the best whole hero', async () => {
    await enterGame();
    // The second award has shards without a fourth number, so the floor of 2 remains. In the
    // third, 103 counts as a hero beside 101, and the better of the two is 4.
    expect(['', '102:8:5#102:5:1', '101:7:1#103:8:30:103'].map(getMaxQuaity)).toEqual([2, 2, 4]);
  });
});

describe('the odds', () => {
  test('every pool sums to 100 %', async () => {
    await enterGame();
    const pools = [...[1, 2, 3, 4].map(RecruitConfig.getShowArr), ...RACES.map(RecruitConfig.getRaceShowArr)];
    // The set must shrink to one number; a single pool with another sum would add a second member.
    expect(new Set(pools.map(sumOf))).toEqual(new Set([100 * PERCENT]));
  });

  test('the top line counts mythic heroes, also when the pool has no legendary ones', async () => {
    await enterGame();
    const pool = [
      { award: '102:7:1', num: 20_000 },
      { award: '101:7:1', num: 950_000 },
    ];
    // 102 alone fills the top line and 101 the second. The third stays in the list as 0, since the
    // odds pop-up pairs sums with lines by position.
    expect(RecruitConfig.getShowNum(pool)).toEqual([20_000, 950_000, 0]);
  });
});
