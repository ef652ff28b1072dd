/*
 * Draws the screen where a hero's skins are browsed, activated and put on. The selection, the
 * activated skins and the codex mode live in the skin service, while the view remembers only which
 * hero it drew last. On init the service delivers the entries and settles the selection in the
 * same call, so the details are drawn after it. Taps on cells and on the wear button go to the
 * service, and its messages make the cells and the screen redraw themselves. Between messages a
 * timer keeps the remaining time current.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { starIconOf } from '../../collection/codex/figure.ts';
import { costItems } from '../../common/cost.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { HeroConfig, pictureAt, type SkinRow } from '../HeroConfig.ts';
import type { SkinEntry } from './HeroSkinService.ts';
import { getShowAtt } from './skinTexts.ts';

/**
 * Three entries make the list 480 wide, six make it 640 and leave the rest to scrolling. The width
 * is also the step of the arrow buttons.
 */
const CELL = { width: 160, most: 4 } as const;

/**
 * The cells and the screen listen to the same messages, so that the marks in the list and the
 * details below them can't drift apart.
 */
const changes = () => [MsgCMD.HERO_SKIN_SELECT, MsgCMD.HERO_SKIN_ACTORWEAR, MsgCMD.GOOD_NUM_REFRESH];
const service = () => getInstance('HeroSkinService');
/** A hero whom the player lacks wears no skin. */
const isWorn = (heroId: number, skinId: number): boolean =>
  !service().isAtlas && (getInstance('HeroService').getHeroDataById1(heroId)?.getSkinId() ?? 0) === skinId;
/**
 * His own look has no row and so is never locked. As a type guard it also lets callers read the
 * cost without a null check.
 */
const isLocked = (skin: SkinRow | null): skin is SkinRow => skin !== null && !service().getIsActiv(skin.id);

class HeroSkinList extends sceneItem('HeroSkin/HeroSkinList')<SkinEntry> {
  override dataChange({ heroId, skinId, config }: SkinEntry): void {
    const hero = HeroConfig.getByHeroId(heroId);
    // His own look has no row, so quality and card come from the hero's config instead.
    const rank = { quality: (config ?? hero)?.quality ?? 0, stars: 0, isImmortal: false, isHalfImmortal: false };
    this.x_bg.skin = pictureAt(config?.card ?? hero?.cardIcon ?? '', rank);
    // In the codex no cell is greyed, even when its skin is locked.
    this.x_bg.gray = this.x_mask.visible = !service().isAtlas && isLocked(config);
    this.x_name.text = config?.name ?? T.HERO_SKIN_OWN;
    this.x_wear.visible = isWorn(heroId, skinId);
    this.x_select.visible = skinId === service().getSkinId();
    this.x_red.visible = config !== null && service().getOneRed(config);
    onTap(this.x_bg, () => service().selectSkin(skinId));
  }
  override addViewHandler(): void {
    this.addMessage(...changes());
  }
  override recvMsg(): void {
    // Redraws the whole cell, because a new selection concerns two cells: the one that gains the
    // frame and the one that loses it.
    this.dataChange(this.data);
  }
}

/** The looks of one hero: to look at, to activate and to wear. Opened without his id, it shows the selected hero. */
export class HeroSkinUi extends sceneView('HeroSkin/HeroSkin')<number | undefined> {
  /**
   * The hero of the last init. While it differs from the hero to be shown, init passes no chosen
   * skin, and the service falls back on the worn one.
   */
  #heroId = 0;

