import { describe, expect, test, vi } from 'vitest';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { guideProgress } from '../../../standin/areas/guide/chain.ts';
import { heroesOf } from '../../../standin/areas/hero/roster.ts';
import { experienceFor } from '../../../standin/areas/player/levels.ts';
import { role } from '../../../standin/areas/player/role.ts';
import { held, pay } from '../../../standin/server/items.ts';
import { enterGame, type Game, reloadPage } from '../../../test/support/enterGame.ts';
import { findAll, spotOf } from '../../../test/support/finder.ts';
import { followGuide } from '../../../test/support/followGuide.ts';
import { haveGuides } from '../../../test/support/haveGuides.ts';
import { riseTo } from '../../../test/support/riseTo.ts';
import { winCheckpoint } from '../../../test/support/winCheckpoint.ts';
import { DAY } from '../../core/calendar.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { CITY } from '../../ui/mainViews.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { GUIDE_OFF, GuideCMD, trigger } from './GuideCMD.ts';

const guide = () => getInstance('PlotGuideService');
const saved = (game: Game): number[] => Object.values(guideProgress(game.player));

/** A beginner logs in whose guide has this progress. */
function resume(
  checkpoint: number,
  triggerType: number,
  triggerParam: number,
  greeted = true,
  level = 5,
): Promise<Game> {
  return enterGame({
    as: 'beginner',
    guided: true,
    greeted,
    level,
    prepare(player) {
      adventure(player).checkpoint = checkpoint;
      Object.assign(guideProgress(player), { triggerType, triggerParam });
    },
  });
}

const onLevel = (triggerParam: number, typeId: number) => ({
  triggerType: trigger.levelUp,
  triggerParam,
  type: 2,
  typeId,
});

/** The veteran logs in at a checkpoint, and lacks one point of experience for a level. */
async function shortOf(level: number, checkpoint = 42, hasTickets = true): Promise<Game> {
  const game = await enterGame({
    guided: true,
    prepare(player) {
      adventure(player).checkpoint = checkpoint;
      Object.assign(role(player), { userLv: 80, userExp: experienceFor(level) - 1 });
      if (!hasTickets) pay(player, `9:1:${held(player, 9, 1)}`);
    },
  });
  expect(guide().getGuidForce()).toBe(false);
  return game;
}

async function tapPointed(game: Game): Promise<void> {
  const hand = await game.sees('x_handBox');
  await game.tapAt(hand.x, hand.y);
}

test('a new player is led through five checkpoints, a recruit and his first task', async () => {
  const game = await enterGame({ as: 'beginner', guided: true });
  game.network.lag = 200;
  await game.tap('踏上仙途');
  const tapped = await followGuide(game, () => saved(game).join() === '5,5,0');

  const fight = 'guide001 guide003 guideWin';
  expect(tapped.join(' ')).toBe(
    [
      'adventure guide001 guide010 guide003 guidSkill1 AutoFight guideWin',
      'cityBtn guide014 guide015 adventure guide001 guide002 guide003 guideWin',
      `guide006 guideHero guide008 adventure ${fight}`,
      `guide006 guideHero guide009 adventure ${fight}`,
      `guide016 guide017 ${fight}`,
      'guide018 guideTask',
    ].join(' '),
  );
  expect(adventure(game.player).checkpoint).toBe(6);
  expect(heroesOf(game.player).map(({ heroId }) => heroId)).toContain(301);
  expect(game.asked(33080)).toContainEqual({ triggerType: trigger.fightRound, triggerParam: 3, triggerSpeed: 0 });
  expect(guide().getGuidForce()).toBe(false);
});

