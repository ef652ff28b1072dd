import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { canPay } from '../../common/cost.ts';

/** Whether the player has activated a skin, or still has it in the bag. */
export function ownsSkin(skinId: number): boolean {
  const cost = Table.get('heroSkinConfig', skinId)?.cost;
  return getInstance('HeroSkinService').getIsActiv(skinId) || (cost?.includes(':') === true && canPay(cost));
}
