import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { canPay } from '../../common/cost.ts';

/** Activated, or still in the bag. */
export function ownsSkin(skinId: number): boolean {
  const cost = Table.get('heroSkinConfig', skinId)?.cost;
  return getInstance('HeroSkinService').getIsActiv(skinId) || (cost?.includes(':') === true && canPay(cost));
}
