/**
 * What a hit record tells. The simulation is an action ahead of the stage, so entries carry what the bars show after
 * them, and the stage never reads that from a unit.
 */
import type { Actor } from './FightActor.ts';
import type { FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import type { BuffRecord, Logic, MainBuff } from './vocabulary.ts';

export interface Bars {
  /** May be below 0. */
  hp: number;
  /** All ordinary shields, all percentage shields, all pools of imprisonment. */
  hd: number;
  hdPercent: number;
  jinGuHd: number;
}

/** A change of hit points, or a blow that made none. */
export interface HitEntry {
  self: Actor;
  target: FightHeroInfo;
  /** Negative for damage, before shields. */
  hitNum: number;
  /** The follow-up, on top of `hitNum`. */
  harm: number;
  /** What shields took of both, 0 or more. */
  absorbed: number;
  /** Change of the target's pool of imprisonment, which takes a blow in place of its bearer. */
  addJinGuHd: number;
  /** Life that `self` stole, and the hit points that it has then. */
  xiXue: number;
  selfHp: number;
  isCrit: boolean;
  isDodge: boolean;
  /** The target was immune to damage. */
  isBuff35: boolean;
  /** Thorns: `self` and `target` are both the attacker. */
  isFanTan: boolean;
  /** The target rose again, from 0 hit points. */
  isRevive: boolean;
  isDead: boolean;
  /** The target's, afterwards. */
  bars: Bars;
}

/** A layer that was added, refused or removed, or that took effect. */
export interface BuffEntry {
  self: Actor;
  target: Actor;
  buff: BuffRecord;
  mainBuff: MainBuff;
  skill: Logic | undefined;
  /** The layer. None if the buff was refused; if a shelter refused it, the shelter's layer. */
  buffInfo: FightBuffInfo | undefined;
  /** Change of the hit points, after shields. */
  addHp: number;
  addHd: number;
  /** Change of the mana and of the action bar of the target's camp. */
  power: number;
  addAction: number;
  /** Units that it brought onto the field. */
  summonArr: readonly FightHeroInfo[];
  /** The full hit points with which they came: within the same action, a unit may be made anew with others. */
  summonHp: number;
  isDead: boolean;
  /** The layer is new on the target. Without this and without `isRemove`, one that was there took effect. */
  isAddToHero: boolean;
  isRemove: boolean;
  /** Refused: resisted, met by immunity, dodged. */
  isDiKang: boolean;
  isMianYi: boolean;
  isShanBi: boolean;
  /** Sent back to its caster. */
  isFanTan: boolean;
  /** The target's, afterwards. */
  bars: Bars;
}

const NOBODY: readonly FightHeroInfo[] = [];

/** An entry in which nothing has happened yet. */
export const hitEntry = (self: Actor, target: FightHeroInfo): HitEntry => ({
  self,
  target,
  hitNum: 0,
  harm: 0,
  absorbed: 0,
  addJinGuHd: 0,
  xiXue: 0,
  selfHp: 0,
  isCrit: false,
  isDodge: false,
  isBuff35: false,
  isFanTan: false,
  isRevive: false,
  isDead: false,
  bars: target.bars(),
});

export const buffEntry = (
  self: Actor,
  target: Actor,
  buff: BuffRecord,
  mainBuff: MainBuff,
  skill?: Logic,
): BuffEntry => ({
  self,
  target,
  buff,
  mainBuff,
  skill,
  buffInfo: undefined,
  addHp: 0,
  addHd: 0,
  power: 0,
  addAction: 0,
  summonArr: NOBODY,
  summonHp: 0,
  isDead: false,
  isAddToHero: false,
  isRemove: false,
  isDiKang: false,
  isMianYi: false,
  isShanBi: false,
  isFanTan: false,
  bars: target.bars(),
});

/** Copies into an entry what a layer's last effect did. */
export function takeEffect(entry: BuffEntry, layer: FightBuffInfo): BuffEntry {
  entry.buffInfo = layer;
  entry.addHp = layer.addHp;
  entry.power = layer.power;
  entry.addAction = layer.addProgress_bar;
  entry.summonArr = layer.summonArr;
  entry.summonHp = layer.summonHp;
  entry.isDead = layer.isDead;
  entry.bars = layer.barsAfter ?? entry.bars;
  return entry;
}

/** A layer has taken effect. */
export const effectEntry = (layer: FightBuffInfo, skill = layer.skill): BuffEntry =>
  takeEffect(buffEntry(layer.self, layer.target, layer.config, layer.mainBuff, skill), layer);

export function removalEntry(layer: FightBuffInfo, self = layer.self): BuffEntry {
  const entry = buffEntry(self, layer.target, layer.config, layer.mainBuff);
  entry.buffInfo = layer;
  entry.isRemove = true;
  entry.addHd = 0 - layer.costHd;
  return entry;
}

export const isRefused = (entry: BuffEntry): boolean => entry.isDiKang || entry.isMianYi || entry.isShanBi;
