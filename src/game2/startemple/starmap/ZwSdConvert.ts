/** Turns spare pieces of a star map into other things. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { costItems } from '../../../game/common/cost.ts';
import { Contents } from '../../../ui/Contents.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ZwSdConvertItemBaseItem } from '../../cells.ts';

const starMap = () => getInstance2('HuanYuXingPanService');

/** The fields of the service that hold the player's choices, and the event that each change sends. */
const choices = { propAward: 'ZWSD_CONVER_SECECT_AWARD', varCost: 'ZWSD_CONVER_SECECT_COST' } as const;
/**
 * Limits a cell to the fields listed in choices, so that each has an event to send.
 */
type ChoiceField = keyof typeof choices;

/**
 * Compares id and type and leaves the count out, so "5:2:10" and "5:2:1" are the same thing. A
 * text without an id matches nothing, not even another such text.
 */
const isSameThing = (one: string, other: string): boolean => {
  const [id, type] = ParseData1(one, ':');
  const [otherId, otherType] = ParseData1(other, ':');
  return id !== undefined && id === otherId && type === otherType;
};

/**
 * The field tells a cell where its choice is stored, so one cell class serves both the award list
 * and the cost list.
 */
interface Offer {
  item: string;
  field: ChoiceField;
}
/** A thing to choose. A tap marks it in place of the last one, or takes its mark away. */
class ConvertCell extends ZwSdConvertItemBaseItem<Offer> {
  override dataChange({ item, field }: Offer): void {
    showAward(this.x_propRT, item, true);
    const isMarked = isSameThing(starMap()[field], item);
    // This image takes the tap as well as showing the mark. Without a mark it is made almost clear
    // instead of being hidden.
    this.x_selectImg.alpha = isMarked ? 1 : 0.01;
    onTap(this.x_selectImg, () => {
      // isMarked dates from the last drawing. It stays right because the message sent next makes
      // the window redraw its cells.
      starMap()[field] = isMarked ? '' : item;
      Message.send(MsgCMD[choices[field]]);
    });
  }
}
const cellsOf = (items: string, field: ChoiceField): Offer[] =>
  costItems(items).map((it) => ({ item: it.getStr(), field }));

export class ZwSdConvert extends smallPanel('Game2/ZiWeiShenDian/ZwSdConvert') {
  /** How many pieces are given up. */
  #selectNum = 0;

