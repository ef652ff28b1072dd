import { getInstance } from '../../../core/registry.ts';
import { Node } from '../../../engine/Node.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { laneY, WALK } from './geometry.ts';
import { footShadow } from './shadow.ts';

const SIZE = 0.86;
/** Walkers fade in over this distance, because wide windows show where they appear. */
const FADE = 90;
const SPEED = (WALK.from - WALK.to) / WALK.ms;

/** Somebody who walks down a lane until he is shot. */
export class AdNpcInfo extends Node {
  readonly oh_pos: number;
  hp = getInstance('GameConfigControl').getValToNum('idle_npc_hp');
  readonly #db: DB;
  /** Ms until he sets off. */
  #delay: number;

  constructor(action: string, lane: number, delay: number) {
    super();
    this.oh_pos = lane;
    this.#delay = delay;
    Object.assign(this, { x: WALK.from, y: laneY(lane), zOrder: laneY(lane), visible: false, mouseEnabled: false });
    this.addChild(footShadow());
    this.#db = this.addChild(DBManager.createDragonByName(action));
    Object.assign(this.#db, { scaleX: -SIZE, scaleY: SIZE });
    this.#db.setCompleteHandler(() => {
      if (this.#db.nameOrIndex !== DBCMD.MOVE) this.#db.play(DBCMD.MOVE);
    });
    this.#db.play(DBCMD.MOVE);
  }

  walk(ms: number): void {
    this.#delay -= ms;
    this.visible = this.#delay <= 0;
    if (!this.visible) return;
    this.x -= SPEED * ms;
    this.alpha = Math.min(1, (WALK.from - this.x) / FADE);
  }

  get hasArrived(): boolean {
    return this.x <= WALK.to;
  }

  /** Takes one hit, and tells whether it was the last. */
  isDead(): boolean {
    this.hp -= getInstance('GameConfigControl').getValToNum('idle_player_atk');
    this.#db.play('hit', false);
    return this.hp <= 0;
  }
}
