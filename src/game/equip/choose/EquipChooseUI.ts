/*
 * Fills a panel with the pieces for one slot and lets the player narrow or sort them through tabs.
 * The chosen suit and attribute are kept in EquipService, where the cells of the two boxes write
 * them; the panel itself holds the open box, the box applied last and the order for ties. Applying
 * remembers the open box, closes it and refills the list from those choices.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { attributeFields } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showCheck } from '../show/checkMark.ts';
import { EquipSuitConfig } from '../tables.ts';
import { countOfSuit, sortByAttribute } from '../wearing.ts';
import { EquipAssistListUI, EquipChooseListUI, EquipSuitListUI } from './cells.ts';

const tabs = ['suit', 'attribute', 'divine'] as const;
type Tab = (typeof tabs)[number];

/** The pieces for a slot of the selected hero. A tab opens a box with filters; a second tap on it applies them. */
export class EquipChooseUI extends smallPanel('Equip/EquipChoose')<number> {
  /** The open box; none while the list shows. */
  #box: Tab | undefined;
  /** The box by which the list was filled last. */
  #applied: Tab | undefined;
  /** What decides among pieces with the same amount of the attribute. */
  #selFz = 1;

  override initData(): void {
    // Only the attribute needs a reset here: suitId isn't read until the suit box has been
    // applied, and opening that box sets it to 0.
    getInstance('EquipService').sel_att = 1;
    for (const [i, tab] of family(this, 'x_tab').entries()) onTap(tab, () => this.#tabTapped(tabs[i]!));
    for (const [i, order] of family(this, 'x_order').entries()) onTap(order, () => this.#orderBy(i + 1));
    for (const button of [this.x_suitBtn, this.x_attBtn]) onTap(button, () => this.#apply());
    onTap(this.x_allSuits, () => this.#allSuits());
    // No box is open yet, so this first call lists the slot's pieces without a filter.
    this.#apply();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_HERO);
    this.addMessage(MsgCMD.EQUIP_SUIT);
    this.addMessage(MsgCMD.EQUIP_MSG);
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.EQUIP_HERO) this.cost();
    else if (cmd === MsgCMD.EQUIP_MSG) this.#showList();
    else showCheck(this.x_allSuitsMark, getInstance('EquipService').suitId === 0);
  }

  #tabTapped(tab: Tab): void {
    for (const [i, mark] of family(this, 'x_tabMark').entries()) showCheck(mark, tabs[i] === tab);
    // Must be read before #showBox overwrites #box; afterwards the test would hold on each tap and
    // a box would close as it opened.
    const wasOpen = this.#box === tab;
    this.#showBox(tab);
    if (wasOpen || tab === 'divine') this.#apply();
    else if (tab === 'suit') this.#initSuit();
    else this.#initAtt();
  }
  #showBox(box: Tab | undefined): void {
    this.#box = box;
    this.x_list.visible = !box;
    this.x_suitBox.visible = box === 'suit';
    this.x_attBox.visible = box === 'attribute';
  }

  #initSuit(): void {
    const pieces = getInstance('EquipService').getTypeAllData(this.data);
    // Comes before the cells are filled, because they take their ticks from suitId in dataChange.
    this.#allSuits();
    const suits = EquipSuitConfig.getAllArr().map((suitId) => ({ suitId, held: countOfSuit(pieces, suitId) }));
    EuiUtil.setListData(this.x_suitList, EquipSuitListUI, suits);
  }
  #allSuits(): void {
    getInstance('EquipService').suitId = 0;
    Message.send(MsgCMD.EQUIP_SUIT);
  }
  #initAtt(): void {
    this.#orderBy(this.#selFz);
    // The cells get type numbers, which are index + 1: "hp" at index 0 is type 1, the first
    // percentage at index 16 is type 17.
    EuiUtil.setListData(
      this.x_attList,
      EquipAssistListUI,
      attributeFields.map((_, i) => i + 1),
    );
  }
  #orderBy(order: number): void {
    this.#selFz = order;
    for (const [i, mark] of family(this, 'x_orderMark').entries()) showCheck(mark, i + 1 === order);
  }

  #apply(): void {
    // Kept apart from #box, which the next line clears, so that a later EQUIP_MSG refills the list
    // with the same filter.
    this.#applied = this.#box;
    this.#showBox(undefined);
    this.#showList();
  }
  #showList(): void {
    EuiUtil.setListData(this.x_list, EquipChooseListUI, this.#pieces());
  }
  #pieces(): EquipInfoModel[] {
    const service = getInstance('EquipService');
    // A suitId of 0 means all suits and falls through to the unfiltered pieces.
    if (this.#applied === 'suit' && service.suitId) return service.getSuitIdNum(service.suitId, this.data);
    const all = service.getTypeAllData(this.data);
    return this.#applied === 'attribute' ? sortByAttribute(all, service.sel_att, this.#selFz) : all;
  }
}
registerView('EquipChooseUI', EquipChooseUI);
