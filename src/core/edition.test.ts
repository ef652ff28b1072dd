/*
 * Checks that settings read from the page overwrite only what they name, and that the game's name
 * and the stored form of a text follow `deploy.source`. The tests write straight into the shared
 * `deploy` object, while `fetch` and `localStorage` are stubbed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { deploy, readSettings, settings } from './deploy.ts';
import { getSourceName, getStorage, setStorage } from './edition.ts';

/**
 * A copy, because `readSettings` and the tests change `deploy` in place; a plain reference would
 * change along with it.
 */
const built = { ...deploy };
afterEach(() => {
  Object.assign(deploy, built);
  vi.unstubAllGlobals();
});

test('the settings file says what it wants to, and the rest stays', async () => {
  const given = { deploy: { source: 'WEB', scale: 0.5 }, channel: { ip: 'host:1' }, resources: '/files/' };
  vi.stubGlobal('fetch', async () => Response.json(given));
  await readSettings();
  expect(deploy).toMatchObject({ source: 'WEB', scale: 0.5, zippName: built.zippName });
  expect(settings).toMatchObject({ channel: { ip: 'host:1', feedBackIp: '' }, resources: '/files/' });
});

test('without the settings file nothing starts', async () => {
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
  await expect(readSettings()).rejects.toThrow('404');
});

test('each edition has its name', () => {
  const nameIn = (source: typeof deploy.source): string => {
    deploy.source = source;
    return getSourceName();
  };
  const names = [nameIn('WEB'), nameIn('QQ_TXSPH5'), nameIn('JUHE_PIRROWELH5')];
  expect(new Set(names).size).toBe(3);
  // ALI has no entry of its own and falls back to `GAMENAME1`, just as WEB does.
  expect(nameIn('ALI')).toBe(names[0]);
});

test.each(['WEB', 'ALI'] as const)('what is stored on %s comes back', (source) => {
  deploy.source = source;
  const kept = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => kept.set(key, text),
  });
  setStorage('7_sound', '0');
  expect([getStorage('7_sound'), getStorage('8_sound')]).toEqual(['0', '']);
  expect(kept.get('7_sound')).toBe(source === 'ALI' ? '{"data":"0"}' : '0');
  // Text that doesn't parse reads as empty where records are kept; elsewhere it comes back
  // untouched, since nothing is parsed.
  kept.set('7_sound', '{broken');
  expect(getStorage('7_sound')).toBe(source === 'ALI' ? '' : '{broken');
});
