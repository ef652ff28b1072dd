/*
 * Runs the equipment panel: a list of heroes, the slots of the selected one, and four pages about
 * the selected piece. The selection isn't kept here: the hero's id lives in `HeroService`, the
 * piece's id and its chosen material in `EquipService`. Taps change those or send requests, and
 * the messages that follow lead to `#initShow`, which first makes the selection and the page valid
 * and then redraws everything. On closing, piece and material are remembered in `#left`, from
 * which `init` restores them.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { floatEffect } from '../../../ui/tools/motion.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { TabRow } from '../../common/choice.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { EquipOneUI, slotMode } from '../show/EquipOneUI.ts';
import { showName, showPicture } from '../show/piece.ts';
import { feature, materialOf } from '../tables.ts';
import { tip } from '../tips.ts';
import { idsInSlots, wearerIdOf } from '../wearing.ts';
import { bagEntry } from './bagEntry.ts';
import { EquipHeroList } from './EquipHeroList.ts';
import { showClassUp, showInformation, showLevelUp, showWash } from './sections.ts';

/**
 * `#showSection` pairs these with its boxes by index, so both must keep the same order: `levelUp`
 * has index 1 and shows `x_lvBox`.
 */
const sections = ['information', 'levelUp', 'classUp', 'wash'] as const;
type Section = (typeof sections)[number];

/** How much higher the slots stand in their box than beside a hero's figure. */
const SLOT_LIFT = 16;

/** Where pieces are improved: those of the line-up's heroes or, with one of `bagEntry`, one from the bag. */
export class EquipUI extends sceneView('Equip/Equip')<number | undefined> {
  /**
   * A tapped tab is checked with tips, so that a refusal tells the player why; `#initShow` makes
   * the same check silently.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), sections, {
    mayChoose: (section) => this.#mayShow(section, true),
    onChange: () => this.#initShow(),
  });
  #slots: EquipOneUI[] = [];
  /** The piece to come back to after another panel has covered this one, and the material chosen for it. */
  #left: { id: number; material: readonly number[] } = { id: 0, material: [] };
  /** The player has agreed to level a piece that nobody wears. */
  #isAgreed = false;

