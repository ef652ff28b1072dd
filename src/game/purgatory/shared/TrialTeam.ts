import { playerData } from '../../../core/playerData.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { borrowedSlot, type Loan } from '../../lineup/modes/trials.ts';
import { orMainTalismans, seatsOf, UNSAVED } from '../../lineup/record.ts';

/** The saved line-up of a trial, in which one hero may be a friend's. */
export class TrialTeam {
  readonly #loanOf: () => Loan | undefined;
  readonly #state = playerData(() => ({
    deployModel: undefined as DeployInfo | undefined,
    /** "position:heroId" of the friend's hero in it. */
    battleArray: '',
  }));

  constructor(loanOf: () => Loan | undefined) {
    this.#loanOf = loanOf;
  }

  /** From the server, which leaves out what is empty. Beside a line-up that means that no friend's hero stands in it. */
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
  /** With the talismans and the machine of the main line-up, unless it has its own. */
  savedRecord(): DeployInfo {
    return orMainTalismans({ ...UNSAVED, ...this.#state.deployModel });
  }

  /** The player's own heroes in it. */
  ownIds(): number[] {
    const borrowed = borrowedSlot(this.#state.battleArray);
    return this.#seats()
      .filter(([slot]) => slot !== borrowed)
      .map(([, heroId]) => heroId);
  }
  /** Everybody who will fight. */
  heroIds(): number[] {
    const borrowed = borrowedSlot(this.#state.battleArray);
    const loan = this.#seats().some(([slot]) => slot === borrowed) ? this.#loanOf() : undefined;
    return loan ? [...this.ownIds(), loan.hero.heroId] : this.ownIds();
  }
  #seats() {
    return seatsOf(this.#state.deployModel ?? {});
  }
}
