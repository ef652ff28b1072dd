import { registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { type Asking, Question } from '../common/Question.ts';

/**
 * Asks whether the player wants to go on: into a trial, out of it, or through a breakthrough.
 *
 *     makeView('CpProfitShowUi', { text, yes, title, yesWords });
 */
export class CpProfitShowUi extends Question {
  constructor(asking: Asking) {
    super('Adventure/CpProfitShow', { yesWords: T.QIANWANG, ...asking });
  }
}
registerView('CpProfitShowUi', CpProfitShowUi);
