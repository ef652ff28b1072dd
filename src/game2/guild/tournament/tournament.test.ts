/*
 * Plays the tournament as a player would, against a test server whose timetable can be shifted. A
 * test enters the game at a chosen moment, taps through the screens or calls the services
 * directly, lets time pass, and then compares what is shown, what was asked of the server and what
 * the services hold. The moments come from the timetable: each stage has 90 seconds of bets and
 * 270 seconds of fights, so three stages take 18 minutes.
 */
import { expect, test, vi } from 'vitest';
import { leaveGuild } from '../../../../standin/areas/guild/guilds.ts';
import {
  tournament as course,
  offeredIn,
  rankMapAt,
  startAt,
} from '../../../../standin/areas/guild/tournament/course.ts';
import { enterGame, type Game, playServer, reloadPage } from '../../../../test/support/enterGame.ts';
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { channel } from '../../../core/channel.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { duty } from '../../../game/guild/hall/duty.ts';
import { LineupEditor } from '../../../game/lineup/draft/LineupEditor.ts';
import { tournamentLineup } from './lineup.ts';

const [SPIN, SAVE, ADJUST, BET, BRACKET, TALISMANS, ZONE] = [33802, 33805, 33806, 33808, 33810, 33814, 33817] as const;
const LINE = 33815;
const SECOND = 1000;
/**
 * The amount goes behind it, so `${TOKEN}:9` in `has` gives nine tokens; several goods are joined
 * by #.
 */
const TOKEN = '243:5';

const tournament = () => getInstance2('GuildYanWuService');
const teams = () => tournament().teams;
/**
 * Reads the test server's ranking for the player's present time. A test that compares two moments
 * must therefore call it before the time passes and again afterwards.
 */
const namesOf = (game: Game, zone: number): string[] =>
  rankMapAt(game.player, zone, game.player.now).map(({ value }) => value.split(':')[0]!);

/** Enters the game `ms` after the first bets have opened. Without this, the veteran comes right when they open. */
const enterAfter = (ms: number): Promise<Game> =>
  enterGame({
    prepare(player) {
      // An earlier start puts the same clock later in the tournament. As the bets open 23 hours
      // after the start, 5 * MINUTE enters during the first fights, and -25 * HOUR enters two
      // hours before the start.
      course(player).start -= ms;
    },
  });

test('from the city to the best guilds, zone by zone', async () => {
  const game = await enterGame();
  await game.tap('x_guildZBS');
  const view = await game.view('GuildYanWu');
  expect(game.texts(view)).toEqual(expect.arrayContaining(namesOf(game, 1)));
  await game.tap('x_selectBtn');
  await game.tap('第2赛区');
  // Just one request for a zone: the player's own zone was shown without any.
  expect(game.asked(ZONE)).toEqual([{ areaId: 2 }]);
  expect(game.texts(view)).toEqual(expect.arrayContaining(['第2赛区', ...namesOf(game, 2)]));
  // The old leader must be gone, which shows that the list was replaced and not merely extended.
  expect(game.texts(view)).not.toContain(namesOf(game, 1)[0]);
});

test.each(['GuildYanWuService', 'GuildYanWu64Service'] as const)(
  'who comes back to %s from another window finds the zone that he left',
  async (screen) => {
    const game = await enterGame();
    await game.open(screen);
    await game.tap('x_selectBtn');
    await game.tap('第2赛区');
    // Opens two more panels and closes them in the opposite order, so that each one closed is the
    // one opened last.
    for (const other of ['GuildYanWu8Service', 'ChatControl'] as const) await game.open(other);
    for (const other of ['ChatControl', 'GuildYanWu8Service'] as const) {
      getInstance('ViewControl').removePanel(other);
      await game.settle();
    }
    const view = await game.view(screen === 'GuildYanWuService' ? 'GuildYanWu' : 'GuildYanWu64');
    expect(game.texts(view)).toContain('第2赛区');
    // The label alone could be right over the wrong ranking, so the names are checked as well.
    if (screen === 'GuildYanWuService') expect(game.texts(view)).toEqual(expect.arrayContaining(namesOf(game, 2)));
  },
);

test('before the first day, the clock runs to its beginning', async () => {
  const game = await enterAfter(-25 * HOUR);
  await game.open('GuildYanWuService');
  await game.sees('距演武开始：');
});

