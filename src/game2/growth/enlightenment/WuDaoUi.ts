/*
 * Runs the main screen of enlightenment, which has a welcome page and a page with the ladder.
 * `init` chooses the page, and `showWuDao` redraws everything from the service, also after each
 * message the view listens to. A tap on the step button only asks the service; the new level shows
 * once the success message arrives, and only that message starts the step's animation. The
 * animations of the welcome and of a step share one box and the flag `#isPlaying`, so they never
 * run together.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { showCosts } from '../../../game/common/cost.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { spin } from '../../../ui/tools/motion.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { gainPoint, wdPoint } from './arc.ts';
import { getAttInfoByConfig, getStageConfig, isBreakthrough, nextOf, type Step, stageOf, unmetNeed } from './ladder.ts';
import { figureImage, showGrade } from './show.ts';

/** Ms after which the welcome ends, even if its animation doesn't. */
const LONGEST_WELCOME = 5000;
const RING_TURN = 2000;

/** The scale of a stage's marker and of its caption, and how far below the marker the gained attribute stands. */
const markerLook = ({ stageIcon }: Step) =>
  stageIcon.includes('image/wudao/wudaoiconbig')
    ? { scale: 1, captionScale: 1, gainBelow: 60 }
    : { scale: 0.7, captionScale: 1.3, gainBelow: 45 };

const enlightenment = () => getInstance2('WuDaoService');

/** The screen of enlightenment: the stages of the present layer on an arc around the lead, and the next step. */
export class WuDaoUi extends sceneView('Game2/WuDao/WuDaoUi') {
  /**
   * True from `#play` to `#endAnimation`. A second animation asked for in between is dropped, not
   * queued.
   */
  #isPlaying = false;

