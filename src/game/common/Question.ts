import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import type { RichText } from '../../engine/RichText.ts';
import { escapeMarkup } from '../../engine/text/markup.ts';
import { spaced } from '../../engine/text/spaced.ts';
import { lowerPlate } from '../../ui/tools/cutOut.ts';
import { BaseSmallPanel, type PanelOptions } from '../../ui/views/BaseSmallPanel.ts';
import type { SceneWith } from './scenesWith.ts';

interface QuestionNodes {
  title: Label;
  room: Node;
  words: RichText;
  yes: Button;
  no: Button;
  tickBox?: Node;
  tick?: Node;
  tickWords?: Label;
}

/** Where a feature keeps that the player doesn't want to be asked again. */
export interface Switch {
  get(): boolean;
  set(isOn: boolean): void;
}

export interface Asking {
  /** Plain words, or several colours: `{ markup: Tools.getHtmlText(…) }`. */
  text: string | { markup: string };
  title?: string;
  /** Runs once the pop-up is gone, so it may ask the next question. */
  yes?: (() => void) | undefined;
  /** Runs after the other button has closed the pop-up. Leave it out where that only means "cancel". */
  no?: () => void;
  /** Runs however the pop-up closes; after `yes`. */
  closed?: (() => void) | undefined;
  /** Runs before `closed` when a battle or a window has swept the pop-up away before the player has answered. */
  swept?: (() => void) | undefined;
  yesWords?: string;
  noWords?: string;
  /** For scenes with a box to tick. A tick counts at once, also when the answer is no. */
  dontAskAgain?: Switch;
}

/**
 * Asks for yes or no, on any scene that is made with `question`.
 *
 *     export class DayCopyTip extends Question {
 *       constructor({ text, yes }: Asking) {
 *         super('DayCopy/DayCopyTip', { text, yes, dontAskAgain: notToday });
 *       }
 *     }
 */
export class Question extends BaseSmallPanel {
  declare readonly question: QuestionNodes;
  readonly #asking: Asking;
  #isAgreed = false;
  #isAnswered = false;

  constructor(scene: SceneWith<{ question: QuestionNodes }>, asking: Asking, options?: PanelOptions) {
    super(scene, undefined, options);
    this.#asking = asking;
    const { title, yes, no } = this.question;
    title.text = spaced(asking.title ?? T.TISHI);
    yes.label = asking.yesWords ?? T.QUEDING;
    no.label = asking.noWords ?? T.QVXIAO;
    yes.on('tap', this.#agree, this);
    no.on('tap', () => {
      this.cost();
      asking.no?.();
    });
    this.#showWords(asking.text);
    if (asking.dontAskAgain) this.#showSwitch(asking.dontAskAgain);
  }

  override cost(): void {
    this.#isAnswered = true;
    super.cost();
  }
  override removeViewHandler(): void {
    if (!this.#isAnswered) this.#asking.swept?.();
    if (!this.#isAgreed) this.#asking.closed?.();
  }

  #agree(): void {
    if (this.#isAgreed) return;
    this.#isAgreed = true;
    this.cost();
    this.#asking.yes?.();
    this.#asking.closed?.();
  }
  #showWords(text: Asking['text']): void {
    const { words, room } = this.question;
    words.markup = typeof text === 'string' ? escapeMarkup(text).replaceAll('\n', '<br/>') : text.markup;
    lowerPlate(this, room, Math.min(0, room.height - words.textHeight));
  }
  #showSwitch(flag: Switch): void {
    const { tickBox, tick, tickWords } = this.question;
    if (!tickBox || !tick || !tickWords) throw new Error(`${this.scenePath} has no box to tick`);
    tickWords.text = T.DONT_ASK_AGAIN;
    tick.visible = flag.get();
    tickBox.on('tap', () => {
      flag.set(!flag.get());
      tick.visible = flag.get();
    });
  }
}

/**
 * Asks the player. Once he has ticked "don't ask again", the answer is yes at once.
 *
 *     ask({ text: T.LEAVE_GUILD, yes: () => hall().leave() });
 */
export function ask(asking: Asking): void {
  if (asking.dontAskAgain?.get()) {
    asking.yes?.();
    asking.closed?.();
    return;
  }
  const scene = asking.dontAskAgain ? 'DayCopy/DayCopyTip' : 'Bounty/BountyTip';
  getInstance('ViewControl').addSmallPanel(new Question(scene, asking));
}
