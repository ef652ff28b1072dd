/*
 * Runs the screen where a weapon kind is picked by class tab and list, then composed from items
 * (class 1) or raised from owned pieces (higher classes). The choice is kept in EquipService:
 * `sel_art` for the kind, `selClassId` for the piece to raise, `selClassIdCostArr` for its
 * material. Taps change the service or open a panel, and messages lead back to #initShow, which
 * repaints from the service. A kind has to be selected before that repaint, since without one
 * #initShow stops after the tabs.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { floatEffect } from '../../../ui/tools/motion.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { TabRow } from '../../common/choice.ts';
import { canPay, costItems, showCost } from '../../common/cost.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showKindIcon, showName, showPicture } from '../show/piece.ts';
import { classStepTo, type EquipRow, getClassEquipArr, materialOf } from '../tables.ts';
import { tip } from '../tips.ts';
import { wearerIdOf } from '../wearing.ts';
import { EquipComposeList } from './EquipComposeList.ts';

const CLASSES = [1, 2, 3, 4, 5];

/** Makes divine weapons: those of the first class out of items, the others out of weapons of the class below. */
export class EquipComposeUi extends sceneView('Equip/EquipCompose') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), CLASSES, { onChange: () => this.#initSel() });

  /** The kind to come back to after another window has covered this one. */
  #lastKind = 0;

