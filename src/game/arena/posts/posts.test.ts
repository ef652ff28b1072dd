/*
 * Plays the contest for posts in a simulated game, and checks strengthened and readWarReport
 * directly. The game tests begin with enterGame, act through taps or straight on
 * OfficePostService, and then look at the screen, the service's state or the requests sent, which
 * game.asked lists by command number. Fights are brought to their end by playOut.
 */
import { expect, test } from 'vitest';
import { crowd, DAY, grant } from '../../../../standin/area.ts';
import { postsToday, postVisits } from '../../../../standin/areas/arena/posts.ts';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Node } from '../../../engine/Node.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { bonusesOf, HOLDER, strengthened } from './rules.ts';
import { readWarReport } from './warReport.ts';

/**
 * A function, so that the service is looked up when a test uses it and not while the module loads.
 */
const posts = () => getInstance('OfficePostService');

/**
 * Lets a fight run on automatic until it is over. The fight must have begun before the call: the
 * wait ends as soon as the service isn't fighting, so a call that comes too early would play
 * nothing.
 */
async function playOut(game: Game): Promise<void> {
  const service = getInstance('FightControl').getFightService(FightCMD.OFFICEPOST);
  service.isAuto = true;
  await game.until(() => !service.isFighting, 'The fight never ends', 600_000);
  await game.settle();
}

test('a guard gets the bonus of his post before the factors of the difficulty', async () => {
  await enterGame();
  const guard = { ...Table.getAll('postNpcConfig')[0]!, hp: 1000, atk: 300 };
  const difficulty = { ...Table.getAll('postDifficultyConfig')[0]!, hp: 1.5, atk: 0 };
  const bonuses = bonusesOf({ hpPercent: 10, atkPercent: 20, defPercent: 0, spPercent: 0 });
  // The shares of 0 are dropped, and atk with 20 percent comes before hp with 10.
  expect(bonuses.map(({ str }) => str)).toEqual(['atk', 'hp']);
  // For hp, 1000 plus 10 percent is 1100, and times 1.5 that is 1650. For atk, 300 plus 20 percent
  // is 360, and the factor 0 is skipped instead of wiping the value out.
  expect(strengthened(guard, bonuses, difficulty)).toMatchObject({ id: guard.id, hp: 1650, atk: 360, def: guard.def });
});

// A text is no report unless at least one object stands among its attackers. In the last case the
// list is there, but null and 3 are both filtered out, which leaves it empty.
test.each(['', '0', '{broken', '[]', '{"attackers":7}', '{"attackers":[null,3]}'])('"%s" is no report', (text) => {
  expect(readWarReport(text)).toBeUndefined();
});

test('a report keeps only numbers', () => {
  const report = readWarReport('{"attackers":[{"heroId":"105","allAtkNum":{},"hit":"x"}]}');
  // The text "105" becomes the number 105, an object or a word falls back to 0, and the side that
  // the text lacks becomes an empty list.
  expect(report).toMatchObject({ attackers: [{ heroId: 105, allAtkNum: 0, hit: 0 }], defenders: [] });
});

test('beaten guards give their post a star, and the way back leads to the contest', async () => {
  const game = await enterGame();
  await game.open('OfficePostControl');
  await game.tap('x_area', { nth: 6 });
  await game.tap('x_btn');
  await game.tap('挑战');
  // The assertion on 33655 admits a single request, the one for post 7, so this call for post 1
  // must not send another.
  posts().fight(11, 1);
  await playOut(game);
  await game.sees('本次获得 1 星');
  await game.tap('确定');
  await game.sees('占领长安获得官职');
  expect(game.asked(33655)).toEqual([{ dutyId: 7, type: 1, propertyId: 74 }]);
  expect([posts().starsAt(7), posts().getSyNum(), game.asked(33656)[0]?.war]).toEqual([4, 4, '']);
});

test('the stars of a fight in the background count for the awards that the player looks at', async () => {
  const game = await enterGame();
  await game.open('OfficePostControl');
  posts().fight(74, 7);
  await game.settle();
  // Sends the fight to the background, so that it goes on while the award panel is open.
  getInstance('FightControl').getFightService(FightCMD.OFFICEPOST).qieChu();
  await game.show(makeView('OfficePostAward'));
  await game.sees('(7/12)');
  await playOut(game);
  // Looks into the panel that has been open since before the fight ended: the count must rise
  // through the messages it listens to, without opening it again.
  await game.sees('(8/12)', { within: await game.view('OfficePostAward') });
});

test('a post that gets another holder shows his defence', async () => {
  const game = await enterGame();
  posts().fightInfo(6);
  // Kept by reference, because after the change the same name finds the new view and the old one
  // could no longer be checked.
  const old = await game.view('OfficePostGuard');
  // Calls the handler of the server's push directly. The open view must then close and the defence
  // be asked for a second time.
  posts().fightModel({ fightModelMap: [] });
  await game.settle();
  expect([old.destroyed, game.asked(33654).length]).toEqual([true, 2]);
  await game.sees(posts().getPlayerByGz(6)!.name, { within: await game.view('OfficePostGuard') });
});

