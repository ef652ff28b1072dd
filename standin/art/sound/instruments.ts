/** Instruments: each gives the strength of one note, sample after sample. */

export const RATE = 24_000;
const TURN = 2 * Math.PI;

/** A note of an instrument, lasting `seconds`. */
export type Instrument = (pitch: number, seconds: number) => Float32Array;

/** Hertz of a step in the five-note scale above a root; step 5 is one octave higher. */
export function pitchOf(step: number, root: number, scale: readonly number[]): number {
  const octave = Math.floor(step / scale.length);
  return root * 2 ** (octave + scale[step - octave * scale.length]! / 12);
}

function wave(seconds: number, strength: (time: number) => number): Float32Array {
  const samples = new Float32Array(Math.round(seconds * RATE));
  for (let i = 0; i < samples.length; i++) samples[i] = strength(i / RATE);
  return samples;
}

/** Even noise from a fixed start, so that a sound comes out the same every time. */
function noise(seed: number): () => number {
  let state = seed | 1;
  return () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) | 0;
    return state / 2 ** 31;
  };
}

/** Soft noise around zero, as long as one wave. */
function pluck(length: number): Float32Array {
  const hiss = noise(length);
  let soft = 0;
  const noisy = Float32Array.from({ length }, () => {
    soft = soft * 0.72 + hiss() * 0.28;
    return soft;
  });
  const middle = noisy.reduce((sum, sample) => sum + sample, 0) / length;
  return noisy.map((sample) => (sample - middle) * 3);
}

/** A zither string: a pluck runs round and loses its edge at every turn. Three samples are mixed so that it is in tune. */
export const string: Instrument = (pitch, seconds) => {
  const turn = RATE / pitch - 0.5;
  const length = Math.floor(turn);
  const rest = turn - length;
  const samples = new Float32Array(Math.round(seconds * RATE));
  samples.set(pluck(length).subarray(0, samples.length));
  for (let i = length + 2; i < samples.length; i++) {
    const [near, middle, far] = [samples[i - length]!, samples[i - length - 1]!, samples[i - length - 2]!];
    samples[i] = 0.4985 * (near * (1 - rest) + middle + far * rest);
  }
  return endingSoftly(samples);
};

/** A note that is cut off in the middle of a wave clicks. */
function endingSoftly(samples: Float32Array): Float32Array {
  const end = Math.min(samples.length, Math.round(0.08 * RATE));
  for (let i = 1; i <= end; i++) samples[samples.length - i]! *= i / end;
  return samples;
}

/** A small bronze bell: three tones that are not in tune with each other. */
export const bell: Instrument = (pitch, seconds) =>
  wave(
    seconds,
    (t) =>
      0.5 * Math.sin(TURN * pitch * t) * Math.exp(-t * 4) +
      0.25 * Math.sin(TURN * pitch * 2.76 * t) * Math.exp(-t * 7) +
      0.12 * Math.sin(TURN * pitch * 5.4 * t) * Math.exp(-t * 12),
  );

/** A bamboo flute: swells, then trembles a little. */
export const flute: Instrument = (pitch, seconds) => {
  const breath = noise(7);
  let air = 0;
  return wave(seconds, (t) => {
    const tremble = 0.05 * Math.min(1, t * 2) * Math.sin(TURN * 5.2 * t);
    const loud = Math.min(1, t * 9) * Math.min(1, (seconds - t) * 7);
    air = air * 0.9 + breath() * 0.1;
    const angle = TURN * pitch * t + tremble * 3;
    return loud * (0.32 * Math.sin(angle) + 0.07 * Math.sin(2 * angle) + 0.03 * Math.sin(3 * angle) + 0.04 * air);
  });
};

/** A skin drum: its tone falls as it fades. */
export const drum: Instrument = (pitch, seconds) =>
  wave(seconds, (t) => 0.9 * Math.exp(-t * 11) * Math.sin(TURN * pitch * (t + 0.05 * (1 - Math.exp(-t * 26)))));

/** Wood on wood. */
export const block: Instrument = (pitch, seconds) =>
  wave(
    seconds,
    (t) => Math.exp(-t * 75) * (0.6 * Math.sin(TURN * pitch * t) + 0.3 * Math.sin(TURN * pitch * 1.51 * t)),
  );

/** Hammer on glowing iron. */
export const anvil: Instrument = (pitch, seconds) => {
  const hiss = noise(31);
  return wave(
    seconds,
    (t) =>
      0.5 * hiss() * Math.exp(-t * 130) +
      Math.exp(-t * 9) * (0.3 * Math.sin(TURN * pitch * t) + 0.22 * Math.sin(TURN * pitch * 1.483 * t)) +
      Math.exp(-t * 16) * 0.16 * Math.sin(TURN * pitch * 2.547 * t),
  );
};

/** Air that rushes past; the pitch is that of its brightest moment. */
export const wind: Instrument = (pitch, seconds) => {
  const hiss = noise(53);
  let low = 0;
  let band = 0;
  return wave(seconds, (t) => {
    const swell = Math.sin((Math.PI * t) / seconds);
    const cut = (TURN * pitch * (0.3 + 0.7 * swell)) / RATE;
    low += cut * band;
    band += cut * (hiss() - low - 0.5 * band);
    return 0.3 * swell * swell * band;
  });
};

/** A soft syllable for voices without a recording. */
export const murmur: Instrument = (pitch, seconds) =>
  wave(seconds, (t) => {
    const loud = Math.sin((Math.PI * t) / seconds) ** 0.7;
    const angle = TURN * pitch * (t + 0.02 * Math.sin(Math.PI * (t / seconds)));
    return 0.3 * loud * (Math.sin(angle) + 0.4 * Math.sin(2 * angle) + 0.25 * Math.sin(3 * angle));
  });