test('a bet is taken once, brings a token, and stands among the records', async () => {
  const game = await enterGame();
  await game.open('GuildYanWuJingCaiService');
  const tokens = game.holds(TOKEN);
  expect(tournament().yanWuRed()).toBe(true);
  await game.tap('x_leftBet');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Tries to bet on the other side as well. The button may no longer take a tap by now, so a
  // failed tap is ignored; what counts is the single request below.
  await game.tap('x_rightBet').catch(() => {});
  // Only now the server pushes the match to everybody.
  await game.passTime(5 * SECOND);
  expect([game.asked(BET).length, game.holds(TOKEN) - tokens, tournament().yanWuRed()]).toEqual([1, 1, false]);
  // Reads from the test server who will win the offered match, before the fights are over, to
  // compare with what the page shows later.
  const { winner, one } = offeredIn(game.player, startAt(game.player, game.player.now), 1);
  // The first stage ends 6 minutes after its bets open: 90 seconds of bets and 270 seconds of
  // fights.
  const isOver = startAt(game.player, game.player.now) + 23 * HOUR + 6 * MINUTE;
  await game.passTime(isOver - game.player.now + SECOND);
  expect(getInstance2('GuildYanWuJingCaiService').winner).toBe(winner);
  await game.passTime(5 * SECOND);
  // Five seconds later the winner has been cleared for the next match, on which the player has not
  // bet yet, so the red dot is back.
  expect([getInstance2('GuildYanWuJingCaiService').winner, tournament().yanWuRed()]).toEqual([0, true]);
  await game.seesNo('支持率：0%');
  await game.tap('竞猜记录');
  await game.sees('六十四强赛');
  // A record names sides and not guild ids. The bet was on the left, which is side 1, and the
  // guild `one` stands there, so any other winner is side 2.
  expect(getInstance2('GuildYanWuJingCaiService').guessinglList[0]).toMatchObject({
    scheduleNum: 1,
    backed: 1,
    winner: winner === one ? 1 : 2,
  });
});

test('whoever has bet is not called again after a new login', async () => {
  const game = await enterGame();
  await game.open('GuildkControl');
  const { x_dojoRed } = await game.view('GuildUi');
  expect(x_dojoRed.visible).toBe(true);
  const bets = () => getInstance2('GuildYanWuJingCaiService');
  // Bets through the service without the betting screen, so the dot in the guild's view has to
  // follow the service's news.
  bets().bet(bets().schools[1]!.schoolId);
  await game.settle();
  expect(x_dojoRed.visible).toBe(false);
  await game.logInAgain();
  // The number of requests shows that the dot stays off because of the first bet, and not because
  // a second one was sent.
  expect([game.asked(BET).length, tournament().yanWuRed()]).toEqual([1, false]);
});

test('the guild battle lies one tap away, and its season stays on the screen', async () => {
  const game = await enterGame();
  await game.open('GuildYanWuService');
  await game.tap('x_btn');
  // Looks for the view only after a second, so that one which opens and closes again at once would
  // fail.
  await game.passTime(SECOND);
  await game.view('GuildBattle');
});

test('whoever is removed from his guild is led out of the tournament', async () => {
  const game = await enterGame();
  // Opens several panels and then a pop-up over them, so that leaving the guild has to clear a
  // whole stack and not just the top screen.
  for (const screen of ['GuildYanWuService', 'GuildYanWuJingCaiService', 'GuildYanWu64Service'] as const) {
    await game.open(screen);
  }
  await game.show(makeView('GuildYanWuSet'));
  // The player loses the guild on the server's side first. The push comes second, so whatever the
  // page asks for in response is already answered for a player without a guild.
  leaveGuild(game.player);
  game.player.push(888982, {});
  await game.view('MainCityUi');
  await game.seesNo('我的阵容');
  expect(tournament().isCanOpen()).toBe(false);
  // The button in the city stays, and tells a player without a guild to join one.
  await game.tap('x_guildZBS');
  await game.sees('请先加入公会');
});

