import { MsgCMD } from '../../../core/events.ts';
import { registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import type { Image } from '../../../engine/Image.ts';
import { PassBuy } from '../../common/PassBuy.ts';
import { moneyWords } from '../../common/packs.ts';

export interface WarMakesOffer {
  /** The pass's name as a picture. */
  titleImg: string;
  txt: string;
  /** The setting that names the price tier. */
  price: string;
  /** What the purchase brings at once, and over the season. */
  award(): string;
  award2(): string;
  fun(): void;
  isBought(): boolean;
}

/** Offers the advanced tier of the daily or the hero pass. */
export class WarMakesBuy extends PassBuy {
  declare readonly x_titleImg: Image;

  constructor({ titleImg, txt, price, award, award2, fun, isBought }: WarMakesOffer) {
    super('WarMakes/WarMakesBuy', {
      text: txt,
      now: award,
      later: award2,
      price: moneyWords(numberSetting(price)),
      buy: fun,
      isBought,
      events: [MsgCMD.WARMAKBUY_RSH, MsgCMD.TYWARMAK_MSG],
    });
    this.x_titleImg.skin = titleImg;
  }
}
registerView('WarMakesBuy', WarMakesBuy);
