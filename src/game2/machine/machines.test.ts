/*
 * Enters a game for each test, drives the machine services as taps on the screen would, and checks
 * both the state the client ends up with and the requests it sent. Most changes are answered by
 * the play server, so a test settles the game before it reads the result; where it reads at once,
 * it checks that something happens, or doesn't, without waiting for a reply. Some tests edit the
 * player's record on the server before entering, to start from a rare state.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../standin/area.ts';
import { machines as books } from '../../../standin/areas/machine/machines.ts';
import { partId } from '../../../standin/areas/machine/rows.ts';
import { TOO_LATE } from '../../../standin/server/trouble.ts';
import { enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { shownDots } from '../../../test/support/finder.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../game/bag/gains/MaterilDataManager.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { rulebook } from '../../game/battle/FightUtils.ts';
import { ownLead } from '../../game/battle/leads.ts';
import type { IdNumInfo } from '../../schema/types.ts';
import { NOTHING } from './ApplianceInfo.ts';
import { PartStock } from './PartStock.ts';

/**
 * Numbers of the requests, by which the tests count and inspect what was sent through
 * `game.asked`.
 */
const DRESS = 34007;
const RECYCLE = 34003;
const COMPOUND = 34004;
const SET_MACHINE = 30608;
const [CORE_UP, SKILL_UP] = [34001, 34002] as const;
const [LAUNCH, UNLOCK, GARRISON] = [34008, 34009, 34010] as const;

/** The ids of the veteran's machines. */
const [LAUNCHED, READY, INCOMPLETE, WITHOUT_SKILL] = [1, 2, 3, 4];
/**
 * The quality that counts as precious here: recycling leaves out parts of this quality or better
 * until `setLimitQuality` is called.
 */
const IRON = 4;

/**
 * Looked up on each call and not once at load, because each test enters a game of its own.
 */
const machines = () => getInstance2('ApplianceService');
const machine = (id: number) => machines().getAppInfo(id)!;
const core = () => getInstance2('ApplianceNucleusService');
const recycling = () => getInstance2('ApplianceRecoverService');
const compound = () => getInstance2('ApplianceNuHCService');
const part = (slot: number, quality: number) => machines().getEquipInfo(partId(slot, quality))!;

/**
 * Calls such as `oneClickWear` and `garrisonHero` name no machine, so the one they are meant for
 * has to be chosen here first.
 */
async function select(game: Game, id: number): Promise<void> {
  machines().setOpenAppId(id);
  await game.settle();
}

// The same call does both jobs: what it sends depends on what the machine wears at that moment, so
// the first tap has to be settled before the second.
test('one tap puts the best parts on; another takes all off, which ends the launch and frees the garrison', async () => {
  const game = await enterGame();
  await select(game, LAUNCHED);
  machines().oneClickWear();
  await game.settle();
  expect([machine(LAUNCHED).getActivateStage(), machine(LAUNCHED).getHeroStr()]).toEqual([true, '102:105:101:0:0:0']);
  machines().oneClickWear();
  await game.settle();
  // One id for each position, in the order of the positions. Positions 1, 4 and 5 get iron parts.
  const best = [partId(1, IRON), 2, 3, partId(4, IRON), partId(5, IRON), 6].join(':');
  expect(game.asked(DRESS).map(({ applianceEquipIds }) => applianceEquipIds)).toEqual([best, NOTHING]);
  expect([machine(LAUNCHED).getActivateStage(), machine(LAUNCHED).getHeroStr()]).toEqual([false, NOTHING]);
  // The end of the launch also gives its slot back, so both slots are free again.
  expect(machines().getCanUseSlotNum()).toEqual({ num: 2, totle: 2 });
});

// The refused request must leave no trace. If it still counted as a pending take-off, the next
// successful reply would end the launch.
test('after a refused take-off, putting parts on leaves the machine running', async () => {
  const game = await enterGame();
  await select(game, LAUNCHED);
  game.refuseNext(DRESS, '稍后再试');
  // Part 0 means none, so this empties position 1.
  machines().wearApplianceEquip(0, 1);
  await game.settle();
  machines().oneClickWear();
  await game.settle();
  expect(machine(LAUNCHED).getActivateStage()).toBe(true);
});

