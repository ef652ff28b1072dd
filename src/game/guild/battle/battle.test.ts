/*
 * Plays the guild battle through the real services and views against a simulated game server whose
 * clock the tests move. The first tests check pure functions for schedule, grades, parsing and
 * rows; the later ones enter the game, tap through screens and compare what is shown with what was
 * asked of the server. Requests are counted by their message numbers, so a test can also prove
 * that the client refused something without asking. Several results depend on the exact hour at
 * which a test starts and on the order of its steps.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, startOfDay } from '../../../../standin/area.ts';
import { courseOf } from '../../../../standin/areas/guild/battleCourse.ts';
import { daysPast, guildBattle } from '../../../../standin/areas/guild/battleGuilds.ts';
import { enterGuild, FOUNDED, leaveGuild } from '../../../../standin/areas/guild/guilds.ts';
import { enterGame, playServer, START } from '../../../../test/support/enterGame.ts';
import { topPopUp } from '../../../../test/support/finder.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import type { AssociationWarWinLogInfo } from '../../../schema/types.ts';
import { stage } from '../../../ui/stage.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { channel } from '../../social/chat/channels.ts';
import { mailTab } from '../../social/mail/MailInfo.ts';
import { wordsOfLine } from '../../social/notice/colouredLine.ts';
import { featsFor } from './feats.ts';
import { BAR_WIDTH, progressAt, tiersOf } from './grades.ts';
import type { MatchCell } from './logs.ts';
import { ATTACKS_A_DAY, nextDay, phaseAt } from './schedule.ts';
import { cityOf, fightInfoOf, rowsOfMap } from './sides.ts';
import type { GuildBattleRank } from './standings.ts';

const battle = () => getInstance('GuildBattleService');
const attacks = () => getInstance('GuildBattleAttacks');
const boxes = () => getInstance('GuildBattleBoxes');
/**
 * START is ten in the morning on a battle day. The battle runs from 12 to 20 o'clock, so NOON
 * falls into the phase 'open' and START into 'before'.
 */
const NOON = START + 2 * HOUR;

/**
 * Enters the game and waits for the words of the map's countdown, so that season and map are both
 * there when a test goes on.
 */
async function inBattle(time = NOON) {
  const game = await enterGame({ time });
  await game.open('GuildBattleControl');
  await game.sees('后结束');
  return game;
}
/**
 * Flattens the rows of the map and drops the empty slots, which leaves the enemy's cities in map
 * order.
 */
const citiesOfFoe = () =>
  battle()
    .getCityDataArr(true)
    .flat()
    .filter((it) => it !== undefined);

// Days 0, 2 and 5 are Wednesday, Friday and Monday, the days of battle. The hours 19.99 and 20
// show that the end itself no longer counts as open. On a battle day the next battle is the
// following one, even in the morning: Wednesday at 10 gives 5, not 3.
test.each([
  [0, 10, 'before', 5],
  [0, 12, 'open', 5],
  [0, 19.99, 'open', 5],
  [0, 20, 'over', 5],
  [1, 13, 'none', 5],
  [2, 12, 'open', 1],
  [4, 12, 'none', 1],
  [5, 12, 'open', 3],
])('%d days after Wednesday at %d o’clock: %s, and the next battle is on day %d', (days, hour, phase, next) => {
  const time = startOfDay(START + days * DAY) + hour * HOUR;
  expect([phaseAt(time), nextDay(time)]).toEqual([phase, next]);
});

