/*
 * Plays through a guild's life as a player would: joining or founding, the hall with its builds,
 * posts, applicants and settings, and then leaving or being removed. A test starts a simulated
 * game, acts by taps or by calls of the services, and waits with sees, until or settle before it
 * compares. What counts is mostly which requests reached the server, read with asked, and what the
 * services hold afterwards. Some tests change the server's own state through guildState, which the
 * client learns of by a push, a new request or a login.
 */
import { describe, expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { duty, guildState, leaveGuild } from '../../../../standin/areas/guild/guilds.ts';
import { nextTime } from '../../../../standin/server/clock.ts';
import { type Beginning, enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { hitTest } from '../../../engine/hitTest.ts';
import { stage } from '../../../ui/stage.ts';
import { goTo } from '../../city/places.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { channel } from '../../social/chat/channels.ts';
import { buildLines } from './buildLog.ts';
import { guildLevel } from './levels.ts';

/**
 * Request codes, as asked, cutNext and refuseNext take them. SET is the same 31717 from which
 * settings.ts derives GuildSettings.
 */
const [JOIN, FOUND, INFO, BUILD, RECRUIT] = [31703, 31705, 31706, 31708, 31710] as const;
const [MANAGE, OUT, SET] = [31715, 31716, 31717] as const;

/**
 * A function and not a constant, so that the service is looked up while a test runs and not while
 * the module loads.
 */
const hall = () => getInstance('GuildHallService');

/**
 * Without a guild the same way ends at the list of guilds, which the tests with a beginner rely
 * on.
 */
async function enterGuild(setUp?: Beginning) {
  const game = await enterGame(setUp);
  goTo('guild');
  await game.settle();
  return game;
}
/**
 * Needs a player with a guild. Without a change in setUp he is its leader, and several tests below
 * depend on that.
 */
async function enterHall(setUp?: Beginning) {
  const game = await enterGuild(setUp);
  await game.tap('x_guildhall');
  await game.sees('公会大厅');
  return game;
}

describe('coming to a guild', () => {
  test('a beginner joins a guild that takes anybody, and stands on its grounds', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    await game.tap('申请', { nth: 5 });
    await game.sees('珍宝阁');
    expect(game.asked(JOIN)).toHaveLength(1);
    // Server and client must agree: the id comes from the server's state, the post from the
    // client's service.
    expect([getInstance('UserDataModel').association, hall().duty]).toEqual([guildState(game.player).id, duty.member]);
  });

  // The full guild is tried by taps and the strict one by a direct call. Both must be turned down
  // by the client, so no JOIN may go out.
  test('a full guild and one that wants more power are not asked', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    const list = getInstance('GuildListService');
    const full = list.associationList.find((it) => list.isFull(it))!;
    const strict = list.associationList.find(({ fightNum }) => fightNum >= 500_000)!;
    await game.tap(full.name);
    await game.tap('申请加入');
    await game.sees('公会人数已满！');
    getInstance('GuildService').applyJoin(strict);
    await game.sees('战力未达到公会的要求');
    expect(game.asked(JOIN)).toEqual([]);
  });

  // The second column is added to the player's own power to make the guild's demand. With 0 the
  // demand equals his power, which is enough; with 1 he is one point short. The third column is
  // how many applications he has left, the last how many requests go out.
  test.each([
    ['enough power', 0, 1, 1],
    ['too little power', 1, 1, 0],
    ['no application left', 0, 0, 0],
  ])('with %s, an application is sent or not', async (_, lacking, checkNum, times) => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    const list = getInstance('GuildListService');
    const power = getInstance('PowerUtil').getPlayerPower();
    list.checkNum = checkNum;
    const open = list.associationList.find(({ name }) => name === '听雪楼')!;
    // A copy with its own demand goes in, so the entry in the list keeps its value.
    getInstance('GuildService').applyJoin({ ...open, fightNum: power + lacking });
    await game.settle();
    expect(game.asked(JOIN)).toHaveLength(times);
  });

  test('a list that stays open over midnight takes applications again', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    // Uses up the day's applications without sending any, as the line below confirms with 0 left.
    getInstance('GuildListService').hasApplied(5, 0);
    await game.sees('今日还可申请 0 次');
    // A whole day passes a midnight whatever the hour at which the game starts, and the list is
    // not reopened in between.
    await game.passTime(DAY);
    await game.sees('今日还可申请 5 次');
  });

  test('where a leader looks at applications, he is taken in some minutes later', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    await game.tap('四海同心盟');
    await game.tap('申请加入');
    await game.sees('已申请');
    // The button now reads as applied. A second tap may bring a notice but no second request,
    // hence one JOIN and still association 0, which means no guild.
    await game.tap('已申请');
    await game.sees('已经申请过这个公会');
    expect([game.asked(JOIN).length, getInstance('UserDataModel').association]).toEqual([1, 0]);
    // The time is in milliseconds, so this is a little over two minutes, after which the leader
    // has answered.
    await game.passTime(125_000);
    await game.sees('珍宝阁');
    expect(hall().name).toBe('四海同心盟');
  });

  test('who is taken in while another window covers the list comes back to his guild', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    getInstance('GuildService').applyJoin(
      getInstance('GuildListService').associationList.find(({ name }) => name === '四海同心盟')!,
    );
    // The pack now lies over the list, so the acceptance arrives while the list is out of sight.
    // Closing the pack has to reveal the grounds and not the outdated list.
    await game.open('PackControl');
    await game.passTime(125_000);
    getInstance('PackControl').cost();
    await game.sees('珍宝阁');
  });

  test('who is cut off while he joins is a member when he comes back, and no longer looks for a guild', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20 });
    // The connection breaks on the join request, so the client gets no answer to it. It can learn
    // of its membership only from the login that follows.
    game.cutNext(JOIN);
    await game.tap('申请', { nth: 5 });
    await game.logInAgain();
    expect(hall().name).not.toBe('');
    await game.seesNo('创建公会');
  });

  test('he founds his own, and is its leader', async () => {
    const game = await enterGuild({ as: 'beginner', level: 20, has: '1:1:1000' });
    await game.tap('创建公会');
    const form = await game.view('GuildCreate');
    form.x_name.text = '云外天';
    form.x_mark.text = '云';
    await game.tap('x_colour3');
    await game.tap('x_btn', { within: form });
    await game.sees('公会大厅');
    // toEqual on the whole list also proves that the form sent its request exactly once.
    expect(game.asked(FOUND)).toEqual([{ name: '云外天', identification: '云', colour: 3 }]);
    // Founding takes 300 ingots: 1000 - 300 = 700.
    expect(game.holds('1:1')).toBe(700);
    await game.tap('x_guildhall');
    await game.sees('云外天');
    expect(hall().duty).toBe(duty.leader);
  });

  // The two sides of the price: 299 is one ingot short and sends nothing, while exactly 300 is
  // enough.
  test.each([
    [299, 0],
    [300, 1],
  ])('with %d ingots he founds %d guilds', async (ingots, times) => {
    const game = await enterGuild({ as: 'beginner', has: `1:1:${ingots}` });
    getInstance('GuildService').found('云外天', '云', 1);
    await game.settle();
    expect(game.asked(FOUND)).toHaveLength(times);
  });

  // One name has a colon, the other a blank. The player holds 1000 ingots, more than the price of
  // 300, so a lack of money cannot be what stops the request.
  test.each(['a:b', '云 外'])('the name "%s" is refused before it leaves', async (name) => {
    const game = await enterGuild({ as: 'beginner', has: '1:1:1000' });
    getInstance('GuildService').found(name, '云', 1);
    await game.settle();
    expect(game.asked(FOUND)).toEqual([]);
  });
});