test('a part one quality below what its position asks for keeps a machine from its launch', async () => {
  await enterGame({
    prepare: (player) => {
      // The array counts from 0 and positions from 1, so this is position 1, which asks for
      // quality 4 and now has 3.
      books(player).machines[READY]!.parts[0] = partId(1, 3);
    },
  });
  expect([machine(READY).getEquipQuailty(1), machine(READY).isActivate()]).toEqual([IRON, false]);
  expect([machine(READY).wearEquipRed(), machine(INCOMPLETE).wearEquipRed()]).toEqual([true, false]);
});

test('a machine that takes a slot inherits its garrison, whose heroes it makes stronger', async () => {
  const game = await enterGame();
  // Read before the switch, as the power follows the present garrisons.
  const before = getInstance('PowerUtil').getPlayerPower();
  machines().applianceSwitch(READY, 1);
  // The switch waits for this confirmation, since the machine that is in the slot loses its launch
  // and its heroes.
  await game.tap('确定');
  await game.settle();
  expect([LAUNCHED, READY].map((id) => machine(id).getHeroStr())).toEqual([NOTHING, '102:105:101:0:0:0']);
  expect(machines().getApplianceIdBySlot(1)).toBe(READY);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before);
});

// Hero 102 already stands in the garrison of the first machine. With a limit of 1 he can't be
// offered to the second; with a limit of 2 he can.
test.each([
  [0, 1, false],
  [1, 2, true],
])('with the garrison skill at level %d a hero may garrison %d machines', async (lv, most, mayJoin) => {
  const game = await enterGame({
    prepare(player) {
      // At level 0 the skill is left out of the record altogether, as for a player who never
      // learnt it.
      Object.assign(books(player), { slots: { 1: LAUNCHED, 2: READY }, skills: lv ? { 3: lv } : {} });
    },
  });
  await select(game, READY);
  expect(core().getHeroDefendNum()).toBe(most);
  const offered = machines().getHeroArr(0, machine(READY));
  expect(offered.some(({ heroId }) => heroId === 102)).toBe(mayJoin);
});

test('the lead casts the skill of the line-up’s machine, only while that is launched', async () => {
  const game = await enterGame();
  // Works out the lead anew on each call, so the same expression shows the state before and after
  // every step.
  const casts = () => ownLead(rulebook(), FightCMD.ADVENTURE).publicSkill!.map(({ releaser }) => releaser);
  const slot = getInstance('ApplianceBattleService');
  expect(casts()).not.toContain(`${LAUNCHED}:42`);
  slot.appBattle(LAUNCHED, slot.typeConversion(1));
  await game.settle();
  expect(casts().at(-1)).toBe(`${LAUNCHED}:42`);
  await select(game, LAUNCHED);
  // Taking off a single part is enough to end the launch. The skill has to go with it, without
  // another request for the line-up.
  machines().wearApplianceEquip(0, 1);
  await game.settle();
  expect(casts()).not.toContain(`${LAUNCHED}:42`);
  slot.appBattle(READY, slot.typeConversion(1));
  await game.sees('机关尚未启动');
  expect(game.asked(SET_MACHINE)).toHaveLength(2);
  // Only the battle's id is given; the cast lets the test leave out the rest of the argument.
  const offers = machines().getAppBattleArr({ battleId: 0 } as never);
  expect(offers.map(({ appInfo }) => appInfo.id)).not.toContain(WITHOUT_SKILL);
});

