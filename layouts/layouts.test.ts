import { expect, test } from 'vitest';
import { problemsIn } from './kit/problems.ts';
import type { Scene } from './kit/scenes.ts';

const files = import.meta.glob<Scene>(['./**/*.ts', '!./kit/**', '!./shared/**', '!./**/*.test.ts'], {
  import: 'default',
});
const read = async ([file, load]: [string, () => Promise<Scene>]) =>
  [file.slice(2, -3), await load().catch((error: Error) => error)] as const;
const scenes = new Map(await Promise.all(Object.entries(files).map(read)));

const sceneOf = (name: string): Scene | undefined => {
  const scene = scenes.get(name);
  if (scene instanceof Error) throw scene;
  return scene;
};

test.each([...scenes.keys()])('%s holds together', (name) => {
  expect(problemsIn(sceneOf(name)!, sceneOf)).toEqual([]);
});
