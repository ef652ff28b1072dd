/*
 * Offers the spoils of a match, draws other heroes for free or at a cost, and takes one hero into
 * the run. The offer, the number of draws and the run's heroes are kept by `TXBWService` for each
 * activity; this class reads them with `stateOf` and writes them with `change`. Both replies
 * update that state first and then send the same message, so that listeners find the new offer.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { Redeal } from '../../../game/common/Redeal.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { type HeroPool, poolsOf } from './Draft.ts';
import { DraftedHero } from './heroes.ts';
import { relay } from './settings.ts';

const SELECTBOOTY = 33561;
const TAKE = 33573;
const TIP_SHORT = 21;
const costType = { free: 1, paid: 2 } as const;

const service = () => getInstance2('TXBWService');

/** The spoils of a match: heroes, of whom the player may take one into his run, until the next match begins. */
export class Booty {
  readonly redeal = new Redeal(SELECTBOOTY, (gaveUp) => service().askAnew(gaveUp));

  offer(activityNum: number): HeroPool[] {
    // Empty pools are left out, so an empty list means that there is nothing to take. An unknown
    // activity gives an empty list too.
    return poolsOf(service().stateOf(activityNum)?.randomHeroMap ?? []).filter(({ heroes }) => heroes.length > 0);
  }
  open(activityNum: number): void {
    if (this.offer(activityNum).length)
      getInstance('ViewControl').addSmallPanel(makeView('TXBWSelectPanel', activityNum));
  }

  /** The cost of drawing other heroes; "" while that is free. */
  refreshCost(activityNum: number): string {
    // If `relay.heroNum` were 2, the draws at counts 0 and 1 would be free and the next would cost
    // `heroCost`. A settled match sets the count back to 0.
    return (service().stateOf(activityNum)?.refreshNum ?? 0) < relay.heroNum ? '' : relay.heroCost;
  }
  rushBooty(activityNum: number): void {
    if (!this.redeal.mayRefresh()) return;
    const cost = this.refreshCost(activityNum);
    if (cost && !checkCost(cost, { tip: TIP_SHORT })) return;
    const fields = { activityNum, costType: cost ? costType.paid : costType.free };
    SocketControl.send(SELECTBOOTY, fields, this.rushBootyCall, this, this.redeal.failed);
  }
  rushBootyCall(
    { refreshNum, cost, randomHeroMap }: Replies[typeof SELECTBOOTY],
    { activityNum }: Requests[typeof SELECTBOOTY],
  ): void {
    this.redeal.told();
    const known = service().stateOf(activityNum)?.refreshNum ?? 0;
    // Paid only now, and by the cost in the reply, not the one checked before sending.
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.TXBWRUSHBOOTYSUB);
    // Without a count in the reply, the known one goes up by one: 2 becomes 3.
    service().change(activityNum, { randomHeroMap, refreshNum: refreshNum || known + 1 });
    Message.send(MsgCMD.TXBWRUSHBOOTYSUCCESS);
  }

  take(activityNum: number, heroId: number): void {
    if (this.offer(activityNum).some(({ heroes }) => heroes.some((hero) => hero.heroId === heroId)))
      SocketControl.send(TAKE, { activityNum, heroId }, this.takeCall, this);
  }
  takeCall({ heroIdList }: Replies[typeof TAKE], { activityNum, heroId }: Requests[typeof TAKE]): void {
    // Emptying the map ends the choice: `open` and a second `take` then find no heroes and do
    // nothing.
    service().change(activityNum, { heroIdList, randomHeroMap: [] });
    TipsControl.show(fillIn(T.TXBW_BOOTY_JOINED, [DraftedHero.of(heroId)?.getName()]));
    Message.send(MsgCMD.TXBWRUSHBOOTYSUCCESS);
  }
}
