/*
 * Draws the page that ShrineService holds open and passes the player's taps back to it; the choice
 * and the open page live in the service, not here. A tap on a tab changes the service first and
 * redraws afterwards, because the drawing methods read their state from there. Later changes
 * arrive as messages: a changed choice repaints only the award, the price and the buttons, while
 * other news redraws the list, too. The hall tab swaps the shrine's box for its own, which
 * showHall and showSlots fill.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PublicIconNameListUI } from '../../bag/icon/PublicIconListUI.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { isPlaceOpen } from '../../city/places.ts';
import { showCost } from '../../common/cost.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { showHall, showSlots } from '../hall/hallPage.ts';
import { ShrineBtnItem, ShrineItem } from './cells.ts';
import { actionsOf, SHRINE_FEATURE, type ShrineAction, type ShrineTab, shrineTab } from './pages.ts';

const TITLE = 'Shrine/shrineImg.png';
const INGOTS = '1:1:1';
/**
 * The width that one action adds to the button list: relics have two actions, so 2 * 131 = 262.
 */
const TAB_STEP = 131;
/** The row of icons with what comes back. With more than `most` icons, it scrolls. */
const RETURN = { step: 102, gap: 8, most: 6 } as const;
/** The colour of the counter when no more can be chosen: not red, because the player lacks nothing. */
const FULL_COLOUR = '#414f64';

const shrine = () => getInstance('ShrineService');

/** Tabs that only open with another feature. */
const places = { [shrineTab.relics]: 'relics', [shrineTab.hall]: 'godOfWar', [shrineTab.souls]: 'warSouls' } as const;
/**
 * A tab that `places` doesn't name passes for every entry and so counts as open. Object.entries
 * gives the keys as strings, hence the Number(): for tab 3, only the entry '3' gets as far as
 * isPlaceOpen('relics').
 */
const isTabOpen = (tab: ShrineTab): boolean =>
  Object.entries(places).every(([it, place]) => Number(it) !== tab || isPlaceOpen(place));

/** The tabs with a button that recycles by quality, its picture, and the pop-up that it opens. */
const byQuality: { [Tab in ShrineTab]?: { skin: string; view: 'PackEquipRecoveryUi' | 'SoulQualityRecover' } } = {
  [shrineTab.equipment]: { skin: 'Pack/PackImg11.png', view: 'PackEquipRecoveryUi' },
  [shrineTab.souls]: { skin: 'Pack/PackImg13.png', view: 'SoulQualityRecover' },
};

/**
 * While this holds, the shrine opens on the equipment tab unless a tab is given, and the first
 * piece there gets the guide's name.
 */
const isGuided = (): boolean => getInstance('PlotGuideService').getGuidIndex() === GuideCMD.GUID10360;

