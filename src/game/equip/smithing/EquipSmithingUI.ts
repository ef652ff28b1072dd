/*
 * Draws the smithy from what the smithing service holds, and turns taps into calls on that service
 * or into further panels. The chosen class, recipe and ingredients live in the service, so the
 * cells change them there and then send an event. `recvMsg` answers either with a plain redraw or
 * by resetting the ingredients first, and both ways end in `#refresh`. Between events `upDate`
 * redraws the job alone, and the lists only when the number of finished jobs has changed.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { pauseGuide, refreshGuide } from '../../../ui/tools/guide.ts';
import { floatEffect } from '../../../ui/tools/motion.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBManager } from '../../../ui/widgets/DB.ts';
import { EquipFgBtnItem, EquipFgListUI, EquipFgPropList } from './cells.ts';
import { type EquipForgingInfo, pityNeeded, pityVip } from './EquipForgingInfo.ts';
import { endSmithingGuide, isSmithingGuided } from './EquipForgingService.ts';
import { durationText } from './rules.ts';

/**
 * `blow` is looked for inside the names of the animation's events, so it needs to be just a part
 * of them.
 */
const SMITH = { skeleton: 'EquipForging/duanzao.sk', blow: 'eatk1', sound: 'equip_smithing.mp3' } as const;
/** The guild's shop, opened where it sells drawings. */
const DRAWING_SHOP = { type: 3, selectId: 1 };

/** In seconds. */
const LONG_JOB = 30;

/** Events that leave the player's choice of ingredients as it is. */
const KEEPING_INGREDIENTS = [
  MsgCMD.EQUIP_FORGING_SELECT_MATER,
  MsgCMD.FENJIE_REFRESH,
  MsgCMD.GOOD_NUM_REFRESH,
] as const;

/** The smithy: classes, their recipes, and the chosen recipe's ingredients or its job. */
export class EquipSmithingUI extends sceneView('EquipForging/EquipForging') {
  /**
   * Both full widths are read before `fill` first shortens the bars. Read later, they would give
   * the width of the last share drawn.
   */
  readonly #jobBarWidth = this.x_jobBar.width;
  readonly #pityBarWidth = this.x_pityBar.width;
  /** How many jobs waited to be collected when the lists were last filled. */
  #readyJobs = 0;
  /** This screen has paused the guide. It doesn't end a pause that a story has set. */
  #isGuidePaused = false;
  #isChosen = false;

  override init(): void {
    // The recipe has to be set before the slots are filled, because the service looks up
    // ingredients by `select`.
    this.#chooseFirst();
    // A job that was begun just before the player left has no first blow to show any more.
    getInstance('EquipForgingService').isStart = false;
    this.x_ruleLab.text = [T.FORGING2, T.FORGING3, T.FORGING4].join('\n');
    this.x_ruleBox.visible = false;
    floatEffect(this.x_icon, 5);
    this.#addSmith();
    // After a look into another window, the chosen ingredients stay, as long as the player has them.
    if (this.comesBack && getInstance('EquipForgingService').getMaxNum() > 0) this.#refresh();
    else this.#initCost();
    refreshGuide();
  }
  override addViewHandler(): void {
    // These three and the class tab's event put the ingredients back to their defaults, unlike
    // those in `KEEPING_INGREDIENTS`.
    this.addMessage(MsgCMD.EQUIP_FORGING_MSG, MsgCMD.EQUIP_FORGING_SELECT, MsgCMD.MYSTERYSTORE_BUY);
    this.addMessage(MsgCMD.EQFG_BTN_SELECT, ...KEEPING_INGREDIENTS);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[cmd]: Received): void {
    // Goes before `#initCost`, which fills the slots for whatever recipe is chosen by then.
    if (cmd === MsgCMD.EQFG_BTN_SELECT) this.#keepSlotInClass();
    if (KEEPING_INGREDIENTS.some((event) => event === cmd)) this.#refresh();
    else this.#initCost();
  }
  override removeViewHandler(): void {
    TweenManager.removeByTarget(this.x_icon);
    // Removing the tween leaves the icon wherever the floating had taken it, so its position is
    // put back by hand.
    this.x_icon.centerY = 0;
    this.#pauseGuide(false);
  }
  upDate(): void {
    // A job ends by the clock and no event tells of it, so a changed count is the sign that tabs
    // and cells need new marks.
    if (countReadyJobs() !== this.#readyJobs) this.#showLists();
    this.#forgingRefresh();
  }

  /** Only for the first opening: after a look into another window, such as the shop of drawings, the recipe stays. */
  #chooseFirst(): void {
    if (this.#isChosen) return;
    const service = getInstance('EquipForgingService');
    service.btnSelect = 1;
    // Recipes whose drawing the player owns are sorted to the front, so one of them is taken if
    // the class has any. Without recipes this stays 0, and `#initCost` tries again.
    service.select = service.getArrByClassLv(1)[0]?.smConfig.smithingId ?? 0;
    this.#isChosen = true;
  }
  #addSmith(): void {
    const smith = this.x_mcBox.addChild(DBManager.createDragonByName(SMITH.skeleton));
    smith.setEventHandler((name) => {
      if (!name.includes(SMITH.blow)) return;
      // From here on the smith stays only while the chosen job runs; otherwise the next
      // `#forgingRefresh` puts the anvil in his place. The flag is cleared even if the box is
      // hidden, but then the blow makes no sound.
      getInstance('EquipForgingService').isStart = false;
      if (this.x_mcBox.visible) Sound.playEffect(SMITH.sound);
    }, this);
    smith.play('stand');
  }