test('the bar shows the way from grade to grade, and is full at the top', () => {
  const grade = (danLv: number, exp: number, lv: number) => ({
    id: danLv,
    danLv,
    exp,
    lv,
    name: `青铜${danLv}`,
    icon: `icon${danLv}`,
    image: '',
    awardFirst: `1:1:${danLv}`,
    award: '',
  });
  const grades = [grade(1, 0, 1), grade(2, 100, 1), grade(3, 400, 2)];
  // 100 points just reach grade 2, and grade 3 begins at 400, so the bar stands at 0 of 300. The
  // name belongs to the grade ahead, the icon to the one reached.
  expect(progressAt(grades, 100)).toMatchObject({ wid: 0, exp: '0/300', name: '青铜3', icon: 'icon2', isMax: false });
  // Halfway: (250 - 100) / (400 - 100) = 0.5.
  expect(progressAt(grades, 250).wid).toBe(BAR_WIDTH / 2);
  // Beyond the last threshold the bar stays at the full last step, 300/300, and doesn't count the
  // surplus.
  expect(progressAt(grades, 999)).toMatchObject({ wid: BAR_WIDTH, exp: '300/300', name: '青铜3', isMax: true });
  const award = (gradingType: number) => ({ id: gradingType, gradingType, min: 1, max: 1, award: '' });
  // Grades 1 and 2 share lv 1 and merge into one tier, whose name loses the number. The award of
  // type 2 lands in the second tier; type 9 matches no tier and drops out.
  const tiers = tiersOf(grades, [award(2), award(9)]);
  expect(tiers.map(({ lv, name, data }) => [lv, name, data.length])).toEqual([
    [1, '青铜', 0],
    [2, '青铜', 1],
  ]);
});

test('names may hold the sign that parts the texts', () => {
  // With the id in front and four fields behind, whatever remains in the middle is the name,
  // including its own colon.
  expect(fightInfoOf('3:云:阙:1:5:盟:900')).toMatchObject({
    id: 3,
    name: '云:阙',
    service: 1,
    icon: '盟',
    fightNum: 900,
  });
  expect(cityOf('2:77:#ff0000:掌门:500:1:3:0', true)).toMatchObject({
    rank: 2,
    userId: 77,
    name: '#ff0000:掌门',
    sexId: 0,
  });
  // Here the sign # both parts the fields and occurs in the name and between the two awards. Box 4
  // and user 77 come first, then the name '#ff0000:1', and the rest is the award.
  boxes().boxDrawCall({ text: '4#77##ff0000:1#1:1:60:10000#2:1:5' });
  expect(boxes().getBoxIsDraw(4)).toMatchObject({ user_id: 77, name: '#ff0000:1', award: '1:1:60:10000#2:1:5' });
});

test.each([
  [0, 5],
  [7, 5],
  [8, 6],
])('%d cities stand along %d stretches of the road, whose first is free', (count, stretches) => {
  // Seven cities fit into five rows: the free first one, three with two cities and a last one with
  // a single slot. The eighth needs a sixth row, and without cities the five rows remain.
  const rows = rowsOfMap(Array.from({ length: count }, (_, i) => cityOf(`${i + 1}:1:云:1:1:1:1`, true)!));
  expect(rows).toHaveLength(stretches);
  expect(rows[0]).toEqual([undefined, undefined]);
  expect(rows.at(-1)).toHaveLength(1);
});

test('until the season is told, only what it tells is empty; when it comes, nobody is led away from a pop-up', async () => {
  const game = await enterGame();
  // Queues refusals for the season's request, so that the screen opens without its data.
  for (let i = 0; i < 9; i++) game.refuseNext(21601);
  await game.open('GuildBattleControl');
  for (const button of ['宝箱', '布阵', '段位奖励']) await game.sees(button);
  expect(game.texts()).not.toContain('未上榜');
  await game.tap('排行');
  const own = () => game.texts((topPopUp() as GuildBattleRank).own.name.parent!);
  await game.sees('S1.凌霄阁');
  // Name and server come from the guild hall's data and the player's own, so the row can show them
  // before the season arrives. The grade needs the points and is still missing.
  expect(own()).toEqual(['S1.凌霄阁']);
  // Lifts the refusals that are left, so that the next request is answered.
  game.player.world.troubles.clear();
  battle().getMsg();
  await game.settle();
  expect(own()).toEqual(['S1.凌霄阁', expect.stringContaining('黄金1')]);
});

test('the bonus of the guild strengthens the heroes in its battle, and nowhere else', async () => {
  playServer();
  await inBattle();
  const attackAt = (actRodioCount: number) => {
    // Sets the bonus directly, as the server's message would, before both line-ups are read.
    battle().rushBuff({ actRodioCount });
    const lineups = getInstance('FightDmblService');
    return [FightCMD.GUILD_BATTLE, FightCMD.TOWER].map((type) => lineups.getDeployInfo(type)[0]!.info.atk);
  };
  const [[without, tower], [raised, same]] = [attackAt(0), attackAt(30)];
  // The line-up for the guild battle must grow with the bonus, while the tower's attack is the
  // same at 0 and at 30.
  expect([raised! > without!, same]).toEqual([true, tower]);
});

