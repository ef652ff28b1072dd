import { clamp } from '../../../core/clamp.ts';
import { getDataByPosition } from '../../../core/geometry.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import type { Realm } from '../realm/SecretService.ts';
import { checkLimit, getRush, getTarPos, groundStep } from './geometry.ts';
import { type FigureInfo, SecretIconUi } from './SecretIconUi.ts';

/** Pixels in a frame. The ground below the player's own figure moves as fast as other players do. */
const SPEED = { player: 0.5, monster: 0.3 } as const;
/** Pixels in a ms, when a figure runs at a monster. */
const RUSH_SPEED = 0.2;
const FRAMES_TO_TURN = 180;
const SPAWN_MS = 2000;
const MAX_ARMY = 20;
const ATK_DIS = 500;
/** The share of its distance by which the view follows the player's figure in a frame. */
const FOLLOWS = 0.03;
const LENGTH = { x: 1440, y: 2000 } as const;

/** Ms of the steps of a strike, of the rest between two strikes, and of a monster's fall. */
const MS = { windUp: 260, lunge: 67, back: 333, rest: 1000, fall: 200 } as const;
/** How many of ten strikes are slashes. */
const SLASHES = 3;

const ARMY_POS: readonly Point[] = [
  { x: 360, y: 400 },
  { x: 360, y: 800 },
  { x: 360, y: 1200 },
  { x: 360, y: 1600 },
  { x: 720, y: 400 },
  { x: 720, y: 1600 },
  { x: 1080, y: 400 },
  { x: 1080, y: 800 },
  { x: 1080, y: 1200 },
  { x: 1080, y: 1600 },
];
const USERS_POS: readonly Point[] = [
  { x: 640, y: 320 },
  { x: 1080, y: 320 },
  { x: 540, y: 960 },
  { x: 1080, y: 960 },
];
const HOME: Point = { x: 720, y: 1000 };
/** The other players stay between these heights. */
const HIGHEST = 350;
const LOWEST = 1500;
const SHIFT = 60;

const getDir = (): number => Math.random() * 2 - 1;
const shifted = ({ x, y }: Point): Point => ({ x: x + getDir() * SHIFT, y: y + getDir() * SHIFT });
const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The layers of the army scene, and its size. */
interface Layers {
  readonly width: number;
  readonly height: number;
  /** The ground with its monsters, and below, the other players. Both layers move together. */
  boxBg: Node;
  boxIcon: Node;
  /** The player's own figure. */
  boxArmy: Node;
}

/** The figures of the army scene and their fights. It is only a show: the server decides what the player gathers. */
export class Field {
  armys: SecretIconUi[] = [];
  users: SecretIconUi[] = [];
  readonly myBody: SecretIconUi;

  readonly #layers: Layers;
  readonly #realm: Realm;
  /** Called when the player's figure has felled a monster. */
  readonly #felled: (monster: SecretIconUi) => void;
  #lastSpot: Point | undefined;

