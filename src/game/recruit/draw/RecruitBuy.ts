/*
 * Builds the question from the two costs, then fills the icons.
 */
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { costItems, costWords } from '../../common/cost.ts';
import { Question, type Switch } from '../../common/Question.ts';

interface Offer {
  cost: string;
  /** The items that the ingots stand in for. */
  tickets: string;
  yes(): void;
  dontAskAgain: Switch;
}

/** Asks before a draw is paid in ingots. */
export class RecruitBuy extends Question {
  /**
   * `declare` gives these nodes a type without creating fields. A real field would be set to
   * undefined after super() and hide the node.
   */
  declare readonly x_costIcon: PublicIconUi;
  declare readonly x_propIcon: PublicIconUi;

  constructor({ cost, tickets, yes, dontAskAgain }: Offer) {
    // The sentence names only the first ticket item, while showAward gets the whole string.
    const [ticket] = costItems(tickets);
    const text = fillIn(T.RECRUIT_BUY, [costWords(cost), `${ticket?.name}×${ticket?.num}`]);
    super('RecruitMount/RecruitBuy', { text, yes, dontAskAgain });
    showAward(this.x_costIcon, cost);
    showAward(this.x_propIcon, tickets);
  }
}
registerView('RecruitBuy', RecruitBuy);