  override init(): void {
    spin(this.x_ring, RING_TURN);
    this.#showPage(enlightenment().needsWelcome);
  }
  override addViewHandler(): void {
    const { WUDAOUPLVSUCCESS, WUDAODRAWSUCCESS, USERNAME_CHANGE, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(WUDAOUPLVSUCCESS, WUDAODRAWSUCCESS, USERNAME_CHANGE, GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // The redraw comes first and doesn't depend on the animation, so the new level shows even if
    // `#play` drops its call.
    this.showWuDao();
    if (cmd === MsgCMD.WUDAOUPLVSUCCESS) this.#play('canwu.sk', this.#endAnimation);
  }
  override removeViewHandler(): void {
    this.#endAnimation();
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_welcomeBtn) this.#welcome();
    else if (target === this.x_explain) showRules(T.WUDAOLAB1);
    else if (target === this.x_awardBtn) views.addSmallPanel(makeView('WuDaoAwardPanel'));
    else if (target === this.x_attBtn) views.addSmallPanel(makeView('WuDaoAttPanel'));
    else if (target === this.x_upBtn) enlightenment().upLv();
  }

  // ---- welcome and animations

  #showPage(isWelcome: boolean): void {
    this.x_welcome.visible = isWelcome;
    this.x_main.visible = !isWelcome;
    this.x_glow.visible = false;
    this.showWuDao();
  }
  #welcome(): void {
    // Noted before the animation starts, so a screen opened again in the meantime goes straight to
    // the ladder.
    enlightenment().setWelcomed();
    this.x_welcomeBtn.visible = false;
    this.x_glow.visible = true;
    // The welcome ends with its animation or with this timer after 5000 ms, whichever comes first.
    timer.once(LONGEST_WELCOME, this, this.#endWelcome);
    this.#play('wudao.sk', this.#endWelcome);
  }
  #endWelcome(): void {
    // If the animation ended first, the timer is still waiting. Left alone, it would run this a
    // second time and could cut off the animation of a step.
    timer.clear(this, this.#endWelcome);
    this.#endAnimation();
    this.#showPage(false);
  }
  #play(name: string, ended: (this: WuDaoUi) => void): void {
    if (this.#isPlaying) return;
    this.#isPlaying = true;
    const animation = this.x_aniBox.addChild(DBManager.createDragonByName(`image/wudao/${name}`));
    // Keeps the animation from taking taps meant for the buttons beneath it.
    animation.mouseEnabled = false;
    animation.setCompleteHandler(ended, this);
    animation.play(DBCMD.STAND, false);
  }
  #endAnimation(): void {
    // Hands over a copy of the list, so that nodes leaving the box can't disturb the walk through
    // it.
    ObjectPool.pushArr([...this.x_aniBox.children]);
    this.#isPlaying = false;
  }

  // ---- the ladder

  showWuDao(): void {
    const row = enlightenment().getConfigByLv();
    const { power } = getInstance('LeadActorService');
    const stage = row ? stageOf(row) : 0;
    this.x_figure.skin = figureImage();
    this.x_awardRed.visible = enlightenment().getAwardRedPoint();
    showGrade(this.grade, row);
    this.x_fntRunTime.rushFntHBox(this.x_power, digitalConversion(power, true), FntCMD.POWER);
    this.x_classLab.text = row?.textClass ?? '';
    this.x_stageLab.text = row?.textStage ?? '';
    // For stage 3 this reads "当前：3段  3/8", as the arc has eight points.
    this.x_stageLine.text = `${T.DANGQIANMAOHAO}${stage}${T.WUDAODUAN}${stage}/${wdPoint.length}`;
    if (row) this.stageShow(row);
    this.stageAttRatShow(row, nextOf(row));
    this.costAndBtnShow(row, nextOf(row));
  }
  /**
   * Markers and stages are paired by index, so the order of the table's rows decides where a stage
   * stands. Markers without a stage are hidden.
   */
  stageShow(row: Step): void {
    const stages = getStageConfig(row);
    const captions = family(this, 'x_caption');
    for (const [i, marker] of family(this, 'x_stage').entries()) {
      const stage = stages[i];
      marker.visible = stage !== undefined;
      if (!stage) continue;
      // Chooses the image: at stage 3 the markers 1 to 3 get the images ending in `_1`, the later
      // ones those in `_0`.
      const state = stageOf(stage) <= stageOf(row) ? 1 : 0;
      const { scale, captionScale } = markerLook(stage);
      Object.assign(marker, { skin: `WuDao/img_wd_stage_${state}.png`, scale });
      Object.assign(captions[i] ?? {}, { skin: `${stage.stageIcon}_${state}.png`, scale: captionScale });
    }
  }
  /** Marks the next stage with a ring that turns, and shows what it brings. In a full layer there is none. */
  stageAttRatShow(row: Step | null, next: Step | null): void {
    // A breakthrough has stage -1 and leads into another layer, so it has no point on this arc.
    // Stage 4 takes `wdPoint[3]`, at 314, 752.
    const point = next && !isBreakthrough(next) ? wdPoint[next.stage - 1] : undefined;
    const changes = getAttInfoByConfig(row, next);
    // The marker has room for one gain only, the first that rises; the list shows them all.
    const [gain] = changes;
    showChanges(this.x_list, changes);
    // Set before the early return, so that the ring and text of the former step vanish when the
    // layer is full.
    this.x_ring.visible = point !== undefined;
    this.x_gain.visible = point !== undefined && gain !== undefined;
    if (!next || !point) return;
    const { scale, gainBelow } = markerLook(next);
    Object.assign(this.x_ring, { ...point, scale });
    Object.assign(this.x_gain, gainPoint(point, gainBelow));
    // Rounding removes the noise of the subtraction: 0.3 - 0.1 gives 0.19999999999999998, which
    // becomes 0.2 before it is formatted.
    if (gain)
      this.x_gain.text = `${gain.name}+${digitalConversion(Number(((gain.next ?? 0) - gain.now).toFixed(2)))}${gain.unit}`;
  }
  costAndBtnShow(row: Step | null, next: Step | null): void {
    // Three cases follow: no next row shows `x_top`, an unmet need shows its words in place of
    // button and costs, and otherwise button and costs show.
    const hint = row && next ? unmetNeed(row.need) : '';
    this.x_hint.text = hint;
    this.x_top.visible = next === null;
    this.x_upBtn.visible = this.costs.box.visible = next !== null && !hint;
    this.x_upBtn.label = isBreakthrough(next) ? T.TUPO : T.WUDAOLAB2;
    this.x_upRed.visible = enlightenment().canStep();
    showCosts(this.costs, row?.cost);
  }
}
registerView('WuDaoUi', WuDaoUi);