  override init(): void {
    // A kind that the service already holds wins over the remembered one; 0 counts as none.
    getInstance('EquipService').sel_art ||= this.#lastKind;
    floatEffect(this.x_showImg, 6);
    onTap(this.x_okBtn, () => this.#compose());
    onTap(this.x_mainBox, () => (this.#isFirstClass ? this.#showItemTip() : this.#choose('main')));
    onTap(this.x_materialBox, () => this.#choose('material'));
    onTap(this.x_resultBox, () => this.#preview());
    onTap(this.x_infoBtn, () => this.#showKindTip());
    // The picks are read before #initSel calls selectKind, so that #chooseAgain works from what
    // was held at this point.
    const { selClassId, selClassIdCostArr } = getInstance('EquipService');
    this.#initSel();
    if (this.comesBack) this.#chooseAgain(selClassId, selClassIdCostArr);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_ARTSEL, MsgCMD.EQUIP_CLASS_SEL, MsgCMD.EQUIP_BUZU_TIP, MsgCMD.EQUIP_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // A lack of material opens the material choice; the other four messages just repaint and leave
    // tab and kind as they are.
    if (cmd === MsgCMD.EQUIP_BUZU_TIP) this.#choose('material');
    else this.#initShow();
  }
  override removeViewHandler(): void {
    // Remembered before the reset to 0, because init falls back on it when the service holds no
    // kind.
    this.#lastKind = getInstance('EquipService').sel_art;
    getInstance('EquipService').sel_art = 0;
    // The floating has to end before the picture is centred, or a running tween could move it away
    // again.
    TweenManager.removeByTarget(this.x_showImg);
    this.x_showImg.centerY = 0;
  }

  get #isFirstClass(): boolean {
    return this.#tabs.chosen === 1;
  }
  get #kind(): EquipRow | null {
    return Table.get('equipConfig', getInstance('EquipService').sel_art);
  }
  get #mainPiece(): EquipInfoModel | undefined {
    const service = getInstance('EquipService');
    return service.getById(service.selClassId);
  }

  /** The same kind stays chosen, and from class to class one for the same slot. */
  #initSel(): void {
    const kinds = getClassEquipArr(this.#tabs.chosen);
    const last = this.#kind;
    // The same id is tried first, then the last kind of the same slot, then the first kind of the
    // class. With a class 1 weapon of type 1 chosen, the tab of class 2 has no equal id and yields
    // its last kind of type 1. With nothing chosen before, both searches fail and the first kind
    // is taken; a class without kinds selects 0.
    const kind =
      kinds.find(({ id }) => id === last?.id) ?? kinds.findLast(({ type }) => type === last?.type) ?? kinds[0];
    // Selected before the list and the display are filled, as both read the kind from the service.
    getInstance('EquipService').selectKind(kind?.id ?? 0);
    EuiUtil.setListData(this.x_list, EquipComposeList, kinds);
    this.#initShow();
  }

  /** The pieces that were chosen before another window covered this one, as far as they are still there. */
  #chooseAgain(mainId: number, materialIds: readonly number[]): void {
    const service = getInstance('EquipService');
    service.selClassId = service.getById(mainId) ? mainId : 0;
    // Material is one class below the tab: on the tab of class 3 the pieces of class 2 are
    // offered. Ids that are no longer offered drop out, and the rest keep their order.
    const offered = new Set(service.getClassCostEquipArr(this.#tabs.chosen - 1).map(({ id }) => id));
    service.selClassIdCostArr = materialIds.filter((id) => offered.has(id));
    this.#initShow();
  }

  #initShow(): void {
    const service = getInstance('EquipService');
    const highestShown = service.getMaxClassLv() + 1;
    // Tabs reach one class beyond the service's highest: if that is 2, `i` may be 0 to 2, which
    // shows classes 1 to 3 as far as the tables have kinds for them.
    for (const [i, tab] of family(this, 'x_tab').entries())
      tab.visible = i < highestShown && getClassEquipArr(i + 1).length > 0;
    this.#tabs.showDots((classLv) => classLv === 1 && service.comRed());
    const kind = this.#kind;
    // Without a kind the tabs are still brought up to date, while the rest keeps what it showed.
    if (!kind) return;
    showPicture(this, kind.image);
    showName(this.x_name, kind, true);
    showKindIcon(this.x_resultIcon, kind);
    showName(this.x_resultLab, kind);
    this.x_plus.visible = this.x_materialBox.visible = !this.#isFirstClass;
    this.x_hint.text = this.#isFirstClass ? T.EQUIP_COMPOSE_HINT : T.EQUIP_RAISE_HINT;
    if (this.#isFirstClass) this.#showItems(kind);
    else this.#showPieces(kind);
  }
  #showItems(kind: EquipRow): void {
    // The main slot pictures the first item of the cost, while showCost below gets the whole of
    // it.
    const [item] = costItems(kind.compound);
    this.x_mainIcon.visible = !!item;
    this.x_mainLab.text = item?.name;
    if (item) showKindIcon(this.x_mainIcon, item, String(item.num));
    // Puts out the dot that #showPieces may have left when a higher class was on show.
    this.x_mainRed.visible = false;
    this.x_okBtn.label = T.HECHENG;
    this.x_okRed.visible = getInstance('EquipService').getConRed(kind);
    showCost(this.price, kind.compound, { held: true });
  }
  #showPieces(kind: EquipRow): void {
    const service = getInstance('EquipService');
    // The step that ends in this kind names the weapon to raise, the material and the other cost.
    // Where there is none, class and count fall back to 0.
    const step = classStepTo(kind.id);
    const { classLv = 0, count = 0 } = materialOf(step?.cost) ?? {};
    const chosen = service.selClassIdCostArr.length;
    const main = this.#mainPiece;
    showSlot(this.x_mainIcon, main);
    // The first piece stands for all the material; the label carries the number.
    showSlot(this.x_materialIcon, service.getById(service.selClassIdCostArr[0] ?? 0));
    this.x_mainLab.text = Table.get('equipConfig', step?.equipId ?? 0)?.name;
    this.x_materialLab.text = `${fillIn(T.EQUIP_MATERIAL, [classLv])} ${chosen}/${count}`;
    paintEnough(this.x_materialLab, chosen >= count);
    // The dots lead from slot to slot. With a count of 2, the main slot is lit while it is empty
    // and a fitting weapon is owned. Once it is filled, one chosen piece out of two available
    // lights the material slot, and two chosen pieces light the button if the other cost can be
    // paid.
    this.x_mainRed.visible = !main && service.getClassNeedEquipArr(kind.id).length > 0;
    this.x_materialRed.visible = !!main && chosen < count && service.getClassCostEquipArr(classLv).length >= count;
    this.x_okBtn.label = T.SHENGJIE;
    this.x_okRed.visible = !!main && chosen >= count && canPay(step?.costProp);
    showCost(this.price, step?.costProp, { held: true });
  }

  #compose(): void {
    const service = getInstance('EquipService');
    const main = this.#mainPiece;
    if (this.#isFirstClass) service.composeEquip();
    else if (main) {
      // classUp is given no material as an argument, so the picks go first into `classIdArr`, the
      // field that EquipClassPanel fills too.
      service.classIdArr = service.selClassIdCostArr;
      service.classUp(main, wearerIdOf(main), true);
    } else {
      TipsControl.showById(tip.noMainPiece);
      this.#choose('main');
    }
  }
  #choose(role: 'main' | 'material'): void {
    // For either role the class handed over is the one to be reached, not that of the material.
    getInstance('ViewControl').addSmallPanel(makeView('EquipComposeChooseUi', { role, classLv: this.#tabs.chosen }));
  }
  #preview(): void {
    const main = this.#mainPiece;
    if (main) getInstance('ViewControl').addSmallPanel(makeView('EquipComPreview', main));
    else this.#showKindTip();
  }
  #showKindTip(): void {
    const id = getInstance('EquipService').sel_art;
    getInstance('ViewControl').addSmallPanel(makeView('TipEquipUi', { id, isCost: this.#isFirstClass }));
  }
  #showItemTip(): void {
    const cost = this.#kind?.compound;
    if (isGiven(cost)) new PropParsingTools(cost).addTip();
  }
}
registerView('EquipComposeUi', EquipComposeUi);

/**
 * An empty slot hides its icon. A piece of level 3 is marked "+3", one of level 0 gets no mark.
 */
function showSlot(icon: PublicIconUi, piece: EquipInfoModel | undefined): void {
  icon.visible = !!piece;
  if (piece) showKindIcon(icon, piece, piece.lv ? `+${piece.lv}` : '');
}