// The recipe takes three parts. With the worn one counted in, two more are needed, so a choice of
// one is refused.
test('the worn part counts as one of the materials, and nothing is sent beyond the recipe', async () => {
  const game = await enterGame();
  const worn = { partId: partId(1, IRON), machineId: INCOMPLETE };
  const [target, recipe] = [partId(1, 5), compound().recipeOf(partId(1, 5))!];
  expect([compound().getNeeded(recipe), compound().getNeeded(recipe, worn)]).toEqual([3, 2]);
  compound().handleAutoData(recipe.quality, 1);
  compound().equipCompound(target, worn);
  await game.sees('部件材料不足');
  compound().handleAutoData(recipe.quality, 3);
  // Swaps one part of position 1 for one of position 5. The removal comes first, so the total
  // doesn't rise in between.
  compound().setTempHcInfo(part(1, IRON), -1, 3);
  compound().setTempHcInfo(part(5, IRON), 1, 3);
  compound().equipCompound(target, worn);
  await game.sees('恭喜获得');
  // Three parts in all, as many as the recipe takes, with the kind of the worn one among them.
  const costMsg = `${partId(1, IRON)}:1#${partId(4, IRON)}:1#${partId(5, IRON)}:1`;
  expect(game.asked(COMPOUND)).toEqual([
    { applianceEquipId: target, applianceId: INCOMPLETE, dressEquipId: worn.partId, costMsg },
  ]);
  expect(machine(INCOMPLETE).isEquipWearing(1, target)).toBe(true);
});

test('each tap plans more parts for recycling, up to 120; precious ones only when asked for', async () => {
  // Brings in enough extra parts for the plan to reach its limit.
  const game = await enterGame({ has: '1:43:200' });
  expect(
    recycling()
      .getReList()
      .some((it) => it.getQuailty() >= IRON),
  ).toBe(false);
  const planned = Array.from({ length: 5 }, () => {
    recycling().handleAutoData();
    return recycling().plan.total;
  });
  // Each tap adds 8 more than the tap before: 8, 16, 24, 32 and 40, which makes 120 after the
  // fifth.
  expect(planned).toEqual([8, 24, 48, 80, 120]);
  recycling().setPlanReData(part(1, 3), 1);
  await game.sees('所选部件已达上限');
  // Called twice without a wait. The plan has to be empty as soon as the first request leaves, or
  // the second call would send the same parts again.
  recycling().equipRecover();
  recycling().equipRecover();
  await game.sees('请先选择要回收的部件');
  await game.sees('回收升级');
  expect(game.asked(RECYCLE)).toHaveLength(1);
  recycling().setLimitQuality();
  expect(
    recycling()
      .getReList()
      .some((it) => it.getQuailty() >= IRON),
  ).toBe(true);
});

// The plan is emptied when the request leaves. A refusal has to put the parts back, whereas a late
// reply means that they were recycled after all.
test('a plan for recycling comes back after a refusal, and goes with the late reply', async () => {
  const game = await enterGame();
  // One reference serves the whole test, so the plan has to be emptied and refilled in place, not
  // replaced by a new object.
  const { plan } = recycling();
  const request = async (mishap?: 'refusal' | 'lateReply') => {
    if (mishap) game.player.world.misbehave({ command: RECYCLE, mishap });
    recycling().equipRecover();
    // Long enough for the late reply to have come in as well, before the plan is looked at.
    await game.passTime(2 * TOO_LATE);
  };
  recycling().setPlanReData(part(1, 3), 1);
  await request('refusal');
  expect(plan.total).toBe(1);
  // Sends the part that came back after the refusal; nothing new is planned in between, yet a
  // second request goes out.
  await request('lateReply');
  expect([plan.total, game.asked(RECYCLE)]).toMatchObject([0, { length: 2 }]);
});

// Level 2 begins at exactly 300, so 299 is still level 1. At level 10 there is no next level,
// hence `undefined`.
test.each([
  [299, 1, 2],
  [300, 2, 3],
  [10_000, 10, undefined],
])('with %d experience the recycling level is %d', async (exp, lv, next) => {
  await enterGame({ prepare: (player) => void Object.assign(books(player), { exp }) });
  expect([recycling().getEquipReLv(), recycling().getNextConfig().next?.lv]).toEqual([lv, next]);
});

