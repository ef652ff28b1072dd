/** What one moment of an action looks like: numbers, words, effects, bars and deaths. */

import { isGiven } from '../../../core/parse.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { type BuffEntry, type HitEntry, isRefused } from '../../battle/core/entries.ts';
import type { FightHitInfo1 } from '../../battle/core/FightHitInfo1.ts';
import type { FightHitInfo2 } from '../../battle/core/FightHitInfo2.ts';
import { BigType, BuffType, type Logic } from '../../battle/core/vocabulary.ts';
import type { FightUi } from '../field/FightUi.ts';
import type { FightHero } from './FightHero.ts';

/**
 * Looked up with the bigType of an entry's mainBuff, not of the buff itself, to choose between a
 * bad and a good label.
 */
const HARMFUL: readonly number[] = [BigType.control, BigType.devour, BigType.harmful];

/** Whether a segment shows more than buff icons that come or go. */
export function isSeen({ hitInfo, addBuffInfo, isAddHuanJing }: FightHitInfo2): boolean {
  // A refusal always counts. A removal's hit points and power don't, so a segment that only takes
  // layers off usually leaves `FightAction` nothing to wait for.
  const isNews = (entry: BuffEntry) =>
    isRefused(entry) ||
    (!entry.isRemove && (entry.addHp !== 0 || entry.power !== 0)) ||
    (entry.isAddToHero && (isGiven(entry.buff.textShow) || entry.buff.effect !== 0));
  return isAddHuanJing || hitInfo.length > 0 || addBuffInfo.some(isNews);
}

/**
 * Hits go first, then buffs, then illusion labels. A unit that falls in this very segment is
 * therefore already marked dead when the camp is filtered, and gets no label.
 */
export function showSegment(field: FightUi, segment: FightHitInfo2, record: FightHitInfo1): void {
  const { hitInfo, addBuffInfo, illusions } = segment;
  for (const entry of hitInfo) showHitLabel(field, entry, record.skillLogic);
  for (const entry of addBuffInfo) showAddBuff(field, entry);
  for (const { config: buff, mainBuff, self } of illusions) {
    const camp = field.heros.filter(({ info, isDead }) => info.camp === self.camp && !isDead);
    for (const target of camp) showLabel(field, { buff, mainBuff, self }, target);
  }
  // One shake per segment, however many of its hits took something.
  if (hitInfo.some(({ hitNum }) => hitNum < 0)) field.spotlight.zhenDong();
  field.ui.refreshCamps();
}

/** Amounts are rounded up, and carry no minus sign. */
export function numberOf(change: number, isCrit = false): { text: string; font: string } {
  // For example, -12.3 gives "13" and 0.2 gives "+1". Zero takes the lower branch and gives "0"
  // without a plus.
  const amount = Math.ceil(Math.abs(change));
  if (change > 0) return { text: `+${amount}`, font: FntCMD.FIGHT_GREEN };
  return { text: String(amount), font: isCrit ? FntCMD.FIGHT_CRIT : FntCMD.FIGHT_ATK };
}

function showHitLabel(field: FightUi, entry: HitEntry, logic: Logic | undefined): void {
  const { effects } = field;
  const [target, attacker] = [field.spriteOf(entry.target), field.spriteOf(entry.self)];
  if (!target) return;
  // Returns before any bar is set, so such a hit leaves both units' bars as they were.
  if (entry.isDodge || entry.isBuff35) {
    effects.floats.showImg(entry.isDodge ? 'sb' : 'my', target);
    return;
  }
  if (entry.xiXue && attacker) {
    effects.floats.showNum(numberOf(entry.xiXue), attacker);
    // The entry tells only the attacker's hit points, so its other bar values stay as last shown.
    attacker.setBars({ ...attacker.bars, hp: entry.selfHp });
  }
  const change = entry.hitNum + entry.harm;
  // Must come before `dead()` below, which does nothing while the sprite still counts as dead.
  if (entry.isRevive) target.heroBeginAni();
  if (entry.hitNum) effects.floats.showNum(numberOf(change, entry.isCrit), target);
  // The forced minus sign gives the plain form for either sign: 40 shows as "40", not "+40".
  if (entry.addJinGuHd) effects.floats.showNum(numberOf(-Math.abs(entry.addJinGuHd)), target);
  if (logic && !entry.isFanTan) effects.showHitEffect(logic, target);
  if (change < 0 && entry.self.camp !== entry.target.camp) field.ui.addHitNum(-change, entry.self);
  if (change < 0 || entry.addJinGuHd) target.figure.toHit();
  target.setBars(entry.bars);
  // Comes after `toHit()`, so that the fall replaces the reeling and not the other way round.
  if (entry.isDead) target.dead();
}

