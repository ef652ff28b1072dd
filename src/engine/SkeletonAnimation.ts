import { Matrix, Sprite, type Texture } from 'pixi.js';
import { isShown } from './isShown.ts';
import { Node, type Point } from './Node.ts';
import { cutOut, SheetHold } from './sheets.ts';
import { type Action, readSkeleton, type Skeleton, type SkeletonFile } from './skeletonFile.ts';
import {
  applyAction,
  blendFrom,
  FRAME,
  outlineOf,
  PLACE,
  type Places,
  type Pose,
  placeParts,
  STEP,
} from './skeletonPose.ts';
import { timer } from './timer.ts';

declare module './Node.ts' {
  interface NodeEvents {
    /** An animation that doesn't loop has reached its end. */
    complete: Node;
    /** The name of an event that an action holds. */
    frameEvent: string;
  }
}

/** What any number of animations are made from. */
export interface SkeletonTemplate {
  readonly skeleton: Skeleton;
  /** The frames of each part; none without a picture. */
  readonly textures: readonly (readonly Texture[])[];
}

/** Templates by their file, so that only the first figure of a kind takes time. */
const templates = new WeakMap<SkeletonFile, SkeletonTemplate & { picture: Texture | undefined }>();

export function skeletonTemplate(file: SkeletonFile, picture?: Texture): SkeletonTemplate {
  const known = templates.get(file);
  if (known && known.picture === picture) return known;
  const skeleton = known?.skeleton ?? readSkeleton(file);
  const textures = skeleton.parts.map(({ frames }) =>
    picture ? frames.map(([x, y, width, height]) => cutOut(picture, x, y, width, height)) : [],
  );
  const template = { skeleton, textures, picture };
  templates.set(file, template);
  return template;
}

const NOTHING: SkeletonFile = { parts: [], actions: {} };

/**
 * Loads a skeleton for a node, named with or without ".sk"; release it when its animations are gone.
 * A missing one arrives without parts and actions, so that nobody waits for it for ever. When it was lost on its way,
 * `ready` is called again as soon as it has come.
 */
export const holdSkeleton = (
  path: string,
  node: Node,
  ready: (template: SkeletonTemplate) => void,
): SheetHold<SkeletonFile> =>
  new SheetHold<SkeletonFile>(path, '.sk', node, (file, picture) => ready(skeletonTemplate(file ?? NOTHING, picture)));

/** What is played. `at` counts its ms. */
interface Run {
  readonly action: Action;
  readonly loop: boolean;
  readonly start: number;
  readonly end: number;
  at: number;
  stopped: boolean;
}

const matrix = new Matrix();

/** A figure of moving parts. Its x and y are the point on which it stands. */
export class SkeletonAnimation extends Node {
  /** How many times as fast as drawn. */
  speed = 1;

  #skeleton!: Skeleton;
  #textures: SkeletonTemplate['textures'] = [];
  #sprites: readonly (Sprite | undefined)[] = [];
  #pose!: Pose;
  #places!: Places;
  /** What plays, or has played last: its last pose stays. */
  #run: Run | undefined;
  #lastStep = 0;
  #age = 0;
  #earlier: Pose | undefined;
  #earlierAge = 0;

  constructor(template: SkeletonTemplate) {
    super();
    this.take(template);
  }

  /** Gives the figure its parts; also later, if its picture or file was missing at first. What it plays goes on. */
  take({ skeleton, textures }: SkeletonTemplate): void {
    this.#skeleton = skeleton;
    this.#textures = textures;
    this.#sprites = textures.map((frames) => frames[0] && this.draw(new Sprite(frames[0])));
    this.#pose = skeleton.rest.slice();
    this.#places = new Float64Array(skeleton.parts.length * PLACE);
    this.hitPolygon = outlineOf(skeleton);
    this.#show();
  }

  actionName(index: number): string | undefined {
    return this.#skeleton.actions[index]?.name;
  }
  /** Where a boss has its health bar. */
  get bar(): Skeleton['bar'] {
    return this.#skeleton.bar;
  }

