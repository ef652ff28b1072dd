import { ObjectPool } from '../../../core/ObjectPool.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import { paced, speedRate, stopTweens } from '../field/paced.ts';
import { facingOf } from '../field/places.ts';

/** Hears of the events and of the end of a figure's action. */
export interface Onlooker {
  eventHandler(name: string): void;
  completeHandler(): void;
}

const Tint = { none: 0xffffff, struck: 0xff8a78, frozen: 0x9fd4ff } as const;
const STRUCK_MS = 110;
const SADDLE = 'an';
/** The first form of a mount only walks beside its rider. */
const FIRST_FORM = 1;
/** Such a mount walks so many pixels behind the rider, and the two share the middle of their cloud. */
const ASIDE = 62;

/** The skeleton of a unit, or those of a lead and its mount. Its origin is between its feet. */
export class Figure extends Node {
  readonly db: DB;
  /** The skeleton's file. */
  nowAction: string;

  readonly #mountDb: DB | undefined;
  readonly #isRiding: boolean;
  #onlooker: Onlooker | undefined;
  #isFallen = false;
  #isBingDong = false;

  readonly #shaped: () => void;

  /** `shaped` is called when the skeleton is there, and when another one has taken its place. */
  constructor(actor: Actor, ratio: number, shaped: () => void) {
    super();
    this.#shaped = shaped;
    const look = actor.isLead ? actor.look : undefined;
    this.mouseEnabled = false;
    this.scaleX = ratio * facingOf(actor.side);
    this.scaleY = ratio;
    this.#mountDb = look?.mountRes ? this.addChild(DBManager.createDragonByName(look.mountRes, 1)) : undefined;
    this.#isRiding = Boolean(this.#mountDb && (look?.mountSkin || look?.mount?.mountHxStage !== FIRST_FORM));
    this.nowAction = actor.data.action;
    this.db = this.addChild(DBManager.createDragonByName(this.nowAction, 1));
    this.db.addLoadHandler(shaped, this);
    this.db.setEventHandler((name) => this.#onlooker?.eventHandler(name));
    this.db.setCompleteHandler(() => this.#completed());
    if (this.#mountDb) this.#saddle(this.#mountDb);
    this.setSpeed(speedRate());
    this.playStand();
  }

  #saddle(mount: DB): void {
    mount.setCompleteHandler(() => mount.nameOrIndex !== DBCMD.STAND && mount.play(DBCMD.STAND));
    mount.play(DBCMD.STAND);
    mount.x = this.#isRiding ? 0 : -ASIDE;
    TimeUtil.addUpDate(() => mount.setPositionBySlotName(this.db, SADDLE), this);
  }

  release(): void {
    this.#onlooker = undefined;
    TimeUtil.removeUpDate(this);
    timer.clearAll(this);
    stopTweens(this);
    this.db.pixi.tint = Tint.none;
    ObjectPool.push(this.db);
    ObjectPool.push(this.#mountDb);
    this.destroy();
  }

  /** Shows another skeleton, unless it is frozen. */
  setAction(path: string): void {
    if (path === this.nowAction || this.#isBingDong) return;
    this.nowAction = path;
    this.db.addLoadHandler(this.#shaped, this);
    this.db.setSource(path);
    // The action that was playing has gone with the old skeleton.
    timer.callLater(this, this.#completed);
  }

  /** Frozen: it holds its pose. */
  set isBingDong(isFrozen: boolean) {
    if (isFrozen === this.#isBingDong) return;
    this.#isBingDong = isFrozen;
    this.#restTint();
    this.setSpeed(speedRate());
  }
  setSpeed(rate: number): void {
    this.db.speed = this.#isBingDong && !this.#onlooker ? 0 : rate;
    if (this.#mountDb) this.#mountDb.speed = rate;
  }

  /** Plays an action, of which `onlooker` hears. Returns false if the skeleton isn't there yet, or lacks the action. */
  act(action: string, onlooker: Onlooker, withMount: boolean): boolean {
    if (!this.db.mc || !this.db.play(this.#isRiding ? DBCMD.ZUOQI_ATK : action, false, true)) return false;
    this.#onlooker = onlooker;
    this.setSpeed(speedRate());
    if (withMount) this.#mountDb?.play(DBCMD.ATK, false, true);
    return true;
  }
  /** The onlooker doesn't want to hear of the action any more. */
  forget(onlooker: Onlooker): void {
    if (this.#onlooker === onlooker) this.#onlooker = undefined;
  }

  playStand(): void {
    this.loop(this.#isRiding ? DBCMD.ZUOQI_STAND : DBCMD.STAND);
  }
  loop(action: string): void {
    if (!this.#isFallen) this.db.play(action, true, false);
  }
  /** Plays an action, after which the figure stands, also if it lay before. */
  playOnce(action: string): void {
    this.#isFallen = false;
    if (!this.#isRiding) this.db.play(action, false, true);
  }

  /** Reels under a blow, unless it is in the middle of its own. */
  toHit(): void {
    this.db.pixi.tint = Tint.struck;
    stopTweens(this);
    paced(this, 2)
      .wait(STRUCK_MS)
      .call(() => this.#restTint());
    if (!this.#onlooker && !this.#isFallen && !this.#isBingDong) this.playOnce('hit');
  }
  /** Lets the figure fall. When it lies, the action that it was playing counts as ended. */
  fall(): void {
    this.isBingDong = false;
    this.#isFallen = true;
    this.db.play('die', false, true);
  }

  #restTint(): void {
    this.db.pixi.tint = this.#isBingDong ? Tint.frozen : Tint.none;
  }

  #completed(): void {
    const onlooker = this.#onlooker;
    const wasStanding = this.db.mc && [DBCMD.STAND, DBCMD.ZUOQI_STAND].some((it) => it === this.db.nameOrIndex);
    this.#onlooker = undefined;
    // A skeleton that lacks the standing action, too, completes it at once, and would do so for ever.
    if (!wasStanding) this.playStand();
    onlooker?.completeHandler();
  }
}