describe('after a login', () => {
  test('the guide goes on where it stood, and saves nothing', async () => {
    const game = await resume(2, trigger.storyOver, 2);
    await game.sees('封将台可以招募英雄');
    expect(game.asked(33080)).toEqual([]);
  });

  test.each([
    ['the story', trigger.fightOpening, 3],
    ["the helper's story", trigger.fightRound, 3],
    ['the guide', trigger.guideOver, 17],
  ])('%s of a fight that was left waits for the next fight', async (_, type, param) => {
    const game = await resume(3, type, param);
    expect([guide().getIsPlot(), guide().getGuidForce()]).toEqual([false, false]);
    guide().changeTrigger(trigger.guideOver);
    await game.settle();
    expect(game.asked(33080)).toEqual([]);
  });

  test('the server hears of the latest progress, also when another request is under way', async () => {
    const game = await resume(2, trigger.storyOver, 2);
    SocketControl.send(20408, {}, () => {}, guide());
    for (const step of [1, 2]) guide().changeSpeed(step);
    await game.settle();
    expect(saved(game)).toEqual([trigger.storyOver, 2, 2]);
  });

  test('without a guide, a gallery tells of no step', async () => {
    const game = await enterGame();
    await game.open('TalismanControl');
    expect(game.asked(33080)).toEqual([]);
  });

  test('the guide is off for good once every checkpoint is cleared', async () => {
    const game = await resume(-1, trigger.storyOver, 5);
    guide().changeTrigger(trigger.guideOver);
    await game.settle();
    expect([guide().getGuidIndex(), saved(game)]).toEqual([GUIDE_OFF, [999, 0, 0]]);
  });
});

describe('a story', () => {
  test('waits at a choice, and goes on by the answer', async () => {
    const game = await resume(1, trigger.firstEntry, 0);
    await game.tap('x_nextImg');
    await game.tapAt(100, 300);
    await game.tap('我只是个凡人……');
    await game.sees('凡人又如何');
    await game.tap('跳过');
    expect([guide().getGuidIndex(), saved(game)]).toEqual([GuideCMD.GUID1001, [5, 1, 0]]);
  });

  test('of a later round goes on with the fight, also when the player has left and come back', async () => {
    haveGuides({ triggerType: trigger.fightRound, triggerParam: 3, triggerRound: 2, type: 1, typeId: 4 });
    const game = await resume(3, trigger.checkpointCleared, 2, false);
    const fight = getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
    fight.isAuto = true;
    getInstance('AdManager').challngeEvent();
    await game.until(() => fight.round === 1, 'No fight begins', 20_000);
    fight.qieChu();
    await game.settle();
    getInstance('FightControl').openFight(FightCMD.ADVENTURE);
    await game.until(() => findAll('纸鹤我收到了')[0], 'No story comes', 60_000);
    await game.tap('跳过');
    await game.until(() => fight.round > 2 || !fight.isFighting, 'The fight stands still', 60_000);
  });

  test.each([
    ['a story at its beginning', { triggerType: trigger.checkpointFight, type: 1, typeId: 4 }],
    ['a guide in place of a story', { triggerType: trigger.fightRound, triggerRound: 1, type: 2, typeId: 38 }],
  ])('never holds up a fight for good: %s', async (_, row) => {
    haveGuides({ ...row, triggerParam: 3 });
    const game = await resume(3, trigger.checkpointCleared, 2, false);
    const fight = getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
    fight.isAuto = true;
    getInstance('AdManager').challngeEvent();
    if (row.type === 1) await game.tap('跳过');
    await game.until(() => fight.round > 1 || !fight.isFighting, 'The fight stands still', 60_000);
    expect(guide().getIsPlot()).toBe(false);
  });

  test('that follows another plays once, in the same dialogue', async () => {
    const game = await resume(9, trigger.levelUp, 5);
    haveGuides(
      { triggerType: 3, triggerParam: 5, type: 1, typeId: 3 },
      { triggerType: 5, triggerParam: 3, type: 1, typeId: 4 },
    );
    guide().changeTrigger(trigger.levelUp);
    const dialogue = await game.view('PlotGuide');
    for (const words of ['哪里来的小辈', '是埋伏', '纸鹤我收到了', '是射日的后羿']) {
      await game.sees(words, { within: dialogue });
      await game.tapAt(100, 300);
    }
    expect([dialogue.destroyed, guide().getIsPlot(), saved(game)]).toEqual([true, false, [5, 4, 0]]);
  });

  test('ends at a line without a next one', async () => {
    const game = await resume(9, trigger.levelUp, 5);
    haveGuides({ triggerType: 3, triggerParam: 5, type: 1, typeId: 4 });
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const { getPlotByPlotId } = guide();
    vi.spyOn(guide(), 'getPlotByPlotId').mockImplementation((id) => ({ ...getPlotByPlotId(id)!, nextId: 0 }));
    guide().changeTrigger(trigger.levelUp);
    await game.sees('纸鹤我收到了');
    await game.tapAt(100, 300);
    expect(guide().getIsPlot()).toBe(false);
  });

  test('without lines does not hold back the result of the fight', async () => {
    const game = await resume(9, trigger.levelUp, 5);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const openResult = vi.spyOn(getInstance('FightControl'), 'openWinCall').mockImplementation(() => {});
    haveGuides({ triggerType: 2, triggerParam: 8, type: 1, typeId: 77 });
    guide().changeTrigger(trigger.checkpointCleared);
    expect(guide().setWinData('1:1:5', 'reply')).toBe(true);
    await game.settle();
    expect([openResult.mock.calls, guide().getIsPlot()]).toEqual([[[FightCMD.ADVENTURE, '1:1:5', 'reply']], false]);
  });
});

