/**
 * What each type of buff does by itself. Types that are missing here do nothing but be there: stun, shelter, thorns and
 * their like are asked for by the rules that they change.
 *
 * Of a buff record's columns, `atk`, `def` and `sp` are percent of what the bearer started with, `hp` is percent of the
 * caster's attack, and all others count as they stand.
 */
import { passes } from '../chance.ts';
import type { Actor } from '../FightActor.ts';
import type { Amounts, FightBuffInfo } from '../FightBuffInfo.ts';
import { BigType, BuffType, Occasion } from '../vocabulary.ts';
import { shareOfAttack } from './damage.ts';

type Handler = (layer: FightBuffInfo, cause: Actor) => void;

interface BuffRule {
  /** When the layer is made. */
  start?: Handler;
  /** At the occasion of its record. */
  fire?: Handler;
  /** When its bearer begins the skill of its turn, lands a critical hit, is hit, or sees an ally attack. */
  onCast?: Handler;
  onCrit?: Handler;
  onHit?: Handler;
  onAllyAttack?: Handler;
}

const HELPFUL = [BigType.helpful, BigType.damageBonus];

const shield: BuffRule = {
  start(layer) {
    layer.hd = shareOfAttack(layer.self, layer.config.hp);
  },
};

const rules: Record<number, BuffRule> = {
  [BuffType.attributes]: { fire: changeBearer },
  [BuffType.specialAttributes]: { fire: changeBearer },
  [BuffType.poison]: { fire: changeBearer },
  [BuffType.attributesOnCast]: { onCast: stack },
  [BuffType.attributesOnCrit]: { onCrit: stack },
  [BuffType.rerolledAttributes]: { fire: changeBearer, onHit: (layer) => layer.refreshAddVal() },
  [BuffType.stealAttributes]: { fire: stealAttributes },
  [BuffType.transformation]: { fire: transform },
  [BuffType.illusion]: { fire: (layer) => layer.config.occasion === Occasion.castersTurn && changeHp(layer) },

  [BuffType.shield]: shield,
  [BuffType.percentShield]: shield,
  [BuffType.imprison]: {
    start(layer) {
      layer.jinGuHd = shareOfAttack(layer.self, layer.config.hp);
    },
  },
  [BuffType.devoured]: { start: (layer) => !layer.self.isLead && layer.self.nowTunShiInfo.push(layer) },

  [BuffType.dispelHelpful]: oneOff((layer) => dispel(layer, ({ bigType }) => HELPFUL.some((it) => it === bigType))),
  [BuffType.dispelHarmful]: oneOff((layer) => dispel(layer, ({ bigType }) => bigType === BigType.harmful)),
  [BuffType.dispelControls]: oneOff((layer) => dispel(layer, ({ bigType }) => bigType === BigType.control)),
  [BuffType.dispelByType]: oneOff(dispelByType),
  [BuffType.stealBuff]: oneOff(stealBuff),
  [BuffType.summon]: oneOff(summon),

  [BuffType.castSkill]: oneOff((layer) => layer.self.fight.reactions.push({ kind: 'cast', layer })),
  [BuffType.invitation]: oneOff((layer) => strikeAlongWith(layer, layer.self)),
  [BuffType.assist]: {
    onAllyAttack: (layer, ally) => passes(ally.fight, layer.config.buffPro) && strikeAlongWith(layer, ally),
  },
  [BuffType.counter]: { onHit: (layer) => layer.self.fight.reactions.push({ kind: 'counter', layer }) },
};

/** An effect that is done at once: a layer that lasts until it is triggered ends with it. */
function oneOff(effect: Handler): BuffRule {
  return {
    fire(layer, cause) {
      effect(layer, cause);
      layer.survivalType2RemoveSelf();
    },
  };
}

export function startLayer(layer: FightBuffInfo): void {
  rules[layer.type]?.start?.(layer, layer.self);
}

/** Its occasion has come. Any type may also give or take mana and points of the action bar. */
export function takeEffect(layer: FightBuffInfo): void {
  const { target, config } = layer;
  if (target.isDead() || layer.isRemove) return;
  const lead = target.fight.heroManager.getUserByCamp(target.camp);
  layer.power = config.power;
  layer.addProgress_bar = config.progressBar;
  if (config.power) lead.addPower(config.power);
  if (config.progressBar) lead.addAction(config.progressBar);
  rules[layer.type]?.fire?.(layer, layer.self);
}

