import { ParseData, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import type { UserUi } from '../../lead/UserUi.ts';
import type { Checkpoint } from '../checkpoints.ts';
import { AdNpcInfo } from './AdNpcInfo.ts';
import { isShot, isStruck, LEAD_X, nearest } from './geometry.ts';
import { LaneEffects } from './LaneEffects.ts';
import { LaneLead } from './LaneLead.ts';
import { ZiDanManager } from './ZiDanManager.ts';

/** Ms from the start of an attack until the shot flies, until the lead runs again, and until he can attack again. */
const ATTACK = { fires: 300, runs: 620, ends: 760 } as const;
/** Ms from the start of the skill's effect to each of its strikes. */
const STRIKES = [220, 340, 460];
/** The x at which a walker is attacked: far enough inside for the player to see the fight. */
const RANGE = 620;
/** How far in front of a walker the skill is aimed, because he walks on. */
const LEAD_OF_AIM = 50;

export interface LaneNodes {
  /** Holds the lead, the walkers and the shots. */
  layer: Node;
  player: UserUi;
  effects: Node;
  chest: Node;
}

/** The fight that goes on for ever on the idle map. It is only a show: the income is the server's business. */
export class AdLane {
  readonly lead: LaneLead;
  readonly #layer: Node;
  readonly #shots: ZiDanManager;
  readonly #effects: LaneEffects;
  #row: Checkpoint | null = null;
  #npc: AdNpcInfo[] = [];
  /** What is still to happen, and when: in ms of the lane's own time, which stands still while the lane is covered. */
  #due: { at: number; act: () => void }[] = [];
  #now = 0;
  #isAttacking = false;
  /** Shots since the last skill. */
  #atkNum = 0;

  constructor({ layer, player, effects, chest }: LaneNodes) {
    this.lead = new LaneLead(player);
    this.#layer = layer;
    this.#shots = new ZiDanManager(layer);
    this.#effects = new LaneEffects(effects, chest);
  }

  start(row: Checkpoint | null): void {
    this.stop();
    this.#row = row;
    this.lead.toStart();
    this.lead.dress();
    this.#createNpc();
  }

  stop(): void {
    for (const walker of this.#npc) walker.destroy();
    this.#shots.removeAll();
    this.#effects.removeAll();
    this.#row = null;
    this.#npc = [];
    this.#due = [];
    this.#isAttacking = false;
    this.#atkNum = 0;
  }

  getNpcArr(): readonly AdNpcInfo[] {
    return this.#npc;
  }

  /** Lets so many ms pass. */
  frameUpDate(ms: number): void {
    if (!this.#row) return;
    this.#runDue(ms);
    for (const walker of this.#npc) {
      walker.walk(ms);
      if (walker.hasArrived) this.#remove(walker);
    }
    this.#shots.upDate(ms);
    this.#collision();
    this.#follow(nearest(this.#npc));
    this.lead.changeLane(ms);
    this.#layer.sortChildren();
  }

  #after(ms: number, act: () => void): void {
    this.#due.push({ at: this.#now + ms, act });
  }

  #runDue(ms: number): void {
    this.#now += ms;
    const ready = this.#due.filter(({ at }) => at <= this.#now);
    this.#due = this.#due.filter(({ at }) => at > this.#now);
    for (const { act } of ready) act();
  }

  /** Makes a wave of walkers. The next wave is made when the last of them sets off. */
  #createNpc(): void {
    const [shortest = 1, longest = shortest] = ParseData1(this.#row?.idleNpcTime);
    let delay = 0;
    for (const [npcId = 0, lane = 1] of ParseData(this.#row?.idleNpc)) {
      const npc = NpcConfig.getById(FightCMD.ADVENTURE, npcId);
      const action = npc && Table.get('heroConfig', npc.heroId)?.action;
      if (!action) continue;
      delay += (shortest + Math.random() * (longest - shortest)) * 1000;
      this.#npc.push(this.#layer.addChild(new AdNpcInfo(action, lane - 1, delay)));
    }
    if (delay > 0) this.#after(delay, () => this.#createNpc());
  }

  #follow(target: AdNpcInfo | undefined): void {
    if (!target) return;
    this.lead.plPos = target.oh_pos;
    if (!this.#isAttacking && target.x < RANGE) this.#playerAttack();
  }

  /** The lead fires a shot or, after some shots, his skill. */
  #playerAttack(): void {
    this.#isAttacking = true;
    this.lead.attack();
    this.#after(ATTACK.fires, () => this.#fire());
    this.#after(ATTACK.runs, () => this.lead.moveAction());
    this.#after(ATTACK.ends, () => {
      this.#isAttacking = false;
    });
  }

  #fire(): void {
    const target = nearest(this.#npc);
    if (target && this.#atkNum >= getInstance('GameConfigControl').getValToNum('idle_skill_time')) {
      this.#atkNum = 0;
      if (this.#cast(target)) return;
    }
    this.#atkNum++;
    this.#shots.createZiDan(LEAD_X, this.lead.plPos);
  }

  #cast({ x, y }: Point): boolean {
    if (!this.#effects.createSkill({ x: x - LEAD_OF_AIM, y })) return false;
    for (const ms of STRIKES) this.#after(ms, () => this.#hit(this.#npc.find((it) => isStruck(it, { x, y }))));
    return true;
  }

  #collision(): void {
    for (const shot of this.#shots.arr1) {
      const walker = this.#npc.find((it) => isShot(it, shot));
      if (walker) this.#shots.destroyZiDan(shot);
      this.#hit(walker);
    }
  }

  #hit(walker: AdNpcInfo | undefined): void {
    if (!walker?.isDead()) return;
    this.#effects.createAward(walker);
    this.#remove(walker);
  }

  #remove(walker: AdNpcInfo): void {
    this.#effects.createDeadEffect(walker);
    this.#npc = this.#npc.filter((it) => it !== walker);
    walker.destroy();
  }
}
