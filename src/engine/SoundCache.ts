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
  /** The last asked for stands last. */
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
    try {
      const sound = await this.#decode(await bytesOf(path));
      this.#keep(path, sound.length * sound.numberOfChannels * Float32Array.BYTES_PER_ELEMENT);
      return sound;
    } catch (error) {
      warnOnce(`No sound: ${path} (${error})`);
      this.#entries.delete(path);
      return undefined;
    }
  }

  #keep(path: string, bytes: number): void {
    const entry = this.#entries.get(path);
    if (entry) entry.bytes = bytes;
    let sum = 0;
    for (const [old, { bytes }] of [...this.#entries].reverse()) {
      sum += bytes;
      if (sum > this.#bytesKept && bytes) this.#entries.delete(old);
    }
  }
}

/** Takes the file out of the loader: decoding uses it up. */
function bytesOf(path: string): Promise<ArrayBuffer> {
  return new Promise((resolve, reject) => {
    const done = () => {
      const bytes = loader.get<ArrayBuffer>(path);
      loader.release(path);
      if (bytes) resolve(bytes);
      else reject(new Error('not loaded'));
    };
    loader.load(path, { kind: 'bytes', priority: 0, done });
  });
}
