/*
 * Keeps the player's relic fragments in one bag and has the server turn them into relics. A list
 * from the server replaces the whole bag, while single changes adjust one stack. Both ways of
 * composing build a text of ids and counts, which one private method sends. Costs and awards are
 * booked when the reply arrives, not when the request goes out.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import type { Replies } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { FragmentBag } from '../common/fragments.ts';
import { ArtifactDebrisInfo } from './ArtifactDebrisInfo.ts';
import { feature, tip } from './tables.ts';

const COMPOSE = 31212;

const isOpen = (isTip: boolean): boolean => getInstance('OpenService').isCanOpen(feature.relics, isTip);

/** The player's fragments of relics. */
export class ArtifactDebrisService {
  readonly #fragments = new FragmentBag((id, num) => new ArtifactDebrisInfo(id, num));

  get debrisArr(): readonly ArtifactDebrisInfo[] {
    return this.#fragments.all;
  }
  getMsgCall({ artifactDebrisMsg }: Replies[1000313]): void {
    this.#fragments.replace(artifactDebrisMsg);
    Message.send(MsgCMD.PACK_UPDATA);
  }
  setDebrisByIdAndNum(id: number, by: number): void {
    this.#fragments.change(id, by);
  }
  getComRed(): boolean {
    return isOpen(false) && this.#fragments.composable.length > 0;
  }

  /**
   * An unknown id counts as zero makes. With 3 makes for id 7, a count of 2 gives "7:2"; a count
   * of 0 or 4 sends nothing and ends in the tip.
   */
  debrisCompound(id: number, count: number): void {
    const makes = this.#fragments.get(id)?.makes ?? 0;
    this.#compose(count > 0 && makes >= count ? `${id}:${count}` : '');
  }
  /** Makes all that can be made. */
  debrisCompoundMany(): void {
    // Stacks 7 with 3 makes and 9 with 1 become "7:3#9:1".
    this.#compose(this.#fragments.composable.map(({ id, makes }) => `${id}:${makes}`).join('#'));
  }
  #compose(debris: string): void {
    // Tested first, so that a closed feature never leads to the tip about too few fragments.
    if (!isOpen(true)) return;
    if (debris) SocketControl.send(COMPOSE, { debris }, this.compoundCall, this);
    else TipsControl.showById(tip.tooFewFragments);
  }
  compoundCall({ cost, award }: Replies[typeof COMPOSE]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ARTIFACT_COMPOUND);
    MaterilDataManager.add(award, USEIngotMsg.ARTIFACT_COMPOUND);
    Message.send(MsgCMD.PACK_UPDATA);
  }
}
register('ArtifactDebrisService', ArtifactDebrisService);