  override init(): void {
    const service = getInstance('EquipService');
    // A piece that was selected from elsewhere wins over the remembered one.
    service.sel_id ||= this.#left.id;
    // This must come before `#initHero`. If the remembered piece belongs to hero B while A is
    // selected, `#keepSelectionValid` would otherwise replace it with A's first piece.
    this.#selectWearer(service.getById());
    this.x_tab2.name = 'guide086';
    floatEffect(this.x_showImg, 6);
    this.#initHero();
    // Needs the final selection, because the old material is restored only for the piece it was
    // chosen for.
    service.classIdArr = this.#materialLeft();
    if (!this.#left.id && this.#mayShow('levelUp')) this.#tabs.chosen = 'levelUp';
    this.#initShow();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_MSG, MsgCMD.EQUIP_UPDATA, MsgCMD.EQUIP_LV, MsgCMD.EQUIP_HEROSEL);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // `classUp` sends whatever is in `classIdArr`, so material chosen for the former hero's piece
    // must be gone before the redraw.
    if (cmd === MsgCMD.EQUIP_HEROSEL) getInstance('EquipService').classIdArr = [];
    if (cmd === MsgCMD.EQUIP_MSG) this.#initHero();
    this.#initShow();
  }
  override removeViewHandler(): void {
    const service = getInstance('EquipService');
    // Copy both values before `sel_id` is cleared. The 0 then lets `init` tell that nothing else
    // has selected a piece meanwhile.
    this.#left = { id: service.sel_id, material: service.classIdArr };
    service.sel_id = 0;
    TweenManager.removeByTarget(this.x_showImg);
    this.x_showImg.centerY = 0;
    // `splice(0)` also empties the array, so that the next opening builds new slots instead of
    // reusing destroyed ones.
    for (const slot of this.#slots.splice(0)) slot.removeSelf().destroy();
  }

  // ---- whose pieces, and which of them

  /** Another panel may have selected another hero meanwhile. */
  #selectWearer(piece: EquipInfoModel | undefined): void {
    // Without a piece or a wearer the selected hero stays as he is.
    const wearerId = piece && wearerIdOf(piece);
    if (wearerId) getInstance('HeroService').setSelectHeroId(wearerId);
  }
  #initHero(): void {
    const heroes = getInstance('HeroService');
    const listed = this.#listedHeroes();
    // A selected hero who isn't listed gives way to the first listed one who wears something, or
    // else to the first of all. An empty list changes nothing.
    if (listed.length && !listed.some(({ heroId }) => heroId === heroes.getSelectHeroId())) {
      heroes.setSelectHeroId((listed.find((hero) => hero.getIsDressEquip()) ?? listed[0]!).heroId);
    }
    EuiUtil.setListData(this.x_heroList, EquipHeroList, listed);
    this.#keepSelectionValid();
  }
  /**
   * For an unworn piece the list is empty, and so there is no hero, no worn piece and no slot. For
   * a hero outside the line-up he stands alone; if he isn't found, the line-up is shown.
   */
  #listedHeroes(): HeroInfo[] {
    const heroes = getInstance('HeroService');
    if (this.data === bagEntry.unworn) return [];
    const selected = this.data === bagEntry.reserveHero && heroes.getHeroDataById();
    return selected ? [selected] : heroes.getBattleHeroInfo(true);
  }
  get #hero(): HeroInfo | undefined {
    return this.#listedHeroes().find(({ heroId }) => heroId === getInstance('HeroService').getSelectHeroId());
  }
  get #worn(): EquipInfoModel[] {
    const hero = this.#hero;
    return hero ? getInstance('EquipService').getArrByHero(hero) : [];
  }
  /** Unless the panel is about a piece of the bag, the selected piece is one that the hero wears. */
  #keepSelectionValid(): void {
    const service = getInstance('EquipService');
    const worn = this.#worn;
    // With pieces 4 and 9 worn and 12 selected, 4 becomes the selection; a hero who wears nothing
    // leaves it at 0.
    if (this.data !== bagEntry.unworn && !worn.some(({ id }) => id === service.sel_id))
      service.sel_id = worn[0]?.id ?? 0;
  }
  /** The material that the player had chosen before, as far as it still can be. */
  #materialLeft(): number[] {
    const service = getInstance('EquipService');
    const piece = service.getById();
    const material = materialOf(piece?.classConfig?.cost);
    if (!piece || !material || piece.id !== this.#left.id) return [];
    // If 31 and 32 were chosen and a hero has put on 32 since, only 31 is still offered and kept.
    const offered = new Set(service.getClassEquip(material.classLv, piece.id).map(({ id }) => id));
    return this.#left.material.filter((id) => offered.has(id));
  }
  /**
   * Information is open even without a piece. Levels need a piece and the opened feature; the
   * other two pages need a divine piece. Without a piece, `levelUp` falls through to the last line
   * and is refused too.
   */
  #mayShow(section: Section, isTip = false): boolean {
    const piece = getInstance('EquipService').getById();
    if (section === 'information') return true;
    if (piece && section === 'levelUp') return getInstance('OpenService').isCanOpen(feature.levelUp, isTip);
    if (isTip && !piece) TipsControl.showById(tip.noPiece);
    else if (isTip && !piece?.isDivine) TipsControl.show(T.EQUIP_ONLY_DIVINE);
    return piece?.isDivine ?? false;
  }

  // ---- drawing

  #initShow(): void {
    this.#keepSelectionValid();
    const service = getInstance('EquipService');
    const piece = service.getById();
    // The page stays while the piece allows it. Going from a divine weapon on the wash page to an
    // ordinary piece leads to `levelUp`, or to `information` if levels aren't open yet.
    if (!this.#mayShow(this.#tabs.chosen)) this.#tabs.chosen = this.#mayShow('levelUp') ? 'levelUp' : 'information';
    this.#tabs.showDots((section) => section === 'levelUp' && service.equipLvRed(piece));
    this.#showSlots();
    this.#showPiece(piece);
    this.#showSection(this.#tabs.chosen, piece);
  }
  #showSlots(): void {
    const hero = this.#hero;
    for (const [i, id] of (hero ? idsInSlots(hero) : []).entries()) {
      // `posArr` counts the slots from 1, the loop from 0. A slot is built and placed once; later
      // calls only give it another piece.
      const [x = 0, y = 0] = getInstance('EquipService').posArr[i + 1] ?? [];
      if (this.#slots[i]) this.#slots[i].showInit(slotMode.improve, id);
      else this.#slots[i] = new EquipOneUI(slotMode.improve, id, i + 1, this.x_slotBox, x, y - SLOT_LIFT);
    }
  }
  #showPiece(piece: EquipInfoModel | undefined): void {
    this.x_nameBox.visible = this.x_powerBg.visible = !!piece;
    this.x_tabBtn1.visible = this.x_tabBtn2.visible = this.#worn.length > 1;
    showPicture(this, piece?.config?.image);
    if (!piece) return;
    showName(this.x_name, piece, true);
    this.x_fntRunTime.rushFntHBox(this.x_power, piece.power, FntCMD.POWER);
  }
  #showSection(shown: Section, piece: EquipInfoModel | undefined): void {
    const boxes = [this.x_infoBox, this.x_lvBox, this.x_classBox, this.x_washBox];
    for (const [i, box] of boxes.entries()) box.visible = sections[i] === shown;
    // Without a piece `#initShow` has already fallen back to `information`; the test also assures
    // the other branches of a piece.
    if (shown === 'information' || !piece) showInformation(this, piece);
    else if (shown === 'levelUp') showLevelUp(this, piece);
    else if (shown === 'classUp') showClassUp(this, piece);
    else {
      showWash(this, piece);
      // Each redraw of this page comes through here; `isShowC` in the service keeps the pop-up
      // from opening again.
      getInstance('EquipService').getClearEquip(piece);
    }
  }

  // ---- taps

  override touchTapHandler({ target }: Touch): void {
    const service = getInstance('EquipService');
    const views = getInstance('ViewControl');
    const piece = service.getById();
    const materialCost = piece?.classConfig?.cost ?? '';
    if (target === this.x_tipBtn) views.addSmallPanel(makeView('PublicExplainPanel', T.EQUIP_RULES));
    else if (!piece) return;
    else if (target === this.x_tabBtn1) this.#turn(piece, -1);
    else if (target === this.x_tabBtn2) this.#turn(piece, 1);
    else if (target === this.x_removeBtn) service.noDressEquip(piece);
    else if (target === this.x_dressBtn) views.addSmallPanel(makeView('EquipChooseUI', piece.type));
    else if (target === this.x_lvBtn) this.#levelUp(piece);
    else if (target === this.x_material) views.addSmallPanel(makeView('EquipClassPanel', materialCost));
    else if (target === this.x_autoBtn) service.classOneKey(materialCost, piece.id);
    else if (target === this.x_classBtn) service.classUp(piece, wearerIdOf(piece));
    else if (target === this.x_washBtn) service.equipWash(piece, wearerIdOf(piece));
    else if (target === this.x_replaceBtn) service.equipReplace(piece, wearerIdOf(piece));
  }
  #turn(piece: EquipInfoModel, by: 1 | -1): void {
    const worn = this.#worn;
    // Wraps at both ends. With four pieces, going back from index 0 gives -1, which `at` reads as
    // the last; going on from 3 gives 4 % 4 = 0.
    const next = worn.at((worn.indexOf(piece) + by) % worn.length);
    if (next) getInstance('EquipService').select(next.id);
  }
  #levelUp(piece: EquipInfoModel): void {
    // Serves both the direct way and the question's yes. It holds on to the tapped piece, even if
    // the selection changes while the question is open.
    const levelUp = (): void => {
      this.#isAgreed = true;
      getInstance('EquipService').upLv(piece, wearerIdOf(piece));
    };
    if (piece.is_dress || this.#isAgreed) levelUp();
    else getInstance('ViewControl').addSmallPanel(makeView('EquipLvTip', levelUp));
  }
}
registerView('EquipUI', EquipUI);
