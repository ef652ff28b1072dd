/*
 * Lists the packs for money of one summon and lets the player buy them. Opening the panel
 * subscribes to the refresh message and asks for the purchase counts; each refresh makes `recvMsg`
 * build the list anew. The counts live in the `gifts` object of the mount service, whichever
 * summon is shown.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { SummonGiftItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { type Pack, showPack } from '../../common/packs.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { SummonKind } from './kinds.ts';
import { titleOf } from './looks.ts';

const gifts = () => getInstance('RecruitMountService').gifts;

interface Offered {
  pack: Pack;
  buy(): void;
}

class SummonGiftItem extends SummonGiftItemBaseItem<Offered> {
  override dataChange({ pack, buy }: Offered): void {
    showPack(this.goods, pack, buy);
    // Until the counts are told, a pack already bought would be shown with 0 purchases.
    untilTold(() => gifts().told.isKnown, this.goods.limit);
  }
}

/** The packs for money beside a summon. */
export class SummonGiftUi extends smallPanel('RecruitMount/SummonGift')<SummonKind> {
  /** Only the server knows how many packs were bought. */
  readonly #tap = new EarlyTap(this, () => gifts().told);

  override initData(kind: SummonKind): void {
    this.x_title.text = fillIn(T.SUMMON_GIFTS, [titleOf(kind)]);
    this.recvMsg();
  }
  override addViewHandler(): void {
    // Subscribed before the request goes out, so that the refresh sent on the reply finds its
    // listener.
    this.addMessage(MsgCMD.RECRUIT_LIBAO_REFRESH);
    gifts().getMsg();
  }
  override recvMsg(): void {
    const packs = gifts().getPacks(this.data);
    this.x_list.setData(
      packs.map((pack) => ({ pack, buy: () => this.#tap.take(() => gifts().buy(pack.id)) })),
      SummonGiftItem,
    );
  }
}
registerView('SummonGiftUi', SummonGiftUi);
