import { expect, test } from 'vitest';

const changed = () => {
  const list = [3, 1, 2];
  return [list.toSorted((a, b) => b - a), list.toReversed(), list.toSpliced(1, 1, 7, 8), list.with(-1, 9), list];
};

test('on an older phone, lists can do the same', async () => {
  const expected = changed();
  const methods = ['toSorted', 'toReversed', 'toSpliced', 'with'] as const;
  const known = methods.map((name) => [name, Object.getOwnPropertyDescriptor(Array.prototype, name)!] as const);
  for (const name of methods) Reflect.deleteProperty(Array.prototype, name);
  await import('./olderPhones.ts');
  const own = changed();
  for (const [name, method] of known) {
    Reflect.deleteProperty(Array.prototype, name);
    Object.defineProperty(Array.prototype, name, method);
  }
  expect(own).toEqual(expected);
});
