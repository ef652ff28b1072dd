import { afterEach, expect, test, vi } from 'vitest';
import { readStored, store } from './storage.ts';

afterEach(() => void vi.unstubAllGlobals());

test('a text that the browser refuses to keep is still there while the page is', () => {
  const kept = new Map([['name', 'old']]);
  let full = true;
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem(key: string, text: string) {
      if (full) throw new Error('full');
      kept.set(key, text);
    },
  });
  expect(readStored('nothing')).toBe('');
  store('name', 'new');
  expect(readStored('name')).toBe('new');
  full = false;
  store('name', 'newest');
  expect([readStored('name'), kept.get('name')]).toEqual(['newest', 'newest']);
});
