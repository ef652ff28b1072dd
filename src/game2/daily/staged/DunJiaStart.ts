/*
 * Lets a player pick a difficulty for the staged trial, showing beside each one the power it asks
 * for and the pooled awards of its levels. A tap goes through `#choose` to the trial's service,
 * either at once or after a question has been answered with yes. The entries left are drawn on
 * opening and again on a message; the other labels are filled once. The view and its control are
 * registered by name, and the control names the view that it opens.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { ask } from '../../../game/common/Question.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { stagedTrial } from './DunJiaService.ts';

const DIFFICULTIES = [1, 2, 3] as const;

/** The awards of all levels of a difficulty. */
const awardsOf = (difficulty: number): string =>
  Table.findArrByObj('qimenConfig', { difficulty })
    .map(({ award }) => award)
    .filter((award) => award.includes(':'))
    .join('#');

/** The choice of a difficulty, once a day. */
export class DunJiaStart extends sceneView('DunJia/DunJiaStart') {
  /** Ours: the setting with the power that each difficulty needs. */
  readonly #powers = ParseData1(textSetting('qimen_show_power'));

  override init(): void {
    for (const difficulty of DIFFICULTIES) {
      // The power labels have even numbers, while the settings count from 0: difficulty 3 fills
      // `x_powerLab6` from `#powers[2]`.
      this[`x_powerLab${(2 * difficulty) as 2 | 4 | 6}`].text = digitalConversion(this.#powers[difficulty - 1]);
      this[`x_list${difficulty}`].show(awardsOf(difficulty), { merge: true });
    }
    this.x_txLab1.text = `${T.QIMEN_ENTRIES}：`;
    this.#showEntries();
  }
  #showEntries(): void {
    this.x_txLab2.text = String(stagedTrial().entriesLeft);
    paintEnough(this.x_txLab2, stagedTrial().entriesLeft > 0);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.QINMENDUNJIA_RED);
  }
  /**
   * Needs no look at the event, as `addViewHandler` listens for a single one.
   */
  override recvMsg(): void {
    this.#showEntries();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tipBtn) showRules(T.QIMEN_RULES);
    // Undefined for a tap on anything else. Difficulties start at 1, so a found one is always
    // truthy.
    const chosen = DIFFICULTIES.find((it) => target === this[`x_initBtn${it}`]);
    if (chosen) this.#choose(chosen);
  }
  /** Chooses a difficulty for the day. A player who is too weak for it is asked first, unless it is the easiest one. */
  #choose(difficulty: number): void {
    const yes = () => stagedTrial().chooseDifficulty(difficulty);
    // A missing setting counts as 0. Power equal to the setting is enough to skip the question.
    const power = this.#powers[difficulty - 1] ?? 0;
    if (difficulty === 1 || getInstance('PowerUtil').getPlayerPower() >= power) yes();
    else ask({ text: fillIn(T.QIMEN_TOO_HARD, [digitalConversion(power), T.QIMEN_DIFFICULTY[difficulty]!]), yes });
  }
}
registerView('DunJiaStart', DunJiaStart);

export class DunJiaStartControl extends BaseControl<DunJiaStart> {
  constructor() {
    super('DunJiaStart', 29);
  }
}
register('DunJiaStartControl', DunJiaStartControl);
