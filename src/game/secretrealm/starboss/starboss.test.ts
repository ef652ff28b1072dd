import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { STAR_BOSS } from '../../../../standin/areas/activity/ids.ts';
import { tower } from '../../../../standin/areas/secretrealm/starboss.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { keepersOf, percentLeft } from './tiers.ts';

const [START, REPORT, BUY] = [33382, 33383, 33384] as const;

const boss = () => getInstance('ZhaiXingQiTanService');

/**
 * Takes the player's way from the activity to the challenge screen. The screen is open when this
 * returns, so the tests can tap its buttons at once.
 */
async function atTheTower(setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  getInstance('ActivityControl').openByAcitvityId(STAR_BOSS);
  await game.tap('登台挑战');
  return { game, view: await game.view('ZhaiXingQiTanChallenge') };
}
type Tower = ReturnType<typeof tower>;
/**
 * Wraps a change to the player's tower state as a set-up for enterGame, so that the game starts
 * out with it.
 */
const withTower = (change: (state: Tower) => void) => ({
  prepare: (player: Parameters<typeof tower>[0]) => change(tower(player)),
});

test('only the entry of the current tier tells what is left of an NPC, and each of two equal ones has his own', () => {
  const npcHpMap = [
    { key: '6', value: '61:2:5' },
    { key: '7', value: '71:2:0#72:4:30#71:6:70' },
  ];
  const left = (tier: number, npc: string) => keepersOf(npc, { tier, npcHpMap }).map(({ hp }) => hp);
  // NPC 71 stands in the team twice. His first place takes the first entry with his id, 0, and his
  // second place the next one, 70. NPC 73 has no entry and stays undefined, which is not the same
  // as 0.
  expect(left(7, '71:2#72:4#71:6#73:7')).toEqual([0, 30, 70, undefined]);
  expect(left(8, '71:2')).toEqual([undefined]);
});

// The share is rounded up: 70 of 1000 is exactly 7, while 71 is 7.1 and gives 8. An empty map
// means that nobody was hit, so it gives 100 and not 0.
test.each([
  ['1:2:1', 1],
  ['1:2:70', 7],
  ['1:2:70#1:4:1', 8],
  ['1:2:0', 0],
  ['', 100],
])('of 1000 hit points, %s are %d percent', (value, percent) => {
  expect(percentLeft(1000, { tier: 1, npcHpMap: value ? [{ key: '1', value }] : [] })).toBe(percent);
});

