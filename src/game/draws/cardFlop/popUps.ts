/*
 * Shows the pop-ups of the card flop: the choice of the grand prize, the prizes that are still
 * hidden, and the gifts for turned cards. They read what they show from LuckyCardService and
 * LuckyCardGiftService and hand choices and claims back to them, which check them and send the
 * requests. The gift pop-up also listens for LUCKYCARDGIFT_RED, so it redraws itself after a
 * claim.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { LuckyCardGiftListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';
import { claimableFirst } from '../../common/claimState.ts';
import { PrizeChoice } from '../../common/PrizeChoice.ts';
import type { CardGift } from './LuckyCardGiftService.ts';

const flop = () => getInstance('LuckyCardService');
const gifts = () => getInstance('LuckyCardGiftService');

/** Lets the player choose the grand prize of the round. */
export class LuckyCardAwardPanel extends PrizeChoice {
  constructor() {
    super('LuckyCard/LuckyCardAwardPanel', {
      options: flop().getMaxAwardData(),
      chosen: flop().getUltimateAward(),
      // saveMaxAward() ignores the prize that is already chosen, and any choice once the round's
      // grand prize is found.
      choose: (id) => flop().saveMaxAward(id),
    });
  }
}
registerView('LuckyCardAwardPanel', LuckyCardAwardPanel);

class LuckyCardTipList extends sceneItem('LuckyCard/LuckyCardList')<{ award: string; num: number }> {
  override dataChange({ award, num }: this['data']): void {
    showAward(this.x_icon, award);
    this.x_name.text = `${T.SHENGYU}:${num}`;
  }
}

/** The rare prizes that this round still hides, and the rules. */
export class LuckyCardTipPanel extends smallPanel('LuckyCard/LuckyCardTipPanel') {
  override initData(): void {
    this.x_lab1.text = T.LUCKYCARD_LAB7;
    this.x_lab2.text = T.LUCKYCARD_LAB8;
    this.x_text.text = T.LUCKYCARD_LAB4 + numberSetting('luckily_pro_num') + T.LUCKYCARD_LAB12;
    EuiUtil.setListData(this.x_list, LuckyCardTipList, flop().getSurplusData());
  }
}
registerView('LuckyCardTipPanel', LuckyCardTipPanel);

class LuckyCardGiftList extends LuckyCardGiftListBaseItem<CardGift> {
  override dataChange(row: CardGift): void {
    const title = fillIn(T.LUCKYCARD_GIFT, [row.needNum]);
    // Each row shows the same number of turned cards against its own needNum.
    showClaim(this.claim, claimOf(row, title, gifts().getNum()));
  }
}
/**
 * Serves both kinds of gift. The caller passes the count because they differ: turned cards for a
 * stage gift, reached gifts for the last one. It must be the count that stateOfGift() uses for
 * that row, or the progress would contradict the state.
 */
const claimOf = (row: CardGift, title: string, count: number): Claim => ({
  title,
  award: row.award,
  progress: [count, row.needNum],
  state: gifts().stateOfGift(row),
  words: T.LINGQU,
  // drawAward() checks the state again, so a tap on a gift that isn't claimable sends nothing.
  claim: () => gifts().drawAward(row),
});

/** The gifts for turned cards. */
export class LuckyCardGift extends smallPanel('LuckyCard/LuckyCardGift') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKYCARDGIFT_RED);
  }
  override initData(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    this.x_countLab.text = T.LUCKYCARD_TURNED;
    showTimeLeft(this.x_time, gifts().getActivityId());
    // The first drawing takes the same path as each later message.
    this.recvMsg();
  }
  override recvMsg(): void {
    const final = gifts().getMaxConfig();
    // Sorted anew each time, because a claim changes the states and with them the order.
    const rows = claimableFirst(gifts().getAwardArr(), (row) => gifts().stateOfGift(row));
    this.x_count.text = gifts().getNum();
    this.x_list.setData(rows, LuckyCardGiftList);
    this.x_final.visible = final !== undefined;
    // With three of four stage gifts reached, the count here is 3, however many cards were turned.
    if (final) showClaim(this.claim, claimOf(final, T.LUCKYCARD_LAST_GIFT, gifts().getMinAllNum()));
  }
}
registerView('LuckyCardGift', LuckyCardGift);