describe('the hall', () => {
  test('a level is as long as the way to the next, and the top one as the level below it', async () => {
    await enterGame();
    // The values come in the order maxpeople, leftexp, maxexp. Level 10 begins at 45,000 and is
    // the last row, so its length is taken from the step before it: 45,000 - 36,000 = 9000. Level
    // 11 has no row and gives zeros.
    expect([1, 9, 10, 11].map((lv) => Object.values(guildLevel(lv)))).toEqual([
      [7, 0, 1000],
      [23, 36_000, 9000],
      [25, 45_000, 9000],
      [0, 0, 0],
    ]);
  });

  test('of each name, the first build of the day is the free one; the latest stand first', () => {
    // The index serves as the time, so the log runs from the earliest to the latest, as buildLines
    // needs it. In that order the marks are A0, B0, A1, A1; sorting by falling time turns them
    // round.
    const log = ['A', 'B', 'A', 'A'].map((name, time) => ({ name, time }));
    expect(buildLines(log).map(({ name, text }) => name + text)).toEqual(['A1', 'A1', 'B0', 'A0']);
  });

  test("each member's first build of the day is the free one", async () => {
    await enterGame();
    const { log } = getInstance('GuildHallService');
    // The log has the latest line first, and a Map keeps the last value set for a key. What
    // remains for each name is therefore its earliest build, which must be marked 0. Six lines by
    // four players leave four zeros.
    const firstBuilds = new Map(log.map(({ name, text }) => [name, text]));
    expect([log.length, [...firstBuilds.values()]]).toEqual([6, [0, 0, 0, 0]]);
  });

  test('members stand by their posts, those who are online first', async () => {
    const game = await enterHall();
    const online = hall().MemberArr.filter(({ state }) => state === 1);
    // If the first places, as many as there are members online, hold just those members, nobody
    // who is away stands among them.
    expect(hall().MemberArr.slice(0, online.length)).toEqual(online);
    // toSorted compares as text by default, which agrees with the order of numbers here because
    // the posts have one digit.
    expect(online.map((it) => it.duty)).toEqual(online.map((it) => it.duty).toSorted());
    expect(online[0]!.userId).toBe(game.player.userId);
  });

  test('the first build is free, the next ones cost ingots, and a fourth is not asked for', async () => {
    // He starts with 90 ingots and none of 18:1, so the amounts at the end show exactly what the
    // builds took and gave.
    const game = await enterHall({ has: '1:1:90#18:1:0' });
    expect(hall().getGuildRed()).toBe(true);
    await game.tap('建设');
    const form = await game.view('GuildBuild');
    // The fourth round only meets the notice that the day's builds are used up, so there is no
    // pop-up to close after it.
    for (let i = 0; i < 4; i++) {
      await game.tap('x_btn', { within: form });
      if (i < 3) await game.closePopUp();
    }
    await game.sees('今日建设次数已用完');
    // Three requests for four taps. The second and third build together take the 90 ingots, and
    // the three builds together bring 600 of 18:1.
    expect([game.asked(BUILD).length, game.holds('1:1'), game.holds('18:1'), hall().getGuildRed()]).toEqual([
      3,
      0,
      600,
      false,
    ]);
  });

  test('a member gets another post only when the server agrees', async () => {
    const game = await enterHall();
    await game.tap('管理');
    await game.tap('x_btn1');
    const member = hall().MemberArr.find((it) => it.duty === duty.member)!;
    // The refusal holds for the next MANAGE request, so it must be set before getmanage is called.
    game.refuseNext(MANAGE);
    hall().getmanage(1, member.userId, duty.elite);
    await game.settle();
    // The member is looked up again by his id, since the object found earlier may no longer be the
    // one in the array.
    expect(hall().MemberArr.find(({ userId }) => userId === member.userId)?.duty).toBe(duty.member);
    await game.tap('任命', { nth: 0 });
    await game.tap('x_btn3', { within: await game.view('GuildDuty') });
    // at(-1) reads the latest request, which is the one made by the taps and not the one refused
    // before.
    expect(game.asked(MANAGE).at(-1)).toMatchObject({ type: 1, duty: duty.elite });
  });

  test('whoever has a post that nobody knows is managed as a member', async () => {
    const game = await enterHall();
    const { MemberArr } = hall();
    // Post 0 is not among the known codes. All but the leader get it through the handler of the
    // server's reply, and the button to appoint must still appear, as rankOfDuty also treats such
    // a code as 4.
    hall().memberCall({
      associationMember: MemberArr.map((it) => (it.duty === duty.leader ? it : { ...it, duty: 0 })),
    });
    await game.tap('管理');
    await game.tap('x_btn1');
    await game.sees('任命');
  });

  test('a deputy appoints members, but no leader', async () => {
    // The post is changed in the server's state before the player enters, so the client receives
    // it as its own. A deputy's way to the members is x_btn1_1, where a leader has x_btn1.
    const game = await enterHall({ prepare: (player) => Object.assign(guildState(player), { duty: duty.deputy }) });
    await game.tap('管理');
    await game.tap('x_btn1_1');
    await game.tap('任命', { nth: 0 });
    const posts = await game.view('GuildDuty');
    await game.tap('x_btn1', { within: posts });
    await game.tap('x_btn3', { within: posts });
    // The tap on the leader's post must leave no trace. toMatchObject compares the length of an
    // array too, so a second request would fail the test.
    expect(game.asked(MANAGE)).toMatchObject([{ type: 1, duty: duty.elite }]);
  });

  test('a leader hands the guild over only when he is sure, even if he taps on', async () => {
    const game = await enterHall();
    await game.tap('管理');
    await game.tap('x_btn1');
    // The choice of posts opens over the button, with the leader's post right under the finger.
    await game.tapTwice('任命', 500, { nth: 0 });
    // The second tap lands on the leader's post and must end at a question, with no request until
    // the player confirms.
    await game.sees(/^将会长之位让给/);
    expect(game.asked(MANAGE)).toEqual([]);
    await game.tap('确定');
    // The former leader does not drop to a member: once the guild is handed over, he holds the
    // post of deputy.
    expect([game.asked(MANAGE), hall().duty]).toMatchObject([[{ type: 1, duty: duty.leader }], duty.deputy]);
  });

  test('applicants are taken in or refused', async () => {
    const game = await enterHall();
    const before = hall().memberNum;
    await game.tap('管理');
    await game.tap('x_btn2');
    // The second tap follows after 150 ms, when the next applicant may have moved up under the
    // finger. Just one may be taken in, so the member count rises by 1.
    await game.tapTwice('同意', 150);
    await game.sees(`${before + 1}/${hall().level.maxpeople}`, { within: await game.view('GuildMember') });
    await game.tap('拒绝');
    // Of four applicants, one was taken in and one refused, which leaves two.
    expect([hall().memberNum - before, hall().applyArr.length]).toEqual([1, 2]);
    await game.tap('全部忽略');
    await game.sees('暂时没有人申请');
    expect(hall().getShenQingRed()).toBe(false);
  });

  test('whom another manager has answered leaves the applicants', async () => {
    const game = await enterHall();
    const guild = guildState(game.player);
    const [joined = 0, refused = 0] = guild.applicants;
    // Plays the other manager directly in the server's state: one applicant becomes a member, and
    // the list keeps the other. The client knows nothing of it until getMsg asks again.
    guild.members.push({ userId: joined, duty: duty.member, week: 0 });
    guild.applicants = [refused];
    hall().getMsg();
    await game.until(() => !hall().applyArr.some(({ userId }) => userId === joined));
    await game.tap('管理');
    await game.tap('x_btn2');
    // Now the second applicant vanishes on the server while his row is still shown. Agreeing to
    // him has to clear the row, although there is nobody left to take in.
    guild.applicants = [];
    await game.tap('同意');
    await game.sees('暂时没有人申请');
    expect(hall().getShenQingRed()).toBe(false);
  });

  // Five invitations are the limit: with 4 sent the fifth still goes out, with 5 sent the next one
  // stays.
  test.each([
    [4, 1],
    [5, 0],
  ])('after %d invitations, the next is sent %d times', async (recruitNum, times) => {
    const game = await enterHall();
    hall().recruitNum = recruitNum;
    hall().getre(200_059);
    await game.settle();
    expect(game.asked(RECRUIT)).toHaveLength(times);
  });

  test('name and mark leave together, once both have passed', async () => {
    const game = await enterHall({ has: '1:1:5000' });
    hall().getNames();
    await game.settle();
    // The type names the settings as in settingKind, 1 for the name and 2 for the mark. In turn: a
    // name that another guild bears, the mark the guild already has, a good name beside a mark of
    // a colon, and a name that is missing. The third shows that one bad word holds back both.
    const refused = [
      { type: '1', name: '听雪楼' },
      { type: '2', identification: hall().identification },
      { type: '1#2', name: '云外天', identification: ':' },
      { type: '1' },
    ];
    for (const info of refused) hall().getset(info);
    await game.settle();
    expect(game.asked(SET)).toEqual([]);
    hall().getset({ type: '1#2', name: '云外天', identification: '云' });
    await game.settle();
    // One request for two settings: sending them singly could leave the guild with a new name and
    // its old mark.
    expect(game.asked(SET)).toHaveLength(1);
    expect([hall().name, hall().identification]).toEqual(['云外天', '云']);
  });
});