test('damage stays: a tier falls after several challenges and leads to the next one', async () => {
  const { game, view } = await atTheTower(
    withTower((state) => {
      // The first guardian has fallen and each of the others has one hit point left, so a single
      // challenge can finish the tier.
      const ids = Object.keys(state.hp).map(Number);
      for (const id of ids) state.hp[id] = id === ids[0] ? 0 : 1;
    }),
  );
  // One hit point that is left shows as 1%, and not as 0.
  expect([boss().getBaiFenBi(), view.x_guard0.alpha < 1, view.x_guard1.alpha]).toEqual([1, true, 1]);
  // The third guardian is the same NPC as the first, but he hasn't fallen.
  expect(view.x_guard2.alpha).toBe(1);
  await game.tap('x_challengeBtn1');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const fight = getInstance('FightControl').getFightService(FightCMD.ZHAIXINGQITAN);
  // Only the two who still stand take part, and they start with the health they had left.
  expect(fight.heroManager.getHerosByCamp(1).map(({ hp }) => hp)).toEqual([1, 1]);
  fight.jumpOver();
  await game.view('WinUi');
  // All three guardians are in the report with 0 health, including the one who fell before this
  // fight.
  expect(game.asked(REPORT)[0]).toMatchObject({ tierId: 7, npcHp: expect.stringMatching(/^(\d+:\d:0#?){3}$/) });
  // One of the three challenges is used up. The new tier has no damage yet and so is back at 100
  // percent.
  expect([boss().tier, boss().challengeNum, boss().getBaiFenBi()]).toEqual([8, 2, 100]);
  await game.closePopUp();
  await game.view('ZhaiXingQiTanChallenge');
});

test('of two equal keepers one may stand when the other has fallen', async () => {
  const { game } = await atTheTower();
  await game.tap('x_challengeBtn0');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const { heroManager } = getInstance('FightControl').getFightService(FightCMD.ZHAIXINGQITAN);
  const lost = { randomSeed: 1, fightMap: '0', winUserId: -1 };
  // Hands in a lost fight without playing it to its end. What counts is that the report keeps the
  // two equal NPCs apart by their place in the team.
  getInstance('ZhaiXingQiTanChallangeService').challenge(lost, 15, heroManager.getHerosByCamp(1));
  await game.settle();
  const left = game
    .asked(REPORT)[0]!
    .npcHp.split('#')
    .map((it) => it.split(':').map(Number));
  // The first and the third entry name the same NPC, yet only the first is at 0, so the tier stays
  // at 7.
  expect([left[0]![0] === left[2]![0], left[0]![2], left[2]![2]! > 0, boss().tier]).toEqual([true, 0, true, 7]);
});

test('a tier that falls in the background leads up before the player’s eyes, and counts where it was fought', async () => {
  const { game } = await atTheTower(
    withTower((state) => {
      for (const id of Object.keys(state.hp)) state.hp[Number(id)] = 1;
    }),
  );
  await game.tap('x_challengeBtn0');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // Leaves the fight for the city while it is still running, and then opens the tower again on top
  // of that.
  getInstance('ViewControl').setMainView(CITY);
  getInstance('ActivityControl').openByAcitvityId(STAR_BOSS);
  await game.tap('登台挑战');
  const view = await game.view('ZhaiXingQiTanChallenge');
  expect(view.x_title.text).toBe('摘星台 第7层');
  getInstance('FightControl').getFightService(FightCMD.ZHAIXINGQITAN).jumpOver();
  await game.view('WinUi');
  // The list has exactly one element, so the fight is reported once, and with tier 7, where it
  // began.
  expect(game.asked(REPORT)).toEqual([expect.objectContaining({ tierId: 7, activityNum: STAR_BOSS })]);
  // This is the view that was opened before the fight ended: it has to follow the new tier without
  // being opened again.
  expect([view.x_title.text, view.x_numLab1.text]).toEqual(['摘星台 第8层', '2/10']);
});

test.each([
  [0, '摘星奇谭', '通关0层'],
  [20, '摘星台 第20层', '通关19层'],
  [21, '已登临摘星台之巅', '通关20层'],
])('on tier %d the screen is called %s, and the ranking says %s', async (tier, title, cleared) => {
  const game = await enterGame(withTower((state) => Object.assign(state, { tier, hp: {} })));
  getInstance('ActivityControl').openByAcitvityId(STAR_BOSS);
  await game.tap('登台挑战');
  expect((await game.view('ZhaiXingQiTanChallenge')).x_title.text).toBe(title);
  // Tier 0 has no button for records. On tier 21, above the top, the button stays at tier 20.
  if (tier) await game.sees(`第${Math.min(tier, 20)}层战绩`);
  await game.tap('x_rankBtn');
  await game.sees(cleared);
});

test('without challenges nobody fights; midnight brings three', async () => {
  const { game } = await atTheTower(withTower((state) => Object.assign(state, { challenges: 0 })));
  expect(boss().getRed()).toBe(false);
  await game.tap('x_challengeBtn0');
  await game.sees('挑战次数不足');
  expect(game.asked(START)).toEqual([]);
  // Two days pass, but the count ends at 3 and not at 6: unused challenges don't add up.
  await game.passTime(2 * DAY);
  expect([boss().challengeNum, boss().getBuyNum(), boss().getRed()]).toEqual([3, 5, true]);
});

// 149 ingots are one too few for three challenges. Six are more than the five that can be bought,
// so no request goes out even with 900 ingots.
test.each([
  [149, 3, 0],
  [150, 3, 1],
  [900, 6, 0],
])('with %d ingots, %d challenges are bought %d times', async (ingots, count, times) => {
  const { game } = await atTheTower({ has: `1:1:${ingots}` });
  boss().buyNum(count);
  await game.settle();
  expect([game.asked(BUY).length, boss().getBuyNum(), boss().challengeNum]).toEqual([
    times,
    5 - 3 * times,
    3 + 3 * times,
  ]);
});

test('a run that begins while the player is in the game begins at the foot of the tower', async () => {
  const game = await enterGame();
  const run = getInstance('AllActivityService').activityArr.find(({ activityId }) => activityId === STAR_BOSS)!;
  // The server's state changes before the push, so that whatever the game asks for on hearing of
  // the new run already gives tier 1.
  Object.assign(tower(game.player), { tier: 1, hp: {} });
  game.player.push(1000324, { newActivityList: [{ ...run, startTime: game.player.now }] });
  await game.settle();
  getInstance('ActivityControl').openByAcitvityId(STAR_BOSS);
  await game.sees('摘星台 第1层');
  await game.tap('登台挑战');
  await game.tap('x_challengeBtn1');
  await game.tap('x_btnSave');
  await game.view('FightUi');
});

test('a run that was announced ahead has its first tier when it begins', async () => {
  playServer();
  const game = await enterGame();
  const run = getInstance('AllActivityService').activityArr.find(({ activityId }) => activityId === STAR_BOSS)!;
  getInstance('AllActivityService').setActivityMsg(STAR_BOSS, { tier: 0 });
  Object.assign(tower(game.player), { tier: 1, hp: {} });
  // The start lies 5 seconds ahead. After 3 seconds the run is still closed with tier 0; after 6
  // it is open, and the tier has come from the server.
  run.realStartTime = game.player.now + 5000;
  await game.passTime(3000);
  expect([boss().openIds(), boss().stateOf(STAR_BOSS)?.tier]).toEqual([[], 0]);
  await game.passTime(3000);
  expect([boss().openIds(), boss().stateOf(STAR_BOSS)?.tier]).toEqual([[STAR_BOSS], 1]);
});

test('the records of a tier show with which heroes it was cleared; above the top of the tower there are none', async () => {
  const { game } = await atTheTower();
  await game.tap('第6层战绩');
  await game.sees('最近通关');
  const { userId } = getInstance('ZhaiXingQiTanChallangeService').combatRecord[0]!;
  expect(getInstance('ZhaiXingQiTanChallangeService').getDataByUserId(userId)).toHaveLength(5);
  await game.closePopUp();
  // Asks for a tier above the 20 that exist, which has to end in the empty list's text.
  getInstance('ZhaiXingQiTanChallangeService').getRecond(21);
  await game.sees('还没有人通关这一层');
});

test('the next special award is that of the tier itself or of the first one above it', async () => {
  await enterGame(withTower((state) => Object.assign(state, { tier: 10, hp: {} })));
  Object.assign(boss(), { activityId: STAR_BOSS });
  expect(boss().getCertainByTier()?.level).toBe(10);
  // Sets the tier directly. Tier 11 has no special award of its own, so the search goes on up to
  // 15.
  boss().refreshData(STAR_BOSS, { tier: 11, challengeNum: 3, npcHpMap: [], userRank: 1 });
  expect(boss().getCertainByTier()?.level).toBe(15);
  boss().refreshData(STAR_BOSS, { tier: 10, challengeNum: 3, npcHpMap: [], userRank: 1 });
});