test('before noon the member prepares and opens a chest; at noon the chests go and the map opens', async () => {
  const game = await enterGame();
  expect(battle().getRedPoint()).toBe(true);
  await game.open('GuildBattleControl');
  await game.sees('距开战');
  await game.tap('x_awardBtn');
  // Comparing with true finds a chest that nobody has opened, comparing with false one that
  // somebody has.
  const [free, taken] = [true, false].map((it) => boxes().boxIds.find((id) => !boxes().getBoxIsDraw(id) === it)!);
  boxes().boxDraw(taken!);
  await game.sees('已被开启');
  const another = boxes().boxIds.find((id) => id !== free && !boxes().getBoxIsDraw(id))!;
  // Two chests are tapped without waiting in between. The count of 21603 below shows that a single
  // request went out.
  boxes().boxDraw(free!);
  boxes().boxDraw(another);
  await game.sees('恭喜获得');
  boxes().boxDraw(another);
  await game.sees('已经开启过');
  expect(game.asked(21603)).toHaveLength(1);
  // The player's chest is taken, and his attacks don't count before noon, so nothing is left to
  // call him.
  expect(battle().getRedPoint()).toBe(false);
  getInstance('ViewControl').removeSmallPanel();
  await game.passTime(2 * HOUR);
  await game.sees('后结束');
  expect(boxes().boxIds).toEqual([]);
  // The chests are gone, so the red point now stands for the attacks of the day.
  expect(battle().getRedPoint()).toBe(true);
  // With no chests left, the tap ends in a message, and the count of requests stays at one.
  boxes().boxDraw(1);
  await game.sees('未参加上一场公会战');
  expect(game.asked(21603)).toHaveLength(1);
});

test('the map follows the finger on while others attack', async () => {
  const game = await inBattle();
  const { x_list: list } = await game.view('GuildBattleFight');
  const { x, y } = list.localToGlobal({ x: 20, y: 600 });
  stage.fingerDown(x, y);
  // A fight message after each step refills the list under the moving finger.
  for (const way of [60, 120, 180]) {
    stage.fingerMove(x, y - way);
    Message.send(MsgCMD.GUILD_BATTLE_FIGHT);
    await game.settle();
  }
  stage.fingerUp(x, y - 180);
  // The finger travels 180 in steps of 60. A value above 130 can't come from the last step alone,
  // so the refills haven't thrown the list back.
  expect(list.vScrollBar.value).toBeGreaterThan(130);
});

test('a city has none to three stars, and a ruin takes no attack', async () => {
  const game = await inBattle();
  expect(new Set(citiesOfFoe().map(({ rank }) => battle().getCityStarNum(rank, true)))).toEqual(new Set([0, 1, 2, 3]));
  attacks().getTeamMsg(citiesOfFoe().find(({ rank }) => battle().getCityStarNum(rank, true) === 3)!);
  await game.sees('废墟');
});

test('the lead character is stronger in the battle than elsewhere', async () => {
  await inBattle();
  const lead = getInstance('LeadActorService');
  const { atk } = lead.getFightLead(FightCMD.TOWER);
  // The simulated season brings a bonus of 4 percent, which getBuffAdd returns as 0.04.
  expect(lead.getFightLead(FightCMD.GUILD_BATTLE).atk).toBeCloseTo(atk * 1.04);
});

test('against a city as strong as the player, each star earns more feats', async () => {
  await inBattle();
  const power = getInstance('PowerUtil').getPlayerPower();
  // The defender's power is set to the player's own, so that the star alone makes the difference.
  expect([1, 2, 3].map((star) => featsFor(star, power))).toEqual([100, 160, 240]);
});