/** Tells the layers of a bearer that listen to this moment. */
export function notify(bearer: Actor, moment: 'onCast' | 'onCrit' | 'onHit' | 'onAllyAttack', cause = bearer): void {
  if (bearer.isDead()) return;
  for (const layer of bearer.buffArr) {
    const handler = rules[layer.type]?.[moment];
    if (handler && !bearer.isSuppressed(layer)) handler(layer, cause);
  }
}

/** The attribute changes of a layer on its bearer. */
export function amountsOf({ config, type, self, target }: FightBuffInfo): Amounts {
  // A curse's `atk` reaches nobody: it is what the curse deals for each round left, in percent of its caster's attack.
  if (type === BuffType.curse) return [['atk', Math.max(self.data.atk, 0) * config.atk]];
  const { attributes } = self.fight.book.listsOfBuff(config);
  if (!attributes.length) return attributes;
  return attributes.map(([key, value]) => {
    const isShare = key === 'atk' || key === 'def' || key === 'sp';
    return [key, isShare ? Math.trunc((target.notChangeData[key] * value) / 100) : value];
  });
}

/** Attributes change once, hit points at every occasion. */
function changeBearer(layer: FightBuffInfo): void {
  if (!layer.applied.length) layer.addVal();
  changeHp(layer);
}

function changeHp(layer: FightBuffInfo): void {
  const { target, self, config } = layer;
  if (!config.hp || target.isLead) return;
  layer.addHp = target.addHp(shareOfAttack(self, config.hp), self);
  layer.isDead = target.isDead();
}

/** Adds the layer's attributes once more, up to `disperseNum` times. */
function stack(layer: FightBuffInfo): void {
  if (layer.stacks >= Math.max(layer.disperseNum, 1)) return;
  layer.stacks += 1;
  layer.addVal();
}

/** The record's values are what the bearer loses, so they are negative. */
function stealAttributes(layer: FightBuffInfo): void {
  for (const [key, amount] of layer.amounts) {
    layer.target.addAttribute(key, amount);
    layer.self.addAttribute(key, -amount);
  }
  layer.selfAddNum = [...layer.selfAddNum, ...layer.amounts];
}

function transform(layer: FightBuffInfo): void {
  layer.setTargetSkill();
  changeBearer(layer);
}

function summon(layer: FightBuffInfo): void {
  layer.summonArr = layer.self.fight.heroManager.summonHero(Number(layer.config.changeAction), layer.self);
  layer.summonHp = layer.summonArr[0]?.maxHp ?? 0;
}

/** Up to `disperseNum` of the bearer's other layers that can be dispelled, the newest first. */
function dispellable(layer: FightBuffInfo, isMeant: (other: FightBuffInfo) => boolean): FightBuffInfo[] {
  const found = layer.target.buffArr.filter((other) => other !== layer && other.isDisperse && isMeant(other));
  return found.reverse().slice(0, Math.max(layer.disperseNum, 1));
}

function dispel(layer: FightBuffInfo, isMeant: (other: FightBuffInfo) => boolean): void {
  for (const other of dispellable(layer, isMeant)) other.costBuff();
}

function dispelByType(layer: FightBuffInfo): void {
  const { fight } = layer.self;
  if (!passes(fight, layer.disperseProbability)) return;
  const illusion = layer.disperse_type === BuffType.illusion && fight.illusions.huanjingBuff.at(-1);
  if (illusion) fight.illusions.quSanHJBuff(illusion.config.id, layer.disperseNum);
  else dispel(layer, ({ type }) => type === layer.disperse_type);
}

/** The bearer loses its newest helpful layer at once; the thief has it when the action is over. */
function stealBuff(layer: FightBuffInfo): void {
  const [loot] = dispellable(
    layer,
    ({ bigType, type }) => HELPFUL.some((it) => it === bigType) && type !== BuffType.extraTurn,
  );
  if (!loot) return;
  layer.self.fight.reactions.push({ kind: 'loot', layer: loot, thief: layer.self, rounds: loot.lastRound });
  loot.costBuff();
}

/** The bearer will strike the enemies that `ally` has just aimed at. */
function strikeAlongWith(layer: FightBuffInfo, ally: Actor): void {
  const targets = ally.lastTargetHeros.filter(({ camp }) => camp !== layer.target.camp);
  if (layer.target !== ally) ally.fight.reactions.push({ kind: 'strike', layer, targets });
}
