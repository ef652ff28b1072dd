import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import { timer } from '../../../engine/timer.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { titleOf } from './parts.ts';

/** Seconds for which the result of a fight in the background stays. */
export const closingSeconds = (): number => getInstance('GameConfigControl').getValToNum('fight_cut_popup');

/** Counts seconds down while the pop-up is open, and then calls `end`. The returned function stops the count. */
export function countSeconds(
  popUp: BaseSmallPanel,
  seconds: number,
  show: (left: number) => void,
  end: () => void,
): () => void {
  let left = seconds;
  const count = () => {
    if (--left > 0) showLeft();
    else end();
  };
  const showLeft = () => {
    show(left);
    timer.once(1000, popUp, count);
  };
  showLeft();
  return () => timer.clear(popUp, count);
}

export const showClosing = (label: Label) => (left: number) => {
  label.text = `${left}${T.WIN_TXT}`;
};

/** The result of a fight that ran in the background names its mode, and closes by itself. */
export function closeByItself(popUp: BaseSmallPanel, fightType: number, title: Label, countdown: Label): void {
  title.text = titleOf(fightType);
  countSeconds(popUp, closingSeconds(), showClosing(countdown), () => popUp.cost());
}

/**
 * Called when a result has closed. The next fight of its type must not start in the background because this one ran
 * there. If it has already begun there, it stays.
 */
export function endBackground(fightType: number): void {
  const service = getInstance('FightControl').getFightService(fightType);
  if (!service.isFighting) service.isQieChu = false;
}