describe('a forced guide', () => {
  async function tapBeside(game: Game, times: number): Promise<void> {
    for (let i = 0; i < times; i++) {
      await game.passTime(400);
      await game.tapAt(50, 40);
    }
  }

  test.each([
    ['the task guide', 6, true],
    ["the hero's level", 3, false],
  ])('takes taps beside its target; the fifth offers to skip %s: %i %s', async (_, checkpoint, maySkip) => {
    const game = await resume(checkpoint, trigger.checkpointCleared, checkpoint - 1);
    await tapBeside(game, 5);
    await game.sees('请点击手指指向的位置');
    expect(getInstance('ViewControl').smallPanel.numChildren).toBe(0);
    expect(findAll('是否跳过新手指引').length > 0).toBe(maySkip);
    if (!maySkip) return;
    await game.tap('确定');
    expect(saved(game)).toEqual([trigger.guideOver, 10, 0]);
  });

  test('lets no second tap land until the pointer is placed again', async () => {
    const game = await resume(3, trigger.checkpointCleared, 2);
    await tapPointed(game);
    const card = await game.sees('guideHero');
    expect(spotOf(card)).toBeUndefined();
    await game.tap(card);
    await game.sees('给英雄升级');
  });

  test('lets taps through while its target takes none', async () => {
    const game = await resume(3, trigger.guideOver, 4);
    getInstance('AdManager').t = 20;
    await game.tap('adventure');
    await game.tap('x_packBtn');
    await game.sees('材料');
    await game.tap('adventure');
    await game.until(() => findAll('有妖物拦路')[0], 'The hand never comes', 30_000);
    expect(getInstance('AdManager').t).toBe(0);
  });

  test('lets the player tap an award away at once', async () => {
    const game = await resume(6, trigger.checkpointCleared, 5);
    await followGuide(game, () => game.asked(30802).length > 0);
    await game.view('PropGongXiUi');
    await game.tapAt(50, 40);
    await game.seesNo('恭喜获得');
    expect(game.texts()).not.toContain('请点击手指指向的位置');
  });

  test('that is split goes on with its next step where there is nothing to do', async () => {
    haveGuides(onLevel(81, 21), { triggerType: trigger.guideOver, triggerParam: 21, type: 2, typeId: 23 });
    const game = await shortOf(81);
    const clearance = getInstance('AdClearanceService');
    for (const { id } of clearance.getArr().filter((row) => clearance.isCanReceive(row.id))) {
      clearance.receive(id);
      await game.closePopUp();
    }
    await riseTo(game, 81);
    const way = await followGuide(game, () => !guide().getGuidForce());
    expect(way.join(' ')).toBe('adventure guide004 cityBtn guide053 guide054 guide055 cityBtn guide065');
  });

  test("leads out of a hero's tips that the player has opened", async () => {
    const game = await resume(3, trigger.checkpointCleared, 2);
    await game.show(makeView('HeroTips', { heroId: 301, isConfig: true }));
    await game.until(() => getInstance('GuideController').target?.name === 'smallPanelBack', 'No hand comes', 30_000);
  });

  test('lets go of the list that it has held still', async () => {
    haveGuides(onLevel(81, 22));
    const game = await shortOf(81);
    await riseTo(game, 81);
    await game.tap('adventure');
    await game.tap('guide059');
    const { vScrollBar } = (await game.view('BountyUI')).x_list;
    expect(vScrollBar.touchScrollEnabled).toBe(false);
    await followGuide(game, () => !guide().getGuidForce());
    expect(vScrollBar.touchScrollEnabled).toBe(true);
  });

  test('ends where its deed costs more than the player has', async () => {
    haveGuides(onLevel(81, 22));
    const game = await shortOf(81, 42, false);
    await riseTo(game, 81);
    const way = await followGuide(game, () => !guide().getGuidForce());
    expect(way.join(' ')).toBe('adventure guide059');
  });

  test.each([
    ['idle income', 5, 32002],
    ['recruit', 7, 31001],
  ] as const)(
    'is followed by its story, also when the player leaves before the %s has come',
    async (_, number, command) => {
      const next = { triggerType: trigger.guideOver, triggerParam: number, type: 1, typeId: 4 };
      haveGuides(onLevel(81, number), next);
      const game = await shortOf(81);
      await riseTo(game, 81);
      game.network.lag = 300;
      await followGuide(game, () => game.asked(command).length > 0);
      getInstance('ViewControl').setMainView(CITY);
      await game.passTime(1000);
      await followGuide(game, () => guide().getIsPlot(), 4);
    },
  );

  test('ends when the pointer comes back to the same button after three taps on it', async () => {
    const game = await resume(2, trigger.storyOver, 2);
    await tapPointed(game);
    for (let i = 0; i < 3; i++) {
      expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1007);
      game.refuseNext(31001);
      await game.tap('guide015');
      await game.passTime(400);
    }
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1002);
  });

  test.each([
    ['free recruit', 31001, [2, trigger.storyOver, 2], GuideCMD.GUID1002],
    ['idle income', 32002, [5, trigger.checkpointCleared, 4], GuideCMD.GUID1008],
  ] as const)(
    'goes on when the %s was spent, but its reply lost',
    async (_, command, [checkpoint, type, param], next) => {
      const game = await resume(checkpoint, type, param);
      game.cutNext(command);
      await followGuide(game, () => game.asked(command).length > 0);
      await game.logInAgain();
      await followGuide(game, () => guide().getGuidIndex() === next, 4);
      expect(game.asked(command)).toHaveLength(1);
    },
  );
});

