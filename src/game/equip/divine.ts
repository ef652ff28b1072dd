/** Which divine weapons can be raised in class, and which can be used up for it. */
import type { EquipInfoModel } from './EquipInfoModel.ts';
import { highest, levelOf, powerOf } from './order.ts';
import { wornIds } from './wearing.ts';

type Pieces = readonly EquipInfoModel[];

/** Pieces of a class that may be used up to raise another; those that nobody wears come first. */
export function materialFor(raisedId: number, classLv: number, owned: Pieces): EquipInfoModel[] {
  const worn = wornIds();
  return owned
    .filter(({ id, is_lock, classConfig }) => classConfig?.lv === classLv && id !== raisedId && !is_lock)
    .sort(highest(({ id }) => Number(!worn.has(id))));
}

/** Pieces that a class-up turns into a kind; those that are worn come first. */
export function piecesThatBecome(equipId: number, owned: Pieces): EquipInfoModel[] {
  const worn = wornIds();
  return owned
    .filter(({ classConfig }) => classConfig?.nextEquipId === equipId)
    .sort(highest(({ id }) => Number(worn.has(id)), levelOf, powerOf));
}
