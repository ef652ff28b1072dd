import { ObjectPool } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Button } from '../../engine/Button.ts';
import type { Node } from '../../engine/Node.ts';
import { Sound } from '../../ui/Sound.ts';
import { celebrate } from '../../ui/tools/celebrate.ts';
import { pauseGuide } from '../../ui/tools/guide.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import { type DB, DBCMD, DBManager } from '../../ui/widgets/DB.ts';
import { numStyle, PropParsingTools } from '../bag/items/PropParsingTools.ts';
import type { AwardStrip } from './AwardStrip.ts';
import { type CostNodes, costsIngots, showCost } from './cost.ts';
import { followHoldings } from './followHoldings.ts';
import type { SceneWith } from './scenesWith.ts';

interface ResultNodes {
  effect: Node;
  /** Holds all that shows after the effect. */
  sheet: Node;
  light: Node;
  list: AwardStrip;
  extraBox: Node;
  extra: AwardStrip;
  again: Button;
  ok: Button;
  skip: Node;
}

export interface Drawn {
  /** What was drawn. The reply has credited it already. */
  award: string;
  /** An award that comes with the draw, beside what was drawn. */
  extra?: string | undefined;
  /** A skeleton that plays once before the things show. */
  effect?: string | undefined;
  againWords: string;
  /** What the same draw costs now; empty when it is free. */
  cost(): string;
  /** How often the cost is paid; once when left out. */
  times?: number;
  again(): void;
  /** There is no further draw. */
  isLast?: boolean;
  /** May give one of the things a tag, before they show. */
  mark?(thing: PropParsingTools): void;
  /** Called when the things have come into sight. */
  revealed?(): void;
}

const POP = { stepMs: 50, growMs: 140, settleMs: 80, beyond: 1.2 } as const;
const [ALL, AS_OWNED] = [-1, 1];

/**
 * Shows what a draw has brought and offers to draw again, on any scene that is made with `drawResult`. It only shows:
 * the reply has credited the award.
 *
 *     this.show({ award, effect, againWords, cost, again, revealed }); // in `initData`, and for each further draw
 */
export class DrawResult<Data> extends BaseSmallPanel<Data> {
  declare readonly result: ResultNodes;
  declare readonly price: CostNodes & { box: Node };
  #drawn: Drawn | undefined;
  #effect: DB | undefined;

  constructor(scene: SceneWith<{ result: ResultNodes; price: CostNodes & { box: Node } }>, data: Data) {
    super(scene, data, { isPlay: false, isBackImg: false });
    this.result.ok.on('tap', () => this.cost());
    this.result.again.on('tap', () => this.#drawn?.again());
    this.result.skip.on('tap', this.#reveal, this);
  }

  /** Shows a draw. Call it for each further one, too, while the pop-up stays open. */
  protected show(drawn: Drawn): void {
    const isFirst = !this.#drawn;
    this.#drawn = drawn;
    if (isFirst) followHoldings(this, () => this.#showPrice());
    this.#endEffect();
    if (drawn.effect) this.#play(drawn.effect);
    else this.#reveal();
  }
  override removeViewHandler(): void {
    this.#endEffect();
  }

  #play(skeleton: string): void {
    pauseGuide(true);
    this.result.sheet.visible = false;
    this.result.skip.visible = true;
    this.#effect = this.result.effect.addChild(DBManager.createDragonByName(skeleton));
    this.#effect.setCompleteHandler(this.#reveal, this);
    this.#effect.play(DBCMD.STAND, false);
  }
  #endEffect(): void {
    if (!this.#effect) return;
    ObjectPool.push(this.#effect);
    this.#effect = undefined;
    pauseGuide(false);
  }

  #reveal(): void {
    const drawn = this.#drawn;
    if (!drawn) return;
    const { sheet, skip, again, ok, list, extra, extraBox } = this.result;
    this.#endEffect();
    skip.visible = false;
    sheet.visible = true;
    again.label = drawn.againWords;
    this.#showPrice();
    again.visible = this.price.box.visible = !drawn.isLast;
    if (drawn.isLast) ok.centerX = 0;
    extraBox.visible = Boolean(drawn.extra);
    extra.show(drawn.extra, { merge: true });
    const things = PropParsingTools.PropParsingNotGroup(drawn.award, numStyle.amount, 0, 1, 0, ALL, AS_OWNED);
    for (const thing of things) drawn.mark?.(thing);
    list.showRecords(things);
    list.centerY = Math.max(0, list.height - list.iconsHeight) / 2;
    this.#celebrate();
    drawn.revealed?.();
  }
  #showPrice(): void {
    if (!this.#drawn) return;
    const cost = this.#drawn.cost();
    showCost(this.price, cost, { held: true, times: this.#drawn.times ?? 1 });
    this.result.again.tapSeries = costsIngots(cost) ? undefined : 'again';
  }
  #celebrate(): void {
    const { light, list } = this.result;
    Sound.playEffect(Sound.GET_AWARD);
    for (const [i, icon] of list.icons.entries()) {
      TweenManager.removeByTarget(icon);
      icon.squeeze = 0;
      TweenManager.get<Node>(icon)
        .wait(i * POP.stepMs)
        .to({ squeeze: POP.beyond }, POP.growMs)
        .to({ squeeze: 1 }, POP.settleMs);
    }
    // The light of the first result goes on turning behind the later ones.
    if (light.numChildren === 1) celebrate(light, light.getChildAt(0)!, { x: 0, y: 0 });
  }
}
