import { isMember } from '../../../game/guild/hall/membership.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

/** Who has left his guild doesn't come back to a screen of the tournament. */
export abstract class TournamentScreen extends BaseControl {
  override isCanOpen(isTip?: boolean): boolean {
    return super.isCanOpen(isTip) && isMember();
  }
}
