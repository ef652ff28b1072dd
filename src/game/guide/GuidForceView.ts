import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { Button } from '../../engine/Button.ts';
import { family } from '../../engine/family.ts';
import type { Touch } from '../../engine/Node.ts';
import { spaced } from '../../engine/text/spaced.ts';
import { timer } from '../../engine/timer.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { GUIDE_OFF, trigger } from './GuideCMD.ts';
import type { Position } from './GuideController.ts';
import { bandsAround, type Rectangle } from './targets.ts';

const CHECK_EVERY = 300;
const FOLLOW_THE_HAND = 69;

const guide = () => getInstance('PlotGuideService');
/** Whether the target is the strip below a pop-up that says "tap anywhere to close": then no tap is kept back. */
const isCloseStrip = ({ target }: Position): boolean => target.name === 'smallPanelBack' && !(target instanceof Button);

/** Keeps taps from everything but the guide's target. If there is none, all taps pass, so nobody is ever shut out. */
export class GuidForceView extends sceneView('PlotGuide/GuidForceView', false, true) {
  /** The whole screen is blocked until the hand has a target. Taps meanwhile don't count as beside the target. */
  #blocksAll = false;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true, visible: false });
    this.#cover([]);
  }

  override init(): void {
    this.x_title.text = spaced(T.TISHI);
    this.x_content.text = T.JUMPGUIDELAB;
    this.x_okBtn.label = T.QUEDING;
    this.x_noBtn.label = T.QUXIAO;
  }
  override addViewHandler(): void {
    const events = [MsgCMD.RUSH_GUID_POS, MsgCMD.RUSH_GUIDEFORCE, MsgCMD.COST_PLOT_GUID, MsgCMD.RUSHGUIDFORCEMASK];
    this.addMessage(...events);
    timer.every(CHECK_EVERY, this, this.upDate);
  }
  override recvMsg(...[cmd, position]: Received): void {
    if (cmd === MsgCMD.RUSH_GUID_POS) this.rushGuid(position);
    else if (cmd === MsgCMD.RUSHGUIDFORCEMASK) this.clickShow();
    this.upDate();
  }

  upDate(): void {
    this.visible = guide().getGuidForce();
    if (!this.visible || !guide().getJumpGuide()) this.x_jumpBox.visible = false;
    if (guide().getGuidIndex() === GUIDE_OFF) this.removeSelf();
  }

  rushGuid(position: Position | undefined): void {
    this.#cover(position && !isCloseStrip(position) ? bandsAround(position, this.width, this.height) : []);
    guide().setSelectTarget(position?.target);
  }
  /** Blocks the whole screen, until the pointer is placed again. */
  clickShow(): void {
    this.#cover([{ x: 0, y: 0, w: this.width, h: this.height }]);
  }
  #cover(areas: readonly Rectangle[]): void {
    this.#blocksAll = areas.length === 1;
    for (const [i, band] of family(this, 'x_guidMask').entries()) {
      const { x = 0, y = 0, w = 0, h = 0 } = areas[i] ?? {};
      band.pos(x, y).size(Math.max(w, 0), Math.max(h, 0));
    }
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn || target === this.x_noBtn) this.x_jumpBox.visible = false;
    if (target === this.x_okBtn) guide().changeTrigger(trigger.guideOver);
    else if (target.parent === this && !this.#blocksAll) this.#missed();
  }
  #missed(): void {
    getInstance('GuideView').createRing();
    if (guide().jumpGuideCount() && guide().getJumpGuide()) this.x_jumpBox.visible = true;
    TipsControl.showById(FOLLOW_THE_HAND);
  }
}
register('GuidForceView', GuidForceView);
