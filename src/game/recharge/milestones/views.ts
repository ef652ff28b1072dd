/*
 * Draws the pages of the milestone activities, which share one scene and differ in service, poster
 * and coloured line. A subclass's init calls showPoster, which sets the head of the page and fills
 * the list. addViewHandler listens for the state, claim and activity messages and asks for a fresh
 * state; recvMsg then rebuilds the rows from the service. The page keeps no claim state of its
 * own, so what it shows follows the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { CumulativeRechargeListBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';
import { toRecharge } from '../toRecharge.ts';
import type { MilestoneService } from './MilestoneService.ts';

/** The version of the run that is held when servers are merged. */
const MERGED_SERVERS = 99;

class MilestoneItem extends CumulativeRechargeListBaseItem<Claim> {
  override dataChange(claim: Claim): void {
    // The explanation is added here for all pages; the spending page, whose rows have no go, shows
    // it when an unreached row is tapped.
    showClaim(this.claim, { ...claim, explain: () => TipsControl.show(T.PAY_GIFT_SHORT) });
  }
}

abstract class MilestonePage extends sceneView('ActivityContinuous/ActivityContinuous') {
  /** Where an unreached row leads. */
  protected readonly go: (() => void) | undefined = toRecharge;
  protected abstract get service(): MilestoneService;

  /** `line` is a coloured text. */
  protected showPoster(poster: string, line: string): void {
    this.haibao.skin = poster;
    this.x_label.markup = getHtmlText(line);
    // Without a run there is no end to count down to, so the time box is hidden.
    this.x_timeBox.visible = this.service.runOf() !== null;
    this.x_timeLab.text = T.ACTIVITY_TIME;
    showTimeLeft(this.x_time, this.activityId);
    // Fills the list from the state at hand, without waiting for an answer.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD[this.service.kind.stateEvent]);
    this.addMessage(MsgCMD[this.service.kind.claimEvent]);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Asked after the messages are added, so that the event of the answer finds a listener.
    this.service.getMsg();
  }
  override recvMsg(): void {
    const { service, go } = this;
    // getConfig puts claimable rows first, so building the whole list anew also moves a row whose
    // state has changed.
    const rows = service.getConfig().map(
      (row): Claim => ({
        title: service.titleOf(row),
        award: row.award,
        progress: [service.progress(), row.num],
        state: service.claimStateOf(row),
        // The milestone is bound here, so a tap claims the right one wherever it stands in the
        // list; getAward checks its state again.
        claim: () => service.getAward(row),
        go,
      }),
    );
    this.x_list.setData(rows, MilestoneItem);
  }
}

export class CumulativeRechargeUi extends MilestonePage {
  protected get service(): MilestoneService {
    return getInstance('CumulativePay');
  }
  override init(): void {
    const usual = 'CumulativeRecharge/CumulativeRecharge1.jpg';
    // Only version 99 brings the note about merged servers; with others the line stays empty.
    const note = this.service.getVersion() === MERGED_SERVERS ? T.SERVERINTEGRATE1 : '';
    this.showPoster(getInstance('AllActivityService').getPosterByActivityId(this.activityId, usual), note);
  }
}
registerView('CumulativeRechargeUi', CumulativeRechargeUi);

export class ActivityContinuousUi extends MilestonePage {
  protected get service(): MilestoneService {
    return getInstance('ActivityContinuousService');
  }
  override init(): void {
    const amount = getInstance('GameConfigControl').getVal('activity_continuous_num');
    // A colour and its text are joined by a colon, and # parts the pieces: white words, the amount
    // in green, then white again.
    const line = `ffffff:${T.MEITIAN}${T.LEIJICHONGZHI}#00ff00:${amount}#ffffff:${T.RMB_DANWEI},${T.JIKELINGQUHAI}`;
    this.showPoster('ActivityContinuous/ActivityContinuousImg0.jpg', line);
  }
}
registerView('ActivityContinuousUi', ActivityContinuousUi);

export class ActivityDayCumulativeUi extends MilestonePage {
  protected get service(): MilestoneService {
    return getInstance('ActivityDayCumulativeService');
  }
  override init(): void {
    this.showPoster(
      'ActivityContinuous/ActivityContinuousImg1.jpg',
      `ffe88a:${T.MEIRI}${T.CHONGZHI},${T.JIKELINGQUHAI}`,
    );
  }
}
registerView('ActivityDayCumulativeUi', ActivityDayCumulativeUi);

export class ActivityPayGiftUi extends MilestonePage {
  /**
   * Paying does not raise a count of spent ingots, so unreached rows here do not lead to the
   * recharge page.
   */
  protected override readonly go = undefined;
  protected get service(): MilestoneService {
    return getInstance('ActivityPayGiftService');
  }
  override init(): void {
    this.showPoster('ActivityContinuous/ActivityContinuousImg2.jpg', `ffe88a:${T.PAY_GIFT1}`);
  }
}
registerView('ActivityPayGiftUi', ActivityPayGiftUi);
