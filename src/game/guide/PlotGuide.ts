import { getInstance, registerView } from '../../core/registry.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import { Dialogue } from '../common/Dialogue.ts';
import { Voice } from '../hero/Voice.ts';
import type { PlotRow } from './PlotGuideService.ts';

const NO_ROW = '剧情数据未找到';
const LAST_LINE = -1;
const CHOICES = { from: 470, to: 206, ms: 300 } as const;
/** The numbers under which the channel counts how far new players get, by the line that the player has read. */
const FUNNEL: Readonly<Record<number, number>> = { 1: 6, 2: 15 };

const guide = () => getInstance('PlotGuideService');

/** Tells a story of the tutorial, with its choices and voices. */
export class PlotGuide extends Dialogue<number, PlotRow> {
  readonly #voice = new Voice();
  /** Whether the story ended or was skipped. Not so if the player left the server meanwhile: then it is told again. */
  #isTold = false;

  override initData(plotId: number): void {
    getInstance('GuideController').setIsActiv(true);
    this.prepare();
    this.#tell(plotId);
  }
  #tell(plotId: number): void {
    const first = guide().getPlotByPlotId(plotId);
    if (first) {
      this.begin(first);
      return;
    }
    this.model = undefined;
    console.warn(NO_ROW, plotId);
    timer.callLater(this, this.costView);
  }

  override handleText(line: PlotRow): void {
    super.handleText(line);
    this.#voice.play(line.sound);
    this.#showChoices(line);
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
    TweenManager.get<Node>(this.x_selectBox).to({ centerX: CHOICES.to }, CHOICES.ms);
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
    if (line.choiceWhether !== 1) this.changeNextData(line.nextId);
  }

  /** Shows a line. If the table lacks it, the story ends, so that the game goes on. */
  changeNextData(id: number): void {
    const line = guide().getPlotById(id);
    if (!line && id !== LAST_LINE) console.warn(NO_ROW, id);
    if (line) this.handleText(line);
    else if (this.model) this.handleOver(this.model);
  }

  handleOver({ plotId }: PlotRow): void {
    const next = guide().followStory(plotId);
    if (next === undefined) this.costView();
    else this.#tell(next);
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
