/*
 * Plays the summons through a simulated game and server, mostly by tapping what a player would
 * tap. `atAltar` logs in and opens the screen at one kind, and `draw` taps a button and waits for
 * the result. The tests then compare the requests recorded under a command number, the items held,
 * the texts on the screen or the state of the services. Game time is moved on by hand, so effects,
 * midnights and whole weeks pass within a test.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE } from '../../../../standin/area.ts';
import { research, researchToday, warSouls } from '../../../../standin/areas/recruit/luckDraws.ts';
import { summons } from '../../../../standin/areas/recruit/summons.ts';
import { coverWindow, gain } from '../../../../test/support/activities.ts';
import { allComes, type Beginning, comeIn, enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { followWay } from '../../bag/pack/ways.ts';
import { PERCENT } from '../../common/odds.ts';
import { TO_RELIC_SUMMON } from '../../relic/tables.ts';
import { sumOf } from '../draw/odds.ts';
import type { AntiHeavenWarSoulItem } from './cells.ts';
import { costType, openSummons, type SummonKind, summonKind, summonOf } from './kinds.ts';

const { mount, talisman, relic, child, warSoul, appliance } = summonKind;
/**
 * Both are the front part of an item text; with `:10` after it, the player holds ten.
 */
const [INGOTS, CHARMS] = ['1:1', '30:5'];
/**
 * Long enough to carry the game from its starting hour past the next midnight.
 */
const TO_MIDNIGHT = 14 * HOUR + MINUTE;

/**
 * `who` shapes the player before the login, so the first state that the client receives already
 * contains it.
 */
async function atAltar(kind: SummonKind, who: Beginning = {}): Promise<Game> {
  const game = await enterGame(who);
  await game.open('RecruitMountControl', kind);
  return game;
}
/**
 * The four seconds let the effect before the result run out; the awaited words are the heading of
 * the result.
 */
async function draw(game: Game, button: string): Promise<void> {
  await game.tap(button);
  await game.passTime(4000);
  await game.sees('恭喜获得');
}

