import { loader } from './Loader.ts';
import { warnOnce } from './report.ts';

/** A minute of music in stereo takes 23 MB once it is decoded. */
const BYTES_KEPT = 48 << 20;

interface Entry {
  sound: Promise<AudioBuffer | undefined>;
  bytes: number;
}

/** Loads and decodes sound files, each once, and forgets those that nobody has asked for longest. */
export class SoundCache {
  readonly #decode: (file: ArrayBuffer) => Promise<AudioBuffer>;
  readonly #bytesKept: number;
  /** The sounds by their path. The one that was last asked for stands last. */
  #entries = new Map<string, Entry>();

  constructor(decode: (file: ArrayBuffer) => Promise<AudioBuffer>, bytesKept = BYTES_KEPT) {
    this.#decode = decode;
    this.#bytesKept = bytesKept;
  }

  /** Nothing for a file that is missing or no sound. */
  get(path: string): Promise<AudioBuffer | undefined> {
    const entry = this.#entries.get(path) ?? { sound: this.#load(path), bytes: 0 };
    this.#entries.delete(path);
    this.#entries.set(path, entry);
    return entry.sound;
  }

  async #load(path: string): Promise<AudioBuffer | undefined> {
    const file = await takeFile(path);
    // A lost file is asked for again the next time. One that doesn't exist isn't, though every hit in a fight wants it.
    if (loader.isLost(path)) this.#entries.delete(path);
    if (!file) return undefined;
    try {
      const sound = await this.#decode(file);
      this.#keep(path, sound.length * sound.numberOfChannels * Float32Array.BYTES_PER_ELEMENT);
      return sound;
    } catch (error) {
      warnOnce(`No sound: ${path} (${error})`);
      return undefined;
    }
  }

  #keep(path: string, bytes: number): void {
    const entry = this.#entries.get(path);
    if (entry) entry.bytes = bytes;
    let room = this.#bytesKept;
    for (const [old, { bytes }] of [...this.#entries].reverse()) {
      if (bytes > room) this.#entries.delete(old);
      else room -= bytes;
    }
  }
}

/** The loader doesn't keep the file: decoding uses it up. */
function takeFile(path: string): Promise<ArrayBuffer | undefined> {
  return new Promise((resolve) => {
    const done = () => {
      resolve(loader.get<ArrayBuffer>(path));
      loader.release(path);
    };
    loader.load(path, { kind: 'bytes', priority: 0, done });
  });
}
