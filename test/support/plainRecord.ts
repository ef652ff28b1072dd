/*
 * Flattens a hit record so that two can be compared without descending into whole fighters and
 * rows. Where an object is spread, the ids written after the spread replace the fields of the same
 * name; buff entries instead take their objects out before the rest is spread, and `buffInfo` is
 * dropped altogether. A missing skill, support hero or expired entry becomes undefined.
 */
import type { FightHitInfo1 } from '../../src/game/battle/core/FightHitInfo1.ts';

const idOf = ({ id }: { id: number }): number => id;

/** A hit record as plain data, with ids in place of actors and rows: to compare, and to write down. */
export const plainRecord = (record: FightHitInfo1) => ({
  self: record.self.id,
  logic: record.skillLogic?.id,
  skill: record.config?.id,
  targets: record.targets.map(idOf),
  support: record.zhuZhanHero?.id,
  expired: record.expired?.id,
  field: {
    ...record.field,
    spArr: record.field.spArr.map(idOf),
    illusions: record.field.illusions.map(({ config }) => config.id),
  },
  segments: record.getInfos().map(({ harmsI, hitInfo, addBuffInfo }) => ({
    harmsI,
    hits: hitInfo.map((entry) => ({ ...entry, self: entry.self.id, target: entry.target.id })),
    buffs: addBuffInfo.map(({ self, target, buff, mainBuff, skill, summonArr, buffInfo, ...entry }) => ({
      ...entry,
      self: self.id,
      target: target.id,
      summonArr: summonArr.map(idOf),
      buff: buff.id,
      mainBuff: mainBuff.id,
      skill: skill?.id,
    })),
  })),
});