test('an attack takes stars, and two are all for a day', async () => {
  const game = await inBattle();
  const [first] = citiesOfFoe();
  // Takes a city without stars, so that both attacks below have one to win.
  const weakest = citiesOfFoe().findLast(({ rank }) => battle().getCityStarNum(rank, true) === 0)!;
  // Both attacks go against the same city: the first takes star 1, the second star 2.
  for (const star of [1, 2]) {
    attacks().getTeamMsg(weakest);
    await game.sees('选择难度');
    await game.tap(/^进\s*攻$/);
    await game.tap(/^挑\s*战$/);
    const service = getInstance('FightControl').getFightService(FightCMD.GUILD_BATTLE);
    await game.until(() => service.isFighting, 'The fight never begins');
    // While the fight runs, an attack on another city only shows this fight.
    attacks().planAttack(first!, 3);
    await game.seesNo(/^挑\s*战$/);
    await game.until(() => !service.isFighting, 'The fight never ends', 600_000);
    await game.sees('战斗胜利');
    expect(battle().getCityStarNum(weakest.rank, true)).toBe(star);
    await game.closePopUp();
    await game.sees('后结束');
  }
  const news = getInstance('ChatService')
    .linesOf(channel.guild)
    .flatMap((it) => ('sectWar' in it && it.sectWar ? wordsOfLine(it.sectWar) : []));
  // Each attack leaves one line in the guild's channel, worded from the own side.
  expect(news).toEqual([expect.stringMatching(/^我方云游仙友/), expect.stringMatching(/^我方云游仙友/)]);
  expect(battle().getRedPoint()).toBe(false);
  // The third attempt is turned down by the client, as the two requests counted below show.
  attacks().planAttack(weakest, 3);
  await game.sees('次数已用完');
  expect(game.asked(21605)).toHaveLength(2);
  // Two days on, midnight has set the attacks back to 0, so both are free again, and the battle
  // has been settled.
  await game.passTime(2 * DAY);
  expect(battle().getChangeNum()).toBe(2);
  const [day = 0] = daysPast(game.player.now, 1);
  const own = courseOf(game.player, day, day + DAY).log.filter(({ actUid }) => actUid === game.player.userId);
  // The server's log must hold the same feats that the client works out from the star and the
  // defender's power.
  expect(own.map(({ addFeats }) => addFeats)).toEqual([1, 2].map((star) => featsFor(star, weakest.fightNum)));
  const mails = getInstance('MailService').getMailData(mailTab.normal);
  expect(mails.filter(({ title }) => title === '公会战功勋排名')).toHaveLength(1);
});

test('what the guild’s members do together is told while the player looks', async () => {
  const game = await inBattle();
  // 45 attacks on ruins would give 45 percent, but getBuffAdd stops at the highest allowed bonus,
  // here 30.
  game.player.push(200503, { actRodioCount: 45 });
  await game.sees('30%');
});

// The second case starts at 19:59:40, so its fight can begin within the battle's hours and end
// after them.
test.each([
  ['lost', NOON, 1],
  ['won after eight', NOON + 8 * HOUR - 20_000, 5],
])('an attack that is %s counts, but takes no stars', async (_, time, rank) => {
  const game = await inBattle(time);
  const [stars, coins] = [battle().getCityStarNum(rank, true), game.holds('13:1:1')];
  attacks().planAttack(battle().getCityInfo(rank, true)!, 3);
  await game.tap(/^挑\s*战$/);
  const service = getInstance('FightControl').getFightService(FightCMD.GUILD_BATTLE);
  await game.until(() => service.isFighting, 'The fight never begins');
  // Only the late case moves the clock on, by 30 seconds, which carries the running fight past
  // eight.
  if (time > NOON) await game.passFrame(30_000);
  await game.until(() => !service.isFighting, 'The fight never ends', 600_000);
  await game.sees(rank === 1 ? '战斗失败' : '战斗胜利');
  // The stars are unchanged, yet one of the two attacks is used up in both cases.
  expect([battle().getCityStarNum(rank, true), battle().getChangeNum()]).toEqual([stars, 1]);
  // A defeat brings a small award, but only during the battle's hours.
  expect(game.holds('13:1:1') - coins).toBe(rank === 1 ? 20 : 0);
});

