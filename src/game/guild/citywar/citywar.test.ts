/*
 * Plays the city war through the real panels and services against a play server. enterState logs
 * in and opens the map of one state; its look and attack then lead to a city's panel or through a
 * whole fight. The tests check both sides: what the player sees and the services hold, and, by
 * game.asked, which requests were sent with what in them. Pushes and changes to game.player act as
 * the server or other players, and settle or until must run before their effect is read.
 */
import { expect, test, vi } from 'vitest';
import { DAY, grant, HOUR, joined, MINUTE, pay } from '../../../../standin/area.ts';
import { setCity } from '../../../../standin/areas/guild/citywar/cities.ts';
import { cityWarToday } from '../../../../standin/areas/guild/citywar/war.ts';
import { duty, enterGuild, guildState, leaveGuild } from '../../../../standin/areas/guild/guilds.ts';
import { type Beginning, enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { awardGroup } from '../../common/awardGroups.ts';
import { powerWords } from '../../common/powerWords.ts';
import type { RankEntry } from '../../common/rankRow.ts';
import { channel } from '../../social/chat/channels.ts';
import { wordsOfLine } from '../../social/notice/colouredLine.ts';
import { DefenseTeamItem } from './cells.ts';
import { scrollTo } from './DefensePanel.ts';
import { isOpenState } from './reach.ts';

/**
 * Names and numbers are matched by position, so a new command has to be added at the same place in
 * both lists.
 */
const [FIGHT, REPORT, GARRISON, TEAMS, BUY, BEAST, BEASTS, DETAIL] = [
  33313, 33314, 33315, 33316, 33320, 33321, 33322, 33312,
] as const;
/** In this state the veteran's guild holds the first and the fourth city; the last three can't be attacked now. */
const STATE = 8;
/**
 * The cities are named by the part they play in the tests. OWN and AT_WAR are the two that the
 * player's guild holds at the start.
 */
const [OWN, GUARDED, DEFENDED, AT_WAR, OF_A_BEAST, EMPTY, FARAWAY, PROTECTED] = [
  801, 802, 803, 804, 805, 806, 807, 808,
];

const war = () => getInstance('DefenseService');
const fights = () => getInstance('FightControl');
const rowOf = (id: number) => Table.get('cityConfig', id)!;

/**
 * Waits for the name of the first city, so that the state's map is there before a test goes on.
 * The helpers it returns share this one game.
 */
async function enterState(setUp?: Beginning) {
  const game = await enterGame(setUp);
  await game.open('DefenseWorldControl');
  await game.tap(`x_touchImg${STATE}`);
  await game.sees(rowOf(OWN).name);
  // Shows the panel directly, without a tap on the map, so it also works for cities that are
  // scrolled out of sight.
  const look = async (id: number) => {
    await game.show(makeView('DefensePanel', rowOf(id)));
    return game.view('DefensePanel');
  };
  /** Attacks from the city's panel, up to the result. */
  const attack = async (id: number, fightType: number = FightCMD.DEFENSE_FIGHT) => {
    // The first tap opens the line-up and the second sends it. A city where nobody stands has no
    // line-up, so this helper doesn't suit it.
    const { x_btn } = await look(id);
    await game.tap(x_btn);
    await game.tap('x_btnSave');
    // Each kind of fight has its own service. With the wrong fightType the wait below would watch
    // a service that never starts.
    const fight = fights().getFightService(fightType);
    await game.until(() => fight.isFighting, 'The fight never begins');
    // Before a fight against a beast, a pop-up shows it.
    if (fightType === FightCMD.DEFENSE_DOGZ_FIGHT) await game.closePopUp();
    // From here the fight needs no taps. It gets a longer limit than the other waits, as it has to
    // be played to its end.
    fight.isAuto = true;
    await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
    await game.settle();
    return fight;
  };
  return { game, look, attack };
}

test('the player takes a guarded city, and comes back to the map with it in the middle', async () => {
  const { game, attack } = await enterState();
  const merit = game.holds('34:1');
  // The spy still calls the real add, so the gains reach the bag as well as the record of calls.
  const gains = vi.spyOn(MaterilDataManager, 'add');
  await attack(GUARDED);
  const { attackAward, randomAward } = rowOf(GUARDED);
  // The random part may be any entry of its group, so the fixed award is joined with each of them,
  // and the gain has to equal one of these sums.
  const outcomes = awardGroup(randomAward).map(({ award }) => joined([attackAward, award]));
  // The reason picks the gain of this fight out of whatever else was added to the bag.
  expect(outcomes).toContain(gains.mock.calls.find(([, reason]) => reason === USEIngotMsg.DEFENSE_ADD)?.[0]);
  await game.sees('城池已被攻占');
  await game.sees('占领奖励待领取');
  expect(game.holds('34:1')).toBeGreaterThan(merit);
  expect(war().cityMap).toContain(GUARDED);
  expect(war().awards.cityAwardRed()).toBe(true);
  await game.closePopUp();
  await game.sees(rowOf(GUARDED).name);
  const map = await game.view('DefenseUi');
  const { hScrollBar } = map.x_panel;
  // The bar can't go beyond its maximum, so a city near the right edge ends up as close to the
  // middle as the map allows.
  expect(hScrollBar.value).toBeCloseTo(Math.min(hScrollBar.max, scrollTo(rowOf(GUARDED), war().panelWidth)));
  // A city won in a fight is reported with isOccupy 0, one that was simply entered with 1.
  // costType 1 is a free attack, 2 one paid with an order.
  expect(game.asked(REPORT)).toMatchObject([{ cityId: GUARDED, stateId: STATE, type: 1, isOccupy: 0, costType: 1 }]);
});

test('who asks about the holders of posts is led to the posts', async () => {
  const { game } = await enterState();
  // The tap only brings up a question; the player goes to the posts once he confirms it.
  await game.tap('x_rankBox');
  await game.tap('确定');
  await game.view('OfficePostUi');
});

test('a new holder of a post shows on both maps at once', async () => {
  const { game } = await enterState();
  // A copy of a real holder in which just the name is changed, so nothing else can make the text
  // differ.
  const holder = [...getInstance('OfficePostService').fightModelMap.values()][0]!;
  // Each map gets a name of its own, so the second can't pass by still showing what the first push
  // brought.
  for (const [view, name] of [
    ['DefenseUi', '一剑'],
    ['DefenseWorldUi', '二剑'],
  ] as const) {
    const map = await game.view(view);
    game.player.push(800013, { fightModelMap: [{ key: '1', postFightModel: { ...holder, name } }] });
    await game.settle();
    expect(map.x_playName1.text).toContain(name);
    // Leaves the state's map, so that the next round finds the map of all states in front.
    getInstance('DefenseControl').cost();
    await game.settle();
  }
});

test('the mark of a war goes with it, also for who has been on another map', async () => {
  const { game } = await enterState();
  getInstance('DefenseControl').cost();
  const map = await game.view('DefenseWorldUi');
  // The box of a state also has other children, and a mark may be there but hidden, so only
  // visible animations count.
  const marks = () => map.x_box8.children.filter((it) => it instanceof FrameAnimation && it.visible);
  const city = Table.getAll('cityConfig').find((it) => it.stateBelongs === STATE && it.isMainCity === 1)!;
  // The fields are state, city, attacker, troops at the start, troops lost, guild, and one more
  // number. Here 10 of 100 are lost.
  game.player.push(200510, { text: `${STATE}:${city.id}:云:100:10:盟:9` });
  await game.passTime(2000);
  expect(marks()).toHaveLength(1);
  // The mark is on the map of all states. Going into the state and back makes that map show itself
  // again, which must not bring back a war that is over.
  await game.tap(`x_touchImg${STATE}`);
  getInstance('DefenseControl').cost();
  // The map of all states has asked the server again, which knows of no war.
  await game.settle();
  expect(marks()).toHaveLength(0);
});

test('a beast stands before the members, and looks and fights like itself', async () => {
  const { game, look, attack } = await enterState();
  const panel = await look(OF_A_BEAST);
  // The garrison comes in replies of its own after the panel has opened, so the name has to be
  // waited for.
  await game.until(() => panel.x_name.text.startsWith('白虎监兵'));
  expect(panel.x_db.user?.loadSource).toBe(Table.get('factionBossConfig', 2)!.action);
  await game.closePopUp();
  const fight = await attack(OF_A_BEAST, FightCMD.DEFENSE_DOGZ_FIGHT);
  // Camp 1 is the defending side. The fighter's name, picture and skills come from the beast's row
  // in factionBossConfig, not from the table of heroes.
  const beast = fight.heroManager.arr.find(({ camp }) => camp === 1);
  expect(beast?.data.name).toBe('白虎监兵');
  expect(beast?.data.action).toBe(Table.get('factionBossConfig', 2)!.action);
  expect(beast?.data.skills).toHaveLength(3);
  // The words use whole numbers that add up to 100: 66.67 is shown as 66, and the loss as 100 - 66
  // = 34. The model keeps the exact value.
  await game.sees('城防削弱 34%，剩余 66%');
  expect(war().getById(OF_A_BEAST)?.getHp()).toBe(66.67);
  await game.closePopUp();
  const behind = await look(OF_A_BEAST);
  // With the beast beaten, the next defender is a member, whose name begins with his server.
  await game.until(() => behind.x_name.text.startsWith('S1.'), 'The beast stands there still');
});

test('where nobody stands, the city falls without a line-up; others are refused before anything is sent', async () => {
  const { game, look } = await enterState();
  // One city is out of reach and one is under protection. Each has its own words, so the test also
  // tells which rule has refused.
  for (const [id, words] of [
    [FARAWAY, '只能进攻与本公会相邻的城池'],
    [PROTECTED, '城池正在免战'],
  ] as const) {
    await game.tap((await look(id)).x_btn);
    await game.sees(words);
    await game.closePopUp();
  }
  expect((await look(OWN)).x_btn.visible).toBe(false);
  await game.closePopUp();
  // Checked before the empty city is entered, so it covers the refused cities and the guild's own.
  expect(game.asked(FIGHT)).toEqual([]);

  // The feats are raised by a later reply, so the old number is kept here and the rise is waited
  // for below.
  const feats = war().awards.featsNum;
  await game.tap((await look(EMPTY)).x_btn);
  await game.sees('恭喜获得');
  expect(war().cityMap).toContain(EMPTY);
  await game.until(() => war().awards.featsNum > feats, 'The feats stay as they were');
  // No fight took place, so the report has neither a seed nor a winner.
  expect(game.asked(REPORT)).toMatchObject([{ isOccupy: 1, randomSeed: 0, winUserId: 0 }]);
  await game.closePopUp();
  // Not every line of the channel has a text. The others become empty strings, so that wordsOfLine
  // is only called where there is one.
  const news = getInstance('ChatService')
    .linesOf(channel.system)
    .map((line) => ('text' in line ? wordsOfLine(line.text) : ''));
  expect(news).toContain(`凌霄阁攻占了兖州${rowOf(EMPTY).name}！`);
  expect((await look(EMPTY)).x_lab.text).toBe('尚无人驻守');
});

/** Another guild takes a city. */
function takenByOthers({ player }: Game, cityId: number): void {
  // Within this function war is this plain object and hides the service getter of the same name.
  const war = { warStarTime: -1, starTroop: -1, subTroop: -1 };
  const guild = { school: '6', schoolName: '四海同心盟', identification: '海' };
  // The city is taken at the server's present time, so it counts as newly taken and is under
  // protection from then on.
  player.push(200511, { userName: '云鹤', city: { cityId, occupyTime: player.now, ...guild, ...war } });
}

test('a city that another guild takes while the player chooses his heroes is not attacked', async () => {
  const { game, look } = await enterState();
  await game.tap((await look(DEFENDED)).x_btn);
  // The line-up has to be open before the city changes hands; otherwise the first tap would be
  // refused, and the check made on saving would go untested.
  await game.sees('x_btnSave');
  takenByOthers(game, DEFENDED);
  await game.settle();
  await game.tap('x_btnSave');
  await game.sees('城池已被他人攻占，正在免战');
  // The refusal leads back to the panel of the same city, where the player sees who holds it now.
  expect((await game.view('DefensePanel')).data.id).toBe(DEFENDED);
  expect(game.asked(FIGHT)).toEqual([]);
});

test('a city that another guild takes during the fight is not reported', async () => {
  const { game, look } = await enterState();
  await game.tap((await look(DEFENDED)).x_btn);
  await game.tap('x_btnSave');
  const fight = fights().getFightService(FightCMD.DEFENSE_FIGHT);
  await game.until(() => fight.isFighting, 'The fight never begins');
  // While this fight runs, another attack only shows it again.
  const defender = { ...war().garrsionInfo!, cityId: EMPTY, userId: 0 };
  war().attacks.attackCity({ city: rowOf(EMPTY), kind: 2, defender }, 0);
  await game.settle();
  // The one request is that of the running fight; the second attack has sent none.
  expect(game.asked(FIGHT)).toHaveLength(1);
  takenByOthers(game, DEFENDED);
  // Auto play starts only after the city has changed hands, so the fight can't end too early.
  fight.isAuto = true;
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  await game.sees('本次战果不计');
  expect(game.asked(REPORT)).toEqual([]);
});

test('an attack on the city that is looked at asks about it anew, whatever names the attackers have', async () => {
  const { game, look } = await enterState();
  await look(GUARDED);
  // Opening the panel has already sent some of these requests, so the checks compare with these
  // counts and not with zero.
  const before = [DETAIL, TEAMS, BEASTS].map((command) => game.asked(command).length);
  // Both names contain a colon, so the fields can't be found by counting from the left. The troops
  // must still be read as 400 with 100 lost: (400 - 100) / 400 is 75%.
  game.player.push(200510, { text: `${STATE}:${GUARDED}:a:b:400.0:100.0:x:y:3` });
  await game.settle();
  expect(war().getByIdNpc(GUARDED)?.getHp()).toBe(75);
  // The computer holds the city, so there are no garrisons to ask for.
  expect([DETAIL, TEAMS, BEASTS].map((command, i) => game.asked(command).length - before[i]!)).toEqual([1, 0, 0]);
  // This text lacks the last number, the next names an unknown city, and the third is empty. The
  // first still counts, (4 - 1) / 4 being 75%, while the other two must do no harm.
  game.player.push(200510, { text: `${STATE}:${OWN}:云鹤:4:1:逍遥谷` });
  game.player.push(200510, { text: '8:9999:云鹤:4:1:逍遥谷:5' });
  game.player.push(200510, { text: '' });
  await game.settle();
  expect([war().getById(OWN)?.getHp(), war().getById(OWN)?.isFight]).toEqual([75, true]);
  // Still one request more than before: news of cities that aren't looked at asks for nothing.
  expect(game.asked(DETAIL)).toHaveLength(before[0]! + 1);
});

test('orders cost more with each, ten a day, and are used once no attack is free', async () => {
  const { game } = await enterState({ has: '1:1:100000' });
  const { orders } = war();
  // Three orders cost 180 and not 3 * 50 = 150, because each one is dearer than the one before.
  expect([orders.costOf(1), orders.costOf(3)]).toEqual(['1:1:50', '1:1:180']);
  await game.tap('x_addBtn');
  await game.tap('最大');
  await game.tap(/^确\s*定$/);
  await game.sees('恭喜获得');
  await game.closePopUp();
  // The player starts with two orders, so ten more make twelve. They are bought in a single
  // request.
  expect([game.asked(BUY), game.holds('98:5')]).toEqual([[{ buyNum: 10 }], 12]);
  await game.tap('x_addBtn');
  await game.sees('购买次数已达上限');
  // A new day brings back both the ten purchases and the three free attacks.
  await game.passTime(DAY);
  expect([orders.canBuy(), orders.free_count]).toEqual([10, 3]);
});

test('what a city and the map say of orders follows those that are gained meanwhile', async () => {
  const { game, look } = await enterState();
  const panel = await look(EMPTY);
  const before = war().orders.getLing();
  // The first call raises what the client holds, the second what the server holds, so that the two
  // agree.
  MaterilDataManager.add('98:5:3', 0, SILENT);
  grant(game.player, '98:5:3');
  // The panel has been open all along: its label has to follow the bag without being opened anew.
  // With two orders at hand it reads 1/5.
  expect(panel.x_costLab.text).toBe(`1/${before + 3}`);
  await game.sees(`军令:${before + 3}`);
});

test('orders that cost nothing bring none', async () => {
  playServer();
  await enterState();
  const before = heldCount(98, 5);
  const reply = { cost: '', award: '98:5:1', buyCount: 1 };
  // The third argument of send takes the reply. It is called at once, so the bag can be checked
  // without waiting, and later sends reach the real function again.
  vi.spyOn(SocketControl, 'send').mockImplementationOnce((...[, , take]) => take?.(reply as never, {}));
  war().orders.buyPhysical(1);
  expect(heldCount(98, 5)).toBe(before);
});

// Three attacks a day are free. With two used the third is still free, in the way 1; with three
// used the next costs an order, in the way 2.
test.each([
  [3, 2],
  [2, 1],
])('with %d free attacks used, the next is paid in the way %d', async (used, costType) => {
  const { game, look } = await enterState({
    prepare: (player) => void Object.assign(cityWarToday(player), { free: used }),
  });
  const held = game.holds('98:5');
  await game.tap((await look(EMPTY)).x_btn);
  await game.sees('恭喜获得');
  expect(game.asked(REPORT)).toMatchObject([{ costType }]);
  // The way less one is the number of orders spent: 2 - 1 = 1 with an order, 1 - 1 = 0 without.
  expect(held - game.holds('98:5')).toBe(costType - 1);
});

// Ten orders can be bought a day. After nine the player is offered the last one; after ten he is
// only told that he has too few.
test.each([
  [9, '购买军令'],
  [10, '军令不足'],
])('without an order, and with %d bought today, the player reads "%s"', async (bought, words) => {
  const { game, look } = await enterState({
    prepare(player) {
      // Takes away the two orders that the player starts with; with the three free attacks used as
      // well, nothing is left to pay with.
      pay(player, '98:5:2');
      Object.assign(cityWarToday(player), { free: 3, bought });
    },
  });
  await game.tap((await look(EMPTY)).x_btn);
  // Buttons may have spaces between their characters, so the pattern allows them after each one.
  await game.sees(new RegExp([...words].join('\\s*')));
  expect(game.asked(FIGHT)).toEqual([]);
});

test('whoever looks on before a reply has come gets what he looks at last', async () => {
  const { game } = await enterState();
  const open = (id: number) => getInstance('ViewControl').addSmallPanel(makeView('DefensePanel', rowOf(id)));
  // Nothing is awaited between these calls, so the first city's reply is still on its way when the
  // second panel opens.
  open(OWN);
  getInstance('ViewControl').removeSmallPanel();
  open(DEFENDED);
  await game.until(() => war().garrsionInfo?.cityId === DEFENDED);
  await game.until(() => war().garrisons.userList(DEFENDED)?.length === 1);
  await game.closePopUp();

  await game.tap('x_report');
  const { news } = war();
  // The reply for tab 2 finds tab 3 open and is dropped. The player has no reports of his own, so
  // the list must end up empty.
  news.tab = 2;
  news.reportMsg();
  news.tab = 3;
  news.reportMsg();
  await game.sees('暂无战报');
  await game.closePopUp();

  await game.tap('军情');
  // Teams and cities are asked for with the same command and differ only in the type. Neither
  // request may push out the other, so both lists have to fill.
  await game.until(() => news.fightInfoArr2.length === 2 && news.fightInfoArr1.length === 12);
});

test('a city whose details were refused is asked about again by the attack', async () => {
  const { game, look } = await enterState();
  // Has to come before look, as the panel asks for the details when it opens.
  game.refuseNext(DETAIL);
  const { x_btn } = await look(GUARDED);
  await game.sees('操作失败');
  // Without details there is no defender to attack, so the first tap only asks again. The line-up
  // opens with the second.
  await game.tap(x_btn);
  expect(war().garrsionInfo?.cityId).toBe(GUARDED);
  await game.tap(x_btn);
  await game.sees('x_btnSave');
});

test('heroes and beasts guard a city of the guild, but not one at war', async () => {
  const { game, look } = await enterState();
  const { garrisons } = war();
  // While the guild has a city without a full garrison, its state calls for one.
  expect(garrisons.isWantedIn(STATE)).toBe(true);
  const panel = await look(OWN);
  await game.tap('驻守', { within: panel.x_btnList });
  await game.tap(panel.x_btn2);
  await game.sees(`我的阵容（驻守于${rowOf(OWN).name}）`);
  expect(panel.x_btn2.label).toBe('撤离');
  // The player's own team now stands in the city, so the panel shows his name after that of his
  // server.
  await game.until(() => panel.x_name.text.endsWith(getInstance('UserDataModel').petName), 'The player is not there');
  await game.tap('神兽', { within: panel.x_btnList });
  await game.tap('x_btn', { within: panel.x_dogzList });
  // The first is free, so the guild has it though nobody has fed it yet.
  await game.until(() => garrisons.getCityDogz(OWN) === 1);
  // The beast goes before the members, so its name takes the place of the player's.
  await game.until(() => panel.x_name.text.startsWith('九天麒麟'), 'The beast is not there');
  // With heroes and a beast both there, the city asks for nothing more.
  expect(garrisons.isWanted(OWN)).toBe(false);
  await game.closePopUp();

  await look(AT_WAR);
  garrisons.garrsionCity(AT_WAR);
  await game.sees('城池交战中，暂不能驻守');
  garrisons.garrsionDogz(2, AT_WAR);
  garrisons.garrsionCity(DEFENDED);
  await game.sees('只能驻守本公会的城池');
  // Both requests come from the city OWN. The attempts at the other two cities were refused
  // without a word to the server.
  expect([game.asked(GARRISON).length, game.asked(BEAST).length]).toEqual([1, 1]);

  await game.passTime(HOUR);
  // The calls that placed them also take them away, because beast and heroes are already in this
  // very city.
  garrisons.garrsionDogz(1, OWN);
  garrisons.garrsionCity(OWN);
  await game.until(() => garrisons.myGarrsionCityId === 0 && garrisons.getCityDogz(OWN) === 0);
});

test('the next city tells its garrison also when the player has just sent his heroes into the one before', async () => {
  const { game, look } = await enterState();
  await look(OWN);
  // The lag keeps the reply for the first city on its way until the second is open, so the two
  // requests overlap.
  game.network.lag = 200;
  war().garrisons.garrsionCity(OWN);
  await game.closePopUp();
  await look(AT_WAR);
  await game.until(() => war().garrisons.userList(AT_WAR));
  // The late reply must still count for the city it was sent for, though another one is open by
  // then.
  expect(war().garrisons.isThere(OWN)).toBe(true);
});

test('who is fighting or at war stays where he is', async () => {
  const { game, look } = await enterState();
  await look(OWN);
  await game.settle();
  const { garrisons } = war();
  // The columns are the city where the heroes are, whether they are being fought, the city asked
  // for, and the refusal. The third case is refused by the city's war alone.
  for (const [from, isFought, to, words] of [
    [0, true, OWN, '你的英雄正在守城，暂不能调动'],
    [OWN, true, OWN, '城池交战中，暂不能撤离'],
    [AT_WAR, false, AT_WAR, '城池交战中，暂不能撤离'],
  ] as const) {
    // The state is set by hand, since these moments would be hard to reach by playing.
    Object.assign(garrisons, { myGarrsionCityId: from, myCityFight: isFought });
    garrisons.garrsionCity(to);
    await game.sees(words);
    // Lets the words disappear. The second and third cases expect the same ones, and the third
    // could otherwise pass on those of the second.
    await game.passTime(4000);
  }
  // The heroes are out of the way again, so what follows depends on the beasts alone.
  garrisons.myGarrsionCityId = 0;
  const beasts = vi.spyOn(garrisons, 'dogzArr', 'get');
  for (const [city, isFight, words] of [
    [OWN, 0, '每座城池只能驻守一只神兽'],
    [0, 1, '神兽正在守城，暂不能调动'],
  ] as const) {
    const other = { bossId: 3, bossLv: 1, bossExp: 0, city, isFight: 0 };
    // First beast 3 already stands in the city, so beast 2 finds no room. Then the city is free,
    // but beast 2 is itself in a fight.
    beasts.mockReturnValue([{ ...other, bossId: 2, city: 0, isFight }, other]);
    garrisons.garrsionDogz(2, OWN);
    await game.sees(words);
  }
  expect([...game.asked(GARRISON), ...game.asked(BEAST)]).toEqual([]);
});

test('with a lost city, its garrison is free again', async () => {
  const { game } = await enterState();
  const { garrisons } = war();
  garrisons.myGarrsionCityId = OWN;
  // The server's own record has to change as well as the push, or a later request would bring the
  // old holder back.
  setCity(game.player, OWN, { guild: 6, since: game.player.now, teams: 1, beast: 0 });
  takenByOthers(game, OWN);
  await game.until(() => garrisons.myGarrsionCityId === 0);
  // Only the lost city leaves the list; the guild's other one stays.
  expect(war().cityMap).toEqual([AT_WAR]);
  const [last] = getInstance('ChatService').linesOf(channel.system).slice(-1);
  expect(last && 'text' in last && wordsOfLine(last.text)).toContain('凌霄阁失去了');
});

test('the login after a cut tells anew where the beasts are', async () => {
  const { game, look } = await enterState();
  await look(OWN);
  await game.settle();
  // As if another leader had placed the beast: the service doesn't hear of the reply.
  SocketControl.send(BEAST, { cityId: OWN, stateId: STATE, type: 1, bossId: 2 }, null, game);
  await game.settle();
  // Shows that the client has missed the change, so the 2 below can only come from the login.
  expect(war().garrisons.getCityDogz(OWN)).toBe(0);
  await game.logInAgain();
  expect(war().garrisons.getCityDogz(OWN)).toBe(2);
});

test('a member without a post leaves the beasts where they are', async () => {
  const { game, look } = await enterState({ prepare: (player) => (guildState(player).duty = duty.member) });
  // Even in a city of the guild that has room, the post alone decides, and the refusal comes
  // before any request.
  await look(OWN);
  war().garrisons.garrsionDogz(2, OWN);
  await game.sees('只有会长、副会长与精英可以调动神兽');
  expect(game.asked(BEAST)).toEqual([]);
});

test('the best city pays until two hours are full; then the server is asked once, and the player collects', async () => {
  const game = await enterGame();
  const { income } = war();
  const syncs = () => game.asked(33318).length;
  expect(income.getShowIncomeCity()?.id).toBe(AT_WAR);
  const held = war().cityMap;
  // AT_WAR is put first and DEFENDED still wins, so the order of this list doesn't settle a tie.
  war().cityMap = [AT_WAR, DEFENDED];
  expect(income.getShowIncomeCity()?.id, 'the first of two that bring the same').toBe(DEFENDED);
  // The real list is put back, as the rest of the test depends on it.
  war().cityMap = held;
  expect(income.income_time).toBeGreaterThanOrEqual(75 * 60);
  expect(syncs()).toBe(0);
  // At least 75 minutes had gathered, so 50 more make 4500 + 3000 = 7500 seconds or more. That is
  // past the limit of 7200, where the time stops and one request goes out.
  await game.passTime(50 * MINUTE);
  expect([income.income_time, syncs()]).toEqual([7200, 1]);
  await game.open('DefenseWorldControl');
  await game.tap('x_income');
  await game.sees('已累积 02:00:00');
  await game.tap('x_okBtn');
  await game.sees('恭喜获得');
  expect([income.income_time, income.incomeRed()]).toEqual([0, false]);
});

// The income is ready on both levels. Only the summary that calls the player waits for level 40.
test.each([
  [39, false],
  [40, true],
])('on level %d, what waits in the war calls the player: %s', async (level, calls) => {
  await enterGame({ level });
  expect(war().income.incomeRed()).toBe(true);
  expect(war().allRed()).toBe(calls);
});

test('awards for feats and for cities are claimed, each once', async () => {
  const game = await enterGame();
  await game.open('DefenseWorldControl');
  const { awards } = war();
  const ready = () => [awards.awardRed(), awards.cityAwardRed()];
  expect(ready()).toEqual([true, true]);
  // Award 1 stands at the end although its number is the lowest; the two that are claimed below
  // lead the list.
  expect(awards.getTotalSort().map(({ id }) => id)).toEqual([2, 3, 4, 5, 6, 7, 8, 1]);
  const stateAt = (num: number) => awards.stateOfFeats({ id: 99, num, award: '' });
  // The player has 680 feats, so reaching the number exactly is enough, and one more is out of
  // reach. The id 99 is in no list of claimed awards.
  expect([680, 681].map(stateAt)).toEqual(['claimable', 'unreached']);
  await game.tap('x_awardBtn');
  for (const _ of [2, 3]) {
    await game.tap(/^领\s*取$/);
    await game.sees('恭喜获得');
    // The pop-up has to go before the next award can be tapped.
    await game.closePopUp();
  }
  await game.tap('占领奖励');
  await game.tap(/^领\s*取$/);
  await game.sees('恭喜获得');
  expect(ready()).toEqual([false, false]);
});

test('the soul strengthens the heroes who attack a city, and in no other fight', async () => {
  const game = await enterGame();
  const soul = getInstance('DefenseSoulService');
  const types = [FightCMD.DEFENSE_FIGHT, FightCMD.DEFENSE_DOGZ_FIGHT, FightCMD.TOWER];
  // The attack of the first hero in the line-up for that kind of fight stands for them all.
  const attackIn = (fightType: number) => getInstance('FightDmblService').getDeployInfo(fightType)[0]!.info.atk;
  const before = types.map(attackIn);
  soul.upLv(soul.step!);
  await game.settle();
  // The tower is there as the counterpart: a bonus given in every fight would pass the other two
  // checks.
  expect(types.map((type, i) => attackIn(type) > before[i]!)).toEqual([true, true, false]);
});

test('the soul rises for merit, and unlocks its skills', async () => {
  const game = await enterGame();
  await game.open('DefenseSoulService');
  const view = await game.view('DefenseSoulUi');
  // Returns whether the tip is open, the words on its lock, and whether the icon shows a lock.
  const skill = async () => {
    await game.tap('x_skillIcon1');
    return [view.x_tipBox.visible, view.x_lockLab.text, view.x_lock1.visible];
  };
  expect(await skill()).toEqual([true, '军魂祝福5级开启', true]);
  await game.tap('x_lvUpBtn');
  await game.sees('等级5');
  // The rise closes the tip, so the next tap opens it with fresh words instead of leaving old ones
  // in it.
  expect(view.x_tipBox.visible).toBe(false);
  expect(await skill()).toEqual([true, '', false]);
});

test.each([
  [59, 0],
  [60, 1],
])('with %d merit the soul is raised %d times', async (merit, times) => {
  // The player starts with 1600 merit. Paying 1541 leaves 59, one too few for a step; paying 1540
  // leaves exactly 60.
  const game = await enterGame({ prepare: (player) => void pay(player, `34:1:${1600 - merit}`) });
  await game.open('DefenseSoulService');
  await game.tap('x_lvUpBtn');
  await game.settle();
  expect(game.asked(33326)).toHaveLength(times);
});

test('both maps stay where the player has moved them while another window covers them', async () => {
  const { game } = await enterState();
  const moved = async (name: 'DefenseUi' | 'DefenseWorldUi') => {
    const { hScrollBar } = (await game.view(name)).x_panel;
    hScrollBar.value = 100;
    await game.open('ArenaShopControl');
    getInstance('ViewControl').removePanel('ArenaShopControl');
    await game.settle();
    // The view is fetched again, since the map may have been built anew while the shop covered it.
    return (await game.view(name)).x_panel.hScrollBar.value;
  };
  const inState = await moved('DefenseUi');
  getInstance('ViewControl').removePanel('DefenseControl');
  await game.settle();
  // The state's map was measured before it was removed; the other can only be measured now that it
  // is in front.
  expect([inState, await moved('DefenseWorldUi')]).toEqual([100, 100]);
});

test('each report names the guild that the map shows in the city, also once the player has left the guild for which he took it', async () => {
  const { game, look } = await enterState();
  await game.tap((await look(EMPTY)).x_btn);
  await game.sees('恭喜获得');
  leaveGuild(game.player);
  // The player is now in guild 6, so a report that took its guild from him as he is today would
  // name the wrong one.
  enterGuild(game.player, 6);
  await game.logInAgain();
  await game.open('DefenseWorldControl');
  await game.tap(`x_touchImg${STATE}`);
  await game.tap('x_report');
  const here = war().news.reportArr.filter(({ stateId }) => stateId === STATE);
  // The loop below would pass over an empty list without checking anything, so the number is fixed
  // first.
  expect(here).toHaveLength(7);
  for (const { cityId, userSchoolId } of here) expect(war().getById(cityId)?.alliance_id).toBe(userSchoolId);
});

test('a guild holds cities only where the war is open', async () => {
  await enterGame({ prepare: (player) => enterGuild(player, 6) });
  const states = war().cityMap.map((id) => Table.get('stateConfig', rowOf(id).stateBelongs));
  // every is true for an empty list, so the test also makes sure that the guild has cities at all.
  expect([states.length > 0, states.every(isOpenState)]).toEqual([true, true]);
});

test('who is out of his guild finds himself in the city, and the war is no longer his', async () => {
  const { game, look } = await enterState();
  await look(OWN);
  leaveGuild(game.player);
  // leaveGuild changes only the server's side; the client learns of it by this push.
  game.player.push(888982, {});
  await game.seesNo(rowOf(OWN).name);
  // The list of cities, the call to the player and the offer to garrison all have to be cleared,
  // or the city would still point to a war he has no part in.
  expect([war().cityMap, war().allRed(), war().garrisons.showZhuShou()]).toEqual([[], false, false]);
  await game.open('DefenseWorldControl');
  await game.sees('请先加入公会');
});

test('whoever loses his guild while a shop covers the map does not come back to it', async () => {
  const { game } = await enterState();
  await game.tap('x_shopBtn');
  await game.sees('军功商店');
  leaveGuild(game.player);
  game.player.push(888982, {});
  await game.settle();
  // Closing a window normally uncovers the one below. Here that was the war's map, which is no
  // longer open to him.
  getInstance('ViewControl').removePanel('ArenaShopControl');
  await game.settle();
  expect(getInstance('PanelControl').selectControl).toBeUndefined();
});

test('the list of the forces leads to a city, also in the state that is open', async () => {
  const { game } = await enterState();
  for (const map of ['DefenseControl', 'DefenseWorldControl'] as const) {
    await game.open(map);
    await game.tap('军情');
    // Counted from 0, this is the second city of the list, AT_WAR.
    await game.tap('前往', { nth: 1 });
    const panel = await game.view('DefensePanel');
    // The id is used up by the jump and goes back to -1, so the map doesn't open the same city
    // again the next time.
    expect([panel.data.id, war().jumpId]).toEqual([AT_WAR, -1]);
    await game.closePopUp();
    await game.sees('全部城池');
    await game.closePopUp();
    await game.sees(rowOf(OWN).name);
  }
});

test('of the members, who guards a city comes first; one without a fashion wears the first of his sex', async () => {
  const { game } = await enterState();
  await game.tap('军情');
  const { x_list2 } = await game.view('DefenseFightPanel');
  const { news } = war();
  await game.until(() => news.fightInfoArr1.length > 0);
  const guards = (teams: readonly unknown[]) => (teams as typeof news.fightInfoArr1).map(({ cityId }) => cityId > 0);
  // The list as received begins with a member who guards nothing, so the check below can't pass
  // without sorting.
  expect(guards(news.fightInfoArr1)[0]).toBe(false);
  // The expected order is sorted from a mapped copy, so the list in news stays as it was.
  expect(guards(x_list2.array)).toEqual(guards(news.fightInfoArr1).sort((a, b) => Number(b) - Number(a)));

  const cell = new DefenseTeamItem();
  cell.dataChange({ ...news.fightInfoArr1[0]!, sexId: 0, fashion: 0 });
  const first = getInstance('LeadActorService').getHeadImage(1, 0);
  expect(cell.x_icon.children).toContainEqual(expect.objectContaining({ skin: first }));
});

test('whoever opens the ranking by feats sees himself below all, also while nobody is ranked', async () => {
  const game = await enterGame();
  await game.open('DefenseWorldControl');
  const { petName } = getInstance('UserDataModel');
  for (const [rows, ranked] of [
    [undefined, '青萝'],
    [0, '暂无排行，虚位以待'],
  ] as const) {
    // 0 makes the server send an empty ranking; undefined leaves it as it is.
    game.player.world.rankPage = rows;
    await game.tap('x_feats');
    const within = await game.view('DefenseRankPanel');
    await game.sees(new RegExp(ranked), { within });
    // Looked for in the player's own row only, as his name might also stand among the ranked.
    await game.sees(new RegExp(petName), { within: within.own.name });
    await game.closePopUp();
  }
});

test('in the ranking by feats the player’s row has the power of his top bar', async () => {
  const game = await enterGame({ has: '51:5:1#2202:5:1#2203:5:1' });
  // What fashions add to the heroes is known to the client alone.
  for (const id of [3, 5, 6]) getInstance('FashionService').propCompose(Table.get('leadingActorFashionConfig', id)!);
  await game.settle();
  await game.show(makeView('DefenseRankPanel'));
  const { board } = await game.view('DefenseRankPanel');
  // The row is found by the user's id and not by its place, which depends on the others' feats.
  const own = (board.list.array as RankEntry[]).find(({ userId }) => userId === game.player.userId)!;
  expect(own.detail).toBe(powerWords(getInstance('PowerUtil').getPlayerPower()));
});

test('the ranking that is left open over midnight begins anew, and fills itself again', async () => {
  const game = await enterGame();
  // Short pages, so that the open list needs several of them and the refill has more than the
  // first to fetch.
  game.player.world.rankPage = 5;
  await game.show(makeView('DefenseRankPanel'));
  await game.settle();
  const pages = [...war().news.rankArr.keys()];
  await game.passFrame(DAY);
  await game.settle();
  // Page 1 empties the map when it arrives, so equal keys mean that the later pages were fetched
  // again too.
  expect([...war().news.rankArr.keys()]).toEqual(pages);
});

test('a page of the ranking that comes again says nothing, and the first begins anew', async () => {
  const game = await enterGame();
  const { news } = war();
  for (const page of [1, 2, 2]) {
    news.rankMsg(page);
    await game.settle();
  }
  expect([...news.rankArr.keys()]).toEqual([1, 2]);
  // This number comes from the awards service and not from the reply of the ranking.
  expect(news.myRankMsg.userNum).toBe(680);
  // Page 3 was asked for before the ranking began anew.
  for (const page of [1, 3]) news.rankMsg(page);
  await game.settle();
  expect([...news.rankArr.keys()]).toEqual([1]);
});
