/*
 * Plays the smithy through its interface: the tests tap buttons, let game time pass and then
 * compare holdings, pieces and the requests that were sent. Most start from `openSmithy` or
 * `startJob`, which give 12 iron, enough for four pieces at 3 each. With ten seconds a piece, a
 * full job lasts 40 seconds, and the times passed in the tests are chosen around that. Some steps
 * call the service directly where the taps themselves aren't the subject.
 */
import { describe, expect, test, vi } from 'vitest';
import { grant, pay } from '../../../../standin/area.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { shownNodes, textOf, topPopUp } from '../../../../test/support/finder.ts';
import { haveGuides } from '../../../../test/support/haveGuides.ts';
import { getInstance } from '../../../core/registry.ts';
import { Image } from '../../../engine/Image.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { starts, trigger } from '../../guide/GuideCMD.ts';
import { EquipForgingInfo } from './EquipForgingInfo.ts';

/**
 * Item id and type; a count is appended where items are given, as in "101:5:12".
 */
const [IRON, METEOR] = ['101:5', '104:5'];
const service = () => getInstance('EquipForgingService');
/**
 * A function, so that each call counts anew and can be compared with an earlier count.
 */
const pieces = () => getInstance('EquipService').equipArr.length;

/** The veteran's smithy, with iron for four pieces of ten seconds. */
async function openSmithy(has = '') {
  // `has` is appended to the iron and so must begin with "#": "#1:1:4" makes "101:5:12#1:1:4".
  const game = await enterGame({ has: `${IRON}:12${has}` });
  await game.open('EquipSmithingControl');
  return game;
}
async function startJob(has = '') {
  const game = await openSmithy(has);
  // Opens the choice of count, takes the largest and confirms, which uses up all the iron.
  for (const button of ['x_btn', '最大', '确定']) await game.tap(button);
  return game;
}

// The new login comes while the job is running, so the remaining time shown afterwards can't come
// from the old session's view. 41 seconds is just past the end of the four pieces.
test('a job runs through a new login, and is collected with its pity points', async () => {
  const game = await startJob();
  const [before, pity] = [pieces(), service().getDataById()!.guaranteed];
  expect(game.holds(IRON)).toBe(0);
  await game.logInAgain();
  await game.open('EquipSmithingControl');
  await game.sees(/4件，剩余/);
  await game.passTime(41_000);
  await game.tap('领取');
  await game.sees('锻造成功');
  expect(pieces()).toBe(before + 4);
  // Four pieces add 12 points, and all six recipes of the class show the same total, not only the
  // one that was forged.
  expect(
    service()
      .getArrByClassLv(1)
      .map(({ guaranteed }) => guaranteed),
  ).toEqual(Array(6).fill(pity + 12));
});

// The player holds exactly the 4 that finishing costs right after the start. A higher price would
// be refused, and a lower one would leave a rest.
test('the price of finishing now is known at once, and whoever has just that pays it', async () => {
  const game = await startJob('#1:1:4');
  await game.tap('加速制炼');
  await game.tap('确定');
  expect([game.asked(20503)[0]?.isFast, game.holds('1:1')]).toEqual([1, 0]);
});

// After 12 seconds one piece is done and the second has been begun. Only the two that weren't
// begun give their iron back, 2 × 3 = 6; the 3 in the begun piece are lost.
test('stopping hands out what is done and gives back what was not begun', async () => {
  const game = await startJob();
  const before = pieces();
  await game.passTime(12_000);
  await game.tap('终止');
  await game.tap('x_okBtn');
  expect([pieces() - before, game.holds(IRON), service().getDataById()?.state]).toEqual([1, 6, 'none']);
  // Opens the smithy afresh, so that the anvil is checked on a newly built view.
  getInstance('PanelControl').removeAll();
  await game.open('EquipSmithingControl');
  expect((await game.view('EquipSmithingUI')).x_anvil.visible).toBe(true);
});

test('with a full bag the award shows in place of the pieces', async () => {
  playServer();
  const game = await startJob();
  // Lowers the limit only once the job is running, so that it affects the collecting and not the
  // start.
  vi.spyOn(getInstance('VipService'), 'getTypeAuthorityNum').mockReturnValue(1);
  await game.passTime(41_000);
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.seesNo('锻造成功');
});

test('the auxiliary ingredient improves the odds and bounds the count', async () => {
  const game = await openSmithy(`#${METEOR}:2`);
  // The text begins with the number, so `parseInt` drops what follows it.
  const odds = Number.parseInt(service().getBestRate()[4]!, 10);
  await game.tap('添加物');
  await game.tap('放入', { nth: 0 });
  expect(Number.parseInt(service().getBestRate()[4]!, 10)).toBeGreaterThan(odds);
  for (const button of ['x_btn', '最大', '确定']) await game.tap(button);
  // The iron would do for four pieces, but two meteors allow only two, and the job uses up both.
  expect([game.asked(20502)[0]?.smithNum, game.holds(METEOR)]).toEqual([2, 0]);

  // Beside the job, also after a login, stand its own ingredients and odds.
  await game.logInAgain();
  await game.open('EquipSmithingControl');
  expect(Number.parseInt(service().getBestRate()[4]!, 10)).toBeGreaterThan(odds);
  await game.tap('x_costList');
  await game.sees('锻造结束后才能更换材料');
});