function showAddBuff(field: FightUi, entry: BuffEntry): void {
  const { floats } = field.effects;
  const { buffInfo: layer } = entry;
  const target = field.spriteOf(entry.target);
  // Comes before the check of the target, so units are summoned even if the target has no sprite.
  if (entry.summonArr.length) field.summonHero(entry.summonArr, entry.summonHp);
  if (!target) return;
  if (isRefused(entry)) {
    floats.showImg(refusalOf(entry), target);
    return;
  }
  // Set ahead of the branch for removals, because the end of a layer can change the bars too.
  target.setBars(entry.bars);
  if (entry.isRemove) {
    // The sprite remembers the layer even if it never showed it, and a later `addLayer` then
    // ignores it.
    if (layer) target.removeLayer(layer);
    return;
  }
  if (entry.isAddToHero) {
    if (layer) target.addLayer(layer);
    showLabel(field, entry, target);
  }
  // An addHp of 50 shows "+50" in green, and -50 shows "50" in the red font.
  if (entry.addHp) floats.showNum(entry.addHp > 0 ? numberOf(entry.addHp) : lossOf(entry.addHp), target);
  if (entry.addHp < 0) target.figure.toHit();
  if (entry.isDead) target.dead();
  // If the caster has no sprite, the gain starts from the target instead.
  if (entry.target.side === 0) showManaGain(field, entry, field.spriteOf(entry.self) ?? target);
}

/**
 * The first flag wins if both are set, and a refusal with neither falls back to the image that a
 * dodge shows.
 */
const refusalOf = ({ isDiKang, isMianYi }: BuffEntry): string => (isDiKang ? 'dk' : isMianYi ? 'my' : 'sb');
/** What a buff takes looks different from a blow. */
const lossOf = (change: number) => ({ ...numberOf(change), font: FntCMD.FIGHT_RED });

/**
 * The part of an entry that a label needs, so that illusions, which have no entry, can use
 * `showLabel` too.
 */
type Label = Pick<BuffEntry, 'buff' | 'mainBuff' | 'self'>;
function showLabel(field: FightUi, { buff, mainBuff, self }: Label, target: FightHero): void {
  const { floats } = field.effects;
  if (!isGiven(buff.textShow)) return;
  if (buff.type !== BuffType.stealBuff) {
    floats.showLabel(buff.textShow, target, HARMFUL.includes(mainBuff.bigType) ? 'bad' : 'good');
    return;
  }
  // A stolen buff makes two labels: the loss on the target, and the gain on the thief unless that
  // is a lead or has no sprite.
  floats.showLabel(`${T.FIGHT_BUFF_LOST}${buff.textShow}`, target, 'bad');
  const thief = field.spriteOf(self);
  if (thief && !self.isLead) floats.showLabel(`${T.FIGHT_BUFF_GAINED}${buff.textShow}`, thief, 'good');
}

function showManaGain({ ui }: FightUi, { power, addAction }: BuffEntry, giver: FightHero): void {
  if (power > 0) ui.mana.addMpAction(power, giver);
  if (addAction > 0) ui.mana.addActionEffect(giver);
}
