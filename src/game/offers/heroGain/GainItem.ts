import { HeroGainBaseItemBaseItem } from '../../../ui/cells.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';

/** An award for a count, in activities that share the page of the hero-gain activity. */
export interface GainClaim extends Claim {
  id: number;
  /** The award belongs to a round that isn't open yet. */
  isLocked?: boolean;
}

export class GainItem extends HeroGainBaseItemBaseItem<GainClaim> {
  override dataChange(claim: GainClaim): void {
    const { isLocked = false } = claim;
    showClaim(this.claim, claim);
    if (isLocked) this.claim.button.visible = false;
    this.x_lockImg.visible = isLocked;
    this.x_lockLab.visible = isLocked;
  }
}