describe('what would start a guide waits for its turn:', () => {
  test.each([
    ['a won checkpoint', winCheckpoint],
    ['idle income', () => getInstance('AdService').receiveOnhook()],
  ])('a level that comes with %s', async (_, act) => {
    haveGuides(onLevel(81, 23));
    const game = await shortOf(81);
    await act(game);
    await game.settle();
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test('a level, also behind a guide without steps', async () => {
    haveGuides(onLevel(81, 16), { triggerType: trigger.guideOver, triggerParam: 16, type: 2, typeId: 23 });
    const game = await shortOf(81);
    await riseTo(game, 81);
    await game.passTime(1000);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test.each([
    ['after a new login', (game: Game) => game.logInAgain()],
    ['on a page that is loaded anew', reloadPage],
  ])('a level of which the server never heard, %s', async (_, comeBack) => {
    haveGuides(onLevel(81, 23));
    const game = await shortOf(81);
    game.loseNext(33080);
    await riseTo(game, 81);
    await comeBack(game);
    await game.passTime(1000);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test.each([
    ['a checkpoint', { triggerType: trigger.checkpointCleared, triggerParam: 42, type: 2, typeId: 23 }],
    ['a level', onLevel(81, 23)],
  ])('%s that came with a lost reply', async (_, row) => {
    haveGuides(row);
    const game = await shortOf(81);
    game.cutNext(32000);
    await winCheckpoint(game);
    await game.logInAgain();
    await game.passTime(1000);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test('a level, but not twice after a new login', async () => {
    const game = await shortOf(81);
    haveGuides(
      { triggerType: trigger.levelUp, triggerParam: 81, type: 1, typeId: 5 },
      { triggerType: trigger.storyOver, triggerParam: 5, type: 2, typeId: 23 },
    );
    await riseTo(game, 81);
    await game.tap('跳过');
    await game.logInAgain();
    const way = await followGuide(game, () => !guide().getGuidForce());
    await game.passTime(2000);
    expect([way.join(' '), guide().getGuidForce()]).toEqual(['guide065', false]);
  });

  test('each of several levels at once, also on a page that is loaded anew', async () => {
    haveGuides(onLevel(81, 23), onLevel(82, 25), onLevel(83, 26));
    const game = await shortOf(83);
    await riseTo(game, 83);
    await reloadPage(game);
    const way = await followGuide(game, () => !guide().getGuidForce());
    expect(way.join(' ')).toBe('guide065 guide026 guide068 guide069 guide026 guide070');
  });

  test('a level, for the end of what its checkpoint has begun', async () => {
    haveGuides(
      onLevel(81, 23),
      { triggerType: trigger.checkpointCleared, triggerParam: 42, type: 1, typeId: 4 },
      { triggerType: trigger.storyOver, triggerParam: 4, type: 2, typeId: 6 },
      { triggerType: trigger.guideOver, triggerParam: 6, type: 1, typeId: 3 },
    );
    const game = await shortOf(81);
    await winCheckpoint(game);
    await game.sees('纸鹤我收到了');
    const way = await followGuide(game, () => !guide().getGuidForce());
    expect(way.filter((name) => name !== 'x_nextImg').join(' ')).toBe('guideWin guide011 guideGoods cityBtn guide065');
  });

  test('no level that the player has reached before this device first saw him', async () => {
    haveGuides(onLevel(40, 23));
    const progress = { triggerType: 0, triggerParam: 0, triggerSpeed: 0 };
    await enterGame({
      guided: true,
      level: 80,
      prepare: (player) => void Object.assign(guideProgress(player), progress),
    });
    expect(guide().getGuidForce()).toBe(false);
  });

  test('what follows the guide to a fight, for the end of that fight', async () => {
    haveGuides(
      onLevel(81, 24),
      { triggerType: trigger.guideOver, triggerParam: 24, type: 2, typeId: 3 },
      { triggerType: trigger.guideOver, triggerParam: 3, type: 1, typeId: 4 },
      { triggerType: trigger.storyOver, triggerParam: 4, type: 2, typeId: 23 },
    );
    const game = await shortOf(81);
    await riseTo(game, 81);
    const isTold = () => guide().triggerType === trigger.guideOver && guide().triggerParam === 3;
    const way = await followGuide(game, isTold);
    expect(way.join(' ')).toBe('guide026 guide066 guide067 guide003 guideWin adventure guide001 guide003');
    await game.passTime(1000);
    expect(guide().getIsPlot()).toBe(false);
    getInstance('FightControl').getFightService(FightCMD.ADVENTURE).jumpOver();
    await game.tap('guideWin');
    await game.tap('跳过');
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test('a place that is still closed, without holding up the others', async () => {
    haveGuides(onLevel(12, 23), onLevel(13, 6));
    const game = await enterGame({ as: 'beginner', guided: true, level: 11 });
    await riseTo(game, 13);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1006);
    guide().changeTrigger(trigger.guideOver);
    expect(guide().getGuidForce()).toBe(false);
    await riseTo(game, 17);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1023);
  });

  test.each([
    ['a level', 11, 6, (game: Game) => riseTo(game, 12)],
    ['a midnight', 50, 25, (game: Game) => game.passTime(2 * DAY)],
  ])('a place that opens with %s, and points there without a tap', async (_, level, number, open) => {
    haveGuides({ triggerType: trigger.storyOver, triggerParam: 5, type: 2, typeId: number }, onLevel(12, 7));
    const game = await resume(42, trigger.storyOver, 5, false, level);
    expect(guide().getGuidForce()).toBe(false);
    await open(game);
    await game.sees('x_handBox');
  });
});
