import { expect, test, vi } from 'vitest';
import { support } from '../../../../standin/areas/collection/support.ts';
import { lineups, mainLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { allComes, comeIn, enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { CastType, SUPPORT_POSITION } from '../../battle/core/vocabulary.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { openTrial } from '../../secretrealm/hub/trials.ts';
import { type LevelRow, levelAt } from './levels.ts';

const tried = () => getInstance('HeroesTriedService');
const fightOf = (type: number) => getInstance('FightControl').getFightService(type);

async function enterChapter(game: Game, name: string): Promise<void> {
  openTrial('heroesTried');
  await game.tap(name);
  await game.view('HeroesTriedItem');
}

test('a chapter tells no progress before the server has', async () => {
  const game = await enterGame();
  await comeIn(game, 1000);
  openTrial('heroesTried');
  const chapters = await game.view('HeroesTriedChapter');
  const counts = () => game.texts(chapters).filter((it) => /^\d\/\d$/.test(it));
  // The counts stay away altogether, rather than showing a misleading 0, until the progress has
  // come.
  expect(counts()).toEqual([]);
  await allComes(game);
  expect(counts()).toContain('2/6');
});

test('a level of three teams is fought in a row, with what each fight has left', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  // A chapter opens with the level that is to be fought next.
  expect(tried().checkpointId).toBe(3);
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  for (const wave of [1, 2, 3]) {
    // Both conditions are needed: the series' number tells which fight it is, and `isFighting`
    // that it has really begun.
    await game.until(
      () => fightOf(FightCMD.HEROES_TRIED).isFighting && tried().series.fight === wave,
      `No fight ${wave}`,
    );
    await game.view('FightUi');
    fightOf(FightCMD.HEROES_TRIED).jumpOver();
    await game.settle();
  }
  await game.sees('战斗胜利');
  await game.closePopUp();
  await game.view('HeroesTriedItem');
  // The last reply brought new progress, which moved the selection from 3 to 4.
  expect(tried().checkpointId).toBe(4);
});

test('the support hero has his three support skills once in each fight', async () => {
  const game = await enterGame({
    prepare(player) {
      support(player).lv = 3;
      // The support hero is put into this mode's stored line-up before the game starts, so saving
      // it unchanged takes him along.
      lineups(player)[HeroDmblCMD.WJCSATTACK] = { ...mainLineup(player), heroSupportId: 302 };
    },
  });
  await enterChapter(game, '名动一方');
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  const service = fightOf(FightCMD.HEROES_TRIED);
  // The second fight shows that the skills aren't added on top of those from the first, which
  // would make more than three.
  for (const fight of [1, 2]) {
    await game.until(() => service.isFighting && tried().series.fight === fight, `No fight ${fight}`);
    const hero = service.heroManager.arr.find(({ position }) => position === SUPPORT_POSITION);
    expect(hero?.castTypeInfo.get(CastType.beforeOwnAction)).toHaveLength(3);
    service.jumpOver();
  }
  await game.settle();
});

test.each([
  [15, 2],
  [16, 1],
])('a first team that was beaten in %d rounds leaves the player at fight %d', async (rounds, fight) => {
  playServer();
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const service = fightOf(FightCMD.HEROES_TRIED);
  // The round limit is 15 and inclusive, so 15 goes on to the second fight and 16 ends the series
  // at the first. The getter stays replaced until the game has settled, because the service reads
  // the round again when the reply arrives.
  const round = vi.spyOn(service, 'round', 'get').mockReturnValue(rounds);
  service.jumpOver();
  await game.settle();
  round.mockRestore();
  expect([tried().series.fight, tried().series.isRunning]).toEqual([fight, fight === 2]);
});

test('a recorded clear of three fights ends in its victory', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  await game.tap('x_strategy');
  await game.sees('最快通关');
  await game.tap('回放');
  // One pass for each recorded fight; the result shows only after the third.
  for (const _ of [1, 2, 3]) {
    await game.until(() => fightOf(FightCMD.HEROES_TRIED_RECORD).isFighting, 'No replay');
    await game.view('FightUi');
    fightOf(FightCMD.HEROES_TRIED_RECORD).jumpOver();
    await game.settle();
  }
  await game.sees('胜者');
  await game.closePopUp();
  await game.view('HeroesTrialRecord');
});

test('who has left a replay sees the one that he asks for next', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  const playback = vi.spyOn(getInstance('FightControl'), 'playback');
  for (const level of [levelAt(2, 1)!, levelAt(2, 2)!]) {
    tried().select(level);
    tried().playFightRecord(`${level.id}-3`);
    await game.view('FightUi');
    // The seed equals the level's id here, so it tells whose replay is running.
    expect(playback.mock.lastCall?.[0].randomSeed).toBe(level.id);
    // Leaves the replay early, so the next request meets a series that hasn't played to its end.
    fightOf(FightCMD.HEROES_TRIED_RECORD).qieChu();
    await game.settle();
  }
});

/** Progress: chapter 2 stands at level 5, chapter 1 is complete. */
const progress = { userHeroTrialsListModel: '2:5#1:-1' };

test('progress decides which levels are passed, which is next, and where the list opens', async () => {
  playServer();
  const game = await enterGame();
  tried().getMsgCall(progress);
  // With level 5 next, 4 is passed and 5 isn't. In a complete chapter any level counts as passed,
  // even 9.
  expect([tried().getPass(2, 4), tried().getPass(2, 5), tried().getPass(1, 9)]).toEqual([true, false, true]);
  // Chapter 3 has no progress yet, so only its first level can be fought, provided that the
  // player's level opens the chapter.
  expect([tried().getPassing(2, 5), tried().getPassing(3, 1), tried().getPassing(3, 2)]).toEqual([true, true, false]);
  expect(
    tried()
      .getChapterSort()
      .map(({ id }) => id),
  ).toEqual([2, 3, 4, 5, 6, 7, 8, 1]);
  // Empty rows will do, because only the length of the list is read.
  const levels = Array.from({ length: 10 }, () => ({}) as LevelRow);
  const opensAt = (next: number) => {
    tried().getMsgCall({ userHeroTrialsListModel: `2:${next}` });
    return tried().getSuoYin(levels, 2);
  };
  // Levels 2 and 3 need no scrolling. Level 5 gives 5 - 4 + 1 = 2, level 9 equals the last index
  // and is used as it is, and a complete chapter gives 10 - 4 = 6.
  expect([2, 3, 5, 9, -1].map(opensAt)).toEqual([0, 0, 2, 9, 6]);
  // Fetches the server's progress again, to replace the made-up one.
  tried().getMsg();
  await game.settle();
});

test.each([
  [49, '等级不足', 0],
  [50, '通关奖励', 1],
])('at level %d a chapter for level 50 says "%s"', async (level, words, entered) => {
  const game = await enterGame({ level });
  openTrial('heroesTried');
  await game.tap('名动一方');
  await game.sees(words);
  // `entered && 2` is 0 if the chapter was refused, which is the id before any chapter is entered,
  // and otherwise 2.
  expect(tried().chapterId).toBe(entered && 2);
});

test('a passed level and one that is still locked start no fight', async () => {
  const game = await enterGame();
  await enterChapter(game, '名动一方');
  // Level 3 is next, so 2 is passed and 4 is locked.
  for (const level of [2, 4]) {
    tried().select(levelAt(2, level)!);
    tried().arrange();
    await game.settle();
  }
  // 21505 is the request that begins a fight.
  expect(game.asked(21505)).toHaveLength(0);
  // The level is stored only after the check has let it through.
  expect(tried().fightModel).toBeUndefined();
});
