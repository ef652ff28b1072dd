/** Short sounds of the game, by what they stand for. */
import { anvil, bell, block, drum, flute, type Instrument, murmur, pitchOf, string, wind } from './instruments.ts';
import type { Note } from './score.ts';

/**
 * Describes each effect as a list of notes that still have to be mixed. `run` takes steps of this
 * scale, given in semitones, and spaces them evenly, while `hit` takes a pitch in hertz and a
 * start in seconds. Step 5 wraps round to the first entry an octave up, 587.32 hertz.
 */
const SCALE = [0, 2, 4, 7, 9] as const;
const ROOT = 293.66;

/** One note for each step, `gap` seconds apart. */
function run(play: Instrument, steps: readonly number[], gap: number, seconds: number, loud: number, at = 0): Note[] {
  return steps.map((step, i) => ({ play, at: at + i * gap, pitch: pitchOf(step, ROOT, SCALE), seconds, loud }));
}
const hit = (play: Instrument, at: number, pitch: number, seconds: number, loud: number): Note => ({
  play,
  at,
  pitch,
  seconds,
  loud,
});

/**
 * Each entry is a function, so every call builds new notes. `satisfies` checks the entries but
 * keeps their names, which `keyof typeof EFFECTS` relies on.
 */
export const EFFECTS = {
  tap: () => [hit(block, 0, 880, 0.09, 0.9), hit(bell, 0.012, 1760, 0.18, 0.2)],
  award: () => [...run(string, [5, 7, 8, 10], 0.08, 0.9, 0.5), ...run(bell, [15, 17], 0.12, 0.7, 0.25, 0.3)],
  levelUp: () => [
    hit(wind, 0, 1800, 0.5, 0.5),
    ...run(string, [0, 2, 3, 5, 7, 8, 10], 0.065, 1, 0.45),
    ...run(bell, [10, 13, 15], 0.02, 1.1, 0.3, 0.46),
  ],
  breakthrough: () => [
    hit(drum, 0, 58, 0.9, 1),
    hit(wind, 0.1, 2400, 1.2, 0.7),
    ...run(string, [0, 3, 5, 8, 10, 13, 15], 0.09, 1.4, 0.45, 0.35),
    ...run(flute, [10, 13], 0.02, 1.1, 0.35, 1),
    ...run(bell, [5, 10, 15], 0.015, 1.6, 0.4, 1),
  ],
  equip: () => [hit(anvil, 0, 640, 0.6, 0.8), hit(bell, 0.05, 1320, 0.6, 0.3)],
  forging: () => [0, 0.34, 0.68].map((at, i) => hit(anvil, at, 520 + i * 40, 0.8, 0.9)),
  blow: () => [hit(wind, 0, 3200, 0.24, 1), hit(drum, 0.13, 92, 0.4, 0.9)],
  chest: () => [hit(block, 0, 340, 0.1, 0.8), ...run(bell, [10, 12, 13, 15], 0.05, 0.6, 0.3, 0.08)],
} satisfies Record<string, () => Note[]>;

/** Two to four soft syllables, always the same for one `seed`. */
export function voiceOf(seed: number): Note[] {
  // Seed 10 gives a base of 210 + 3 * 22 = 276 hertz and three syllables, with lifts of 1, 0.88
  // and 0.88.
  const base = 210 + (seed % 7) * 22;
  const syllables = 2 + (seed % 3);
  return Array.from({ length: syllables }, (_, i) => {
    const lift = 1 + 0.12 * (((seed >>> (i + 3)) % 4) - 1);
    return hit(murmur, i * 0.17, base * lift, 0.16, 0.8);
  });
}
