/*
 * Two small panels over the trial page: the awards for difficulties passed over the days, and the
 * recorded clears of the selected difficulty. Both read from HeroTrialService and redraw on its
 * messages. The awards are there at once from known state, whereas the records are asked for on
 * opening and drawn when HERO_TRIAL_GET_FIGHT comes.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { showClearRecord } from '../../common/clearRecord.ts';
import type { TrialAwardRow, TrialRecord } from './HeroTrialService.ts';

const trial = () => getInstance('HeroTrialService');

class HeroTrialLookItem extends sceneItem('HeroTrial/HeroTrialLookItem')<TrialAwardRow> {
  override dataChange(row: TrialAwardRow): void {
    showClaim(this.claim, {
      title: row.text,
      award: row.award,
      progress: [trial().getPassNumById(row.id), row.num],
      state: trial().awardState(row),
      // drawAward checks the state again and sends nothing unless the award is claimable.
      claim: () => trial().drawAward(row),
    });
  }
}

/** The awards for passed difficulties. A claim doesn't change their order. */
export class HeroTrialLook extends smallPanel('HeroTrial/HeroTrialLook') {
  /**
   * The order found by the last initData. Redrawing these same rows after a claim updates their
   * buttons while each stays where the player tapped it.
   */
  #rows: readonly TrialAwardRow[] = [];

  override initData(): void {
    this.#rows = trial().getLookAward();
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_TRIAL_GET_MSG, MsgCMD.HERO_TRIAL_DRAW_SUCCESS);
  }
  /**
   * Fresh state from the server sorts the rows anew, claimable ones first; a successful claim only
   * redraws them.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.HERO_TRIAL_GET_MSG) this.initData();
    else this.#refresh();
  }
  #refresh(): void {
    EuiUtil.setListData(this.x_list, HeroTrialLookItem, this.#rows);
  }
}
registerView('HeroTrialLook', HeroTrialLook);

class HeroTrialRecItem extends sceneItem('HeroTrial/HeroTrialRecItem')<TrialRecord> {
  override dataChange(record: TrialRecord): void {
    showClearRecord(this.record, record, () => trial().playFightRecord(record));
  }
}

/** The notable clears of the selected difficulty. */
export class HeroTrialRecord extends smallPanel('HeroTrial/HeroTrialRecord') {
  override initData(): void {
    this.x_title.text = T.TRIAL_RECORDS;
  }
  /**
   * The request goes out only if an activity and a difficulty are known. Otherwise the list stays
   * unset until the state arrives and recvMsg asks again.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_TRIAL_GET_MSG, MsgCMD.HERO_TRIAL_GET_FIGHT);
    trial().getFightRecord();
  }
  /** Asks again when the trial's state has come, because only then the selected difficulty is known. */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.HERO_TRIAL_GET_MSG) trial().getFightRecord();
    else EuiUtil.setListData(this.x_list, HeroTrialRecItem, trial().getRecordData());
  }
}
registerView('HeroTrialRecord', HeroTrialRecord);
