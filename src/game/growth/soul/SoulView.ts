/*
 * Draws the souls of the selected hero, with the level, power, attributes and upgrade cost of the
 * soul in the selected slot. The selection lives in `SoulService` and the choice of hero in
 * `HeroService`; the view itself keeps only the last hero shown and the running light. A tap
 * either changes the selection and redraws, or sends a request through the service. The reply then
 * comes back as a message to `recvMsg`, which redraws through `#refresh`. `init` does the fuller
 * set-up and runs again when the player switches heroes.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { isPlaceOpen } from '../../city/places.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { showCosts } from '../../common/cost.ts';
import { powerWords } from '../../common/powerWords.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { showPower, showRank } from '../../hero/screen/heroStage.ts';
import { attributeLines } from '../attributes.ts';
import { shrineTab } from '../shrine/pages.ts';
import type { Slot } from './dressing.ts';
import type { SoulInfo } from './SoulInfo.ts';
import { autoButton } from './SoulWearing.ts';
import { soulAttributes } from './tables.ts';

/**
 * Positions 1 to 4 go into the left list, and those from 5 on into the right one.
 */
const SLOTS_ON_A_SIDE = 4;

const souls = () => getInstance('SoulService');
const selectedHero = () => getInstance('HeroService').getHeroDataById();
const chooseFor = (pos: number) => getInstance('ViewControl').addSmallPanel(makeView('SoulSelectPanel', pos));

interface ShownSlot extends Slot<SoulInfo> {
  isRed: boolean;
  /**
   * Runs on a tap on the icon, for the hero for whom the list was drawn.
   */
  tap(): void;
}

class SoulSlot extends sceneItem('Soul/SoulSlot')<ShownSlot> {
  override dataChange({ pos, type, isOpen, soul, isRed, tap }: ShownSlot): void {
    // An open slot without a soul names the type that it takes; a closed one names the hero level
    // that opens it.
    const emptyWords = isOpen ? (T.SOUL_TYPES[type] ?? '') : fillIn(T.SOUL_OPENS_AT, [souls().getOpenLv(pos)]);
    this.x_icon.skin = soul?.getIcon() ?? `PublicImage/${isOpen ? 'img_big_add' : 'img_quality_00'}.png`;
    this.x_lockImg.visible = !isOpen;
    // Needs a soul too, so an empty slot isn't marked even when the stored position points to it.
    this.x_select.visible = soul !== undefined && pos === souls().getSelect();
    this.x_lvLab.text = soul?.lv ? `+${soul.lv}` : '';
    // The level is left out of the name because `x_lvLab` shows it.
    this.x_name.text = soul?.getNameAndLv(false) ?? emptyWords;
    this.x_name.color = soul ? Contents.nameColour(soul.getQuality(), 1) : '#ffffff';
    this.x_soulRed.visible = isRed;
    onTap(this.x_icon, tap);
  }
}

/** The eight war souls of the selected hero. */
export class SoulView extends sceneView('Soul/Soul') {
  #ascent: DB | undefined;
  /**
   * The hero shown last, 0 before the first. It tells a return to the same hero from a switch to
   * another.
   */
  #heroId = 0;

