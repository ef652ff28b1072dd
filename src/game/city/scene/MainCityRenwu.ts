import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import type { Kind, PersonInfo } from './MainCityDbService.ts';
import type { Point, Rectangle } from './routes.ts';

/** Design units that people walk in a ms. */
const SPEED = 0.036;
const STAND = 'stand';
const MOVE = 'move';
/** Women are drawn looking to the right, men to the left. */
const LOOKS_RIGHT: Kind = 3;
/** People grow as they come nearer. */
const sizeAt = (y: number): number => 0.46 + (y - 305) * 0.00076;
const between = (from: number, to: number): number => from + Math.floor(Math.random() * (to - from));
const distance = ([ax, ay]: Point, [bx, by]: Point): number => Math.floor(Math.hypot(bx - ax, by - ay));
const randomPoint = ({ start, finish }: Rectangle): Point => [
  between(start[0], finish[0]),
  between(start[1], finish[1]),
];

/** Somebody who walks about in the city. */
export class MainCityRenwu {
  readonly index: number;
  readonly personInfo: PersonInfo | undefined;
  /** Ms for which a walker stands at the end of his way. */
  waitTime = 2000;
  db: DB;
  /** `scaleX` of the figure when it walks to the left, and to the right. */
  left: number;
  right: number;
  /** The next point of the route, and which way he goes along it. */
  #next = 0;
  #way = 1;

  constructor(index: number, personInfo?: PersonInfo) {
    this.index = index;
    this.personInfo = personInfo;
    const { source, type } = getInstance('MainCityDbService').getDbSkSource(personInfo?.sex ?? 1);
    this.right = type === LOOKS_RIGHT ? 1 : -1;
    this.left = -this.right;
    this.db = DBManager.createDragonByName(source);
    this.db.name = `MainCityRenwu${index}`;
    this.db.mouseEnabled = false;
  }

  /** The walker goes on from where he was when the player left the city. */
  initNew(): void {
    const { saveDbMsg, midRandomArr } = getInstance('MainCityDbService');
    const start = saveDbMsg.get(this.index) ?? this.personInfo?.chushengArr ?? randomPoint(midRandomArr);
    this.#stand(start);
    this.changeWaitNew();
    if (!this.personInfo) {
      this.randomCall(midRandomArr);
      return;
    }
    const { LuXian: route } = this.personInfo;
    const ways = route.map((point) => distance(start, point));
    this.#next = ways.indexOf(Math.min(...ways));
    this.#followRoute();
  }
  #stand([x, y]: Point): void {
    this.db.pos(x, y);
    this.#grow();
  }
  readonly #grow = (): void => {
    const size = sizeAt(this.db.y);
    this.db.scaleX = Math.sign(this.db.scaleX) * size;
    this.db.scaleY = size;
  };

  /** Strolls about in a rectangle for ever. */
  randomCall(area: Rectangle): void {
    this.roleRMove(randomPoint(area), () => this.randomCall(area));
  }
  /** Walks to the next point of the route. At its end, strolls about if there is a place for that, or turns back. */
  #followRoute(): void {
    const route = this.personInfo?.LuXian ?? [];
    const to = route[this.#next];
    const place = getInstance('MainCityDbService').randomArr[this.index];
    if (to) {
      this.#next += this.#way;
      this.roleRMove(to, () => this.#followRoute(), !route[this.#next]);
    } else if (place) this.randomCall(place);
    else {
      this.#way = -this.#way;
      this.#next += 2 * this.#way;
      this.#followRoute();
    }
  }

  /** Walks to a point and calls `then`. With `rests`, the walker stands there for a while first. */
  roleRMove(to: Point, then: () => void, rests = true): void {
    const { db } = this;
    const time = distance([db.x, db.y], to) / SPEED;
    this.changeWaitNew();
    db.scaleX = to[0] < db.x ? this.left : this.right;
    this.#grow();
    const walk = TweenManager.get<DB>(db, { onChange: this.#grow }).to({ x: to[0], y: to[1] }, time);
    if (rests) walk.call(this.changeSandWNew, this).wait(this.waitTime);
    walk.call(then);
  }
  changeWaitNew(): void {
    this.db.play(MOVE, true, false);
  }
  changeSandWNew(): void {
    this.db.play(STAND, true, false);
  }
}
