/*
 * Checks the weekly league at two levels: the pairing schedule with plain numbers, and the service
 * with its screens in a whole game that runs against a simulated server and clock. The game tests
 * pick a moment of the week, tap and let time pass, and then look at the texts on the screen, the
 * service's state or the requests that were sent. Days count from 1 for Monday to 7 for Sunday,
 * and requests are found by their command numbers.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, MINUTE, type Player, startOfDay } from '../../../../standin/area.ts';
import { lineups } from '../../../../standin/areas/lineup/lineups.ts';
import { allComes, enterGame, playServer, START } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { LEAGUE_LINEUP, leagueLineup } from './lineups.ts';
import { getLS, isFought, MATCHES, nextMatch, opponentIn, zoneOf } from './schedule.ts';

const league = () => getInstance('RankMatchService');
const WEDNESDAY = 3;
/**
 * Counts from the midnight of START's day, which has to be a Wednesday: at(1, 10) is that midnight
 * less two days plus ten hours, so Monday at ten.
 */
const at = (day: number, hour: number): number => startOfDay(START) + (day - WEDNESDAY) * DAY + hour * HOUR;

/**
 * Takes the player's own way through the hub, where contest4 leads to the league.
 */
async function inLeague(time: number) {
  const game = await enterGame({ time });
  await game.open('ChallengeControl');
  await game.tap('contest4');
  return game;
}

test('every member meets every other twice, and both agree on when', () => {
  const group = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  for (const member of group) {
    const met = MATCHES.map((match) => opponentIn(group, member, match)!);
    // Eighteen matches against nine others: sorted, the list has to hold every other id twice and
    // the member's own id not at all.
    expect(met.toSorted((a, b) => a - b)).toEqual(group.flatMap((it) => (it === member ? [] : [it, it])));
    // The same slot seen from the opponent's side has to give the member back.
    expect(MATCHES.every((match, i) => opponentIn(group, met[i]!, match) === member)).toBe(true);
  }
  // With seven members, three places of the pairing table are empty, which makes six byes. The
  // second round repeats the first nine matches later: 1, 8 and 9 come back as 10, 17 and 18.
  const byes = MATCHES.filter((match) => !opponentIn(group.slice(0, 7), 1, match));
  expect(byes.map(getLS)).toEqual([1, 8, 9, 10, 17, 18]);
});

// Day, hour, matches fought so far, next match. A match counts as fought from its very hour: on
// Saturday at 19 there are four full days of three and two more, 14; at 20 there are 15.
test.each([
  [1, 21, 0, { day: 2, h: 12 }],
  [6, 19, 14, { day: 6, h: 20 }],
  [6, 20, 15, { day: 7, h: 12 }],
  [7, 20, 18, undefined],
])('on day %d at %d o’clock %d matches are fought', (day, h, fought, next) => {
  expect([MATCHES.filter((it) => isFought(it, { day, h })).length, nextMatch({ day, h })]).toEqual([fought, next]);
});

test('the first rise and the last of ten fall', () => {
  // The ranks on both sides of each border. Two of ten fall, so 8 is the last that stays and 9 the
  // first that falls.
  const zones = [3, 4, 8, 9].map((rank) => zoneOf(rank, { promotionNum: 3, dropNum: 2 }));
  expect(zones).toEqual(['promotion', 'stay', 'stay', 'relegation']);
});

test("the player signs up on Monday, and at midnight the screen turns into his group's", async () => {
  const game = await inLeague(at(1, 10));
  await game.tap('btnSignUp');
  await game.sees('已报名');
  // The second tap is answered by a tip alone, which is why just one request is counted at the
  // end.
  await game.tap('btnSignUp');
  await game.sees('本周已报名');
  // Midnight makes it Tuesday: the service moves `selectWeek` on and renews the window, which then
  // picks the group's screen.
  await game.passTime(DAY);
  await game.sees('白银第4组');
  expect(league().selectWeek).toBe(2);
  expect(game.asked(21301)).toHaveLength(1);
});

test('who leaves the league open over two midnights signs up, and has no bye before his new group is told', async () => {
  const game = await inLeague(at(7, 10));
  await game.passTime(DAY);
  await game.tap('btnSignUp');
  await game.sees('已报名');
  await game.passTime(TimeUtil.getTimeToZeroPoint() - 1000);
  // The clock goes on to one second after midnight, but answers take two. The new screen is thus
  // seen while its group is still unknown, when a missing opponent mustn't be shown as a bye.
  game.network.lag = 2000;
  await game.passTime(2000);
  await game.view('RankMatchInfoUi');
  await game.seesNo('轮空');
  await allComes(game);
  await game.sees('黄金第4组');
});

