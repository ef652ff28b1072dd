import { type BuffEntry, effectEntry } from './entries.ts';
import type { FieldState } from './Fight.ts';
import type { Actor } from './FightActor.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { FightHitInfo2 } from './FightHitInfo2.ts';
import type { Logic, Skill } from './vocabulary.ts';

/** A hit record: one cast of one logic, or one batch of buff changes. All that it tells has happened already. */
export class FightHitInfo1 {
  /** The stage plays the record on this actor. In a batch of buff changes it may be dead, or a lead without figure. */
  readonly self: Actor;
  /** What was cast, and the skill that it belongs to; none in a batch of buff changes. */
  readonly skillLogic: Logic | undefined;
  readonly config: Skill | undefined;
  /** The first record of the skill that the actor chose for its turn: the moment for its voice. */
  opensSkill = false;
  /** Whom the logic aimed at, the main target first. */
  targets: readonly FightHeroInfo[] = [];
  /** The support hero who enters after this record. */
  zhuZhanHero: FightHeroInfo | undefined = undefined;
  /** A summon whose time is up. */
  expired: FightHeroInfo | undefined = undefined;
  /** Mana, action bar, speed order and illusions after this record. */
  field: FieldState;
  readonly #infos: FightHitInfo2[] = [];

  constructor(self: Actor, skillLogic?: Logic, config?: Skill) {
    this.self = self;
    this.skillLogic = skillLogic;
    this.config = config;
    this.field = self.fight.field();
  }

  static initRemoveBuffInfo(actor: Actor, removals: readonly BuffEntry[]): FightHitInfo1 {
    const record = new FightHitInfo1(actor);
    record.addSegment().initRemoveBuffInfo(removals);
    return record;
  }
  /** A record of buff changes, played on the caster of the first; there has to be one. */
  static initByAddBuffInfo(entries: readonly BuffEntry[], actor = entries[0]!.self): FightHitInfo1 {
    const record = new FightHitInfo1(actor);
    record.addSegment().addBuffInfo.push(...entries);
    return record;
  }
  /** A record of layers that have taken effect, played on the caster of the last; there has to be one. */
  static initInfoByBuffInfo(layers: readonly FightBuffInfo[]): FightHitInfo1 {
    const entries = layers.map((layer) => effectEntry(layer));
    return FightHitInfo1.initByAddBuffInfo(entries, layers.at(-1)!.self);
  }

  getInfos(): readonly FightHitInfo2[] {
    return this.#infos;
  }
  addSegment(harmsI = 0): FightHitInfo2 {
    const segment = new FightHitInfo2(this.self, harmsI);
    this.#infos.push(segment);
    return segment;
  }
  /** Adds layers that have taken effect to the last segment. */
  pushBuffInfo(layers: readonly FightBuffInfo[]): void {
    for (const layer of layers) {
      const entry = effectEntry(layer, this.skillLogic);
      entry.addHd = layer.hd;
      (this.#infos.at(-1) ?? this.addSegment()).addBuffInfo.push(entry);
    }
  }

  /** There is nothing to show. */
  isNotInfo(): boolean {
    if (this.zhuZhanHero || this.expired) return false;
    return this.#infos.every((it) => !it.isAddHuanJing && !it.hitInfo.length && !it.addBuffInfo.length);
  }
}
