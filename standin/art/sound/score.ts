/** Notes on a time line, mixed into one file. */
import { type Instrument, RATE } from './instruments.ts';

export interface Note {
  play: Instrument;
  /** Seconds from the start. */
  at: number;
  pitch: number;
  seconds: number;
  loud: number;
}

/** What rings on past the end of a loop sounds at its start, so that the seam can't be heard. */
export function mix(notes: readonly Note[], seconds: number, loop: boolean): Float32Array {
  const sum = new Float32Array(Math.round(seconds * RATE));
  const rendered = new Map<string, Float32Array>();
  for (const note of notes) {
    const key = `${note.play.name} ${note.pitch} ${note.seconds}`;
    const samples = rendered.get(key) ?? note.play(note.pitch, note.seconds);
    rendered.set(key, samples);
    const start = Math.round(note.at * RATE);
    for (let i = 0; i < samples.length; i++) {
      const at = start + i;
      if (at >= sum.length && !loop) break;
      sum[at % sum.length]! += samples[i]! * note.loud;
    }
  }
  return sum;
}

/** A mono WAV file of 16 bits whose loudest moment has the given strength. */
export function wavFile(samples: Float32Array, loudest: number): Buffer {
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0.001);
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0, 'latin1');
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8, 'latin1');
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36, 'latin1');
  file.writeUInt32LE(samples.length * 2, 40);
  const gain = (32_767 * loudest) / peak;
  for (let i = 0; i < samples.length; i++) file.writeInt16LE(Math.round(samples[i]! * gain), 44 + i * 2);
  return file;
}