test('on a new day the league opens on its matches', async () => {
  const game = await enterGame({ time: at(3, 10) });
  // The league is closed at this midnight, so the weekday has to move on without a window to
  // renew.
  await game.passTime(DAY);
  league().open();
  await game.settle();
  expect(league().selectWeek).toBe(4);
});

test('the open league tells of a match as soon as it is fought, and replays it', async () => {
  const game = await inLeague(at(3, 15));
  const { wfp } = league();
  // Runs from 15:00 to 16:01, past the second match of the day; the old tally of wins, losses and
  // draws must then be gone.
  await game.passTime(HOUR + MINUTE);
  await game.seesNo(new RegExp(wfp));
  await game.settle();
  await game.tap('查看详情', { nth: 1 });
  await game.view('FightUi');
});

test('only a match whose record is still kept offers its replay', async () => {
  await inLeague(at(5, 21));
  // Each match is judged by the first one of its day, so a day is kept or dropped as a whole. On
  // Friday that leaves Thursday and Friday.
  const kept = MATCHES.filter((match) => league().hasReplay(league().getInfoList(match.day)[0]!));
  expect([...new Set(kept.map(({ day }) => day))]).toEqual([4, 5]);
});

test('the last award can be claimed on Sunday evening, and the red dot doesn’t ask for ever', async () => {
  const game = await inLeague(at(7, 21));
  for (const match of MATCHES) {
    expect(league().hasAward(match)).toBe(true);
    league().getAward(getLS(match));
    await game.settle();
  }
  // Counted before `red`, which must not ask again: the number of fought matches is still the one
  // it last asked after.
  const asked = game.asked(21309).length;
  expect(league().red()).toBe(false);
  await game.settle();
  expect(game.asked(21309)).toHaveLength(asked);

  // A week later, the awards of the next week's matches can be claimed.
  getInstance('ViewControl').removePanel('RankMatchControl');
  // The next Sunday has the same number of fought matches. Only because the new week resets
  // `askedAfter` does the group count as not yet asked for.
  await game.passFrame(7 * DAY);
  await game.settle();
  // The first call may only send the request; the second one reads what has come.
  league().red();
  await game.settle();
  expect(league().red()).toBe(true);
});

test('a match that the player defended replays as it was fought, with him on the left, and names the recorded winner', async () => {
  const game = await inLeague(START);
  await game.tap('查看详情');
  await game.sees('比赛尚未开始');
  await game.tap('weekBtn2');
  await game.tap('查看详情', { nth: 1 });
  const service = getInstance('FightControl').getFightService(FightCMD.PAI_WEI_LIAN_SAI);
  for (const camp of [0, 1] as const) {
    expect(service.heroManager.getUserByCamp(camp)?.data.skills).not.toHaveLength(0);
    expect(service.heroManager.getHerosByCamp(camp, false)).toHaveLength(5);
  }
  const { userId, beUserId, niceName, beNiceName } = league().replayed!;
  // The record has the player as the defender, yet he stands on the left. The camps themselves
  // aren't exchanged: camp 0 is still the attacker's, as the next check shows.
  expect([service.heroManager.getUserOn(0).userId, beUserId]).toEqual([game.player.userId, game.player.userId]);
  expect(service.heroManager.getUserByCamp(0).userId).toBe(userId);
  await game.until(() => !service.isFighting, 'The fight never ends', 600_000);
  // `resultOf` tells the result from the player's side, and here he is the defender, so 1 has to
  // name `beNiceName`.
  await game.sees(`胜者：${league().resultOf(2) === 1 ? beNiceName : niceName}`);
  // Only the first two requests are compared, because a group reply with more results than before
  // asks for the records again.
  expect(game.asked(21304).slice(0, 2)).toEqual([{ daysAgo: 0 }, { daysAgo: 1 }]);
});

