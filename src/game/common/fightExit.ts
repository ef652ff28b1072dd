import { playerData } from '../../core/playerData.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';

/** Taps in the first seconds were meant for what stood there before. */
const GUARD_MS = 3000;
/** Strong teams win a fight of a run in less: the button of the next one was there already. */
const SAME_RUN_MS = 10_000;

/** When the last button appeared, and the first one of its run; and when the next fight swept the question away. */
const shown = playerData(() => ({ at: 0, first: 0, sweptAt: 0 }));

/** A new run begins: neither a question from the one before nor its seconds count. */
export const forgetExit = (): void => void Object.assign(shown, { at: 0, first: 0, sweptAt: 0 });

/**
 * Lets the player leave a run of fights, where the battle screen has no way back: for the `fightExit` of the overlay that
 * the fight type's row names. He is asked first; when the next fight begins before he has answered, he is asked again.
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