test.each([
  ['from another guild', () => {}],
  ['without a guild so far', leaveGuild],
])('whoever founds a guild, %s, sees the tournament as on a fresh page', async (_, prepare) => {
  const game = await enterGame({ has: '1:1:5000', prepare });
  // Only the first case still has a guild to leave here; in the second, the player left it before
  // entering.
  if (getInstance('UserDataModel').association) getInstance('GuildHallService').getout();
  await game.settle();
  getInstance('GuildService').found('云外天', '云', 1);
  await game.settle();
  const shown = () => [tournament().yanWuRed(), tournament().rank, tournament().rankMap] as const;
  const [isRed, rank, ranking] = shown();
  // Ranks count from 1 and the list from 0, so the new guild stands at rank - 1.
  expect([isRed, ranking[rank - 1]?.name]).toEqual([true, '云外天']);
  await reloadPage(game);
  // After the reload the page has to build its data anew, so equal values show that nothing of the
  // former guild, or of having none, was left behind.
  expect(shown()).toEqual([isRed, rank, ranking]);
});

test.each([
  [85, 1],
  [90, 0],
])('%s seconds after the bets have opened, a bet is sent %s times', async (seconds, times) => {
  // Enters 81 or 86 seconds after the opening, which leaves 9 or 4 of the 90 seconds for bets.
  // Only the first is enough for the bet to go out.
  const game = await enterAfter(seconds * SECOND - 4000);
  await game.open('GuildYanWuJingCaiService');
  const [school] = getInstance2('GuildYanWuJingCaiService').schools;
  // Calls the service directly, so the late bet must be stopped there and not just by a button.
  getInstance2('GuildYanWuJingCaiService').bet(school!.schoolId);
  await game.settle();
  expect(game.asked(BET)).toHaveLength(times);
});

test('each post in the guild sees its own awards', async () => {
  await enterGame();
  const hall = getInstance('GuildHallService');
  // Keeps the real post, because the loop overwrites it on the service; it is put back before the
  // check.
  const { duty: own } = hall;
  const types = [duty.leader, duty.deputy, duty.elite, duty.member].map((post) => {
    hall.duty = post;
    // The set reduces the rows to their different types. A single entry thus proves that no award
    // of another post is among them; elite and member share type 3.
    return [
      ...new Set(
        tournament()
          .getRankAwardArr()
          .map((row) => row.type),
      ),
    ];
  });
  hall.duty = own;
  expect(types).toEqual([[1], [2], [3], [3]]);
});

test('a line that a player sends runs across the screen', async () => {
  playServer();
  const game = await enterGame();
  await game.open('GuildYanWuJingCaiService');
  await game.tap('发弹幕');
  const { x_input } = await game.view('GuildYanWuDM');
  x_input.text = '演武加油';
  // Makes the word check fail once. The line must then neither be sent nor vanish from the input,
  // so that the player can correct it.
  vi.spyOn(channel.texts, 'wordsVerify').mockImplementationOnce((text, done) => done(text, false));
  await game.tap('x_sendBtn');
  await game.sees(/不能使用的词语/);
  expect([game.asked(LINE), x_input.text]).toEqual([[], '演武加油']);
  // The second refusal comes from the server. The text is not typed again before the next try, so
  // it must have been kept.
  game.refuseNext(LINE);
  await game.tap('x_sendBtn');
  await game.tap('发弹幕');
  await game.tap('x_sendBtn');
  const line = await game.sees('演武加油');
  // Copied before time passes, because the line's own x changes as it runs to the left.
  const { x } = line;
  await game.passTime(SECOND);
  expect(line.x).toBeLessThan(x);
});

/** Replays a fight of the match that was won for this seat, until the bracket shows again. */
async function seeFightFor(game: Game, seat: number): Promise<void> {
  // The seat's button opens a pop-up with the fights of that match, and the button tapped next
  // starts one of them.
  await game.tap(`x_video${seat}`);
  await game.tap('x_video');
  const battle = getInstance('FightControl').getFightService(FightCMD.GUILDYANWURECORD);
  // Skipping has to wait until the battle has begun on the screen.
  await game.until(() => battle.uiIsStart, 'No fight begins');
  battle.jumpOver();
  await game.sees(/^胜者/);
  await game.tap('确定');
  // The pop-up with the fights comes back first, so it has to be closed before the bracket can be
  // checked.
  await game.view('GuildYanWuLx');
  await game.closePopUp();
}

