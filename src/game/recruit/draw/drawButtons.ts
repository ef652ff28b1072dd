import { time } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { type CostNodes, showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { type DrawName, isDue, ONE, paymentFor, TEN } from './prices.ts';

interface DrawButtons {
  onePrice: CostNodes;
  tenPrice: CostNodes;
  x_redImg1: Node;
  x_timeBox: Node;
  x_timeLab: Label;
}

interface Free {
  isThere: boolean;
  /** When the next free draw comes, in ms. */
  next: number;
}

/** The prices above a screen's two buttons, and the time to the next free draw where there is one. */
export function showPrices(nodes: DrawButtons, draw: DrawName, free: Free | undefined, onFree: () => void): void {
  const { isThere: isFree, next } = free ?? { isThere: false, next: 0 };
  showCost(nodes.onePrice, paymentFor(draw, ONE, isFree).cost, { held: true });
  showCost(nodes.tenPrice, paymentFor(draw, TEN, isFree).cost, { held: true });
  nodes.x_redImg1.visible = isFree;
  nodes.x_timeBox.visible = !isFree && !isDue(next);
  countdown(nodes.x_timeLab, next, { format: time, onEnd: onFree });
}
