import { isMember } from '../../../game/guild/hall/membership.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

/** Base of the tournament's screens: they open only for members of a guild. */
export abstract class TournamentScreen extends BaseControl {
  override isCanOpen(isTip?: boolean): boolean {
    return super.isCanOpen(isTip) && isMember();
  }
}
