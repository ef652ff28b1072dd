/*
 * Shows the dungeons in a column and the levels of the selected one, with a button to fight or
 * sweep each open level. The cells keep no state of their own: they read everything from
 * DayCopyService and send taps back to it. The service then changes its records or the selection
 * and sends a message, and the view answers each of its messages by redrawing everything in
 * recvMsg.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { DayCopyLevelListBaseItem } from '../../../ui/cells.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { goTo } from '../../city/places.ts';
import { showCost } from '../../common/cost.ts';
import { showRules } from '../../lead/showLead.ts';
import type { Level } from './DayCopyService.ts';
import { copyType, type DungeonKind, gradeIcon, iconOf, titleOf } from './kinds.ts';

/** The guide's name for the button of the level to fight next. */
const NEXT = 'guide028';
const OF_TOWER = 1;

const dungeons = () => getInstance('DayCopyService');

class DayCopyListUI extends sceneItem('DayCopy/DayCopyList')<DungeonKind> {
  override dataChange({ type, name }: DungeonKind): void {
    const isOpen = dungeons().isTypeOpen(type);
    this.x_img.skin = iconOf(type);
    this.x_img.gray = !isOpen;
    this.x_name.text = name;
    this.x_lock.visible = !isOpen;
    this.x_select.visible = type === dungeons().sceletType;
    this.x_red.visible = dungeons().getOneRed(type);
  }
  override touchTapHandler({ target }: Touch): void {
    const { type } = this.data;
    // Passing true makes the service tell the player what a locked dungeon still needs.
    if (target !== this.x_img || !dungeons().isTypeOpen(type, true)) return;
    // The setter sends DAYCOPY_SELECTTYPE, which redraws the whole view, so a tap on the dungeon
    // already shown is ignored.
    if (type !== dungeons().sceletType) dungeons().sceletType = type;
  }
}

class DayCopyLevelListUI extends DayCopyLevelListBaseItem<Level> {
  override dataChange(row: Level): void {
    const isCleared = dungeons().isCleared(row);
    // If level 4 is to be fought next, level 3 is cleared, level 4 is next and level 5 is neither.
    const isNext = !isCleared && dungeons().isLastLevel(row);
    // Being next isn't enough: the level's own tower floor or player level must be reached too.
    // Cleared levels skip that check.
    const isOpen = isCleared || (isNext && dungeons().getIsOpen(row));
    this.x_icon.skin = gradeIcon(row.quality);
    this.x_iconNum.visible = isCleared;
    this.x_name.text = row.text;
    this.x_list.show(row.award);
    this.x_btn.visible = isOpen;
    // Only the next level's button carries the guide's name, and a row that stops being next gives
    // it up.
    this.x_btn.name = isOpen && isNext ? NEXT : '';
    this.x_btn.label = isCleared ? T.DAYCOPY_SWEEP : T.TOWER_CHALLENGE;
    const hasFree = dungeons().getFreeNum(row.type) > 0;
    const isOnSale = dungeons().getBuyNum(row.type) > 0;
    paintButton(this.x_btn, !hasFree && !isOnSale ? 'grey' : isCleared ? 'blue' : 'yellow');
    // A grey button still takes taps, because the service tells the player why there is no try.
    onTap(this.x_btn, () => (isCleared ? dungeons().mopUp(row.id) : dungeons().challengeBuZhen(row.id, row.type)));
    // Marks one level at most. If level 4 is next but still locked by its condition, the dot falls
    // on level 3; once all are cleared, there is none.
    this.x_red.visible = hasFree && dungeons().getOneListRed(row);
    // The price appears only when the next try has to be bought, not while free ones are left.
    this.x_costBox.visible = isOpen && !hasFree && isOnSale;
    showCost(this.price, dungeons().price);
    // The two locks exclude each other: the next level names its missing condition, while later
    // ones only point to the level before them.
    this.#showLock(row, isNext && !isOpen, !isNext && !isOpen);
  }
  #showLock({ taskCondition, num }: Level, isClosed: boolean, isLater: boolean): void {
    const isTower = taskCondition === OF_TOWER;
    this.x_openLab1.visible = isLater;
    this.x_openLab1.text = T.DAYCOPY_AFTER_LAST;
    this.x_openBox.visible = isClosed;
    this.x_openLab3.text = isTower ? T.TONGTIANTADI : T.WANJIADENGJI;
    // The second part of `num` is the number that getIsOpen compares with, so the text and the
    // lock agree.
    this.x_openLab4.text = ParseData1(num, ':')[1] ?? '';
    this.x_openLab5.text = isTower ? T.GUANKAIQI : T.JIJIESUO;
    this.x_openBtn.visible = isTower;
    onTap(this.x_openBtn, () => goTo('tower'));
  }
}

/** The levels of one daily dungeon, beside the column of all six dungeons. */
export class DayCopyUI extends sceneView('DayCopy/DayCopy') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DAYCOPY_MSG);
    this.addMessage(MsgCMD.DAYCOPY_SELECTTYPE);
    // A risen player level can unlock dungeons and levels.
    this.addMessage(MsgCMD.LEVEL_RISEN);
    // Nothing is drawn until a message comes, so the first drawing is made by hand.
    this.recvMsg();
  }
  override recvMsg(): void {
    this.x_title.skin = titleOf(dungeons().sceletType);
    this.x_numLab.text = dungeons().getFreeNum();
    paintEnough(this.x_numLab, dungeons().getFreeNum() > 0);
    EuiUtil.setListData(this.x_list, DayCopyListUI, copyType);
    // The list begins with the last cleared level, because the player can sweep it.
    this.x_levelList.nowDataIndex = Math.max(0, dungeons().getSuoYin() - 1);
    this.x_levelList.setData(dungeons().getArr(), DayCopyLevelListUI);
    refreshGuide();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tan) showRules(T.DAYCOPY_RULES);
    else if (target === this.x_onceMopUp && dungeons().isOnceOpen(true))
      getInstance('ViewControl').addSmallPanel(makeView('DayCopyOnceUI'));
  }
}
registerView('DayCopyUI', DayCopyUI);
