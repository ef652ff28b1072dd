/*
 * Fills the display over the battlefield from the running fight, and turns taps on its buttons
 * into calls on the fight, its control or a pop-up. show reads the whole state once when a fight
 * appears; after that the refresh methods bring single changes. Mana, turn order, camp bars and
 * the choice of skills are left to helpers, which get this display to work on. clear ends the
 * tweens, pop-ups and overlay of one fight, and has to run before show sets up another.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { FieldState } from '../../battle/core/Fight.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightService } from '../../battle/FightService.ts';
import { fightTypeOf } from '../../battle/fightTypes.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import type { FightUi } from '../field/FightUi.ts';
import { stopTweens } from '../field/paced.ts';
import { SIDE_COLOURS } from '../field/places.ts';
import { CampBars } from './CampBars.ts';
import { FightTopHeadUI } from './FightTopHeadUI.ts';
import { ManaDisplay } from './ManaDisplay.ts';
import { SkillChoice } from './SkillChoice.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ZWSD_FIGHT_REFRESH: number;
  }
}

/**
 * In these types of fight show hides the return button, and with it the way to jump over the fight
 * from here.
 */
const notReturnFightType: readonly number[] = [
  FightCMD.DAYCOPY,
  FightCMD.LIANYUTRIAL,
  FightCMD.LIANYUTRIAL_CAMP,
  FightCMD.HEROES_TRIED,
  FightCMD.HEROMEMORY_PAST,
  FightCMD.XIANJIEMIZONG,
];
/**
 * The return button only answers with a tip until more than this time has passed since show.
 */
const SKIP_GUARD_MS = 2500;
const TOTAL_SHOWS_MS = 1500;
const TIP_ALWAYS_AUTO = 244;
/** The checkpoint from which the speed button calls for a tap. */
const SPEED_HINT_FROM = 5;

/** The head-up display: what lies over the battlefield, and its buttons. */
export class FightBoxUi extends sceneNode('Fight/FightBox') {
  readonly mana: ManaDisplay;

  readonly #field: FightUi;
  readonly #topHeadUi: FightTopHeadUI;
  readonly #camps: CampBars;
  readonly #choice: SkillChoice;
  #overlay: Node | undefined;
  #popUps: BaseSmallPanel[] = [];
  #spGuidSp: FrameAnimation | undefined;
  /** When the fight came onto the screen. */
  #showTime = 0;
  #nowHitNum = 0;