test('a reply that brings nothing costs nothing, and is no success', async () => {
  const game = await enterHall();
  // The replies are handed straight to their handlers. They name a cost but nothing that was
  // gained or changed, so no message of success may follow.
  hall().setCall({ cost: '1:1:5' }, {});
  getInstance('GuildDogzService').unLock1Call({ cost: '1:1:5' });
  await game.seesNo('修改成功！');
});

test('what a leader settles is there when he looks again, and newcomers are welcomed', async () => {
  const game = await enterHall();
  await game.tap('管理');
  await game.tap('x_btn3');
  for (const button of ['x_auditBox', 'x_wordBox', 'x_colour3'])
    await game.tap(button, { within: await game.view('GuildSet') });
  // Meanwhile, the server tells the guild's state again.
  hall().getMsg();
  await game.settle();
  // The choices were made before the guild's state came in again. If that refreshed the open form,
  // this button would send the old settings, and the values checked below would differ.
  await game.tap('x_btn', { within: await game.view('GuildSet') });
  await game.sees('修改成功！');
  expect(hall().guildmsg).toMatchObject({ audit: 0, newWord: 1, colour: 3 });
  const [first] = hall().applyArr;
  // The 1 takes the applicant in. As newWord was switched on above, a welcome with his name has to
  // turn up in the guild's chat.
  hall().answerApplicant(first!.userId, 1);
  await game.until(() =>
    getInstance('ChatService')
      .linesOf(channel.guild)
      .some((line) => line.text.includes(`欢迎${first!.name}`)),
  );
});

