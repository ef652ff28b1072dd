import { ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { Node, type Point } from '../../engine/Node.ts';
import { holdSkeleton, SkeletonAnimation, type SkeletonTemplate } from '../../engine/SkeletonAnimation.ts';
import { freeNode, isFree, resetNode } from './pooled.ts';

type Hold = ReturnType<typeof holdSkeleton>;
interface Play {
  name: string;
  loop: boolean;
  force: boolean | undefined;
  start: number | undefined;
  end: number | undefined;
}

/** Holds one moving figure or effect. It can be placed and told to play before its file has arrived. */
export class DB extends Node implements Pooled {
  declare selfClassName: string;
  /** The action that was played last. */
  nameOrIndex = '';
  /** Has no effect, though callers give 1 for figures to whose parts other nodes are pinned. */
  aniMode = 0;
  loadSource = '';
  source = '';
  loadObj: Hold | undefined;
  mc: SkeletonAnimation | undefined;
  waitingPlay: Play | undefined;
  /** The last call of `play`, if the figure has no such action. */
  #missed: Play | undefined;

  #speed = 1;
  #complete: (() => void) | undefined;
  #event: ((name: string) => void) | undefined;
  #loaded: (() => void) | undefined;

  get speed(): number {
    return this.#speed;
  }
  set speed(speed: number) {
    this.#speed = speed;
    if (this.mc) this.mc.speed = speed;
  }

  objectInit(aniMode = 0): void {
    resetNode(this);
    this.aniMode = aniMode;
    this.nameOrIndex = '';
    this.speed = 1;
    this.on('added', this.ctrateMc, this);
  }
  objectRecovery(): void {
    this.#complete = undefined;
    this.#event = undefined;
    this.#loaded = undefined;
    this.#drop();
    freeNode(this);
    this.loadSource = '';
    this.name = '';
  }

  setCompleteHandler<T extends object>(call: ((this: T) => void) | undefined, owner?: T): void {
    this.#complete = call?.bind(owner as T);
  }
  setEventHandler<T extends object>(call: ((this: T, name: string) => void) | undefined, owner?: T): void {
    this.#event = call?.bind(owner as T);
  }
  /** `call` runs once the figure has loaded or has failed to load, and again if it then comes after all. */
  addLoadHandler<T extends object>(call: (this: T) => void, owner: T): void {
    this.#loaded = call.bind(owner);
  }

  /** Shows another file. */
  setSource(path: string): void {
    if (path === this.source && this.mc) return;
    this.#drop();
    DBManager.createDragonByName(path, this.aniMode, this);
  }
  /**
   * Called when the file has arrived, and again if parts that were lost have come after all. Does nothing if this node
   * was given back to the pool, or shows another file by now.
   */
  setData(template: SkeletonTemplate, path: string): void {
    if (!this.selfClassName || path !== this.loadSource) return;
    this.source = path;
    if (this.mc) this.#complement(this.mc, template);
    else this.#make(template);
    this.hitPolygon = this.mc?.hitPolygon;
    this.ctrateMc();
    this.#loaded?.();
  }
  #make(template: SkeletonTemplate): void {
    this.mc = this.addChildAt(new SkeletonAnimation(template), 0);
    this.mc.speed = this.#speed;
    // This node takes the taps, and `hitPolygon` gives it the figure's shape.
    this.mc.mouseEnabled = false;
    this.mc.on('complete', () => this.#complete?.());
    this.mc.on('frameEvent', (name) => this.#event?.(name));
  }
  /** Adds the late parts. If the last action was missing till now, it plays, or shows its end if it doesn't loop. */
  #complement(mc: SkeletonAnimation, template: SkeletonTemplate): void {
    mc.take(template);
    const { name, loop, start } = this.#missed ?? {};
    if (!name || !this.#has(name)) return;
    mc.play(name, loop, true, loop ? start : Infinity);
    if (!loop) mc.stop();
  }
  /** Plays the action that was requested before the figure had loaded or had been added to a node. */
  ctrateMc(): void {
    const { waitingPlay: play } = this;
    if (!play || !this.mc || !this.parent) return;
    this.waitingPlay = undefined;
    this.play(play.name, play.loop, play.force, play.start, play.end);
  }

  /** Plays an action. If the figure has none of this name, it counts as finished at once, and the result is false. */
  play(name: string, loop = true, force?: boolean, start?: number, end?: number): boolean {
    if (!this.mc || !this.parent) {
      this.waitingPlay = { name, loop, force, start, end };
      return true;
    }
    this.nameOrIndex = name;
    this.#missed = undefined;
    if (this.#has(name)) {
      this.mc.play(name, loop, force, start, end);
      return true;
    }
    this.#missed = { name, loop, force, start, end };
    console.log(`龙骨资源:${this.source}\n播放不包含的动作：${name}`);
    this.#complete?.();
    return false;
  }
  #has(name: string): boolean {
    for (let i = 0; ; i++) {
      const action = this.mc?.actionName(i);
      if (action === undefined) return false;
      if (action === name) return true;
    }
  }

  /** Moves an object with the same parent to a part of the figure. False if there is no such part. */
  setPositionBySlotName(object: { x: number; y: number }, slot: string): boolean {
    const point = this.mc?.slotPoint(slot);
    if (!point) return false;
    object.x = this.x + point.x * this.scaleX;
    object.y = this.y + point.y * this.scaleY;
    return true;
  }

  /** Where a part of the figure is, from the point on which the figure stands. */
  getSlotByName(slot: string): Point | undefined {
    return this.mc?.slotPoint(slot);
  }
  /** Where a boss has its health bar. */
  getXueTiaoPosition(): { tx: number; ty: number } | undefined {
    return this.mc?.bar;
  }

  override destroy(withChildren = true): void {
    if (this.selfClassName) ObjectPool.push(this);
    else if (!isFree(this)) super.destroy(withChildren);
  }

  #drop(): void {
    this.mc?.destroy();
    this.mc = undefined;
    if (this.loadObj) DBManager.recoveryLoad(this.loadObj);
    this.loadObj = undefined;
    this.source = '';
    this.waitingPlay = undefined;
    this.#missed = undefined;
  }
}

/** The actions of figures that code names. Battles also play those that design tables name. */
export const DBCMD = {
  STAND: 'stand',
  STAND1: 'stand1',
  MOVE: 'move',
  ATK: 'atk',
  SKILL: 'skill',
  ENTRANCE: 'entrance',
  ZUOQI_STAND: 'm_stand',
  ZUOQI_MOVE: 'm_move',
  ZUOQI_ATK: 'm_atk',
} as const;

export const DBManager = {
  /** Loads a figure's file into `holder`, or else into a new node. */
  createDragonByName(path: string, aniMode = 0, holder?: DB): DB {
    const db = holder ?? ObjectPool.pop(DB, aniMode);
    db.loadSource = path;
    db.loadObj = holdSkeleton(path, db, (template) => db.setData(template, path));
    return db;
  },
  /** Lets go of a figure's file, which is freed when nobody else holds it. */
  recoveryLoad(hold: Hold): void {
    hold.release();
  },
};
