/*
 * Loads the scenes outside the kit and shared folders, then checks the folder path of each and
 * expects `problemsIn` to find nothing, with `sceneOf` as its lookup by name.
 */
import { expect, test } from 'vitest';
import { problemsIn } from './kit/problems.ts';
import { type Scene, sceneNameOf } from './kit/scenes.ts';

const loaders = import.meta.glob<Scene>(['./**/*.ts', '!./kit/**', '!./shared/**', '!./**/*.test.ts'], {
  import: 'default',
});
const files = Object.keys(loaders).map((path) => path.slice('./'.length));
/**
 * A failed import is kept as its error, which `sceneOf` throws later: tests that need that scene
 * fail, and the others still run.
 */
const read = async (file: string) =>
  [sceneNameOf(file), await loaders[`./${file}`]!().catch((error: Error) => error)] as const;
const scenes = new Map(await Promise.all(files.map(read)));

const sceneOf = (name: string): Scene | undefined => {
  const scene = scenes.get(name);
  if (scene instanceof Error) throw scene;
  return scene;
};

test.each(files)('%s holds together', (file) => {
  expect(file, 'a scene lies in the folder of its area: layouts/<area>/<name>.ts').toMatch(/^[a-z]+\/.+\//);
  expect(problemsIn(sceneOf(sceneNameOf(file))!, sceneOf)).toEqual([]);
});
