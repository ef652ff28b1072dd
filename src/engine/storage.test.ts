/*
 * Runs the storage functions against stubbed browser globals: a refused write falls back to
 * memory, and a delayed one goes out by timer, on reading, or at once when the page is hidden.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { readStored, store, storeSoon } from './storage.ts';
import { passTime } from './timer.ts';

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
  // The browser still holds "old" here, so the text in memory must win over it.
  expect(readStored('name')).toBe('new');
  full = false;
  store('name', 'newest');
  expect([readStored('name'), kept.get('name')]).toEqual(['newest', 'newest']);
});

test('what changes all the time is written once a second, before it is read, and at once in the background', () => {
  const written: string[] = [];
  vi.stubGlobal('localStorage', {
    getItem: () => written.at(-1),
    setItem: (_: string, text: string) => written.push(text),
  });
  const change = (text: string) => storeSoon('lines', () => store('lines', text));
  for (let i = 1; i <= 10; i++) {
    change(`${i}`);
    passTime(150);
  }
  // The first change starts the 1000 ms wait; in steps of 150 ms it ends at 1050, after the
  // seventh.
  expect(written).toEqual(['7']);
  // Reading first writes the waiting "10", so it comes before "11" below.
  expect(readStored('lines')).toBe('10');
  vi.stubGlobal('document', { hidden: true });
  change('11');
  expect(written).toEqual(['7', '10', '11']);
});