test('an open own city tells of the stars that the enemy takes meanwhile', async () => {
  const game = await inBattle();
  const city = battle().getCityInfo(1, false)!;
  attacks().getTeamMsg(city);
  await game.sees('我方城池');
  const stars = battle().getCityStarNum(1, false);
  await game.sees(`夺得${stars}颗星`);
  // The log names the player's guild as the defender, so the service books the stars as taken by
  // the enemy and posts no line in the chat.
  const defAid = getInstance('UserDataModel').association;
  // rankStar is the city's new total, not an increase, hence stars + 1.
  game.player.push(200500, { log: { defAid, rank: 1, rankStar: stars + 1 } });
  await game.sees(`夺得${stars + 1}颗星`);
});

test('a guild with a bye has no enemy to show', async () => {
  // The bye is set before the login, so the client knows of it from the start.
  const game = await enterGame({ time: NOON, prepare: (player) => (guildBattle(player).hasBye = true) });
  await game.open('GuildBattleControl');
  await game.sees('轮空');
  expect(battle().getEnemyAssId(getInstance('UserDataModel').association)).toBe(-1);
  // The own guild still has a pairing, but with nobody in the second place.
  expect(battle().getFightListArr().myList).toMatchObject({ teamData2: undefined });
  await game.tap('x_emenyBtn');
  await game.sees('本场轮空');
  // showsEnemy starts as true. Opening the map has switched it to the own side, and the refused
  // tap leaves it there.
  expect(battle().showsEnemy).toBe(false);
  await game.tap('x_fightRankBtn');
  // For a bye the rankings of feats count as read without a request.
  expect(game.asked(21607)).toEqual([]);
  expect(battle().getRedPoint()).toBe(false);
});

test('a bye of the next battle is known from the midnight before, without a look at the season', async () => {
  const game = await enterGame();
  // The first day passes before the bye is set, so neither the login nor the first midnight can
  // have told of it. The second midnight asks for the season again.
  await game.passTime(DAY);
  guildBattle(game.player).hasBye = true;
  await game.passTime(DAY + 3 * HOUR);
  // The guild takes part and the hour is right, so isFighting is true. Button and red point also
  // need an opponent and stay away.
  expect([battle().isFighting(), battle().getBtnSkin(), battle().getRedPoint()]).toEqual([true, '', false]);
});

test('the ranking knows the points of the guild, wherever it is opened, and also after another battle', async () => {
  const game = await enterGame({ time: NOON + 7.9 * HOUR });
  const points = async () => {
    await game.show(makeView('GuildBattleRank'));
    const { own } = await game.view('GuildBattleRank');
    await game.settle();
    return Number(own.score.text);
  };
  const before = await points();
  await game.closePopUp();
  await game.passTime(HOUR / 4);
  // A quarter of an hour leads from 19:54 past the end of the battle. The guild has then won or
  // lost exactly 100 points.
  expect([before > 0, Math.abs((await points()) - before)]).toEqual([true, 100]);
});

test('the guilds are ranked page by page, and the feats of each side once', async () => {
  const game = await enterGame({ time: NOON });
  await game.open('GuildBattleControl');
  await game.tap('x_fightRankBtn');
  await game.tap('x_btn2');
  // Goes back to the first tab, whose page is already there. The list of requests below holds no
  // second one for it.
  await game.tap('x_btn1');
  await game.sees('北冥有鱼');
  expect(game.asked(21607).filter(({ pageNum }) => pageNum === 1)).toEqual([
    { type: 1, pageNum: 1 },
    { type: 0, pageNum: 1 },
  ]);
  await game.show(makeView('GuildBattleRank'));
  const { board } = await game.view('GuildBattleRank');
  // Reaching the foot of the list makes it ask for the next page.
  board.list.vScrollBar.value = board.list.vScrollBar.max;
  await game.settle();
  const pages = game.asked(21607).filter(({ type }) => type === 2);
  expect(pages.map(({ pageNum }) => pageNum)).toEqual([1, 2]);
  // The ranks 1 to 20 in order show that the second page was added behind the first without gaps
  // or doubles.
  expect(
    getInstance('GuildBattleRecords')
      .getBattleRank()
      .rows.map(({ rank }) => rank),
  ).toEqual(Array.from({ length: 20 }, (_, i) => i + 1));
});

