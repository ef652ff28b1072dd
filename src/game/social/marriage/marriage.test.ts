/*
 * Plays weddings, divorces and packets in a game that `enterGame` starts. The tests tap labels or
 * call the service, then compare its state with what the player holds and which requests were
 * sent. `prepare` changes the player's marriage before he enters, and `passTime` moves the clock
 * across the waits in the rules.
 */
import { describe, expect, test } from 'vitest';
import { crowd, DAY, HOUR, MINUTE, type Player } from '../../../../standin/area.ts';
import { celebrateWedding, marriage as marriageOf } from '../../../../standin/areas/social/marriage.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { goTo } from '../../city/places.ts';
import { spouse } from './MarriageService.ts';
import { isWallClosed } from './rules.ts';

const marriage = () => getInstance('MarriageService');
/**
 * Without this the player enters the game married, which the divorce tests rely on.
 */
const single = (player: Player) => Object.assign(marriageOf(player), { partnerId: 0, marriedTime: 0 });
/**
 * Names by slot, undefined for an empty one.
 */
const floating = () => marriage().showRedArr.map((it) => it?.petName);

async function openWall() {
  const game = await enterGame({ prepare: single, has: '1:1:2000' });
  goTo('marriage');
  await game.tap('征婚墙');
  return game;
}

describe('the wall', () => {
  test('a proposal costs the bride price, makes a couple and brings a packet', async () => {
    const game = await openWall();
    // 13 notices fill pages of 6, 6 and 1. Page 0 doesn't exist and is empty.
    expect([0, 1, 2, 3].map((page) => marriage().getWallArr(page).length)).toEqual([0, 6, 6, 1]);
    const times = marriage().wallArr.map(({ issueTime }) => issueTime);
    expect(times).toEqual(times.toSorted((a, b) => b - a));
    const { userId } = marriage().wallArr[0]!;
    await game.tap('求婚');
    await game.tap('喜结连理');
    await game.sees('情缘副本');
    expect([marriage().getModel()?.userId, marriage().getMyType()]).toEqual([userId, spouse.proposer]);
    // The first notice costs 99, and 2000 - 99 = 1901. The news of the wedding takes the notice
    // off the wall and puts the packet into slot 0, under the name of the proposer.
    expect([game.holds('1:1'), marriage().getById(userId), floating()[0]]).toEqual([1901, undefined, '云游仙友']);
  });

  test('whoever has raised his bride price meanwhile is not married at the new one', async () => {
    const game = await openWall();
    const dearer = marriage().wallArr.find(({ awardId }) => awardId === 3)!;
    // The panel gets the tier 3 notice with an old price of 99. `marry` sends that price along, so
    // the refusal comes from the answer, and nothing is taken because `marriageCall` doesn't run.
    await game.show(makeView('MarriagePanelUi', { ...dearer, award: '1:1:99' }));
    await game.tap('喜结连理');
    await game.sees('对方已更改彩礼');
    expect([game.holds('1:1'), marriage().isMarriage()]).toEqual([2000, false]);
    await game.tap('求婚');
  });

  test('a notice stands first, is not published twice, and is answered', async () => {
    const game = await openWall();
    marriage().findMarriage(2, '12:30 #见');
    await game.sees('12:30 #见');
    expect([marriage().wallArr[0]?.award, marriage().canWall()]).toEqual(['1:1:520', false]);
    const [own, ...others] = marriage().wallArr;
    // Set directly, past the cut in `entryOf`, so all 100 characters reach the item. The item
    // shows them shortened with "…", and a tap on them opens the proposal with the full text.
    marriage().setWallArr([own!, { ...others[0]!, text: '愿'.repeat(100) }, ...others.slice(1)]);
    await game.tap(/^愿+…$/);
    await game.sees('愿'.repeat(100));
    await game.closePopUp();
    await game.passTime(2 * MINUTE);
    marriage().wallMsg();
    await game.settle();
    // Somebody else has proposed meanwhile, so the player is on the other side of the couple.
    expect(marriage().getMyType()).toBe(spouse.proposee);
  });

  test.each([
    ['无名氏', '没有找到这位玩家', true],
    [crowd[0]!.name, '对方没有发布征婚信息', true],
    [crowd[19]!.name, '喜结连理', false],
  ])('a search for %s shows "%s", and the wall stays: %s', async (name, words, stays) => {
    const game = await openWall();
    const wall = await game.view('MarriageWallUi');
    marriage().findMsg(name);
    await game.sees(words);
    expect(wall.destroyed).toBe(!stays);
  });

  // The wall closes within the last hour of the day and opens again soon after midnight: 5 minutes
  // into the day it is still closed, 10 minutes and a second into it open.
  test.each([
    [HOUR + 1000, false],
    [HOUR - 1000, true],
    [DAY - 5 * MINUTE, true],
    [DAY - 10 * MINUTE - 1000, false],
  ])('%d ms before midnight it is closed: %s', (left, isClosed) => expect(isWallClosed(left)).toBe(isClosed));
});

