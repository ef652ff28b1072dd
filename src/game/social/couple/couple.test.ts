/*
 * Plays the couple dungeon and its shop from the player's side and checks the services, the
 * requests sent and the texts on screen. openDungeon enters the game, opens the dungeon and hands
 * out playUntil, which lets a fight run on auto until a condition holds. Buttons are found by
 * their captions: 挑战 challenges, 扫荡 sweeps, 交换顺序 swaps the order and 刷新 refreshes the shop. The
 * player's weak team makes the first round a loss unless the order is swapped, which is how the
 * tests reach the partner's round.
 */
import { describe, expect, test } from 'vitest';
import { DAY, HOUR, type Player } from '../../../../standin/area.ts';
import { mainLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { tries } from '../../../../standin/areas/social/couple.ts';
import { marriage } from '../../../../standin/areas/social/marriage.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { LoginAgain } from '../../../login/LoginAgain.ts';
import { ADVENTURE, CITY } from '../../../ui/mainViews.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { openCoupleShop } from './MarriageEctypeShopService.ts';

const [ROUND, REPORT] = [31037, 31038] as const;
const LONG = 900_000;

const dungeon = () => getInstance('MarriageEctypeService');
const shop = () => getInstance('MarriageEctypeShopService');
const battle = () => getInstance('FightControl').getFightService(FightCMD.ME_FIGHT);

/** Five heroes who are sure to lose their round. */
function deployNovices(player: Player): void {
  mainLineup(player).formationMsg = '1:104#3:403#5:404#7:502#9:503';
}

async function openDungeon(setUp?: Parameters<typeof enterGame>[0]) {
  // setUp is spread last, so a test that brings its own prepare replaces deployNovices instead of
  // adding to it.
  const game = await enterGame({ prepare: deployNovices, ...setUp });
  await game.open('MarriageEctypeControl');
  const playUntil = (isDone: () => boolean) =>
    game.until(() => Object.assign(battle(), { isAuto: true }) && isDone(), 'The fight never ends', LONG);
  return { game, playUntil };
}

describe('the dungeon', () => {
  test('the stage that is to be fought stands in the middle, also once the state has come', async () => {
    await openDungeon();
    const { hScrollBar, itemWidth, gapX } = getInstance('MarriageEctypeControl').view!.x_stageList;
    // Stage n has the index n - 1, and the list begins one stage before it, hence n - 2. For stage
    // 16 the list starts at index 14.
    expect(hScrollBar.value / (itemWidth + gapX)).toBe(dungeon().customsPass - 2);
  });

  test('after a lost first round the partner meets the enemies that are left', async () => {
    const { game, playUntil } = await openDungeon();
    await game.tap('挑战');
    // Counted while the first round runs, as the measure for the second.
    const fighting = battle().heroManager.arr.length;
    // Only one of the two tries can go to a sweep: the running challenge needs the other.
    for (let i = 0; i < 2; i++) {
      dungeon().saoDang();
      await game.settle();
    }
    await game.sees('剩下的要留给正在进行的战斗');
    // The change to round 2 alone is not enough: the fighters are counted once the new battle is
    // really running.
    await playUntil(() => dungeon().fightType === 2 && battle().isFighting);
    // One fighter fewer than in the first round: an enemy that fell there does not come back for
    // the partner.
    expect(battle().heroManager.arr).toHaveLength(fighting - 1);
    await playUntil(() => !dungeon().fightType);
    await game.sees('战斗胜利');
    // The two free tries went to one sweep and this challenge, so 2 - 1 - 1 leaves 0. The victory
    // moves the next stage from 16 to 17.
    expect([dungeon().customsPass, dungeon().freeLeft]).toEqual([17, 0]);
    await game.tap('确定');
    // The caption of the swap button shows that the player is back on the dungeon's screen.
    await game.sees('交换顺序');
  });

  test('with the order swapped, the partner wins alone', async () => {
    const { game, playUntil } = await openDungeon();
    await game.tap('交换顺序');
    await game.tap('挑战');
    await playUntil(() => !dungeon().fightType);
    // The partner now fights first and wins, so a single round is asked for, with type 1. A second
    // entry would mean that the player's team had to fight too.
    expect([game.asked(ROUND), dungeon().customsPass]).toEqual([[{ type: 1 }], 17]);
  });

  test.each([ROUND, REPORT])('a refusal of %d in the midst of a challenge ends it as lost', async (command) => {
    const { game, playUntil } = await openDungeon();
    await game.tap('挑战');
    // The refusal is set up after the challenge has begun, so that it strikes in the middle and
    // not at the start.
    game.refuseNext(command);
    await playUntil(() => !dungeon().fightType);
    await game.sees('战斗失败');
  });

  test.each([
    [ROUND, 'cutBefore'],
    [ROUND, 'cutAfter'],
    [REPORT, 'cutBefore'],
    [REPORT, 'cutAfter'],
  ] as const)('the partner’s round comes also when the line is lost before it (%d, %s)', async (command, mishap) => {
    const { game, playUntil } = await openDungeon();
    await game.tap('挑战');
    game.player.world.misbehave({ command, mishap });
    await playUntil(() => LoginAgain.isAdd);
    await game.logInAgain();
    // After the new login the challenge must go on with the partner's round instead of starting
    // over or counting as lost.
    await playUntil(() => dungeon().fightType === 2 && battle().isFighting);
    await playUntil(() => !dungeon().fightType);
    await game.sees('战斗胜利');
  });

  test('without a try, a sweep offers to buy one; midnight brings the free ones back', async () => {
    // Three used tries are more than the two free ones of a day. freeLeft must still come out as 0
    // and not as -1.
    const prepare = (player: Player) => Object.assign(tries(player), { freeCount: 3 });
    const { game } = await openDungeon({ prepare, has: '1:1:100' });
    await game.tap('扫荡');
    game.view('PublicBuyNumPanel');
    await game.closePopUp();
    // The purchase is made through the service, since the panel has just been closed.
    dungeon().buyFightCount(1);
    await game.settle();
    await game.tap('扫荡');
    // The bought try is used up by the sweep, and its price took the holding from 100 to 50.
    expect([dungeon().freeLeft, dungeon().consumeCount, game.holds('1:1')]).toEqual([0, 1, 50]);
    await game.passTime(DAY);
    expect(dungeon().freeLeft).toBe(2);
  });

  test('before the first stage there is nothing to sweep, and after the last none to fight', async () => {
    const { game } = await openDungeon();
    // The stage is written straight into the client's service to reach both ends of the table
    // without playing through it.
    dungeon().customsPass = 1;
    expect(dungeon().getSaoDangAward()).toBe('');
    dungeon().customsPass = 1000;
    dungeon().fight();
    await game.settle();
    // No round was asked for, so fight stopped before it sent anything.
    expect(game.asked(ROUND)).toEqual([]);
    await game.logInAgain();
  });

  test('a divorce leads out of it, and the city lies behind the trials', async () => {
    const { game } = await openDungeon();
    // The main view is set to something other than the city first. Otherwise the last check would
    // hold even if the divorce did not change the view.
    getInstance('ViewControl').setMainView(ADVENTURE);
    await game.open('MarriageEctypeControl');
    // The server's record is changed before the push goes out, so that whatever the client asks
    // next finds the marriage ended.
    marriage(game.player).partnerId = 0;
    game.player.push(3800003, {});
    await game.view('TrialUi');
    expect(getInstance('ViewControl').viewType).toBe(CITY);
  });
});

describe('the shop', () => {
  test('the first refresh is free, the next takes its price, and purchases count', async () => {
    const game = await enterGame({ has: '1:1:100#208:5:1000' });
    openCoupleShop();
    await game.tap('刷新');
    // The free refresh leaves all 100 in place. The paid one below takes 20, which leaves 80.
    expect([shop().isFree(), game.holds('1:1')]).toEqual([false, 100]);
    await game.tap('刷新');
    expect(game.holds('1:1')).toBe(80);
    shop().buy(1, 1);
    await game.settle();
    expect(shop().boughtOf(1)).toBe(1);
    await game.passTime(8 * HOUR);
    // Eight hours later the refresh is free again and the countdown stands at zero.
    expect([shop().isFree(), shop().getTimeLab()]).toEqual([true, '00:00:00']);
  });
});