test('at midnight the feats of both sides are asked for again', async () => {
  const game = await enterGame({ time: NOON });
  await game.show(makeView('GuildBattleRanking'));
  await game.tap('x_btn2');
  // Midnight passes with the second tab open. That side is asked for at once and the other when
  // its tab is tapped, hence the order 1, 0, 0, 1.
  await game.passFrame(DAY);
  await game.settle();
  await game.tap('x_btn1');
  const first = game.asked(21607).filter(({ pageNum }) => pageNum === 1);
  expect(first.map(({ type }) => type)).toEqual([1, 0, 0, 1]);
});

test('the open list of pairings follows a new day', async () => {
  const game = await enterGame();
  await game.open('GuildBattleControl');
  await game.tap('x_fightList');
  const { pairing } = await game.view('GuildBattleBattleList');
  expect(pairing.otherName.text).not.toBe('轮空');
  guildBattle(game.player).hasBye = true;
  battle().getMsg();
  // The pop-up stays open throughout, so the new name must come from the season's message.
  await game.settle();
  expect(pairing.otherName.text).toBe('轮空');
});

test('who comes back from the map stays with the season, until he leaves it', async () => {
  const game = await inBattle();
  await game.tap('panelReturn1');
  // Lets time run on, so that a screen that opened the map again by itself would be noticed.
  await game.passTime(1000);
  await game.tap('x_battleBtn');
  await game.sees(/保\s*存/);
  await game.tap('panelReturn1');
  await game.passTime(1000);
  await game.sees('开始挑战');
  await game.tap('panelReturn1');
  // Leaving the season's screen ends the exception: entering anew leads straight to the map.
  await game.open('GuildBattleControl');
  await game.sees('后结束');
});

// 2.1 hours after START it is 12:06 and the battle is open; 13 hours after NOON it is one o'clock
// at night on a day without one.
test.each([
  ['preparation', '距开战', START, 2.1, '后结束'],
  ['map', '后结束', NOON, 13, '今日休战，养精蓄锐'],
])('the %s makes way for what has begun while another window covered it', async (_, first, time, hours, then) => {
  const game = await enterGame({ time });
  await game.open('GuildBattleControl');
  await game.sees(first);
  await game.open('PackControl');
  await game.passTime(hours * HOUR);
  getInstance('PackControl').cost();
  await game.sees(then);
  // Looks again a second later, in case the view that has made way comes back.
  await game.passTime(1000);
  await game.sees(then);
});

test('at eight the server names the winner, and the chests are ready', async () => {
  const game = await enterGame({ time: NOON + 7.9 * HOUR });
  await game.open('GuildBattleControl');
  await game.sees('后结束');
  const view = await game.view('GuildBattleFight');
  // With equal stars the test counts the player's guild as the winner.
  const won = battle().getCityStarAll(true) >= battle().getCityStarAll(false);
  await game.passTime(HOUR / 4);
  await game.sees('今日公会战已结束');
  expect(view.x_ownResult.skin).toBe(`Arena/img_arena_${won ? 23 : 22}.png`);
  expect(view.x_awardBtnRed.visible).toBe(true);
  // After the end a tap on a city brings a message, and no request 21604 leaves the client.
  await game.tap('x_city1');
  await game.sees('尚未开启');
  expect(game.asked(21604)).toEqual([]);
  // After midnight the map makes way for the preparation of the next battle.
  await game.passTime(5 * HOUR);
  await game.sees('今日休战，养精蓄锐');
});

test('the map keeps the battle that has just ended, though the season may already have another opponent or none', async () => {
  const game = await inBattle(NOON + 7.9 * HOUR);
  const view = await game.view('GuildBattleFight');
  const shown = () => [view.x_name2.text, view.x_satrNum1.text];
  const before = shown();
  // The server's next season already has a bye. The map must not show it, because at eight the
  // service sends GUILDBATTLE_OVER and doesn't ask for the season.
  guildBattle(game.player).hasBye = true;
  await game.passTime(HOUR / 4);
  await game.sees('今日公会战已结束');
  expect(shown()).toEqual(before);
});

