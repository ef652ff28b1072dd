/** Three tunes that run in a loop. Notes are steps of a five-note scale. */
import { bell, block, drum, flute, type Instrument, pitchOf, string } from './instruments.ts';
import type { Note } from './score.ts';

/**
 * Turns short written tunes into timed notes. `notesOf` joins the melody, read word by word, with
 * one bar of accompaniment for each number in the bass. Beats become seconds here, counted from
 * the start of the tune. The notes come out grouped by part and not sorted by time, which does no
 * harm to `mix`, as it only adds samples up.
 */
const BRIGHT = [0, 2, 4, 7, 9] as const;
const STERN = [0, 3, 5, 7, 10] as const;

export interface Tune {
  root: number;
  scale: readonly number[];
  /** Length of a beat in seconds. */
  beat: number;
  lead: Instrument;
  /** Pairs of step and beats; a dot is a rest. */
  melody: string;
  /** Lowest step of each bar of four beats. */
  bass: readonly number[];
  /** Steps above the lowest one, in half beats; a dot is a rest. */
  figure: string;
  /**
   * `at` holds beats counted from the start of the bar, and fractions are allowed: 2.5 at 0.54
   * seconds a beat is 1.35 seconds into it.
   */
  beats: readonly { play: Instrument; pitch: number; at: readonly number[]; loud: number }[];
}

/**
 * `as const satisfies` checks each entry against `Tune` but keeps the exact keys, so that a
 * misspelt tune name fails to compile.
 */
export const TUNES = {
  city: {
    root: 146.83,
    scale: BRIGHT,
    beat: 0.8,
    lead: flute,
    melody: `12:2 13:1 12:1 10:2 9:2  10:1 12:1 10:1 9:1 8:3 .:1  7:2 8:1 10:1 9:2 8:2  7:1 8:1 7:1 5:1 7:3 .:1
      .:2 12:1 13:1 15:2 13:2  12:1 13:1 12:1 10:1 12:3 .:1  10:2 9:1 8:1 9:2 7:2  8:1 7:1 5:1 7:1 5:3 .:1`,
    bass: [0, 3, 2, 1, 0, 3, 1, 0],
    figure: '0 3 5 7 8 7 5 3',
    beats: [{ play: bell, pitch: 1174.7, at: [0], loud: 0.05 }],
  },
  adventure: {
    root: 164.81,
    scale: BRIGHT,
    beat: 0.54,
    lead: string,
    melody: `10:1 12:1 13:1 12:1  15:2 13:1 12:1  10:1 9:1 10:1 12:1  10:3 .:1  8:1 10:1 12:1 10:1  13:2 12:1 10:1
      9:1 8:1 9:1 7:1  8:3 .:1  10:1 12:1 13:1 15:1  17:2 15:1 13:1  12:1 13:1 12:1 10:1  12:3 .:1  8:1 9:1 10:1 12:1
      10:2 8:1 7:1  8:1 7:1 5:1 7:1  5:3 .:1`,
    bass: [0, 3, 2, 0, 1, 3, 2, 1, 0, 3, 1, 3, 2, 0, 1, 0],
    figure: '0 . 5 3 0 . 5 7',
    beats: [
      { play: block, pitch: 620, at: [1, 3], loud: 0.14 },
      { play: drum, pitch: 78, at: [0, 2.5], loud: 0.3 },
    ],
  },
  battle: {
    root: 110,
    scale: STERN,
    beat: 0.4,
    lead: string,
    melody: `15:1 15:1 17:1 15:1  14:2 12:2  13:1 14:1 15:1 14:1  12:3 .:1  10:1 12:1 13:1 12:1  15:2 14:2
      13:1 12:1 10:1 12:1  10:3 .:1  15:1 17:1 18:1 17:1  20:2 18:2  17:1 18:1 17:1 15:1  17:3 .:1  14:1 15:1 14:1 12:1
      13:2 12:2  10:1 12:1 10:1 9:1  10:3 .:1`,
    bass: [0, 0, 3, 2, 0, 0, 1, 0, 0, 0, 3, 2, 1, 1, 3, 0],
    figure: '0 0 5 0 3 0 5 4',
    beats: [
      { play: drum, pitch: 62, at: [0, 1.5, 2], loud: 0.62 },
      { play: drum, pitch: 96, at: [1, 3, 3.5], loud: 0.36 },
      { play: block, pitch: 900, at: [0.5, 2.5], loud: 0.1 },
    ],
  },
} as const satisfies Record<string, Tune>;

/**
 * A running count of beats places each note, so a rest must still add its length. In `adventure`
 * the first `15:2` comes after four beats: it starts at 2.16 seconds and lasts 1.08 plus 0.25,
 * which lets it overlap the next note.
 */
function melodyOf(tune: Tune): Note[] {
  const notes: Note[] = [];
  let beats = 0;
  for (const word of tune.melody.trim().split(/\s+/)) {
    const [step, length] = word.split(':');
    const seconds = Number(length) * tune.beat;
    const pitch = step === '.' ? 0 : pitchOf(Number(step), tune.root, tune.scale);
    if (pitch) notes.push({ play: tune.lead, at: beats * tune.beat, pitch, seconds: seconds + 0.25, loud: 0.5 });
    beats += Number(length);
  }
  return notes;
}

function barOf(tune: Tune, lowest: number, start: number): Note[] {
  // Steps are half beats, so eight of them fill a bar. The split is at single spaces: a second
  // space in a row would sound as step 0 and delay the rest.
  const figure = tune.figure.split(' ').flatMap((step, i): Note[] => {
    if (step === '.') return [];
    const pitch = pitchOf(lowest + Number(step), tune.root / 2, tune.scale);
    return [{ play: string, at: start + (i * tune.beat) / 2, pitch, seconds: 1.8, loud: i === 0 ? 0.42 : 0.26 }];
  });
  const beats = tune.beats.flatMap(({ play, pitch, at, loud }) =>
    at.map((beat): Note => ({ play, at: start + beat * tune.beat, pitch, seconds: 0.6, loud })),
  );
  return [...figure, ...beats];
}

export function notesOf(tune: Tune): { notes: Note[]; seconds: number } {
  // The bass alone sets the length: 16 bars of 1.6 seconds make 25.6 for `battle`. Notes may ring
  // past that end.
  const bar = 4 * tune.beat;
  const bars = tune.bass.flatMap((lowest, i) => barOf(tune, lowest, i * bar));
  return { notes: [...melodyOf(tune), ...bars], seconds: tune.bass.length * bar };
}
