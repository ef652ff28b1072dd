import { playerData } from '../../core/playerData.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';

/** Ms in which a new exit button takes no tap, because that was meant for what stood there before. */
const GUARD_MS = 3000;
/** Exit buttons that follow each other within so many ms are one to the player: strong teams win a fight in less. */
const SAME_RUN_MS = 10_000;

/** When the last exit button appeared, and the first one of the run; and when the next fight closed the question. */
const shown = playerData(() => ({ at: 0, first: 0, sweptAt: 0 }));

/** Call it when a new run begins, so that the last run's button and question don't count for it. */
export const forgetExit = (): void => void Object.assign(shown, { at: 0, first: 0, sweptAt: 0 });

/**
 * Lets the player leave a run of fights, where the battle screen has no way back. The button is a `fightExit` in the
 * overlay that the fight type's row names. If the next fight begins before he has answered the question, he is asked
 * again.
 *
 *     offerExit(this.x_exitBtn, { text: T.LEAVE_TRIAL, leave: () => trial().leave() });
 */
export function offerExit(button: Node, { text, leave }: { text: string; leave(): void }): void {
  const at = TimeUtil.now();
  const first = at - shown.at < SAME_RUN_MS ? shown.first : at;
  const swept = () => {
    shown.sweptAt = TimeUtil.now();
  };
  const ask = () =>
    getInstance('ViewControl').addSmallPanel(
      makeView('CpProfitShowUi', { text, yes: leave, swept, yesWords: T.QUEDING }),
    );
  if (at - shown.sweptAt < SAME_RUN_MS) ask();
  Object.assign(shown, { at, first, sweptAt: 0 });
  onTap(button, () => {
    if (TimeUtil.now() - first >= GUARD_MS) ask();
  });
}
