/*
 * Draws the map of the staged trial: the levels of the chosen difficulty, a pointer above the one
 * to play, and the team. The trial's state stays in `stagedTrial()`; the view reads it anew
 * whenever a message tells of a change. Taps go the other way, to the service or to another
 * window. A tap on a rival's level only asks the server, and the window with the rival opens when
 * `DUNJIA_ENEMY` brings him.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { backToTrials } from '../../../game/secretrealm/hub/trials.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { DunJiaTeamList } from './cells.ts';
import { isChest, type Level, stagedTrial } from './DunJiaService.ts';
import { TRIAL_SHOP } from './DunJiaShopService.ts';
import { stagedLineup } from './lineup.ts';
import { levelWords } from './words.ts';

/** The first level in the upper half of the map. */
const UPPER_HALF = 10;
/** The place of the pointer above the present isle, and how it swings. */
const POINTER = { x: 58, y: -34, swing: 12, ms: 500 } as const;
/** How far above `CHEST_FOOT` the picture of a chest begins, when closed and when open. */
const CHEST_UP = { closed: 18, open: 41 } as const;
/**
 * The height at which both pictures of a chest stand. A closed one begins at 36 - 18 = 18 and an
 * open one at 36 - 41 = -5, so opening it changes only how far up it reaches.
 */
const CHEST_FOOT = 36;

const views = () => getInstance('ViewControl');

/** The levels of the staged trial, as isles in a sea, and the team that goes from one to the next. */
export class DunJia extends sceneView('DunJia/DunJia') {
  /**
   * The same index in these families means the same place on the map, and also the same position
   * in `levelShow`.
   */
  readonly #isles = family(this, 'x_Img');
  readonly #places = family(this, 'x_place');
  readonly #names = family(this, 'x_lvLab');
  readonly #stamps = family(this, 'x_finishImg');
  readonly #chests = family(this, 'x_box');