// Each of the veteran's bronze parts gives 10 experience. The levels begin at 100, 300 and 600.
test.each([
  [3, 2, '190/200'],
  [4, 2, '200/200'],
  [8, 2, '240/200'],
])('a plan of %d parts leads to level %d with %s', async (count, lv, counter) => {
  await enterGame();
  // After four parts of one kind the loop goes on with another kind of the same quality, so each
  // part still gives 10.
  for (let i = 0; i < count; i++) recycling().setPlanReData(part(i < 4 ? 1 : 4, 3), 1);
  const { next, soon, full } = recycling().getNextConfig();
  // The counter runs from 100 to 300, so it is out of 200, and it stands at 160 without a plan.
  // Three parts make 190, four exactly 200, and eight 240: it runs past the full amount and
  // doesn't start over.
  expect([next?.lv, `${soon}/${full}`]).toEqual([lv, counter]);
});

// Each line shows what the player has, then the price: 200,000,000 against 500 becomes `2亿/500`.
// An empty cost leaves one line, which says that the compound is free.
test.each([
  ['2:1:500#1:1:20', ['2亿/500', '300/20']],
  ['', ['免费']],
])('a compound that costs "%s" shows %j', async (comCost, shown) => {
  playServer();
  const game = await enterGame({ has: '1:1:300#2:1:200000000', hasOwnTables: true });
  // Every recipe gets the cost before the screen opens, so it doesn't matter which one the screen
  // shows.
  for (const recipe of Table.getAll('applianceCompoundConfig')) Object.assign(recipe, { comCost });
  await game.open('ApplianceNuHCService');
  const { line1, amount1, line2, amount2 } = (await game.view('ApplianceNuHCView')).costs;
  // A hidden line yields `false` and is filtered out, so text left in it doesn't count.
  expect([line1.visible && amount1.text, line2.visible && amount2.text].filter(Boolean)).toEqual(shown);
});

test('parts chosen on the compound screen are forgotten when a worn one is upgraded', async () => {
  const game = await enterGame();
  // Leaves three iron parts chosen, as if on the compound screen. They must not end up among the
  // materials for the worn part.
  compound().handleAutoData(IRON, 3);
  const worn = { partId: partId(1, 3), machineId: LAUNCHED };
  getInstance('ViewControl').addSmallPanel(makeView('ApplianceNuComPanel', { target: partId(1, IRON), worn }));
  await game.settle();
  // Two are enough, since the worn part is a material too.
  compound().handleAutoData(3, 2);
  compound().equipCompound(partId(1, IRON), worn);
  await game.sees('恭喜获得');
  expect(machine(LAUNCHED).isEquipWearing(1, partId(1, IRON))).toBe(true);
});

test('who comes back to the compound screen finds no parts there that were chosen for a worn one', async () => {
  const game = await enterGame();
  await game.open('ApplianceNuHCService');
  // Another panel goes over the compound screen, so the pop-up opens and closes while that screen
  // is covered. Its choice must be gone all the same.
  getInstance('ViewControl').addPanel('PackControl');
  const worn = { partId: partId(1, 3), machineId: LAUNCHED };
  await game.show(makeView('ApplianceNuComPanel', { target: partId(1, IRON), worn }));
  compound().handleAutoData(3, 2);
  await game.closePopUp();
  getInstance('PackControl').cost();
  await game.settle();
  expect(compound().choice.total).toBe(0);
});

// The slot costs 500 ingots. One ingot less, and neither the unlocking nor the launch is
// requested.
test.each([
  [499, 0],
  [500, 1],
])('with %d ingots the third launch slot is unlocked %d times', async (ingots, times) => {
  const game = await enterGame({ has: `1:1:${ingots}` });
  const third = machines()
    .getSlotArr()
    .find(({ id }) => id === 3)!;
  // The slot is still locked, so this call must send nothing. Only the same call after the
  // unlocking counts as a launch.
  machines().openAppliance(READY, 3);
  machines().unlockSlot(third);
  await game.settle();
  machines().openAppliance(READY, 3);
  await game.settle();
  // A second try at the same slot must not add another request.
  machines().unlockSlot(third);
  expect([game.asked(UNLOCK).length, game.asked(LAUNCH).length]).toEqual([times, times]);
});

