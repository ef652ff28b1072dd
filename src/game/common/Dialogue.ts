import { TweenManager } from '../../core/TweenManager.ts';
import { loader } from '../../engine/Loader.ts';
import type { Node, TapSeries } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { smallPanel } from '../../ui/views/scenes.ts';

/** What the tables of stories have in common. */
export interface DialogueLine {
  /** The speaker; "": nobody. */
  name: string;
  intro: string;
  /** Paths of portraits; "0": none. */
  leftImage: string;
  rightImage: string;
  /** 1: the portrait shakes. */
  jumpWhether: number;
}

const USUAL_PORTRAIT = 'image/SkillIcon/halfimage202.png';
const MS = { letter: 30, shake: 60, sway: 500, rest: 100, portrait: 1500 } as const;
const SHAKE = -16;
const OPTIONS = { isName: false, isPlay: false, isBackImg: false };

const given = (path: string): string => (path === '0' ? '' : path);

function sway(node: Node, from: Partial<Node>, to: Partial<Node>): void {
  Object.assign(node, from);
  TweenManager.get(node, { loop: true }).to(to, MS.sway).wait(MS.rest).to(from, MS.sway).wait(MS.rest);
}

/**
 * Somebody speaks: the line is typed letter by letter beside his portrait. A story extends this class, calls
 * `prepare()` and `begin(first)`, and says in `cost()` what follows a line: see `HeroMemoryPlotUi`.
 */
export class Dialogue<Data, Line extends DialogueLine> extends smallPanel('PlotGuide/PlotGuide', OPTIONS)<Data> {
  /** The line on the screen. */
  model: Line | undefined;
  override tapSeries: TapSeries = 'story';
  #typingSince = 0;

  /** Shows the scene as it is before the first line. */
  protected prepare(): void {
    this.x_lineBox.visible = false;
    this.x_selectBox.visible = false;
    sway(this.x_nextImg, { y: 1100 }, { y: 1120 });
    sway(this.x_jumpBtn, { x: 634 }, { x: 614 });
  }

  /** The first line waits for its portrait, but not for long. */
  protected begin(first: Line): void {
    this.model = undefined;
    const show = () => {
      if (this.isOpened && !this.model) this.handleText(first);
    };
    timer.once(MS.portrait, this, show);
    loader.load(given(first.leftImage) || given(first.rightImage) || USUAL_PORTRAIT, { kind: 'picture', done: show });
  }

  handleText(line: Line): void {
    timer.clearAll(this);
    this.model = line;
    this.x_lineBox.visible = true;
    this.x_name.text = line.name;
    this.x_text.text = '';
    this.#typingSince = timer.now;
    timer.every(MS.letter, this, this.#type);
    this.#showPortrait(line);
  }

  #type(): void {
    const words = this.model?.intro ?? '';
    const count = Math.floor((timer.now - this.#typingSince) / MS.letter);
    this.x_text.text = words.slice(0, count);
    if (count >= words.length) timer.clear(this, this.#type);
  }

  #showPortrait({ leftImage, jumpWhether }: Line): void {
    for (const portrait of [this.x_leftImg, this.x_leftImg1]) {
      TweenManager.removeByTarget(portrait);
      Object.assign(portrait, { skin: given(leftImage), x: 0 });
      if (jumpWhether !== 1) continue;
      const shake = TweenManager.get(portrait);
      for (const x of [SHAKE, 0, SHAKE, 0]) shake.to({ x }, MS.shake);
    }
  }
}
