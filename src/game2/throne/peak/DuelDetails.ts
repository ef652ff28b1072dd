import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { readDuel } from '../../../game/lineup/shownTeams.ts';
import type { Replies } from '../../../schema/types.ts';
import type { DuelDetail } from '../bets/DuelDetail.ts';

const DETAIL = 33828;

/** The fights of any duel of the throne peak: the player's own, one that he bets on, or one of the bracket. */
export class DuelDetails {
  readonly #state = playerData(() => ({ last: undefined as DuelDetail | undefined }));

  /** Asks for the duel of two players and shows it. Does nothing while one of them isn't known yet. */
  ask(one: number | undefined, other: number | undefined): void {
    if (one && other) SocketControl.send(DETAIL, { target1: one, target2: other }, this.#arrived, this);
  }
  #arrived(reply: Replies[typeof DETAIL]): void {
    const { leftUser: left, rightUser: right } = reply;
    const replay = (fight: number) =>
      getInstance2('ThronePeakService').playFight(left?.userId ?? 0, right?.userId ?? 0, fight);
    this.#state.last = { left, right, fights: readDuel(reply), replay };
    this.show();
  }
  /** Shows the duel that was asked for last. */
  show(): void {
    const { last } = this.#state;
    if (last) getInstance('ViewControl').addSmallPanel(makeView('TPRecordDetailPanel', last));
  }
}
