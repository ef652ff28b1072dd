/*
 * Tests that the game runs on phones with older browsers, in two ways: the array methods that
 * `olderPhones.ts` adds must give the same results as the built-in ones, and the built code must
 * hold no syntax that such a phone can't parse.
 */
import { build, type Plugin, type Rolldown } from 'vite';
import { expect, test } from 'vitest';
import config from '../../vite.config.ts';

const changed = () => {
  const list = [3, 1, 2];
  // The list itself comes last, to show that none of the methods has changed it.
  return [list.toSorted((a, b) => b - a), list.toReversed(), list.toSpliced(1, 1, 7, 8), list.with(-1, 9), list];
};

test('on an older phone, lists can do the same', async () => {
  const expected = changed();
  const methods = ['toSorted', 'toReversed', 'toSpliced', 'with'] as const;
  const known = methods.map((name) => [name, Object.getOwnPropertyDescriptor(Array.prototype, name)!] as const);
  for (const name of methods) Reflect.deleteProperty(Array.prototype, name);
  // Loaded only now, because the module looks for missing methods once, while it loads.
  await import('./olderPhones.ts');
  const own = changed();
  // The built-in methods return before anything is expected, so a failure can't leave later code
  // with the replacements.
  for (const [name, method] of known) {
    Reflect.deleteProperty(Array.prototype, name);
    Object.defineProperty(Array.prototype, name, method);
  }
  expect(own).toEqual(expected);
});

test('an older phone can read what the build makes of two classes with one name', async () => {
  const files: Record<string, string> = {
    one: 'export class Twin {}',
    other: 'export class Twin {}',
    both: "import { Twin } from 'one'; import { Twin as Other } from 'other'; console.log(new Twin(), new Other());",
  };
  const source: Plugin = {
    name: 'source',
    enforce: 'pre',
    resolveId: (id) => (id in files ? id : null),
    load: (id) => files[id],
  };
  // The project's own build options, so that a change to them is tested too.
  const { rolldownOptions, ...options } = config.build!;
  const built = await build({
    configFile: false,
    logLevel: 'error',
    plugins: [source],
    build: { ...options, write: false, rolldownOptions: { ...rolldownOptions, input: 'both' } },
  });
  const { output } = built as Rolldown.RolldownOutput;
  expect(output[0].code).toContain('Twin=class{}');
  expect(output[0].code).not.toMatch(/static ?\{/);
});