test('the bracket fills up with the winners of each stage, whose fights can be seen again', async () => {
  // Five minutes after the opening, the first stage is still being fought, with one minute to go.
  const game = await enterAfter(5 * MINUTE);
  await game.open('GuildYanWuJingCaiService');
  await game.tap('六十四强');
  const bracket = getInstance2('GuildYanWu64Service');
  // Seats 1 to 8 are the group's entrants; winners are added behind them.
  expect(bracket.getInfoByZu()).toHaveLength(8);
  await game.tap('三 组');
  await game.passTime(MINUTE);
  // Once the stage is over, the four winners take seats 9 to 12. The bracket was asked for just
  // once, so neither the change of group nor the new winners needed that request again.
  expect([
    bracket
      .getInfoByZu()
      .map(({ zu }) => zu)
      .slice(8),
    game.asked(BRACKET).length,
  ]).toEqual([[9, 10, 11, 12], 1]);
  await seeFightFor(game, 10);
  await game.view('GuildYanWu64');
  // The chosen group must survive the replay, although the bracket was left for the battle.
  expect(bracket.zu).toBe(3);
});

test('the bracket calls no place vacant before it has come', async () => {
  const game = await enterAfter(5 * MINUTE);
  // The slow answer leaves the page open without data for a while. In that time a missing guild
  // means unknown, not vacant.
  game.network.lag = 1000;
  await game.open('GuildYanWu64Service');
  expect(game.texts()).not.toContain('虚位以待');
  await game.sees('虚位以待');
});

test('an open bracket makes way for that of the next tournament', async () => {
  // Six days after the first bets is one hour short of a full week since the start. The hour and
  // the minute that pass below lead into the next tournament, whose bracket is still empty.
  const game = await enterAfter(6 * DAY);
  await game.open('GuildYanWu64Service');
  await game.seesNo('虚位以待');
  await game.passTime(HOUR + MINUTE);
  await game.sees('虚位以待');
});

test("another zone's bracket goes on too, and shows again after a replay", async () => {
  const game = await enterAfter(5 * MINUTE);
  const bracket = getInstance2('GuildYanWu64Service');
  const seats = () => bracket.getInfoByZu().map(({ zu }) => zu);
  const first = () => bracket.getInfoByZu()[0]?.name;
  await game.open('GuildYanWu64Service');
  // Remembers the first guild of the own zone, to prove below that the other zone's bracket really
  // took its place.
  const own = first();
  await game.tap('x_selectBtn');
  await game.tap('第2赛区');
  await game.settle();
  const other = first();
  expect([other === own, seats().length]).toEqual([false, 8]);
  await game.passTime(MINUTE);
  // The winners must come in for the zone on display too, not just for the player's own.
  expect(seats().slice(8)).toEqual([9, 10, 11, 12]);
  await seeFightFor(game, 9);
  expect(game.texts(await game.view('GuildYanWu64'))).toContain('第2赛区');
  expect(first()).toBe(other);
});

test('who waits for the last eight sees them as soon as all groups are over', async () => {
  // One minute before the third stage ends: the groups are not decided yet, so there are no
  // entrants.
  const game = await enterAfter(17 * MINUTE);
  await game.open('GuildYanWu8Service');
  const entrants = () => getInstance2('GuildYanWu8Service').getInfoByZu().length;
  expect(entrants()).toBe(0);
  await game.passTime(MINUTE);
  expect(entrants()).toBe(8);
});

test('the last eight play on the third day, until one has won', async () => {
  // The first bets open after 23 hours, so 24 hours more is the moment when the bets on the last
  // eight open, 47 hours after the start.
  const game = await enterAfter(24 * HOUR);
  // The last eight's bracket also comes if the player opens it while that of the groups is still on its way.
  getInstance('ViewControl').addPanel('GuildYanWu64Service');
  await game.open('GuildYanWu8Service');
  // Taken before the fights, because the ranking changes with their results.
  const before = namesOf(game, 1);
  expect(getInstance2('GuildYanWu8Service').getInfoByZu()).toHaveLength(8);
  // One minute more than the three stages need, so the final is over.
  await game.passTime(19 * MINUTE);
  const seats = getInstance2('GuildYanWu8Service').getInfoByZu();
  // Eight entrants, four and two winners and the champion make 8 + 4 + 2 + 1 = 15 seats; the last
  // one, at index 14, is the champion's.
  expect(seats.map(({ zu }) => zu)).toEqual(Array.from({ length: 15 }, (_, i) => i + 1));
  expect(tournament().rankMap[0]!.name).toBe(seats[14]!.name);
  expect(namesOf(game, 1)).not.toEqual(before);
  await game.show(makeView('GuildYanWuJC'));
  await game.sees('总决赛');
  await game.sees('半决赛');
});

