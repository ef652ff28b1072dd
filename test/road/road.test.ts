/**
 * A beginner plays his first days, and has to get on at the right pace. The stand-in's awards, prices, enemies and the
 * levels at which features open are tuned to that. `DIARY=1` prints how he fares; `LUCK=anything` changes his fights.
 */
import { Console } from 'node:console';
import { expect, test, vi } from 'vitest';
import { trigger } from '../../src/game/guide/GuideCMD.ts';
import { TipsControl } from '../../src/ui/TipsControl.ts';
import { HOUR } from '../../standin/area.ts';
import { guideProgress } from '../../standin/areas/guide/chain.ts';
import { story } from '../../standin/areas/guide/stories.ts';
import { MAIN_FLOORS } from '../../standin/areas/tower/floors.ts';
import { enterGame } from '../support/enterGame.ts';
import { followGuide } from '../support/followGuide.ts';
import { Beginner } from './Beginner.ts';
import { habits, sitDown } from './sitting.ts';

const FIGURES = 'day level power checkpoint floor realm heroes lowestHero ingots copper pills stones mainTask'.split(
  ' ',
);

test('a new player who comes twice a day reaches level 30, never stuck and never rich', async () => {
  const game = await enterGame({ as: 'beginner', guided: true });
  const he = new Beginner(game);
  const toasts = vi.spyOn(TipsControl, 'show');

  // On the server's first morning the guide takes him by the hand.
  await game.tap('踏上仙途');
  await followGuide(game, () => {
    const { triggerType, triggerParam } = guideProgress(game.player);
    return triggerType === trigger.storyOver && triggerParam === story.farewell;
  });

  // Then he is on his own, at ten in the morning and at eight in the evening.
  const diary = [await sitDown(he)];
  while (he.level < 30 && diary.length < 14) {
    await he.isAway((diary.length % 2 ? 10 : 14) * HOUR);
    diary.push(await sitDown(he));
  }
  if (process.env.DIARY) new Console(process.stdout).table(diary, FIGURES);
  const [first, last] = [diary[0]!, diary.at(-1)!];

  // His first sitting is a long one, and the rest takes days.
  expect(first.checkpoint).toBeGreaterThanOrEqual(20);
  expect(first.open).toContain('arena');
  expect(last.level).toBeGreaterThanOrEqual(30);
  expect(last.day).toBeGreaterThanOrEqual(4);
  expect(last.day).toBeLessThanOrEqual(6);

  // Never stuck: each sitting brings a level or a checkpoint, and each day takes him further and opens something.
  for (const [i, now] of diary.slice(1).entries()) {
    const before = diary[i]!;
    expect(now.level + now.checkpoint, `sitting ${i + 2}`).toBeGreaterThan(before.level + before.checkpoint);
  }
  const evenings = diary.filter((_, i) => i % 2 && i < diary.length - 1);
  for (const [i, today] of evenings.slice(1).entries()) {
    const [yesterday, when] = [evenings[i]!, `day ${today.day}`];
    expect(today.checkpoint - yesterday.checkpoint, when).toBeGreaterThanOrEqual(3);
    expect(today.open.length, when).toBeGreaterThan(yesterday.open.length);
    expect(today.mainTask, when).not.toBe(yesterday.mainTask);
  }
  expect(last.floor).toBeGreaterThanOrEqual(first.floor + 10);
  expect(last.realm).toBeGreaterThanOrEqual(6);

  // He can try each feature in the sitting in which it opens, and no request is ever refused.
  expect(last.open).toEqual(Object.keys(habits));
  expect(diary.flatMap(({ day, untried }) => untried.map((name) => `${name} on day ${day}`))).toEqual([]);
  expect(toasts.mock.calls.filter(([, isError]) => isError)).toEqual([]);

  // Never rich: he always leaves with a hero whose next step he can't pay, and nothing piles up.
  for (const { day, canTrain, copper, pills, stones } of diary) {
    expect(canTrain, `day ${day}`).toBe(false);
    expect(copper, `copper on day ${day}`).toBeLessThan(400_000);
    expect(pills, `pills on day ${day}`).toBeLessThan(2500);
    expect(stones, `stones on day ${day}`).toBeLessThan(400);
  }
  expect(
    game.asked(31001).filter(({ costType }) => costType === 2).length,
    'ten recruits for ingots',
  ).toBeLessThanOrEqual(5);

  // Fights are mostly won but not for sure, and there is still some tower above him.
  expect(he.fights.lost).toBeGreaterThan(5);
  expect(he.fights.lost).toBeLessThan(he.fights.won / 2);
  expect(last.floor).toBeLessThan(MAIN_FLOORS);
}, 180_000);