describe('the summons', () => {
  // Each row lists the requests for one free draw, for ten paid with items, and for ten more from
  // the result. `toMatchObject` ignores fields that aren't listed, which lets the third leave out
  // the payment, but the number of requests must be exactly three. The field names differ by
  // summon because the commands do.
  test.each([
    [mount, 30910, [{ type: 1, recruitType: 0 }, { recruitType: 1 }, { recruitType: 1, isAgain: true }]],
    [talisman, 30150, [{ extractNum: 1, costType: 3 }, { extractNum: 10, costType: 2 }, { extractNum: 10 }]],
    [relic, 31005, [{ recruitType: 0, type: 3 }, { recruitType: 1, type: 2 }, { recruitType: 1 }]],
    [child, 31009, [{ recruitType: 0, type: 3 }, { recruitType: 1, type: 2 }, { recruitType: 1 }]],
    [warSoul, 31014, [{ recruitNum: 1, costType: 3 }, { recruitNum: 10, costType: 2 }, { recruitType: 1 }]],
    [appliance, 31020, [{ recruitNum: 1, costType: 3 }, { recruitNum: 10, costType: 2 }, { recruitNum: 10 }]],
  ] as const)('kind %d draws once for free, ten times for items, and again', async (kind, command, requests) => {
    const game = await atAltar(kind, { has: '1602:5:20#1604:5:20' });
    await draw(game, 'x_oneBtn');
    await game.tap('x_okBtn');
    // The words announce when the next draw will be free. Seeing them shows that the free draw has
    // been used up before the ten are drawn.
    await game.sees('后免费');
    await draw(game, 'x_tenBtn');
    await draw(game, 'x_recruitbtn');
    expect(game.asked(command)).toMatchObject(requests);
  });

  // The free draw is spent first, then the player comes in again and taps before the state is
  // known. The second result can appear only if the client found out in time that this draw must
  // be paid.
  test.each(Object.values(summonKind))(
    'right after the login, a draw of kind %d is paid when the free one is used',
    async (kind) => {
      const game = await atAltar(kind);
      await draw(game, 'x_oneBtn');
      await comeIn(game, 200);
      await game.open('RecruitMountControl', kind);
      // The war souls' draw is open, but neither its tab nor its hint can know yet.
      expect(game.texts()).not.toContain('未开启');
      await draw(game, 'x_oneBtn');
      await allComes(game);
    },
  );

  test.each([
    [warSoul, warSouls, 'AntiHeavenWarSoulRecord'],
    [appliance, research, 'ApplianceRecord'],
  ] as const)('a big prize of kind %d stands among the records', async (kind, stateOf, view) => {
    // Luck of 9999 makes the very next draw bring the big prize, so one tap is enough.
    const game = await atAltar(kind, { prepare: (player) => Object.assign(stateOf(player), { luck: 9999 }) });
    await draw(game, 'x_oneBtn');
    await game.tap('x_okBtn');
    await game.tap('x_recordBtn');
    await game.tap('个人记录');
    // Searched within the record view, since the player's name may also stand elsewhere on the
    // screen.
    await game.sees(getInstance('UserDataModel').petName, { within: await game.view(view) });
  });

  // Level 40 is below the 46 that the relics need. Besides the hint, no screen may have opened,
  // hence the check that no control is selected.
  test('the way to a summon that is still locked says what opens it, though others are open', async () => {
    const game = await enterGame({ level: 40 });
    followWay(TO_RELIC_SUMMON);
    await game.sees('解锁等级：46');
    expect(getInstance('PanelControl').selectControl).toBeUndefined();
  });

  // The panel is closed while the effect still plays. The ten charms must be gone all the same,
  // which shows that the reply is settled without waiting for the result to be shown.
  test('the award is kept when the result is closed during its effect', async () => {
    const game = await atAltar(mount, { has: `${CHARMS}:10` });
    await game.tap('x_tenBtn');
    getInstance('ViewControl').removeSmallPanel();
    expect(game.holds(CHARMS)).toBe(0);
  });

  // Tabs count from 0, so `nth: 2` is the relics. The talisman request 30150 must never go out, as
  // the tab changed before the effect was over, while the relic request 31005 goes out once.
  test('another tab during the effect sends nothing, and the screen draws on', async () => {
    const game = await atAltar(talisman);
    await game.tap('x_oneBtn');
    await game.tap('x_tabBtn', { nth: 2 });
    await draw(game, 'x_oneBtn');
    expect([game.asked(30150).length, game.asked(31005).length]).toEqual([0, 1]);
  });

  // Tab 3 is the child summon. Its kind has to survive in `index` while another window covers the
  // screen.
  test('who comes back from another window finds the summon that he left', async () => {
    const game = await atAltar(talisman);
    await game.tap('x_tabBtn', { nth: 3 });
    await coverWindow(game);
    expect(getInstance('RecruitMountService').index).toBe(child);
  });

  // 31012 fetches the state of the war souls. One request has to serve the city, and its answer
  // must already be in when `setOpenFun` is asked.
  test('the city asks once about the war souls, whose icon then shows', async () => {
    const game = await enterGame();
    expect([game.asked(31012).length, getInstance('AntiHeavenWarSoulService').setOpenFun()]).toEqual([1, true]);
    getInstance('ActivityControl').openByAcitvityId(ActivityCMD.NITIANZHANHUN);
    await game.sees('逆天战魂');
  });

  // Only the relics' points are set here: 1300 less the 1000 for a draw leaves 300. The other
  // kinds start from the points that the simulated player has by default.
  test.each([
    [mount, 40],
    [talisman, 200],
    [relic, 300],
    [child, 0],
  ] as const)('kind %d draws for points and keeps %d', async (kind, left) => {
    const game = await atAltar(kind, { prepare: (player) => Object.assign(summons(player).relic, { integral: 1300 }) });
    await game.tap('x_topBox');
    await game.sees('恭喜获得');
    await game.sees(`${left}/1000`);
  });

  // The first draw is the free one. With no charms left, the second could be paid only in ingots,
  // so `drawAtOnce` must return false; the empty panel layer shows that no result opened either.
  test('the assistant draws without a screen, and never for ingots', async () => {
    const game = await enterGame({ has: `${CHARMS}:0` });
    const talismans = getInstance('RecruitFaBaoService');
    vi.spyOn(getInstance('PublicGame2Fun'), 'isMaidRun').mockReturnValue(true);
    expect(talismans.drawAtOnce()).toBe(true);
    await game.settle();
    expect([talismans.drawAtOnce(), getInstance('ViewControl').smallPanel.numChildren]).toEqual([false, 0]);
    // A reply leaves out fields that haven't changed.
    const next = talismans.free_time;
    // Calls the handler directly with a free time of 0, which must not overwrite the known time.
    talismans.recruitCall({ cost: '', award: '', freeTime: 0, integral: 0, specialAward: '' }, 0);
    expect([next > 0, talismans.free_time]).toEqual([true, next]);
    await game.logInAgain();
    vi.restoreAllMocks();
  });

  // 23 is the feature number of the mounts, so the mock closes them and nothing else. The
  // talismans still report a red dot, yet `allRed` has to turn false.
  test('while the mounts are closed, no other draw puts a red dot on the building', async () => {
    await enterGame();
    const mounts = getInstance('RecruitMountService');
    vi.spyOn(getInstance('RecruitFaBaoService'), 'getRed').mockReturnValue(true);
    expect(mounts.allRed()).toBe(true);
    const isCanOpen = vi.spyOn(getInstance('OpenService'), 'isCanOpen').mockImplementation((id) => id !== 23);
    expect(mounts.allRed()).toBe(false);
    isCanOpen.mockRestore();
  });

  // The time lies an hour ahead but is given in seconds. Compared with a clock in milliseconds it
  // would seem long past and the draw free. Since 0 alone means free, the dot stays off and the
  // draw takes one charm, from 5 to 4.
  test('a draw is free while the server says 0, whatever unit its other times have, and paid in between', async () => {
    const game = await enterGame({ has: `${CHARMS}:5` });
    const talismans = getInstance('RecruitFaBaoService');
    const inSeconds = Math.floor(game.player.now / 1000) + 3600;
    talismans.getMsgCall({ freeTime: inSeconds, integral: 0, specialAward: '' });
    expect([talismans.red(), talismans.drawAtOnce()]).toEqual([false, true]);
    await game.settle();
    expect([game.asked(30150).at(-1)?.costType, game.holds(CHARMS)]).toEqual([costType.item, 4]);
  });

  // After a day and a minute the stored time is over, but the first `getRed` merely sends the
  // request 30151. The dot is on at the second call, once the answer has arrived.
  test('once the time of the next free draw has come, the red dot asks for it', async () => {
    const game = await enterGame();
    const talismans = getInstance('RecruitFaBaoService');
    talismans.drawAtOnce();
    await game.settle();
    const asked = game.asked(30151).length;
    expect([talismans.red(), talismans.getRed()]).toEqual([false, false]);
    await game.passTime(DAY + MINUTE);
    talismans.getRed();
    await game.settle();
    expect([talismans.getRed(), game.asked(30151).length > asked]).toEqual([true, true]);
  });

  // Both early calls return false, because the state is still on its way, and together they may
  // cause just one request.
  test('a red dot waits for the state, which it fetches once', async () => {
    const game = await enterGame();
    const children = getInstance('RecruitZiNvService');
    expect([children.getRed(), children.getRed()]).toEqual([false, false]);
    await game.settle();
    expect([children.getRed(), game.asked(31010).length]).toEqual([true, 1]);
  });

  test.each([
    [child, 31010],
    [warSoul, 31012],
  ] as const)('the red dot of kind %d asks again when its state is lost', async (kind, command) => {
    const game = await enterGame();
    // The next answer to this command gets lost. After 15 seconds another `getRed` must ask anew
    // instead of waiting forever for the first answer.
    game.loseNext(command);
    // For one of the kinds the city itself fetches the state, for the red dot on the building.
    await game.logInAgain();
    summonOf(kind).getRed();
    await game.passTime(15_000);
    summonOf(kind).getRed();
    await game.settle();
    expect(summonOf(kind).getRed()).toBe(true);
  });

  // A summon that publishes no odds gives `undefined` and is filtered out, which leaves five
  // pools. Each is summed by itself, so a surplus in one can't hide a gap in another.
  test('all published odds sum to 100 %', async () => {
    await enterGame();
    const pools = openSummons().flatMap((kind) => [summonOf(kind).getShowArr?.()].filter((it) => it !== undefined));
    expect(pools.map(sumOf)).toEqual(Array(5).fill(100 * PERCENT));
  });
});

