/*
 * Draws the selected hero and turns taps into levels, equipment, tips and visits to other places.
 * Switching heroes runs init, which recomputes his power, sets up figure and voice, and ends in
 * #show; tab changes and most messages need #show alone. The screen keeps no hero of its own:
 * init, #show and the tap handlers ask selected() each time, so they work on whoever is selected
 * at that moment. The control beside the view answers for the red dot and puts the view back on
 * its first page when it closes.
 */
import { clamp } from '../../../core/clamp.ts';
import { deploy } from '../../../core/deploy.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { LoadingUi } from '../../../ui/LoadingUi.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { whileHeld } from '../../../ui/tools/hold.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { goTo, isPlaceOpen } from '../../city/places.ts';
import { TabRow } from '../../common/choice.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { EquipOneUI, slotMode } from '../../equip/show/EquipOneUI.ts';
import { HeroConfig } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getIsSatr } from '../limits.ts';
import { mainKeys } from '../power/attributes.ts';
import { type UpCost, upType } from '../record/HeroLevels.ts';
import { equipSlots } from '../record/HeroState.ts';
import { heroRedDots } from '../redDots.ts';
import { selected } from '../selected.ts';
import { handleUpCostShow } from '../service/costSlots.ts';
import { Voice } from '../Voice.ts';
import { HeroBreakItemUi, HeroSkillChip, HeroSkillItem } from './cells.ts';
import { gainsOf } from './gains.ts';
import { addBtnName } from './guideHooks.ts';
import { playOnce, showPower, showRank } from './heroStage.ts';
import { heroSlots, showSlot } from './slots.ts';

const FUNNEL = { opened: 2022, levelPressed: 2023 } as const;
const RANK = { feature: 34, leastQuality: 4 } as const;
const page = { level: 1, skills: 2 } as const;
const LEVEL_BAR = 232;
const SKILL_CELL = { width: 166, most: 4 } as const;
const ENTRY = { top: 182, step: 74 } as const;
const FADE_MS = 200;
/** Ms until a held button raises the first level, and from one to the next. */
const manyUpTime = 200;
const EFFECT = { path: 'Hero/HeroUpLvNoHeTu/wjsj.json', x: -220, y: -520 } as const;

/**
 * Other areas enter these handlers themselves, so one that is absent counts as no dot. The relic
 * dot also needs the hero to be in battle; the exclusive one does not.
 */
const hasRelicRed = (hero: HeroInfo): boolean => hero.getIsBattle() && Boolean(heroRedDots.relic?.(hero));
const hasExclusiveRed = (hero: HeroInfo): boolean => Boolean(heroRedDots.exclusiveArtifact?.(hero));
const hasEquipRed = (hero: HeroInfo): boolean => getInstance('EquipService').onekeyRed(hero);
const hasSkinRed = ({ heroId }: HeroInfo): boolean => getInstance('HeroSkinService').getRedPoint(heroId);

/** The one-key button puts equipment on, unless there is none to put on and some to take off. */
const isToWear = (hero: HeroInfo): boolean =>
  getInstance('EquipService').getHeroCanEquipInfo(hero.heroId) !== '' || !hero.getIsDressEquip();

/**
 * A num other than 0 comes first and fills the text together with lv. Without it, only a step that
 * needs a star gets a text.
 */
function limitOf(hero: HeroInfo, { type }: UpCost): string {
  const { lv, num } = hero.getIsSatisfyUpNeed();
  if (num) return fillIn(T.HERO_UP_LV, [num, lv]);
  return type === upType.needsStar ? T.STAR_LAB1 : '';
}

/** Shows those buttons of a column that apply, without gaps. */
function stack(...buttons: readonly (readonly [button: Node, isShown: boolean])[]): void {
  for (const [button, isShown] of buttons) button.visible = isShown;
  // Places are numbered after the hidden buttons are dropped: with the second of three hidden, the
  // first stands at 182 and the third at 256.
  for (const [i, [button]] of buttons.filter(([, isShown]) => isShown).entries()) button.y = ENTRY.top + i * ENTRY.step;
}

export class HeroUpLvControl extends BaseControl<HeroUpLvUi> {
  override isRecycleUi = false;

