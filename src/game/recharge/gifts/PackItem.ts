import { DayLimitGiftItemBaseItem } from '../../../ui/cells.ts';
import { type Pack, showPack } from '../../common/packs.ts';
import { untilTold } from '../../common/untilTold.ts';

interface OfferedPack {
  pack: Pack;
  /** Whether the server has told how many packs were bought. */
  isTold(): boolean;
  buy(): void;
}

/** A row of any page of packs. */
export class PackItem extends DayLimitGiftItemBaseItem<OfferedPack> {
  override dataChange({ pack, isTold, buy }: OfferedPack): void {
    showPack(this.goods, pack, buy);
    untilTold(isTold, this.goods.limit, this.goods.dot);
  }
}

export const offered = (packs: readonly Pack[], buy: (pack: Pack) => void, isTold = () => true): OfferedPack[] =>
  packs.map((pack) => ({ pack, isTold, buy: () => buy(pack) }));
