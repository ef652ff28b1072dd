import { describe, expect, test, vi } from 'vitest';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { guideProgress } from '../../../standin/areas/guide/chain.ts';
import { heroesOf } from '../../../standin/areas/hero/roster.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { findAll, spotOf } from '../../../test/support/finder.ts';
import { followGuide } from '../../../test/support/followGuide.ts';
import { getInstance } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { GUIDE_OFF, GuideCMD, trigger } from './GuideCMD.ts';

const guide = () => getInstance('PlotGuideService');
const saved = (game: Game): number[] => Object.values(guideProgress(game.player));

/** A beginner who comes back with this progress. */
function resume(checkpoint: number, triggerType: number, triggerParam: number, greeted = true): Promise<Game> {
  return enterGame({
    as: 'beginner',
    guided: true,
    greeted,
    level: 5,
    prepare(player) {
      adventure(player).checkpoint = checkpoint;
      Object.assign(guideProgress(player), { triggerType, triggerParam });
    },
  });
}

/** The design tables have these rows as well. */
function withRows(...rows: Partial<Row<'triggerEventConfig'>>[]): void {
  const all = [...rows, ...Table.getAll('triggerEventConfig')] as Row<'triggerEventConfig'>[];
  vi.spyOn(guide(), 'getConfig').mockImplementation((type, param) =>
    all.find((row) => row.triggerType === type && row.triggerParam === param),
  );
}

async function tapPointed(game: Game): Promise<void> {
  const hand = await game.sees('x_handBox');
  await game.tapAt(hand.x, hand.y);
}

test('a new player is led through five checkpoints, a recruit and his first task', async () => {
  const game = await enterGame({ as: 'beginner', guided: true });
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

  test('the story of a fight that was left waits for the next fight', async () => {
    const game = await resume(3, trigger.fightOpening, 3);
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

  test('that follows another plays once, in the same dialogue', async () => {
    const game = await resume(9, trigger.levelUp, 5);
    withRows(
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

  test('without lines does not hold back the result of the fight', async () => {
    const game = await resume(9, trigger.levelUp, 5);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const openResult = vi.spyOn(getInstance('FightControl'), 'openWinCall').mockImplementation(() => {});
    withRows({ triggerType: 2, triggerParam: 8, type: 1, typeId: 77 });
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

  test('without a target lets taps through', async () => {
    const game = await resume(9, trigger.levelUp, 5, false);
    withRows({ triggerType: 3, triggerParam: 5, type: 2, typeId: 17 });
    guide().changeTrigger(trigger.levelUp);
    await game.tap('x_packBtn');
    await game.tap('材料');
    expect(guide().getGuidForce()).toBe(true);
  });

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

  test.each([
    ['merchant', 6, 0, 'guide011 guideGoods'],
    ['arena', 12, 0, 'guide022 guideArena guide023 guide024 guide025'],
    ['forge', 14, 1, 'guide029 guide030 guide037 guide030'],
    ['heroes-tried chapters', 27, 0, 'guide026 guide071 guide072'],
    ['curio shop', 31, 0, 'guide075 guide076'],
    ['shrine', 36, 0, 'guide065 guide081 guide083'],
    ['realm', 11, 0, 'guide020'],
    ['clearance awards', 15, 0, 'adventure guide004 guideClearance'],
    ['tower', 18, 0, 'guide046 guideGate guideTower guide003'],
    ['clearance awards and on to the summons', 21, 0, 'adventure guide004 guideClearance cityBtn guide053 guide054'],
    ['dispatch', 22, 0, 'adventure guide059 guide060 guide061 guide062 guide060'],
    ['door of the shrine', 23, 0, 'guide065'],
    ['heroes he is fond of', 35, 0, 'guide078 heroCard guideGift'],
  ])('that comes later leads through the %s and ends', async (_, typeId, step, way) => {
    const game = await enterGame();
    withRows({ triggerType: trigger.levelUp, triggerParam: 1, type: 2, typeId });
    guide().setPlotRush(trigger.levelUp, 1, step);
    expect((await followGuide(game, () => !guide().getGuidForce(), 8)).join(' ')).toBe(way);
  });

  test('is not cut by a level-up, nor is the guide that follows it', async () => {
    const game = await resume(5, trigger.checkpointCleared, 4);
    guide().changeTrigger(trigger.levelUp);
    guide().changeTrigger(trigger.guideOver);
    expect(guide().getGuidIndex()).toBe(GuideCMD.GUID1008);
    guide().changeTrigger(trigger.guideOver);
    await game.settle();
    expect(saved(game)).toEqual([trigger.levelUp, 5, 0]);
  });
});
