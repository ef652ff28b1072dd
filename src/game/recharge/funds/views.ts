/*
 * Draws the page that both funds share, its rows, and the pop-up that advertises a fund. A page
 * takes its settings, events and rows from the fund that its subclass names, and hands purchases
 * and claims back to that fund. The fund's two events tell the page to draw itself again from the
 * fund's state, so the page keeps no copy.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { LevelFundItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { openActivity } from '../../city/places.ts';
import { showClaim } from '../../common/claimRow.ts';
import { ingotsIn } from '../ingotsIn.ts';
import { highStageFund, stageFund } from './kinds.ts';
import { clearedCheckpoint, type FundPrompt, type FundRow, type StageFund } from './StageFund.ts';

/**
 * The fund travels with its row, because one item class draws the rows of both funds.
 */
interface ShownRow {
  fund: StageFund;
  row: FundRow;
}

class LevelFundItem extends LevelFundItemBaseItem<ShownRow> {
  override dataChange({ fund, row }: ShownRow): void {
    const { checkpointId, award } = row;
    // `stateOf` ignores whether the fund is bought, so a cleared row looks claimable before the
    // purchase too. A claim then ends in `drawAward`, which shows a tip instead of sending a
    // request.
    showClaim(this.claim, {
      title: `${T[fund.kind.rowTitle]} ${Table.get('checkpointConfig', checkpointId)?.name ?? ''}`,
      award,
      progress: [clearedCheckpoint(), checkpointId],
      state: fund.stateOf(row),
      words: T.LINGQU,
      claim: () => fund.drawAward(row),
    });
    // Unlike the state above, the dot needs a bought fund.
    this.claim.dot.visible = fund.getRedPoint(row);
  }
}

abstract class FundPage extends sceneView('LevelFund/LevelFund') {
  protected abstract get fund(): StageFund;

  override init(): void {
    const { multipleSetting, totalSetting } = this.fund.kind;
    this.x_lab1.text = T.LEVEL_FUND1;
    this.x_lab2.text = T.LEVEL_FUND2;
    this.x_lab3.text = T.LEVEL_FUND3;
    this.x_fntRunTime1.rushFntHBox(this.x_fnt1, getInstance('GameConfigControl').getVal(multipleSetting), FntCMD.FUND);
    this.x_fntRunTime2.rushFntHBox(
      this.x_fnt2,
      `k${getInstance('GameConfigControl').getVal(totalSetting)}b`,
      FntCMD.FUND,
    );
    onTap(this.x_buyBtn, () => this.fund.buy());
    this.recvMsg();
  }
  override addViewHandler(): void {
    // One event follows a reply with the fund's state or a purchase, the other a claim; both
    // change the order and state of the rows.
    this.addMessage(MsgCMD[this.fund.kind.stateEvent]);
    this.addMessage(MsgCMD[this.fund.kind.claimEvent]);
  }
  override recvMsg(): void {
    const { fund } = this;
    const price = fund.getPrice();
    // The price is undefined if the tables lack it; the button then says so instead of showing a
    // number.
    this.x_buyBtn.label = price === undefined ? T.PAY_NOT_ON_SALE : fillIn(T.FUND_ACTIVATE, [price]);
    this.x_buyBtn.visible = !fund.isBuy;
    this.x_bought.visible = fund.isBuy;
    const rows = fund.getConfigArr().map((row) => ({ fund, row }));
    this.x_list.setData(rows, LevelFundItem);
  }
}

export class LevelFund extends FundPage {
  protected get fund(): StageFund {
    return getInstance('LevelFundService');
  }
}
registerView('LevelFund', LevelFund);

export class LevelFundHight extends FundPage {
  protected get fund(): StageFund {
    return getInstance('LevelFundHightService');
  }
}
registerView('LevelFundHight', LevelFundHight);

/** Shows what a fund would have paid by now. */
export class LevelFundPanel extends smallPanel('LevelFund/LevelFundPanel')<FundPrompt> {
  override initData({ award, type }: FundPrompt): void {
    this.x_labBtn.label = T.QIANGWANGTOUZI;
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, `c${ingotsIn(award)}g`, FntCMD.FUND);
    // Ours: each thing stands there once. The rows bring the same few again and again.
    this.x_list.show(award, { merge: true });
    onTap(this.x_labBtn, () => {
      // The pop-up goes first, then the page opens. The prompt carries only the fund's number, so
      // the activity is looked up from it: 1 gives the first fund, 2 the high one.
      getInstance('ViewControl').removeSmallPanel();
      openActivity((type === stageFund.type ? stageFund : highStageFund).activity);
    });
  }
}
registerView('LevelFundPanel', LevelFundPanel);
