/** The tab of the shrine screen that shows the god-of-war hall. */

import { isGiven } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { atThisPrice, costItems, costWords, showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { ask } from '../../common/Question.ts';
import type { ShrineUI } from '../shrine/ShrineUI.ts';
import { type SlotRow, type SlotState, slotState } from './slots.ts';

const hall = () => getInstance('GodOfWarService');
const views = () => getInstance('ViewControl');
const levelWords = (lv: number): string => `${T.DENGJI}:${lv}`;

/**
 * Asks before a slot is bought. The price in the text must be the one that unlock() will choose,
 * so both follow paysFirstPrice().
 */
function askToUnlock(row: SlotRow): void {
  // Stops when neither price can be paid; checkUnlock() has then shown what is lacking.
  if (!hall().checkUnlock(row)) return;
  // Undefined for a slot without a first price. The text then names only the second price, not an
  // item that the player lacks.
  const lacking = costItems(row.cost)[0]?.name;
  const otherwise = lacking
    ? fillIn(T.HALL_BUY_OTHERWISE, [lacking, costWords(row.costProp)])
    : fillIn(T.HALL_BUY, [costWords(row.costProp)]);
  const text = hall().paysFirstPrice(row) ? fillIn(T.HALL_BUY, [costWords(row.cost)]) : otherwise;
  // A function, so that the price can be worked out again on confirming. Asked at 400 ingots with
  // 19 items, a player who gets the 20th would now pay row.cost, and the purchase is not sent.
  const price = () => (hall().paysFirstPrice(row) ? row.cost : row.costProp);
  ask({ text, yes: atThisPrice(price, () => hall().unlock(row)) });
}

/**
 * The Record type makes the compiler demand an action for each state, so a new state can't be
 * forgotten here.
 */
const slotActions: Record<SlotState, (row: SlotRow) => void> = {
  [slotState.filled]: (row) => views().addSmallPanel(makeView('GodWarRemoveUi', row)),
  [slotState.usable]: (row) => views().addSmallPanel(makeView('GodOfWarSelect', row)),
  [slotState.locked]: askToUnlock,
  [slotState.cooling]: (row) => hall().updataCd(row),
};

class GodOfWarList extends sceneItem('Shrine/GodOfWarList')<SlotRow> {
  override dataChange(row: SlotRow): void {
    const [state, hero] = [hall().getCaoState(row), hall().getSuitHero(row.suitId)];
    // Only a usable slot invites a tap with the plus image; locked and cooling ones share the
    // plain frame.
    const empty = `PublicImage/${state === slotState.usable ? 'img_big_add' : 'img_quality_00'}.png`;
    this.x_heroIcon.skin = hero?.getIcon(false) ?? empty;
    this.x_classImg.skin = hero ? Contents.getHeroClasses(hero.getClasses()) : '';
    this.x_heroName.text = hero?.getName() ?? (state === slotState.cooling ? T.HALL_COOLING : '');
    this.x_heroName.color = hero ? Contents.nameColour(hero.getQuality()) : '#544339';
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, hero?.getLv() ?? '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
    this.x_lockImg.visible = this.x_costBox.visible = state === slotState.locked;
    // Being able to pay the second price doesn't light the dot, in line with redHandler().
    this.x_red.visible = state === slotState.locked && hall().paysFirstPrice(row);
    // Shows the first price wherever the slot has one, even if the player could pay only the
    // second.
    showCost(this.price, isGiven(row.cost) ? row.cost : row.costProp);
    // Drawing the row again at the end reads the state afresh, so a cooling slot turns into a
    // usable one without a message from the server.
    const options = { format: time, ended: '', onEnd: () => this.dataChange(row) };
    countdown(this.x_timeLab, () => hall().getCd(row.suitId), options);
    // The state is read again at the tap, since it may have changed after the row was drawn.
    onTap(this.x_heroIcon, () => slotActions[hall().getCaoState(row)](row));
  }
}

export function showHall(view: ShrineUI): void {
  view.x_smLab.text = T.WUSHENDIANTX;
  view.x_godofwarLab.text = levelWords(hall().getLv());
  const labels = family(view, 'x_heroLvLab');
  for (const [i, figure] of family(view, 'x_hero').entries()) {
    // Figures and labels are paired by index, so the view needs a label for each figure. Places
    // beyond the number of top heroes are hidden.
    const [top, label] = [hall().getHero()[i], labels[i]!];
    figure.visible = label.visible = top !== undefined;
    if (!top) continue;
    figure.setInfo(0, 0, 0, 0, 0, 1, top.heroId);
    label.text = levelWords(top.heroLv);
  }
  showSlots(view);
}

export function showSlots(view: ShrineUI): void {
  const { num1, num2 } = hall().getHeroNum();
  // An empty cost means that no slot has a first price: the item box is hidden, the count falls
  // back to 0 and x_addBtn1 does nothing.
  const [cost, next] = [hall().getCost(), hall().getUnloc()];
  view.x_caoNumLab.text = `${num1}/${num2}`;
  view.x_addBtn2.visible = next !== undefined;
  view.x_propBox.visible = cost !== '';
  const [item] = costItems(cost);
  view.x_propIcon.skin = item?.smallIcon ?? '';
  view.x_propNum.text = Tools.digitalConversion(item?.myNum ?? 0);
  EuiUtil.setListData(view.x_godofwarList, GodOfWarList, hall().getAllCao());
  onTap(view.x_addBtn1, () => item?.addSource());
  // The button keeps the slot found in this drawing, so showSlots() has to run again after a
  // purchase to move on to the next.
  onTap(view.x_addBtn2, next && (() => askToUnlock(next)));
  onTap(view.x_tipBtn, () => views().addSmallPanel(makeView('PublicExplainPanel', T.HALL_RULES)));
}
