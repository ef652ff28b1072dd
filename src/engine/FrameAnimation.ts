import { Sprite, type Texture } from 'pixi.js';
import { Node } from './Node.ts';
import { cutOut, SheetHold } from './sheets.ts';
import type { Cut } from './skeletonFile.ts';
import { timer } from './timer.ts';

declare module './Node.ts' {
  interface NodeEvents {
    /** An animation that doesn't loop has reached its end. */
    complete: Node;
  }
}

/** The file beside the picture. The joint of each piece is the upper left corner of the whole frame. */
export interface FrameFile {
  size: readonly [width: number, height: number];
  /** Ms for each frame. */
  interval: number;
  frames: readonly Cut[];
}

const NOTHING: FrameFile = { size: [0, 0], interval: 1, frames: [] };

/** A picture holds on to every piece that was cut out of it, so all animations of a file share theirs. */
const cutFrames = new WeakMap<Texture, { file: FrameFile; textures: readonly Texture[] }>();

function framesOf(file: FrameFile, picture: Texture): readonly Texture[] {
  const known = cutFrames.get(picture);
  if (known?.file === file) return known.textures;
  const textures = file.frames.map(([x, y, width, height]) => cutOut(picture, x, y, width, height));
  cutFrames.set(picture, { file, textures });
  return textures;
}

/** Pictures that follow each other. */
export class FrameAnimation extends Node {
  #hold: SheetHold<FrameFile> | undefined;
  #file: FrameFile | undefined;
  #textures: readonly Texture[] = [];
  #sprite: Sprite | undefined;
  #interval: number | undefined;
  #frame = 0;
  #loop = false;
  #playing = false;
  #lastStep = 0;
  /** For how many ms the frame has been showing. */
  #shown = 0;

  constructor(path = '') {
    super();
    if (path) this.load(path);
  }

  /** Takes the frames of another file, named with or without ".json". `loaded` follows when they are there. */
  load(path: string): void {
    this.clear();
    this.#hold = new SheetHold<FrameFile>(path, '.json', this, (file, picture) => this.#take(file ?? NOTHING, picture));
  }
  get isLoaded(): boolean {
    return this.#file !== undefined;
  }

  /** Ms for each frame; the file's own until it is set. */
  get interval(): number {
    return this.#interval ?? this.#file?.interval ?? 0;
  }
  set interval(ms: number) {
    this.#interval = ms;
  }

  /** Waits for the frames where they are still on their way. */
  play(from = 0, loop = true): void {
    this.#frame = from;
    this.#loop = loop;
    this.#shown = 0;
    this.#playing = true;
    this.#show();
  }
  /** Stops at the present frame, without `complete`. */
  stop(): void {
    this.#playing = false;
  }
  /** Stops and forgets its frames. */
  clear(): void {
    this.stop();
    this.#hold?.release();
    this.#hold = undefined;
    this.#file = undefined;
    this.#textures = [];
    if (this.#sprite) this.undraw(this.#sprite).destroy();
    this.#sprite = undefined;
  }
  override destroy(withChildren = true): void {
    if (!this.destroyed) this.clear();
    super.destroy(withChildren);
  }

  protected override get naturalWidth(): number {
    return this.#file?.size[0] ?? 0;
  }
  protected override get naturalHeight(): number {
    return this.#file?.size[1] ?? 0;
  }

  #take(file: FrameFile, picture: Texture | undefined): void {
    this.#file = file;
    if (picture) this.#textures = framesOf(file, picture);
    this.#show();
    this.boxChanged();
    if (file !== NOTHING) this.emit('loaded', this);
  }

  protected override arrived(): void {
    this.#lastStep = timer.now;
    timer.onStep(this.#step);
  }
  protected override gone(): void {
    timer.offStep(this.#step);
  }

  readonly #step = (): void => {
    const passed = timer.now - this.#lastStep;
    this.#lastStep = timer.now;
    if (!this.#playing || !this.#file) return;
    this.#shown += passed;
    const frames = Math.floor(this.#shown / Math.max(1, this.interval));
    if (!frames) return;
    this.#shown -= frames * this.interval;
    this.#goOn(frames, this.#file.frames.length);
  };

  #goOn(frames: number, count: number): void {
    const next = this.#frame + frames;
    const ended = next >= count && !this.#loop;
    this.#frame = ended ? count - 1 : next % Math.max(1, count);
    this.#show();
    if (!ended) return;
    this.#playing = false;
    this.emit('complete', this);
  }

  #show(): void {
    const texture = this.#textures[this.#frame];
    const cut = this.#file?.frames[this.#frame];
    if (!texture || !cut) return;
    this.#sprite ??= this.draw(new Sprite());
    this.#sprite.texture = texture;
    this.#sprite.position.set(-cut[4], -cut[5]);
  }
}
