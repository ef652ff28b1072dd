/*
 * Checks the battlefield at three depths. Level names, star tasks and the one-key line-up are
 * called directly with tables of cases; server answers of odd shape go straight into a fresh
 * service; the rest plays a whole game through its screens, taps and recorded requests. Unless a
 * test prepares the player otherwise, he stands in chapter 2 with level 20 to fight next and the
 * first of its chests claimed. Many expected numbers rest on that state.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { shura as books, quickToday } from '../../../../standin/areas/secretrealm/shura.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { shownNodes, textOf } from '../../../../test/support/finder.ts';
import { lineupHero } from '../../../../test/support/lineupHero.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Image } from '../../../engine/Image.ts';
import { silence } from '../../../login/reset.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { UNSAVED } from '../../lineup/record.ts';
import { levelWords } from './levels.ts';
import { panelPage } from './ShuraBattlefieldChapt.ts';
import { ShuraBattlefieldService } from './ShuraBattlefieldService.ts';
import { getFiveHero, isTask } from './starTasks.ts';

/**
 * Request numbers, by which game.asked finds what the client has sent.
 */
const [REPORT, CHEST, NEXT, QUICK] = [33330, 33331, 33332, 33334] as const;

const shura = () => getInstance('ShuraBattlefieldService');

// Level 20 has remainder 0, which falls back to 10, and 20 / 10 rounds up to chapter 2. Level 0
// takes the same fallback but stays in chapter 0.
test.each([
  [1, '1-1'],
  [20, '2-10'],
  [21, '3-1'],
  [0, '0-10'],
])('level %d reads %s', (level, words) => expect(levelWords(level)).toBe(words));

/** Heroes from words like "13 22": the digits are race and class. The strongest comes first. */
const heroesOf = (text: string) =>
  text.split(' ').map((it, i) => lineupHero(i + 1, { race: Number(it[0]), kind: Number(it[1]), power: 100 - i }));

// As the cases show, even kinds ask for at least the last number and odd kinds from 3 on for at
// most that many: 2 and 3 count a race, 4 and 5 a class, 6 and 7 both together. Kind 1 is never
// met by a line-up alone, so it comes out false.
test.each([
  [2, '3:2', '31 32 41', true],
  [2, '3:2', '31 42 41', false],
  [3, '3:1', '31 32', false],
  [3, '3:1', '31 42', true],
  [4, '1:1', '31', true],
  [5, '1:0', '31', false],
  [5, '1:0', '32', true],
  [6, '3:1:1', '31', true],
  [6, '3:1:1', '32 41', false],
  [7, '3:1:0', '32 41', true],
  [1, '0', '31', false],
])('a task of kind %d with "%s" is met by %s: %s', (type, conditionNum, heroes, isMet) =>
  expect(isTask(heroesOf(heroes), { type, conditionNum })).toBe(isMet),
);

test.each([
  ['two of a race first, then the strongest', [[2, '3:2']], '6 7 1 2 3', 4],
  ['no more of a class than allowed', [[5, '1:1']], '1 4 5 6 7', undefined],
  [
    'both at once',
    [
      [2, '3:2'],
      [5, '1:1'],
    ] as const,
    '6 7 1 4 5',
    undefined,
  ],
])('one key picks %s', (_, tasks, team, support) => {
  // Ids follow the order of the words, and so does strength: hero 1 is "11" and the strongest,
  // hero 7 is "33". Race 3 is found only in 6 and 7, which therefore lead the first team, followed
  // by 1 2 3 with 4 as support. With at most one of class 1, hero 1 uses up the allowance, 2 and 3
  // are skipped, and nobody is left for support.
  const heroes = heroesOf('11 21 41 12 22 32 33');
  const picked = getFiveHero(
    heroes,
    true,
    tasks.map(([type, conditionNum]) => ({ type: Number(type), conditionNum: String(conditionNum) })),
  );
  expect(picked.heroArr.map(({ heroId }) => heroId).join(' ')).toBe(team);
  expect(picked.hero?.heroId).toBe(support);
});

/**
 * Needs the battlefield on view with an open level chosen. Saving the line-up is what starts the
 * fight, and jumpOver takes it straight to its end. It waits for the win screen, so a lost fight
 * makes the test fail here.
 */
async function fightChosen(game: Game): Promise<void> {
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT).jumpOver();
  await game.view('WinUi');
  await game.closePopUp();
}
/**
 * Counts the passes reported to the task system from this call on, so it has to be called before
 * the fight. The spy lets the real method run.
 */
const deeds = () => {
  const feed = vi.spyOn(getInstance('TaskDataManger'), 'isSucceed');
  return () => feed.mock.calls.filter(([condition]) => condition === TaskDataMsg.XIULUOPASS).length;
};

