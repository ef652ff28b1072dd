/** What follows from an action: deaths are dealt with after every record, reactions when the action is over. */
import { showByCastType } from '../casting.ts';
import { passes } from '../chance.ts';
import { buffEntry } from '../entries.ts';
import type { Fight } from '../Fight.ts';
import type { Actor } from '../FightActor.ts';
import type { FightBuffInfo } from '../FightBuffInfo.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import { FightHitInfo1 } from '../FightHitInfo1.ts';
import { beiYaoZhan, showBuff44 } from '../unitCasting.ts';
import { CastType } from '../vocabulary.ts';

/** What the bearer of a layer does out of turn. */
export type Reaction =
  | { kind: 'strike'; layer: FightBuffInfo; targets: readonly FightHeroInfo[] }
  | { kind: 'counter'; layer: FightBuffInfo }
  | { kind: 'cast'; layer: FightBuffInfo }
  | { kind: 'loot'; layer: FightBuffInfo; thief: Actor; rounds: number };

/** Runs the reactions to what has happened. They set off no further ones. */
export function settle(fight: Fight): void {
  const { reactions, heroManager } = fight;
  settleDeaths(fight);
  if (reactions.length) {
    for (const reaction of [...reactions]) react(reaction);
    reactions.length = 0;
  }
  for (const unit of heroManager.onField) unit.setInfoToInit();
  for (const lead of heroManager.userInfo) if (lead.castType.length) followUpAttack(lead);
}

function react(reaction: Reaction): void {
  const unit = reaction.layer.target;
  if (reaction.kind === 'loot') takeLoot(reaction);
  else if (unit.isLead) return;
  else if (reaction.kind === 'strike') beiYaoZhan(unit, reaction.targets);
  else if (reaction.kind === 'counter') counter(unit, reaction.layer);
  else if (unit.isCanAction()) showBuff44(unit, reaction.layer);
}

/** One answer to an action, however many blows it had. */
function counter(unit: FightHeroInfo, layer: FightBuffInfo): void {
  const attackers = unit.hitArr.filter(({ camp }) => camp !== unit.camp);
  unit.hitArr = [];
  if (attackers.length && passes(unit.fight, layer.config.buffPro)) beiYaoZhan(unit, attackers);
}

function takeLoot({ layer, thief, rounds }: Extract<Reaction, { kind: 'loot' }>): void {
  if (thief.isDead()) return;
  const entry = buffEntry(thief, thief, layer.config, layer.mainBuff, layer.skill);
  const record = FightHitInfo1.initByAddBuffInfo([entry]);
  record.getInfos()[0]!.addBuffToHero(entry);
  if (entry.buffInfo) entry.buffInfo.lastRound = rounds;
  thief.fight.addInfo(record);
  settleDeaths(thief.fight);
}

/** A lead's normal attack has raised the cast type that follows it. */
function followUpAttack(lead: Actor): void {
  showByCastType(lead, CastType.afterLeadAttack);
  lead.castType = [];
  lead.fight.reactions.length = 0;
}

/** Whoever has fallen lets go of its prey and casts what it does at its death; then a support hero may step in. */
export function settleDeaths(fight: Fight): void {
  for (let unit = fight.fallen.shift(); unit; unit = fight.fallen.shift()) {
    fight.log.write(unit.logName, '阵亡');
    unit.removeTunShiInfo();
    // Once for each action, or two units that rise and strike at their death could go on for ever.
    if (!unit.castType.includes(CastType.death)) {
      unit.castType.push(CastType.death);
      showByCastType(unit, CastType.death);
    }
    const support = fight.heroManager.showZhuZhanHero(unit.camp);
    if (support) bringOn(support, unit);
  }
}

/** The support hero comes with the last record, unless that brings the other camp's. */
function bringOn(support: FightHeroInfo, fallen: FightHeroInfo): void {
  const { fight } = support;
  const last = fight.infos.at(-1);
  if (!last || last.zhuZhanHero) fight.addInfo(new FightHitInfo1(last?.self ?? fallen));
  const record = fight.infos.at(-1)!;
  record.zhuZhanHero = support;
  record.field = fight.field();
}
