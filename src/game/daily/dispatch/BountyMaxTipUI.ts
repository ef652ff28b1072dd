import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Question } from '../../common/Question.ts';

/** Warns that no more dispatch tickets can be held soon, and asks whether to go on. */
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
