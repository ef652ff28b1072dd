/*
 * Offers the two stage funds one after the other: the second counts as open exactly when the first
 * doesn't. The services add this rule to the shared logic of `StageFund`. The controls hold no
 * fund state and ask their service about the tab and its red dot.
 */
import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { highStageFund, stageFund } from './kinds.ts';
import { StageFund } from './StageFund.ts';

const FEATURE = 202;

export class LevelFundService extends StageFund {
  constructor() {
    super(stageFund);
  }

  /** Until the fund is bought and all its awards are claimed. */
  isOpen(): boolean {
    // With rows 1 to 3 and claims [1, 2], row 3 keeps the fund open; claim 3 closes it. A bought
    // fund without claims stays open even if the table has no rows for its version.
    return !this.isBuy || !this.drawArr.length || this.rows().some(({ id }) => !this.getIsDraw(id));
  }
  override buyOkHandler(): void {
    super.buyOkHandler();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAOXIANTOUZI, 1);
  }
  protected override afterClaim(): void {
    // `awardCall` has recorded the claim by now, so the last one makes `isOpen` false and leads to
    // the other fund's page.
    if (!this.isOpen()) getInstance('ActivityControl').openByAcitvityId(highStageFund.activity, true);
  }
}
register('LevelFundService', LevelFundService);

/** Takes the place of the first fund when that is used up. */
export class LevelFundHightService extends StageFund {
  constructor() {
    super(highStageFund);
  }

  isOpen(): boolean {
    return !getInstance('LevelFundService').isOpen();
  }
}
register('LevelFundHightService', LevelFundHightService);

abstract class FundControl extends BaseControl {
  protected abstract get fund(): StageFund;

  override setOpenFun(): boolean {
    return this.isCanOpen() && this.fund.isOpen();
  }
  override redHandler(): boolean {
    return this.fund.setRedFcn();
  }
}

export class LevelFundControl extends FundControl {
  constructor() {
    super('LevelFund', FEATURE);
  }
  protected get fund(): StageFund {
    return getInstance('LevelFundService');
  }
}
register('LevelFundControl', LevelFundControl);

export class LevelFundHightControl extends FundControl {
  constructor() {
    super('LevelFundHight', FEATURE);
  }
  protected get fund(): StageFund {
    return getInstance('LevelFundHightService');
  }
}
register('LevelFundHightControl', LevelFundHightControl);
