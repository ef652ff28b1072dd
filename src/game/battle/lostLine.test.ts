/*
 * Plays whole fights while the connection, the report of a win or its reply goes wrong, and checks
 * what becomes of the win. Each test enters a game of its own, arranges the mishap before the
 * fight ends, and logs in again where the connection was lost. The outcome is read in three
 * places: the player's level, the number of reports the server was asked to take, and the texts on
 * the screen. State on the server's side is changed through `game.player`, so the game learns of
 * it only from a reply or a login.
 */
import { expect, test } from 'vitest';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { lineDies } from '../../../test/support/lineDies.ts';
import { winCheckpoint } from '../../../test/support/winCheckpoint.ts';
import { getInstance } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { LoginAgain } from '../../login/LoginAgain.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { FightCMD } from './FightCMD.ts';

/**
 * The report of a won checkpoint. Tests spoil its exchange by this number, or count with
 * `game.asked` how often it arrived.
 */
const REPORT = 32000;
const LONG = 600_000;

/**
 * Functions, not constants: no game has been entered when the module loads, and the level must be
 * read afresh after each login.
 */
const fight = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
const level = () => getInstance('AdService').level;

/** Wins a checkpoint over a connection that is dead, and waits until the game notices that. */
async function winIntoDeadLine(game: Game): Promise<void> {
  // Has to come before the win. Silenced later, the line might already have carried the report,
  // and the server would have counted it.
  game.network.isSilent = true;
  await winCheckpoint(game);
  await game.until(() => LoginAgain.isAdd, 'Nobody notices it', 60_000);
}

// Each row is a title and a way to lose the connection; the body below is shared. However the loss
// happens, the level must rise by exactly one: from 5 to 6, where 5 would mean a lost win and 7
// one counted twice.
test.each<[string, (game: Game) => Promise<void>]>([
  [
    'goes on when the player is back',
    async (game) => {
      getInstance('AdManager').challngeEvent();
      await game.until(() => fight().round > 0, 'No fight begins', LONG);
      // Automatic play keeps the fight from stopping at a choice of skill, so if it is still
      // unfinished after the long wait, the lost connection is what holds it.
      fight().isAuto = true;
      game.player.world.misbehave('drop now');
      await game.passTime(LONG);
      expect(fight().isFighting).toBe(true);
    },
  ],
  ['is reported when the player is back', winIntoDeadLine],
  [
    'is reported again, since the server has never heard of it',
    async (game) => {
      game.player.world.misbehave({ command: REPORT, mishap: 'cutBefore' });
      await winCheckpoint(game);
    },
  ],
  [
    'is not reported again, since the server has counted it',
    async (game) => {
      // Only the reply is lost here, so the login itself already brings the higher level.
      game.cutNext(REPORT);
      await winCheckpoint(game);
    },
  ],
])('a fight whose end meets a lost connection %s', async (_, meet) => {
  const game = await enterGame();
  const before = level();
  await meet(game);
  // An unanswered report is no defeat. The text for a lost fight may appear neither now nor after
  // the login.
  await game.seesNo('战斗失败');
  await game.logInAgain();
  await game.until(() => level() === before + 1, 'The win is lost', LONG);
  // The level has already risen by now. The extra time lets a second report or a belated defeat
  // show itself before the last two checks.
  await game.passTime(3000);
  await game.seesNo('战斗失败');
  expect(level()).toBe(before + 1);
});

test('a win that waits counts for no other checkpoint, when the player has gone on with another device', async () => {
  const game = await enterGame();
  const before = level();
  await winIntoDeadLine(game);
  // Moves the server on without telling the game. If the win was for level 5, the login now names
  // 8, and a report would be credited to the wrong checkpoint; hence 0 requests and a level of
  // `before + 3`.
  adventure(game.player).checkpoint += 3;
  await game.logInAgain();
  await game.passTime(3000);
  expect([game.asked(REPORT).length, level()]).toEqual([0, before + 3]);
});

test('a win whose reply is late is not told as lost before', async () => {
  const game = await enterGame();
  game.network.lag = 200;
  game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
  await winCheckpoint(game);
  expect(game.asked(REPORT)).toHaveLength(1);
  await game.until(() => game.texts().some((it) => it.startsWith('请求超时')), 'It is never given up', LONG);
  // At the time-out the game knows only that no reply has come, so it may not speak of a defeat.
  // The late reply then brings the victory text.
  expect(game.texts()).not.toContain('战斗失败');
  await game.sees('战斗胜利');
});