test('an open recipe and open choices of materials and counts follow what the player gains', async () => {
  const game = await openSmithy('#103:5:4');
  // Each round opens one popup, adds iron and item 103 so that something shown must change, and
  // closes the popup again. Otherwise `topPopUp` could find the one from the round before.
  for (const pick of ['x_icon', 'x_costList', 'x_fenJieBtn', 'x_btn']) {
    await game.tap(pick);
    // Compares images by their skin and other nodes by their text, so a change in either counts.
    const sight = () => shownNodes(topPopUp()!).map((it) => (it instanceof Image ? it.skin : textOf(it)));
    const before = sight();
    MaterilDataManager.add(grant(game.player, `${IRON}:1#103:5:1`), 0, SILENT);
    await game.settle();
    expect(sight()).not.toEqual(before);
    await game.closePopUp();
  }
});

test('another class keeps the slot; its pity points earn a piece, and without a drawing there is a link', async () => {
  const game = await openSmithy();
  const before = pieces();
  // Picks a piece of armour in one class, then changes the class. The name must again be a piece
  // of armour, which shows that the slot was kept.
  await game.tap('青铜铠甲');
  await game.tap('2阶');
  expect(service().getDataById()?.smConfig.name).toBe('玄铁铠甲');
  await game.tap('x_pityBtn');
  await game.tap('领取');
  expect([pieces() - before, service().getDataById()?.guaranteed]).toEqual([1, 4]);
  await game.closePopUp();
  await game.tap('3阶');
  await game.tap('购买图纸');
  getInstance('GuildBattleShopControl').cost();
  await game.sees('购买图纸');
});

// The two of item 102 are enough for one piece. Once they are gone, a maximum of 4 shows that the
// 12 iron have taken their place.
test('an ingredient that has run out while another window was open gives way to one that the player has', async () => {
  const game = await openSmithy('#102:5:2');
  const { id, cost } = service().getCostProp(1)[1]!;
  service().changeCostByIdAndTypeAndProp(id, 1, cost);
  expect(service().getMaxNum()).toBe(1);
  // The loss happens while the smithy is covered, so the choice has to be corrected when it is
  // uncovered.
  await coverWindow(game, () => MaterilDataManager.sub(pay(game.player, cost), 0, SILENT));
  expect(service().getMaxNum()).toBe(4);
});

test('all of a marked material is taken apart, and nothing is sent without one', async () => {
  const game = await openSmithy();
  await game.tap('x_fenJieBtn');
  await game.tap('确定');
  expect(game.asked(20805)).toEqual([]);
  service().toggleMaterial(101);
  // The award is for the whole stack: 12 iron at 100 each.
  expect(service().getAward()).toBe('2:1:1200');
  await game.tap('确定');
  expect([game.asked(20805)[0]?.propCost, game.holds(IRON)]).toEqual(['101:12', 0]);
  // No iron is left by now, so even a direct call must not send a request for a job.
  service().forging(1);
  await game.settle();
  expect(game.asked(20502)).toEqual([]);
});

describe('the guide to the forge', () => {
  async function openGuided(): Promise<Game> {
    // The guide is in place before the game is entered, and it is triggered only once the smithy
    // is open.
    haveGuides({ triggerType: trigger.levelUp, triggerParam: 81, type: starts.guide, typeId: 14 });
    const game = await openSmithy();
    getInstance('PlotGuideService').setPlotRush(trigger.levelUp, 81, 1);
    return game;
  }
  const isOver = () => getInstance('PlotGuideService').triggerType === trigger.guideOver;

  // Two seconds without a job must bring no call at all. The job is started without raising the
  // count, so 11 seconds are enough to end it and lift the pause.
  test('rests during a short job; the smithy ends no pause but its own', async () => {
    const game = await openGuided();
    const pause = vi.spyOn(getInstance('GuideController'), 'setIsActiv');
    await game.passTime(2000);
    expect(pause).not.toHaveBeenCalled();
    for (const button of ['x_btn', '确定']) await game.tap(button);
    expect(pause).toHaveBeenLastCalledWith(true);
    await game.passTime(11_000);
    expect(pause).toHaveBeenLastCalledWith(false);
    expect(isOver()).toBe(false);
  });

  test('ends with a long job', async () => {
    const game = await openGuided();
    // Four pieces take 40 seconds, and here the guide ends instead of waiting.
    service().forging(4);
    await game.settle();
    expect(isOver()).toBe(true);
  });

  test('ends where the drawing is missing', async () => {
    // Replaces the method on the prototype before the game is entered, so that it holds for every
    // recipe object made later.
    vi.spyOn(EquipForgingInfo.prototype, 'isHaveDrawing').mockReturnValue(false);
    const game = await openGuided();
    await game.passTime(1000);
    expect(isOver()).toBe(true);
  });
});
