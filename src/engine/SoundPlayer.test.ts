/*
 * Checks music, effects, voices and the sound cache without a real audio device. The replaced
 * `fetch` answers with a file's own name as its content, the fake context decodes that into a
 * named sound, and its sources note the name when they start or stop. Two clocks matter:
 * `filesArrive` waits in real time for loading and decoding, while `passTime` moves the game's
 * timer, which decides about frames and late effects.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loader } from './Loader.ts';
import { SoundCache } from './SoundCache.ts';
import { SoundPlayer } from './SoundPlayer.ts';
import { passTime } from './timer.ts';

/** Notes what is heard; a file's text is its name. */
class FakeContext {
  state = 'running';
  currentTime = 0;
  heard: string[] = [];
  sources: FakeSource[] = [];
  decoded: string[] = [];
  createGain = () => ({ gain: { value: 1, setTargetAtTime() {} }, connect() {} });
  createBufferSource = () => new FakeSource(this);
  async decodeAudioData(file: ArrayBuffer): Promise<object> {
    const name = new TextDecoder().decode(file);
    if (name === 'rubbish') throw new Error('no sound');
    this.decoded.push(name);
    // The cache counts 4 bytes for each sample, so this sound takes 4000.
    return { name, length: 1000, numberOfChannels: 1 };
  }
  async suspend(): Promise<void> {
    this.state = 'suspended';
  }
  async resume(): Promise<void> {
    this.state = 'running';
  }
}
class FakeSource {
  buffer = { name: '' };
  loop = false;
  onended = () => {};
  readonly #context: FakeContext;
  constructor(context: FakeContext) {
    this.#context = context;
    context.sources.push(this);
  }
  connect(): void {}
  start(): void {
    this.#context.heard.push(this.buffer.name);
  }
  /**
   * Notes the stop at once, whatever time the player gives for fading out, and doesn't call
   * `onended`; a test does that itself.
   */
  stop(): void {
    this.#context.heard.push(`${this.buffer.name} stops`);
  }
}

const fetchFile = loader.fetch;
beforeEach(() => {
  loader.fetch = async (url) =>
    new Response(url.replace(loader.base, ''), { status: url.includes('missing') ? 404 : 200 });
});
afterEach(() => {
  loader.fetch = fetchFile;
});
const filesArrive = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 20));

/**
 * With `touched` false the player has no output yet, as on a page that nobody has touched.
 */
function player({ touched = true } = {}) {
  const context = new FakeContext();
  const sounds = new SoundPlayer();
  sounds.openContext = () => context as unknown as AudioContext;
  if (touched) sounds.touched();
  return { sounds, context, heard: context.heard };
}

test('music waits for the first touch, changes when another is asked for, and obeys its switch', async () => {
  const { sounds, heard } = player({ touched: false });
  sounds.playMusic('city');
  // Without an output this effect is lost, while the path of the music is kept for the first
  // touch.
  sounds.playEffect('tap');
  await filesArrive();
  expect(heard).toEqual([]);
  sounds.touched();
  await filesArrive();
  sounds.playMusic('city');
  // Replaced by `battle` before its sound is there, so it is never heard.
  sounds.playMusic('adventure');
  sounds.playMusic('battle');
  await filesArrive();
  sounds.musicOn = false;
  await filesArrive();
  sounds.musicOn = true;
  await filesArrive();
  expect(heard).toEqual(['city', 'city stops', 'battle', 'battle stops', 'battle']);
});

test('music that was lost on its way begins when the line is back', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { sounds, heard } = player();
  const answer = loader.fetch;
  loader.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  sounds.playMusic('harbour');
  await filesArrive();
  loader.fetch = answer;
  // The cache has dropped the lost entry, so the repeated request really loads the file again.
  loader.askNow();
  await filesArrive();
  expect(heard).toEqual(['harbour']);
});

test('an effect is heard once in a frame, and not when it arrives too late or the page is hidden', async () => {
  const { sounds, heard, context } = player();
  const play = async (times: number) => {
    for (let i = 0; i < times; i++) sounds.playEffect('hit');
    await filesArrive();
  };
  await play(10);
  expect(heard).toEqual(['hit']);
  // Starts a new frame, in which the same effect may be heard once more.
  passTime(20);
  await play(10);
  expect(heard).toEqual(['hit', 'hit']);
  expect(context.decoded).toEqual(['hit']);
  sounds.playEffect('late');
  // The file is still on its way while 2000 ms pass, more than the 1000 that an effect may be
  // late. This also brings a new frame, so the last `hit` is silent only because the page is
  // hidden.
  passTime(2000);
  await filesArrive();
  sounds.setHidden(true);
  await play(1);
  expect(heard).toEqual(['hit', 'hit']);
});

test('only a file that was lost on its way is asked for again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { sounds } = player();
  const asked: string[] = [];
  const status: Record<string, number> = { rubbish: 200, missing: 404, lost: 503 };
  loader.fetch = async (url) => {
    const name = url.replace(loader.base, '');
    asked.push(name);
    return new Response(name, { status: status[name]! });
  };
  for (let hits = 0; hits < 2; hits++) {
    for (const name of Object.keys(status)) sounds.playEffect(name);
    await filesArrive();
  }
  // An answer of 503 counts as lost and leaves the cache. The missing file and the one that can't
  // be decoded stay there as nothing, so the second round doesn't ask for them.
  expect(asked).toEqual(['rubbish', 'missing', 'lost', 'lost']);
});

test('a voice tells its end once, and not when it was stopped', async () => {
  const { sounds, heard, context } = player();
  const ended: string[] = [];
  const speak = (name: string) => sounds.playVoice(name, () => ended.push(name));
  for (const name of ['hello', 'missing', 'rubbish', 'stopped', 'stopped early']) speak(name);
  sounds.stopVoice('stopped early');
  // Even a voice with nothing to hear ends only after `playVoice` has returned.
  expect(ended).toEqual([]);
  await filesArrive();
  sounds.stopVoice('stopped');
  // Sorts the list itself, since either of the two may end first; `hello` is added behind them
  // later.
  expect(ended.sort()).toEqual(['missing', 'rubbish']);
  // The source of `stopped` is called too, but its voice is no longer registered, so its end isn't
  // told.
  for (const source of context.sources) source.onended();
  expect(ended).toEqual(['missing', 'rubbish', 'hello']);
  expect(heard).toEqual(['hello', 'stopped', 'stopped stops']);

  sounds.effectsOn = false;
  speak('switched off');
  expect(ended).not.toContain('switched off');
  await filesArrive();
  expect(ended).toContain('switched off');
});

test('sounds that nobody asked for longest are forgotten first, and a huge one pushes nothing out', async () => {
  const decoded: string[] = [];
  const cache = new SoundCache(async (file) => {
    const name = new TextDecoder().decode(file);
    decoded.push(name);
    return { length: name === 'huge' ? 9000 : 1000, numberOfChannels: 1 } as AudioBuffer;
  }, 9000);
  // Two sounds of 4000 bytes fit into 9000. `huge` takes 36000 and is dropped itself, while `a`
  // and `b` stay. Then `c` pushes out `b`, because `a` was asked for again after it, so only `b`
  // is decoded twice.
  for (const name of ['a', 'b', 'a', 'huge', 'c', 'a', 'b']) await cache.get(name);
  expect(decoded).toEqual(['a', 'b', 'huge', 'c', 'b']);
});