test('a fight that goes on over a login counts for no other checkpoint either', async () => {
  const game = await enterGame();
  const before = level();
  getInstance('AdManager').challngeEvent();
  await game.until(() => fight().round > 0, 'No fight begins', LONG);
  // The fight was begun for the old checkpoint and is still running, so the comparison with the
  // server's level has to be made when it ends, not just at the login.
  adventure(game.player).checkpoint += 3;
  await game.logInAgain();
  fight().jumpOver();
  await game.sees('战斗结果已生效');
  expect([game.asked(REPORT).length, level()]).toEqual([0, before + 3]);
});

test('a late win ends the next fight, which is for the same checkpoint, and is told as a win', async () => {
  const game = await enterGame();
  const before = level();
  game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
  await winCheckpoint(game);
  await game.until(() => game.texts().some((it) => it.startsWith('请求超时')), 'It is never given up', LONG);
  // Without a reply the level hasn't moved, so this starts the same checkpoint again. The late
  // reply then settles both: the running fight stops, and the level rises by one, not two.
  getInstance('AdManager').challngeEvent();
  await game.until(() => fight().isFighting, 'No fight begins', LONG);
  await game.sees('战斗胜利');
  expect([fight().isFighting, level()]).toEqual([false, before + 1]);
});

test('a win whose report was given up before the line died is reported again', async () => {
  const game = await enterGame();
  const before = level();
  // The report vanishes while the line still works; only afterwards does the line die. The login
  // thus has to settle a win whose request is no longer waiting.
  game.loseNext(REPORT);
  await winCheckpoint(game);
  await lineDies(game);
  await game.logInAgain();
  await game.sees('战斗胜利');
  expect(level()).toBe(before + 1);
});

test('a floor of the tower that is won late is told as won', async () => {
  const game = await enterGame();
  const tower = getInstance('TowerService');
  const ofTower = getInstance('FightControl').getFightService(FightCMD.TOWER);
  game.player.world.misbehave({ command: 20602, mishap: 'lateReply' });
  tower.challengeStart();
  await game.until(() => getInstance('FightControl').view?.isOpened, 'No battle screen opens', LONG);
  ofTower.jumpOver();
  await game.until(() => game.texts().some((it) => it.startsWith('请求超时')), 'It is never given up', LONG);
  await game.sees('战斗胜利');
});

test.each(['silence', 'refusal'] as const)(
  'a report that fails during the next fight (%s) doesn’t lead out of that',
  async (mishap) => {
    const game = await enterGame();
    const shura = getInstance('ShuraBattlefieldService');
    const ofShura = getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT);
    const begin = async () => {
      shura.fight(shura.currPass);
      await game.sees('首领来袭');
      await game.closePopUp();
      await game.sees('goToOutBtn');
    };
    await begin();
    game.player.world.misbehave({ command: 33330, mishap });
    // Keeps the first report under way long enough for the second fight to begin. With a quick
    // network the failure would arrive before there was a fight to disturb.
    game.network.lag = 4000;
    ofShura.jumpOver();
    await game.tap('goToOutBtn');
    await begin();
    await game.until(() => !SocketControl.isWaiting(33330), 'It never fails', LONG);
    await game.passTime(2000);
    await game.seesNo('战斗失败');
    // Both fights share one service, so the old failure could end the new fight, push it into the
    // background or take the player off the battlefield. The three values rule these out in turn.
    expect([ofShura.isFighting, ofShura.isQieChu, getInstance('ViewControl').viewType]).toEqual([true, false, BATTLE]);
    ofShura.quit();
  },
);

test('whoever has fought by hand goes on by hand when he is back', async () => {
  const game = await enterGame();
  getInstance('AdManager').challngeEvent();
  await game.until(() => fight().notAutoHero, 'Nobody is asked for a skill', LONG);
  // Remembers where the fight stopped. After the login the same round must still wait for the same
  // choice, even though time passes: nothing may be chosen on the player's behalf.
  const { round, notAutoHero } = fight();
  game.player.world.misbehave('drop now');
  await game.passTime(60_000);
  await game.logInAgain();
  await game.passTime(10_000);
  expect([fight().isFighting, fight().round, fight().notAutoHero]).toEqual([true, round, notAutoHero]);
  fight().notAutoHeroAction();
  await game.until(() => fight().notAutoHero !== notAutoHero, 'The choice has no effect', LONG);
  fight().quit();
});

test('whoever comes back in the place of the player gets nothing of his fight', async () => {
  const game = await enterGame();
  const before = level();
  await winIntoDeadLine(game);
  // Must be set before the login. Without it the same steps lead to `before + 1`, as in the table
  // at the top; with it the win belongs to somebody else and is dropped.
  getInstance('LogInService').isSelectServiceAgain = true;
  await game.logInAgain();
  expect([game.asked(REPORT).length, level()]).toEqual([0, before]);
});