describe('divorce', () => {
  // The divorce costs 520. With 519 `leave` stops at `canPay` and sends nothing; with 520 it
  // leaves 0 and starts the wait, so `marriageCD()` is false.
  test.each([
    ['1:1:519', true, 519],
    ['1:1:520', false, 0],
  ])('who was proposed to and has %s stays married: %s', async (has, isMarried, left) => {
    const game = await enterGame({ has });
    marriage().leave();
    await game.settle();
    expect([marriage().isMarriage(), game.holds('1:1'), marriage().marriageCD()]).toEqual([isMarried, left, isMarried]);
    expect(game.asked(21706)).toHaveLength(Number(!isMarried));
  });

  test('its cost shows from the moment when it begins', async () => {
    // Married for 11 hours and 59 minutes. Two minutes later it is 12 hours and 1 minute, past the
    // free time.
    const prepare = (player: Player) =>
      Object.assign(marriageOf(player), { marriedTime: player.now - 12 * HOUR + MINUTE });
    const game = await enterGame({ prepare });
    const terms = makeView('MarriageLeavePanelUi');
    await game.show(terms);
    // Read before the clock moves, since the open panel changes by itself.
    const isFree = terms.x_free.visible;
    await game.passTime(2 * MINUTE);
    expect([isFree, terms.x_free.visible, terms.x_payBox.visible]).toEqual([true, false, true]);
  });

  test('who has proposed parts for nothing, and has to wait for his next wedding', async () => {
    const prepare = (player: Player) => Object.assign(marriageOf(player), { hasProposed: true });
    const game = await enterGame({ prepare, has: '1:1:0' });
    marriage().leave();
    await game.settle();
    // `marriageCD(true)` also shows the tip that the next line looks for.
    expect([marriage().isMarriage(), marriage().marriageCD(true)]).toEqual([false, false]);
    await game.sees('和离不久，2小时后才能再次结缘');
  });
});

describe('packets', () => {
  async function weddings(count: number) {
    const game = await enterGame();
    for (let i = 0; i < count; i++) celebrateWedding(game.player, crowd[i]!, crowd[30 + i]!);
    await game.settle();
    const take = async (index: number) => {
      marriage().awardRedPack(marriage().showRedArr[index]!, index);
      await game.settle();
    };
    return { game, take };
  }
  const names = (...places: number[]) => places.map((place) => crowd[place]!.name);

  // There are three slots. Taking packet 1 gives its slot to packet 3, while a login fills the
  // slots from the start in the order of arrival: 0, 2, 3.
  test('the fourth waits for a slot, and a login brings back those not taken', async () => {
    const { game, take } = await weddings(4);
    expect(floating()).toEqual(names(0, 1, 2));
    await take(1);
    expect(floating()).toEqual(names(0, 3, 2));
    await game.logInAgain();
    expect([floating(), marriage().redNumOk]).toEqual([names(0, 2, 3), 1]);
  });

  test('one that is too old goes when it is tapped', async () => {
    const { game } = await weddings(1);
    await game.passTime(6 * MINUTE + 1000);
    marriage().refrehShowRed(0, true);
    await game.sees('红包已过期');
    // The one packet is too old and no other waits, so `changeOneRed` empties the slot.
    expect(marriage().showRedArr).toEqual([null, null, null]);
  });

  test('beyond the limit of the day all are dropped', async () => {
    const { game, take } = await weddings(12);
    // Ten takes from slot 0 remove packet 0 and then 3 to 11, which leaves the slot empty. The
    // eleventh call passes null, but `awardRedPack` meets the limit before it reads the packet, so
    // it sends no request and drops the rest.
    for (let i = 0; i < 11; i++) await take(0);
    expect([game.asked(21708).length, floating()]).toEqual([10, []]);
  });
});
