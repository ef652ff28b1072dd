import type { EventId } from '../../core/Message.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Label } from '../../engine/Label.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { SceneWith } from './scenesWith.ts';
import { watchClock } from './watchClock.ts';

interface PassBuyNodes {
  title: Label;
  nowCaption: Label;
  now: AwardStrip;
  laterCaption: Label;
  later: AwardStrip;
  button: Button;
}

export interface PassOffer {
  /** Stands above `now`. */
  text: string;
  /** What the purchase brings at once, and over the whole pass. A new day may change it while the pop-up is open. */
  now(): string;
  later(): string;
  /** On the button. */
  price: string;
  buy(): void;
  isBought(): boolean;
  /** The events that say that the pass has changed. */
  events: readonly EventId[];
}

/**
 * Offers a pass until it is bought, on any scene that is made with `passBuy`.
 *
 *     super('RealmPass/RealmPassBuy', {
 *       text,
 *       now: () => pass.awardOnBuying(bonus),
 *       later: () => pass.advancedAwards(),
 *       price,
 *       buy,
 *       isBought,
 *       events,
 *     });
 */
export class PassBuy extends BaseSmallPanel {
  declare readonly offer: PassBuyNodes;
  readonly #pass: PassOffer;

  constructor(scene: SceneWith<{ offer: PassBuyNodes }>, pass: PassOffer) {
    super(scene, undefined);
    this.#pass = pass;
    const { offer } = this;
    offer.title.text = T.LIJILINGQV;
    offer.nowCaption.text = pass.text;
    offer.laterCaption.text = T.WARMAKES3;
    offer.button.label = pass.price;
    onTap(offer.button, () => pass.buy());
    this.#showAwards();
  }
  #showAwards(): void {
    this.offer.now.show(this.#pass.now(), { merge: true });
    this.offer.later.show(this.#pass.later(), { merge: true });
  }

  override addViewHandler(): void {
    this.addMessage(...this.#pass.events);
    watchClock(this, this.#showAwards);
  }
  override recvMsg(): void {
    if (this.#pass.isBought()) this.cost();
    else this.#showAwards();
  }
}
