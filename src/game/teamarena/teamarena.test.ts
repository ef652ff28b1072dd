/*
 * Plays the team arena through its screens and services against a simulated server. The tests
 * enter a game, often after changing the player's record on the server, then tap, let time pass or
 * push a message, and compare the screens, the client's services and the requests sent. What
 * teamArena(player) returns is the server's side, while getInstance gives the client's. A change
 * to the server's record alone stays unknown to the client until a push or an answer tells it, and
 * many tests rest on that gap.
 */
import { expect, test, vi } from 'vitest';
import { DAY, HOUR, type Player } from '../../../standin/area.ts';
import { support } from '../../../standin/areas/collection/support.ts';
import { lineups } from '../../../standin/areas/lineup/lineups.ts';
import { HELPER, loners, type OwnTeam, teamArena, triesOf } from '../../../standin/areas/teamarena/team.ts';
import { allComes, comeIn, enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { digitalConversion } from '../../core/numberFormats.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { FightBuilder } from '../battle/sides.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { startOfWeek } from '../common/phases.ts';
import type { ChatListUI } from '../social/chat/ChatListUI.ts';
import { Bullets } from './chat/Bullets.ts';
import { hallTab, operation, reply, side } from './hall/TeamArenaHallService.ts';
import { TEAM_LINEUP } from './lineups.ts';

/**
 * The numbers of the requests that the tests count, refuse, lose or delay. They have to match what
 * the client sends, or a check for an empty list would pass without proving anything.
 */
const INFO = 33610;
const BUY = 33611;
const CREATE = 33612;
const ADJUST = 33613;
const HALL = 33614;
const TALISMANS = 33615;
const ANSWER = 33618;
const MATCH = 33620;
const SORT = 33622;
const FIGHT = 33623;
const REPORT = 33624;

/** A rest day of the second week. */
const THURSDAY = START + DAY;

/**
 * Both look the service up at each call, so no test holds on to one from an earlier game.
 */
const team = () => getInstance('TeamArenaService');
const fighting = () => getInstance('FightControl').getFightService(FightCMD.TEAMARENA);

/**
 * The first parameter of enterGame may be left out, so NonNullable takes undefined away and its
 * fields can be named, as in SetUp['prepare'].
 */
type SetUp = NonNullable<Parameters<typeof enterGame>[0]>;
/**
 * Enters by way of the challenge list, as a player would, and settles before it returns. Tests
 * about the time before the first answers have come can't use it and walk the same way themselves.
 */
async function atTheArena(setUp: SetUp = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await game.open('ChallengeControl');
  await game.scrollTo('contest7');
  await game.tap('contest7');
  await game.view('TeamArenaUi');
  await game.settle();
  return game;
}
/** Puts the player into the season that runs at the usual start of tests. */
const inThisSeason: SetUp['prepare'] = (player) => {
  // START is a Wednesday in the second week of its season, so seven days before the beginning of
  // its week is where the season began.
  teamArena(player).since = startOfWeek(START) - 7 * DAY;
};
const withoutTeam: SetUp['prepare'] = (player) => {
  teamArena(player).team = undefined;
};
/** How many support skills the player's side gets in a fight that begins now. */
const supportSkills = (): number =>
  new FightBuilder(FightCMD.TEAMARENA).setup({ units: [], leads: [{}, {}] }, 1).supportSkills?.length ?? 0;

/**
 * Skips through the fights of the running match, one after another. The callback runs before the
 * jump to the end, while the fight's data can still be read. It isn't told which fight it sees, so
 * callers go by the order of the calls.
 */
async function fightOut(game: Game, watch = () => {}): Promise<void> {
  while (team().match.series.isRunning) {
    // The second condition ends the wait if the match is over before another fight begins. Without
    // it the wait would fail with "No fight begins".
    await game.until(() => fighting().uiIsStart || !team().match.series.isRunning, 'No fight begins');
    watch();
    fighting().jumpOver();
    // Lets the end of this fight be dealt with before the loop asks again whether the match is
    // still running.
    await game.settle();
  }
}

/** Plays a match against a drawn opponent, after the first two members have changed places. */
async function playMatch(game: Game, watch?: () => void) {
  await game.tap('x_fight');
  // Read before the swap, so it holds the old order. Members a, b, c are returned as a, b, c,
  // though they fight as b, a, c.
  const order = team().match.tempFightMyTeam!.myTeam.teamMember.map(({ userId }) => userId);
  await game.tap('x_swap1');
  await game.tap('x_start');
  await fightOut(game, watch);
  // Waits for the result, so that the reports are complete when they are collected below.
  await game.sees('队伍积分');
  return { order, fights: game.asked(REPORT) };
}

test('in the highest rank there is no next one to count to', async () => {
  // With 9999 points the team is in the last rank, for which danAfter returns the same rank and
  // danProgress a need of 0. The screen has to show words instead of a count that ends in "/0".
  const game = await atTheArena({ prepare: (player) => Object.assign(teamArena(player).team!, { points: 9999 }) });
  await game.sees('最高段位');
  await game.seesNo(/\/0$/);
});

test('a match is drawn, ordered and fought out', async () => {
  const game = await atTheArena();
  const { order, fights } = await playMatch(game);
  // Each entry is a place, counted from 1, and a user id. Members a, b, c give "1:b#2:a#3:c" after
  // the first two have changed places.
  expect(game.asked(SORT)).toEqual([{ parameter: `1:${order[1]}#2:${order[0]}#3:${order[2]}` }]);
  const { marks } = team().match.series;
  // A match may end before its third fight, so the expected numbers are cut to as many as were
  // reported: two reports have to be 1 and 2.
  expect(fights.map(({ type }) => type)).toEqual([1, 2, 3].slice(0, fights.length));
  // The winner of a team mate's fight is the team mate, and not the player.
  const fought = [order[1], order[0], order[2]];
  // Compares two lists of booleans: the reported winner is our fighter at exactly those places
  // that the client has marked as won.
  expect(fights.map(({ winUserId }, i) => winUserId === fought[i])).toEqual(fights.map((_, i) => marks[i] === 'won'));
  // One of the day's three challenges is spent, however many fights the match took.
  expect(team().usableCount).toBe(2);
});

// The player is the first member, so the swap in playMatch gives him the second fight. That is why
// index 1 is his in both lists.
test('in his own fight of a match the player has his support hero’s skills, and his lead as elsewhere', async () => {
  const game = await atTheArena({ prepare: (player) => void Object.assign(support(player), { lv: 4 }) });
  const skills: boolean[] = [];
  const leads: number[] = [];
  // Has to be read while each fight is running, because the skills and the lead depend on who is
  // fighting at that moment.
  await playMatch(game, () => {
    skills.push(supportSkills() > 0);
    leads.push(fighting().heroManager.userInfo[0].data.atk);
  });
  // Only two entries are compared, since it depends on the match whether a third fight follows.
  expect(skills.slice(0, 2), 'a team mate fights without them').toEqual([false, true]);
  expect(leads[1]).toBeCloseTo(getInstance('LeadActorService').atk);
});

test('the replay of a match’s last fight is that fight', async () => {
  const game = await atTheArena();
  const { fights } = await playMatch(game);
  const told = (type: number) => getInstance('OfficePostWarReportService').warReportData(type);
  // Taken before the replay starts, so that the comparison at the end is with the real fight.
  const lastFight = told(FightCMD.TEAMARENA);
  await game.closePopUp();
  await game.tap('x_zhanbao');
  await game.tap('x_look');
  // The buttons are counted from 0, so after two reported fights the last one is number 1.
  await game.tap('回放', { nth: fights.length - 1 });
  const replay = getInstance('FightControl').getFightService(FightCMD.TEAMARENA_RECORD);
  await game.until(() => replay.uiIsStart, 'The replay never begins');
  replay.jumpOver();
  await game.settle();
  // The replay runs under a fight type of its own. Its report is read only after the jump to the
  // end, when the whole fight has been worked out.
  expect(told(FightCMD.TEAMARENA_RECORD)).toEqual(lastFight);
});

test('a match pop-up that was closed opens again, also after a new login, and draws nobody else', async () => {
  const game = await atTheArena();
  await game.tap('x_fight');
  // The opponent's name identifies the match: seeing it again after closing, and after the login,
  // shows that the same one was kept.
  const rival = team().match.tempFightMyTeam!.enemyTeam.teamName;
  await game.closePopUp();
  await game.tap('x_fight');
  await game.sees(rival);
  await game.logInAgain();
  await game.open('TeamArenaControl');
  await game.sees(rival);
  expect(game.asked(MATCH).map(({ type }) => type)).toEqual([1, 2]);
});

// The server keeps the order of the members, and counts the victories by it.
test.each<[string, (game: Game) => Promise<void>]>([
  ['after a new login', (game) => game.logInAgain().then(() => game.open('TeamArenaControl'))],
  ['when the match is looked at again', (game) => game.tap('x_refresh')],
  [
    'when another member has joined meanwhile',
    async (game) => {
      // The team grows on the server while the match is waiting, and the push tells the client to
      // look again. The count below is that of the team, not of those who were drawn for the
      // match.
      teamArena(game.player).team!.members.push(loners[3]!.userId);
      game.player.push(33631, { type: 1 });
      await game.settle();
      await game.tap('x_refresh');
      await game.tap('x_swap1');
      expect(team().getMyTeamPlayerNum()).toBe(3);
    },
  ],
  [
    'when a team mate has changed the order meanwhile',
    async (game) => {
      // No push follows, so the client can learn of the new order only from the answer to a
      // request of its own.
      teamArena(game.player).match!.own.reverse();
    },
  ],
])('a match is fought in the order that the server keeps, %s', async (_, interrupt) => {
  const game = await atTheArena();
  await game.tap('x_fight');
  await game.tap('x_swap2');
  await interrupt(game);
  // Read after the interruption, because that may have replaced or reversed the list that counts.
  const { own } = teamArena(game.player).match!;
  await game.tap('x_lineups');
  // The line-ups have to stand in the server's order already before the start, or the player would
  // see other pairs than those that fight.
  expect(team().match.tempZhenRong.map(({ leftId }) => leftId)).toEqual(own);
  await game.closePopUp();
  await game.tap('x_start');
  await fightOut(game);
  const { wins } = teamArena(game.player).fought[0]!;
  // The server's list of victories may be shorter than the marks, so only as many marks are
  // compared as there are victories or defeats on record.
  expect(team().match.series.marks.slice(0, wins.length)).toEqual(wins.map((isWon) => (isWon ? 'won' : 'lost')));
});

test('a refused match can be asked for again, and a failed report leaves the match to be fought anew', async () => {
  const game = await atTheArena();
  // The refusal holds for one request, so the second tap gets its match.
  game.refuseNext(MATCH, '没有对手');
  await game.tap('x_fight');
  await game.sees('没有对手');
  await game.tap('x_fight');
  game.refuseNext(REPORT, '结算失败');
  await game.tap('x_start');
  await fightOut(game);
  await game.sees('结算失败');
  // After the failed report the match still counts as open, which lets it be entered again below.
  expect(team().is_can).toBe(true);
  await game.closePopUp();
  // Goes back into the open match directly, without a tap on the button that looks for one.
  team().match.enter();
  // If a fight doesn't begin, the button can be tapped again.
  game.refuseNext(FIGHT, '请稍后再试');
  await game.tap('x_start');
  await game.sees('请稍后再试');
  await game.tap('x_start');
  await fightOut(game);
  await game.sees('队伍积分');
});

test('a lost match tells its points on the pop-up, not above it', async () => {
  const game = await atTheArena();
  const result = { points: [1320, 1305], rank: [20, 21] };
  // Built by hand from a result, as a real match could also be won. The numbers before and after
  // are shown with an arrow, here 1320 and 1305.
  const lost = makeView('LoseUi', result, FightCMD.TEAMARENA, false);
  await game.show(lost);
  await game.sees('队伍积分：1320 → 1305');
  // A greater y lies further down, so the lines stand below the button and within the pop-up.
  expect(lost.x_lines.y).toBeGreaterThan(lost.shujuBtn.y);
});

test('the pop-up of a match that a team mate has fought closes', async () => {
  const game = await atTheArena();
  await game.tap('x_fight');
  // Removes the match on the server without a push. The client still shows it, and finds out only
  // when it tries to start.
  teamArena(game.player).match = undefined;
  await game.tap('x_start');
  await game.seesNo('对战匹配');
  expect(team().is_can).toBe(false);
});

test('the pop-ups of a match close for whoever is moved out', async () => {
  const game = await atTheArena();
  await game.tap('x_fight');
  await game.sees('对战匹配');
  await game.tap('x_lineups');
  const lineups = await game.view('TeamArenaFight');
  // The server's record has to change before the push, because the client asks for its team when
  // it hears of a change and would otherwise be told the old one.
  teamArena(game.player).team = undefined;
  game.player.push(33631, { type: 3 });
  await game.seesNo('对战匹配');
  // The line-ups lie on top of the match, so both windows have to go, not just the upper one.
  expect(lineups.destroyed).toBe(true);
});

test('a player founds a team, lets others in and dissolves it', async () => {
  const game = await atTheArena({ prepare: withoutTeam });
  // Called on the service directly, while the player has no team, to get the refusal in words.
  getInstance('TeamArenaHallService').hallOperation(operation.invite, 1);
  await game.sees('创建队伍后才能邀请玩家');
  await game.tap('x_create');
  (await game.view('TeamArenaCreateteam')).x_input.text = '踏浪行';
  await game.tap('x_btn');
  await game.sees('踏浪行');
  // The request carries nothing but the name, and the founder is the captain without a further
  // step.
  expect([game.asked(CREATE), team().isCaptain()]).toEqual([[{ teamName: '踏浪行' }], true]);
  await game.tap('x_zuduidating');
  await game.tap('x_ask');
  await game.sees('邀请已发送');
  await game.tap('x_btn3');
  await game.tap('x_yes');
  await game.closePopUp();
  // The founder and the applicant whom he has let in.
  expect(team().getMyTeamPlayerNum()).toBe(2);
  await game.tap('x_leave');
  await game.tap('确定');
  await game.sees('尚未加入队伍，快去寻找队友');
  expect(team().hasTeam).toBe(false);
});

test('an invitation leads into a team, whose members come in their order', async () => {
  const game = await atTheArena({ prepare: withoutTeam });
  await game.tap('x_zuduidating');
  await game.tap('x_btn3');
  await game.tap('x_yes');
  await game.closePopUp();
  // The invitation is answered with the id of the team that sent it, and not with that of a
  // player.
  expect(game.asked(ANSWER)).toEqual([{ type: 1, format: 1, soleId: 'trio20' }]);
  const { user_id: userId } = getInstance('UserDataModel');
  const title = getInstance('LeadingTitleService').getTitleId();
  // The player comes last although membersOf puts his own entry first: the server's order decides.
  // The check that his title is above 0 keeps the comparison from passing with the 0 of a free
  // place.
  expect([team().myTeam.teamMember.at(-1), title > 0]).toMatchObject([{ userId, title }, true]);
  await game.tap('x_xiugai');
  await game.sees('只有队长可以操作');
});

test('the player fights for his team with the line-up that he has saved for it', async () => {
  const game = await atTheArena();
  await game.tap('x_buzhen');
  await game.tap('一键上阵');
  await game.passTime(1000);
  await game.tap('保 存');
  getInstance('LeadActorService').saveSkill(TEAM_LINEUP);
  await game.settle();
  // What the server has stored is the measure for both the request and the client's model below.
  const { formationMsg, saveTalisman } = lineups(game.player)[HeroDmblCMD.HEROFJZDJJC]!;
  expect(game.asked(TALISMANS)).toEqual([{ saveTalisman }]);
  expect(team().deployModel).toMatchObject({ formationMsg, saveTalisman });
  await game.open('TeamArenaControl');
  await game.tap('x_fight');
  await game.tap('x_lineups');
  // The player is the first member, so entry 0 is his. His heroes are written as place and hero
  // joined by a colon, like the stored text, and have to come in the same order too.
  const places = team().match.tempZhenRong[0]!.leftModel.list.map(({ place, heroId }) => `${place}:${heroId}`);
  expect(places.join('#')).toBe(formationMsg);
});

/**
 * The position of a player who taps the button: the challenges he has left, whether somebody else
 * is captain, and whether that captain lets members look for matches.
 */
interface Seeker {
  left: number;
  isMember?: boolean;
  isOpen?: boolean;
}
test.each<[string, Seeker, number]>([
  ['the captain with a challenge left', { left: 1 }, 1],
  ['the captain without one', { left: 0 }, 0],
  ['a member whom the captain lets', { left: 1, isMember: true, isOpen: true }, 1],
  ['a member whom he does not', { left: 1, isMember: true }, 0],
])('%s looks for a match', async (_, { left, isMember = false, isOpen = false }, times) => {
  const game = await atTheArena({
    prepare(player) {
      triesOf(player).left = left;
      const own = teamArena(player).team!;
      // Number turns the flag into an index: false gives 0, which makes the player the captain,
      // and true gives 1, the second member.
      Object.assign(own, { isOpen, captain: own.members[Number(isMember)] });
    },
  });
  await game.tap('x_fight');
  // The requests are counted, so a button that merely shows a message would give 0 here.
  expect(game.asked(MATCH)).toHaveLength(times);
});

test('the hall asks for one list at a time, finds exact names only, and lets nobody into a full team', async () => {
  const game = await atTheArena({ prepare: (player) => void teamArena(player).team!.members.push(HELPER.userId) });
  // The first list gets no answer at all, so the hall is still waiting when the next tab is
  // tapped.
  game.loseNext(HALL);
  await game.tap('x_zuduidating');
  await game.tap('x_btn2');
  // The applications are asked for as well, on their own account, and so are left out of the
  // count.
  expect(game.asked(HALL).filter(({ type }) => type !== hallTab.applications)).toHaveLength(1);
  // Long enough for the hall to give up waiting for the lost list and to ask again.
  await game.passTime(11_000);
  await game.tap('x_btn3');
  await game.tap('x_yes');
  await game.sees('队伍成员已满');
  // The client itself turns the applicant away, as no answer goes out to the server.
  expect(game.asked(ANSWER)).toEqual([]);
  await game.tap('x_btn1');
  const hall = getInstance('TeamArenaHallService');
  const { name } = loners[0]!;
  // The whole name finds one player, and the same name without its first character finds none.
  expect([name, name.slice(1)].map((it) => hall.sousuo(it, 1)?.length)).toEqual([1, 0]);
});

test('after a list that was refused, the next one can be asked for at once', async () => {
  const game = await atTheArena();
  await game.tap('x_zuduidating');
  // A refusal is an answer, unlike a lost request, so it ends the wait and no time has to pass
  // before the next tap.
  game.refuseNext(HALL);
  await game.tap('x_btn2');
  await game.sees('操作失败');
  await game.tap('x_btn1');
  await game.seesNo('操作过快，请稍后再试');
  expect(game.asked(HALL).at(-1)).toEqual({ type: hallTab.players });
});

test("a dot leads to whoever waits for an answer, and looking for him is in nobody's way", async () => {
  // Enters without atTheArena, which would settle and so let the requests be answered before the
  // tap that matters here.
  const game = await enterGame();
  await comeIn(game, 200);
  await game.open('ChallengeControl');
  await allComes(game);
  // The dot is due before the arena itself has been opened, so that the player is led there.
  expect(getInstance('TeamArenaHallService').redHandler()).toBe(true);
  await game.scrollTo('contest7');
  await game.tap('contest7');
  const { x_hallRed: dot } = await game.view('TeamArenaUi');
  // Tapped at once, while the arena's own requests are still unanswered.
  await game.tap('x_zuduidating');
  const { x_btnRed3: tabDot, x_list: players } = await game.view('TeamArenaHall');
  await allComes(game);
  await game.seesNo('操作过快，请稍后再试');
  expect([dot.visible, tabDot.visible, players.content.children.length > 0]).toEqual([true, true, true]);
  await game.tap('x_btn3');
  await game.tap('x_yes');
  await allComes(game);
  // The answer to the applicant clears the dot on the arena's screen as well as the one on the
  // tab.
  expect([dot.visible, tabDot.visible]).toEqual([false, false]);
});

// Each change takes away one condition for the dot: the right to decide, by making the helper
// captain, or the free place, by adding him as the third member.
test.each([
  ['a member who decides nothing', (own: OwnTeam) => Object.assign(own, { captain: HELPER.userId })],
  ['a captain whose team is full', ({ members }: OwnTeam) => members.push(HELPER.userId)],
])('%s has no dot for an applicant', async (_who, change) => {
  await atTheArena({ prepare: (player) => void change(teamArena(player).team!) });
  expect(getInstance('TeamArenaHallService').redHandler()).toBe(false);
});

test('whoever answers an applicant stays where he is in the list', async () => {
  const game = await atTheArena({
    prepare(player) {
      // Fifteen applicants make the list long enough to be scrolled to 500.
      teamArena(player).applications = loners.slice(0, 15).map(({ userId }) => userId);
    },
  });
  await game.tap('x_zuduidating');
  await game.tap('x_btn3');
  const { vScrollBar } = (await game.view('TeamArenaHall')).x_panel;
  vScrollBar.value = 500;
  getInstance('TeamArenaHallService').hallTeamOperation(reply.refuse, side.player, loners[0]!.userId);
  await game.settle();
  // The list is one shorter after the answer, and building it anew must not move it back to the
  // top.
  expect([game.asked(ANSWER).length, vScrollBar.value]).toEqual([1, 500]);
});

test('what is said passes behind what was said before in its lane', async () => {
  const game = await atTheArena();
  const bullets = new Bullets(await game.view('TeamArenaUi'));
  // Both are added with 60 and so share a lane. The second would start at 721 like the first if
  // the lane were free, but has to wait behind it and starts at 1061.
  const [first, second] = [bullets.add('一二三四五六七八九十', '甲乙丙丁戊', 60), bullets.add('好', '甲', 60)];
  expect([first.x, second.x]).toEqual([721, 320 + 741]);
  await game.passTime(5100);
  expect(first.destroyed).toBe(true);
  // A line that still runs is gone when the player comes back from another window.
  const last = bullets.add('好', '甲', 90);
  await game.open('TeamArenaRankControl');
  expect(last.destroyed).toBe(true);
});

// Challenges can't be bought while a free one is left, nor on a day without matches.
test.each([
  ['with a free one left', START, 1, 0],
  ['without', START, 0, 1],
  ['on a rest day', THURSDAY, 0, 0],
])('%s, challenges are on sale: %#', async (_, time, left, sales) => {
  const game = await atTheArena({ time, has: '1:1:500' });
  // The count is set on both sides, because the client decides by its own number whether to offer
  // a sale, and the server by the one in its record.
  team().usableCount = left;
  teamArena(game.player).left = left;
  await game.tap('x_addBtn');
  // The question appears only if a sale is possible. In the other cases there is no button to tap.
  if (sales) await game.tap('确定');
  expect(game.asked(BUY)).toHaveLength(sales);
  // A purchase adds exactly one: 0 becomes 1, while 1 stays 1 where nothing is sold.
  expect(team().usableCount).toBe(left + sales);
});

// The season ends eleven days and 14 hours after the start of the tests; its last three days change no team.
test.each([
  [8 * DAY + 14 * HOUR - 60_000, 1],
  [8 * DAY + 14 * HOUR, 0],
])('%d ms later, members are moved out and applicants answered %d times', async (ms, times) => {
  // The limit falls on the midnight that begins the Friday of the third week. One minute earlier
  // both requests still go out, and at that moment neither does.
  const game = await atTheArena({ time: START + ms, prepare: inThisSeason });
  await game.tap('x_moveOut');
  await game.tap('确定');
  const [applicant] = teamArena(game.player).applications;
  getInstance('TeamArenaHallService').hallTeamOperation(reply.refuse, side.player, applicant!);
  await game.settle();
  expect([game.asked(ADJUST).length, game.asked(ANSWER).length]).toEqual([times, times]);
  // The team begins with two members, so one is left after a removal and two if it was held back.
  expect(team().getMyTeamPlayerNum()).toBe(2 - times);
});

// The award takes 1300 points, and three matches that the player has started.
test.each([
  [1299, 3, false],
  [1300, 2, false],
  [1300, 3, true],
])('with %d points and %d matches an award is due: %s', async (points, started, isDue) => {
  // Stays outside the arena, since the dot has to be right for a player who has only opened the
  // list of challenges. The first two rows each miss one of the two conditions by one.
  const game = await enterGame({
    prepare(player) {
      const state = teamArena(player);
      Object.assign(state, { started });
      state.team!.points = points;
    },
  });
  await game.open('ChallengeControl');
  expect(getInstance('TeamArenaAwardAndRankService').redHandler()).toBe(isDue);
});

test('a team is renamed once a minute', async () => {
  const game = await atTheArena();
  const rename = async (name: string) => {
    team().teamModifyName(name);
    await game.settle();
  };
  await rename('踏浪行');
  // The second name comes after 59 seconds and is dropped. Two seconds later a minute is over, and
  // the same name goes through, which makes two requests in all.
  await game.passTime(59_000);
  await rename('逐月行');
  expect(team().myTeam.teamName).toBe('踏浪行');
  await game.passTime(2000);
  await rename('逐月行');
  expect(game.asked(ADJUST)).toHaveLength(2);
});

test('a match is drawn anew three times, and its team can’t be dissolved meanwhile', async () => {
  const game = await atTheArena();
  await game.tap('x_fight');
  const rivals = [team().match.tempFightMyTeam!.enemyTeam.teamName];
  // Five attempts for three allowed draws, so that the last two show the limit.
  for (let taps = 0; taps < 5; taps++) {
    team().match.fight(2);
    await game.settle();
    rivals.push(team().match.tempFightMyTeam!.enemyTeam.teamName);
  }
  // Each name is compared with the one before it. The first has none before it and so counts as
  // new, then three draws bring new names, and the last two change nothing.
  expect(rivals.map((it, i) => it !== rivals[i - 1])).toEqual([true, true, true, true, false, false]);
  // The attempts beyond the limit don't reach the server.
  expect(game.asked(MATCH).map(({ type }) => type)).toEqual([1, 2, 2, 2]);
  team().dissolveTeam();
  await game.sees('还有一场比赛尚未完成，不能解散队伍');
  // The open match stops the request to dissolve the team before it is sent.
  expect(game.asked(ADJUST)).toEqual([]);
});

test('the award for a rank is claimed once', async () => {
  const game = await atTheArena();
  await game.tap('x_award');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Asks for the dot of the awards after the claim, as an award still marked as open could be
  // claimed again.
  expect(getInstance('TeamArenaAwardAndRankService').awardRedAll()).toBe(false);
});

test('the reports show each fight, and lead back to the arena', async () => {
  const game = await atTheArena();
  // The player has reports from the start, so no match has to be played first.
  await game.tap('x_zhanbao');
  await game.tap('x_look');
  await game.sees('第1场');
  await game.tap('回放', { nth: 0 });
  await game.view('FightUi');
  const replay = getInstance('FightControl').getFightService(FightCMD.TEAMARENA_RECORD);
  await game.until(() => replay.uiIsStart, 'The replay never begins');
  replay.jumpOver();
  await game.sees(/^胜者/);
  // The first fight of the last match was lost.
  expect(replay.isWin()).toBe(false);
  await game.closePopUp();
  await game.view('TeamArenaUi');
});

test('the player reads what he has said to his team', async () => {
  const game = await atTheArena();
  await game.show(makeView('TeamArenaChat'));
  // The colon separates the fields of a chat line, as in the text given to chatCall in the next
  // test. Both signs therefore come back in their full-width form, which can't be taken for a
  // separator.
  getInstance('TeamArenaChatService').chat('集合: #1');
  await game.sees('集合： ＃1');
});

test('all that a team has said stays, and the oldest goes when the device is full', async () => {
  playServer();
  const game = await atTheArena();
  const chat = getInstance('TeamArenaChatService');
  const says = (words: string) => chat.chatCall({ text: `7:青萝:0:1:1:3:${words}:0` });
  // 120 lines are more than the window shows at first, so the oldest has to be fetched by
  // scrolling up.
  for (let line = 1; line <= 120; line++) says(`第${line}句`);
  await game.show(makeView('TeamArenaChat'));
  const { x_lines } = await game.view('TeamArenaChat');
  expect(game.texts(x_lines)).not.toContain('第1句');
  // Each jump to the top loads older lines, and it takes two to reach the very first.
  for (let page = 0; page < 2; page++) x_lines.vScrollBar.value = 0;
  expect(game.texts(x_lines)).toContain('第1句');
  const [first] = x_lines.content.children as ChatListUI[];
  // The sixth field of the text, here 3, picks the bubble.
  expect(first!.x_bubble.skin).toBe(Table.get('bubbleConfig', 3)!.bg);
  // Keeps the real function, because the replacement needs it to store texts that are short
  // enough.
  const { setItem } = localStorage;
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation((key, text) => {
    // Plays a device that has room for at most 2000 characters in one entry, so shorter ones still
    // go through.
    if (text.length > 2000) throw new Error('No room');
    setItem(key, text);
  });
  says('最后一句');
  await game.passTime(1000);
  full.mockRestore();
  // Reads the chat back from the device, so the check is on what was stored and not on what was
  // still in memory. The newest line has to be among the 60 that are left.
  chat.init();
  expect([chat.chatData.length, chat.chatData.at(-1)?.text]).toEqual([60, '最后一句']);
});

test('whoever is moved out hears of it, and what his team has said is gone', async () => {
  const game = await atTheArena();
  getInstance('TeamArenaChatService').chat('再见');
  await game.settle();
  expect(getInstance('TeamArenaChatService').chatData).toHaveLength(2);
  teamArena(game.player).team = undefined;
  game.player.push(33631, { type: 3 });
  await game.sees('你已不在队伍中');
  await game.sees('创建队伍');
  expect(getInstance('TeamArenaChatService').chatData).toEqual([]);
});

test('in the ranking the player has his own power in his team, until he is moved out', async () => {
  const game = await enterGame();
  await game.open('TeamArenaRankControl');
  const own = await game.view('TeamArenaRankUi');
  // The power shown is worked out by the client at this moment, as membersOf takes the player's
  // entry from the client and not from the server.
  expect(own.member1.power.text).toBe(digitalConversion(getInstance('PowerUtil').getPlayerPower()));
  teamArena(game.player).team = undefined;
  game.player.push(33631, { type: 3 });
  await game.until(() => own.x_lonely.visible && !own.x_ownTeam.visible, 'He still sees himself in the team');
});

test('what a team has said goes with it, also while the player was away', async () => {
  const game = await atTheArena();
  getInstance('TeamArenaChatService').chat('再见');
  await game.settle();
  // Nothing is pushed, as if the player had been offline. The login alone leaves the chat as it
  // is, and it goes once the arena has asked for the team.
  teamArena(game.player).team = undefined;
  await game.logInAgain();
  expect(getInstance('TeamArenaChatService').chatData).toHaveLength(2);
  await game.open('TeamArenaControl');
  expect(getInstance('TeamArenaChatService').chatData).toEqual([]);
});

test('whoever is moved out during a fight reports nothing any more', async () => {
  const game = await atTheArena();
  await game.tap('x_fight');
  await game.tap('x_start');
  await game.until(() => fighting().uiIsStart, 'No fight begins');
  teamArena(game.player).team = undefined;
  game.player.push(33631, { type: 3 });
  await game.sees('你已不在队伍中');
  // The fight goes on to its end after the player has lost his team, and that end is where a
  // report would be sent.
  await fightOut(game);
  expect(game.asked(REPORT)).toEqual([]);
});

test('a new day brings new challenges, and the third Sunday ends the season', async () => {
  const game = await atTheArena();
  team().usableCount = 0;
  teamArena(game.player).left = 0;
  // Two days later it is Friday. Ten more lead to twelve in all, past the end of the season after
  // eleven days and 14 hours.
  await game.passTime(2 * DAY);
  expect(team().usableCount).toBe(3);
  await game.passTime(10 * DAY);
  await game.sees('组队期');
});

test('a season takes the red dot for its awards along, also while the mode is closed', async () => {
  const game = await enterGame();
  // The arena isn't opened here, so the dot has to go by the passing of time and not by an answer
  // that the screen asks for.
  const isRed = () => getInstance('TeamArenaAwardAndRankService').redHandler();
  expect(isRed()).toBe(true);
  await game.passTime(12 * DAY);
  expect(isRed()).toBe(false);
});

test('on the first match day the challenges are there as soon as matches begin', async () => {
  const game = await atTheArena({
    time: START - 5 * HOUR - 60_000,
    prepare(player) {
      // Makes the week of START the first of the season. The clock stands one minute before the
      // matches begin, and two minutes later they have begun by one.
      teamArena(player).since = startOfWeek(START);
    },
  });
  expect(team().usableCount).toBe(0);
  await game.passTime(2 * 60_000);
  await game.tap('x_fight');
  // Three challenges arrive with the beginning, and the match that was just drawn takes one.
  expect([game.asked(MATCH).length, team().usableCount]).toEqual([1, 2]);
});

test.each([
  ['x_fight', '开始挑战'],
  ['x_addBtn', '请先用完免费次数'],
])('%s, tapped before the challenges are known, works once they are', async (button, words) => {
  const game = await enterGame();
  await game.open('ChallengeControl');
  // Holds back the answer that brings the number of challenges. Until then the client's 0 means
  // unknown, and must not be told to the player as used up.
  game.player.world.misbehave({ command: INFO, frame: 'delay', ms: 3000 });
  await game.scrollTo('contest7');
  await game.tap('contest7');
  await game.tap(button);
  await game.seesNo('今日挑战次数已用完');
  await game.sees(words);
});

// A delay of three seconds alone is still waited for, as the test above shows. In the last two
// rows it is therefore the player's next step that drops the tap, and in the first the longer
// delay.
test.each([
  ['when he has waited too long', 7000, async () => {}],
  ['when he looks at something else', 3000, (game: Game) => game.tap('x_award')],
  ['when he has been elsewhere', 3000, (game: Game) => game.tap('x_paihang').then(() => game.tap('panelReturn1'))],
])('such a tap of the player is forgotten %s', async (_, ms, goOn) => {
  const game = await enterGame();
  await game.open('ChallengeControl');
  game.player.world.misbehave({ command: INFO, frame: 'delay', ms });
  await game.scrollTo('contest7');
  await game.tap('contest7');
  await game.tap('x_fight');
  await goOn(game);
  await game.passTime(ms + 1000);
  // The count of 3 proves that the late answer has come, so the missing request is due to the
  // forgotten tap and not to a check made too early.
  expect([team().usableCount, game.asked(MATCH)]).toEqual([3, []]);
});

/** A team mate has drawn a match for the player's team. */
function drawMatch(player: Player): void {
  // The server's record alone is changed, so the client doesn't know of the match yet. The helper
  // fills the third place beside the two members, and nothing has been fought.
  const { team } = teamArena(player);
  const own = [...team!.members, HELPER.userId];
  teamArena(player).match = { rivalId: 'trio5', own, wins: [], fights: [], fight: 0 };
}

test('a match that waits is shown once its mode opens, not over the city', async () => {
  const game = await enterGame({ prepare: drawMatch });
  // A team mate has renamed the team or the like.
  game.player.push(33631, { type: 1 });
  // Gives the client time to ask for the team after the push, so that a pop-up over the city would
  // have appeared by now.
  await game.passTime(1000);
  await game.seesNo('对战匹配');
  await game.open('TeamArenaControl');
  await game.sees('对战匹配');
});

test('a tap before the server has told of a waiting match leads to it, and looks for no other', async () => {
  const game = await enterGame({ prepare: drawMatch });
  await game.open('ChallengeControl');
  // The tap comes before the client knows of the match. It has to be kept until the answer is
  // there and then lead to the waiting match.
  game.player.world.misbehave({ command: INFO, frame: 'delay', ms: 3000 });
  game.player.world.misbehave({ command: MATCH, frame: 'delay', ms: 300 });
  await game.scrollTo('contest7');
  await game.tap('contest7');
  await game.tap('x_fight');
  await game.sees('对战匹配');
  expect(game.texts()).not.toContain('正在匹配对手，请稍候');
});

test('whoever is refused because a team mate has drawn a match finds that one', async () => {
  const game = await atTheArena();
  // Happens after the arena has loaded, so the client believes that no match is open, and its
  // first request is refused.
  drawMatch(game.player);
  await game.tap('x_fight');
  await game.sees('还有比赛未完成');
  await game.tap('x_fight');
  await game.sees('对战匹配');
});

test('a change of the team is asked about until the server tells it', async () => {
  const game = await atTheArena();
  game.refuseNext(INFO);
  // Entering the arena has already asked for the team, so only the requests from here on are
  // counted.
  const before = game.asked(INFO).length;
  game.player.push(33631, { type: 1 });
  await game.passTime(3000);
  // The first request after the push is refused and the second is answered, after which the asking
  // stops.
  expect(game.asked(INFO).length - before).toBe(2);
});
