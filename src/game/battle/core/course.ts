/**
 * The course of a fight, from the opening pass to the last blow. It is a generator: it stops after every action with
 * the records to play, and wherever the player may choose. Whoever drives it decides the pace and nothing else.
 */
import { action, showByCastType } from './casting.ts';
import { type BuffEntry, effectEntry } from './entries.ts';
import { Fight } from './Fight.ts';
import type { Actor } from './FightActor.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { FightHitInfo1 } from './FightHitInfo1.ts';
import { settle } from './own/aftermath.ts';
import { fillActionBar } from './own/turns.ts';
import type { FightSetup } from './setup.ts';
import { BuffType, CastType, Occasion, type Skill } from './vocabulary.ts';

export type FightStep =
  | { kind: 'play'; records: readonly FightHitInfo1[] }
  | { kind: 'round'; round: number }
  /** Answer with the player's pick, or with nothing for the automatic choice. */
  | { kind: 'choose'; actor: Actor }
  /** The actor's turn has come, and it does nothing. */
  | { kind: 'idle'; actor: Actor; hasNoEnemy: boolean }
  /** The tutorial's helper is about to come. */
  | { kind: 'guide' }
  /** The helper has come. */
  | { kind: 'enter'; units: readonly FightHeroInfo[] };

export type Course = Generator<FightStep, void, Skill | undefined>;

export function* course(fight: Fight): Course {
  if (!fight.isGameOver()) yield* openingPass(fight);
  while (fight.winner === undefined) yield* round(fight);
  fight.heroManager.refreshHpInfo();
  fight.heroManager.refreshAllHitInfo();
  fight.log.write('战斗结束,', '胜利方：', fight.winner);
}

/** Plays a whole fight at once, with the recorded choices of its setup and otherwise automatically. */
export function fightOut(setup: FightSetup): Fight {
  const fight = new Fight(setup);
  for (const _step of course(fight));
  return fight;
}

/** Round 0: everybody casts what opens a fight, one after the other; then, all at once, what follows the opening. */
function* openingPass(fight: Fight): Course {
  const roster = fight.heroManager;
  yield* guideSummon(fight);
  for (let actor = roster.getNextHero(); actor; actor = roster.getNextHero()) {
    fight.nowHero = actor;
    // An extra turn doesn't open the fight twice.
    if (actor.hasOpened) continue;
    actor.hasOpened = true;
    if (!showByCastType(actor, CastType.opening)) continue;
    yield played(fight);
    if (fight.isGameOver()) return;
  }
  sweep(fight, CastType.afterOpening, () => true);
  yield played(fight);
}

function* round(fight: Fight): Course {
  fight.round += 1;
  if (fight.round > fight.setup.maxRound) {
    fight.winner = 1;
    return;
  }
  startRound(fight);
  yield { kind: 'round', round: fight.round };
  yield played(fight);
  yield* guideSummon(fight);

  while (!fight.isGameOver()) {
    const actor = fight.heroManager.getNextHero();
    if (!actor) break;
    yield* turn(fight, actor);
  }
  if (fight.infos.length) yield played(fight);
}

function startRound(fight: Fight): void {
  const { heroManager: roster, log, round } = fight;
  fight.countDown(() => roster.roundOver(round));
  if (round >= 2) {
    fight.illusions.hJBuffNextRound();
    for (const actor of roster.spArr) actor.queueRemovals(actor);
  }
  for (const lead of roster.userInfo) lead.removeBuffInfo = [];
  log.write('第', round, '回合');
  for (const unit of roster.onField) log.write(unit.logName, ':', unit.hp);
}

function* turn(fight: Fight, actor: Actor): Course {
  fight.nowHero = actor;
  lastSkill(fight, actor);
  settle(fight);
  if (fight.infos.length) yield played(fight);
  if (fight.isGameOver()) return;

  const pick = mayChoose(fight, actor) ? yield { kind: 'choose', actor } : undefined;
  // A unit may have fallen just now, or hold an extra turn from before its death.
  if (!actor.isDead()) {
    if (action(actor, pick)) yield played(fight);
    else yield { kind: 'idle', actor, hasNoEnemy: actor.isCanAction() && !fight.isHaveEnemy(actor.camp) };
    // The last blow ends the fight before this turn's buffs count down.
    if (fight.isGameOver()) return;
    fillActionBar(actor);
  }
  fight.endAction(actor);
  if (fight.infos.length) yield played(fight);
}

/** What is triggered before an actor acts. A summon's turn triggers nobody else. */
function lastSkill(fight: Fight, actor: Actor): void {
  if (actor.hasTurnBuffs) showLastBuff(fight, actor);
  showByCastType(actor, CastType.beforeOwnAction);
  if (actor.data.isSummon) return;
  sweep(fight, CastType.beforeOtherActs, (other) => other !== actor);
  sweep(fight, CastType.beforeAllyActs, (other) => other !== actor && other.camp === actor.camp);
  if (!actor.hasTurnBuffs) return;
  fight.countDown(() =>
    fight.heroManager.spArr.flatMap((it) => it.showBuffByOccasionAndHero(Occasion.castersAction, actor)),
  );
}

function sweep(fight: Fight, cast: number, isMeant: (actor: Actor) => boolean): void {
  for (const actor of fight.heroManager.listenersTo(cast)) if (isMeant(actor)) showByCastType(actor, cast);
}

/** The layers and illusions that take effect when the turn of their caster comes. */
function showLastBuff(fight: Fight, caster: Actor): void {
  const entries: BuffEntry[] = [];
  for (const layer of fight.heroManager.spArr.flatMap(({ buffArr }) => buffArr)) {
    if (layer.self !== caster || layer.config.occasion !== Occasion.castersTurn) continue;
    if (layer.isRemove || layer.target.isDead()) continue;
    layer.activation();
    layer.showEffect(Occasion.castersTurn);
    entries.push(effectEntry(layer));
  }
  entries.push(...fight.illusions.showOnTurnOf(caster));
  if (entries.length) fight.addInfo(FightHitInfo1.initByAddBuffInfo(entries));
  fight.settleDeaths();
}

/** The player chooses for camp 0, except for summons and for those who are confused or taunted. */
function mayChoose(fight: Fight, actor: Actor): boolean {
  if (actor.camp !== 0 || actor.data.isSummon || actor.isDead() || !actor.isCanAction()) return false;
  return !actor.getBuffByType(BuffType.confusion) && !actor.getBuffByType(BuffType.taunt) && fight.isHaveEnemy(0);
}

/** The fastest unit of camp 0 summons the tutorial's helper, if this is its round. */
function* guideSummon(fight: Fight): Course {
  const guide = fight.setup.guideSummon;
  if (guide?.round !== fight.round) return;
  yield { kind: 'guide' };
  const [summoner] = fight.heroManager.getHerosByCamp(0);
  const units = summoner ? fight.heroManager.summonHero(guide.npcId, summoner) : [];
  for (const unit of units) unit.isGuidSummon = true;
  if (units.length) yield { kind: 'enter', units };
}

/** Runs all reactions to what has happened, and hands over the records. */
function played(fight: Fight): FightStep {
  settle(fight);
  return { kind: 'play', records: fight.takeInfos() };
}
