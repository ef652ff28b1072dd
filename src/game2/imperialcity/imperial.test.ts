import { expect, test, vi } from 'vitest';
import type { Player } from '../../../standin/area.ts';
import { contest, past } from '../../../standin/areas/imperialcity/contest.ts';
import { cityTeams } from '../../../standin/areas/imperialcity/teams.ts';
import { enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { DAY, HOUR, startOfDay } from '../../core/calendar.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { LineupEditor } from '../../game/lineup/draft/LineupEditor.ts';
import { mailTab } from '../../game/social/mail/MailInfo.ts';
import { readGuard } from './guardSummary.ts';
import { attackTeams } from './lineups.ts';
import { replayFrom } from './PlaceFights.ts';
import { guardOf, npcTeamOf, placeById } from './places.ts';
import { seasonAt } from './season.ts';

/**
 * Numbers of the requests. game.asked(number) gives those sent so far, so a test can count them,
 * compare their fields, or show that a refusal came before the server was asked.
 */
const TEAMS = 33856;
const REPORT = 33847;
const SAVE_ATTACK = 33852;
const SAVE_DEFENCE = 33851;
const BUY = 33854;
const CLAIM = 33855;
const LEND = 33849;
const REPLAY = 33848;

/**
 * START falls on a Wednesday, so two days before its midnight is the Monday of the same week.
 */
const MONDAY = startOfDay(START) - 2 * DAY;

const city = () => getInstance2('HuangChengZbService');
const support = () => getInstance2('HCZBFriendSupportService');
const battle = (type: number) => getInstance('FightControl').getFightService(type);

async function atTheCity(setUp: Parameters<typeof enterGame>[0] = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await game.open('ChallengeControl');
  await game.scrollTo('contest12');
  await game.tap('contest12');
  await game.settle();
  return game;
}
/**
 * The first team is on the board already, so three teams need two taps on the button for the next
 * one. The challenge is sent from the last team.
 */
async function sendTeams(game: Game, teams = 3): Promise<void> {
  for (let team = 1; team < teams; team++) await game.tap('下一队');
  await game.tap('挑 战');
  await game.settle();
}

test('skipped fights take a place from its guards, and the player is greeted as the guard of its city', async () => {
  const game = await atTheCity();
  await game.tap('x_fightBtn3');
  await game.tap('x_checkBg');
  await sendTeams(game);
  await game.sees('攻占云梦城·内城，驻守成功');
  // The second victory of three teams decides the challenge, so the third team doesn't fight and
  // sends no report.
  expect(game.asked(REPORT)).toHaveLength(2);
  // One challenge of five is spent. '43' is the third place of city 4, kept as text in the
  // standing, while `thisCity` is a number.
  expect(city().standing).toMatchObject({ userCityPlace: '43', number: 4, thisCity: 4 });
  await game.closePopUp();
  await game.sees('恭喜你成为云梦城守将');
  await game.closePopUp();
  await game.passTime(2000);
  // The greeting marks itself as given when it opens, so it must not return after it was closed.
  await game.seesNo('恭喜你成为');
  // His title would lie over the cities above.
  const titles = getInstance('LeadingTitleService');
  await game.seesNo(titles.getTitleImg(titles.getTitleId()));
  // Places have two numbers: row 12 of the table is the place whose suitId is 43. holderOf takes
  // the row, the standing holds the suitId.
  expect(city().holderOf(placeById(12)!)?.userId).toBe(game.player.userId);
  // The stand-in has the player in his new place only, so others can take the old one.
  expect(contest(game.player).place).toBe(43);
});

test('the client knows itself what a challenge has changed', async () => {
  const prepare = (player: Player) => Object.assign(past(player), { isTerse: true });
  const game = await atTheCity({ prepare });
  await game.tap('x_fightBtn3');
  await game.tap('x_checkBg');
  await sendTeams(game);
  await game.sees('攻占云梦城·内城，驻守成功');
  expect(city().standing).toMatchObject({ userCityPlace: '43', number: 4, thisCity: 4 });
  expect(city().standing.cityPlace).toContain('43');
  // Within a day midnight passes, and the spent challenge is back: 4 becomes 5.
  await game.passTime(DAY);
  expect(city().standing.number).toBe(5);
});

test('open lists follow the fights for a place in the background', async () => {
  const game = await atTheCity();
  await game.tap('x_fightBtn3');
  await sendTeams(game);
  const fight = battle(FightCMD.HUANGCHENGZHENGBA);
  await game.until(() => fight.uiIsStart, 'No fight begins');
  // The fight goes on in the background from here, which leaves the screen free for the two lists.
  fight.qieChu();
  const [ranking, reports] = [makeView('HuangChengZbRank'), makeView('HuangChengZbReport')];
  await game.show(ranking);
  await game.show(reports);
  // Counted before the challenge ends, so that exactly one new report can be told from those
  // already there.
  const count = reports.x_list.data.length;
  // Nothing is skipped here, so the fights need their full length; the limit is far above the
  // usual waiting time.
  await game.until(() => city().standing.userCityPlace === '43', 'The place is never taken', 600_000);
  await game.settle();
  // Both views ask the server again on HUANGCHENGZB_OVER. Without that the ranking would keep its
  // old city and the reports their old count.
  expect([ranking.x_cityName.text, reports.x_list.data.length]).toEqual(['云梦城', count + 1]);
});

test('each team meets the guards of its own number', async () => {
  const game = await atTheCity();
  await game.tap('x_fightBtn3');
  await sendTeams(game);
  const fight = battle(FightCMD.HUANGCHENGZHENGBA);
  // Two rounds are enough: jumping over both fights wins them, and the third team is no longer
  // needed.
  for (const team of [1, 2]) {
    await game.until(() => fight.uiIsStart, 'No fight begins');
    const ids = fight.heroManager.getHerosByCamp(1).map(({ data }) => data.heroId);
    // The pairs hold ids of guards, not of heroes, so each id is looked up before it is compared
    // with the heroes on the field.
    const guards = ParseData(npcTeamOf(placeById(12)!, team)).map(([id = 0]) => guardOf(id)?.heroId);
    // Both lists are sorted because only who fights is checked, not in which position.
    expect(ids.toSorted()).toEqual(guards.toSorted());
    fight.jumpOver();
    await game.settle();
  }
  await game.sees('驻守成功');
});

test('with two teams a side the first defeat decides, and the throne is asked for with a city of its own', async () => {
  const game = await atTheCity({
    prepare(player) {
      cityTeams(player).teamNum = 2;
      contest(player).thisCity = 16;
    },
  });
  await game.tap('x_kingBtn');
  // With this value the fight is lost. Other ones win it about once in two hundred times.
  vi.spyOn(Math, 'random').mockReturnValue(0.37);
  await sendTeams(game, 2);
  // The series is taken before the first fight begins and stays the same object, so its marks can
  // be read again after the defeat.
  const { series } = city().fights;
  await game.until(() => battle(FightCMD.HUANGCHENGZHENGBA).uiIsStart, 'No fight begins');
  expect(series.marks).toEqual(['pending', 'pending']);
  // The throne is asked for as city 17 and place 1000, the values of KING, although the player's
  // own city is 16.
  expect(game.asked(33846)).toEqual([{ cityId: 17, placeId: 1000 }]);
  battle(FightCMD.HUANGCHENGZHENGBA).jumpOver();
  await game.settle();
  await game.sees('凌霄宝座久攻不下');
  // With two teams one defeat already rules out a victory, so the second team keeps its mark and
  // never fights.
  expect(series.marks).toEqual(['lost', 'pending']);
  // A lost challenge is spent like a won one, 5 becoming 4, but no city is left to greet the
  // player in.
  expect([city().standing.number, city().fights.showCity]).toEqual([4, 0]);
});

test('a failed report ends the challenge, which costs nothing and can begin anew', async () => {
  const game = await atTheCity();
  city().fights.toggleJump();
  await game.tap('x_fightBtn3');
  // The refusal is arranged before the teams are sent, since skipped fights report at once.
  game.refuseNext(REPORT, '结算失败');
  await sendTeams(game);
  await game.sees('结算失败');
  await game.seesNo('激战进行中');
  // The series must have stopped, or the next challenge could not begin, and the number is still
  // the 5 of the start.
  expect([city().fights.series.isRunning, city().standing.number]).toEqual([false, 5]);
});

test.each([
  ['a locked city', { city: 5, suitId: 51 }, '请先攻占前一座城池'],
  ['the throne before the last city', { city: 17, suitId: 1000 }, '请先攻占前一座城池'],
  ['his own place', { city: 3, suitId: 31 }, '您已是此处守将'],
])('%s can’t be challenged', async (_, place, words) => {
  const game = await atTheCity();
  // A real row is taken and only its city and suitId are replaced. The player holds 31, so city 4
  // is open to him, but neither city 5 nor the throne is.
  city().fights.buZhen({ ...placeById(1)!, ...place });
  await game.sees(words);
  // Each refusal comes from the client itself, before the teams of the place are asked for.
  expect(game.asked(TEAMS)).toEqual([]);
});

test('challenges run out, and are bought up to the limit', async () => {
  const game = await atTheCity({ has: '1:1:250' });
  const { number } = city().standing;
  // This changes the client's standing only, which is enough because the check for remaining
  // challenges is made before any request.
  city().change({ number: 0 });
  await game.tap('x_fightBtn3');
  await game.sees('挑战次数不足');
  expect(game.asked(TEAMS)).toEqual([]);
  city().change({ number: 1 });
  // One remaining challenge is the smallest number that still allows a fight.
  expect(city().fights.isCanChallenge(placeById(12)!)).toBe(true);
  city().change({ number });
  for (let i = 0; i < 5; i++) {
    await game.tap('x_addBtn');
    await game.tap('确定');
    await game.settle();
  }
  // A sixth tap opens no offer, since five purchases are the limit.
  await game.tap('x_addBtn');
  await game.settle();
  await game.seesNo('购买次数');
  // Five challenges at the start and five bought ones make ten.
  expect([game.asked(BUY).length, city().standing.number]).toEqual([5, 10]);
});

test('a hidden team stays unknown, and the teams after it keep their numbers', async () => {
  const game = await atTheCity();
  await game.tap('x_fightBtn2');
  const { teamArr } = city().fights;
  // The hidden second team leaves a gap at index 1 and the third stays at index 2. If the gap were
  // closed, the player would meet the third team under the number of the second.
  expect(teamArr.map(Boolean)).toEqual([true, false, true]);
  const board = await game.view('AdChallengePanelUi');
  expect(board.x_unknown.visible).toBe(false);
  await game.tap('下一队');
  expect(board.x_unknown.visible).toBe(true);
});

/** A friend has lent a hero to the player, who has taken no place yet. */
async function borrowHero() {
  const game = await atTheCity({
    prepare: (player) => Object.assign(contest(player), { thisCity: 1, taken: [], place: 0 }),
  });
  await game.tap('x_friendBtn');
  await game.settle();
  // Heroes above the allowed power can't be borrowed, so the first one within it is taken.
  const offer = support()
    .friendsHeroes()
    .find((hero) => !hero.isOverPower)!;
  support().borrow(offer);
  await game.settle();
  // Computed anew at each call, because the pool depends on the place being challenged at that
  // moment.
  const lent = () => attackTeams.pool().filter((hero) => hero.userId === offer.friendId);
  return { game, offer, lent };
}

test('a friend lends his hero once, and nobody lends one who is too strong', async () => {
  const { game, offer } = await borrowHero();
  const tooStrong = { ...offer, friendId: 1, isOverPower: true };
  // The first hero is refused for his power. The second was already borrowed in borrowHero, so he
  // is refused as well.
  for (const hero of [tooStrong, offer]) {
    support().borrow(hero);
    await game.settle();
  }
  // The single request is the one from borrowHero; neither attempt above has added another.
  expect(game.asked(LEND)).toEqual([{ targetId: offer.friendId, type: 1 }]);
});

test('a friend’s hero can fight for the first place of a city alone', async () => {
  const { game, lent } = await borrowHero();
  await game.closePopUp();
  await game.tap('x_fightBtn3');
  // The third place isn't of the kind that allows friends' heroes, so the borrowed one is missing
  // from its pool.
  expect(lent()).toEqual([]);
  // The board of the third place is taken away first, so that the first place opens one of its
  // own.
  getInstance('ViewControl').removePanel('AdChallengeControl');
  await game.tap('x_fightBtn1');
  expect(lent()).toHaveLength(1);
});

test('a friend’s hero fights in the team, and stands in the saved one after a new login', async () => {
  const { game, offer, lent } = await borrowHero();
  await game.closePopUp();
  await game.tap('x_fightBtn1');
  await game.tap('x_checkBg');
  // The lent hero takes the place of the first team's second hero, or that of the player's own of the same kind.
  const editor = new LineupEditor(attackTeams);
  editor.setBattleArr(editor.team.slots.get(3)!);
  editor.setBattleArr(lent()[0]!);
  // Saving also closes the board, but doesn't start the fights here, since save is called on the
  // mode directly.
  expect(await attackTeams.save(editor.teams)).toBe(true);
  // The lent hero is found by identity. A comparison by hero id could also match the player's own
  // copy.
  const [slot] = [...editor.team.slots].find(([, hero]) => hero === lent()[0])!;
  expect(game.asked(SAVE_ATTACK)[0]?.borrow1).toBe(`${slot}:${offer.friendId}`);
  city().fights.start();
  await game.until(() => !city().fights.series.isRunning, 'The challenge never ends');
  await game.closePopUp();
  // The challenge needs at least two fights whether it is won or lost, as two equal results decide
  // it.
  expect(game.asked(REPORT).length).toBeGreaterThan(1);
  await game.logInAgain();
  // Until the player's power is known, all friends' heroes count as too strong.
  await game.passTime(4000);
  support().load();
  await game.settle();
  // The team counts from 0 here, so this asks for the hero in the same slot of the first team.
  const saved = () => getInstance2('HuangChengZbDmblService').heroAt(offer.heroInfo.heroId, slot, 0);
  expect(saved()?.userId).toBe(offer.friendId);
  // setOptionFriendMap is called twice: after the first call the saved team still has the friend's
  // hero, after the second it no longer does.
  for (const isLeft of [true, false]) {
    support().setOptionFriendMap();
    expect(saved() !== undefined).toBe(isLeft);
  }
});

test('a city names no holders before the server has, and then keeps them while the player looks at another', async () => {
  const game = await atTheCity();
  const { x_holder1: holder } = await game.view('HuangChengZb');
  const first = city().selectBtn;
  const named = game.texts(holder);
  expect(named).toHaveLength(1);
  // Answers now take a second, which gives time to look at a city whose holders aren't known yet.
  game.network.lag = 1000;
  city().selectCity(first - 1);
  await game.settle();
  expect(game.texts(holder)).toEqual([]);
  city().selectCity(first);
  const seen = new Set<string>();
  // The screen is read every 100 milliseconds until the last answer is in, so that even a short
  // gap or a wrong name would be caught.
  while (!SocketControl.isIdle) {
    await game.passFrame(100);
    seen.add(game.texts(holder).join());
  }
  // One single text was seen all along: the holder from the first visit, neither blank nor
  // replaced.
  expect([...seen]).toEqual(named);
});

test('a pushed holder leaves his old place, and takes it from whoever held it', async () => {
  playServer();
  await atTheCity();
  // A real holder serves as the pattern; only the user and his place are changed, so the pushed
  // message has all its other fields.
  const holder = (userId: number, rankData: number) => ({ ...city().holderOf(placeById(10)!)!, userId, rankData });
  const push = (userId: number, place: number) => city().occupyInfoCall({ occupyInfo: holder(userId, place) });
  const held = () => [41, 42, 43].map((suitId) => city().holderOf({ ...placeById(1)!, suitId })?.userId);
  push(1, 43);
  push(2, 43);
  push(2, 42);
  // Player 1 takes 43, player 2 takes it from him, then moves on to 42. So 42 has player 2 and 43
  // nobody, since player 1 doesn't get it back. Whoever holds 41 is left open.
  expect(held()).toEqual([held()[0], 2, undefined]);
  // A message without a holder must leave the places as they are.
  city().occupyInfoCall({});
  expect(held()[1]).toBe(2);
});

test('each chest is claimed once, and not before its place is taken', async () => {
  const game = await atTheCity();
  await game.tap('x_boxBtn3');
  await game.sees('请先攻占该关隘！');
  // The third place of city 4 isn't taken yet, but that of city 3 is, so its chest can be claimed.
  city().selectCity(3);
  await game.settle();
  expect(city().getHuangChengZbred()).toBe(true);
  await game.tap('x_boxBtn3');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.passTime(1000);
  await game.tap('x_boxBtn3');
  await game.sees('已领取该奖励！');
  await game.tap('x_dtBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  // Chest 103 belongs to city 3 and chest 2 to the honour hall. The early tap and the repeated one
  // have sent nothing.
  expect(game.asked(CLAIM).map(({ awardId }) => awardId)).toEqual([103, 2]);
  // With both chests claimed nothing is left to collect, so the dot goes out.
  expect(city().getHuangChengZbred()).toBe(false);
});

test('challenges come back at midnight, and a new week begins anew on an open screen', async () => {
  const game = await atTheCity({ prepare: (player) => Object.assign(contest(player), { place: 1000, thisCity: 8 }) });
  expect(city().gloryKing?.userId).toBe(game.player.userId);
  city().selectCity(3);
  await game.settle();
  await game.tap('x_boxBtn3');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('x_addBtn');
  await game.tap('确定');
  await game.settle();
  const state = () => [city().standing.number, city().standing.treasureAward];
  // One bought challenge makes 5 into 6, and chest 103 is added to 102, which was claimed before.
  expect(state()).toEqual([6, '102#103']);
  // Another city than the first is chosen on purpose, so that the return to city 1 in the new week
  // can be seen.
  city().selectCity(9);
  await game.passTime(DAY);
  // Midnight sets the number to 5 even when more were left, so the bought one is lost. Claimed
  // chests last for the week.
  expect(state()).toEqual([5, '102#103']);
  const mails = getInstance('MailService').getMailData(mailTab.normal);
  const [kings] = city().getAwardArr();
  expect(mails.find(({ title }) => title === '皇城争霸每日')?.reward).toBe(kings?.dayAward);
  // With the day above this makes five, from Wednesday to Monday.
  await game.passTime(4 * DAY);
  expect(state()).toEqual([5, '']);
  expect(city().gloryKing?.userId).not.toBe(game.player.userId);
  // In the new week, all cities but the first are locked again.
  expect([city().selectBtn, city().holderOf(placeById(1)!)?.rankData]).toEqual([1, 11]);
});

test('places can be challenged until Thursday 22:00', async () => {
  const game = await atTheCity({ time: MONDAY + 3 * DAY + 21 * HOUR });
  const challenge = async () => {
    city().fights.buZhen(placeById(12)!);
    await game.settle();
    // The board is closed after each attempt, so the next one starts from the same screen.
    getInstance('ViewControl').removePanel('AdChallengeControl');
  };
  // Stops one second before 22:00, counted from the current time because entering the game has
  // used up some of it.
  await game.passTime(MONDAY + 3 * DAY + 22 * HOUR - Date.now() - 1000);
  await challenge();
  expect(game.asked(TEAMS)).toHaveLength(1);
  await game.passTime(1000);
  await challenge();
  await game.sees('活动未开启');
  // At 22:00 sharp it is already too late: the second attempt is refused and the count stays at
  // one.
  expect(game.asked(TEAMS)).toHaveLength(1);
});

test('a lent hero stays until five the next morning', async () => {
  const game = await atTheCity();
  const [one, other] = support().lendable();
  // Gives the number of requests so far, so a refused loan shows as an unchanged count.
  const lend = async (hero = other!) => {
    support().lend(hero);
    await game.settle();
    return game.asked(LEND).length;
  };
  expect(await lend(one)).toBe(1);
  expect(support().lentHero()?.heroInfo).toBe(one!.heroInfo);
  // One second before five on the next morning. Midnight, when other things start anew, doesn't
  // free the lent hero.
  await game.passTime(startOfDay(START) + DAY + 5 * HOUR - Date.now() - 1000);
  expect(await lend()).toBe(1);
  await game.sees('已派遣支援英雄');
  await game.passTime(1000);
  expect(await lend()).toBe(2);
  expect(support().getMySupportRed()).toBe(false);
});

test('the defence hides a team when it is saved, also when nothing else has changed', async () => {
  const game = await atTheCity();
  await game.tap('x_dmblBtn');
  await game.tap('x_hide2');
  await game.tap('下一队');
  await game.tap('下一队');
  await game.tap('保 存');
  await game.settle();
  // Only the hidden team was changed, yet one request goes out and names team 2, counted from 1.
  expect(game.asked(SAVE_DEFENCE).map(({ conceal }) => conceal)).toEqual([2]);
  expect(cityTeams(game.player).conceal).toBe(2);
  expect(game.asked(SAVE_ATTACK)).toEqual([]);
  expect(getInstance('HeroService').defendDmbl.get(2023)).toContain('1:206#3:302');
});

test('a report replays all its fights and leads back to the reports', async () => {
  const game = await atTheCity();
  await game.tap('x_reportBtn');
  // If two replays are tapped one right after the other, the first one plays.
  const [report, other] = city().fightReport;
  const winner = { userId: game.player.userId, name: '' };
  for (const { sole: uuid } of [report!, other!]) city().fights.play({ uuid, from: replayFrom.reports, winner });
  for (let fight = 1; fight <= 3; fight++) {
    await game.until(() => battle(FightCMD.HUANGCHENGZHENGBAHUIFANG).uiIsStart, 'No fight begins');
    battle(FightCMD.HUANGCHENGZHENGBAHUIFANG).jumpOver();
    await game.settle();
  }
  // The second report was ignored while the first was playing, so all three requests carry the
  // first one's id, with fights counted from 1.
  expect(game.asked(REPLAY)).toEqual([1, 2, 3].map((fight) => ({ sole: report!.sole, fight })));
  await game.sees('战斗胜利');
  await game.tap('确定');
  // The replay was started with replayFrom.reports, which is why closing its result opens the
  // reports again.
  await game.sees('战报');
  city().fights.play({ uuid: 'gone', from: replayFrom.reports, winner });
  await game.sees('该场战斗的录像已失效');
});

test.each([
  [2, 1],
  [3, 2],
])('%d places taken open %d of the chests in the honour hall', async (places, chests) => {
  await atTheCity({ prepare: (player) => Object.assign(contest(player), { taken: [11, 21, 31].slice(0, places) }) });
  const hall = getInstance2('HuangChengZbDtService');
  // The second chest needs exactly three places: two open only the first chest, a third opens the
  // second.
  expect(hall.honours.filter((chest) => hall.stateOf(chest) !== 'unreached')).toHaveLength(chests);
  expect(hall.getJinDu()).toBe(3);
});

test.each([
  ['a second before Monday noon', 12 * HOUR - 1000, 'closed', 1000],
  ['Monday noon', 12 * HOUR, 'open', 3 * DAY + 10 * HOUR],
  ['a second before Thursday 22:00', 3 * DAY + 22 * HOUR - 1000, 'open', 1000],
  ['Thursday 22:00', 3 * DAY + 22 * HOUR, 'closed', 3 * DAY + 14 * HOUR],
  ['Sunday 23:00', 6 * DAY + 23 * HOUR, 'closed', 13 * HOUR],
])('%s', (_, time, phase, left) => {
  const now = seasonAt(MONDAY + time);
  // `end` is the end of the current phase. From Monday 12:00 to Thursday 22:00 are 3 days and 10
  // hours, from then to the next Monday noon 3 days and 14 hours.
  expect([now.phase, now.end - MONDAY - time]).toEqual([phase, left]);
});

test('the summary of a holder leaves out its sixth field', () => {
  expect(readGuard('')).toBeUndefined();
  // The last eight fields are 1, 12, 3, 99, 5, 2, 4 and 1000. What stands between them and the
  // leading 7 is the name, so its colon survives.
  expect(readGuard('7:a:b:1:12:3:99:5:2:4:1000')).toEqual({
    userId: 7,
    name: 'a:b',
    sexId: 1,
    fashion: 3,
    mount: 2,
    mountSkinId: 4,
  });
});