  override init(): void {
    this.x_upBtn.label = T.SHENGJI;
    this.x_upSoul.label = T.SOUL_LAB10;
    this.x_rebornBtn.visible = isPlaceOpen('shrine');
    const hero = selectedHero();
    if (!hero) return;
    hero.refreshPower();
    // When the player returns from another window, the slot that he has chosen is still selected.
    if (hero.heroId !== this.#heroId || !souls().getSelectSoul(hero)) souls().initSlectPos(hero);
    // Stored only after the comparison above, which needs the previous hero.
    this.#heroId = hero.heroId;
    showRank(this, hero);
    showSkeleton(this.x_heroBox, hero.getImageAction());
    this.#refresh(hero);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SOUL_GETMSG_SUCCESS);
    this.addMessage(MsgCMD.SOUL_WEAR_SUCCESS);
    this.addMessage(MsgCMD.SOUL_REMOVE_SUCCESS);
    this.addMessage(MsgCMD.SOUL_UPLV_SUCCESS);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // Only a gained level plays the light. The redraw below runs for each message, since a change
    // in the bag can alter the red dots as well.
    if (cmd === MsgCMD.SOUL_UPLV_SUCCESS) this.addHeroDb();
    const hero = selectedHero();
    if (hero) this.#refresh(hero);
  }
  override removeViewHandler(): void {
    // The light has gone back to the pool with the view.
    this.#ascent = undefined;
    // Passes the selection on, since the player may have switched heroes with the arrows here.
    getInstance('AtlasService').heroId = getInstance('HeroService').getSelectHeroId();
  }

  override touchTapHandler({ target }: Touch): void {
    const hero = selectedHero();
    if (!hero) return;
    // The soul is undefined when nothing is selected or the selected slot is empty; the upgrade
    // button then does nothing.
    const [views, soul] = [getInstance('ViewControl'), souls().getSelectSoul(hero)];
    if (target === this.x_leftBtn || target === this.x_rightBtn) {
      // Starts over only if the switch is reported as done; `init` then reads the new hero from
      // `HeroService`.
      if (getInstance('HeroService').getSwitchData(hero.heroId, target === this.x_rightBtn)) this.init();
    } else if (target === this.x_wearBtn) this.#oneKey(hero);
    else if (target === this.x_upBtn && soul) souls().soulUpLv(soul);
    else if (target === this.x_upSoul) chooseFor(souls().getSelect());
    else if (target === this.x_rebornBtn) views.addPanel('ShrineControl', shrineTab.souls);
    else if (target === this.x_attTipBtn || target === this.x_starTipBg) {
      views.addSmallPanel(makeView('HeroAttPanelUi', { heroId: hero.heroId, isConfig: false }));
    }
  }
  #oneKey(hero: HeroInfo): void {
    // Works out the button's meaning again at the tap, by the same test that chose its picture in
    // `#refresh`.
    if (souls().getAutoBtnType(hero) === autoButton.wear) souls().autoDress(hero);
    else souls().autoSoulRemove(hero.heroId);
  }
  #tapSlot(hero: HeroInfo, { pos, isOpen, soul }: Slot<SoulInfo>): void {
    // The first tap on a filled slot selects it, and another tap on it opens the list to change
    // the soul. An empty open slot opens the list at once, without being selected.
    if (soul && pos !== souls().getSelect()) {
      souls().setSelect(pos);
      this.#refresh(hero);
    } else if (isOpen) chooseFor(pos);
    else TipsControl.show(T.SOUL_LAB5);
  }

  /** Plays the light of a new level, unless the last one is still playing. */
  addHeroDb(): void {
    if (this.#ascent?.visible) return;
    this.#ascent ??= this.x_aniBox.addChild(DBManager.createDragonByName('image/Soul/zhanhunshengji.sk'));
    const ascent = Object.assign(this.#ascent, { visible: true, mouseEnabled: false });
    // Hiding the light at its end is what lets the next level play it again, because the guard at
    // the top tests `visible`.
    ascent.setCompleteHandler(() => Object.assign(ascent, { visible: false }));
    ascent.play(DBCMD.STAND, false, true);
  }

  #refresh(hero: HeroInfo): void {
    showPower(this, hero);
    // Read once per redraw, so that each red dot is judged against the same set of slots.
    const slots = souls().getSlots(hero);
    const shown = slots.map((it) => ({
      ...it,
      isRed: souls().getOneRed(it, slots),
      tap: () => this.#tapSlot(hero, it),
    }));
    EuiUtil.setListData(this.x_leftSlots, SoulSlot, shown.slice(0, SLOTS_ON_A_SIDE), true, false);
    EuiUtil.setListData(this.x_rightSlots, SoulSlot, shown.slice(SLOTS_ON_A_SIDE), true, false);
    // The state is part of the picture's name: 1 stands for putting souls on, 2 for taking them
    // off.
    this.x_wearBtn.skin = `Soul/img_soul_btn_${souls().getAutoBtnType(hero)}.png`;
    this.x_equipRed.visible = souls().getAutoRed(hero);
    this.#showSoul(souls().getSelectSoul(hero));
  }
  #showSoul(soul: SoulInfo | undefined): void {
    this.x_emptyLab.visible = !soul;
    this.x_soulBox.visible = this.x_upBtn.visible = soul !== undefined;
    const cost = soul?.upCost;
    // Comes before the early return, so that it also runs with an undefined cost when no soul is
    // selected.
    showCosts(this.costs, cost);
    // The remaining fields keep their old contents, which don't show because `x_soulBox` is hidden
    // by now.
    if (!soul) return;
    const row = soul.getConfig();
    this.x_soulIcon.skin = soul.getIcon();
    this.x_soulName.text = `${soul.getNameAndLv(false)} ${soul.lv}/${row?.maxLv ?? 0}${T.JI}`;
    this.x_soulName.color = Contents.nameColour(soul.getQuality());
    this.x_soulPower.text = powerWords(soul.power);
    // Compares with the next level, so a soul at level 9 is set against level 10. Without a
    // further level there is nothing to compare with, and null is passed.
    showChanges(this.x_attList, attributeLines(soul, cost === undefined ? null : soulAttributes(row, soul.lv + 1)));
    // Grey means that there is no further level, not that the player can't pay; the red dot below
    // reflects the price.
    paintButton(this.x_upBtn, cost === undefined ? 'grey' : 'yellow');
    // Called without `isTips`, so that a redraw doesn't pop up messages.
    this.x_upBtnRed.visible = soul.getIsUpLv();
  }
}
registerView('SoulView', SoulView);