test('teams change places, and up to three are hidden', async () => {
  const game = await enterGame();
  await game.show(makeView('GuildYanWuSet'));
  const before = teams().list.map(({ userId }) => userId);
  await game.tap('x_swapBtn');
  await game.tap('换到此处', { nth: 0 });
  expect(teams().list.map(({ userId }) => userId)).toEqual([before[1], before[0], ...before.slice(2)]);
  // Calling it again for a hidden team shows that team. Teams 1 to 3 get hidden, 4 is turned down
  // because three are hidden already, and the second 3 shows that team again.
  for (const number of [1, 2, 3, 4, 3]) {
    teams().conceal(number);
    await game.settle();
  }
  expect(
    teams()
      .list.map(({ state }) => state)
      .slice(0, 4),
  ).toEqual([1, 1, 0, 0]);
  // One request for the swap and four for hiding or showing; the attempt on team 4 sent none.
  expect(game.asked(ADJUST)).toHaveLength(5);
  const known = teams().list;
  // Loads the teams again, to compare the page's own changes with what the server has stored.
  teams().getMsg();
  await game.settle();
  expect(teams().list).toEqual(known);
});

test('a line-up is saved with its talismans, and none of them is a choice too', async () => {
  const game = await enterGame();
  await game.show(makeView('GuildYanWuSet'));
  await game.tap('我的阵容');
  await game.tap('x_fightExplain');
  await game.view('FightExplain');
  await game.closePopUp();
  await game.tap('x_btnBattle');
  await game.tap('x_btnSave');
  expect(game.asked(SAVE)).toHaveLength(1);
  expect(game.asked(TALISMANS)).toEqual([{ saveTalisman: '' }]);
  expect(teams().deployModel?.formationMsg.split('#')).toHaveLength(5);
  // The pool is sorted by heroLvSort, so its last hero would normally be the last one offered.
  const [weakest] = tournamentLineup.pool().toReversed();
  await teams().save({ formationId: 1, formationMsg: `1:${weakest!.heroId}` });
  // The saved hero comes first in the editor in spite of his place in the pool.
  expect(new LineupEditor(tournamentLineup).getHeroData('race', 0)[0]).toBe(weakest);
  // The second value must replace the first, so it may not be skipped as if nothing had been
  // chosen.
  for (const set of ['1:1:90011', '']) {
    await teams().saveSkill(set);
    expect(teams().deployModel?.saveTalisman).toBe(set);
  }
});

test.each([
  [9, 0],
  [10, 1],
])('with %s tokens, ten spins are asked for %s times', async (tokens, times) => {
  const game = await enterGame({ has: `${TOKEN}:${tokens}` });
  await game.show(makeView('GuildYanWuZP'));
  await game.tap('抽取十次');
  // With too few tokens, the page itself holds the request back.
  expect(game.asked(SPIN)).toHaveLength(times);
});

test('whoever lacks tokens is offered some', async () => {
  const game = await enterGame({ has: `${TOKEN}:0#1:1:250` });
  await game.show(makeView('GuildYanWuZP'));
  await game.tap('抽取一次');
  await game.tap('最大');
  await game.tap('确定');
  await game.closePopUp();
  const { x_num, x_costNum } = await game.view('GuildYanWuZP');
  // The 2 and 50 fit two tokens bought at 100 each out of 250. Buying them does not go on to spin:
  // no request was sent.
  expect([game.asked(SPIN), x_num.text, x_costNum.text]).toEqual([[], '2', '50']);
});

test('a spin is paid and won at once, also when the player leaves before the wheel stops', async () => {
  const game = await enterGame({ has: `${TOKEN}:2` });
  await game.show(makeView('GuildYanWuZP'));
  await game.tap('抽取一次');
  // Checked before the prize appears, so the token is gone while the wheel still turns.
  expect(game.holds(TOKEN)).toBe(1);
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('抽取一次');
  // Closes the wheel during the spin; the prize must be shown all the same.
  await game.closePopUp();
  await game.sees('恭喜获得');
});