  /**
   * Plays an action, or a stretch of it from `start` to `end` ms. Without `force` the same action just goes on.
   * An action that the skeleton lacks is complete at once.
   */
  play(name: string, loop = true, force = true, start = 0, end = 0): boolean {
    if (this.destroyed) return false;
    const action = this.#skeleton.actions.find((it) => it.name === name);
    if (!action) {
      this.emit('complete', this);
      return false;
    }
    const run = this.#run;
    if (!force && run?.action === action && run.loop === loop && !run.stopped) return true;
    if (run) {
      this.#earlier = this.#pose.slice();
      this.#earlierAge = this.#age;
    }
    this.#run = {
      action,
      loop,
      start,
      end: end > start ? Math.min(end, action.ms) : action.ms,
      at: start,
      stopped: false,
    };
    this.#show();
    return true;
  }

  /** Stops in the present pose, without `complete`. */
  stop(): void {
    if (this.#run) this.#run.stopped = true;
  }

  /** Where a part's joint is now, in the units of this node. */
  slotPoint(name: string): Point | undefined {
    const index = this.#skeleton.parts.findIndex((it) => it.name === name);
    return index < 0 ? undefined : { x: this.#places[index * PLACE + 4]!, y: this.#places[index * PLACE + 5]! };
  }

  override destroy(withChildren = true): void {
    this.stop();
    super.destroy(withChildren);
  }

  protected override arrived(): void {
    this.#lastStep = timer.now;
    timer.onStep(this.#step);
  }
  protected override gone(): void {
    timer.offStep(this.#step);
  }

  readonly #step = (): void => {
    const passed = (timer.now - this.#lastStep) * this.speed;
    this.#lastStep = timer.now;
    this.#age += passed;
    const run = this.#run;
    const from = run?.at ?? 0;
    if (run && !run.stopped) run.at = moved(run, passed);
    if (isShown(this)) this.#show();
    if (run && !run.stopped) this.#tell(run, from, from + passed >= run.end);
  };

  /** Calls out to the game, which may then play something else or throw this node away. */
  #tell(run: Run, from: number, ended: boolean): void {
    for (const name of eventsSince(run, from, ended)) {
      this.emit('frameEvent', name);
      if (run.stopped || this.#run !== run) return;
    }
    if (!ended || run.loop) return;
    run.stopped = true;
    this.emit('complete', this);
  }

  #show(): void {
    const { always, blend, rest } = this.#skeleton;
    const pose = this.#pose;
    pose.set(rest);
    if (always) applyAction(pose, always, this.#age % always.ms);
    if (this.#run) applyAction(pose, this.#run.action, this.#run.at);
    const blended = this.#age - this.#earlierAge;
    if (this.#earlier && blended < blend) blendFrom(pose, this.#earlier, blended / blend);
    else this.#earlier = undefined;
    placeParts(this.#skeleton, pose, this.#places);
    for (let i = 0; i < this.#sprites.length; i++) this.#put(i);
  }

  #put(index: number): void {
    const sprite = this.#sprites[index];
    if (!sprite) return;
    const places = this.#places;
    const at = index * PLACE;
    const alpha = places[at + 6]!;
    sprite.visible = alpha > 0;
    if (alpha <= 0) return;
    const frame = this.#pose[index * STEP + FRAME]!;
    const [, , , , jointX, jointY] = this.#skeleton.parts[index]!.frames[frame]!;
    const [a, b, c, d] = [places[at]!, places[at + 1]!, places[at + 2]!, places[at + 3]!];
    const x = places[at + 4]! - a * jointX - c * jointY;
    const y = places[at + 5]! - b * jointX - d * jointY;
    sprite.setFromMatrix(matrix.set(a, b, c, d, x, y));
    sprite.alpha = alpha;
    sprite.texture = this.#textures[index]![frame]!;
  }
}

function moved({ loop, start, end, at }: Run, passed: number): number {
  const beyond = at + passed - end;
  if (beyond < 0) return at + passed;
  return loop ? start + (beyond % Math.max(1, end - start)) : end;
}

const NONE: readonly string[] = [];

function eventsSince({ action, loop, start, end, at }: Run, from: number, ended: boolean): readonly string[] {
  if (!action.events.length) return NONE;
  const due = ([ms]: readonly [number, string]) =>
    ended ? (ms >= from && ms <= end) || (loop && ms >= start && ms < at) : ms >= from && ms < at;
  return action.events.filter(due).map(([, name]) => name);
}
