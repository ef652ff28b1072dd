/*
 * Lets the player pick one thing out of the award string of a row. Each choice builds the options
 * anew from that string, with one of them marked, and stores its index. The OK button hands the
 * row and this index to the service.
 */
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { GiftRow } from './ActivityWeekDoubleService.ts';

const OPTION_WIDTH = 110;
/**
 * Three things make the list 330 wide; from five on it stays at 550.
 */
const MOST_IN_SIGHT = 5;

interface Option {
  award: string;
  isChosen: boolean;
  choose(): void;
}

/** The first tap chooses the thing; once it is chosen, taps reach it and open its tip. */
class ActivityWeekDoubleSelIcon extends sceneItem('ActivityWeekDouble/ActivityWeekDoubleSelIcon')<Option> {
  override dataChange({ award, isChosen, choose }: Option): void {
    showAward(this.x_propRT, award);
    this.x_selImg.visible = isChosen;
    this.x_chooseBtn.visible = !isChosen;
    onTap(this.x_chooseBtn, choose);
  }
}

/** Asks which of a day's things the player takes. */
export class ActivityWeekDoubleTip extends smallPanel('ActivityWeekDouble/ActivityWeekDoubleTip')<GiftRow> {
  sel_index = 0;

  override initData({ award }: GiftRow): void {
    this.x_title.text = spaced(T.TISHI);
    this.x_txLab.text = T.SHUANGZHOU_TX1;
    this.x_txLab1.text = T.SHUANGZHOU_TX2;
    this.x_okBtn.label = T.QUEDING;
    this.x_list.width = OPTION_WIDTH * Math.min(ParseData3(award).length, MOST_IN_SIGHT);
    // The first thing starts out chosen, so OK has an index to send even if no option was tapped.
    this.#choose(0);
  }

  #choose(chosen: number): void {
    // Read before the list gets its new data and put back afterwards, so that a choice doesn't
    // move the list.
    const { value } = this.x_list.scrollBar;
    // Keep the order of the award string: the service gets only the position in it.
    const options = ParseData3(this.data.award).map((award, index) => ({
      award,
      isChosen: index === chosen,
      choose: () => this.#choose(index),
    }));
    this.sel_index = chosen;
    EuiUtil.setListData(this.x_list, ActivityWeekDoubleSelIcon, options);
    this.x_list.scrollBar.value = value;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn) return;
    getInstance('ActivityWeekDoubleService').awardInto(this.data, this.sel_index);
    this.cost();
  }
}
registerView('ActivityWeekDoubleTip', ActivityWeekDoubleTip);