test('the last level of a chapter leads to the next one', async () => {
  const game = await enterGame();
  await game.open('ShuraBattlefieldControl');
  // The chapter's last level is still to be won, which is why the first tap on the button only
  // brings up a tip.
  expect([shura().selectPass, shura().nextRed(2)]).toEqual([20, false]);
  await game.tap('下一章节');
  await game.sees('请先通关本章的所有关卡');
  const passed = deeds();
  await fightChosen(game);
  // The hit points travel as id:points pairs joined by #.
  expect(game.asked(REPORT)).toEqual([
    expect.objectContaining({ passId: 20, targetUserId: 0, hpMsg: expect.stringMatching(/^(\d+:\d+#?)+$/) }),
  ]);
  const view = await game.view('ShuraBattlefieldUi');
  // The next level is already 21 while the current chapter is still 2; only the tap at the end
  // moves the player on.
  expect([shura().isPassByChapter(2), shura().currPass, view.x_nextRed.visible, passed()]).toEqual([true, 21, true, 1]);
  // No further chest can be opened, so a preview shows them. After that, the next chapter is announced.
  shura().boxAward(shura().chestsOf(2)[1]!);
  // The claim has to be answered first. Until then the second chest counts as claimable, and the
  // tap would open the chest panel instead of the preview.
  await game.settle();
  await game.closePopUp();
  await game.tap('x_boxAward1');
  await game.sees('达到30星');
  // Closing the preview is what brings up the announcement, so the order of these steps can't be
  // changed.
  await game.closePopUp();
  await game.sees('新章节开启');
  await game.closePopUp();
  await game.tap('下一章节');
  await game.settle();
  // A single request moves both the chapter and the choice, to the first level of chapter 3.
  expect([game.asked(NEXT).length, shura().currChapter, shura().selectPass]).toEqual([1, 3, 21]);
});

test('a lost fight is reported in whole hit points and changes nothing', async () => {
  const game = await enterGame();
  const stars = shura().userStar;
  // Fractions are cut off and negative points become 0: 1500.7 is sent as 1500 and -3 as 0.
  shura().challenge({ randomSeed: 1, fightMap: '', winUserId: -1 }, 20, 5, '105:1500.7#106:-3');
  await game.view('LoseUi');
  expect(game.asked(REPORT)).toEqual([expect.objectContaining({ hpMsg: '105:1500#106:0' })]);
  expect([shura().currPass, shura().userStar]).toEqual([20, stars]);
});

/** Level 2-9 is being fought while the player is back in the city. */
async function fightInBackground(): Promise<Game> {
  const game = await enterGame({
    prepare: (player) => {
      // Level 19 becomes the one to fight. Its stars have to go as well, or the record would
      // contradict the progress. Object.assign returns the player's own book, so the deletion
      // takes effect there.
      const { stars } = Object.assign(books(player), { next: 19 });
      delete stars[19];
    },
  });
  await game.open('ShuraBattlefieldControl');
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // Leaves the fight screen without ending the fight, which goes on in its service.
  getInstance('ViewControl').setMainView(CITY);
  return game;
}

test('a level that is won in the background shows its stars and the next one', async () => {
  const game = await fightInBackground();
  // Opened on chapter 1 on purpose: the win has to bring the view over to chapter 2.
  await game.open('ShuraBattlefieldControl', 1);
  const view = await game.view('ShuraBattlefieldUi');
  getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT).jumpOver();
  await game.view('WinUi');
  expect(game.asked(REPORT)).toEqual([expect.objectContaining({ passId: 19 })]);
  // The report names the level that was fought, 19, while the view goes on to 20.
  expect([view.x_guanLab.text, shura().currPass]).toEqual(['2-10关', 20]);
});

test('the chests and the quick fight on view follow the stars of a fight in the background', async () => {
  const game = await fightInBackground();
  await game.open('ShuraBattlefieldControl');
  const [chests, quick] = [makeView('ShuraBattlefieldChapt', panelPage.chests), makeView('ShuraBattlefieldFastFight')];
  for (const popUp of [chests, quick]) getInstance('ViewControl').addSmallPanel(popUp);
  // Gives the lists time to fill; otherwise the comparison would start from empty ones.
  await game.passTime(1000);
  const lists = [chests.x_chestsList, quick.x_list];
  // Images are compared by skin and everything else by text, so a change of either kind counts.
  const shown = () =>
    lists.map((list) => shownNodes(list).map((node) => (node instanceof Image ? node.skin : textOf(node))));
  const before = shown();
  getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT).jumpOver();
  await game.view('WinUi');
  // Each list is compared with its own earlier state, so one that stands still fails even if the
  // other changes.
  for (const [i, list] of shown().entries()) expect(list).not.toEqual(before[i]);
});

test('a level that is won while another window covers the chapter makes way for the next one', async () => {
  const game = await fightInBackground();
  await game.open('ShuraBattlefieldControl');
  await game.open('PackControl');
  getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT).jumpOver();
  await game.view('WinUi');
  await game.closePopUp();
  getInstance('PackControl').cost();
  // Keeping the choice from before the fight would read 2-9关 here.
  expect((await game.view('ShuraBattlefieldUi')).x_guanLab.text).toBe('2-10关');
});

// Chapter 3 comes into the list only with both 20 stars and a sufficient level; if either is
// lacking, the list ends at 2. The dash marks the entry with isEnd set.
test.each([
  [19, 80, '1 2-'],
  [20, 80, '1 2 3-'],
  [20, 59, '1 2-'],
])('with %d stars in a finished chapter and level %d, the chapters are %s', async (stars, level, chapters) => {
  await enterGame({
    level,
    prepare(player) {
      const state = Object.assign(books(player), { chapter: 1, next: 11, stars: {}, chests: [1, 2] });
      // Every level gets one star and the first stars - 10 levels a second: for 19 that is 9 * 2 +
      // 1.
      for (let it = 1; it <= 10; it++) state.stars[it] = it <= stars - 10 ? [101, 102] : [101];
    },
  });
  expect(
    shura()
      .getShowChapter()
      .map(({ data, isEnd }) => data.chapter + (isEnd ? '-' : ''))
      .join(' '),
  ).toBe(chapters);
});

test('a passed level is fought again for its stars only', async () => {
  const game = await enterGame({
    prepare(player) {
      // An empty list means passed without a star, so there is something left to win.
      books(player).stars[8] = [];
    },
  });
  await game.open('ShuraBattlefieldControl', 1);
  const [stars, passed] = [shura().userStar, deeds()];
  // Chapter 1 opens at level 4, so level 8 has to be chosen by hand.
  expect(shura().selectPass).toBe(4);
  shura().select(1, 8);
  await fightChosen(game);
  expect(shura().userStar).toBeGreaterThan(stars);
  // A repeated win adds stars but neither moves the progress nor counts as another pass.
  expect([shura().currPass, passed()]).toEqual([20, 0]);
});

test('a level stays chosen while the player looks at his line-up', async () => {
  const game = await enterGame();
  await game.open('ShuraBattlefieldControl', 1);
  const { stage5, x_guanLab } = await game.view('ShuraBattlefieldUi');
  await game.tap(stage5.tile);
  await game.tap('x_fight');
  await game.view('AdChallengePanelUi');
  // Closes the line-up without saving, so no fight starts.
  getInstance('PanelControl').selectControl?.cost();
  await game.view('ShuraBattlefieldUi');
  // The chapter opens at 4 by itself, so 5 proves that the tapped level was kept.
  expect([shura().selectPass, x_guanLab.text]).toEqual([5, '1-5关']);
});

test('after a lost fight its level is still chosen', async () => {
  playServer();
  const game = await enterGame();
  await game.open('ShuraBattlefieldControl', 1);
  await game.tap((await game.view('ShuraBattlefieldUi')).stage5.tile);
  await game.tap('x_fight');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const battle = getInstance('FightControl').getFightService(FightCMD.SHURA_FIGHT);
  // Forces the defeat whatever the fight itself has come to.
  vi.spyOn(battle, 'isWin').mockReturnValue(false);
  battle.jumpOver();
  await game.view('LoseUi');
  await game.closePopUp();
  expect((await game.view('ShuraBattlefieldUi')).x_guanLab.text).toBe('1-5关');
  // Who comes in anew from the trials begins where he has to go on, whatever he has looked at.
  for (const looked of [
    { chapter: 1, level: 5 },
    { chapter: 2, level: 13 },
  ]) {
    // The second case lies in the current chapter, so it shows that the level is chosen anew as
    // well, not just the chapter.
    shura().select(looked.chapter, looked.level);
    getInstance('PanelControl').selectControl?.cost();
    await game.view('TrialUi');
    await game.tap('x_btn6');
    expect((await game.view('ShuraBattlefieldUi')).x_guanLab.text).toBe('2-10关');
  }
});

test('servers write a finished chapter in three ways, each of which shows its last level', async () => {
  playServer();
  await enterGame();
  const next = (value: string) => {
    // A new service for each value, so that nothing is carried over from the one before.
    const service = new ShuraBattlefieldService();
    silence(service);
    const state = { rapidCount: 0, chapter: 2, chapterStarMap: [], chapterStarAwardMap: [], passRecord: [] };
    service.getMsgCall({ ...state, chapterPassMap: [{ key: '2', value }], deployModel: UNSAVED });
    return [service.setPassesChapter(2), service.isPassByChapter(2), service.isNext(2)];
  };
  // -1, 0 and the first level of the next chapter all mean that chapter 2 is done; each falls back
  // to its last level, 20.
  for (const value of ['-1', '0', '21']) expect(next(value)).toEqual([20, true, true]);
  // A value within the chapter is the level still to be fought. Even 20 does not yet finish it.
  expect([next('20'), next('14')]).toEqual([
    [20, false, false],
    [14, false, false],
  ]);
});

test('a level without its record is not the first that lacks stars', async () => {
  playServer();
  await enterGame();
  const service = new ShuraBattlefieldService();
  silence(service);
  const star = [{ arrays: 101 }];
  // Level 3 comes without shuraPassInfo, level 4 with a single star. The missing record has to be
  // passed over, so the answer is 4.
  service.getMsgCall({
    ...{ rapidCount: 0, chapter: 2, chapterPassMap: [], chapterStarMap: [], chapterStarAwardMap: [] },
    passRecord: [{ key: '1', shuraPassMapInfo: [{ key: '3' }, { key: '4', shuraPassInfo: { star, awardSign: 0 } }] }],
    deployModel: UNSAVED,
  });
  expect(service.setPassesChapter(1)).toBe(4);
});

// Each of the first two cases falls short in one respect, by one: 19 stars instead of 20, level 77
// instead of 78.
test.each([
  [19, 80, '本章星数不足'],
  [20, 77, '主角等级不足'],
  [20, 78, ''],
])('with %d stars and level %d the player moves on, or reads "%s"', async (stars, level, obstacle) => {
  const game = await enterGame({
    level,
    prepare(player) {
      const state = books(player);
      state.next = 21;
      // The chapter's levels run from 11 to 20, so the bound can be compared with the level
      // itself: for 19, nine levels hold two stars and level 20 holds one, 19 in all.
      for (let it = 11; it <= 20; it++) state.stars[it] = it <= stars ? [101, 102] : [101];
    },
  });
  expect(shura().getStarByChapter(2)).toBe(stars);
  // The chapter's second chest opens at the same 20 stars.
  expect(shura().starAwardRed(shura().chestsOf(2)[1]!)).toBe(stars >= 20);
  shura().nextChapter(2);
  if (obstacle) await game.sees(new RegExp(obstacle));
  await game.settle();
  // An obstacle is found before anything is sent, so no request may appear.
  expect(game.asked(NEXT)).toHaveLength(obstacle ? 0 : 1);
});

test('a chest opens once, with all its stars', async () => {
  const game = await enterGame();
  const [ten, twenty, thirty] = shura().chestsOf(2);
  expect([ten, twenty, thirty].map((it) => shura().chestState(it!))).toEqual(['claimed', 'claimable', 'unreached']);
  // Only the first try at the twenty-star chest may reach the server: thirty is out of reach, ten
  // is already claimed, and the second twenty comes after the first was answered.
  for (const it of [thirty, ten, twenty, twenty]) {
    shura().boxAward(it!);
    await game.settle();
  }
  expect(game.asked(CHEST)).toEqual([{ boxId: twenty!.id, chapterId: 2 }]);
});

// Three a day: 3 - 2 leaves one, 3 - 3 none.
test.each([
  [2, 1],
  [3, 0],
])('after %d quick fights there is %d more, and three at midnight', async (used, left) => {
  const game = await enterGame({ prepare: (player) => Object.assign(quickToday(player), { used }) });
  expect([shura().getSYnum(), shura().fastFightRed()]).toEqual([left, left > 0]);
  shura().fastFight(1);
  await game.settle();
  // With none left, the call above sends nothing, so the number of requests equals what was left
  // before.
  expect([game.asked(QUICK).length, shura().getSYnum()]).toEqual([left, 0]);
  // A whole day is certain to cross midnight, whatever time the test starts at.
  await game.passTime(DAY);
  expect(shura().getSYnum()).toBe(3);
});

test('what others have reached is claimed by everybody, once', async () => {
  const game = await enterGame();
  expect(shura().serAwardRed()).toBe(true);
  await game.open('ShuraBattlefieldControl');
  await game.tap('x_rank');
  await game.sees('关卡进度 2-9');
  // Rank 100 is the last to be shown as a number; from 101 on the player reads as unranked.
  for (const [rank, place] of [
    [100, '100'],
    [101, '未上榜'],
  ] as const) {
    // The rank is written straight into the service, so the message has to be sent by hand to make
    // the open panel redraw.
    shura().own.rank = rank;
    Message.send(MsgCMD.SHURA_RANKMSG);
    await game.sees(place);
  }
  await game.tap('全服奖励');
  await game.tap('领取');
  await game.sees('恭喜获得');
  // One tap sends one request, and from then on the service itself counts the award as claimed.
  expect(game.asked(33333)).toEqual([{ awardId: 3 }]);
  expect(shura().isShuraSerAward(3)).toBe(true);
});