  override init(): void {
    // Tries again and again, because the scroll bar has no range yet at this point; the method
    // stops its own timer once it has scrolled.
    timer.every(50, this, this.starRotatuon);
    this.#showMap();
    this.initHero();
    stagedTrial().team.changeTeam();
    // A new day may have begun while another window hid the map.
    if (!stagedTrial().difficulty) timer.callLater(this, this.#leave);
  }
  override addViewHandler(): void {
    const { QINMENDUNJIA_RED, QIMENDUNJIA_TEAM, QIMENDUNJIA_UPDATA, PENGLAI_SHOP } = MsgCMD;
    this.addMessage(QINMENDUNJIA_RED, QIMENDUNJIA_TEAM, QIMENDUNJIA_UPDATA, PENGLAI_SHOP);
    this.addMessage(MsgCMD.DUNJIA_ENEMY);
    this.addMessage(MsgCMD.PENGLAIQIYV_LINGDIAN);
  }
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.PENGLAIQIYV_LINGDIAN) this.#leave();
    else if (event === MsgCMD.DUNJIA_ENEMY) {
      // Without data, the message is about the goods of a chest, which this view doesn't show.
      if (data) views().addSmallPanel(makeView('DunJIaChallenge', data));
    } else if (event === MsgCMD.QIMENDUNJIA_TEAM) this.initHero();
    else {
      this.#showMap();
      this.initHero();
    }
  }

  /** Leaves the map on a new day, because it can't show any levels until the player has chosen a difficulty. */
  #leave(): void {
    backToTrials();
    stagedTrial().getMsg();
  }

  /** Scrolls the map to the level to play, once it has its size. */
  starRotatuon(): void {
    const { vScrollBar: bar } = this.x_panel;
    if (!bar.max) return;
    // The map is climbed from the bottom up: level 12 scrolls to 0, the top, and level 3 to the
    // largest value, the bottom.
    bar.value = stagedTrial().id >= UPPER_HALF ? 0 : bar.max;
    // Stops after the first success, or the timer would keep pulling the map back while the player
    // scrolls.
    timer.clear(this, this.starRotatuon);
    refreshGuide();
  }

  #showMap(): void {
    const { difficulty, levelShow, levelToPlay } = stagedTrial();
    this.x_title.text = `${T.QIMENDUNJIA}·${T.QIMEN_DIFFICULTY[difficulty]}`;
    for (const [i, place] of this.#places.entries()) {
      const level = levelShow[i];
      place.visible = level !== undefined;
      if (level) this.#showLevel(i, level);
    }
    // `indexOf` compares objects, so the table must give the same row objects at each search. Once
    // all levels are passed there is no level to play, and the pointer is hidden.
    const current = levelToPlay && this.#places[levelShow.indexOf(levelToPlay)];
    this.x_jtImg.visible = current !== undefined;
    // Ends the endless swing of the last drawing first, or two would move the pointer at once.
    TweenManager.removeByTarget(this.x_jtImg);
    if (!current) return;
    const [x, y] = [current.x + POINTER.x, current.y + POINTER.y];
    this.x_jtImg.pos(x, y);
    // Both ends are reckoned from the isle, not from where the pointer happens to be, so redrawing
    // in mid-swing doesn't shift it. Above an isle at y 300 it goes from 266 up to 254 and back.
    TweenManager.get(this.x_jtImg, { loop: true })
      .to({ y: y - POINTER.swing }, POINTER.ms)
      .to({ y }, POINTER.ms);
  }
  #showLevel(i: number, level: Level): void {
    const isPassed = stagedTrial().isPassed(level);
    const isOpen = isPassed && stagedTrial().getShop1(level.id);
    const [isle, chest] = [this.#isles[i]!, this.#chests[i]!];
    this.#names[i]!.text = isChest(level) ? T.QIMEN_CHEST : levelWords(level.levelId);
    // Chests share picture 0, while the other isles have one for each place, counted from 1.
    isle.skin = `DunJia/isle${isChest(level) ? 0 : i + 1}.png`;
    // Gray marks the levels that can't be entered yet, by the same test as in `#enter`.
    isle.gray = !isPassed && level !== stagedTrial().levelToPlay;
    onTap(isle, () => this.#enter(level));
    this.#stamps[i]!.visible = isPassed && !isChest(level);
    chest.visible = isChest(level);
    chest.skin = isOpen ? 'DunJia/ad_box1.png' : 'DunJia/ad_box.png';
    chest.y = CHEST_FOOT - (isOpen ? CHEST_UP.open : CHEST_UP.closed);
  }

  initHero(): void {
    const { team } = stagedTrial();
    this.x_heroList.setData(team.getTeamHero(), DunJiaTeamList);
    this.x_fntRunTime.rushFntHBox(this.x_proNum, `z${digitalConversion(team.power, true)}`, FntCMD.POWER);
    this.x_updataBtn.visible = team.canReplace;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_changeTeamBtn) views().addPanel('HeroDmblControl', stagedLineup);
    else if (target === this.x_updataBtn) stagedTrial().team.replaceFallen();
    else if (target === this.x_shopBtn) {
      views().addPanel('PropShopControl', { type: TRIAL_SHOP.type, selectId: TRIAL_SHOP.id });
    } else if (target === this.x_tipBtn) showRules(T.QIMEN_RULES);
  }
  /**
   * The order of the cases matters. If level 5 is next, level 7 gives only a hint. A chest is
   * tested before passed levels, so one on level 3 can be opened again for its goods, while a
   * passed rival there can't be fought again. Only a rival on level 5 is asked for.
   */
  #enter(level: Level): void {
    const isPassed = stagedTrial().isPassed(level);
    if (!isPassed && level !== stagedTrial().levelToPlay) TipsControl.show(T.QIMEN_EARLIER_FIRST);
    else if (isChest(level)) views().addSmallPanel(makeView('DunJiaMysteriousShop', level.levelId));
    else if (isPassed) TipsControl.show(T.QIMEN_PASSED);
    else stagedTrial().levelMsg(level.levelId);
  }

  /**
   * The view may close before the map has ever scrolled, and the pointer's swing has no end of its
   * own, so both must be stopped here.
   */
  override removeViewHandler(): void {
    timer.clear(this, this.starRotatuon);
    TweenManager.removeByTarget(this.x_jtImg);
  }
}
registerView('DunJia', DunJia);

/**
 * The service's `openView` opens the map under this name, but only once a difficulty is chosen.
 */
export class DunJiaControl extends BaseControl<DunJia> {
  constructor() {
    super('DunJia', 29);
  }
}
register('DunJiaControl', DunJiaControl);