  constructor() {
    super();
    this.x_list.hScrollBar.on('change', this.#showArrows, this);
  }

  override init(): void {
    const heroId = service().shownHeroId;
    // After a look into another window, the skin that the player had chosen is still selected.
    const entries = service().getDataArr(heroId, this.#heroId === heroId ? service().getSkinId() : undefined);
    // Stored after the comparison above. If it were set earlier, a new hero would seem to be the
    // old one and take over a skin id that isn't his.
    this.#heroId = heroId;
    this.x_list.width = CELL.width * Math.min(entries.length, CELL.most);
    EuiUtil.setListData(this.x_list, HeroSkinList, entries);
    this.#showArrows();
    // A screen that was reduced to the figure comes back whole.
    this.#showAll(true);
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(...changes());
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    this.#show();
  }
  /** What is left of the skin's time, and what it adds. */
  upDate(): void {
    // A time of "0" means that the service knows no end, which is also the case for a locked skin
    // and for his own look. The latter has no row and gets a fixed text in place of attributes.
    const skin = service().getSkinConfig();
    const time = service().getTime(service().getSkinId());
    this.x_lab2.text = `${time === '0' ? T.YONGJIU : time}\n${skin ? getShowAtt(skin) : T.ZANWU}`;
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    const [skinId, story] = [service().getSkinId(), service().getSkinConfig()?.story];
    if (target === this.x_eye) this.#showAll(!this.x_box.visible);
    else if (target === this.x_wearBtn && !isWorn(service().shownHeroId, skinId)) service().dressSkin(skinId);
    else if (target === this.x_totalBtn) views.addSmallPanel(makeView('HeroSkinTotal'));
    else if (target === this.x_tips) views.addSmallPanel(makeView('PublicExplainPanel', T.HEROSKIN_TIP));
    else if (target === this.x_storyBtn && story)
      views.addSmallPanel(makeView('HeroSkinStory', { text: story, name: T.HEROSKINLAB6 }));
    else if (target === this.x_leftBtn) this.x_list.hScrollBar.value -= CELL.width;
    else if (target === this.x_rightBtn) this.x_list.hScrollBar.value += CELL.width;
  }

  /** Shows the whole screen, or only the figure. */
  #showAll(isAll: boolean): void {
    this.x_box.visible = isAll;
    this.x_eye.skin = `HeroSkin/img_skin_7_${isAll ? 1 : 0}.png`;
    getInstance('PanelControl').setBackVis(isAll);
  }
  #showArrows(): void {
    // When nothing can scroll both arrows are hidden. With a max of 320, a value of 0 shows only
    // the right one, 160 shows both and 320 only the left one.
    const { value, max } = this.x_list.hScrollBar;
    this.x_leftBtn.visible = max > 0 && value > 0;
    this.x_rightBtn.visible = max > 0 && value < max;
  }

  #show(): void {
    const { shownHeroId: heroId, isAtlas } = service();
    const skin = service().getSkinConfig();
    // His own look falls back on the hero's config. With neither, the screen stays as it was.
    const look = skin ?? HeroConfig.getByHeroId(heroId);
    if (!look) return;
    showSkeleton(this.x_heroBox, look.imageAction);
    Object.assign(this.x_name, { text: spaced(look.name), color: Contents.nameColour(look.quality, 1) });
    this.x_starIcon.skin = starIconOf(heroId);
    this.x_count.text = T.YONGYOU + service().getSkinNum(heroId);
    this.x_storyBtn.visible = isGiven(skin?.story);
    this.upDate();

    const isOn = isWorn(heroId, service().getSkinId());
    // In the codex the button is there only to activate, so it goes once the skin is active.
    // Elsewhere it stays and its label tells the state.
    this.x_wearBtn.visible = !isAtlas || isLocked(skin);
    this.x_wearBtn.label = isOn ? T.HERO_SKIN_WORN : isLocked(skin) ? T.JIHUO : T.HERO_SKIN_WEAR;
    paintButton(this.x_wearBtn, isOn ? 'grey' : 'yellow');
    this.x_wearBtnRed.visible = skin !== null && service().getOneRed(skin);
    // Only a locked skin has its price shown; for an active one or his own look the box is to be
    // hidden.
    this.#showCost(isLocked(skin) ? skin.cost : '');
  }
  /**
   * Shows the first item of the cost only, even if there are more.
   */
  #showCost(cost: string): void {
    const [item] = costItems(cost);
    this.x_costBox.visible = item !== undefined;
    if (!item) return;
    this.x_buyIcon.skin = item.smallIcon;
    this.x_buyCost.text = `${item.name}×${item.num}`;
    this.x_myHave.text = T.YONGYOU + digitalConversion(item.myNum);
    paintEnough(this.x_myHave, item.isCanAdd());
  }
}
registerView('HeroSkinUi', HeroSkinUi);
