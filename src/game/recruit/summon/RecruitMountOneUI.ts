/*
 * Shows the award of a summon and offers the same draw again. The first award comes with the data
 * that opens the pop-up. Later ones arrive with RECRUIT_OK, and both ways end in #show(), which
 * takes kind and batch from the data and only the award from the message.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { DrawResult } from '../../common/DrawResult.ts';
import { presentHeroes } from '../draw/awards.ts';
import { type Batch, paymentFor } from '../draw/prices.ts';
import { type SummonKind, summonKind, summonOf, summons } from './kinds.ts';
import { againWords, looks } from './looks.ts';
import { startDraw } from './startDraw.ts';

interface Result {
  kind: SummonKind;
  batch: Batch;
  award: string;
}

/** Where a forced guide goes on after a summon. */
const GUIDE_STEP = 2;

/** What a summon has brought. A repeated mount draw shows here; for the other kinds, the pop-up closes first. */
export class RecruitMountOneUI extends DrawResult<Result> {
  constructor(result: Result) {
    super('RecruitMount/RecruitMountOne', result);
  }

  override initData({ award }: Result): void {
    this.#show(award);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_OK);
  }
  override recvMsg(...[cmd, drawn]: Received): void {
    if (cmd !== MsgCMD.RECRUIT_OK) return;
    // RecruitMountService sends this message only for a draw marked isAgain, and passes the prize
    // along with it.
    drawn.prize.take();
    this.#show(drawn.award);
  }
  override removeViewHandler(): void {
    super.removeViewHandler();
    const guide = getInstance('PlotGuideService');
    if (guide.getGuidForce()) guide.changeSpeed(GUIDE_STEP);
  }

  #show(award: string): void {
    const { kind, batch } = this.data;
    this.show({
      award,
      effect: looks[kind].effect,
      againWords: againWords(kind, batch),
      // A function, because the price can change while the pop-up is open: the draw just made may
      // have used up the free one.
      cost: () => paymentFor(summons[kind].name, batch, summonOf(kind).free.isThere).cost,
      again: () => this.#again(),
      revealed: () => presentHeroes(award),
    });
  }
  #again(): void {
    const { kind, batch } = this.data;
    // The reply to a repeated mount draw can refill this pop-up through RECRUIT_OK. A talisman's
    // reply opens a new one through showResult().
    const staysOpen = kind === summonKind.mount;
    if (!staysOpen) this.cost();
    startDraw(kind, batch, staysOpen);
  }
}
registerView('RecruitMountOneUI', RecruitMountOneUI);
