/*
 * Asks the question of the checkpoint at which the player stands and judges his one answer.
 * `initData` fills the panel from the tables and starts the entrance; a tap then marks the chosen
 * button, reports a right answer to `AdManager` and closes the panel after a short look. A wrong
 * answer is reported to nobody, so the checkpoint stays as it is.
 */
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { checkpointKind, questionOf } from '../checkpoints.ts';
import { SEE_CHOICE, showStranger } from './stranger.ts';

/** How the stranger and his answers appear, one after the other, in ms. They take taps from the first moment on. */
const ENTRANCE = { apart: 70, grow: 160 } as const;
const MARK = { right: 'Adventure/Answer/adAnImg7.png', wrong: 'Adventure/Answer/adAnImg6.png' } as const;

/** One question with three answers. After a wrong one the player may come again. */
export class AdAnswerPanelUi extends smallPanel('Adventure/AdAnswer', { isPlay: false }) {
  /** The number of the right answer, from 1. */
  correct = 0;
  /**
   * Set by the first answer and not unset: a second tap in the 500 ms before closing can neither
   * change the mark nor send anything.
   */
  isClict = false;

  override initData(): void {
    // At a checkpoint that isn't a quiz the question is null: the text is empty, the answer
    // buttons are hidden, and `correct` is 0, which matches no button because they count from 1.
    const row = getInstance('AdService').getConfigByLv();
    const question = row?.type === checkpointKind.quiz ? questionOf(row) : null;
    const answers = ParseData3(question?.answer);
    showStranger(this.x_img);
    this.correct = question?.correctAnswer ?? 0;
    this.x_lab.text = question?.question ?? '';
    this.x_list.show(row?.award);
    for (const [i, button] of family(this, 'x_problem').entries()) {
      button.visible = i < answers.length;
      button.label = answers[i] ?? '';
      button.name = i + 1 === this.correct ? 'guideAnswer' : '';
    }
    this.#enter();
  }

  #enter(): void {
    // With the picture and three buttons the delays are 0, 70, 140 and 210 ms, so the last one is
    // fully there after 370 ms.
    for (const [i, node] of [this.x_img, ...family(this, 'x_problem')].entries()) {
      Object.assign(node, { alpha: 0, squeeze: 0.6 });
      TweenManager.get<Node>(node)
        .wait(i * ENTRANCE.apart)
        .to({ alpha: 1, squeeze: 1 }, ENTRANCE.grow);
    }
  }

  override touchTapHandler({ target }: Touch): void {
    const buttons = family(this, 'x_problem');
    const button = buttons.find((it) => it === target);
    if (!button || this.isClict) return;
    const answer = buttons.indexOf(button) + 1;
    const isRight = answer === this.correct;
    this.isClict = true;
    Object.assign(this.x_hook, { y: button.edge('y') + 6, visible: true, skin: isRight ? MARK.right : MARK.wrong });
    paintButton(button, isRight ? 'green' : 'red');
    if (isRight) getInstance('AdManager').finishEvent(checkpointKind.quiz, answer);
    else TipsControl.show(T.HUIDACUOWU);
    timer.once(SEE_CHOICE, this, this.cost);
  }

  /**
   * `AdLiuBuView` sets this flag when it opens the panel. Clearing it on removal, and not in the
   * timer's callback, also covers a panel that is removed in another way.
   */
  override removeViewHandler(): void {
    getInstance('AdManager').isClick = false;
  }
}
registerView('AdAnswerPanelUi', AdAnswerPanelUi);
