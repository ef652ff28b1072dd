/*
 * Plays a small figure against the game's clock and checks which events it tells, where its parts
 * are and how it loads. Apart from loading, each test takes a figure from `onStage`, moves time
 * with `passTime` and looks at the result. The figure must be on a stage, because only there does
 * it listen to the timer.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { loader } from './Loader.ts';
import { Node } from './Node.ts';
import { holdSkeleton, SkeletonAnimation, skeletonTemplate } from './SkeletonAnimation.ts';
import { Stage } from './Stage.ts';
import type { SkeletonFile } from './skeletonFile.ts';
import { passTime } from './timer.ts';

const FIGURE: SkeletonFile = {
  parts: [
    { name: 'seat', on: 'back', at: [10, -50] },
    { name: 'back', at: [0, -40] },
  ],
  actions: {
    stand: { ms: 400, keys: { 'back.y': [0, 0, 200, -8, 400, 0] }, events: [[100, 'breath']] },
    atk: {
      ms: 300,
      keys: { 'back.turn': [0, 0, 300, 90] },
      events: [
        [100, 'playSkill'],
        [200, 'eatk1'],
      ],
    },
  },
};

/**
 * Both kinds of event go into one list, so that their order can be compared; `end` stands for
 * `complete`.
 */
function onStage(): { figure: SkeletonAnimation; heard: string[] } {
  const heard: string[] = [];
  const figure = new Stage().addChild(new SkeletonAnimation(skeletonTemplate(FIGURE)));
  figure.on('frameEvent', (name) => heard.push(name)).on('complete', () => heard.push('end'));
  return { figure, heard };
}

describe('an action', () => {
  test('tells its events in order and once, then its end', () => {
    const { figure, heard } = onStage();
    figure.play('atk', false);
    passTime(150);
    expect(heard).toEqual(['playSkill']);
    passTime(1000);
    expect(heard).toEqual(['playSkill', 'eatk1', 'end']);
  });

  test('that loops tells its events in every round and never ends', () => {
    const { figure, heard } = onStage();
    figure.play('stand');
    // Rounds of 400 ms put the event at 100, 500 and 900 ms.
    passTime(1000);
    expect(heard).toEqual(['breath', 'breath', 'breath']);
  });

  test('loses no event on a slow screen or at high speed', () => {
    const { figure, heard } = onStage();
    figure.speed = 40;
    figure.play('atk', false);
    // At speed 40 these are 680 ms of an action that has 300, so both events and the end are due.
    passTime(17);
    expect(heard).toEqual(['playSkill', 'eatk1', 'end']);
  });

  test('that the skeleton lacks is over at once', () => {
    const { figure, heard } = onStage();
    expect(figure.play('fly', false)).toBe(false);
    expect(heard).toEqual(['end']);
  });

  test('goes on where it is when asked again without force', () => {
    const { figure, heard } = onStage();
    figure.play('atk', false);
    passTime(150);
    // The action goes on from 150 to 250 ms, past the event at 200 but short of the end. Started
    // anew, it would only reach 100, and `eatk1` would be missing.
    figure.play('atk', false, false);
    passTime(100);
    expect(heard).toEqual(['playSkill', 'eatk1']);
  });

  test('waits while the figure is off the stage', () => {
    const { figure, heard } = onStage();
    const stage = figure.parent!;
    figure.play('atk', false);
    figure.removeSelf();
    passTime(1000);
    expect(heard).toEqual([]);
    // On arrival the figure takes the present as its last step, so the 1000 ms away don't count.
    stage.addChild(figure);
    passTime(400);
    expect(heard).toEqual(['playSkill', 'eatk1', 'end']);
  });

  test.each<[string, (figure: SkeletonAnimation) => void, string[]]>([
    ['throw the figure away', (figure) => figure.destroy(), ['playSkill']],
    ['stop it', (figure) => figure.stop(), ['playSkill']],
    ['play something else', (figure) => figure.play('stand', false), ['playSkill', 'breath', 'end']],
  ])('lets the one who hears an event %s', (_, react, heardInAll) => {
    const { figure, heard } = onStage();
    figure.speed = 40;
    // After the reaction the run is stopped or replaced, which drops its `eatk1` and its end. The
    // `end` in the last row comes from `stand`.
    figure.on('frameEvent', (name) => name === 'playSkill' && react(figure));
    figure.play('atk', false);
    passTime(100);
    expect(heard).toEqual(heardInAll);
  });
});

test('a rider finds its seat on the turned back', () => {
  const { figure } = onStage();
  expect(figure.slotPoint('seat')).toEqual({ x: 10, y: -50 });
  figure.play('atk', false);
  passTime(400);
  const seat = figure.slotPoint('seat')!;
  // The seat lies (10, -10) from the back's joint at (0, -40). A turn by 90 degrees makes that
  // (10, 10), which gives (10, -30).
  expect([seat.x, seat.y]).toEqual([expect.closeTo(10), expect.closeTo(-30)]);
  expect(figure.slotPoint('wing')).toBeUndefined();
});

describe('loading', () => {
  const { fetch } = loader;
  beforeEach(() => {
    loader.fetch = async (url) => (url.endsWith('here.sk') ? Response.json(FIGURE) : new Response('', { status: 404 }));
    vi.spyOn(console, 'warn').mockImplementation(() => {});
  });
  afterEach(() => {
    loader.fetch = fetch;
    vi.restoreAllMocks();
  });

  async function arrival(path: string): Promise<SkeletonAnimation> {
    let figure: SkeletonAnimation | undefined;
    holdSkeleton(path, new Node(), (template) => {
      figure = new SkeletonAnimation(template);
    });
    await vi.waitFor(() => {
      passTime(1);
      expect(figure).toBeDefined();
    });
    return figure!;
  }

  test('a skeleton works without its picture, and nobody waits for a missing one', async () => {
    // Here the skeleton is found but its picture gets a 404. Below, the skeleton itself is missing
    // and an empty template arrives.
    expect((await arrival('figures/here')).actionName(1)).toBe('atk');
    expect((await arrival('figures/gone.sk')).actionName(0)).toBeUndefined();
  });
});
