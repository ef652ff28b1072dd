import { getInstance, registerView } from '../../core/registry.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { loader } from '../../engine/Loader.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { Voice } from '../hero/Voice.ts';
import type { PlotRow } from './PlotGuideService.ts';

declare module '../../core/registry.ts' {
  interface Views {
    PlotGuide: typeof PlotGuide;
  }
}

const NO_ROW = '剧情数据未找到';
const LAST_LINE = -1;
const USUAL_PORTRAIT = 'image/SkillIcon/halfimage202.png';
const MS = { letter: 30, slide: 300, shake: 60, sway: 500, rest: 100, portrait: 1500 } as const;
const CHOICES = { from: 470, to: 206 } as const;
const SHAKE = -16;
/** Points of the channel's funnel, by the line that the player has passed. */
const FUNNEL: Readonly<Record<number, number>> = { 1: 6, 2: 15 };

const guide = () => getInstance('PlotGuideService');
const given = (path: string): string => (path === '0' ? '' : path);

function sway(node: Node, from: Partial<Node>, to: Partial<Node>): void {
  Object.assign(node, from);
  TweenManager.get(node, { loop: true }).to(to, MS.sway).wait(MS.rest).to(from, MS.sway).wait(MS.rest);
}

const OPTIONS = { isName: false, isPlay: false, isBackImg: false };

/** Tells a story line by line. */
export class PlotGuide extends smallPanel('PlotGuide/PlotGuide', OPTIONS)<number> {
  /** The line on the screen. */
  model: PlotRow | undefined;
  readonly #voice = new Voice();
  #typingSince = 0;
  /** Not so when it goes because the player leaves the server: he hears the story again. */
  #isTold = false;

  override initData(plotId: number): void {
    getInstance('GuideController').setIsActiv(true);
    this.x_lineBox.visible = false;
    sway(this.x_nextImg, { y: 1100 }, { y: 1120 });
    sway(this.x_jumpBtn, { x: 634 }, { x: 614 });
    this.#begin(plotId);
  }

  /** The first line waits for its portrait, but not for long. */
  #begin(plotId: number): void {
    const first = guide().getPlotByPlotId(plotId);
    this.model = undefined;
    if (!first) {
      console.warn(NO_ROW, plotId);
      timer.callLater(this, this.costView);
      return;
    }
    const show = () => {
      if (this.isOpened && !this.model) this.handleText(first);
    };
    timer.once(MS.portrait, this, show);
    loader.load(given(first.leftImage) || given(first.rightImage) || USUAL_PORTRAIT, { kind: 'picture', done: show });
  }

  handleText(line: PlotRow): void {
    timer.clearAll(this);
    this.model = line;
    this.x_lineBox.visible = true;
    this.x_name.text = line.name;
    this.x_text.text = '';
    this.#typingSince = timer.now;
    timer.every(MS.letter, this, this.#type);
    this.#voice.play(line.sound);
    this.#showPortrait(line);
    this.#showChoices(line);
  }

  #type(): void {
    const words = this.model?.intro ?? '';
    const count = Math.floor((timer.now - this.#typingSince) / MS.letter);
    this.x_text.text = words.slice(0, count);
    if (count >= words.length) timer.clear(this, this.#type);
  }

  #showPortrait({ leftImage, jumpWhether }: PlotRow): void {
    for (const portrait of [this.x_leftImg, this.x_leftImg1]) {
      TweenManager.removeByTarget(portrait);
      Object.assign(portrait, { skin: given(leftImage), x: 0 });
      if (jumpWhether !== 1) continue;
      const shake = TweenManager.get(portrait);
      for (const x of [SHAKE, 0, SHAKE, 0]) shake.to({ x }, MS.shake);
    }
  }

  #showChoices({ choiceWhether, choiceFirst, choiceSecond }: PlotRow): void {
    const hasChoice = choiceWhether === 1;
    TweenManager.removeByTarget(this.x_selectBox);
    this.x_selectBox.visible = hasChoice;
    this.x_nextImg.visible = !hasChoice;
    if (!hasChoice) return;
    this.x_selectLab1.text = choiceFirst;
    this.x_selectLab2.text = choiceSecond;
    this.x_selectBox.centerX = CHOICES.from;
    TweenManager.get<Node>(this.x_selectBox).to({ centerX: CHOICES.to }, MS.slide);
  }

  override touchTapHandler({ target }: Touch): void {
    const line = this.model;
    if (target === this.x_jumpBtn) this.costView();
    else if (line && target === this.x_select1) this.changeNextData(line.choiceFirstNextId);
    else if (line && target === this.x_select2) this.changeNextData(line.choiceSecondNextId);
    else this.cost();
  }

  /** A tap leads to the next line. */
  override cost(): void {
    const line = this.model;
    if (!line) return;
    const point = FUNNEL[line.id];
    if (point) getSDK().sourceReport(point);
    if (line.choiceWhether === 1) return;
    if (line.nextId === LAST_LINE) this.handleOver(line);
    else this.changeNextData(line.nextId);
  }

  changeNextData(id: number): void {
    const line = guide().getPlotById(id);
    if (line) this.handleText(line);
    else console.warn(NO_ROW, id);
  }

  handleOver({ plotId }: PlotRow): void {
    const next = guide().followStory(plotId);
    if (next === undefined) this.costView();
    else this.#begin(next);
  }

  override costView(): void {
    this.#isTold = true;
    super.costView();
  }
  override removeViewHandler(): void {
    this.#voice.stop();
    getInstance('GuideController').setIsActiv(false);
    if (this.#isTold) guide().fightAuto();
  }
}
registerView('PlotGuide', PlotGuide);
