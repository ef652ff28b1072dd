/** A tap that comes before the server has told what its button needs works all the same, and soon. */
import { expect, test, vi } from 'vitest';
import { getInstance, makeView } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { timer } from '../src/engine/timer.ts';
import { followWay } from '../src/game/bag/pack/ways.ts';
import { EarlyTap } from '../src/game/common/EarlyTap.ts';
import { lookAtPlayer } from '../src/game/common/lookAtPlayer.ts';
import { openTrial } from '../src/game/secretrealm/hub/trials.ts';
import { TipsControl } from '../src/ui/TipsControl.ts';
import { JIGSAW } from '../standin/areas/activity/ids.ts';
import { allComes, comeIn, enterGame, type Game, playServer } from './support/enterGame.ts';
import { topPopUp } from './support/finder.ts';

/** In ms. */
const LAG = 200;
const TO_LEAGUE = 2401;
const TO_SIX_RINGS = 4001;
const FRIEND = 200_001;
const LOOK = 20707;

/**
 * A pop-up counts before the panel under it, and without either the result is undefined. Views are
 * told apart by the names of their classes, which the rows below have to match exactly.
 */
const shown = (): string | undefined =>
  (topPopUp() ?? getInstance('PanelControl').selectControl?.view)?.constructor.name;

// Each row holds a title, the taps, and the class of the view that has to be in front after all
// answers have come. The taps don't wait for answers unless a row does so itself.
test.each<[string, (game: Game) => Promise<void> | void, string]>([
  ['the way to the league', () => followWay(TO_LEAGUE), 'RankMatchInfoUi'],
  ['the way to the six rings', () => followWay(TO_SIX_RINGS), 'LDLTFightPanel'],
  [
    '挑战 of the six rings',
    async (game) => {
      followWay(TO_SIX_RINGS);
      await game.tap('x_fightBtn1');
    },
    'LDLTFight',
  ],
  [
    'a chest of the six rings',
    async (game) => {
      getInstance('ViewControl').addPanel('LDLTFightPanelControl');
      await game.tap('x_box0');
    },
    'PropGongXiUi',
  ],
  [
    'a piece of the jigsaw',
    async (game) => {
      getInstance('ActivityControl').openByAcitvityId(JIGSAW);
      await game.view('LeXiangPinTu');
      // Counted only after the view is there. With nine pieces it would be 8.
      const unlit = getInstance('LeXiangPinTuService').getPieces().length - 1;
      await game.tap('x_ground', { nth: unlit });
    },
    'PropGongXiUi',
  ],
  [
    '领取奖励 of the league',
    async (game) => {
      followWay(TO_LEAGUE);
      await game.tap('weekBtn2');
      await game.tap('btnClaim');
    },
    'PropGongXiUi',
  ],
  [
    '管理 in the guild hall, which stays open',
    async (game) => {
      await game.open('GuildHallControl');
      await game.tap('管理');
      // The first tap is the early one. The answers are awaited before the second, which then
      // needs the hall to be still open and its button to work.
      await allComes(game);
      await game.tap('x_btn1');
    },
    'GuildMember',
  ],
])('%s', async (_name, tap, view) => {
  const game = await enterGame();
  // The login runs again with a lag of 200 ms per answer, so the tap below falls into the time
  // before the data is there.
  await comeIn(game, LAG);
  await tap(game);
  await allComes(game);
  expect(shown()).toBe(view);
});

test('a chapter of the heroes tried opens with the next level, which can be fought', async () => {
  const game = await enterGame();
  await comeIn(game, LAG);
  getInstance('ViewControl').addPanel('HeroesTriedChapterControl');
  await game.tap('名动一方');
  await allComes(game);
  // The view has to come up and its fight button has to show as well: a view built from data that
  // was still missing could open without it.
  expect((await game.view('HeroesTriedItem')).x_fight.visible).toBe(true);
});

