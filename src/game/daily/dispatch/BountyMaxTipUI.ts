import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Question } from '../../common/Question.ts';

/** The dispatch tickets are nearly full: the player may go on all the same. */
export class BountyMaxTipUI extends Question {
  constructor(callBack: () => void) {
    const bounty = getInstance('BountyService');
    super('DayCopy/DayCopyTip', {
      text: `${T.BOUNTY9}？`,
      yes: callBack,
      dontAskAgain: {
        get: () => bounty.isMaxTip,
        set(isOff) {
          bounty.isMaxTip = isOff;
        },
      },
    });
  }
}
registerView('BountyMaxTipUI', BountyMaxTipUI);
