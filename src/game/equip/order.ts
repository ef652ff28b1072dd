/*
 * Builds comparators that sort pieces from high to low by one or more numbers, and supplies the
 * usual numbers.
 */
import type { EquipInfoModel } from './EquipInfoModel.ts';

export type Order = (one: EquipInfoModel, other: EquipInfoModel) => number;

/** Highest first; a later number decides where the earlier ones are equal. */
export const highest =
  (...numbers: readonly ((piece: EquipInfoModel) => number)[]): Order =>
  (one, other) => {
    for (const numberOf of numbers) {
      // Levels 3 and 5 give 5 - 3 = 2, which puts the 5 first; a difference of 0 leaves it to the
      // next number.
      const order = numberOf(other) - numberOf(one);
      if (order) return order;
    }
    return 0;
  };

export const classOf = (piece: EquipInfoModel): number => piece.classLv;
export const qualityOf = (piece: EquipInfoModel): number => piece.quality;
export const levelOf = (piece: EquipInfoModel): number => piece.lv;
export const powerOf = (piece: EquipInfoModel): number => piece.power;

export const bestFirst = highest(classOf, qualityOf, levelOf);