describe('going', () => {
  test('who leaves is in the city at once, and asks for no guild any more', async () => {
    const game = await enterHall();
    // Kept as the mark to compare with: after he has left, even opening the hall may not raise
    // this count.
    const asked = game.asked(INFO).length;
    const chat = getInstance('ChatService');
    // The chat must hold something beforehand, or finding it empty at the end would prove nothing.
    expect(chat.linesOf(channel.guild)).not.toEqual([]);
    await game.tap('管理');
    await game.tap('x_btn5');
    await game.sees('确定退出公会吗？');
    expect(game.asked(OUT)).toEqual([]);
    await game.tap('确定');
    await game.sees('创建公会');
    // Channels count from 1 and showRed from 0, hence the - 1.
    expect([chat.linesOf(channel.guild), chat.showRed[channel.guild - 1]]).toEqual([[], false]);
    // Both halves of the membership have to go: the association, on which isMember rests, and what
    // the hall's service remembers.
    expect([getInstance('UserDataModel').association, hall().name, hall().duty]).toEqual([0, '', undefined]);
    await game.open('GuildHallControl');
    expect(game.asked(INFO)).toHaveLength(asked);
  });

  test('who is removed loses the screens of the guild', async () => {
    const game = await enterHall();
    // The server's state is changed before the push, so whatever the client asks in answer already
    // finds a player without a guild.
    Object.assign(guildState(game.player), { id: 0 });
    game.player.push(888981, { userId: game.player.userId });
    await game.sees('你已被移出公会');
    await game.seesNo('公会大厅');
    expect(getInstance('UserDataModel').association).toBe(0);
  });

  // The pop-ups are given as functions because the table is built while the tests are collected.
  // The view can be made only later, once the test has its game.
  test.each([
    ['GuildBossControl', () => makeView('GuildBossChallengingTip', { title: '', msg: '' })],
    ['GuildkControl', () => makeView('GuildRank')],
    ['GuildYanWuService', () => makeView('GuildYanWuZP')],
  ] as const)('%s takes what lies over it along', async (window, popUp) => {
    const game = await enterGame();
    await game.open(window);
    await game.show(popUp());
    leaveGuild(game.player);
    game.player.push(888981, { userId: game.player.userId });
    await game.sees('你已被移出公会');
    // Looks at the whole layer of pop-ups, so one that outlives its window is noticed even without
    // any text to search for.
    expect(getInstance('ViewControl').smallPanel.numChildren).toBe(0);
  });

  // A line-up opened from a guild's window is a window of its own, so it has to be closed as well.
  // Nothing may remain selected at the end.
  test.each([
    ['GuildBossControl', HeroDmblCMD.MPSLATTACK],
    ['GuildBattleControl', HeroDmblCMD.MPGFZATTACK],
    ['GuildYanWuService', HeroDmblCMD.MENGPAIYANWU],
    ['DefenseWorldControl', HeroDmblCMD.QXZLATTACK],
  ] as const)('the line-up that was opened from %s closes, too', async (window, lineup) => {
    const game = await enterGame();
    await game.open(window);
    getInstance('FightDmblService').openDmblView(lineup);
    await game.settle();
    leaveGuild(game.player);
    game.player.push(888981, { userId: game.player.userId });
    await game.sees('你已被移出公会');
    expect(getInstance('PanelControl').selectControl).toBeUndefined();
  });

  test('a line-up behind another window closes, too', async () => {
    const game = await enterGame();
    getInstance('FightDmblService').openDmblView(HeroDmblCMD.MPSLATTACK);
    // Lets the line-up finish opening before another window goes over it. Otherwise the order of
    // the two would not be certain.
    await game.settle();
    await game.open('MountControl');
    leaveGuild(game.player);
    game.player.push(888981, { userId: game.player.userId });
    await game.sees('你已被移出公会');
    // It is not enough to close the window on top: a line-up left in controls could still come
    // back later.
    expect(getInstance('PanelControl').controls).toEqual([]);
  });

  test('a pop-up over another window stays', async () => {
    const game = await enterGame();
    // The order matters: the hall lies below and the other window on top, so the pop-up belongs to
    // something that has nothing to do with the guild.
    for (const control of ['GuildHallControl', 'MountControl'] as const) await game.open(control);
    await game.show(makeView('ArenaTipPanel', { title: '', content: '仍在此处', yes() {} }));
    leaveGuild(game.player);
    game.player.push(888981, { userId: game.player.userId });
    await game.sees('你已被移出公会');
    await game.sees('仍在此处');
  });

  test('who is removed while he is away finds nothing of the guild', async () => {
    const game = await enterHall();
    // There is no push this time, since he hears nothing while away. The login alone has to clear
    // what the service held.
    Object.assign(guildState(game.player), { id: 0 });
    await game.logInAgain();
    await game.seesNo('公会大厅');
    expect([hall().name, hall().duty, hall().MemberArr, hall().associationFightNum]).toEqual(['', undefined, [], 0]);
  });

  test.each(['GuildDogzControl', 'GuildBossControl', 'GuildBattleControl', 'GuildBattleFightControl'] as const)(
    '%s, which lay under another window, does not come back either',
    async (window) => {
      const game = await enterGame();
      for (const control of [window, 'MountControl'] as const) await game.open(control);
      Object.assign(guildState(game.player), { id: 0 });
      game.player.push(888981, { userId: game.player.userId });
      await game.sees('你已被移出公会');
      // Closes the window on top. This is the moment at which a guild window remembered beneath it
      // would be shown again.
      getInstance('PanelControl').selectControl?.cost();
      await game.settle();
      expect(getInstance('PanelControl').selectControl?.uiView).toBeUndefined();
    },
  );
});

