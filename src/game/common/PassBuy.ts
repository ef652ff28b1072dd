import type { EventId } from '../../core/Message.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Label } from '../../engine/Label.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { SceneWith } from './scenesWith.ts';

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
  /** What the purchase brings at once, and over the whole pass. */
  now: string;
  later: string;
  /** On the button. */
  price: string;
  buy(): void;
  /** The event that says that the pass is bought. */
  closesOn: EventId;
}

/** Offers a pass, on any scene that is made with `passBuy`. */
export class PassBuy extends BaseSmallPanel {
  declare readonly offer: PassBuyNodes;
  readonly #closesOn: EventId;

  constructor(scene: SceneWith<{ offer: PassBuyNodes }>, { text, now, later, price, buy, closesOn }: PassOffer) {
    super(scene, undefined);
    this.#closesOn = closesOn;
    const { offer } = this;
    offer.title.text = T.LIJILINGQV;
    offer.nowCaption.text = text;
    offer.laterCaption.text = T.WARMAKES3;
    offer.now.show(now, { merge: true });
    offer.later.show(later, { merge: true });
    offer.button.label = price;
    onTap(offer.button, buy);
  }

  override addViewHandler(): void {
    this.addMessage(this.#closesOn);
  }
  override recvMsg(): void {
    this.cost();
  }
}
