/*
 * Checks the guild's shop, its ranking and the assistant's guild affairs in a running game. Each
 * test enters the game first, then takes the services from the registry and compares what they or
 * the views tell. Some expected values are fixed numbers, others are worked out from the services'
 * own data. Where a test changes the player's realm or guild in the client, it puts the old value
 * back.
 */
import { expect, test } from 'vitest';
import { guildState } from '../../../standin/areas/guild/guilds.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Tools } from '../../ui/Tools.ts';
import { shopGroup } from '../shop/hub/shops.ts';
import { affairOf, affairType, type Choice } from '../task/assistant/affairs.ts';
import { openGuildPlace } from './hall/places.ts';
import type { GuildRankList } from './ranking/GuildRank.ts';

test('the pavilion sells by the realm of the lead character', async () => {
  await enterGame();
  const shop = getInstance('GuildShopService');
  const locks = () => shop.goods().filter(({ lock }) => lock).length;
  const realms = getInstance('LeadRealmService');
  const own = realms.realmLv;
  // The player's own realm comes last, so the loop itself leaves `realmLv` as it was. The locks
  // are counted while each realm is set.
  const locksAt = [1, 2, own].map((lv) => {
    realms.realmLv = lv;
    return locks();
  });
  expect(locksAt).toEqual([6, 4, 0]);
});

test('the pavilion sells only to members', async () => {
  const game = await enterGame({ has: '18:1:1000' });
  const soldIn = () => getInstance('ShopService').getTopBtnData(shopGroup.guild).length;
  const soldByAssistant = () =>
    getInstance2('LittleMaidService')
      .getShopsBtnArr()
      .map(({ type }) => type);
  expect(soldIn()).toBe(2);
  expect(soldByAssistant()).toContain(shopGroup.guild);
  openGuildPlace('shop');
  await game.settle();
  getInstance('GuildShopService').buy(1, 1);
  await game.sees('恭喜获得');
  // The purchase takes 50 of the 1000 given at the start.
  expect(game.holds('18:1')).toBe(950);

  // Takes the membership away in the client's data only. The last line of the test restores it
  // from the guild's own state.
  getInstance('UserDataModel').association = 0;
  openGuildPlace('affairs');
  await game.sees('请先加入公会');
  expect(soldIn()).toBe(0);
  expect(soldByAssistant()).not.toContain(shopGroup.guild);
  getInstance('UserDataModel').association = guildState(game.player).id;
});

test('the strongest two of a guild stand on the podium, and the third place is vacant', async () => {
  const game = await enterGame({
    prepare: (player) => Object.assign(guildState(player), { members: guildState(player).members.slice(0, 1) }),
  });
  openGuildPlace('ranking');
  await game.sees('虚位以待');
  const view = await game.view('GuildRank');
  const { userRankMsg } = getInstance('GuildRankService');
  // This also needs exactly two rows: the one member kept above and the player himself.
  expect([view.seat1, view.seat2].map(({ name }) => name.text)).toEqual(userRankMsg.map(({ name }) => name));
  // `toSorted` returns a copy, so the rows are compared with their own descending order.
  expect(userRankMsg.map(({ rankData }) => rankData)).toEqual(
    userRankMsg.map(({ rankData }) => rankData).toSorted((a, b) => b - a),
  );
  const isOwn = ({ userId }: { userId: number }) => userId === game.player.userId;
  expect(userRankMsg.find(isOwn)!.realm).toBe(getInstance('LeadRealmService').realmLv);
  const { text } = (view.x_list.cellAt(userRankMsg.findIndex(isOwn)) as GuildRankList).rank.score;
  expect(text).toBe(Tools.digitalConversion(getInstance('PowerUtil').getPlayerPower()));
  // A tap on the player's own head opens nothing.
  const tappable = userRankMsg.map((_, i) => (view.x_list.cellAt(i) as GuildRankList).rank.head.mouseEnabled);
  expect(tappable).toEqual(userRankMsg.map((row) => !isOwn(row)));
});

test('the assistant starts all affairs or only the purple ones, and builds as often as the option pays for', async () => {
  await enterGame();
  const choice = (option: number): Choice => ({ option, options: [option], taskOn: '1:1#2:0#3:0#0:4' });
  // Affairs with a `time` of 0 are those still to be started. Option 1 counts all of them, option
  // 2 only those of quality 4.
  const idle = getInstance('GuildAffairService').affairArr.filter(({ time }) => time === 0);
  const affairs = affairOf(affairType.guildAffairs)!;
  expect([1, 2].map((it) => affairs.steps(choice(it)))).toEqual([
    idle.length,
    idle.filter(({ config }) => config.quality === 4).length,
  ]);
  const builds = affairOf(affairType.guildHall)!;
  // Option n stands for n builds, of which the first is free: option 3 pays 30 for the second and
  // 60 for the third.
  expect([1, 2, 3].map((it) => [builds.steps(choice(it)), builds.prices?.(choice(it))])).toEqual([
    [1, []],
    [2, ['1:1:30']],
    [3, ['1:1:30', '1:1:60']],
  ]);
});
