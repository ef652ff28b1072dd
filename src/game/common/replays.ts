/** Replays of recorded fights: how one ends, and several in a row. */
import { playerData } from '../../core/playerData.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import type { FightType } from '../battle/fightTypes.ts';
import type { FightRecord } from '../battle/sides.ts';
import { campName } from './campName.ts';
import { isWatching, showVerdict } from './verdict.ts';

export interface Winner {
  userId: number;
  name: string;
}

const fightOf = (fightType: number) => getInstance('FightControl').getFightService(fightType);

/** Who has won the last replay of a fight type, as it was played. */
function winnerOfReplay(fightType: number): Winner {
  const replay = fightOf(fightType);
  const camp = replay.isWin() ? 0 : 1;
  return { userId: replay.heroManager.getUserByCamp(camp).userId, name: campName(replay.heroManager, camp) };
}

/**
 * For the row of a replay's fight type. A player who took part sees his victory or defeat, an onlooker only who has
 * won. `winnerOf` names the winner if the record knows better than the replay as it was played; nobody: a draw.
 */
export const replayResult = (
  winnerOf: (fightType: number) => Winner | undefined = winnerOfReplay,
): Pick<FightType, 'openResult' | 'resultLines'> => ({
  openResult(outcome) {
    const { fightType, isQieChu } = outcome;
    const { user_id: ownId } = getInstance('UserDataModel');
    const winner = winnerOf(fightType);
    const tookPart = ([0, 1] as const).some(
      (camp) => fightOf(fightType).heroManager.getUserByCamp(camp).userId === ownId,
    );
    if (winner && tookPart) return showVerdict({ ...outcome, isWin: winner.userId === ownId, data: undefined });
    const popUp = makeView('ReplayEndUi', { fightType, isQieChu, winnerId: winner?.userId ?? 0 });
    getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
    return true;
  },
  resultLines({ fightType }) {
    const winner = winnerOf(fightType);
    return [winner ? fillIn(T.REPLAY_WINNER, [winner.name]) : T.REPLAY_DRAW];
  },
});

interface ReplayOptions<Sign> {
  fightType: number;
  /** Asks for a recorded fight. The reply calls `play`, also when it has none, and so does a refusal. */
  load(sign: Sign): void;
}

/**
 * The recorded fights of a report, one after another until one is missing. The row of the fight type says
 * `report: () => replays().next()`; the result then shows once, after the last.
 */
export class ReplaySeries<Sign extends string | number = string> {
  readonly #options: ReplayOptions<Sign>;
  readonly #state = playerData(() => ({ left: [] as Sign[], hasBegun: false }));

  constructor(options: ReplayOptions<Sign>) {
    this.#options = options;
  }

  /** Starts a series. If the player has left the last one while it ran, that ends without a result. */
  start(signs: readonly Sign[]): void {
    const { fightType } = this.#options;
    this.#state.left = [];
    if (!isWatching(fightType)) fightOf(fightType).jumpOver();
    if (fightOf(fightType).isFighting) {
      getInstance('FightControl').openFight(fightType);
      return;
    }
    Object.assign(this.#state, { left: [...signs], hasBegun: false });
    this.next();
  }

  next(): void {
    const { left, hasBegun } = this.#state;
    const sign = left.shift();
    // A player who has left the replay doesn't want to see the other fights.
    if (sign && (!hasBegun || isWatching(this.#options.fightType))) this.#options.load(sign);
    else this.#end();
  }

  play(record: FightRecord | undefined): void {
    const { fightType } = this.#options;
    const hasLeft = this.#state.hasBegun && !isWatching(fightType);
    if (!record || hasLeft) {
      this.#end();
      return;
    }
    this.#state.hasBegun = true;
    getInstance('FightControl').playback(record, fightType);
  }

  #end(): void {
    const { fightType } = this.#options;
    this.#state.left = [];
    if (!this.#state.hasBegun) return;
    this.#state.hasBegun = false;
    if (isWatching(fightType)) getInstance('FightControl').openWin(fightType);
    else fightOf(fightType).isQieChu = false;
  }
}