describe('the gift packs', () => {
  /** Without vouchers the player pays through the channel, which in tests succeeds at once. */
  const NO_VOUCHERS = { has: '1698:5:0' };
  const ORDER = 31506;

  // The first purchase brings 18 charms and uses up the week's limit, so the second tap must leave
  // the number of orders at 1. The panel stays open for five days, in which a new week begins; the
  // limit then has to read 1/1 without reopening, and a purchase must succeed again.
  test('are sold so many times a week, and begin anew while they are looked at', async () => {
    const game = await atAltar(talisman, NO_VOUCHERS);
    const charms = game.holds(CHARMS);
    await game.tap('礼包');
    await game.sees('法宝炼制礼包');
    await gain(game, '98元');
    await game.tap('98元');
    await game.sees('每周限购: 0/1');
    expect([game.asked(ORDER).length, game.holds(CHARMS)]).toEqual([1, charms + 18]);
    await game.passTime(5 * DAY);
    await game.sees('每周限购: 1/1');
    await gain(game, '98元');
  });

  // The tap comes before the purchase counts do. It has to wait for them, and once they show the
  // pack as sold out, no order may follow.
  test('that are sold out are not ordered right after a login', async () => {
    const game = await atAltar(mount, NO_VOUCHERS);
    await comeIn(game, 200);
    await game.open('RecruitMountControl', mount);
    await game.tap('礼包');
    await game.tap('98元');
    await allComes(game);
    expect(game.asked(ORDER)).toEqual([]);
  });

  test('have no button where a summon has none', async () => {
    // The rows are changed below, so this game needs tables of its own; otherwise the change would
    // reach other tests.
    const game = await enterGame({ hasOwnTables: true });
    // Gives all packs to the talismans, which leaves the relics on tab 2 without one and so
    // without a button.
    for (const row of Table.getAll('recruitGiftConfig')) Object.assign(row, { type: talisman });
    await game.open('RecruitMountControl', talisman);
    await game.sees('礼包');
    await game.tap('x_tabBtn', { nth: 2 });
    await game.seesNo('礼包');
  });
});

