/*
 * Draws one line of the two-week gift and handles the taps on its claim buttons. A line comes in
 * two shapes: one day whose award is a choice, or up to three plain days side by side. Each line
 * listens for SHUANGZHOU_AWARD and redraws itself from the service, so a claim shows without a new
 * list.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type ClaimButtonNodes, showClaimButton } from '../../common/claimRow.ts';
import { type GiftLine, type GiftRow, isChoice } from './ActivityWeekDoubleService.ts';

const gift = () => getInstance('ActivityWeekDoubleService');

/** A line of the two-week gift: one day with a choice of awards, or up to three days without. */
export class ActivityWeekDoubleList extends sceneItem('ActivityWeekDouble/ActivityWeekDoubleList')<GiftLine> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHUANGZHOU_AWARD);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }

  override dataChange(line: GiftLine): void {
    // getLineArr puts a day with a choice in a line of its own, so the first match stands for the
    // whole line.
    const choice = line.find(isChoice);
    this.x_selBox.visible = choice !== undefined;
    this.x_dayBox.visible = choice === undefined;
    if (choice) this.#showChoice(choice);
    else this.#showDays(line);
  }

  /** Shows a day with a choice. Once it is claimed, all awards but the chosen one fade. */
  #showChoice(row: GiftRow): void {
    const count = ParseData3(row.award).length;
    const taken = gift().getSelIndex(gift().index, row.id);
    this.x_txLab0.text = fillIn(T.SHUANGZHOU_CHOICE, [row.day, T.SHUANGZHOU_NUMERALS[count] ?? count]);
    this.x_list.show(row.award);
    // With -1, nothing is taken and all icons stay bright. If option 1 of three was taken, icons 0
    // and 2 fade to 0.35.
    for (const [i, icon] of this.x_list.icons.entries()) icon.alpha = taken < 0 || taken === i ? 1 : 0.35;
    showButton(this.choice, row);
  }

  #showDays(line: GiftLine): void {
    for (const [i, slot] of [this.day1, this.day2, this.day3].entries()) {
      const row = line[i];
      // Set in both directions: a line of two days hides the third slot, and a later one of three
      // shows it again.
      slot.box.visible = row !== undefined;
      if (!row) continue;
      slot.title.text = fillIn(T.SHUANGZHOU_DAY, [row.day]);
      slot.awards.show(row.award);
      showButton(slot, row);
    }
  }
}

/**
 * Both callbacks run the same claim, which finds out for itself whether to pay or to tell the
 * player why not.
 */
function showButton(nodes: ClaimButtonNodes, row: GiftRow): void {
  const act = () => claim(row);
  showClaimButton(nodes, { state: gift().getIdIsAward(row), words: T.LINGQU, claim: act, explain: act });
}

/**
 * Stops first at a tier that isn't bought, for which isTip shows the tip. Only a claimable choice
 * opens the panel; other rows go to awardInto, which sends the claim or explains the refusal.
 */
function claim(row: GiftRow): void {
  if (!gift().isTip()) return;
  if (isChoice(row) && gift().getIdIsAward(row) === 'claimable') {
    getInstance('ViewControl').addSmallPanel(makeView('ActivityWeekDoubleTip', row));
  } else gift().awardInto(row);
}