  constructor() {
    super('HeroUpLvUi');
  }
  /**
   * The hero's own dot is asked first, and the others only until one says yes. Without a selected
   * hero there is no dot.
   */
  override redHandler(): boolean {
    const hero = selected();
    if (!hero) return false;
    return hero.getRedPoint() || [hasRelicRed, hasEquipRed, hasSkinRed, hasExclusiveRed].some((hasRed) => hasRed(hero));
  }
  override cost(): void {
    this.view?.toFirstPage();
    super.cost();
  }
}
register('HeroUpLvControl', HeroUpLvControl);

/** The selected hero as a whole: here he gains levels, breaks through and is dressed. */
export class HeroUpLvUi extends sceneView('Hero/HeroUpLv') {
  equipArr: EquipOneUI[] = [];
  readonly #voice = new Voice();

  /**
   * Field initialisers run after the parent's constructor, so this relies on the scene's tab nodes
   * existing by then.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), [page.level, page.skills], { onChange: () => this.#show() });

  constructor() {
    super();
    whileHeld(this.x_upBtn, () => this.#levelUp(), { after: manyUpTime, every: manyUpTime });
    this.on('press', this.#pressed, this);
    this.x_breachTip.isToggle = true;
  }

  override init(): void {
    const hero = selected();
    if (!hero) return;
    // After a gain that raises all heroes, only those who are deployed are computed at once.
    hero.refreshPower();
    this.x_breaDesBg.visible = false;
    this.x_heroType.text = hero.getHeroType();
    EuiUtil.setListData(this.x_breakList, HeroBreakItemUi, HeroConfig.getAllDataById(hero.heroId));
    this.#showFigure(hero);
    // The voice belongs to the level page. On the skill page, a switch to another hero still
    // silences the one before.
    if (this.#tabs.chosen === page.level) this.#speak(hero);
    else this.#voice.stop();
    this.#show();
  }
  override addViewHandler(): void {
    deploy.setBiType(FUNNEL.opened);
    const changes = [MsgCMD.EQUIP_HERO, MsgCMD.RUSH_HERO_RED, MsgCMD.RUSH_HERO_POWER, MsgCMD.GOOD_NUM_REFRESH];
    // Each slot names the events that change its look, so the screen can follow them without
    // knowing the areas behind them.
    const ofSlots = Object.values(heroSlots).flatMap(({ events }) => events);
    this.addMessage(MsgCMD.HERO_UPLV_SUCCESS, MsgCMD.HERO_SKIN_ACTORWEAR, MsgCMD.HERO_RANKS, ...changes, ...ofSlots);
    // The question before a rebirth tells how many are free.
    if (isPlaceOpen('shrine')) getInstance('ShrineService').rebirthNumMsg();
  }
  /** One reply raises several events: the screen is drawn once. */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.HERO_UPLV_SUCCESS) playOnce(this.x_aniBox, EFFECT.path, EFFECT);
    // A changed skin alters figure and voice, which only init renews. The effect above starts at
    // once, while the drawing waits.
    timer.callLater(this, event === MsgCMD.HERO_SKIN_ACTORWEAR ? this.init : this.#show);
  }
  override removeViewHandler(): void {
    this.#voice.stop();
    // The splice empties equipArr as it hands the cells over, so #showWorn builds new ones at the
    // next opening instead of reusing destroyed nodes. The children are copied first, because
    // destroying them may change the list being walked.
    for (const node of [...this.equipArr.splice(0), ...this.x_aniBox.children]) node.destroy();
    getInstance('AtlasService').heroId = getInstance('HeroService').getSelectHeroId();
  }

  /** The view is kept when the player closes it, and begins with this page the next time. */
  toFirstPage(): void {
    this.#tabs.chosen = page.level;
  }

  #pressed({ target }: Touch): void {
    if (target === this.x_upBtn) deploy.setBiType(FUNNEL.levelPressed);
    // The tip's own button is left out: were the press to close the tip, the tap that follows
    // would toggle it open again.
    if (target !== this.x_breachTip && !this.x_breaDesBg.contains(target)) this.x_breaDesBg.visible = false;
  }
  /**
   * The level button has no branch here, because whileHeld in the constructor serves it.
   */
  override touchTapHandler({ target }: Touch): void {
    const hero = selected();
    if (!hero) return;
    const { heroId } = hero;
    const views = getInstance('ViewControl');
    if (target === this.x_leftBtn || target === this.x_rightBtn) {
      // A result of 0 means the arrow was refused, as for a tap too soon, and nothing is redrawn.
      // Otherwise init relies on the selection having moved already.
      if (getInstance('HeroService').getSwitchData(heroId, target === this.x_rightBtn)) this.init();
    } else if (target === this.x_breachTip) this.x_breaDesBg.visible = !this.x_breaDesBg.visible;
    else if (target === this.x_wearBtn) this.#dress(hero);
    else if (target === this.x_attTipBtn) views.addSmallPanel(makeView('HeroAttPanelUi', { heroId, isConfig: false }));
    else if (target === this.x_starTipBg) views.addSmallPanel(makeView('HeroStarTips', heroId));
    else if (target === this.x_artifactBg) heroSlots.artifact?.open(hero);
    else if (target === this.x_exclusiveBg) heroSlots.exclusive?.open(hero);
    else if (target === this.x_rebornBtn) getInstance('HeroService').beReborn(heroId);
    else if (target === this.x_skin) getInstance('HeroSkinService').openFor({ isAtlas: false });
    else if (target === this.x_reviewHero) getInstance('PublicGame2Fun').showViewReviewHero(heroId);
    else if (target === this.x_rank) views.addSmallPanel(makeView('RankEvery', heroId));
    else if (target === this.x_favor) goTo('affinity');
    else if (target === this.x_soul) goTo('warSouls');
  }
  /** False when no further level can follow. */
  #levelUp(): boolean {
    const hero = selected();
    const heroes = getInstance('HeroService');
    // While isUpSucce is false, no level is asked for but the answer is true, so a hold lives on
    // and tries again at its next step. A hero in the hall is not raised here: the tap leads to
    // another place and the hold ends.
    if (!hero?.isInHall) return !heroes.isUpSucce || heroes.heroUpLvHandle(hero?.heroId ?? 0);
    goTo('godOfWar');
    return false;
  }
  #dress(hero: HeroInfo): void {
    if (isToWear(hero)) getInstance('EquipService').oneKeyDress();
    else getInstance('EquipService').oneKeyNoDress();
  }

  #show(): void {
    const hero = selected();
    if (!hero) return;
    showRank(this, hero);
    showPower(this, hero);
    this.x_starTipBg.visible = getIsSatr(hero.getQuality());
    // Both pages must be switched before #showSkills runs, since it reads x_levelPage.visible to
    // choose its list.
    this.x_levelPage.visible = this.#tabs.chosen === page.level;
    this.x_skillPage.visible = this.#tabs.chosen === page.skills;
    this.x_worldRankBg.visible = hero.getRank() > 0;
    this.x_wordRank.text = `${T.QUAN_FU}${T.DI}${hero.getRank()} ${hero.getName()}`;
    this.#showLevel(hero);
    this.#showSkills(hero);
    this.#showWorn(hero);
    this.#showEntries(hero);
    addBtnName(hero, this.x_upBtn, this.x_wearBtn);
    getInstance('PanelControl').refreshRed();
  }

  #showLevel(hero: HeroInfo): void {
    const up = hero.getUpCost();
    // The hall lifts a hero above what his own stars allow: 140/100.
    this.x_lvLab.text = `${hero.getLv()}/${hero.getShowMaxLv()}`;
    // The bar keeps at least 6 % of its width and stops at full: 50/100 gives 116, 3/100 gives
    // 13.92 and 140/100 gives 232.
    this.x_lvBar.width = LEVEL_BAR * clamp(hero.getLv() / hero.getShowMaxLv(), 0.06, 1);
    this.x_breachLv.text = hero.getBreakLv() + T.JI;
    for (const key of mainKeys) {
      const gain = up && !hero.isInHall ? gainsOf(hero, up, key) : 0;
      // gainsOf also compares values rounded down, so the two labels add up to the next value
      // shown: 10.6 with a raw gain of 0.5 reads 10 and +1, then 11.
      this[`x_${key}Lab`].text = `${T[key]} ${Math.floor(hero[key])}`;
      this[`x_${key}Add`].text = gain ? `+${gain}` : '';
    }
    this.x_upBtnRed.visible = hero.getRedPoint();
    if (!up) return;
    this.x_upBtn.label = hero.isInHall ? T.QIANWANGWUSHENDIAN : up.text;
    // Grey marks the top level. A hero in the hall keeps a yellow button even there, as his tap
    // still leads somewhere.
    paintButton(this.x_upBtn, up.type === upType.topLevel && !hero.isInHall ? 'grey' : 'yellow');
    this.x_upLimit.text = hero.isInHall ? '' : limitOf(hero, up);
    handleUpCostShow(this, hero.isInHall ? '' : up.cost);
  }
  #showSkills(hero: HeroInfo): void {
    const entries = hero.getSkillListData();
    // Only the list on the visible page is filled; a change of tab runs #show, which fills the
    // other.
    if (this.x_levelPage.visible) EuiUtil.setListData(this.x_skillStrip, HeroSkillChip, entries);
    else {
      // The list is as wide as its cells up to four: three entries give 498, six give 664.
      this.x_skillList.width = SKILL_CELL.width * Math.min(entries.length, SKILL_CELL.most);
      EuiUtil.setListData(this.x_skillList, HeroSkillItem, entries);
    }
  }
  #showWorn(hero: HeroInfo): void {
    for (const [i, slot] of equipSlots.entries()) {
      const [x = 0, y = 0] = getInstance('EquipService').posArr[i + 1] ?? [];
      // A cell is built once and then only given new contents. Places and slot numbers count from
      // 1, so index 0 uses posArr[1].
      if (this.equipArr[i]) this.equipArr[i].showInit(slotMode.wear, hero[slot]);
      else this.equipArr[i] = new EquipOneUI(slotMode.wear, hero[slot], i + 1, this.x_equipBox, x, y);
    }
    this.x_wearBtn.label = isToWear(hero) ? T.HERO_UPLV_LAB2 : T.YIJIANTUOZHUANG;
    this.x_equipRed.visible = hasEquipRed(hero);
    showSlot(this.artifact, heroSlots.artifact?.lookOf(hero), hasRelicRed(hero));
    showSlot(this.exclusive, heroSlots.exclusive?.lookOf(hero), hasExclusiveRed(hero));
  }
  #showEntries(hero: HeroInfo): void {
    const skins = getInstance('HeroSkinService');
    const isRanked =
      hero.getQuality() >= RANK.leastQuality && getInstance('OpenService').isCanOpen(RANK.feature, false);
    // Buttons of the level page alone stand last, so that the others keep their places on both pages.
    const isLevelPage = this.#tabs.chosen === page.level;
    stack(
      [this.x_reviewHero, getInstance('PublicGame2Fun').isShowReviewHero()],
      [this.x_favor, isPlaceOpen('affinity')],
      [this.x_rank, isLevelPage && isRanked],
    );
    stack(
      [this.x_soul, isPlaceOpen('warSouls')],
      [this.x_rebornBtn, hero.getIsRemove() && isPlaceOpen('shrine')],
      [this.x_skin, isLevelPage && skins.isCanOpen() && skins.isShow(hero.heroId)],
    );
    this.x_skinRed.visible = hasSkinRed(hero);
    this.x_soulRed.visible = Boolean(heroRedDots.warSouls?.(hero));
    this.x_leftBtn.visible = this.x_rightBtn.visible = getInstance('HeroService').getAllHeroData().length > 1;
  }

  /** A silhouette stands in for a skeleton that is still on its way. */
  #showFigure(hero: HeroInfo): void {
    // A fade still running for the hero before would go on changing the alpha set below.
    TweenManager.removeByTarget(this.x_heroBox);
    LoadingUi.showLoading(hero.getPrestrainArr(), undefined, undefined, false);
    const figure = showSkeleton(this.x_heroBox, hero.getImageAction());
    this.x_jianYing.visible = !figure?.mc;
    // Without a loaded skeleton the box stays transparent behind the silhouette until #fadeIn
    // runs. A loaded one appears at once and needs no handler.
    this.x_heroBox.alpha = figure?.mc ? 1 : 0;
    if (!figure?.mc) figure?.addLoadHandler(this.#fadeIn, this);
  }
  #fadeIn(): void {
    this.x_jianYing.visible = false;
    TweenManager.get(this.x_heroBox).to({ alpha: 1 }, FADE_MS);
  }
  #speak({ heroConfig, skinConfig }: HeroInfo): void {
    this.#voice.play(heroConfig?.gainSound ?? '', skinConfig);
  }
}
registerView('HeroUpLvUi', HeroUpLvUi);
