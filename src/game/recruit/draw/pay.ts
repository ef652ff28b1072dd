/** What happens between a tap on a draw button and its request. */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { atThisPrice, canPay } from '../../common/cost.ts';
import { type Batch, type DrawName, holdsTickets, type Means, paymentFor, ticketsFor } from './prices.ts';

const TIP_TOO_FEW = 27;

interface Purchase {
  draw: DrawName;
  batch: Batch;
  isFree(): boolean;
  /** While its `loginTip` is true, the player is asked before ingots are spent. */
  payer?: { loginTip: boolean };
  /** Tests a price in ingots, and tells the player what is wrong. */
  mayPay?(cost: string): boolean;
}

function hasIngots(cost: string): boolean {
  if (canPay(cost)) return true;
  TipsControl.showById(TIP_TOO_FEW);
  new PropParsingTools(cost).addTip();
  return false;
}

/** Whether the player has enough tickets. If not, he is shown where to get them. */
export function checkTickets(tickets: string): boolean {
  if (holdsTickets(tickets)) return true;
  TipsControl.showById(TIP_TOO_FEW);
  new PropParsingTools(tickets).addSource();
  return false;
}

/**
 * Calls `go` once the player can and wants to pay: at once, after a question, or never.
 *
 *     payDraw({ draw, batch, isFree, payer }, (means) => this.request(means));
 */
export function payDraw(
  { draw, batch, isFree, payer, mayPay = hasIngots }: Purchase,
  go: (means: Means) => void,
): void {
  const payment = () => paymentFor(draw, batch, isFree());
  const { means, cost } = payment();
  if (means !== 'ingots') {
    if (means === 'free' || checkTickets(cost)) go(means);
    return;
  }
  const yes = atThisPrice(
    () => payment().cost,
    () => {
      if (payment().means === 'free') go('free');
      else if (mayPay(cost)) go(means);
    },
  );
  if (!payer?.loginTip) {
    yes();
    return;
  }
  const dontAskAgain = {
    get: () => !payer.loginTip,
    set(isOn: boolean): void {
      payer.loginTip = !isOn;
    },
  };
  const tickets = ticketsFor(draw, batch);
  getInstance('ViewControl').addSmallPanel(makeView('RecruitBuy', { cost, tickets, yes, dontAskAgain }));
}

/** The points that a draw takes, and the VIP level that it needs. */
export interface PointsPrice {
  points: number;
  vip: number;
}

/** Why the player can't draw for points; empty when he can. */
export function pointsHindrance(held: number, { points, vip }: PointsPrice): string {
  if (getInstance('UserDataModel').vip < vip) return fillIn(T.RECRUIT_POINTS_VIP, [vip]);
  return held < points ? T.RECRUIT_POINTS_SHORT : '';
}
export function checkPoints(held: number, price: PointsPrice): boolean {
  const hindrance = pointsHindrance(held, price);
  if (hindrance) TipsControl.show(hindrance);
  return !hindrance;
}