describe('the war souls', () => {
  // Covers the ways to a request while the draw is closed: the draw button answers with a hint,
  // and `getAward` is called directly, past the cell. Neither 31014 for draws nor 31013 for claims
  // may be sent, and all red dots stay off.
  test('outside the window nothing is drawn or claimed', async () => {
    const game = await atAltar(warSoul, { prepare: (player) => Object.assign(warSouls(player), { isClosed: true }) });
    await game.sees(/^开启时间/);
    await game.sees('未开启');
    const { x_redImg1, x_countList } = await game.view('RecruitMountUI');
    const awards = x_countList.array.map((_, i) => x_countList.cellAt(i) as AntiHeavenWarSoulItem);
    expect([x_redImg1, ...awards.map(({ x_red }) => x_red)].some(({ visible }) => visible)).toBe(false);
    await game.tap('x_oneBtn');
    await game.sees('逆天战魂暂未开启');
    getInstance('AntiHeavenWarSoulService').getAward(2);
    await game.passTime(3000);
    expect([game.asked(31014), game.asked(31013), summonOf(warSoul).getRed()]).toEqual([[], [], false]);
  });

  // The line drops before each of seven days passes, so the client can learn of the change only
  // from the login that follows. The window is open on six days of a week, whichever day the test
  // starts on.
  test('a window that opens while the line is lost is known after the next login', async () => {
    const game = await enterGame();
    const souls = getInstance('AntiHeavenWarSoulService');
    const week: boolean[] = [];
    for (let day = 0; day < 7; day++) {
      game.player.world.misbehave('drop now');
      await game.passTime(DAY);
      await game.logInAgain();
      week.push(souls.setOpenFun());
    }
    expect(week.filter(Boolean)).toHaveLength(6);
  });

  // Four of five awards are claimed, and tapping the fifth ends the round. Of the 162 draws 150
  // are used up, so 12 carry over, which is already enough for the first award of the new round.
  test('the last count award begins the next round', async () => {
    const prepare: Beginning['prepare'] = (player) =>
      Object.assign(warSouls(player), { count: 162, claimed: [1, 2, 3, 4] });
    const game = await atAltar(warSoul, { prepare });
    await game.tap('x_awardBtn', { nth: 4 });
    const souls = getInstance('AntiHeavenWarSoulService');
    expect([souls.soulRecruitNum, souls.getCountAwards()[0]?.state]).toEqual([12, 'claimable']);
  });
});

