/** What the passes share whose rows are reached by points: the daily, the throne and the staged-trial pass. */
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { countdown } from '../../common/countdown.ts';
import type { Pass, PassRow } from '../../common/pass.ts';
import { fillBar } from '../../task/progressBar.ts';

/** The nodes of a `pointsOffer`. */
export interface TrackNodes {
  x_lab1: Label;
  x_bar: Node;
  x_barLab: Label;
  x_timeLab: Label;
  x_lab2: Label;
  x_btn2: Button;
}

const FULL_BAR = 240;

interface Track<Row extends PassRow> {
  readonly pass: Pass<Row>;
  readonly points: PointsShop;
  getOverTime(): number;
  jiFenView(): void;
}

/** Draws how far the player is on the way to the next row. */
export function showPointsTrack<Row extends PassRow>(nodes: TrackNodes, track: Track<Row>, caption: string): void {
  const { rules, isKnown } = track.pass;
  const next = rules.rows().find((row) => !track.pass.isReached(row)) ?? rules.rows().at(-1);
  const [have, need] = [rules.progress(), next ? rules.threshold(next) : 0];
  nodes.x_lab1.text = caption;
  nodes.x_barLab.text = isKnown ? `${have}/${need}` : '';
  fillBar(nodes.x_bar, FULL_BAR, have, need);
  nodes.x_timeLab.text = T.SHENGYUSHIJIAN;
  if (isKnown) countdown(nodes.x_lab2, () => track.getOverTime() - TimeUtil.now(), { ended: T.huodongyijieshu });
  nodes.x_btn2.label = T.GOUMAIJIFEN;
  nodes.x_btn2.visible = isKnown && track.points.isOpen;
  onTap(nodes.x_btn2, () => track.jiFenView());
}

/** The amount of a type of things in an award; the last element of the type counts. */
export const amountIn = (award: string, type: number): number =>
  ParseData(award).findLast((element) => element[1] === type)?.[2] ?? 0;

/** Sells points for things. Ours: two settings name what one purchase brings, and what it costs. */
export class PointsShop {
  readonly #award: string;
  readonly #price: string;

  constructor(award: string, price: string) {
    this.#award = award;
    this.#price = price;
  }
  get #amount(): number {
    return ParseData(textSetting(this.#award))[0]?.[2] ?? 0;
  }
  /** Servers without the settings sell none. */
  get isOpen(): boolean {
    return this.#amount > 0 && this.unitPrice > 0;
  }
  get unitPrice(): number {
    return ParseData(textSetting(this.#price))[0]?.[2] ?? 0;
  }
  /** The points that a sum of the currency buys. */
  pointsFor(sum: number): number {
    return this.unitPrice ? Math.floor(sum / this.unitPrice) * this.#amount : 0;
  }

  /** Lets the player choose how many points he buys, up to what the last row takes. */
  offer<Row extends PassRow>({ rules }: Pass<Row>, buy: (count: number) => void): void {
    const last = rules.rows().at(-1);
    const missing = last ? rules.threshold(last) - rules.progress() : 0;
    if (!this.isOpen || missing <= 0) {
      TipsControl.show(T.PASS_ALL_REACHED);
      return;
    }
    const most = Math.ceil(missing / this.#amount);
    const limitLab = fillIn(T.PASS_POINTS_LEFT, [missing]);
    const purchase = { prop: textSetting(this.#award), costProp: textSetting(this.#price), limitNum: most, limitLab };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', { ...purchase, fun: buy }));
  }
}
