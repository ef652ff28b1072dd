import { TweenManager } from '../../../core/TweenManager.ts';
import { HBox } from '../../../engine/Box.ts';
import { Label } from '../../../engine/Label.ts';
import { Node } from '../../../engine/Node.ts';

const WIDTH = 720;
/** The y of the first lane, below the top bar. */
const TOP = 60;
const LANES = Array.from({ length: 11 }, (_, i) => 60 + 30 * i);
const FONT = 20;
const GAP = 20;
const PASSES_IN = 5000;

const words = (text: string, color: string): Label =>
  Object.assign(new Label(), { text, color, fontSize: FONT, bold: true, stroke: 2, strokeColor: '#000000' });

/** Lets chat lines run once across a view, from right to left. They end when the view closes or another covers it. */
export class Bullets {
  readonly #host: Node;
  /** As large as the view, so that lines are cut off at its edges in a wide window. */
  readonly #layer = new Node();
  /** The width of the last line in each lane, behind which the next one starts. */
  readonly #last = new Map<number, number>();

  constructor(host: Node) {
    this.#host = host;
    Object.assign(this.#layer, { left: 0, right: 0, top: 0, bottom: 0, clipped: true, mouseEnabled: false });
    host.on('leave', () => this.#last.clear());
  }

  add(text: string, name: string, lane = LANES[Math.floor(Math.random() * LANES.length)]!): HBox {
    const last = this.#last.get(lane);
    const width = (text.length + name.length) * FONT + GAP;
    const row = new HBox();
    row.addChild(words(`${name}:`, '#fff000'));
    row.addChild(words(text, '#ffffff'));
    row.pos(last === undefined ? WIDTH + 1 : last + WIDTH + 1 + GAP, TOP + lane);
    this.#last.set(lane, width);
    // Added anew each time, so that the lines run above all that the view has added meanwhile.
    this.#host.addChild(this.#layer).addChild(row);
    TweenManager.get(row)
      .to({ x: -width }, PASSES_IN)
      .call(() => row.destroy());
    row.on('leave', () => row.destroy());
    return row;
  }
}