/** The shrine's pages and the god-of-war hall. Opens with the given tab, or with the last one. */
export class ShrineUI extends sceneView('Shrine/Shrine')<ShrineTab | undefined> {
  /**
   * Field initialisers run right after the base constructor, so the x_ nodes must exist by then.
   */
  readonly #tabs = new Map<ShrineTab, Image>([
    [shrineTab.heroes, this.x_heroBtn],
    [shrineTab.equipment, this.x_equipBtn],
    [shrineTab.relics, this.x_artifactBtn],
    [shrineTab.hall, this.x_godOfWarBtn],
    [shrineTab.souls, this.x_zhanHunBtn],
    [shrineTab.conversion, this.x_transformBtn],
  ]);

  /**
   * The given tab wins, then the guide's, then the one the service still has open. Tabs count from
   * 1, so the plain truth test on `wanted` misses none. The service must be on the right page
   * before #showTab, which reads it.
   */
  override init(tab: ShrineTab | undefined): void {
    this.x_btn0.label = T.KUAISUXUANZHONG;
    this.x_btn2.label = T.FENJIE;
    for (const [it, button] of this.#tabs) {
      button.visible = isTabOpen(it);
      onTap(button, () => this.#open(it));
    }
    // The page is drawn without waiting for this. The reply sends SHRINE_SELECT, and awardRefresh
    // then corrects the price and the label of the rebirth button.
    shrine().rebirthNumMsg();
    const wanted = tab ?? (isGuided() ? shrineTab.equipment : undefined);
    if (wanted) shrine().setType(wanted);
    // A new visit begins without a choice.
    else if (!this.comesBack) shrine().setSelectId(shrine().selectId);
    // When the player returns from another window, his last tab opens, and not the given one again.
    this.data = undefined;
    this.#showTab();
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1023, trigger.guideOver);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_MSG);
    this.addMessage(MsgCMD.ARTIFACT_GET_MSG);
    this.addMessage(MsgCMD.HERO_GETMSG_SUCCESS);
    this.addMessage(MsgCMD.SOUL_GETMSG_SUCCESS);
    this.addMessage(MsgCMD.SOUL_RECOVERY_SUCCESS);
    this.addMessage(MsgCMD.SOUL_BE_REBORN_SUCCESS);
    this.addMessage(MsgCMD.WUSHENDIAN_MSG);
    this.addMessage(MsgCMD.WUSHENDIAN_UPDATA);
    this.addMessage(MsgCMD.SHRINE_SELECT);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /**
   * Redraws as little as each message needs. After SHRINE_SELECT the list can stay, because its
   * cells listen to that message themselves. GOOD_NUM_REFRESH may change whether the price can be
   * paid, so awardRefresh is enough, or showSlots on the hall tab. The rest may change what is
   * listed and needs the full refresh.
   */
  override recvMsg(...[cmd]: Received): void {
    const isGain = cmd === MsgCMD.GOOD_NUM_REFRESH;
    if (cmd === MsgCMD.WUSHENDIAN_UPDATA || (isGain && shrine().type === shrineTab.hall)) showSlots(this);
    else if (cmd === MsgCMD.SHRINE_SELECT || isGain) this.awardRefresh();
    else this.refresh();
    // Set here for all branches, because the two short ones don't go through refresh.
    this.x_redImg.visible = getInstance('GodOfWarService').redHandler();
  }
  override removeViewHandler(): void {
    pauseGuide(false);
  }

  /**
   * x_btn1 has two jobs: it cancels the choice where things are decomposed, and elsewhere starts
   * the rebirth or conversion. The cancelling case must therefore be tested first. Decomposing
   * itself starts from x_btn2.
   */
  override touchTapHandler({ target }: Touch): void {
    const recycling = byQuality[shrine().type];
    if (target === this.x_btn0) shrine().speedSeclect();
    else if (target === this.x_btn1 && this.#isDecomposing) shrine().cancelChoice();
    else if (target === this.x_btn1 || target === this.x_btn2) shrine().btnTouch();
    else if (target === this.x_fenJieBtn && recycling)
      getInstance('ViewControl').addSmallPanel(makeView(recycling.view));
    else if (target === this.x_relicsBtn) getInstance('ViewControl').addSmallPanel(makeView('RelicQualityRecover'));
  }
  /**
   * Conversion is stored under the decompose action, as it takes several heroes, so the action
   * alone can't tell the two apart.
   */
  get #isDecomposing(): boolean {
    return !shrine().isRebirth && shrine().type !== shrineTab.conversion;
  }

  #open(tab: ShrineTab): void {
    shrine().setType(tab);
    this.#showTab();
  }
  /**
   * Two tabs first make their service ask for more; the page is drawn at once all the same, with
   * what is known so far.
   */
  #showTab(): void {
    const tab = shrine().type;
    if (tab === shrineTab.hall) getInstance('GodOfWarService').getMsg();
    if (tab === shrineTab.conversion) getInstance('HeroService').getDefendMsg();
    this.refresh();
  }

  refresh(): void {
    const { type } = shrine();
    const isHall = type === shrineTab.hall;
    getInstance('NavStuffBarControl').setStuffData(TITLE, isHall ? [INGOTS] : []);
    // With tab 3 open, its button gets shrine_tab3_1.png and the others end in _0.
    for (const [tab, button] of this.#tabs) button.skin = `Shrine/shrine_tab${tab}_${Number(tab === type)}.png`;
    // The frames count from 0 and the tabs from 1, so tab 3 lights up the frame at index 2.
    for (const [i, frame] of family(this, 'x_chosen').entries()) frame.visible = i + 1 === type;
    this.x_redImg.visible = getInstance('GodOfWarService').redHandler();
    this.x_godOfWarBox.visible = isHall;
    this.x_shrineBox.visible = !isHall;
    // Must come before the list and the award are drawn, since both read the choice and would
    // otherwise still count things that are gone.
    shrine().dropUnlisted();
    this.#showList();
    if (isHall) showHall(this);
    else this.#showActions();
  }
  /**
   * A tab with a single action, such as heroes, shows no action buttons. The pictures and buttons
   * for recycling by quality depend on the tab alone, not on the action.
   */
  #showActions(): void {
    const { type } = shrine();
    const actions = actionsOf(type).map((id) => ({ id, open: () => this.#openAction(id) }));
    this.x_btnList.visible = actions.length > 1;
    this.x_btnList.width = actions.length * TAB_STEP;
    EuiUtil.setListData(this.x_btnList, ShrineBtnItem, actions, false, false);
    this.x_title.text = shrine().getTitle();
    this.x_fenJieBtn.skin = byQuality[type]?.skin ?? '';
    this.x_fenJieBtn.visible = type in byQuality;
    this.x_relicsBtn.visible = type === shrineTab.relics;
    this.awardRefresh();
  }
  #openAction(action: ShrineAction): void {
    shrine().setSelectId(action);
    this.refresh();
  }
  #showList(): void {
    const things = shrine().getArr();
    const pointsHere = isGuided() && shrine().type === shrineTab.equipment && things.length > 0;
    const entries = things.map((it, i) => ({ ...it, guidName: pointsHere && i === 0 ? 'guide081' : '' }));
    EuiUtil.setListData(this.x_list, ShrineItem, entries);
    // When the guide has a piece to point to, its cell calls pauseGuide(false) on being drawn.
    // This is the other case: the guide is at this step, but there is nothing to mark, so the call
    // is made here.
    if (!isGuided() || pointsHere) return;
    pauseGuide(false);
    getInstance('PlotGuideService').changeSpeed(1);
  }

  /** Shows what the choice gives and costs, and the buttons that go with it. */
  awardRefresh(): void {
    const { isRebirth, chosen, all_select_max: most } = shrine();
    const [award, price, isDecomposing] = [shrine().getAwardStr(), shrine().getPropStr(), this.#isDecomposing];
    const returns = PropParsingTools.PropParsing(award);
    // The last icon needs no gap after it: 3 icons take 3 * 102 - 8 = 298, and 6 or more stay at
    // 604.
    this.x_awardList.width = Math.min(returns.length, RETURN.most) * RETURN.step - RETURN.gap;
    EuiUtil.setListData(this.x_awardList, PublicIconNameListUI, returns);
    this.x_zanWuBox.visible = !award;
    // The price is empty on pages without one and for a hero whose rebirth is free.
    this.x_box.visible = price !== '';
    showCost(this.price, price, { held: true });
    this.x_fenJieBox.visible = !isRebirth;
    this.x_fenJieNum.text = chosen.length;
    // Sets the usual colour on each redraw, so the full colour below has to come after it and
    // disappears again once the choice shrinks.
    paintEnough(this.x_fenJieNum, true);
    if (chosen.length >= most) this.x_fenJieNum.color = FULL_COLOUR;
    this.x_fenJieAllNum.text = `/${most}`;

    this.x_btn0.visible = this.x_btn2.visible = isDecomposing;
    // While decomposing, this button only cancels, so it is hidden until something is chosen. On
    // the other pages it starts the action and stays.
    this.x_btn1.visible = !isDecomposing || chosen.length > 0;
    const rebirthWords = shrine().heroIsFree() ? T.MIANFEICHONGSHENG : T.SHRINE_REBORN;
    this.x_btn1.label = isRebirth ? rebirthWords : isDecomposing ? T.QUXIAOXUANZHONG : T.ZHUANHUA;
    paintButton(this.x_btn1, isDecomposing ? 'red' : 'blue');
  }
}
registerView('ShrineUI', ShrineUI);

export class ShrineControl extends BaseControl<ShrineUI> {
  constructor() {
    super('ShrineUI', SHRINE_FEATURE);
  }
  override redHandler(): boolean {
    return getInstance('GodOfWarService').redHandler();
  }
}
register('ShrineControl', ShrineControl);