test('heroes only go into a launched machine, and nothing is sent when none has moved', async () => {
  const game = await enterGame();
  await select(game, READY);
  machines().garrisonHero([102]);
  await game.sees('机关启动后方可驻守英雄');
  await select(game, LAUNCHED);
  machines().garrisonHero([102, 105, 101]);
  // Checked without settling, and it covers both calls above: the refused one and the one that
  // names the garrison as it already is.
  expect(game.asked(GARRISON)).toEqual([]);
  // A 0 empties the first place without moving the others up, and the places that aren't named are
  // filled with 0, up to six.
  machines().garrisonHero([0, 105, 101]);
  await game.settle();
  expect(machine(LAUNCHED).getHeroStr()).toBe('0:105:101:0:0:0');
});

test('a hero in a garrison isn’t converted, and the place of one who is gone is free', async () => {
  const game = await enterGame({
    prepare(player) {
      // 503 is still with the player; 501 is the hero who is gone.
      books(player).machines[LAUNCHED]!.heroes = [503, 501, 101, 0, 0, 0];
    },
  });
  const heroes = getInstance('HeroService');
  expect(heroes.getHeroTransform(heroes.getHeroDataById1(503)!, true)).toBe(false);
  await game.sees('该英雄正在驻守机关，无法转换');
  await select(game, LAUNCHED);
  await game.show(makeView('ApplianceHeroPanel'));
  await game.tap('确定');
  await game.settle();
  // The place of 501 is sent as 0, while 101 stays in the third place.
  expect(game.asked(GARRISON)).toMatchObject([{ heroIds: '503:0:101:0:0:0' }]);
});

// The third skill needs a core of level 2.
test.each([
  [1, 0],
  [2, 1],
])('with a core of level %d its third skill is learnt %d times', async (level, times) => {
  const game = await enterGame({ prepare: (player) => void Object.assign(books(player), { core: level }) });
  expect(core().getSkillOneRed(3)).toBe(times > 0);
  core().nucleusUpSkill(3);
  core().nucleusUpLv();
  await game.settle();
  // The requests exclude each other: at level 1 only the core is raised, at level 2 only the
  // skill. Hence `1 - times`.
  expect([game.asked(SKILL_UP).length, game.asked(CORE_UP).length]).toEqual([times, 1 - times]);
});

test('the bag always ends in empty cells', async () => {
  await enterGame();
  const cellsWith = (kinds: number): number => {
    const stock = new PartStock();
    stock.replace(Array.from({ length: kinds }, (_, i) => ({ id: 1000 + i, num: 1 }) as IdNumInfo));
    return stock.getPackList().length;
  };
  // Once there are parts, the list has at least 48 cells, grows by six and keeps at least one cell
  // empty: 47 kinds still fit into 48 cells, but 48 kinds need 54. No parts give no cells.
  expect([0, 12, 47, 48, 50].map(cellsWith)).toEqual([0, 48, 48, 54, 54]);
});

test('the red dots of an open machine follow a part that is gained', async () => {
  const game = await enterGame();
  await game.open('ApplianceService');
  await select(game, INCOMPLETE);
  const { x_equipList: slots, x_applianceList: row } = await game.view('ApplianceView');
  const dots = () => [slots, row].map((it) => shownDots(it).length);
  const [ofSlots = 0, ofMachines = 0] = dots();
  // The part is granted on the server and handed to the client at once. Nothing is awaited before
  // the dots are counted, so they have to follow immediately.
  MaterilDataManager.add(grant(game.player, `${partId(6, IRON)}:${itemType.machinePart}:1`), 0, SILENT);
  expect(dots()).toEqual([ofSlots + 1, ofMachines + 1]);
});
