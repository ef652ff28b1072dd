/**
 * A ".sk" file: parts cut out of the picture of the same name, and how they move.
 * Lengths are design units with y downwards, angles degrees clockwise, times ms.
 */
export interface SkeletonFile {
  /** From far to near. */
  parts: PartFile[];
  /** By name; a text repeats the action of that name. */
  actions: Record<string, ActionFile | string>;
  /** Runs in a loop beside every action. */
  always?: ActionFile;
  /** How long the last pose passes over into a new action. */
  blend?: number;
  /** Where a boss has its health bar. */
  bar?: { tx: number; ty: number };
}

export interface PartFile {
  name: string;
  /** The part that carries this one. */
  on?: string;
  /** The joint it turns about, in the resting skeleton. */
  at: readonly [x: number, y: number];
  /** Shown one at a time. A part without frames is a place that others follow. */
  frames?: readonly Cut[];
}

/** A piece of the picture, and the joint inside it. */
export type Cut = readonly [x: number, y: number, width: number, height: number, jointX: number, jointY: number];

export interface ActionFile {
  ms: number;
  /** "head.turn": time, value, time, value ... */
  keys: Record<string, readonly number[]>;
  events?: readonly (readonly [ms: number, name: string])[];
}

/** What moves of a part. `lean` pushes what hangs below the joint sideways, as wind does with cloth. */
export const CHANNELS = ['x', 'y', 'turn', 'scaleX', 'scaleY', 'lean', 'alpha', 'frame'] as const;
export type Channel = (typeof CHANNELS)[number];
const AT_REST: Record<Channel, number> = { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, lean: 0, alpha: 1, frame: 0 };

/** The course of one value of a pose. */
export interface Track {
  /** Place in the pose. */
  into: number;
  times: readonly number[];
  values: readonly number[];
  /** Change for each ms at each key; without them the value jumps. */
  slopes: readonly number[] | undefined;
}
export interface Action {
  readonly name: string;
  readonly ms: number;
  readonly tracks: readonly Track[];
  readonly events: readonly (readonly [ms: number, name: string])[];
}
export interface Part {
  readonly name: string;
  readonly carrier: number | undefined;
  /** The joint, counted from the carrier's. */
  readonly x: number;
  readonly y: number;
  readonly frames: readonly Cut[];
}
export interface Skeleton {
  readonly parts: readonly Part[];
  /** Indexes of the parts, each after the one that carries it. */
  readonly order: readonly number[];
  readonly actions: readonly Action[];
  readonly always: Action | undefined;
  readonly rest: Float64Array;
  readonly blend: number;
  readonly bar: { readonly tx: number; readonly ty: number } | undefined;
}

/**
 * A curve through the keys that never swings beyond them, and rests where it turns.
 * Two keys alone make an even course, so that wheels turn without a jolt.
 */
function slopesOf(times: readonly number[], values: readonly number[]): number[] {
  const last = times.length - 1;
  const secants = times.slice(1).map((time, i) => (values[i + 1]! - values[i]!) / Math.max(1, time - times[i]!));
  if (last < 2) return times.map(() => secants[0] ?? 0);
  const closed = values[0] === values[last];
  return times.map((_, i) => {
    const before = secants[i - 1] ?? (closed ? secants[last - 1]! : 0);
    const after = secants[i] ?? (closed ? secants[0]! : 0);
    return before * after > 0 ? (2 * before * after) / (before + after) : 0;
  });
}

function readTrack(key: string, keys: readonly number[], partNames: readonly string[]): Track[] {
  const dot = key.lastIndexOf('.');
  const part = partNames.indexOf(key.slice(0, dot));
  const channel = CHANNELS.indexOf(key.slice(dot + 1) as Channel);
  if (part < 0 || channel < 0) return [];
  const times = keys.filter((_, i) => i % 2 === 0);
  const values = keys.filter((_, i) => i % 2 === 1);
  const jumps = CHANNELS[channel] === 'frame';
  return [
    { into: part * CHANNELS.length + channel, times, values, slopes: jumps ? undefined : slopesOf(times, values) },
  ];
}

function readAction(name: string, file: ActionFile, partNames: readonly string[]): Action {
  const tracks = Object.entries(file.keys).flatMap(([key, keys]) => readTrack(key, keys, partNames));
  return { name, ms: file.ms, tracks, events: file.events ?? [] };
}

function readParts(files: readonly PartFile[], names: readonly string[]): Part[] {
  return files.map(({ name, on, at: [x, y], frames = [] }) => {
    const carrier = on === undefined ? -1 : names.indexOf(on);
    const [fromX, fromY] = files[carrier]?.at ?? [0, 0];
    return { name, carrier: carrier < 0 ? undefined : carrier, x: x - fromX, y: y - fromY, frames };
  });
}

/** How many parts carry this one. */
function depth(parts: readonly Part[], index: number): number {
  let steps = 0;
  for (let at = parts[index]?.carrier; at !== undefined && steps < parts.length; at = parts[at]?.carrier) steps++;
  return steps;
}

/** Makes a file ready for quick sampling. */
export function readSkeleton(file: SkeletonFile): Skeleton {
  const names = file.parts.map((it) => it.name);
  const parts = readParts(file.parts, names);
  const actions = Object.entries(file.actions).flatMap(([name, action]) => {
    const source = typeof action === 'string' ? file.actions[action] : action;
    return typeof source === 'object' ? [readAction(name, source, names)] : [];
  });
  return {
    parts,
    order: parts.map((_, i) => i).sort((a, b) => depth(parts, a) - depth(parts, b)),
    actions,
    always: file.always && readAction('', file.always, names),
    rest: Float64Array.from(parts.flatMap(() => CHANNELS.map((it) => AT_REST[it]))),
    blend: file.blend ?? 0,
    bar: file.bar,
  };
}