test("a holder's hero is as strong on his post and in its records as on his card", async () => {
  const game = await enterGame();
  posts().fightInfo(1);
  const { x_headIcon, x_list1 } = await game.view('OfficePostGuard');
  // Opens a hero's card by its icon and returns what is compared: the hero, the text of one
  // attribute and the number of pieces worn. The card is closed again so that the next icon can be
  // tapped.
  const look = async (within: Node, nth = 0) => {
    await game.tap('x_icon', { within, nth });
    const { x_att1, data } = await game.view('ArenaOneHeroUi');
    await game.closePopUp();
    return [data.hero.heroId, x_att1.text, data.equip.length];
  };
  const onPost = await look(x_list1);
  await game.tap('x_recordBtn');
  // The second record is the fight with which he took the post.
  const inRecord = await look((await game.view('OfficePostChallengeRecord')).x_list1, 5);
  await game.closePopUp();
  await game.tap(x_headIcon);
  expect([onPost, inRecord]).toEqual(Array(2).fill(await look((await game.view('ArenaEmenyInfoUi')).x_heroList)));
});

test('on a slow line, of heroes of two players the one tapped last shows, with what he wears', async () => {
  const game = await enterGame();
  posts().warReport(1);
  const { x_list1: within } = await game.view('OfficePostChallengeRecord');
  // Set only after the records have opened, so that just the two requests for heroes are slow.
  game.network.lag = 1000;
  for (const nth of [0, 5]) await game.tap('x_icon', { within, nth });
  const { hero, equip } = (await game.view('ArenaOneHeroUi')).data;
  // Icon 5 is the first hero of the second record, whose challenger now holds post 1. An answer
  // for icon 0 must not replace him.
  expect([hero.userId, equip.length]).toEqual([posts().getPlayerByGz(1)!.userId, 6]);
});

test('who beats a holder takes his post, and leaves a report', async () => {
  const game = await enterGame();
  posts().fight(HOLDER, 6);
  await game.settle();
  await playOut(game);
  await game.sees('夺位成功');
  await game.tap('确定');
  // The player holds the post by now, so the same call must end in a message instead of a fight.
  posts().fight(HOLDER, 6);
  await game.sees('您已担任该官职');
  posts().fightInfo(6);
  await game.seesNo('x_red', { within: await game.view('OfficePostGuard') });
  // Reads the sent text back with the reader that other players' clients use, so writer and reader
  // are checked together.
  expect(readWarReport(game.asked(33656)[0]!.war)?.defenders).toHaveLength(5);
  await game.tap('x_recordBtn');
  await game.tap('战报');
  await game.sees('挑战方');
});

test('without tries there is no fight until one is bought', async () => {
  const game = await enterGame({ has: '1:1:120', prepare: (player) => Object.assign(postsToday(player), { free: 5 }) });
  posts().fightInfo(7);
  await game.sees('夺位进度');
  posts().choose(74, 7);
  await game.sees('挑战次数不足');
  expect(posts().getSyBuyNum()).toBe(2);
  await game.tap('x_addBtn');
  const dialog = await game.view('PublicBuyNumPanel');
  // The grant arrives while the dialog is open. Two tries could be bought before it, and the 3/5
  // below shows that the maximum has followed the new amount.
  MaterilDataManager.add(grant(game.player, '1:1:50'), 0, SILENT);
  await game.settle();
  await game.tap('x_maxBtn', { within: dialog });
  await game.tap('x_okBtn', { within: dialog });
  await game.sees('3/5');
  await game.tap('x_addBtn');
  await game.sees('剩余购买次数不足');
});

test('the podium shows once a day, and a like counts for the liked holder', async () => {
  const game = await enterGame({
    greeted: true,
    prepare: (player) => Object.assign(postVisits(player), { showsPodium: true }),
  });
  const before = posts().getPlayerByGz(2)!.supportNum;
  await game.tap('postLike');
  await game.closePopUp();
  await game.tap('postLike');
  await game.sees('今日已为这位玩家点过赞');
  // The second tap was refused before anything was sent, so there is exactly one request.
  expect(game.asked(33653)).toEqual([{ targetUserId: crowd[2]!.userId }]);
  expect(posts().getPlayerByGz(2)?.supportNum).toBe(before + 1);
  await game.closePopUp();
  await game.logInAgain();
  await game.seesNo('三界重臣');
});

test('likes last a day, stars and awards until Monday, when others take the posts again', async () => {
  const game = await enterGame();
  posts().zan(crowd[0]!.userId);
  posts().award(2);
  await game.settle();
  await game.passTime(DAY);
  expect([posts().isZanPlayer(crowd[0]!.userId), posts().getTotleStar(), posts().isReceivedAward(2)]).toEqual([
    false,
    7,
    true,
  ]);
  // With the day above, five days have passed, which takes the game beyond a Monday.
  await game.passTime(4 * DAY);
  expect([posts().getTotleStar(), posts().isReceivedAward(2), posts().fightModelMap.size]).toEqual([0, false, 5]);
});

test('the defence of a post is saved by the contest’s own request', async () => {
  const game = await enterGame();
  await game.open('OfficePostControl');
  await game.tap('x_battle');
  await game.tap(/保\s*存/);
  // The type is POST_LINEUP. Comparing the whole list also proves that one tap saves only once.
  expect(game.asked(33652)).toMatchObject([{ type: 17 }]);
  expect(posts().deployModel?.formationMsg).toContain('206');
});