  constructor(
    layers: Layers,
    realm: Realm,
    { own, others }: { own: FigureInfo; others: readonly FigureInfo[] },
    felled: (monster: SecretIconUi) => void,
  ) {
    this.#layers = layers;
    this.#realm = realm;
    this.#felled = felled;
    this.myBody = this.#place(new SecretIconUi(own, realm), layers.boxArmy, HOME);
    this.users = USERS_POS.slice(0, others.length).map((spot, i) =>
      this.#place(new SecretIconUi(others[i]!, realm), layers.boxIcon, shifted(spot)),
    );
    for (let i = 0; i < 4; i++) this.createArmy();
    timer.every(SPAWN_MS, this, this.createArmy);
  }
  #place(figure: SecretIconUi, layer: Node, { x, y }: Point): SecretIconUi {
    figure.pos(x, y);
    return layer.addChild(figure);
  }

  stop(): void {
    timer.clear(this, this.createArmy);
    for (const figure of [...this.armys, ...this.users, this.myBody]) remove(figure);
    this.armys = [];
    this.users = [];
  }

  // ---- monsters

  createArmy(): void {
    const kinds = ParseData1(this.#realm.idleNpc).flatMap((id) => Table.get('secretNpcConfig', id) ?? []);
    const kind = kinds[Math.floor(Math.random() * kinds.length)];
    if (!kind || this.armys.length >= (this.#realm.idleNpcMax || MAX_ARMY)) return;
    const monster = new SecretIconUi({ head: kind.icon, name: kind.name }, this.#realm);
    this.armys.push(this.#place(monster, this.#layers.boxBg, this.getArmyPos()));
  }
  /** A place for a new monster, but never the same twice in a row. */
  getArmyPos(): Point {
    const free = ARMY_POS.filter((it) => it !== this.#lastSpot);
    this.#lastSpot = free[Math.floor(Math.random() * free.length)]!;
    return this.#lastSpot;
  }

  // ---- each frame

  upDate(): void {
    for (const monster of this.armys) {
      if (monster.isEngaged) continue;
      turnAtTimes(monster);
      const limit = checkLimit(monster);
      const { dir } = monster;
      monster.dir = { x: dir.x * limit.x, y: dir.y * limit.y };
      monster.pos(monster.x + SPEED.monster * monster.dir.x, monster.y + SPEED.monster * monster.dir.y);
    }
    if (!this.myBody.isEngaged) {
      this.#walk();
      this.checkAtk(this.myBody);
    }
    this.#follow();
    for (const user of this.users) {
      if (user.isEngaged) continue;
      turnAtTimes(user);
      const up = user.y <= HIGHEST ? 1 : user.y >= LOWEST ? -1 : Math.sign(user.dir.y);
      const across = user.x <= 200 ? 1 : user.x >= 1240 ? -1 : Math.sign(user.dir.x);
      user.dir = { x: Math.abs(user.dir.x) * across, y: Math.abs(user.dir.y) * up };
      user.pos(user.x + SPEED.player * user.dir.x, user.y + SPEED.player * user.dir.y);
      this.checkAtk(user);
    }
  }
  /** Lets the player's figure walk: it stays, and the ground with all other figures moves below it. */
  #walk(): void {
    const { boxBg, boxIcon } = this.#layers;
    const { dir } = this.myBody;
    turnAtTimes(this.myBody);
    for (const axis of ['x', 'y'] as const) {
      dir[axis] = groundStep(boxBg[axis], dir[axis], this.#room(axis));
      boxBg[axis] += SPEED.player * dir[axis];
      boxIcon[axis] = boxBg[axis];
    }
  }
  /** Shifts all layers, until the player's figure is in the middle of the screen or the field ends. */
  #follow(): void {
    const { boxBg, boxIcon, boxArmy } = this.#layers;
    for (const axis of ['x', 'y'] as const) {
      const { field, screen } = this.#room(axis);
      const wanted = (screen / 2 - boxArmy[axis] - this.myBody[axis]) * FOLLOWS;
      const shift = clamp(boxBg[axis] + wanted, screen - field, 0) - boxBg[axis];
      for (const layer of [boxBg, boxIcon, boxArmy]) layer[axis] += shift;
    }
  }
  #room(axis: 'x' | 'y'): { field: number; screen: number } {
    const { width, height } = this.#layers;
    return { field: LENGTH[axis], screen: axis === 'x' ? width : height };
  }

  // ---- fights

  /** A monster's place, in the coordinates of a figure's layer. */
  #seenFrom(figure: SecretIconUi, { x, y }: Point): Point {
    const [ground, own] = [this.#layers.boxBg, figure.parent ?? this.#layers.boxIcon];
    return { x: x + ground.x - own.x, y: y + ground.y - own.y };
  }

  /** Lets a figure run at the nearest monster that nobody fights yet. */
  checkAtk(figure: SecretIconUi): void {
    const [nearest] = this.armys
      .filter((it) => !it.isEngaged)
      .map((monster) => ({ monster, far: distance(figure, this.#seenFrom(figure, monster)) }))
      .sort((a, b) => a.far - b.far);
    if (nearest && nearest.far < ATK_DIS) this.playRush(nearest.far, figure, nearest.monster);
  }
  playRush(far: number, figure: SecretIconUi, monster: SecretIconUi): void {
    figure.isEngaged = true;
    monster.isEngaged = true;
    const target = this.#seenFrom(figure, monster);
    const contact = getTarPos(figure, target, [figure.bodyWidth, monster.bodyWidth]);
    const offset = getRush(figure.x, figure.y, target.x, target.y);
    TweenManager.get(figure)
      .to(contact, far / RUSH_SPEED)
      .call(() => {
        this.#strike(figure, monster, contact, offset);
        strikeBack(monster, figure, { x: -offset.x, y: -offset.y });
      });
  }
  #strike(figure: SecretIconUi, monster: SecretIconUi, at: Point, offset: Point): void {
    const isSlash = Math.random() * 10 < SLASHES;
    if (isSlash) figure.playHit(3, this.#slashAngle(figure, monster));
    TweenManager.get(figure)
      .to({ x: at.x + offset.x, y: at.y + offset.y }, MS.windUp)
      .to({ x: at.x - offset.x, y: at.y - offset.y }, MS.lunge)
      .call(() => {
        if (!isSlash) monster.playHit(Math.random() * 10 > 5 ? 1 : 2);
      })
      .wait(MS.lunge)
      .to(at, MS.back)
      .wait(monster.heath > 1 ? MS.rest : 0)
      .call(() => {
        monster.heath--;
        if (monster.heath > 0) this.#strike(figure, monster, at, offset);
        else this.#fall(figure, monster);
      });
  }
  #slashAngle(figure: SecretIconUi, monster: SecretIconUi): number {
    const target = this.#seenFrom(figure, monster);
    return getDataByPosition(figure, target).rotation + (target.x > figure.x ? 180 : 0) - 90;
  }
  #fall(figure: SecretIconUi, monster: SecretIconUi): void {
    this.armys = this.armys.filter((it) => it !== monster);
    figure.isEngaged = false;
    if (figure === this.myBody) this.#felled(monster);
    TweenManager.removeByTarget(monster);
    TweenManager.get(monster)
      .to({ alpha: 0 }, MS.fall)
      .call(() => remove(monster));
  }
}

function turnAtTimes(figure: SecretIconUi): void {
  if (figure.time++ % FRAMES_TO_TURN === 0) figure.dir = { x: getDir(), y: getDir() };
}

function strikeBack(monster: SecretIconUi, figure: SecretIconUi, offset: Point): void {
  const at = { x: monster.x, y: monster.y };
  TweenManager.get(monster, { loop: true })
    .to({ x: at.x + offset.x, y: at.y + offset.y }, MS.windUp)
    .to({ x: at.x - offset.x, y: at.y - offset.y }, MS.lunge)
    .call(() => figure.playHit(1))
    .wait(MS.lunge)
    .to(at, MS.back)
    .wait(MS.rest);
}

function remove(figure: SecretIconUi): void {
  TweenManager.removeByTarget(figure);
  figure.destroy();
}
