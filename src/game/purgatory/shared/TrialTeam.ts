import { playerData } from '../../../core/playerData.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { borrowedSlot, type Loan } from '../../lineup/modes/trials.ts';
import { orMainTalismans, seatsOf, UNSAVED } from '../../lineup/record.ts';

/** The saved line-up of a trial, in which one hero may be a friend's. */
export class TrialTeam {
  readonly #loanOf: () => Loan | undefined;
  readonly #state = playerData(() => ({
    deployModel: undefined as DeployInfo | undefined,
    /** The friend's hero in the line-up, as "position:heroId". */
    battleArray: '',
  }));

  constructor(loanOf: () => Loan | undefined) {
    this.#loanOf = loanOf;
  }

  /** Takes the server's state. An empty `battleArray` beside a line-up means that it has no friend's hero. */
  take({ deployModel, battleArray }: { deployModel?: DeployInfo | undefined; battleArray: string }): void {
    if (deployModel || battleArray) this.#state.battleArray = battleArray;
    this.#state.deployModel = deployModel ?? this.#state.deployModel;
  }
  setDefenseMsg(record: DeployInfo): void {
    this.#state.deployModel = record;
  }
  setJieYongMsg(battleArray: string): void {
    this.#state.battleArray = battleArray;
  }

  get isSaved(): boolean {
    return this.#state.deployModel !== undefined;
  }
  get battleArray(): string {
    return this.#state.battleArray;
  }
  /** The saved line-up. Without talismans or a machine of its own, it has those of the main line-up. */
  savedRecord(): DeployInfo {
    return orMainTalismans({ ...UNSAVED, ...this.#state.deployModel });
  }

  /** The player's own heroes in the line-up. */
  ownIds(): number[] {
    const borrowed = borrowedSlot(this.#state.battleArray);
    return this.#seats()
      .filter(([slot]) => slot !== borrowed)
      .map(([, heroId]) => heroId);
  }
  /** All heroes in the line-up, including a friend's. */
  heroIds(): number[] {
    const borrowed = borrowedSlot(this.#state.battleArray);
    const loan = this.#seats().some(([slot]) => slot === borrowed) ? this.#loanOf() : undefined;
    return loan ? [...this.ownIds(), loan.hero.heroId] : this.ownIds();
  }
  #seats() {
    return seatsOf(this.#state.deployModel ?? {});
  }
}
