/*
 * Holds what paths yield against what the game needs of it: names of actions, order of events,
 * certain parts and the sizes of frames. `fits` fetches the picture for a path and measures the
 * cuts against it, so that skeleton and sheet are tested as a pair. `actionsOf` puts a file
 * through the engine's own reader before names, lengths and events are looked at.
 */
import { describe, expect, test } from 'vitest';
import { type Cut, readSkeleton, type SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { frameFile, sheetPicture, skeletonFile } from './index.ts';

/** Whether every cut lies inside the picture that is sent for the path. */
async function fits(path: string, cuts: readonly Cut[]): Promise<boolean> {
  const { body, scale } = (await sheetPicture(path))!;
  // A PNG keeps its width at byte 16 and its height at byte 20, both big-endian. Divided by
  // `scale` they are in the units of the cuts: 200 pixels at scale 2 are 100 units.
  const [width, height] = [body.readUInt32BE(16) / scale, body.readUInt32BE(20) / scale];
  // `every` is true for an empty list, so the length is tested too; otherwise a file without cuts
  // would pass.
  return cuts.length > 0 && cuts.every(([x, y, w, h]) => x >= 0 && y >= 0 && x + w <= width && y + h <= height);
}
const actionsOf = (file: SkeletonFile) => readSkeleton(file).actions;

describe('skeletons have what the game asks for', () => {
  test.each([
    ['image/HeroAction/hero12.sk', 'stand move atk atk1 skill hit die arise entrance m_stand m_move m_atk'],
    ['image/HeroBigAction/hero202.sk', 'stand stand1 entrance'],
    ['image/mount/mountimage1_2.sk', 'stand move atk hit'],
    ['image/SkillEffect/man_skill_1.sk', 'skill atk1'],
    ['image/SkillEffect/skillbuff36.sk', 'atk1 buff2 buff9'],
    ['image/PropsFrame/chengse+.sk', 'stand'],
    ['Fight/dztx.sk', 'dztx'],
    ['Recruit/lansezhaomu.sk', 'stand'],
    ['Win/win/shenglidonghua.sk', 'atk stand'],
    ['NavigationBar/maoxiantubiao.sk', 'stand'],
    ['Secret/mijingguajibaoxiang.sk', '1jieduan 2jieduan 3jieduan 4jieduan'],
    ['BigRisk/DB/dfwxiaren.sk', 'stand move move1'],
    ['BigRisk/DB/touzi.sk', 'touzi1 touzi6 qijitouzi3'],
  ])('%s', async (path, names) => {
    const file = skeletonFile(path);
    // Further actions are allowed. These are the keys of the raw file, so a name that merely
    // points to another action counts as well.
    expect(Object.keys(file.actions)).toEqual(expect.arrayContaining(names.split(' ')));
    const cuts = file.parts.flatMap((part) => part.frames ?? []);
    expect(await fits(path, cuts)).toBe(true);
  });
});

test('every blow of a figure starts its effect once, then tells the hits in order', () => {
  for (const hero of [0, 1, 5, 7, 12, 16]) {
    for (const { name, ms, events } of actionsOf(skeletonFile(`image/HeroAction/hero${hero}.sk`))) {
      if (!/atk|skill/.test(name)) continue;
      const [start, ...hits] = events.map(([, event]) => event);
      expect(start).toBe('playSkill');
      // The expected names are built from the number of hits, so a gap, a repetition or a wrong
      // order fails. No hits at all would pass here, which is why the next line asks for one.
      expect(hits).toEqual(hits.map((_, i) => `eatk${i + 1}`));
      expect(hits.length).toBeGreaterThan(0);
      // Events may share a moment but not go back in time, and each comes before the action ends.
      // The first has no predecessor and is compared with 0.
      expect(events.every(([at], i) => at < ms && at >= (events[i - 1]?.[0] ?? 0))).toBe(true);
    }
  }
});

test('riders find their seat, and what circles a figure its places', () => {
  const names = (path: string) => skeletonFile(path).parts.map((part) => part.name);
  expect(names('image/mount/mountaction3_1.sk')).toContain('an');
  expect(names('image/HeroAction/hero3.sk')).toEqual(expect.arrayContaining(['bone1', 'bone6']));
});

// The sizes repeat the `film` entries of subjects.ts and have to change with them.
test.each([
  ['image/SkillEffect/man_atk_1.json', 132, 200],
  ['image/SkillEffect/skillbuff13.json', 23, 52],
  ['Adventure1/chaunsongmen.json', 186, 188],
  ['image/dianji/dianji.json', 298, 294],
])('the frames of %s fit their place', async (path, width, height) => {
  const { size, frames } = frameFile(path);
  expect(size).toEqual([width, height]);
  expect(frames.length).toBeGreaterThanOrEqual(8);
  expect(await fits(path, frames)).toBe(true);
});

// No pattern in subjects.ts fits this path, so there is no sheet of its own, and the frame file
// has the single frame of `stillFrames`.
test('an unknown path moves the ordinary picture that lies there', async () => {
  expect(await sheetPicture('Guild/frame3.png')).toBeUndefined();
  expect(actionsOf(skeletonFile('Guild/frame3.sk')).map((it) => it.name)).toContain('stand');
  expect(frameFile('Guild/frame3.json').frames).toHaveLength(1);
});