describe('the research', () => {
  // With 21 draws for ingots made today, ten more exceed the daily number and are refused. After
  // midnight the same taps succeed. Nine items can't pay for ten draws, so the game asks before
  // taking ingots, and the 1200 are spent completely.
  test('draws for ingots end with the daily number, and begin again at midnight', async () => {
    const prepare: Beginning['prepare'] = (player) => Object.assign(researchToday(player), { forIngots: 21 });
    const game = await atAltar(appliance, { has: `1604:5:9#${INGOTS}:1200`, prepare });
    await game.tap('x_tenBtn');
    await game.tap('确定');
    await game.sees('今日元宝研究次数不足');

    await game.passTime(TO_MIDNIGHT);
    await game.tap('x_tenBtn');
    await draw(game, '确定');
    // The button below the result has other words than the one on the screen, as `again` in the
    // looks provides.
    await game.sees('开启十次');
    expect(game.holds(INGOTS)).toBe(0);
  });

  // The second tap finds the award claimed. Comparing the whole list of requests proves that it
  // sent nothing.
  test('a count award is claimed once', async () => {
    const game = await atAltar(appliance);
    await game.tap('x_awardBtn', { nth: 1 });
    await game.closePopUp();
    await game.tap('x_awardBtn', { nth: 1 });
    expect(game.asked(31021)).toEqual([{ configId: 2 }]);
  });

  // The refusal must not disturb the counts kept by the client, which are drawn again after a
  // visit to the relics' tab.
  test('the counts still show when the player comes back to them after a refused draw', async () => {
    const game = await atAltar(appliance);
    game.refuseNext(31020);
    await game.tap('x_oneBtn');
    await game.sees('操作失败');
    await game.tap('x_tabBtn', { nth: 2 });
    await game.tap('x_tabBtn', { nth: 5 });
    await game.sees(/^累计/);
  });

  // The server has carried out the draw, but the line breaks before its reply comes. After the
  // login the client must trust the state it fetches and not its memory of a free draw.
  test('a free draw whose reply was lost is not offered again', async () => {
    const game = await atAltar(appliance);
    game.cutNext(31020);
    await game.tap('x_oneBtn');
    await game.logInAgain();
    await game.open('RecruitMountControl', appliance);
    expect(getInstance('ApplianceZhaoMuService').freeRed()).toBe(false);
  });
});