  /**
   * The labels are set once here; what depends on the choice is left to recvMsg.
   */
  override initData(): void {
    starMap().converInit();
    this.x_title.text = T.XINGCHENZHUANGBEIZHUANHUAN;
    this.x_lab1.text = T.XIAOHAOXINGCHENZHUANGBEI;
    this.x_lab2.text = T.ZHUANHUANYULAN;
    this.x_lab3.text = `${T.BENZHOUZHUANHUANXIANZHIGESHU}:`;
    this.x_minBtn.label = T.ZUIXIAO;
    this.x_maxBtn.label = T.ZUIDA;
    this.x_okBtn.label = T.ZHUANHUAN;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_CONVER);
    this.addMessage(MsgCMD.ZWSD_CONVER_SECECT_AWARD);
    this.addMessage(MsgCMD.ZWSD_CONVER_SECECT_COST);
    // The same redraw is registered as a zero-point callback. It needs this as its context, since
    // recvMsg reads private fields.
    TimeUtil.pushZeroPointFunction(this.recvMsg, this);
  }
  override recvMsg(): void {
    // Comes first, because the numbers drawn below rely on it. With 8 selected and just 5 pieces
    // left, the selection falls to 5.
    this.#selectNum = Math.min(this.#selectNum, this.#largest);
    const { hyxpIndex, propCost, propAward } = starMap();
    this.x_list.setData(cellsOf(Table.get('zwsdCompoundConfig', hyxpIndex)?.award ?? '', 'propAward'), ConvertCell);
    // The chosen kind may have run out while propCost still names it; the slot is then shown as
    // empty.
    const cost = this.#costMaxNum ? propCost : '';
    this.#showThing(this.x_quality1, this.x_icon1, cost);
    // #showThing hides the icon of an empty slot. It must be shown again afterwards, as this slot
    // then carries the plus sign that invites a choice.
    this.x_icon1.visible = true;
    if (!cost) this.x_icon1.skin = 'PublicImage/img_big_add.png';
    this.#showThing(this.x_quality2, this.x_icon2, propAward);
    this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_minBtn) this.#choose(1);
    else if (target === this.x_subBtn) this.#choose(Math.max(this.#selectNum - 1, 1));
    else if (target === this.x_addBtn) this.#choose(Math.min(this.#selectNum + 1, this.#largest));
    else if (target === this.x_maxBtn) this.#choose(this.#largest);
    else if (target === this.x_quality1) getInstance('ViewControl').addSmallPanel(makeView('ZwSdConvertCost'));
    else if (target === this.x_okBtn) this.#convert();
  }

  /**
   * The number of pieces that may be converted in a week, from the settings.
   */
  get #limit(): number {
    return numberSetting('zwsd_compound');
  }
  /** How many pieces of the chosen kind there are. */
  get #costMaxNum(): number {
    return starMap().convertible.length;
  }
  get #largest(): number {
    // With a limit of 50, 46 already used and 10 pieces at hand, 4 can still be converted.
    return Math.min(this.#limit - starMap().weekNum, this.#costMaxNum);
  }
  /** How many of the chosen thing one piece gives. */
  get #awardMaxNum(): number {
    // The count is the third part of an award: "5:2:3" gives 3. Without a chosen award it is 0,
    // which #convert refuses.
    return ParseData1(starMap().propAward, ':')[2] ?? 0;
  }
  #choose(count: number): void {
    // Without pieces the count stays as it was, and the player is told why.
    if (this.#costMaxNum === 0) {
      TipsControl.show(T.ZIWEISHENDIAN9);
      return;
    }
    this.#selectNum = count;
    // A new count changes just the numbers, so the list and the icons needn't be built again.
    this.#refresh();
  }
  #refresh(): void {
    const { BOTTOM, RIGHT, PROP_GREEN } = FntCMD;
    this.x_lab4.text = `${this.#limit - starMap().weekNum}/${this.#limit}`;
    this.x_numLab.text = this.#selectNum;
    // 4 pieces at 3 each make 12. A zero is turned into an empty text below, so no "0" is drawn on
    // the icons.
    const won = this.#selectNum * this.#awardMaxNum;
    this.x_costFnt.rushFntHBox(this.x_costfntBox, this.#selectNum || '', PROP_GREEN, BOTTOM, RIGHT);
    this.x_awardFnt.rushFntHBox(this.x_awardfntBox, won || '', PROP_GREEN, BOTTOM, RIGHT);
  }
  /**
   * An empty item hides the icon, while the frame keeps the background of quality 0 in either
   * case.
   */
  #showThing(frame: { skin: string }, icon: { skin: string; visible: boolean }, item: string): void {
    const thing = item ? new PropParsingTools(item) : undefined;
    frame.skin = Contents.getQualityBg(0);
    icon.visible = thing !== undefined;
    if (thing) icon.skin = thing.icon;
  }
  #convert(): void {
    // The order matters: the first condition that holds decides the single tip shown, and a
    // used-up weekly limit goes before the rest. The request goes out when none holds.
    const obstacles = [
      [starMap().weekNum >= this.#limit, T.ZIWEISHENDIAN10],
      [this.#selectNum === 0, T.ZIWEISHENDIAN11],
      [this.#costMaxNum === 0, T.ZIWEISHENDIAN9],
      [this.#awardMaxNum === 0, T.ZIWEISHENDIAN12],
    ] as const;
    const obstacle = obstacles.find(([isMet]) => isMet);
    if (obstacle) TipsControl.show(obstacle[1]);
    else starMap().propConvert(this.#selectNum);
  }
}
registerView('ZwSdConvert', ZwSdConvert);

/** Chooses which kind of piece is given up. */
export class ZwSdConvertCost extends smallPanel('Game2/ZiWeiShenDian/ZwSdConvertCost') {
  override initData(): void {
    // varCost is the choice in progress and propCost the confirmed one. Clearing the first opens
    // the list without a mark and leaves the confirmed kind alone.
    starMap().varCost = '';
    this.x_title.text = T.ZIWEISHENDIAN17;
    this.x_okBtn.label = T.QUEDING;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_CONVER_SECECT_COST);
  }
  /**
   * Runs after each tap on a cell too, which moves the mark.
   */
  override recvMsg(): void {
    this.x_list.setData(cellsOf(starMap().getConverArr(starMap().hyxpIndex), 'varCost'), ConvertCell);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn) return;
    this.cost();
    // Must come before the message, because ZwSdConvert reads propCost when it redraws. Confirming
    // without a mark empties that slot.
    starMap().propCost = starMap().varCost;
    Message.send(MsgCMD.ZWSD_CONVER_SECECT_COST);
  }
}
registerView('ZwSdConvertCost', ZwSdConvertCost);