test('with the week the contributions begin anew, also in the open hall', async () => {
  const game = await enterHall();
  // Reads the array at each call, because the turn of the week may replace the member's entry.
  const ownWeek = () => hall().MemberArr.find(({ userId }) => userId === game.player.userId)?.week;
  expect(ownWeek()).toBe(420);
  // Goes from the game's present time to a minute past midnight on Monday, just beyond the turn of
  // the week.
  await game.passTime(nextTime('mon 00:01', game.player.now) - game.player.now);
  expect(ownWeek()).toBe(0);
});

test('a tap on the name of a building reaches no other one', async () => {
  const game = await enterGuild();
  const grounds = await game.view('GuildUi');
  const named = [
    [grounds.x_name0, grounds.x_guildhall],
    [grounds.x_name1, grounds.x_guildBattle],
    [grounds.x_name2, grounds.x_shop],
    [grounds.x_name3, grounds.x_guildrank],
    [grounds.x_name4, grounds.x_daoChang],
    [grounds.x_name5, grounds.x_shouHuoZhe],
    [grounds.x_name6, grounds.x_affair],
    [grounds.x_name7, grounds.x_boss],
  ] as const;
  // A label is wrong if the tap hits a building other than its own. Hitting its own building, or
  // something that is no building, passes.
  const wrong = named.filter(([name, own]) => {
    // Tests the middle of the label's lower edge, where a neighbour that overlaps it from below
    // would catch the tap.
    const { x, y } = name.localToGlobal({ x: name.width / 2, y: name.height });
    // localToGlobal answers in the stage's units, and hitTest takes a point with the stage's scale
    // applied.
    const hit = hitTest(stage, { x: x * stage.scaleX, y: y * stage.scaleY });
    return hit !== own && named.some(([, building]) => building === hit);
  });
  // Comparing the texts and not just a count makes a failure name the labels concerned.
  expect(wrong.map(([name]) => name.text)).toEqual([]);
});