  constructor(field: FightUi) {
    super();
    this.#field = field;
    this.mouseThrough = true;
    this.mana = new ManaDisplay(this, field.numSp);
    this.#topHeadUi = new FightTopHeadUI(this, field);
    this.#camps = new CampBars(this, field);
    this.#choice = new SkillChoice(this, field);
    this.spBtn.on('tap', () => this.#setSpeed());
    this.autoBtn.on('tap', () => this.touchAuto());
    this.returnBtn.on('tap', () => this.#returnHandler());
    this.goToOutBtn.on('tap', () => this.#service.qieChu());
    this.stateBtn.on('tap', () => this.open(makeView('FightStateUi', field.heros)));
    this.x_fightExplain.on('tap', () => this.open(makeView('FightExplain')));
    field.addChild(this);
  }

  /**
   * Read from the field at each use, so the tap handlers set up once in the constructor act on the
   * fight that is running now.
   */
  get #service(): FightService {
    return this.#field.fightService;
  }

  /** Sets the display up for a fight. It stays hidden until the entrances of a new fight are over. */
  show(service: FightService): void {
    this.#showTime = TimeUtil.now();
    this.visible = service.uiIsStart;
    this.returnBtn.visible = !notReturnFightType.includes(service.fightType);
    // The round is held between 1 and the last one, so a fight whose round is still 0 already
    // reads as round 1.
    this.#initLabel(clamp(service.round, 1, service.getMaxRound()));
    this.#showSpeed();
    this.#showAuto();
    this.#camps.show(service.heroManager);
    // Only types of fight that define an overlay get one. The assignment drops the former node
    // without destroying it, which is why clear comes first.
    this.#overlay = fightTypeOf(service.fightType).overlay?.(service);
    if (this.#overlay) this.addChild(this.#overlay);
  }
  /** Shows a pop-up that says something of this fight, and closes with it. */
  open(popUp: BaseSmallPanel): void {
    this.#popUps.push(popUp);
    getInstance('ViewControl').addSmallPanel(popUp);
  }
  /**
   * A pop-up closed earlier by the player is still in this list, so removeSelf can reach one that
   * has already gone.
   */
  closePopUps(): void {
    for (const popUp of this.#popUps) popUp.removeSelf();
    this.#popUps = [];
  }
  startAni(): void {
    // A display that is already visible keeps its alpha. Without this check a second call would
    // make it vanish and fade in again.
    if (this.visible) return;
    Object.assign(this, { visible: true, alpha: 0 });
    TweenManager.get<Node>(this).to({ alpha: 1 }, 200);
  }

  clear(): void {
    this.mana.clear();
    this.#topHeadUi.costSelf();
    this.#camps.clear();
    this.#choice.close();
    this.closePopUps();
    this.restartHitNum();
    this.#showSpeedHint(false);
    this.#overlay?.destroy();
    this.#overlay = undefined;
    stopTweens(this, this.chiLunSp);
    this.#hideAnnouncement();
    // Stopping the tweens may have cut the fade-in of startAni short, so full alpha is put back
    // here.
    this.alpha = 1;
  }

  // How the fight stands

  refreshRound(round: number): void {
    const { fightType } = this.#service;
    this.#initLabel(round);
    this.#announce(round);
    fightTypeOf(fightType).onRound?.(round);
    if (fightType === FightCMD.ZIWEISEHNDIAN) Message.send(MsgCMD.ZWSD_FIGHT_REFRESH, round);
  }
  #announce(round: number): void {
    // A new round also ends the damage total of the last action, which would otherwise run on into
    // this round.
    this.restartHitNum();
    const banner = Object.assign(this.x_roundBanner, { alpha: 0, scale: 1.6 });
    this.x_roundWords.text = `${T.DI}${round}${T.HUIHE}`;
    stopTweens(banner);
    // Made without paced, so the battle's speed is not applied to it; the banner takes 140 + 900 +
    // 260 = 1300 ms in all.
    TweenManager.get(banner).to({ alpha: 1, scale: 1 }, 140).wait(900).to({ alpha: 0 }, 260);
  }
  #hideAnnouncement(): void {
    stopTweens(this.x_roundBanner);
    this.x_roundBanner.alpha = 0;
  }
  #initLabel(round: number): void {
    this.roundLabel.text = `${round}/${this.#service.getMaxRound()}${T.FIGHT_ROUND}`;
  }

  refreshField({ power, actionNum, spArr }: FieldState): void {
    this.mana.refreshMp(power, this.#service.heroManager.getUserOn(0).getAddPowerNum());
    this.mana.refreshAction(actionNum);
    this.#topHeadUi.heroOver(spArr);
  }
  /** Hit points have changed, or who is alive. */
  refreshCamps(): void {
    this.#camps.refresh();
    this.#topHeadUi.fadeTheDead();
  }

  /** Sums up the damage of one action, and says whose it is. */
  addHitNum(amount: number, { side, data }: Actor): void {
    // The sum keeps its fractions and is cut only for the label: two hits of 10.6 show 21, where
    // cutting each hit would give 20.
    this.#nowHitNum += amount;
    Object.assign(this.x_hitOwner, { text: data.name, color: SIDE_COLOURS[side] });
    // The round banner gives way at once to the damage total, even in the middle of its tween.
    this.#hideAnnouncement();
    this.allHitBg.visible = true;
    this.allHitNumLabel.text = Math.floor(this.#nowHitNum);
    // Each hit starts the wait afresh, so the total goes 1500 ms after the last hit and not after
    // the first.
    stopTweens(this.allHitBg);
    TweenManager.get(this.allHitBg)
      .wait(TOTAL_SHOWS_MS)
      .call(() => this.restartHitNum());
  }
  /** The next damage belongs to another action, so its sum begins at 0. */
  restartHitNum(): void {
    // The wait begun by addHitNum must be stopped too, or its call would later wipe the sum of the
    // next action.
    stopTweens(this.allHitBg);
    this.allHitBg.visible = false;
    this.#nowHitNum = 0;
  }

  refreshSkillUi(actor: Actor): void {
    this.#choice.open(actor);
  }
  setSelectVis(isVisible: boolean): void {
    const { notAutoHero } = this.#service;
    // Without a hero waiting for a choice by hand there is nothing to offer, so a request to show
    // closes the choice as well.
    if (isVisible && notAutoHero) this.#choice.open(notAutoHero);
    else this.#choice.close();
  }

  // Buttons

  #setSpeed(): void {
    getInstance('FightControl').setSpeed();
    // The button is painted from the speed read back from the control, so this has to follow
    // setSpeed.
    this.#showSpeed();
  }
  #showSpeed(): void {
    const { speed } = getInstance('FightControl');
    this.spBtn.skin = `Fight/FightX${speed}.png`;
    this.#showSpeedHint(speed === 1 && getInstance('AdService').level >= SPEED_HINT_FROM);
  }
  #showSpeedHint(isShown: boolean): void {
    // The old animation is destroyed first, so repeated calls never stack two of them on the
    // button.
    this.#spGuidSp?.destroy();
    this.#spGuidSp = isShown ? this.spBtn.addChild(new FrameAnimation('Adventure/yindaoguang.json')) : undefined;
    if (this.#spGuidSp) Object.assign(this.#spGuidSp, { x: -60, y: -60, mouseEnabled: false }).play();
  }

  #returnHandler(): void {
    if (!this.#service.isCanSkip(true)) return;
    if (TimeUtil.now() - this.#showTime <= SKIP_GUARD_MS) TipsControl.show(T.DIANJIGUOKUAI);
    else this.#service.jumpOver();
  }

  /** Switches between automatic play and play by hand. */
  touchAuto(): void {
    const service = this.#service;
    // Fights that are bound to automatic play answer the tap with a tip, and the mode stays as it
    // is.
    const { isAlwaysAuto, isContinuous } = fightTypeOf(service.fightType);
    if (!service.isCanAuto()) TipsControl.show(T.FIGHT1);
    else if (isAlwaysAuto || isContinuous?.()) TipsControl.showById(TIP_ALWAYS_AUTO);
    else this.#autoChange(service);
  }
  #autoChange(service: FightService): void {
    const isAuto = service.getIsAuto(true);
    // #showAuto asks for the mode again, without the argument, so it comes after the call that
    // passes true.
    this.#showAuto();
    if (isAuto) service.notAutoHeroAction();
    if (service.fightType === FightCMD.ADVENTURE) {
      getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1038, trigger.guideOver);
    }
  }
  #showAuto(): void {
    const isAuto = this.#service.getIsAuto();
    this.autoBtn.skin = `Fight/FightImg${isAuto ? 10 : 13}.png`;
    this.autoLabel.text = isAuto ? T.FIGHT_AUTO : T.FIGHT_MANUAL;
    this.selfHeroSp.visible = isAuto;
    this.#setChiLun(isAuto);
  }
  #setChiLun(turns: boolean): void {
    const gear = this.chiLunSp;
    stopTweens(gear);
    // Brings the angle back below one turn, or it would grow with each restart: 725 becomes 5, and
    // the loop runs from 5 to 365. Both ends look alike, so the gear does not jump between turns.
    gear.rotation %= 360;
    if (turns) TweenManager.get(gear, { loop: true }).to({ rotation: gear.rotation + 360 }, 3000);
  }
}
