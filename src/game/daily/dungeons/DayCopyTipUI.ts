/*
 * Asks before a dungeon try is bought, showing the price of one, and leaves the purchase to the
 * callback that the service passes in.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { costWords } from '../../common/cost.ts';
import { Question } from '../../common/Question.ts';

/** Asks whether to buy a try. */
export class DayCopyTipUI extends Question {
  constructor(buy: () => void) {
    const dungeons = getInstance('DayCopyService');
    super('DayCopy/DayCopyTip', {
      text: `${T.SHIFOUSHIYONG}${costWords(dungeons.price)}${T.TOWER3}？`,
      yes: buy,
      dontAskAgain: {
        // While this is true, the service skips the question and buys at once.
        get: () => dungeons.isTipWindow,
        set(isOn) {
          dungeons.isTipWindow = isOn;
        },
      },
    });
  }
}
registerView('DayCopyTipUI', DayCopyTipUI);