test('another player, at whom he wanted to look, comes up only while he waits for him', async () => {
  const game = await enterGame();
  game.network.lag = LAG;
  lookAtPlayer(FRIEND);
  // He goes elsewhere while the answer is still on its way. When it comes, the mount window has to
  // stay in front. The second look has nothing in between, so there the same answer must bring the
  // player up.
  await game.open('MountControl');
  await allComes(game);
  expect(shown()).toBe('MountUi');
  lookAtPlayer(FRIEND);
  await allComes(game);
  expect(shown()).toBe('ArenaEmenyInfoUi');
});

test('who looks at a player again from somewhere else sees him with the first answer', async () => {
  const game = await enterGame();
  await game.show(makeView('PublicExplainPanel', ''));
  game.network.lag = LAG;
  lookAtPlayer(FRIEND);
  await game.closePopUp();
  // The first look starts from within a pop-up, the second after that has closed. Just one request
  // may go out in the whole game, so the second look has to be served by the answer to the first.
  lookAtPlayer(FRIEND);
  await allComes(game);
  expect([shown(), game.asked(LOOK).length]).toEqual(['ArenaEmenyInfoUi', 1]);
});

test.each(['treasureDungeon', 'stagedTrial'] as const)('who has gone on is not led into %s', async (trial) => {
  const game = await enterGame();
  await comeIn(game, LAG);
  await game.open('TrialControl');
  openTrial(trial);
  // The trial is asked for first and left before its data has come, so the late answer must not
  // replace the mount window.
  await game.open('MountControl');
  await allComes(game);
  expect(shown()).toBe('MountUi');
});

test('whoever has read why the server says no reads nothing else', async () => {
  const game = await enterGame();
  const told = vi.spyOn(TipsControl, 'show');
  game.refuseNext(LOOK, '暂未开放');
  const ask = () => SocketControl.send(LOOK, { targetUserId: FRIEND });
  // Here isKnown stays false, so the tap can never be carried out. The server's refusal has to be
  // the one message within the 6000 ms, with no second one about waiting in vain.
  new EarlyTap({}, () => ({ isKnown: false, ask })).take(() => {});
  await game.passTime(6000);
  expect(told.mock.calls).toEqual([['暂未开放', true]]);
});

test.each([true, false])('a tap in a pop-up waits, too, as long as that stays open: %s', async (stays) => {
  const game = await enterGame();
  await game.show(makeView('PublicExplainPanel', ''));
  let isKnown = false;
  // Stands in for the server's answer: it comes 200 ms after the asking and makes the next look at
  // isKnown succeed.
  const tell = () => {
    isKnown = true;
  };
  const act = vi.fn();
  new EarlyTap({}, () => ({ isKnown, ask: () => timer.once(LAG, {}, tell) })).take(act);
  if (!stays) await game.closePopUp();
  // Twice the lag, 400 ms, leaves time to notice the answer that came after 200. With the pop-up
  // still open the action runs exactly once, and with the pop-up closed beforehand not at all.
  await game.passTime(2 * LAG);
  expect(act).toHaveBeenCalledTimes(stays ? 1 : 0);
});

test.each(['LDLTRankControl', 'RankMatchControl', 'RankService', 'TeamArenaControl', 'TeamZBbiSaiService'] as const)(
  'his power stands in the window of %s at once, and changes there',
  async (control) => {
    playServer();
    const game = await enterGame();
    await comeIn(game, LAG);
    const power = getInstance('PowerUtil');
    expect(power.getPlayerPower()).toBeGreaterThan(0);
    await game.open(control);
    await allComes(game);
    // Five million reads as 500万, since 万 is ten thousand. The text is sought within the open
    // panel alone, so a bar that shows the same power elsewhere can't satisfy the check.
    power.refreshPowerCall(5_000_000, false);
    await game.sees(/500万/, { within: getInstance('PanelControl').selectControl!.view! });
  },
);
