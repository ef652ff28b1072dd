/*
 * Checks that `init` replaces and adds single texts, and that `getTargetNot` writes the missing
 * ones as lines of source.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { textTable } from './frameTexts.ts';

afterEach(() => void vi.restoreAllMocks());

test('another table replaces texts, and the console lists what it lacks', () => {
  const written: string[] = [];
  vi.spyOn(console, 'log').mockImplementation((text) => void written.push(text));
  const texts = textTable({ GO: '前往', GET: '领取', DAYS: ['一', '二'] });
  texts.init({ GET: 'Take', NEW: 'New' });
  expect([texts.GO, texts.GET]).toEqual(['前往', 'Take']);
  // The empty GET counts as missing; DAYS, a list, isn't written.
  texts.getTargetNot({ GO: 'Go', GET: '' });
  texts.getTargetNot({ GO: 'Go', GET: 'Take', NEW: 'New' });
  expect(written).toEqual(['static GET:string="Take";\nstatic NEW:string="New";\n', '']);
});