test('from the login on, nobody in the league’s line-up can be converted', async () => {
  const team = { formationId: 1, formationMsg: '1:503', saveTalisman: '' };
  // Hero 503 is put into the league's line-up on the server before the login; 104 stays out and
  // can be converted.
  const prepare = (player: Player) => void Object.assign(lineups(player), { [HeroDmblCMD.PAIWEILS]: team });
  const game = await enterGame({ prepare });
  const heroes = getInstance('HeroService');
  expect([503, 104].map((id) => heroes.getHeroTransform(heroes.getHeroDataById1(id)!))).toEqual([false, true]);
  // The login fetches the line-up by `fetchLineup`, which, unlike `getMsg`, doesn't go on to ask
  // for the recorded fights.
  expect([game.asked(21308).length, game.asked(21304)]).toEqual([1, []]);
});

test('the league saves its line-up by its own request, and the screen of all defences fetches it', async () => {
  const game = await inLeague(START);
  await game.tap('btnEmbattle');
  await game.tap(/保\s*存/);
  expect(game.asked(21302)).toMatchObject([{ type: 6 }]);
  expect(league().deployModel?.formationMsg).toContain('1:206');

  getInstance('ViewControl').removePanel('HeroDmblControl');
  expect((await game.view('RankMatchInfoUi')).other.figure.scaleX, 'faces the player').toBeLessThan(0);
  getInstance('ViewControl').removePanel('RankMatchControl');
  await game.passTime(DAY);
  // Changed on the server after the midnight fetch, so hero 306 can appear only if the screen of
  // all defences fetches anew.
  lineups(game.player)[HeroDmblCMD.PAIWEILS]!.formationMsg = '5:306';
  getInstance('HeroDefendLineupControl').setSelectId(HeroDmblCMD.PAIWEILS);
  await game.open('HeroDefendLineupControl');
  await game.sees(getInstance('HeroService').getHeroDataById1(306)!.getName());
});

test('the lead brings the main talismans into the league until the player saves others, or none', async () => {
  const game = await enterGame();
  const lead = getInstance('LeadActorService');
  const worn = async () => {
    await game.open('HeroDmblControl', leagueLineup);
    return lead.getDressSkillData().flatMap(({ talisId }) => talisId || []);
  };
  expect(await worn()).toEqual([1]);
  lead.temporaryBattle(1, 0, true);
  // Saving no talismans has to differ from never having saved: after the next login the main ones
  // must not come back.
  lead.saveSkill(LEAGUE_LINEUP);
  await game.settle();
  await game.logInAgain();
  expect(await worn()).toEqual([]);
});

test('who is in no group still sees himself', async () => {
  playServer();
  const game = await inLeague(START);
  const { own } = await game.view('RankMatchInfoUi');
  const { text } = own.facts;
  expect(text).toMatch(/战力:\d.*\n段位:白银\n/);
  // Hands the service an empty group directly, without a request. The player's own facts must not
  // depend on finding him among the members.
  league().getInfoCall({ teamNum: 0, teamUser: [], teamUserCyMsg: [], userFightMap: [], getAwardMsg: [] });
  // Replaces what follows the last colon, the tally, and expects the rest of the text to be
  // unchanged.
  expect([own.facts.text, own.vacant.visible]).toEqual([text.replace(/[^:]*$/, '0/0/0'), false]);
  await game.sees('轮空');
});

test('the standings of the group tell who rises when the next matches begin', async () => {
  const game = await inLeague(at(7, 21));
  await game.tap('btnGrouInfo');
  // Keeps the two-character texts that end in 级, which are the status words of the seven rows:
  // three rise, three stay and one falls.
  const words = game.texts(await game.view('RMGroupInfoUi')).filter((text) => /^.级$/.test(text));
  expect(words).toEqual(['晋级', '晋级', '晋级', '保级', '保级', '保级', '降级']);
  // From Sunday 21:00 to Monday 01:00, when the screen still names the old division; the new one
  // is there a day later, on Tuesday.
  await game.passTime(4 * HOUR);
  await game.open('RankMatchControl');
  await game.sees('您上赛季段位为:白银');
  await game.passTime(DAY);
  expect(league().userRankingDw).toBe(4);
});

test('the awards light the hub and yesterday’s replays come, also when the server refuses at first', async () => {
  const game = await enterGame({ time: at(7, 21) });
  for (const command of [21309, 21304]) game.refuseNext(command);
  await game.open('ChallengeControl');
  await game.passTime(3000);
  expect(league().red()).toBe(true);
  await game.tap('contest4');
  await game.passTime(3000);
  // The refused request for today's fights is sent once more, after the one for yesterday's.
  expect(game.asked(21304)).toEqual([{ daysAgo: 0 }, { daysAgo: 1 }, { daysAgo: 0 }]);
});
