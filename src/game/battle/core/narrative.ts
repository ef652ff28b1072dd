/** A hit record in words, for developers. */
import type { BuffEntry, HitEntry } from './entries.ts';
import type { FightHitInfo1 } from './FightHitInfo1.ts';

export function getTip(record: FightHitInfo1): string {
  // Segment by segment, hits before buffs, so a later segment's blows come after the buffs of an
  // earlier one.
  const lines = record
    .getInfos()
    .flatMap(({ hitInfo, addBuffInfo }) => [...hitInfo.map(getTipByHitInfo), ...addBuffInfo.map(getTipByBuffInfo)]);
  return `${record.self.logName}开始：/n${lines.map((line) => `${line}\n`).join('')}`;
}

/**
 * A critical hit is told only with its damage: at a `hitNum` of 0 neither appears.
 */
function getTipByHitInfo({ target, isDodge, hitNum, isCrit, xiXue, isDead }: HitEntry): string {
  return [
    `攻击${target.logName}`,
    isDodge ? ',被闪避' : '',
    hitNum ? `${isCrit ? ',暴击' : ''},造成伤害${hitNum}` : '',
    xiXue ? `,吸血+${xiXue}` : '',
    isDead ? ',阵亡' : '',
  ].join('');
}

/**
 * Changes of 0 are left out, and a loss keeps its sign: an `addHp` of -30 reads `hp变化：-30`.
 */
function getTipByBuffInfo(entry: BuffEntry): string {
  const { skill, target, addHp, addHd } = entry;
  return [
    `技能${skill?.text ?? '无'}，给${target.logName}`,
    outcomeOf(entry),
    addHp ? `,hp变化：${addHp}` : '',
    addHd ? `,护盾变化：${addHd}` : '',
  ].join('');
}

/**
 * `resist` sets `isRemove` along with `isDiKang`, so a refused buff arrives as a removal and is
 * told apart here; immunity sets just `isMianYi`.
 */
function outcomeOf({ isRemove, isDiKang, isMianYi, buff, buffInfo }: BuffEntry): string {
  if (!isRemove) return `添加buff${buff.id}${isMianYi ? '被免疫' : ''}`;
  return isDiKang ? '添加buff时被抵抗' : `删除buff${buffInfo?.name ?? ''}`;
}
