/*
 * Shows a short text on a blue strip, added straight to the stage. The constructor does all the
 * work: it fits the text, sizes the strip, and sets the timer that destroys the node.
 */
import { Image } from '../../../engine/Image.ts';
import { Label } from '../../../engine/Label.ts';
import { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { stage } from '../../../ui/stage.ts';

const GROUND = { skin: 'PublicImage/img_blue_bottom.png', sizeGrid: '15,10,13,11' } as const;
const SIZE = 20;
const HEIGHT = 36;
const MARGIN = 10;
const LONGEST = 680;
const SHORTEST = 180;
/** Ms for which the text stays. */
const STAYS = 1000;

/** A line of text that stands over everything for a second; `x` is its middle. */
export class BountyTipsView extends Node {
  constructor(txt: string, x: number, y: number) {
    super();
    this.mouseEnabled = false;
    const words = Object.assign(new Label(), { text: txt, fontSize: SIZE, color: '#ffffff', wordWrap: false });
    // A text 1000 wide gets size 13, from 680 / 1000 * 20 rounded down. The strip is measured
    // after this, so it follows the smaller text.
    if (words.width > LONGEST) words.fontSize = Math.floor((LONGEST / words.width) * SIZE);
    const width = Math.max(words.width + 2 * MARGIN, SHORTEST);
    // With `x` 300 and the least width of 180, the left edge is at 210.
    this.pos(x - width / 2, y).size(width, HEIGHT);
    this.addChild(Object.assign(new Image(), GROUND)).size(width, HEIGHT);
    Object.assign(words, { align: 'center', valign: 'middle', x: MARGIN });
    this.addChild(words).size(width - 2 * MARGIN, HEIGHT);
    stage.addChild(this);
    timer.once(STAYS, this, () => this.destroy());
  }
}