test('in the log of no battle has anybody attacked more often than he may', async () => {
  const { player } = await enterGame({ time: NOON + 8 * HOUR });
  const times = daysPast(player.now, 9).flatMap((day) => {
    const attackers = courseOf(player, day, day + DAY).log.map(({ actUid }) => actUid);
    // Replaces each attack by the number of attacks that its player made that day. The maximum
    // must equal the limit, so nobody exceeds it and somebody reaches it.
    return attackers.map((userId) => attackers.filter((it) => it === userId).length);
  });
  expect(Math.max(...times)).toBe(ATTACKS_A_DAY);
});

test('each battle moves points to the winner, and its record stays as it was', async () => {
  const game = await enterGame({ time: NOON + 7.9 * HOUR });
  const records = async () => {
    await game.show(makeView('GuildBattleEnemyRecord'));
    const { x_list } = await game.view('GuildBattleEnemyRecord');
    await game.settle();
    return x_list.array as AssociationWarWinLogInfo[];
  };
  const points = async () => {
    battle().getMsg();
    await game.settle();
    return battle().getPlanInfo().integral;
  };
  const [before, old] = [await points(), await records()];
  await game.closePopUp();
  await game.passTime(HOUR / 4);
  const [last, ...others] = await records();
  const integral = await points();
  // The points move by 100 up or down depending on the winner, and the newest record carries the
  // total that the season tells.
  expect([integral - before, last!.integral]).toEqual([last!.winAid === last!.aid ? 100 : -100, integral]);
  // Compares only as many old matches as still follow the newest one, so a list that drops its
  // oldest passes too.
  expect(others).toEqual(old.slice(0, others.length));
});

test('whoever changes his guild finds all guilds with the points that they had', async () => {
  const game = await enterGame({ time: NOON + 8 * HOUR });
  const points = async () => {
    battle().getMsg();
    await game.settle();
    // Reads the points of six guilds, not just of the player's own, to show that his moves shift
    // nobody's.
    return [1, 2, 3, 4, 5, 6].map((id) => battle().getGuildIntegral(id));
  };
  const before = await points();
  leaveGuild(game.player);
  enterGuild(game.player, 2);
  await game.logInAgain();
  expect(await points()).toEqual(before);
  leaveGuild(game.player);
  await game.passTime(1000);
  enterGuild(game.player, FOUNDED, { name: '云外天', mark: '云', colour: 1 });
  await game.logInAgain();
  expect(await points()).toEqual(before);
  // His new guild hasn't fought yet.
  expect(battle().getPlanInfo().winning).toBe('暂未参战');
});

test('the open season counts the battle once it is over', async () => {
  const game = await enterGame({ time: NOON + 7.9 * HOUR });
  // With isReOpen set, the season's screen doesn't lead on to the map and stays on view past the
  // end of the battle.
  Object.assign(battle(), { isReOpen: true, planViewCost: true });
  await game.open('GuildBattleControl');
  await game.passTime(HOUR / 4);
  // The count and the text are taken before the extra request. If the screen was up to date
  // already, that request changes nothing.
  const asked = game.asked(21601).length;
  const { x_winning } = await game.view('GuildBattle');
  const shown = x_winning.text;
  battle().getMsg();
  await game.settle();
  expect([asked, shown]).toEqual([2, x_winning.text]);
});

test('a guild that is left out of the next battle has nothing to prepare', async () => {
  playServer();
  const game = await enterGame();
  await game.open('GuildBattleControl');
  await game.sees('距开战');
  // isJoin 0 takes the guild out of the battle. The message that follows makes the preparation
  // close itself.
  battle().getMsgCall({ byeAssociation: [], actCount: 0, isJoin: 0 });
  await game.seesNo('距开战');
});

// From place 9 to 7 is a move and from 7 to 7 none. A 0 stands for no earlier place and shows no
// arrow either.
test.each([
  [9, true],
  [7, false],
  [0, false],
])('a guild that is seventh and was in place %d before has moved: %s', async (oldRank, hasMoved) => {
  const game = await enterGame();
  await game.show(makeView('GuildBattleEnemyRecord'));
  const view = await game.view('GuildBattleEnemyRecord');
  const match = view.x_list.array[0] as AssociationWarWinLogInfo;
  // Hands the view an invented match, so that the test doesn't depend on what the server has
  // logged.
  view.recvMsg(MsgCMD.BATTLE_FIGHT_RECORD, [{ ...match, rank: 7, oldRank }]);
  expect((view.x_list.cellAt(0) as MatchCell).own.arrow.visible).toBe(hasMoved);
});

