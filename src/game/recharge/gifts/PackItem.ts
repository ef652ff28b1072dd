import { DayLimitGiftItemBaseItem } from '../../../ui/cells.ts';
import { type Pack, showPack } from '../../common/packs.ts';

interface OfferedPack {
  pack: Pack;
  buy(): void;
}

/** A row of any page of packs. */
export class PackItem extends DayLimitGiftItemBaseItem<OfferedPack> {
  override dataChange({ pack, buy }: OfferedPack): void {
    showPack(this.goods, pack, buy);
  }
}

export const offered = (packs: readonly Pack[], buy: (pack: Pack) => void): OfferedPack[] =>
  packs.map((pack) => ({ pack, buy: () => buy(pack) }));