  /** Another class shows its recipe for the slot that was chosen before. */
  #keepSlotInClass(): void {
    const service = getInstance('EquipForgingService');
    // The tab has already set `btnSelect` to the new class, while `select` still names a recipe of
    // the old one. Of several recipes with the same `type` the last is taken, and with none
    // `select` stays as it is.
    const slot = service.getDataById()?.smConfig.type;
    const same = service.getArrByClassLv(service.btnSelect).findLast(({ smConfig }) => smConfig.type === slot);
    if (same) service.select = same.smConfig.smithingId;
  }
  /** The ingredients go back to their defaults. */
  #initCost(): void {
    const service = getInstance('EquipForgingService');
    service.select ||= service.getArrByClassLv(service.btnSelect)[0]?.smConfig.smithingId ?? 0;
    // Called for its side effect: it stores the slots in `costArr`, from which `#refresh` takes
    // the cells, the odds and the pity points.
    service.getCostIngredients();
    this.#refresh();
  }

  #refresh(): void {
    const service = getInstance('EquipForgingService');
    const vipTime = service.getVipTime();
    const rates = service.getBestRate();
    this.#showLists();
    EuiUtil.setListData(this.x_costList, EquipFgPropList, service.costArr);
    // Labels and rates are paired by position, with the lowest grade first.
    for (const [i, label] of family(this, 'x_rate').entries()) label.text = rates[i];
    this.x_icon.skin = service.getDataById()?.smConfig.icon ?? '';
    this.x_addLab.text = fillIn(T.BENCITISHENG, [service.getBaoDi(1)]);
    this.x_time.text = service.getTimeLab();
    // The privilege is counted in seconds and `durationText` takes milliseconds, so 60 goes in as
    // 60000. At 0 the label stays empty.
    this.x_vipLab.text = vipTime ? `(-${durationText(vipTime * 1000)}vip${T.TEQUAN})` : '';
    this.#forgingRefresh();
  }
  #showLists(): void {
    const service = getInstance('EquipForgingService');
    // Noted wherever the lists are filled, so that `upDate` compares with what they show at the
    // moment.
    this.#readyJobs = countReadyJobs();
    this.x_classList.setData(service.getBtnArr(), EquipFgBtnItem);
    EuiUtil.setListData(this.x_list, EquipFgListUI, service.getArrByClassLv(service.btnSelect));
    getInstance('PanelControl').refreshRed();
  }

  #forgingRefresh(): void {
    const service = getInstance('EquipForgingService');
    const recipe = service.getDataById();
    if (!recipe) return;
    const { state } = recipe;
    // Exactly one of the three boxes shows. A running job takes the first, a free recipe without
    // its drawing the second, and all else the idle box, including a finished job that waits to be
    // collected.
    this.x_conductBox.visible = state === 'running';
    this.x_gotoBox.visible = state === 'none' && !recipe.isHaveDrawing();
    this.x_idleBox.visible = !this.x_conductBox.visible && !this.x_gotoBox.visible;
    // Reads the visibility of the boxes, so it has to follow the lines that set it.
    this.#guide(recipe);
    this.x_btn.label = state === 'ready' ? T.LINGQU : T.DUANZAO;
    // `canSmith` doesn't look at the realm, which `begin` demands as well, so it is asked for
    // here.
    this.x_btnRed.visible = state === 'ready' || (service.canSmith(recipe) && recipe.isRealmReached());
    this.x_jobLab.text = fillIn(T.FORGING_JOB, [recipe.smithNum, durationText(recipe.getTime() * 1000)]);
    fill(this.x_jobBar, this.#jobBarWidth, recipe.getProgress());
    this.x_mcBox.visible = state === 'running' || service.isStart;
    this.x_anvil.visible = !this.x_mcBox.visible;
    this.#baoDiRefresh(recipe);
  }
  /** The guide to the forge waits for a short job, and ends where there is nothing to do. */
  #guide(recipe: EquipForgingInfo): void {
    // A job with 31 seconds left ends the guide. One with 20 only pauses it, until the job is
    // ready and the idle box shows again.
    if (this.x_gotoBox.visible || recipe.getTime() > LONG_JOB) endSmithingGuide();
    this.#pauseGuide(!this.x_idleBox.visible && isSmithingGuided());
  }
  #pauseGuide(isPaused: boolean): void {
    // A pause is passed on at each call, a release just once after a pause from here. The flag
    // must still hold the previous state at this point, so it is written afterwards.
    if (isPaused || this.#isGuidePaused) pauseGuide(isPaused);
    this.#isGuidePaused = isPaused;
  }
  #baoDiRefresh(recipe: EquipForgingInfo): void {
    const points = Math.floor(recipe.guaranteed);
    const coming = getInstance('EquipForgingService').getBaoDi(1);
    this.x_pityLab.text = `${T.BENCIBAODI}${points}%`;
    this.x_pityNum.text = `${points}/${pityNeeded()}`;
    this.x_pityRed.visible = recipe.getBaoDiRed() && getInstance('UserDataModel').vip >= pityVip();
    fill(this.x_pityBar, this.#pityBarWidth, points / pityNeeded());
    // Shows where the bar would stand after one more piece: with 60 points, 5 coming and 100
    // needed, this one reaches 65% and the other 60%.
    fill(this.x_pityNextBar, this.#pityBarWidth, (points + coming) / pityNeeded());
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // A tap on the button toggles the rules, and a tap on anything else closes them.
    this.x_ruleBox.visible = target === this.x_ruleBtn && !this.x_ruleBox.visible;
    if (target === this.x_btn) smithOrCollect();
    else if (target === this.x_icon)
      views.addSmallPanel(makeView('EquipFgTipUI', getInstance('EquipForgingService').select));
    else if (target === this.x_speedBtn) views.addSmallPanel(makeView('EquipFgSpeedUI', true));
    else if (target === this.x_stopBtn) views.addSmallPanel(makeView('EquipFgSpeedUI', false));
    else if (target === this.x_pityBtn) views.addSmallPanel(makeView('EquipFgBoxUI'));
    else if (target === this.x_fenJieBtn) views.addSmallPanel(makeView('CaiLiaoRecoveryUi'));
    else if (target === this.x_gotoBox) toDrawingShop();
  }
}
registerView('EquipSmithingUI', EquipSmithingUI);

/**
 * Counts across all classes, because the tabs mark finished jobs of classes that aren't open too.
 */
const countReadyJobs = (): number =>
  getInstance('EquipForgingService')
    .getEquipArr()
    .filter(({ state }) => state === 'ready').length;

/**
 * Copes with a needed amount of 0: 0 / 0 is NaN, which hides the bar at width 0, and 5 / 0 is
 * Infinity, which is cut to the full width.
 */
function fill(bar: Image, fullWidth: number, share: number): void {
  bar.visible = share > 0;
  bar.width = fullWidth * Math.min(share || 0, 1);
}

function smithOrCollect(): void {
  const service = getInstance('EquipForgingService');
  Sound.playEffect('duanzao.mp3');
  // Without a price the request goes out with `isFast` 0, as a plain collection.
  if (service.getDataById()?.state === 'ready') service.receive();
  else service.begin();
}

function toDrawingShop(): void {
  // Without an `association` the player gets a message and no shop.
  if (getInstance('UserDataModel').association)
    getInstance('ViewControl').addPanel('GuildBattleShopControl', DRAWING_SHOP);
  else TipsControl.show(T.BANGPAI0);
}
