import { loader } from './Loader.ts';
import { guard } from './report.ts';
import { SoundCache } from './SoundCache.ts';
import { timer } from './timer.ts';

/** Seconds after which music has nearly faded in or out. */
const FADE = 1;
/** An effect that arrives later than this, in ms, no longer fits what the player sees. */
const TOO_LATE = 1000;

/** Exists from the first touch on: before it, browsers let no page be heard. */
interface Output {
  context: AudioContext;
  effects: GainNode;
  sounds: SoundCache;
}

interface Music {
  path: string;
  source: AudioBufferSourceNode;
  gain: GainNode;
}

interface Voice {
  done: () => void;
  source?: AudioBufferSourceNode;
}

/** One music, short effects and spoken lines, all by the path of their file. */
export class SoundPlayer {
  openContext = (): AudioContext => new AudioContext();
  #output: Output | undefined;
  #musicOn = true;
  #effectsOn = true;
  #wanted = '';
  #music: Music | undefined;
  /** The frame in which an effect was last heard. */
  #heardIn = new Map<string, number>();
  #voices = new Map<string, Voice>();

  get musicOn(): boolean {
    return this.#musicOn;
  }
  set musicOn(on: boolean) {
    this.#musicOn = on;
    void this.#changeMusic();
  }
  /** Whether effects and voices are heard. */
  get effectsOn(): boolean {
    return this.#effectsOn;
  }
  set effectsOn(on: boolean) {
    this.#effectsOn = on;
    if (this.#output) this.#output.effects.gain.value = on ? 1 : 0;
  }

  /** Repeats until another one is asked for; an empty path ends it. */
  playMusic(path: string): void {
    this.#wanted = path;
    void this.#changeMusic();
  }

  /** However often it is asked for in one frame, it is heard once. */
  playEffect(path: string): void {
    void this.#playEffect(path);
  }

  /**
   * `done` is called when the voice has ended, at the earliest after this call has returned; also when there is
   * nothing to hear, but not when the voice is stopped or started again.
   */
  playVoice(path: string, done: () => void = () => {}): void {
    this.stopVoice(path);
    const voice = { done };
    this.#voices.set(path, voice);
    void this.#speak(path, voice);
  }
  stopVoice(path: string): void {
    this.#voices.get(path)?.source?.stop();
    this.#voices.delete(path);
  }

  /** The player touched the page, so the browser allows sound; it may have taken it away since the last time. */
  touched(): void {
    if (!this.#output) {
      const context = this.openContext();
      const effects = context.createGain();
      effects.gain.value = this.#effectsOn ? 1 : 0;
      effects.connect(context.destination);
      this.#output = { context, effects, sounds: new SoundCache((file) => context.decodeAudioData(file)) };
      void this.#changeMusic();
    }
    this.setHidden(false);
  }
  /** Everything pauses while the page is hidden. */
  setHidden(hidden: boolean): void {
    const context = this.#output?.context;
    const change = hidden ? context?.suspend() : context?.resume();
    change?.catch(() => {}); // The next touch tries again.
  }

  /** What should be heard now. */
  get #musicDue(): string {
    return this.#musicOn ? this.#wanted : '';
  }
  async #changeMusic(): Promise<void> {
    const path = this.#musicDue;
    const sound = path ? await this.#output?.sounds.get(path) : undefined;
    if (!this.#output || path !== this.#musicDue || path === this.#music?.path) return;
    const { context } = this.#output;
    const now = context.currentTime;
    this.#music?.gain.gain.setTargetAtTime(0, now, FADE / 3);
    this.#music?.source.stop(now + 2 * FADE);
    this.#music = undefined;
    if (!sound) {
      if (loader.isLost(path)) loader.askLater(path, this.#musicAgain);
      return;
    }
    const gain = context.createGain();
    gain.gain.value = 0;
    gain.gain.setTargetAtTime(1, now, FADE / 3);
    gain.connect(context.destination);
    const source = startSound(context, sound, gain, true);
    this.#music = { path, source, gain };
  }

  readonly #musicAgain = (): void => void this.#changeMusic();

  async #playEffect(path: string): Promise<void> {
    const asked = timer.now;
    const sound = await this.#loadEffect(path);
    if (!sound || timer.now - asked > TOO_LATE || this.#heardIn.get(path) === timer.frame) return;
    this.#heardIn.set(path, timer.frame);
    this.#start(sound);
  }

  async #speak(path: string, voice: Voice): Promise<void> {
    const sound = await this.#loadEffect(path);
    if (this.#voices.get(path) !== voice) return;
    const end = () => {
      if (this.#voices.get(path) !== voice) return;
      this.#voices.delete(path);
      guard(`end of ${path}`, voice.done);
    };
    const source = sound && this.#start(sound);
    if (!source) return end();
    voice.source = source;
    source.onended = end;
  }

  async #loadEffect(path: string): Promise<AudioBuffer | undefined> {
    return this.#effectsOn && path ? this.#output?.sounds.get(path) : undefined;
  }

  /** Nothing while the browser keeps the page silent: else all of it would be heard at once afterwards. */
  #start(sound: AudioBuffer): AudioBufferSourceNode | undefined {
    if (this.#output?.context.state !== 'running') return undefined;
    return startSound(this.#output.context, sound, this.#output.effects, false);
  }
}

function startSound(context: AudioContext, sound: AudioBuffer, into: AudioNode, loop: boolean): AudioBufferSourceNode {
  const source = context.createBufferSource();
  source.buffer = sound;
  source.loop = loop;
  source.connect(into);
  source.start();
  return source;
}

export const soundPlayer = new SoundPlayer();

if (typeof document !== 'undefined') {
  for (const touch of ['mousedown', 'pointerup', 'touchend', 'keydown']) {
    addEventListener(touch, () => soundPlayer.touched(), { capture: true, passive: true });
  }
  document.addEventListener('visibilitychange', () => soundPlayer.setHidden(document.hidden));
}