test('a line-up that is saved after eight begins no fight', async () => {
  const game = await enterGame({ time: NOON + 7.9 * HOUR });
  await game.open('GuildBattleControl');
  await game.sees('后结束');
  attacks().planAttack(battle().getCityInfo(1, true)!, 3);
  await game.sees(/^挑\s*战$/);
  // The attack is planned at 19:54 and the line-up confirmed at 20:09. The hour has to be checked
  // at the confirmation too, and no request 21605 goes out.
  await game.passTime(HOUR / 4);
  await game.tap(/^挑\s*战$/);
  await game.sees('尚未开启');
  expect(game.asked(21605)).toEqual([]);
});

test.each([
  ['on the map', NOON, 'x_city1', '选择难度'],
  ['while he prepares', START, 'x_fightList', '其他对阵'],
])('who is removed from his guild %s finds himself before the list of all guilds', async (_, time, node, words) => {
  const game = await enterGame({ time });
  await game.open('GuildBattleControl');
  await game.tap(node);
  await game.sees(words);
  // The server drops the player first; the pushed message then tells the client, which closes the
  // pop-up and opens the list of guilds.
  leaveGuild(game.player);
  game.player.push(888982, {});
  await game.view('GuildList');
  await game.seesNo(words);
  expect(battle().getRedPoint()).toBe(false);
  expect(battle().getBtnSkin()).toBe('');
  // Behind the list lies the city, not the battle's screen, since showGuildList has changed the
  // main view.
  getInstance('ViewControl').removePanel('GuildListControl');
  await game.sees('x_tttImg');
});

test('who joins a guild while it fights is called to the battle at once', async () => {
  const game = await enterGame({ time: NOON });
  battle().getMsg();
  await game.settle();
  getInstance('GuildHallService').getout();
  await game.sees('创建公会');
  // Leaving forgets the season, so that the next guild's data is fetched and not taken as known.
  expect([battle().told.isKnown, battle().getBtnSkin(), battle().getRedPoint()]).toEqual([false, '', false]);
  await game.tap('听雪楼');
  await game.tap('申请加入');
  await game.sees('珍宝阁');
  expect([battle().getBtnSkin(), battle().getRedPoint()]).toEqual(['MainCity/img_buttle_btn.png', true]);
});

test.each([
  ['founded', FOUNDED, 0],
  ['joined', 2, 4],
  ['come back to', 1, 10],
])('whoever has %s a guild since the last battle has no chest there', async (_, guild, chests) => {
  const game = await enterGame();
  const before = boxes().getBoxRedPoint();
  // Uses up the chest of the old guild first. The red point was true before, so its absence later
  // comes from the change of guild.
  boxes().boxDraw(boxes().boxIds.find((id) => !boxes().getBoxIsDraw(id))!);
  await game.sees('恭喜获得');
  leaveGuild(game.player);
  enterGuild(game.player, guild, guild === FOUNDED ? { name: '云外天', mark: '云', colour: 1 } : undefined);
  await game.logInAgain();
  // This ends at 11:30, still before the noon at which the chests would go anyway.
  await game.passTime(1.5 * HOUR);
  expect([before, boxes().getBoxRedPoint(), boxes().boxIds.length]).toEqual([true, false, chests]);
});

test('the chests of a battle stay over the next noon, on which nobody fights', async () => {
  const game = await enterGame({ time: NOON + 8.5 * HOUR });
  boxes().getBoxMsg();
  await game.settle();
  const { length } = boxes().boxIds;
  // Sixteen hours after 20:30 it is 12:30 on Thursday, a day without a battle, so this noon must
  // not clear the chests.
  await game.passTime(16 * HOUR);
  expect([length > 0, boxes().boxIds.length]).toEqual([true, length]);
});
