import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';

/**
 * What the login tells of the awards of the first ten days. The schema has no table of them and no command to claim
 * one, so there is no screen, and the activity `SHITIANDENGLU` isn't offered.
 */
export class TenDayLoginService {
  readonly #state = playerData(() => ({ claimed: '', isFrist: true }));

  init(claimed: string): void {
    this.#state.claimed = claimed;
  }
  /** True until the checkpoint has come after the login. */
  get isFrist(): boolean {
    return this.#state.isFrist;
  }
  set isFrist(isFrist: boolean) {
    this.#state.isFrist = isFrist;
  }
}
register('TenDayLoginService', TenDayLoginService);
